/// <summary>How long the player has been here, the time in the background left out.</summary>
[NotBuilt, GameService]
public partial class LorvaneSessionMonitor
{
    public event Action? SessionTimedOut;

    public TimeSpan SessionLength() => default;

    public float TotalBackGroundTime() => 0;

    public void ClearTotalBackgroundTime()
    {
    }

    public void StartNewSesionTimer()
    {
    }

    public TimeSpan GetSessionTimeout() => TimeSpan.MaxValue;

    public void SetSessionTimeout(TimeSpan span)
    {
    }
}
