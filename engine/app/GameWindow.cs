using System.Diagnostics;
using System.Numerics;
using System.Text;
using Raylib_cs;
using SkiaSharp;
using static Raylib_cs.Raylib;

namespace engine;

/// <summary>The window: turns its events into those of <see cref="Application"/> and shows every frame.</summary>
public static class GameWindow
{
    private const int SMALLEST_SIDE = 320;

    /// <summary>The rest is for the title and the system's own bars.</summary>
    private const float MONITOR_SHARE = 0.9f;

    /// <summary>So much of its monitor's width or height a new window takes at least.</summary>
    private const float LEAST_MONITOR_SHARE = 0.5f;

    /// <summary>Frames that nothing new is made for, before a picture is complete.</summary>
    private const int QUIET_FRAMES = 10;

    /// <summary>The same for the next one: most of it is there already.</summary>
    private const int NEXT_QUIET_FRAMES = 4;

    private static readonly (Key key, KeyboardKey[] codes)[] KEYS =
    [
        (Key.LEFT, [KeyboardKey.Left]), (Key.RIGHT, [KeyboardKey.Right]), (Key.UP, [KeyboardKey.Up]), (Key.DOWN, [KeyboardKey.Down]),
        (Key.HOME, [KeyboardKey.Home]), (Key.END, [KeyboardKey.End]),
        (Key.PAGE_UP, [KeyboardKey.PageUp]), (Key.PAGE_DOWN, [KeyboardKey.PageDown]),
        (Key.BACKSPACE, [KeyboardKey.Backspace]), (Key.DELETE, [KeyboardKey.Delete]), (Key.TAB, [KeyboardKey.Tab]),
        (Key.ENTER, [KeyboardKey.Enter, KeyboardKey.KpEnter]), (Key.ESCAPE, [KeyboardKey.Escape]), (Key.SPACE, [KeyboardKey.Space]),
        (Key.SHIFT, [KeyboardKey.LeftShift, KeyboardKey.RightShift]),
        (Key.CONTROL, OperatingSystem.IsMacOS()
            ? [KeyboardKey.LeftSuper, KeyboardKey.RightSuper]
            : [KeyboardKey.LeftControl, KeyboardKey.RightControl]),
        (Key.A, [KeyboardKey.A]), (Key.C, [KeyboardKey.C]), (Key.V, [KeyboardKey.V]), (Key.X, [KeyboardKey.X]),
    ];

    /// <summary>After a longer frame nobody knows where a pointer was that has moved, unless it rests since it was pressed.</summary>
    private const float LONGEST_SURE_SECONDS = 0.2f;

    /// <summary>A window that another one has hidden may have lost its picture.</summary>
    private const double LONGEST_SHOWN_SECONDS = 1;

    private const double FRAME_SECONDS = 1.0 / Application.FRAMES_PER_SECOND;
    private const double MINIMISED_FRAME_SECONDS = 0.1;

    /// <summary>So long after the last move of a hand, a card or a menu, the player only watches pets breathe.</summary>
    private const double CALM_SECONDS = 1;

    private static readonly StringBuilder TYPED = new();
    private static readonly ShortPresses PRESSES = new();
    private static bool isMinimised;
    private static long frameStart = Stopwatch.GetTimestamp();
    private static double frameSeconds;
    private static double drawnAt;
    private static double movedAt;
    private static InputFrame lastInput;
    private static bool isLeftOut;
    private static double nextFrameAt;
    private static int countedPresses;
    private static (int width, int height) turnedFrom;
    private static (int width, int height) turnedTo;

    public static bool isOpen { get; private set; }

    /// <summary>Frames are drawn without a graphics card, each into the one before.</summary>
    internal static bool keepsPicture { get; private set; }

    /// <summary>Without one, smoothing all edges would cost half of all frames.</summary>
    private static bool hasGraphicsCard => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri");

    /// <summary>Null when the window is there, otherwise one sentence that says why it can't be.</summary>
    /// <param name="smoothAlways">Smooth edges also where they are slow, for single pictures.</param>
    public static string? open(string title, int width, int height, bool smoothAlways = false)
    {
        if (DisplayCheck.problem() is { } problem)
        {
            return problem;
        }
        SetTraceLogLevel(TraceLogLevel.Warning);
        SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint
            | (smoothAlways || hasGraphicsCard ? ConfigFlags.Msaa4xHint : 0));
        // to look for them takes a while, and so does the window
        Task<bool> fonts = Task.Run(() => SKFontManager.Default.FontFamilies.Any(family => !string.IsNullOrEmpty(family)));
        DisplayCheck.openWindow(width, height, title);
        if (!fonts.Result)
        {
            CloseWindow();
            return "There is no font to write with: install Noto Sans or DejaVu Sans for all users.";
        }
        keepsPicture = !smoothAlways && SoftwareDriver.isUsed();
        SetExitKey(KeyboardKey.Null);
        SetWindowMinSize(SMALLEST_SIDE, SMALLEST_SIDE);
        isOpen = true;
        Screen.resize(GetScreenWidth(), GetScreenHeight());
        return null;
    }

    /// <summary>
    /// A new window of the usual size would be tiny on a monitor with fine pixels, and reach beyond a small one. Needs an open window.
    /// </summary>
    public static void fitMonitor()
    {
        // there a pixel of the window has the same size on every monitor
        float told = OperatingSystem.IsMacOS() ? 1 : MathF.Max(1, GetWindowScaleDPI().X);
        int monitor = GetCurrentMonitor();
        float filling = MathF.Min((float)GetMonitorWidth(monitor) / Screen.width, (float)GetMonitorHeight(monitor) / Screen.height);
        // not every system tells how fine its pixels are
        float finer = MathF.Max(told, filling * LEAST_MONITOR_SHARE);
        (int width, int height) fitting = shrunk(Screen.width * finer, Screen.height * finer);
        if (fitting != (Screen.width, Screen.height))
        {
            setSize(fitting);
            PollInputEvents();
            Screen.resize(fitting.width, fitting.height);
        }
    }

    /// <summary>Fills the window with the middle of a picture, before there is anything else to show.</summary>
    public static unsafe void showFirst(string path)
    {
        if (PictureSheet.prepare(path).making.Result is not { } picture)
        {
            return;
        }
        using SKPixmap pixels = picture.PeekPixels();
        uint id = Rlgl.LoadTexture((void*)pixels.GetPixels(), pixels.Width, pixels.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        var texture = new Texture2D { Id = id, Width = pixels.Width, Height = pixels.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        Vector2 size = new Vector2(pixels.Width, pixels.Height) * MathF.Max((float)Screen.width / pixels.Width, (float)Screen.height / pixels.Height);
        Vector2 corner = (new Vector2(Screen.width, Screen.height) - size) / 2;
        BeginDrawing();
        DrawTexturePro(texture, new Rectangle(0, 0, pixels.Width, pixels.Height), new Rectangle(corner, size), Vector2.Zero, 0, Raylib_cs.Color.White);
        EndDrawing();
        UnloadTexture(texture);
    }

    /// <summary>Shows frame after frame until the player closes the window or somebody quits.</summary>
    public static void run()
    {
        while (!Application.isQuitting && !WindowShouldClose())
        {
            showFrame();
        }
        close();
    }

    /// <summary>
    /// For each file shows frames until everything in them is there, and writes the last one into it as PNG; then closes the
    /// window. What the next one shows can change while its name is asked for. False when a file can't be written.
    /// </summary>
    public static bool savePictures(IEnumerable<string> files)
    {
        bool areSaved = true;
        int quietFrames = QUIET_FRAMES;
        foreach (string file in files)
        {
            for (int quiet = 0; quiet < quietFrames; quiet = Workshop.isBusy ? 0 : quiet + 1)
            {
                showFrame();
            }
            showFrame(() => areSaved &= save(file));
            quietFrames = NEXT_QUIET_FRAMES;
        }
        close();
        return areSaved;
    }

    /// <summary>Shows the window above all others, if there is one.</summary>
    public static void bringToFront()
    {
        if (isOpen)
        {
            if (IsWindowMinimized())
            {
                RestoreWindow();
            }
            SetWindowFocused();
        }
    }

    /// <summary>
    /// Makes the window upright or lying, as large as before if the monitor has room for it; turned back, it has its old size.
    /// </summary>
    internal static void turn()
    {
        (int width, int height) size = (Screen.width, Screen.height);
        bool isBack = size == turnedTo;
        (int width, int height) wanted = isBack ? turnedFrom : (size.height, size.width);
        if (!isOpen)
        {
            Screen.resize(wanted.width, wanted.height);
            return;
        }
        (turnedFrom, turnedTo) = (size, isBack ? wanted : shrunk(wanted.width, wanted.height));
        setSize(turnedTo);
    }

    /// <summary>So that the monitor has room for it.</summary>
    private static (int width, int height) shrunk(float width, float height)
    {
        int monitor = GetCurrentMonitor();
        (float width, float height) room = (GetMonitorWidth(monitor) * MONITOR_SHARE, GetMonitorHeight(monitor) * MONITOR_SHARE);
        float shrink = MathF.Min(1, MathF.Min(room.width / width, room.height / height));
        return ((int)(width * shrink), (int)(height * shrink));
    }

    /// <summary>In the middle of its monitor.</summary>
    private static void setSize((int width, int height) size)
    {
        int monitor = GetCurrentMonitor();
        Vector2 corner = GetMonitorPosition(monitor);
        SetWindowSize(size.width, size.height);
        SetWindowPosition((int)corner.X + (GetMonitorWidth(monitor) - size.width) / 2, (int)corner.Y + (GetMonitorHeight(monitor) - size.height) / 2);
    }

    private static void close()
    {
        Application.end();
        isOpen = false;
        CloseWindow();
    }

    private static unsafe bool save(string file)
    {
        Rlgl.DrawRenderBatchActive();
        // the library's own picture of the screen is too large on monitors with fine pixels, and mostly black
        var shot = new Raylib_cs.Image
        {
            Data = Rlgl.ReadScreenPixels(Screen.width, Screen.height), Width = Screen.width, Height = Screen.height,
            Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        };
        bool isSaved = ExportImage(shot, file);
        UnloadImage(shot);
        return isSaved;
    }

    private static void showFrame(Action? afterDrawing = null)
    {
        frameSeconds = Stopwatch.GetElapsedTime(frameStart).TotalSeconds;
        frameStart = Stopwatch.GetTimestamp();
        lock (Application.step)
        {
            announceChanges();
        }
        InputFrame input = readDevices();
        Application.advance(frameSeconds, input);
        bool isWanted = afterDrawing != null;
        bool isDrawn = !isMinimised && (isWanted || !canBeLeftOut(input)) && drawChanges(isWanted);
        afterDrawing?.Invoke();
        // before the library looks at the mouse, so that it has seen all of these that still last; the very first picture doesn't wait
        int presses = Application.seconds > 0 ? PressCounter.take() : 0;
        countedPresses = IsWindowFocused() ? presses : 0;
        bool wasInside = IsCursorOnScreen();
        if (isDrawn)
        {
            EndDrawing();
        }
        else
        {
            PollInputEvents();
        }
        if (!wasInside || !IsCursorOnScreen())
        {
            // a press on the window's own frame is counted, too, and can bring the window under the pointer
            PressCounter.take();
            countedPresses = 0;
        }
        rest();
    }

    /// <summary>Without a graphics card every picture costs much: while all is calm, every second one is enough.</summary>
    private static bool canBeLeftOut(InputFrame input)
    {
        if (!keepsPicture)
        {
            return false;
        }
        if (input != lastInput || Tweens.areMoving)
        {
            movedAt = Application.playerSeconds;
        }
        lastInput = input;
        return isLeftOut = !isLeftOut && Application.playerSeconds > movedAt + CALM_SECONDS;
    }

    /// <summary>A picture that would be the same again isn't drawn: then it gives false, otherwise the drawing has to be ended.</summary>
    internal static bool drawChanges(bool isWanted = false)
    {
        PixelBox changed = SceneView.collect().around(MenuView.collect());
        if (isWanted || Application.playerSeconds >= drawnAt + LONGEST_SHOWN_SECONDS)
        {
            drawnAt = Application.playerSeconds;
            changed = PixelBox.EVERYTHING;
        }
        PixelBox part = changed.and(new PixelBox(0, 0, Screen.width, Screen.height));
        if (part.isEmpty)
        {
            return false;
        }
        BeginDrawing();
        part = keepsPicture ? part : PixelBox.EVERYTHING;
        if (keepsPicture)
        {
            BeginScissorMode(part.left, part.top, part.right - part.left, part.bottom - part.top);
        }
        ClearBackground(Raylib_cs.Color.Black);
        SceneView.draw(part);
        MenuView.draw(part);
        EndScissorMode();
        return true;
    }

    /// <summary>The library's own pause would keep the processor busy for a part of it.</summary>
    private static void rest()
    {
        double now = Stopwatch.GetElapsedTime(0).TotalSeconds;
        nextFrameAt = Math.Max(now, nextFrameAt + (isMinimised ? MINIMISED_FRAME_SECONDS : FRAME_SECONDS));
        Thread.Sleep(TimeSpan.FromSeconds(nextFrameAt - now));
    }

    private static void announceChanges()
    {
        if (isMinimised != IsWindowMinimized())
        {
            isMinimised = !isMinimised;
            Application.paused.invoke(isMinimised);
        }
        if (!isMinimised)
        {
            Screen.resize(GetScreenWidth(), GetScreenHeight());
        }
        if (Application.hasFocus != IsWindowFocused())
        {
            Application.hasFocus = !Application.hasFocus;
            Application.focused.invoke(Application.hasFocus);
        }
    }

    private static InputFrame readDevices()
    {
        Key down = Key.NONE;
        Key pressed = Key.NONE;
        foreach ((Key key, KeyboardKey[] codes) in KEYS)
        {
            foreach (KeyboardKey code in codes)
            {
                down |= IsKeyDown(code) ? key : Key.NONE;
                pressed |= IsKeyPressedRepeat(code) ? key : Key.NONE;
            }
        }
        // this list also has the keys that are up again already
        for (int code = GetKeyPressed(); code != 0; code = GetKeyPressed())
        {
            pressed |= Array.Find(KEYS, known => known.codes.Contains((KeyboardKey)code)).key;
        }
        TYPED.Clear();
        for (int letter = GetCharPressed(); letter != 0; letter = GetCharPressed())
        {
            TYPED.Append(Rune.IsValid(letter) ? new Rune(letter).ToString() : "");
        }
        (Vector2 position, bool isDown) = readMouse();
        return new InputFrame(position, isDown)
        {
            wheel = GetMouseWheelMove(), keysDown = down, keysPressed = pressed,
            typed = TYPED.Length == 0 ? "" : TYPED.ToString(),
        };
    }

    private static (Vector2 position, bool isDown) readMouse()
    {
        Vector2 mouse = GetMousePosition();
        bool isOurs = IsWindowFocused() && IsCursorOnScreen() && (frameSeconds < LONGEST_SURE_SECONDS || GetMouseDelta() == Vector2.Zero || X11Presses.isStill);
        return PRESSES.next(new Vector2(mouse.X, Screen.height - mouse.Y), IsMouseButtonDown(MouseButton.Left), isOurs ? countedPresses : 0);
    }
}
