using System.ComponentModel;
using System.Diagnostics;
using core;

namespace client;

/// <summary>A message through the notification service of the player's desktop.</summary>
public class DesktopMessage(GameConfig edition)
{
    private const string PRESSED = "default";

    private static readonly Logger logger = new("DesktopMessage");

    /// <param name="pressed">Called when the player presses the message, where the desktop tells. On some other thread.</param>
    /// <param name="failed">Called when the desktop shows no messages. Perhaps on some other thread.</param>
    public virtual void show(string title, string text, Action pressed, Action failed)
    {
        if (command(title, text) is not { } start)
        {
            failed();
            return;
        }
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        var process = new Process { StartInfo = start, EnableRaisingEvents = true };
        process.Exited += (_, _) =>
        {
            if (process.ExitCode != 0)
            {
                logger.i($"the desktop shows no messages: {process.StandardError.ReadToEnd().Trim()}");
                failed();
            }
            else if (process.StandardOutput.ReadToEnd().Trim() == PRESSED)
            {
                pressed();
            }
            process.Dispose();
        };
        try
        {
            process.Start();
        }
        catch (Win32Exception exception)
        {
            logger.i($"the desktop shows no messages: {exception.Message}");
            process.Dispose();
            failed();
        }
    }

    /// <summary>Title and text are single arguments; no shell and no script reads them.</summary>
    private ProcessStartInfo? command(string title, string text) =>
        OperatingSystem.IsLinux() ? new ProcessStartInfo("notify-send",
            ["--app-name", edition.name, "--action", $"{PRESSED}={Loc.t("common.start")}", "--", title, text])
        : OperatingSystem.IsMacOS() ? new ProcessStartInfo("osascript",
            ["-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e", "end run", title, text])
        : null;
}
