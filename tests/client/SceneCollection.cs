using Xunit;

namespace tests;

/// <summary>Tests with the one scene. Some speed up every clock, which others would take for lost connections: they run alone.</summary>
[CollectionDefinition("scene", DisableParallelization = true)]
[Trait("scene", "offline")]
public class SceneCollection;

/// <summary>The same with a server elsewhere; a collection of its own, because a second process can run it meanwhile.</summary>
[CollectionDefinition("online", DisableParallelization = true)]
[Trait("scene", "online")]
public class OnlineCollection;
