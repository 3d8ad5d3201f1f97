/// <summary>Asks phones to run slower, but evenly. A desktop has no such mode.</summary>
public static class AndroidSustainedPerformanceMode
{
    public static bool Enabled { get; set; }
}
