using System.Text;

namespace client;

/// <summary>
/// Fetches files that lie under one address: on the web, or in a folder beside the program. Whoever asks waits, so only
/// background threads do.
/// </summary>
public class RemoteFiles
{
    private const int LARGEST_FILE = 4 * 1024 * 1024;

    private static readonly string[] WEB = [Uri.UriSchemeHttp, Uri.UriSchemeHttps];

    private readonly HttpClient web = new() { Timeout = TimeSpan.FromSeconds(20), MaxResponseContentBufferSize = LARGEST_FILE };

    public TimeSpan longestWait
    {
        get => web.Timeout;
        init => web.Timeout = value;
    }

    /// <summary>Without white space at the end, which a record written as text can't have.</summary>
    /// <exception cref="IOException">Says why there is no such file; so does a <see cref="HttpRequestException"/>.</exception>
    public string loadText(string address, string file)
    {
        using var reader = new StreamReader(new MemoryStream(load(address, file)), Encoding.UTF8);
        return reader.ReadToEnd().TrimEnd();
    }

    /// <inheritdoc cref="loadText"/>
    public byte[] load(string address, string file) =>
        isOnWeb(address) ? download($"{address.TrimEnd('/')}/{file}") : read(Path.Combine(AppContext.BaseDirectory, address), file);

    public byte[] download(string url)
    {
        if (!isOnWeb(url))
        {
            throw new IOException($"not an address on the web: '{url}'");
        }
        try
        {
            using HttpResponseMessage answer = web.Send(new HttpRequestMessage(HttpMethod.Get, url));
            answer.EnsureSuccessStatusCode();
            using var content = new MemoryStream();
            answer.Content.ReadAsStream().CopyTo(content);
            return content.ToArray();
        }
        catch (OperationCanceledException late)
        {
            throw new IOException($"no answer within {longestWait.TotalSeconds} seconds", late);
        }
    }

    private static bool isOnWeb(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && WEB.Contains(uri.Scheme);

    /// <summary>Names come from servers and players: they must not lead out of the folder.</summary>
    private static byte[] read(string folder, string file)
    {
        string root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, file));
        return path.StartsWith(root, StringComparison.Ordinal) && new FileInfo(path) is { Exists: true, Length: <= LARGEST_FILE }
            ? File.ReadAllBytes(path)
            : throw new IOException($"there is no '{file}'");
    }
}
