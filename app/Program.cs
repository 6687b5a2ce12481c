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
Screen.resize(options.size.width, options.size.height);

if (!options.headless && GameWindow.open(Application.productName, Screen.width, Screen.height) is { } reason)
{
    Console.Error.WriteLine(reason);
    return 1;
}
using var store = new SavedValues(options.data);
if (options.headless)
{
    Application.runHeadless();
}
else
{
    GameWindow.run();
}
return 0;
