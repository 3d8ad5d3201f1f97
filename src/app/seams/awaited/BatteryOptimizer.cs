/// <summary>Lowers the frame rate while nobody plays.</summary>
[NotBuilt]
public static class BatteryOptimizer
{
    public static void WakeUp(float extraAlertDuration)
    {
    }
}
