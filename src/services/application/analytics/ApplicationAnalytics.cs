public enum PauseResumeReason
{
    User = 0,
    Application = 1,
    Notification = 2,
}

/// <summary>Something that happened to the application itself.</summary>
public abstract class ApplicationAnalytic(AnalyticEventType type, AnalyticEventVerb? verb = null)
    : AnalyticEvent(AnalyticEventClass.Application, type, verb ?? AnalyticEventVerb.Open);

public abstract class LaunchTypeAnalytic : ApplicationAnalytic
{
    protected LaunchTypeAnalytic(AnalyticEventType type, Version appVersion) : base(type) =>
        Set("appVersion", Validation.CheckNotNull(appVersion, nameof(appVersion)));

    public Version? AppVersion => GetData<Version>("appVersion", null);
}

public sealed class LaunchAnalytic : LaunchTypeAnalytic
{
    public LaunchAnalytic(Version appVersion, PauseResumeReason reason = PauseResumeReason.User) : base(ApplicationEventTypes.Launch, appVersion) =>
        Set("reason", reason);

    public PauseResumeReason Reason => GetData("reason", PauseResumeReason.User);
}

/// <summary>The first start of an installation. The device's identifiers are not kept.</summary>
public sealed class InstallAnalytic : LaunchTypeAnalytic
{
    public InstallAnalytic(Version appVersion, string? advertisingIdentifier, string? idfvOrAndroidId, string? referrer)
        : base(ApplicationEventTypes.Install, appVersion)
    {
        _ = (advertisingIdentifier, idfvOrAndroidId);
        Set("referrer", referrer);
    }

    public string? Referrer => GetData<string>("referrer", null);
}

public sealed class InstallAttributionAnalytic : LaunchTypeAnalytic
{
    public InstallAttributionAnalytic(Version appVersion, string? installAttribution) : base(ApplicationEventTypes.InstallAttribution, appVersion) =>
        Set("installAttribution", installAttribution);

    public string? Attribution => GetData<string>("installAttribution", null);
}

public sealed class UpgradeAnalytic : LaunchTypeAnalytic
{
    public UpgradeAnalytic(Version appVersion, Version priorVersion) : base(ApplicationEventTypes.Upgrade, appVersion) =>
        Set("priorVersion", Validation.CheckNotNull(priorVersion, nameof(priorVersion)));

    public Version? PriorVersion => GetData<Version>("priorVersion", null);
}

public abstract class PauseResumeAnalytic : ApplicationAnalytic
{
    protected PauseResumeAnalytic(AnalyticEventType type, PauseResumeReason reason) : base(type) => Set("reason", reason);

    public PauseResumeReason Reason => GetData("reason", PauseResumeReason.User);
}

public sealed class PauseAnalytic(PauseResumeReason reason) : PauseResumeAnalytic(ApplicationEventTypes.Pause, reason);

public sealed class ResumeAnalytic(PauseResumeReason reason) : PauseResumeAnalytic(ApplicationEventTypes.Resume, reason);

/// <summary>How the download of some content went.</summary>
public sealed class DownloadAnalyticEvent : ApplicationAnalytic
{
    public static readonly AnalyticEventType DownloadStatsEventType = new("DownloadStats");

    public DownloadAnalyticEvent(DownloadStats stats) : base(DownloadStatsEventType, VerbFor(stats))
    {
        const float kilobyte = 1024;
        Set("item", stats.Item);
        Set("completedItems", stats.CompletedItems);
        Set("failedItems", stats.NonCompletedItems);
        Set("totalKilobytes", stats.TotalBytes / kilobyte);
        Set("totalSeconds", stats.TotalSeconds);
    }

    public new string? Item => GetData<string>("item", null);

    public int CompletedItems => GetData("completedItems", 0);

    public int FailedItems => GetData("failedItems", 0);

    public float TotalKilobytes => GetData("totalKilobytes", 0f);

    public float TotalSeconds => GetData("totalSeconds", 0f);

    private static AnalyticEventVerb VerbFor(DownloadStats stats) => stats.ErrorRate >= 1 ? AnalyticEventVerb.Failed
        : stats.CompletionRate >= 1 ? AnalyticEventVerb.Success
        : AnalyticEventVerb.Complete;
}
