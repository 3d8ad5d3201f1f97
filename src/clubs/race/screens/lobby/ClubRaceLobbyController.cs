/// <summary>
/// Prepares the lobby for three situations: qualification under way, qualification over, and a race
/// that ended without the player qualifying. Each Show method passes members and texts to the view
/// and then goes through Follow, which hooks the view to the race timer and fills the parts that
/// depend on the version. Reset unhooks the timer and belongs to leaving the lobby, or the view
/// would go on receiving ticks.
/// </summary>
public interface IClubRaceLobbyController
{
    void ShowQualificationInProgress(IClubRaceNextRaceCountdownController nextEventTimer, IClubRaceTimerController timer, ClubMemberModel[]? allMembers,
        List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason);

    void ShowQualificationEnd(IClubRaceNextRaceCountdownController nextEventTimer, IClubRaceTimerController timer, ClubMemberModel[]? allMembers,
        List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason);

    void ShowEventEndWithoutQualification(IClubRaceNextRaceCountdownController nextEventTimer, IClubRaceTimerController timer, ClubMemberModel[]? allMembers,
        List<ClubRaceParticipant> participants);

    void OnClickPlay();

    void OnClickChestInfo();

    void Reset();
}

/// <summary>Where a club gathers before a race, or waits for the next one: who comes along, and what there is to win.</summary>
public sealed class ClubRaceLobbyController(IClubRaceLobbyView view, ITextWrapper text, IClubRaceSolitaireGameUIManager race, IClubRace_CfgDB_Wrapper config)
    : IClubRaceLobbyController
{
    private const string CR_QUALIFIED_MEMBERS = "club_race_qualified_members", CR_RACE_RESULTS = "club_race_results";

    /// <summary>
    /// The timer the view is hooked to, kept so that Reset can unhook it; null before the first
    /// Show.
    /// </summary>
    private IClubRaceTimerController? timer;

    public void ShowQualificationInProgress(IClubRaceNextRaceCountdownController nextEventTimer, IClubRaceTimerController timer, ClubMemberModel[]? allMembers,
        List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason)
    {
        // The play button is active only for a player who has not yet qualified; other reasons
        // just change the message.
        view.ShowQualificationInProgress(allMembers, participants, reason == ClubRacePlayerQualificationState.NOT_YET_QUALIFIED, race.GetQualificationMsg(reason),
            CountOf(participants));
        Follow(nextEventTimer, timer);
    }

    public void ShowQualificationEnd(IClubRaceNextRaceCountdownController nextEventTimer, IClubRaceTimerController timer, ClubMemberModel[]? allMembers,
        List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason)
    {
        view.ShowQualificationEnd(allMembers, participants, race.GetQualificationMsg(reason), CountOf(participants));
        Follow(nextEventTimer, timer);
    }

    public void ShowEventEndWithoutQualification(IClubRaceNextRaceCountdownController nextEventTimer, IClubRaceTimerController timer, ClubMemberModel[]? allMembers,
        List<ClubRaceParticipant> participants)
    {
        // There is no qualification state to explain here, so the message is the fixed results
        // text.
        view.ShowEventEndWithoutQualification(allMembers, participants, text.TranslateIfContains(CR_RACE_RESULTS, []), CountOf(participants));
        Follow(nextEventTimer, timer);
    }

    public void OnClickPlay() => race.StartGame(LorvaneActiveGameInfo.LorvaneGameSubType.ClubRace_Qualify);

    public void OnClickChestInfo() => view.ShowRewardView();

    /// <summary>
    /// Removing a handler that is not attached does nothing, so this may run before any Show or
    /// twice in a row.
    /// </summary>
    public void Reset() => timer?.OnTimerTick -= view.SetTimer;

    /// <summary>
    /// Joins the translated label and the number, so seven participants give the label, a space and
    /// 7.
    /// </summary>
    private string CountOf(List<ClubRaceParticipant> participants) => $"{text.TranslateIfContains(CR_QUALIFIED_MEMBERS, [])} {participants.Count}";

    private void Follow(IClubRaceNextRaceCountdownController nextEventTimer, IClubRaceTimerController timer)
    {
        // Unhooks the former timer before the field is overwritten. Otherwise an old timer would
        // keep writing to the view, and the same timer shown twice would call SetTimer twice for
        // each tick.
        Reset();
        this.timer = timer;
        timer.OnTimerTick += view.SetTimer;
        nextEventTimer.Refresh();
        if (race.IsV1_1Enabled())
        {
            view.SetTotalTravelPoints(race.participantsTotalTravelPoints());
            // Tiers count from one and their sprites from zero, so tier 1 takes sprite 0.
            view.SetRewardTierIcon(config.GetTierSprite(race.GetClubRewardTier() - 1));
        }
        // Runs in both cases, so the groups are hidden when the feature is off and their values
        // were not filled.
        view.ToggleV1_1Groups(race.IsV1_1Enabled());
    }
}
