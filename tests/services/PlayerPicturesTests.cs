/*
 * Checks how pictures of players are fetched, kept and refused, with a small HTTP server on the
 * loopback address. The constructor finds a free port and starts a background thread that runs
 * answer(); each request is noted in asked and gets the bytes in content, which a test sets
 * beforehand. A lookup returns the default face at once, and the picture replaces it when a later
 * download succeeds. Closing the server ends the thread.
 */
using System.Net;
using client;
using Microsoft.Extensions.DependencyInjection;
using SkiaSharp;
using Xunit;

namespace tests;

/// <summary>Pictures of players come from a web server of the test's own.</summary>
public sealed class PlayerPicturesTests : IDisposable
{
    private readonly HttpListener server;
    private readonly string address;
    private readonly List<string> asked = [];
    private byte[] content = [];

    public PlayerPicturesTests()
    {
        // Starting from the process id keeps test runs side by side apart: id 45123 begins at port
        // 25123 and moves up by one for each port that is taken.
        for (int port = 20_000 + Environment.ProcessId % 20_000; ; port++)
        {
            // one that found its port taken can't be used again
            server = new HttpListener();
            server.Prefixes.Add($"http://127.0.0.1:{port}/");
            try
            {
                server.Start();
                address = $"http://127.0.0.1:{port}";
                break;
            }
            catch (HttpListenerException)
            {
                // somebody else has this port
            }
        }
        new Thread(answer) { IsBackground = true }.Start();
    }

    public void Dispose() => server.Close();

    [Fact]
    public void aPictureIsFetchedOnceAndThenShownWithoutAsking()
    {
        content = picture(4);
        using var services = new ClientServices(settings: new BuildSettings { imageServerAddress = address });
        var pictures = services.get<UserInfoService>();
        string other = "url_" + $"{address}/some.png".Replace(":", "___");

        Assert.Equal("avatars/default", pictures.findUserImageTexture("cloud_42").name);
        Assert.Equal("avatars/default", pictures.findUserImageTexture(other).name);
        int told = 0;
        // posted() hands out only what is new since its last call, so the counts are added up
        // until both pictures have been announced.
        services.settle(() => (told += services.posted().OfType<ServerImageLoadedLocalMessage>().Count()) == 2);

        Assert.Equal(("cloud_42", other), (pictures.findUserImageTexture("cloud_42").name, pictures.findUserImageTexture(other).name));
        // The two downloads may arrive in either order, hence the sorting. Two entries in all also
        // show that the second lookup asked for nothing.
        Assert.Equal(["/faces/cloud_42.png", "/some.png"], asked.Order());
    }

    /// <summary>
    /// The file address is turned down without a request. The others that name the server cost one
    /// each: a 404, a text that isn't an image, and a picture of 2100 by 2100 pixels.
    /// </summary>
    [Theory]
    [InlineData("url_file___///etc/passwd", 0)]
    [InlineData("url_{0}/missing", 1)]
    [InlineData("url_{0}/text", 1)]
    [InlineData("url_{0}/huge", 1)]
    [InlineData("nobody", 0)]
    public void whatIsNoPictureStaysTheUsualFace(string image, int requests)
    {
        content = image.EndsWith("huge") ? picture(2100) : "<html>"u8.ToArray();
        // With one thread the jobs run in turn, so once the test's own job has set isLookedAt, the
        // picture's job queued before it is done. A failure posts no message that could be waited
        // for.
        var background = new BackgroundThreadExecutor(numThreads: 1);
        using var services = new ClientServices(replace: parts => parts.AddSingleton(background));
        image = string.Format(image, address.Replace(":", "___"));

        Assert.Equal("avatars/default", services.get<UserInfoService>().findUserImageTexture(image).name);
        bool isLookedAt = false;
        background.execute(() => isLookedAt = true);
        services.settle(() => isLookedAt);
        Assert.Equal("avatars/default", services.get<UserInfoService>().findUserImageTexture(image).name);
        Assert.Equal(requests, asked.Count);
        Assert.Empty(services.posted());
    }

    /// <summary>
    /// 4,194,304 bytes is the largest size accepted; a single byte more has to throw.
    /// </summary>
    [Theory]
    [InlineData(4 * 1024 * 1024, true)]
    [InlineData(4 * 1024 * 1024 + 1, false)]
    public void noDownloadIsLargerThanItMayBe(int size, bool isTaken)
    {
        content = new byte[size];
        using var services = new ClientServices();
        byte[] load() => services.get<RemoteFiles>().load(address, "file");
        if (isTaken)
        {
            Assert.Equal(size, load().Length);
        }
        else
        {
            Assert.Throws<HttpRequestException>(load);
        }
    }

    private void answer()
    {
        while (server.IsListening)
        {
            try
            {
                HttpListenerContext request = server.GetContext();
                // Noted before the reply goes out, so a client that has its answer finds the
                // request already in the list.
                asked.Add(request.Request.RawUrl!);
                request.Response.StatusCode = request.Request.RawUrl == "/missing" ? 404 : 200;
                // The catch sits inside the loop, so a client that hangs up early spoils one
                // reply, and the server goes on as long as it listens.
                request.Response.Close(content, willBlock: true);
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
            {
                // the test has ended
            }
        }
    }

    private static byte[] picture(int side)
    {
        using var bitmap = new SKBitmap(side, side);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
