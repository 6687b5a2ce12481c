using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace engine;

/// <summary>Keeps what is slow to make in a folder, so that the next start has it at once. Any thread may ask.</summary>
public static class ArtCache
{
    private static volatile string? folder;

    /// <summary>What another version of the art left in the folder is deleted.</summary>
    public static void open(string parent, string version)
    {
        try
        {
            string current = Directory.CreateDirectory(Path.Combine(parent, version)).FullName;
            foreach (string old in Directory.GetDirectories(parent).Where(old => Path.GetFileName(old) != version))
            {
                Directory.Delete(old, true);
            }
            folder = current;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // a folder that can't be written to has been told of by the store; art is then made anew each time
            folder = null;
        }
    }

    public static T[] get<T>(string name, Func<T[]> make) where T : unmanaged
    {
        T[] kept = [];
        if (read(name, bytes => MemoryMarshal.AsBytes((kept = new T[bytes / Unsafe.SizeOf<T>()]).AsSpan())))
        {
            return kept;
        }
        T[] made = make();
        write(name, MemoryMarshal.AsBytes(made.AsSpan()));
        return made;
    }

    /// <summary>A picture of this kind. Pictures are large: their pixels never pass through the managed heap.</summary>
    public static SKBitmap get(string name, SKImageInfo kind, Func<SKBitmap> make)
    {
        var picture = new SKBitmap(kind);
        if (!read(name, bytes => bytes == picture.ByteCount ? picture.GetPixelSpan() : []))
        {
            using SKBitmap made = make();
            made.GetPixelSpan().CopyTo(picture.GetPixelSpan());
            write(name, picture.GetPixelSpan());
        }
        return picture;
    }

    private static string fileOf(string parent, string name) => Path.Combine(parent, name.Replace('/', '-'));

    /// <summary>False when nothing is kept under this name, or something damaged.</summary>
    /// <param name="place">Gives room for so many bytes.</param>
    private static bool read(string name, Func<long, Span<byte>> place)
    {
        if (folder is not { } parent || fileOf(parent, name) is var file && !File.Exists(file))
        {
            return false;
        }
        try
        {
            using FileStream stream = File.OpenRead(file);
            Span<byte> bytes = place(Math.Max(0, stream.Length - sizeof(ulong)));
            Span<byte> seal = stackalloc byte[sizeof(ulong)];
            stream.ReadExactly(bytes);
            stream.ReadExactly(seal);
            if (bytes.Length > 0 && BitConverter.ToUInt64(seal) == sealOf(bytes))
            {
                return true;
            }
            Log.info($"{file} is damaged and made anew");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.info($"{file} can't be read: {exception.Message}");
        }
        return false;
    }

    private static void write(string name, ReadOnlySpan<byte> bytes)
    {
        if (folder is not { } parent)
        {
            return;
        }
        string file = fileOf(parent, name);
        // under its name only when it is whole
        string unfinished = $"{file}.{Guid.NewGuid():N}";
        try
        {
            using (FileStream stream = File.Create(unfinished))
            {
                stream.Write(bytes);
                stream.Write(BitConverter.GetBytes(sealOf(bytes)));
            }
            File.Move(unfinished, file, true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            folder = null;
            Log.info($"art is not kept for the next start: {exception.Message}");
            if (File.Exists(unfinished))
            {
                // it would take the last room from the saved game
                File.Delete(unfinished);
            }
        }
    }

    /// <summary>Another number for other bytes. Large pictures pass through at the start, so it is compiled well at once.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static ulong sealOf(ReadOnlySpan<byte> bytes)
    {
        const ulong prime = 0x9E3779B97F4A7C15;
        ulong seal = prime ^ (ulong)bytes.Length;
        ReadOnlySpan<ulong> words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (ulong word in words)
        {
            seal = BitOperations.RotateLeft((seal ^ word) * prime, 29);
        }
        foreach (byte rest in bytes[(words.Length * sizeof(ulong))..])
        {
            seal = BitOperations.RotateLeft((seal ^ rest) * prime, 29);
        }
        return seal;
    }
}
