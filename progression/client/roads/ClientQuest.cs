using engine;

namespace client;

/// <summary>A road that can be opened.</summary>
/// <param name="id">"daily_missions_0" to "daily_missions_6" from Sunday to Saturday, or the name of a quest.</param>
/// <param name="prefab">The resource of its scenery.</param>
/// <param name="questPrefix">What the ids of its levels begin with; their number follows.</param>
/// <param name="missionCount">So many of its stands are used.</param>
/// <param name="backgroundColor">Of its sky.</param>
public record ClientQuest(string id, string prefab, string questPrefix, int missionCount, Color backgroundColor);
