using System.ComponentModel;
using System.Diagnostics;

namespace engine;

/// <summary>Hands links to the player's own browser and mail program.</summary>
public static class Links
{
    private static readonly string[] SCHEMES = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    /// <summary>Replaced by tests, which must not open anything.</summary>
    public static Action<Uri> opener { get; set; } = openOnDesktop;

    /// <summary>False, with a line in the log, when the link is not for the web or mail, or nothing opens it.</summary>
    public static bool open(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out Uri? uri) || !SCHEMES.Contains(uri.Scheme))
        {
            Log.warning($"not a web or mail link: '{link}'");
            return false;
        }
        try
        {
            opener(uri);
            return true;
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.warning($"no program opens '{link}': {exception.Message}");
            return false;
        }
    }

    private static void openOnDesktop(Uri uri)
    {
        // the address is one argument of one program; no shell reads it
        ProcessStartInfo start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [uri.AbsoluteUri]);
        Process.Start(start)?.Dispose();
    }
}
