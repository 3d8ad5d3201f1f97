/// <summary>
/// Runs the end screen of a race: it gathers the results for the view, collects the reward on
/// request and leads the player out. Show must come first, as it stores the main view and the
/// countdown that the other two methods use. Collecting is answered by callback: success shows the
/// reward and turns the view to its idle state, failure raises an alert that is given Hide as its
/// action.
/// </summary>
public interface IClubRaceEventEndController
{
    void Show(IClubRaceMainView mainView, IClubRaceNextRaceCountdownController nextRaceTimer);

    void Hide();

    void OnClickCollect();
}

/// <summary>The end of a race: the places of all clubs, and the player's reward.</summary>
public sealed class ClubRaceEventEndController(IClubRaceEventEndView view, IClubRaceSolitaireGameUIManager race, IClubRaceRewardManager rewardManager,
    IGenericDialogManager dialogs) : IClubRaceEventEndController
{
    private IClubRaceMainView mainView = null!;
    private IClubRaceNextRaceCountdownController nextRaceTimer = null!;

    public void Show(IClubRaceMainView mainView, IClubRaceNextRaceCountdownController nextRaceTimer)
    {
        (this.mainView, this.nextRaceTimer) = (mainView, nextRaceTimer);
        // The player's club must exist here, since its id and rank are used without a check.
        var (myClub, canCollect) = (race.GetMyClub()!, rewardManager.CanCollectReward());
        // Who has sailed along without a game is not left with nothing.
        var isConsolation = race.GetParticipant() is { playedGames: false } && race.GetClubRace()!.consolationRewards;
        view.SetClubRankView(race.GetAllClubs(), myClub.clubId);
        view.SetTitleRankText(myClub.rank, isConsolation);
        // Rewards are indexed from zero and ranks from one, so rank 1 asks for index 0. A
        // consolation replaces the reward of the place.
        view.SetMyRank(myClub, isConsolation ? race.GetConsolationReward() : race.GetRewardIdByIndex(myClub.rank - 1));
        view.PlayShowAnim(canCollect);
        view.SetClubCompletionText(canCollect);
        nextRaceTimer.Refresh();
        // The dialog appears only while the consolation can still be collected, not when the
        // screen is opened again afterwards.
        if (canCollect && isConsolation)
            view.ShowConsolationRewardDialog();
    }

    public void OnClickCollect() => rewardManager.CollectReward(success =>
    {
        if (success)
        {
            // The screen changes only once the reward has been shown, so the collect state stays
            // up behind it.
            rewardManager.ShowLastReward(() =>
            {
                view.SetClubCompletionText(false);
                view.PlayIdleAnim();
                nextRaceTimer.Refresh();
            });
            return;
        }
        HOKU.Error("ClubRaceEventEndController.OnClickCollect did not receive reward upon callback", HOKU.Topic.CLUB_RACE);
        dialogs.Alert("network_error_title", "unknown_error_msg_label", "OK", Hide);
    });

    public void Hide()
    {
        view.Reset();
        // Asked anew, because the reward may have been collected since Show: the hiding animation
        // has to match the present state.
        view.PlayHideAnim(rewardManager.CanCollectReward());
        mainView.TriggerExit();
    }
}
