/// <summary>The main thread, as the engine's host has recorded it at its start.</summary>
public static class ThreadExtensions
{
    /// <summary>Where other threads post work for the main thread.</summary>
    public static SynchronizationContext MainThreadSynchronizationContext =>
        Validation.CheckNotNull(MainThread.Context, nameof(MainThreadSynchronizationContext));

    /// <summary>Before a host has started, every thread that is no background thread counts.</summary>
    public static bool IsMainThread(this Thread thread) =>
        MainThread.Context is { } context ? context.Owner == thread : !thread.IsBackground;
}
