/*
 * Reports what the player does in streak mania to the analytics service. GameStart sends a level
 * event, while the other methods build a UI event under one shared action and pass it to Send.
 * Event id, tier and points are read at the moment of the call, so report before that state is
 * reset or moved on.
 */
using System.Globalization;

public interface IDadideZevuzAnalytics
{
    void IslandHudButtonShow();

    void IslandHudButtonClick();

    void MainUIShow(string source);

    void GameStart();

    void MadeProgress(int points);

    void FtueClick();

    void RewardCollected(string rewardId, string unclaimedRewardId1, string unclaimedRewardId2);
}

public sealed class DadideZevuzAnalytics(ILorvaneAnalyticsV2Service analyticService, IDadideZevuzConfigWrapper config, IDadideZevuzSyncData syncData,
    ILorvaneLastGameInfo lastGameInfo) : IDadideZevuzAnalytics
{
    /// <summary>Also the source of what is paid for a game, and of each reward.</summary>
    public const string ACTION = "streak_mania";

    /// <summary>
    /// Null without an active event; the report is still sent then.
    /// </summary>
    private string? EventId => config.GetActiveEventConfig()?.eventId;

    private string Tier => Number(syncData.GetCurrentRewardTier());

    public void IslandHudButtonShow() => Send(Event("hub_button_show").value_varchar3(EventId));

    public void IslandHudButtonClick() => Send(Event("hub_button_click").value_varchar3(EventId));

    public void MainUIShow(string source) => Send(Event("main_ui_show").value_varchar3(EventId).value_varchar5(source));

    public void GameStart() => analyticService.SendLevelEvent(new GameStartDadideZevuzLevelEventParams());

    public void MadeProgress(int points)
    {
        // The bomb goes off in the last second.
        var timeLeft = (int)lastGameInfo.GetLastGameTimeLeft();
        // A loss with whole seconds left counts as giving up: 12.7 becomes 12 and is marked, while
        // 0.4 becomes 0 and is not.
        var isGivenUp = lastGameInfo.GetLastDadideZevuzLevelResult() == LorvaneLastGameInfo.LevelResult.LOST && timeLeft > 0;
        // Past the last tier the target of the last one is sent: with 5 tiers, tier 5 looks up
        // index 4. The tier in value_varchar6 is not capped.
        Send(Event("progress").value_varchar3(EventId).value_varchar5(isGivenUp ? "end_game_clicked" : "").value_varchar6(Tier)
            .value_int(syncData.GetCurrentPoints()).value_int2(config.GetTargetPointsForRewardTierNo(Math.Min(syncData.GetCurrentRewardTier(), config.GetTotalRewardTiers() - 1)))
            .attr36(Number(lastGameInfo.GetLastGamePlayfieldCardLeft())).attr37(Number(points)).attr39(Number(timeLeft)));
    }

    public void FtueClick() => Send(Event("ftue_click"));

    /// <summary>
    /// Only the first unclaimed id is tested. "a" and "b" give "a, b", and an empty first id gives
    /// an empty text.
    /// </summary>
    public void RewardCollected(string rewardId, string unclaimedRewardId1, string unclaimedRewardId2) => Send(Event("reward_collected")
        .value_varchar5(rewardId).value_varchar6(Tier).value_int(syncData.GetCurrentPoints())
        .attr38(string.IsNullOrEmpty(unclaimedRewardId1) ? "" : $"{unclaimedRewardId1}, {unclaimedRewardId2}"));

    private static IUIEventBuilder Event(string what) => new UIEventBuilder().action(ACTION).value_varchar2(what);

    private static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void Send(IUIEventBuilder told) => analyticService.SendUIEvent(told.Build());
}
