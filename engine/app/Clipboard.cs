using Raylib_cs;

namespace engine;

/// <summary>Text that other programs see, too; without a window it stays in this one.</summary>
public static class Clipboard
{
    private static string withoutWindow = "";

    public static string text
    {
        get => GameWindow.isOpen ? Raylib.GetClipboardText_() ?? "" : withoutWindow;
        set
        {
            if (GameWindow.isOpen)
            {
                Raylib.SetClipboardText(value);
            }
            withoutWindow = value;
        }
    }
}
