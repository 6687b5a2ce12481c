using engine;

if (GameWindow.open(Application.productName, Screen.width, Screen.height) is { } reason)
{
    Console.Error.WriteLine(reason);
    return 1;
}
GameWindow.run();
return 0;
