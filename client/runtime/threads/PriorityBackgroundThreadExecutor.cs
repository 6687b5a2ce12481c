namespace client;

/// <summary>Work that must not wait behind downloads: leaving tables, connecting.</summary>
public class PriorityBackgroundThreadExecutor() : BackgroundThreadExecutor(THREADS, "priority-background-thread")
{
    private const int THREADS = 2;
}
