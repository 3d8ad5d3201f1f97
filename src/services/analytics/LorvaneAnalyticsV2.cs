/// <summary>The older analytics: numbers the events of a level and keeps the player's totals.</summary>
public static partial class LorvaneAnalyticsV2
{
    /// <summary>
    /// Filled by the first read of savedData and kept from then on; StaticCleanup does not clear
    /// it.
    /// </summary>
    private static LorvaneAnalyticsHelper.SavedData? saved;

    public enum LoginServiceStatus
    {
        NO_STATUS = 0,
        NOT_SUPPORTED = 1,
    }

    [GameService]
    public interface ILoginService
    {
        void LoginButtonClicked(string loginProviderName, LoginServiceStatus status);

        void LogoutButtonClicked(string loginProviderName, LoginServiceStatus status);

        void AccountsClicked();
    }

    public interface ISystemEvents
    {
        void ReportDeviceIDs();
    }

    public static bool IsReady { get; set; }

    /// <summary>
    /// Null until the first call of SetLevelNewLevelSessionId; level coin adjustments copy it when
    /// they are made.
    /// </summary>
    public static string? levelSessionId { get; private set; }

    /// <summary>
    /// Counts the calls of StaticCleanup: 0 in the first run, 1 after one restart.
    /// </summary>
    public static int RestartSequenceNum { get; private set; }

    /// <summary>
    /// Loads on first use; later reads return the same object, so a change made through one
    /// reference is seen by the others.
    /// </summary>
    public static LorvaneAnalyticsHelper.SavedData savedData => saved ??= LorvaneAnalyticsHelper.LoadSavedData();

    public static string? GetLevelSessionId() => levelSessionId;

    /// <summary>A new session of a level; the benefits that are active now hold for all of it.</summary>
    public static void SetLevelNewLevelSessionId()
    {
        // The id is replaced first, and that happens even when no benefit manager is registered;
        // then only the caching of benefits is skipped.
        levelSessionId = Guid.NewGuid().ToString();
        Locator.Inst.GetService<IBenefitManager>()?.CacheBenefitsForSolitaireGame();
    }

    [NotBuilt]
    public static void ImmediatelySendPendingAnalyticEvents()
    {
    }

    [NotBuilt]
    public static void SendEngineEvent(string ui_name)
    {
    }

    [NotBuilt]
    public static void SendPurchaseEvent(string item, string productId, int count, string transactionId, string orderId, string sourceType,
        string sourceId)
    {
    }

    [NotBuilt]
    public static void SendDIPSEvent(string verb, string campaignId, string campaignGroup, string goal, string campaignInstanceId,
        string? value_varchar5 = null, string? value_varchar6 = null, int value_int = 0, int value_int2 = 0, string? attr36 = null,
        string? attr37 = null, string? attr38 = null)
    {
    }

    /// <summary>The game starts again within the same process.</summary>
    public static void StaticCleanup()
    {
        IsReady = false;
        // Raised rather than reset, so each run within one process has its own number.
        RestartSequenceNum++;
    }
}
