/// <summary>Reports when the device runs short of memory.</summary>
[NotBuilt]
public static class LowMemoryEvent
{
    public static void Register()
    {
    }
}
