/// <summary>Lowers the frame rate while the player rests.</summary>
[NotBuilt]
public class BatteryOptimizer : Component
{
    public static void WakeUp(float extraAlertDuration)
    {
    }
}
