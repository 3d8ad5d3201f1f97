// The helpers that send each kind of event. What they send is not built yet; callers are never held up.

[GameService]
public interface ILevelAnalyticHelper
{
    /// <summary>
    /// Takes the whole event as one object, so a new value in it doesn't change this signature.
    /// </summary>
    void SendEventForParams(LevelEventParams levelEventParams);
}

public partial class LevelAnalyticHelper : ILevelAnalyticHelper
{
    [NotBuilt]
    public static void SendEventForParams(LevelEventParams levelEventParams)
    {
    }

    /// <summary>
    /// Explicit, because a static method can't implement this member and a second public method
    /// with the same signature wouldn't compile. Calls through the service and static calls thus
    /// end in the same place.
    /// </summary>
    void ILevelAnalyticHelper.SendEventForParams(LevelEventParams levelEventParams) => SendEventForParams(levelEventParams);
}

[GameService]
public interface IFTUEAnalyticHelper
{
    /// <summary>
    /// Accepts the abstract base, so each step in the funnels can be passed without a method of its
    /// own.
    /// </summary>
    void SendEventForParams(FTUEEventParams eventParams);
}

public partial class FTUEAnalyticHelper : IFTUEAnalyticHelper
{
    [NotBuilt]
    public static void SendEventForParams(FTUEEventParams eventParams)
    {
    }

    void IFTUEAnalyticHelper.SendEventForParams(FTUEEventParams eventParams) => SendEventForParams(eventParams);
}

/// <summary>
/// The class behind it is BenefitAnalyticHelper, without the "UI", which matters when searching by
/// name.
/// </summary>
[GameService]
public interface IBenefitUIAnalyticHelper
{
    /// <summary>
    /// Subclasses such as GoldenMokuFirstBenefitAnalyticParams come through here as well.
    /// </summary>
    void SendBenefitUIEvents(BenefitAnalyticParams eventParams);
}

public partial class BenefitAnalyticHelper : IBenefitUIAnalyticHelper
{
    [NotBuilt]
    public static void SendBenefitUIEvents(BenefitAnalyticParams eventParams)
    {
    }

    void IBenefitUIAnalyticHelper.SendBenefitUIEvents(BenefitAnalyticParams eventParams) => SendBenefitUIEvents(eventParams);
}

[GameService]
public interface IPushNotificationUIAnalyticHelper
{
    void SendPushNotificationEnabled(bool enabled);

    /// <summary>
    /// Takes the same five texts in the same order as SendPushNotificationOpened. The compiler
    /// won't notice two swapped ones, so name the arguments when calling.
    /// </summary>
    void SendPushNotificationReceivedWhileRunning(string pushMessage, string pushMessageType, string transactionGuid, string fromTuid,
        string receiverGuid);

    void SendPushNotificationOpened(string pushMessage, string pushMessageType, string transactionGuid, string fromTuid, string receiverGuid);
}

[NotBuilt]
public static partial class CardsLeftAnalyticHelper
{
    /// <summary>
    /// The two numbers stand side by side and would compile if swapped; the same holds for
    /// SendMoreCardsEvent and SendGameEndCardsLeftEvent.
    /// </summary>
    public static void SendCardsLeftEvent(string source, int moreCardsUsed, int count)
    {
    }

    public static void SendMoreCardsEvent(int moreCardsCount, int count, string stockCardsDealt)
    {
    }

    public static void SendGameEndCardsLeftEvent(int moreCardsCount, int count, string stockCardsDealt, string anyItemsUsedThisLevel,
        string anyUsefulItemsUsedThisLevel, string hazardsSeenCounts)
    {
    }
}

[NotBuilt]
public static partial class InventoryAnalyticHelper
{
    /// <summary>
    /// Only item, diff and currentCount must have a value; the seven other texts may be null.
    /// </summary>
    public static void SendEventForInventoryChange(string item, int diff, string? source, string? zuvSessionId, int currentCount,
        string? sourceId, string? itemId, string? guid, string? transactionId, string? betupMultiplier)
    {
    }
}

[NotBuilt]
public static partial class TokenAdjustAnalyticHelper
{
    public static void SendEventForTokenAdjustment(AbstractTokenAdjustment tokenAdjustment)
    {
    }
}

[NotBuilt]
public static partial class XpromoAnalyticHelper
{
    /// <summary>
    /// The kind of event lies in the choice of method, since each one in this class takes nothing
    /// but the target app.
    /// </summary>
    public static void SendAlreadyInstalledEvent(string targetApp)
    {
    }

    public static void SendInstallDetectedEvent(string targetApp)
    {
    }

    public static void SendUninstallDetectedEvent(string targetApp)
    {
    }

    public static void SendGoClickedEvent(string targetApp)
    {
    }

    public static void SendNoClickedEvent(string targetApp)
    {
    }
}
