using System.Globalization;

public interface ISeasonalEventAnalytics
{
    void SendHudClickedEvent(string buttonSize, string eventId);

    void SendMainUiShowEvent();

    void SendMainUiClosedEvent();

    void SendMainGoClickedEvent();

    void SendMainHelpClickedEvent();

    void SendMainRewardCollectEvent(int tier, string rewardId);

    void SendPointsEarnedEvent(int totalPoints, int pointsThisSession, string? betup);

    void SendBetupMultiplierButtonClicked(string? betupEventId);
}

public sealed class SeasonalEventAnalytics : ISeasonalEventAnalytics
{
    public const string HUD_ACTION = "s_e_hud";
    public const string UI_ACTION = "s_e_main_ui";

    private static ISeasonalEventProgress Progress => Services.Of<ISeasonalEventProgress>();

    /// <summary>The one on the screen, or else the active one.</summary>
    private static string EventId =>
        Progress is { EventCurrentlyPlaying: not null } progress ? progress.GetEventIdCurrentlyPlaying() : Services.Of<ISeasonalEventConfig>().GetActiveEventId();

    public void SendHudClickedEvent(string buttonSize, string eventId) => UIAnalyticHelper.SendLegacyUIEvent(HUD_ACTION, "clicked", buttonSize, "", eventId);

    public void SendMainUiShowEvent()
    {
        var progress = Progress;
        var hoursLeft = (int)(Services.Of<ISeasonalEventConfig>().GetActiveEvent()?.GetTimeRemaining().TotalHours ?? 0);
        var goal = progress.IsEventComplete() ? progress.Progress : progress.GetTotalPointsToLevel(progress.GetProgressingMilestoneWithIndex("").Index);
        UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, "show", Text(hoursLeft), Text(progress.LastTierClaimed + 1), EventId, progress.Progress, goal);
    }

    public void SendMainUiClosedEvent() => SendMain("close");

    public void SendMainGoClickedEvent() => SendMain("go_click");

    public void SendMainHelpClickedEvent() => SendMain("help_clicked");

    public void SendMainRewardCollectEvent(int tier, string rewardId) => SendMain("reward_collect", Text(tier), rewardId);

    public void SendPointsEarnedEvent(int totalPoints, int pointsThisSession, string? betup) =>
        LevelAnalyticHelper.SendEventForParams(new SeasonalEventPointsEarnedLevelEventParams(totalPoints, pointsThisSession, betup, EventId));

    public void SendBetupMultiplierButtonClicked(string? betupEventId) =>
        UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, "betup_multiplier_click", "", "", betupEventId);

    private static void SendMain(string what, string first = "", string second = "") => UIAnalyticHelper.SendLegacyUIEvent(UI_ACTION, what, first, second, EventId);

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
