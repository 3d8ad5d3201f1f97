namespace Jorn.V1_1.LiveOpsFramework.Api;

/// <summary>A configuration that wants to know when the live configuration has written to it.</summary>
public interface ILiveOpsUpdateNotifications
{
    void LiveOpsUpdated();
}
