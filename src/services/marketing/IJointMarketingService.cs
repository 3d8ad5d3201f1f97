using Halcyra.JointMarketing;

/// <summary>Tells the marketing partners what a player does who came to the game through them, and brings the links that they resolve.</summary>
public interface IJointMarketingService
{
    void Initialize(string configName, bool enableDebugLogging);

    void SetSyntheticId(string id);

    void SetAppUserId(string id);

    void ReportInAppPurchase(string productId, string transactionId, string analyticsAction, float dollars, bool isFirst);

    void ReportAdRevenue(JointMarketingAdRevenue adRevenue);

    void ReportEvent(IDictionary<string, object?> values);

    IDeepLinks DeepLinks { get; }
}
