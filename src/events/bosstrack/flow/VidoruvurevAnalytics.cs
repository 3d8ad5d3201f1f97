using System.Globalization;

public interface IVidoruvurevAnalytics
{
    void SendMainUIShowEvent(VidoruvurevAnalytics.MainScreenOpenSource source);

    void SendInGameEvent();

    void SendLossAversionEvent(VidoruvurevAnalytics.DialogEventType dialogEventType);

    void SendLostALifeEvent();

    void SendTimeIsUpEvent();

    void SendOutOfLivesEvent(VidoruvurevAnalytics.DialogEventType dialogEventType, int purchaseCost);

    void SendLivesPaidRefilledEvent(bool success, int purchaseCost);

    void SendLivesTimerRefilledEvent();

    void SendRewardCollectedEvent(string rewardID);

    void SendNotePoppedEvent(string textID);
}

/// <summary>Reports each moment of the event by its name.</summary>
public sealed class VidoruvurevAnalytics(ILorvaneAnalyticsV2Service analytics, IVidoruvurevEventDataProvider dataProvider,
    IVidoruvurevSyncNamespace syncNamespace, IVidoruvurevDbWrapper dbWrapper) : IVidoruvurevAnalytics
{
    private const string EVENT_NAME = "vidoruvurev";

    public enum DialogEventType
    {
        Show = 0,
        Confirm = 1,
        Cancel = 2,
    }

    public enum MainScreenOpenSource
    {
        Island = 0,
        Progress = 1,
        DIPS = 2,
    }

    private int Level => syncNamespace.CurrentLevelNode + 1;

    private string MaxLives => Text(syncNamespace.MaxLives);

    private IVidoruvurevGeneralConfig? Rules => dbWrapper.GetActiveEventGeneralConfig();

    public void SendMainUIShowEvent(MainScreenOpenSource source) => Send("main_ui_show", $"{source}");

    public void SendInGameEvent() =>
        Send("in_game", $"{dataProvider.GetCurrentLevelType()}", Text(Rules?.MaxLives ?? 0), number2: syncNamespace.CurrentLivesRemaining);

    public void SendLossAversionEvent(DialogEventType dialogEventType) => Send("loss_aversion", $"{dialogEventType}");

    public void SendLostALifeEvent() => Send("lost_a_life");

    public void SendTimeIsUpEvent() => Send("time_is_up", $"{dataProvider.GetCurrentLevelType()}");

    public void SendOutOfLivesEvent(DialogEventType dialogEventType, int purchaseCost) =>
        Send("out_of_lives", $"{dialogEventType}", $"{Rules?.LivesRefillItem}", number2: purchaseCost);

    public void SendLivesPaidRefilledEvent(bool success, int purchaseCost) => Send("lives_paid_refilled", success ? "success" : "fail",
        $"{Rules?.LivesRefillItem}", syncNamespace.NumBoughtLivesUpsells, purchaseCost, MaxLives);

    public void SendLivesTimerRefilledEvent() => Send("lives_timer_refilled", number: 0, more: MaxLives);

    public void SendRewardCollectedEvent(string rewardID) => Send("reward_collected", detail: rewardID, number2: CountRewards());

    public void SendNotePoppedEvent(string textID) => analytics.SendUIEvent(EVENT_NAME, "notes_pop", value_varchar4: textID, value_int: Level);

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private int CountRewards() => (dbWrapper.GetActiveEventLevelConfigs() ?? []).Take(syncNamespace.CurrentLevelNode + 1)
        .Count(static level => level.HasRewardAfterLevelCompletion) + (syncNamespace.CompletedAllLevels() ? 1 : 0);

    private void Send(string what, string kind = "", string detail = "", int? number = null, int number2 = 0, string? more = null) =>
        analytics.SendUIEvent(EVENT_NAME, what, kind, syncNamespace.CurrentEventId, detail, number ?? Level, number2, value_varchar6: more);
}
