/// <summary>Runs what must not keep its caller from going on. A fault is logged.</summary>
internal static class Guard
{
    public static void Run(Action? action, Action<Exception>? onException = null)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception exception)
        {
            onException?.Invoke(exception);
            Log.Exception(exception);
        }
    }

    /// <param name="fault">What the log says, in the words of the feature.</param>
    public static void Run(string fault, HOKU.Topic topic, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            HOKU.Error(fault, topic, exception);
        }
    }
}
