using Brontal.Ads;

/// <summary>Where one kind of ad stands, and how reports call what was shown last.</summary>
public sealed class AdState
{
    /// <summary>A bar separates the parts of a report.</summary>
    private const string Bar = "|", BarInName = "#vb#";

    public bool requestInProcess;
    public bool adAvailable;
    public bool showInProcess;
    public string placementName = "";
    public ImpressionData impressionData = new();

    public string creativeId => impressionData.CreativeId.Replace(Bar, BarInName, StringComparison.Ordinal);

    public string NetworkAndCreative() => $"{impressionData.Network}|{creativeId}";

    public string ToAdUnitAnalytic() => $"unit|{placementName}|{impressionData.AdUnitId}";

    public string ToNetworkAnalytic() => $"network|{impressionData.Network}|{impressionData.NetworkLineItemId}";

    public string ToImpressionAnalytic() => FormattableString.Invariant($"imp|{creativeId}|{impressionData.Revenue}|{impressionData.Precision}");
}
