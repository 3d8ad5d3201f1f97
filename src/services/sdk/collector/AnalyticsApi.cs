namespace Brontal.Analytics;

/// <summary>Steers the road to the collector.</summary>
public sealed class AnalyticsApi(
    BatchBuilderService builder, BatchSenderService sender, DeviceTokenProvider deviceToken, AutomaticFlushService automaticFlush, StandardProperties properties)
{
    /// <summary>Sends what waits, now.</summary>
    /// <param name="onSent">Called for each batch that the collector has taken.</param>
    public void Flush(Action? onSent = null) => builder.Flush(onSent);

    public void ChangeBuildType(BuildType buildType) => builder.BuildType = buildType;

    /// <summary>None until the device has been registered once.</summary>
    public string? GetDeviceToken() => deviceToken.DeviceToken;

    public string GetClientID() => properties.ClientId;

    /// <summary>From now on everything is only stored.</summary>
    public void Stop() => sender.IsForcedOffline = true;

    public void Start() => sender.IsForcedOffline = false;

    public void StopAutomaticFlush() => automaticFlush.Stop();

    public void StartAutomaticFlush() => automaticFlush.Start();

    public void OverrideStore(string store) => properties.OverrideStore(store);
}
