/*
 * Starts the program in the mode that the options ask for: a played game, a shown thing, pictures
 * in files, or a run without a window. Reading the saved values and painting go on in the
 * background while the window opens, and both are awaited before anything uses them. It ends with
 * 0 when all went well, 1 when the window or a picture failed, and 2 when the command line asked
 * for something unknown.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using app;
using art;
using client;
using engine;

FreedMemory.shareHeaps();

// drawn shapes, files and records hold numbers: they are the same on every machine. Dates follow the language of the game
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

const string titlePicture = "edition/splash_screen_landscape";
Terminal.open();
Options options;
try
{
    options = Options.parse(args);
}
catch (FormatException mistake)
{
    Terminal.complain(mistake.Message);
    return 2;
}
if (options.help)
{
    Console.WriteLine(Options.HELP);
    return 0;
}
Application.launchUrl = options.link;
using SampleProfile? sample = options.showsSample ? new SampleProfile() : null;
// The cache of pictures below stays in options.data even when a sample profile is used.
string data = sample?.folder ?? options.data;
Application.dataFolder = data;
bool isPlayed = !options.headless && options.show == null && options.picture == null;
// Stands before the saved values are read, so a run that hands over its link never touches them.
if (isPlayed && RunningCopy.handOver(data, options.link))
{
    return 0;
}
using RunningCopy? running = isPlayed ? new RunningCopy(data) : null;
Application.speed = core.Speed.factor = options.speed;
core.Logger.sink = new EngineLog();
GameConfigs games = Games.configs(options.game);
using PosixSignalRegistration interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, endInPeace);
using PosixSignalRegistration terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, endInPeace);

// a window takes long to open: meanwhile the saved values are read and the first pictures are painted
Task<SavedValues> saved = Task.Run(() => new SavedValues(data));
// The source and the cache have to be set before the first picture is painted. The cache is marked
// with the id of the art module, which differs between builds.
Task painting = Task.Run(() =>
{
    Resources.source = Games.artOf(options.game);
    ArtCache.open(Path.Combine(options.data, "cache"), typeof(Art).Module.ModuleVersionId.ToString());
    if (!options.headless)
    {
        MenuView.prepareAhead(titlePicture);
    }
});
if (options.size is var (width, height))
{
    Screen.resize(width, height);
}
// Gives null when the window is open, otherwise the reason why not.
if (!options.headless && GameWindow.open(games.mainGameConfig.name, Screen.width, Screen.height, smoothAlways: options.picture != null) is { } reason)
{
    Terminal.complain(reason);
    return 1;
}
if (isPlayed && options.size == null)
{
    GameWindow.fitMonitor();
}
if (!options.headless && options.picture == null)
{
    SoundDevice.open();
}
// not before: it would slow down the opening of the window
FreedMemory.giveBackLargeBlocks();
// The title picture shown next is made in this task; a failure in there is thrown here.
painting.GetAwaiter().GetResult();
if (isPlayed)
{
    GameWindow.showFirst(titlePicture);
}
using SavedValues store = saved.GetAwaiter().GetResult();
if (sample != null)
{
    SampleProfile.fill(store, games.mainGameConfig);
}
// After the sample is filled and before any text is shown, so this language wins over a saved one.
if (options.language != null)
{
    store.setString("language", options.language);
}
if (options.show == Options.ALL)
{
    Directory.CreateDirectory(options.picture!);
    // A slash in a name would mean a folder: "a/b" is saved as a-b.png.
    return GameWindow.savePictures(Showcase.showAll(games, store)
        .Select(name => Path.Combine(options.picture!, name.Replace('/', '-') + ".png"))) ? 0 : 1;
}
if (options.show == null)
{
    _ = new ClientApp(games, store, new ResourceTexts());
}
else if (Showcase.show(options.show, games, store) is { } names)
{
    Console.Error.WriteLine(names);
    return 2;
}
if (options.autoplay)
{
    new Autoplay(new Random()).start();
}

if (options.headless)
{
    Application.runHeadless();
}
else if (options.picture != null)
{
    return GameWindow.savePictures([options.picture]) ? 0 : 1;
}
else
{
    GameWindow.run();
}
return 0;

static void endInPeace(PosixSignalContext signal)
{
    // Keeps the system from ending the process at once, so that the main loop can return and the
    // objects held by `using` are disposed.
    signal.Cancel = true;
    Application.quit();
}
