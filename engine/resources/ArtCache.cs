using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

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
        if (folder is not { } place)
        {
            return make();
        }
        string file = Path.Combine(place, name.Replace('/', '-'));
        if (read<T>(file) is { Length: > 0 } kept)
        {
            return kept;
        }
        T[] made = make();
        write(file, MemoryMarshal.AsBytes<T>(made));
        return made;
    }

    private static T[]? read<T>(string file) where T : unmanaged
    {
        if (!File.Exists(file))
        {
            return null;
        }
        try
        {
            using FileStream stream = File.OpenRead(file);
            T[] kept = new T[Math.Max(0, stream.Length - sizeof(ulong)) / Unsafe.SizeOf<T>()];
            Span<byte> bytes = MemoryMarshal.AsBytes(kept.AsSpan());
            Span<byte> seal = stackalloc byte[sizeof(ulong)];
            stream.ReadExactly(bytes);
            stream.ReadExactly(seal);
            if (BitConverter.ToUInt64(seal) == sealOf(bytes))
            {
                return kept;
            }
            Log.info($"{file} is damaged and made anew");
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.info($"{file} can't be read: {exception.Message}");
            return null;
        }
    }

    private static void write(string file, ReadOnlySpan<byte> bytes)
    {
        try
        {
            // under its name only when it is whole
            string unfinished = $"{file}.{Guid.NewGuid():N}";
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
