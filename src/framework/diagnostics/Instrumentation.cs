/// <summary>Measuring must never disturb what it measures.</summary>
internal static class Instrumentation
{
    public static void Guard(string label, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            HOKU.Error(label, HOKU.Topic.INSTRUMENTATION, exception);
        }
    }
}
