using System.Collections.Concurrent;
using System.IO.Pipes;
using System.Net.Sockets;
using System.Text;

namespace engine;

/// <summary>
/// Two copies can't save into one folder: a second start hands its link to the running program, which comes to the front.
/// Only programs of the same user on this machine are heard.
/// </summary>
public sealed class RunningCopy : IDisposable
{
    private const byte TAKEN = 1;
    private const ulong SUM_START = 14695981039346656037;
    private const ulong SUM_FACTOR = 1099511628211;
    private static readonly TimeSpan LONGEST_TALK = TimeSpan.FromSeconds(2);

    private readonly ConcurrentQueue<string> links = [];
    private readonly NamedPipeServerStream? pipe;
    private volatile bool isClosed;

    /// <summary>Answers later starts with the same folder from now on.</summary>
    public RunningCopy(string folder)
    {
        try
        {
            pipe = new NamedPipeServerStream(nameOf(folder), PipeDirection.InOut, 1, PipeTransmissionMode.Byte,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SocketException or ArgumentException)
        {
            // without a folder for temporary files, or with one whose name is too long, there is no place to meet
            Log.warning($"a second start won't find this window: {exception.Message}");
            return;
        }
        Application.frame.add(comeToFront);
        Application.quitting.add(Dispose);
        _ = Task.Run(() => listen(pipe));
    }

    /// <summary>False when no program runs with this folder; the link may be empty.</summary>
    public static bool handOver(string folder, string link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(
                ".", nameOf(folder), PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(0);
            using var patience = new CancellationTokenSource(LONGEST_TALK);
            return talk(pipe, link, patience.Token).GetAwaiter().GetResult();
        }
        catch (Exception exception) when (exception is IOException or TimeoutException or UnauthorizedAccessException or OperationCanceledException
            or SocketException or ArgumentException)
        {
            return false;
        }
    }

    public void Dispose()
    {
        isClosed = true;
        Application.frame.remove(comeToFront);
        pipe?.Dispose();
    }

    /// <summary>Summed up by hand: loading the system's cryptography would keep every start waiting for its window.</summary>
    internal static string nameOf(string folder)
    {
        string path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        // there C:\Games and c:\games are one folder
        path = OperatingSystem.IsWindows() ? path.ToUpperInvariant() : path;
        return $"cards-{path.Aggregate(SUM_START, (sum, letter) => (sum ^ letter) * SUM_FACTOR):x16}";
    }

    private static async Task<bool> talk(Stream pipe, string link, CancellationToken patience)
    {
        byte[] text = Encoding.UTF8.GetBytes(link);
        if (text.Length > ushort.MaxValue)
        {
            text = [];
        }
        await pipe.WriteAsync((byte[])[(byte)(text.Length >> 8), (byte)text.Length, .. text], patience).ConfigureAwait(false);
        byte[] answer = new byte[1];
        await pipe.ReadExactlyAsync(answer, patience).ConfigureAwait(false);
        return answer[0] == TAKEN;
    }

    private async Task listen(NamedPipeServerStream server)
    {
        while (!isClosed)
        {
            try
            {
                await server.WaitForConnectionAsync().ConfigureAwait(false);
                try
                {
                    await hear(server).ConfigureAwait(false);
                }
                finally
                {
                    // also from somebody who has left: before that, Windows lets nobody else in
                    server.Disconnect();
                }
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or OperationCanceledException)
            {
                // somebody else, or somebody who left in the middle: the next one is heard all the same
            }
            catch (ObjectDisposedException)
            {
                return;
            }
        }
    }

    private async Task hear(Stream caller)
    {
        using var patience = new CancellationTokenSource(LONGEST_TALK);
        byte[] length = new byte[2];
        await caller.ReadExactlyAsync(length, patience.Token).ConfigureAwait(false);
        byte[] text = new byte[(length[0] << 8) + length[1]];
        await caller.ReadExactlyAsync(text, patience.Token).ConfigureAwait(false);
        links.Enqueue(Encoding.UTF8.GetString(text));
        await caller.WriteAsync((byte[])[TAKEN], patience.Token).ConfigureAwait(false);
        // until he has read it and left: Windows throws away what still lies in a pipe that is closed
        _ = await caller.ReadAsync(new byte[1], patience.Token).ConfigureAwait(false);
    }

    private void comeToFront()
    {
        while (links.TryDequeue(out string? link))
        {
            GameWindow.bringToFront();
            if (link.Length > 0)
            {
                // behind the splash nobody listens yet, but looks here later
                Application.launchUrl = link;
                Application.linkOpened.invoke(link);
            }
        }
    }
}
