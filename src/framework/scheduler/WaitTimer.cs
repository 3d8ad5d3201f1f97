public static class WaitTimer
{
    /// <summary>The seconds as they are, for a routine to yield.</summary>
    public static float Wait(float second) => second;
}
