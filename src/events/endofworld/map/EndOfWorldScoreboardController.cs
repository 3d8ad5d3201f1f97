/// <summary>Fills the board each time it shows, and keeps its time running.</summary>
public sealed class EndOfWorldScoreboardController(IEndOfWorldSyncNamespace syncNamespace, IProfilePageNetwork profileNetwork,
    IEndOfWorldManager endOfWorldManager, ITextWrapper texts, IEventHubTicker eventHubTicker, ITimerTextUtils timerTextUtils,
    IEndOfWorldSeasonWinnerManager endOfWorldSeasonWinner, ICurrentTimeService currentTime) : MonobehaviorViewController<IEndOfWorldScoreboardView>
{
    private const string NoWinner = "eoc_season_winner_s0";
    private const string Calculating = "eoc_season_winner_calculating";
    private const string AvailableSoon = "eoc_available_soon";
    private const string TimeLeft = "eoc_time_left";
    private const string BestScore = "level_number";
    private const string Guest = "guest_name_label";

    protected override void ViewRegistered()
    {
        _view!.ViewEnabled += Fill;
        _view.ViewDisabled += Rest;
        if (_view.IsEnabled)
            Fill();
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewEnabled -= Fill;
        _view.ViewDisabled -= Rest;
        Rest();
    }

    private void Fill()
    {
        var isPlaying = !endOfWorldManager.IsCurrentSeasonEnded() && endOfWorldManager.IsEndOfMainWorldProgressReached();
        _view!.SetCurrentSeasonMaxCompletedLevelText($"{(isPlaying ? syncNamespace.CurrentSeasonProgressingLevelIndex : 0)}");
        _view.SetAllTimeMaxCompletedLevelText($"{syncNamespace.AllTimeMaxCompletedLevelNum}");
        ShowWinner();
        eventHubTicker.SubscribeToTickedAction(ShowTime);
        ShowTime();
    }

    private void Rest() => eventHubTicker.UnsubscribeToTickedAction(ShowTime);

    private void ShowWinner()
    {
        ShowNoWinner(Calculating);
        if (endOfWorldManager.GetCurrentSeason(false) is not { } season)
            return;
        if (endOfWorldManager.SeasonWinnerOnServerEnabled(true))
            ShowWinnerFromServer(season);
        else if (season.PreviousWinnerStatus == (int)EndOfWorldSeasonWinnerStatus.Defined)
            ShowWinner(season.PreviousWinnerId, season.PreviousWinnerScore);
        else if (season.PreviousWinnerStatus == (int)EndOfWorldSeasonWinnerStatus.NotDefined)
            ShowNoWinner(NoWinner);
    }

    /// <summary>One who is not known yet shows the next time.</summary>
    private void ShowWinnerFromServer(IEndOfWorldSeason season)
    {
        if (string.IsNullOrEmpty(season.PreviousSeasonId))
            HOKU.Error("Should be getting winner from server, but no previous season id!", HOKU.Topic.END_OF_WORLD, season.Id);
        else if (endOfWorldSeasonWinner.GetCachedWinner(season.PreviousSeasonId) is { } winner)
            ShowWinner(winner.Tuid, winner.Progress);
        else
            endOfWorldSeasonWinner.GetWinnerFromServer(season.PreviousSeasonId);
    }

    private void ShowNoWinner(string key)
    {
        _view!.SetLastSeasonsBestPlayerText(texts.TranslateIfContains(key, []));
        _view.SetLastSeasonBestScore("");
    }

    private void ShowWinner(string playerId, int score)
    {
        profileNetwork.GetInfoByPlayerId(playerId, player =>
        {
            if (player == null || _destroyed)
                return;
            _view!.SetLastSeasonsBestPlayerText(string.IsNullOrEmpty(player.playerName) ? texts.GetText(Guest) : player.playerName);
            PortraitCollectionData.Inst.OrNull()?.GetSpriteById(player.picId, sprite => _view.SetLastSeasonBestPlayerPortrait(sprite, player.picId), player.facebookId);
        });
        _view!.SetLastSeasonBestScore(string.Format(texts.GetText(BestScore), score));
    }

    private void ShowTime() => _view!.SetTimerText(DescribeTime());

    /// <summary>Between two seasons, the time until the next one.</summary>
    private string DescribeTime()
    {
        if (endOfWorldManager.GetCurrentSeason(false) is { } season)
            return timerTextUtils.GetTimerText(season.EndTime) is var left && left == ITimerTextUtils.Expired
                ? texts.TranslateIfContains(left, [])
                : string.Format(texts.GetText(TimeLeft), left);
        var next = endOfWorldManager.TryGetSeasonConfigByTime(currentTime.Now.AddHours(EndOfWorldManager.HOURS_BETWEEN_SEASON));
        return texts.TranslateIfContains(next == null ? AvailableSoon : timerTextUtils.GetTimerText(next.StartTime), []);
    }
}
