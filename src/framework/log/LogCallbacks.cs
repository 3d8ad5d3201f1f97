/// <summary>Hands every entry of the engine's log to any number of listeners, on the main thread; one that fails is passed over in silence.</summary>
public static class LogCallbacks
{
    private static readonly FastList<LogCallback> Callbacks = new(64);
    private static bool isCalling;

    public delegate void LogCallback(string condition, string stackTrace, LogType type);

    public static void Add(LogCallback callback)
    {
        if (Callbacks.Contains(callback))
            return;
        Callbacks.Add(callback);
        if (Callbacks.Count == 1)
            Log.Written += CallLogCallbacks;
    }

    public static void Remove(LogCallback callback)
    {
        if (Callbacks.Remove(callback) && Callbacks.Count == 0)
            Log.Written -= CallLogCallbacks;
    }

    public static void StaticClenup()
    {
        Log.Written -= CallLogCallbacks;
        Callbacks.Release();
    }

    private static void CallLogCallbacks(LogEntry entry)
    {
        if (!MainThread.IsCurrent)
        {
            MainThread.Post(() => CallLogCallbacks(entry));
            return;
        }
        // What the listeners themselves log would bring them here for ever.
        if (isCalling)
            return;
        isCalling = true;
        foreach (var callback in Callbacks.ToArray())
            Call(callback, entry);
        isCalling = false;
    }

    private static void Call(LogCallback callback, LogEntry entry)
    {
        try
        {
            callback(entry.Message, entry.StackTrace, entry.Type);
        }
        catch (Exception)
        {
            // The log is the last place to tell about a broken log listener.
        }
    }
}
