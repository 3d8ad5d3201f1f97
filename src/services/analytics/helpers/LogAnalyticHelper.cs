using LorvaneEvents;

public interface ILogAnalyticHelper
{
    void SendLogEvent(LogsUIEventParams eventParams);
}

/// <summary>Sends errors once there are events to send them with.</summary>
public sealed class LogAnalyticHelper(IServiceDiscovery services) : ILogAnalyticHelper
{
    public void SendLogEvent(LogsUIEventParams eventParams)
    {
        if (services.HasServiceInstance(typeof(LorvaneAnalyticsV3)))
            LorvaneAnalyticsV3.LocatorInst.Events.SendEventForParams(eventParams);
    }
}
