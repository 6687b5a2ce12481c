using System.Runtime.InteropServices;
using app;
using engine;

Options options;
try
{
    options = Options.parse(args);
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 2;
}
Application.launchUrl = options.link;
Application.speed = core.Speed.factor = options.speed;
core.Logger.sink = new EngineLog();
using PosixSignalRegistration interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, endInPeace);
using PosixSignalRegistration terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, endInPeace);

Screen.resize(options.size.width, options.size.height);
if (!options.headless && GameWindow.open(Application.productName, Screen.width, Screen.height) is { } reason)
{
    Console.Error.WriteLine(reason);
    return 1;
}
using var store = new SavedValues(options.data);
if (options.show != null)
{
    MenuMarkup.load(options.show).setActive(true);
}
if (options.picture != null)
{
    GameWindow.savePicture(options.picture);
    Application.quit();
}
if (options.headless)
{
    Application.runHeadless();
}
else
{
    GameWindow.run();
}
return 0;

static void endInPeace(PosixSignalContext signal)
{
    signal.Cancel = true;
    Application.quit();
}
