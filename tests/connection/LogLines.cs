/*
 * Puts logged lines of every level, and exceptions as their full text, into one queue that several
 * threads may fill at once.
 */
using System.Collections.Concurrent;
using core;

namespace tests;

/// <summary>Keeps what is logged.</summary>
public class LogLines : LogSink
{
    public ConcurrentQueue<string> lines { get; } = new();

    public void log(string line) => lines.Enqueue(line);
    public void warning(string line) => lines.Enqueue(line);
    public void error(string line) => lines.Enqueue(line);
    public void exception(Exception exception) => lines.Enqueue(exception.ToString());
}
