/*
 * Keeps the quest boost as one stored end time, and works out from it and the clock whether a
 * boost runs and how much is left. ActivateBoost stores the end and tells the start listeners; the
 * countdowns on the screens call AnnounceBoostEnd when time is up, which tells the end listeners.
 * Screens and the purchase handler share one controller through Controllers.QuestBoost, and its
 * reports carry a session id.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>What other features ask for without a scene.</summary>
public static class Controllers
{
    static Controllers() => Locator.AddReset(static () => QuestBoost = null);

    [AllowNull]
    public static IQuestBoostController QuestBoost
    {
        // Built at the first read, and again at the first read after the reset has set it to null;
        // the new controller starts without listeners.
        get => field ??= new QuestBoostController(Locator.Inst.GetRequiredService<ICurrentTimeService>());
        set;
    }
}

/// <summary>For some hours after a purchase, quests pay more.</summary>
public interface IQuestBoostController
{
    bool IsBoostActive { get; }

    int Multiplier { get; }

    /// <summary>Negative without a boost.</summary>
    TimeSpan RemainingTime { get; }

    IQuestBoostConfig Config { get; }

    void ActivateBoost();

    void AnnounceBoostEnd();

    void ReportPurchaseComplete(PurchaseHandle purchase);

    void ReportUserSeesOptionToBuy();

    void ReportCancelledPurchase();

    void ReportUserAttemptsToPurchase();

    /// <summary>Is called at once if a boost runs, and an end listener if none does: who is both hears exactly one of them.</summary>
    void SetStartListener(Action listener, bool remove);

    /// <inheritdoc cref="SetStartListener"/>
    void SetEndListener(Action listener, bool remove);
}

public sealed class QuestBoostController(ICurrentTimeService currentTimeService) : IQuestBoostController
{
    private static readonly TimeSpan NoTime = new(-1, -1, -1);

    private readonly List<Action> _OnStart = [];
    private readonly List<Action> _OnEnd = [];
    private readonly QuestBoostConfig usualConfig = new();
    private string _sessionGuid = "";

    /// <summary>
    /// HasEnding comes first because Ending would otherwise parse an empty text. At the very moment
    /// of the end the boost is over already.
    /// </summary>
    public bool IsBoostActive => HasEnding && Ending > currentTimeService.NowUTC;

    /// <summary>The stored end decides, so that a boost is worth its money after a restart too.</summary>
    public int Multiplier => IsBoostActive ? Config.Multiplier : 1;

    public TimeSpan RemainingTime => IsBoostActive ? Ending - currentTimeService.NowUTC : NoTime;

    /// <summary>
    /// The spare config has the feature off and no product, but reads the same stored end.
    /// </summary>
    public IQuestBoostConfig Config => QuestBoostConfig.Inst ?? usualConfig;

    public bool HasEnding => !string.IsNullOrEmpty(Config.BoostEndTime);

    public DateTime Ending => TimeUtils.GetDateTimeFromString(Config.BoostEndTime, TimeUtils.DefaultTimeZone.UTC);

    public void ActivateBoost()
    {
        // Counts from now and replaces the stored end: 2 hours and 30 minutes bought at 10:00 end
        // at 12:30. It is stored before the listeners are told, because they read the remaining
        // time.
        Config.BoostEndTime = QuestBoostConfig.ToText(currentTimeService.NowUTC + new TimeSpan(Config.HoursToBuy, Config.MinutesToBuy, 0));
        Tell(_OnStart);
    }

    public void AnnounceBoostEnd() => Tell(_OnEnd);

    public void ReportPurchaseComplete(PurchaseHandle purchase)
    {
        Report("qb_completed", purchase.TransactionId, purchase.PriceInCents);
        // Comes after the report, so that the sale still carries the id of the offer that led to
        // it and the next offer gets a new one.
        ResetSessionGuid();
    }

    public void ReportUserSeesOptionToBuy() => Report("qb_shown");

    public void ReportCancelledPurchase() => Report("qb_cancelled");

    public void ReportUserAttemptsToPurchase() => Report("qb_clicked");

    public void SetStartListener(Action listener, bool remove) => Listen(_OnStart, listener, remove, IsBoostActive);

    public void SetEndListener(Action listener, bool remove) => Listen(_OnEnd, listener, remove, !IsBoostActive);

    /// <summary>Ties the reports of one purchase together.</summary>
    public string GetSessionGuid()
    {
        if (_sessionGuid.Length == 0)
            ResetSessionGuid();
        return _sessionGuid;
    }

    public void ResetSessionGuid() => _sessionGuid = Guid.NewGuid().ToString();

    private static void Listen(List<Action> listeners, Action listener, bool remove, bool callsNow)
    {
        if (remove)
        {
            // Delegates are equal by target and method, so a fresh method group finds the earlier
            // entry; one entry goes per call.
            listeners.Remove(listener);
            return;
        }
        listeners.Add(listener);
        if (callsNow)
            listener();
    }

    private static void Tell(List<Action> listeners)
    {
        // Goes over a copy, because a listener may add or remove listeners while it is called.
        foreach (var listener in listeners.ToArray())
            listener();
    }

    private void Report(string what, string transactionId = "", int price = 0) => UIAnalyticHelper.SendLegacyUIEvent(
        AnalyticsConstants.Inventory.SOURCE_QUEST_BOOSTER, what, "", "", transactionId, 0, price, location: GetSessionGuid());
}
