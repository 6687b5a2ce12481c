namespace core;

/// <summary>Random numbers, pauses, identifiers and other small things that everybody needs.</summary>
public class Utils
{
    private static readonly Random randomGenerator = new();

    public virtual int random(int max) => rand(max);

    public virtual bool isResultCodeSuccess(int code) => code is >= 200 and < 300;

    public virtual void sleep(int ms) => Thread.Sleep(Speed.realMillis(ms));

    public virtual string generateUUID() => Guid.NewGuid().ToString();

    public virtual List<T> nCopies<T>(T elem, int size) => [.. Enumerable.Repeat(elem, size)];

    /// <summary>Below max; 0 when max is 0.</summary>
    public static int rand(int max) => max == 0 ? 0 : rand(0, max);

    public static int rand(int from, int to)
    {
        lock (randomGenerator)
        {
            return randomGenerator.Next(from, to);
        }
    }
}
