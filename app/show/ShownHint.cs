using client;
using core;
using engine;

namespace app;

/// <summary>A hint over what is shown already, in the middle of its time.</summary>
public static class ShownHint
{
    private const double SECONDS = 2;
    private const double STANDING = 0.001;

    /// <summary>Null when it is shown, otherwise the names that there are.</summary>
    public static string? show(string name)
    {
        IReadOnlyList<Assistant> hints = ShownClient.get<AssistantRepo>().all;
        if (hints.FirstOrDefault(each => each.name == name) is not { } hint)
        {
            return $"There is no hint '{name}'. There are:\n  {string.Join("\n  ", hints.Select(each => each.name))}";
        }
        try
        {
            hint.start();
        }
        catch (Exception missing)
        {
            return $"The hint '{name}' can't be shown here: {missing.Message}";
        }
        ShownClient.settle(() => false, SECONDS);
        Application.speed = Speed.factor = STANDING;
        return null;
    }
}
