[GameService]
public interface IJointMarketingService
{
    void Initialize(string configName, bool enableDebugLogging);

    void SetSyntheticId(string id);

    void SetAppUserId(string id);

    void ReportEvent(IDictionary<string, object?> values);

    void ReportInAppPurchase(string productId, string transactionId, string analyticsAction, float dollars, bool isFirst);
}
