/// <summary>Who may play when.</summary>
public sealed partial class ClubRaceSolitaireGameUIManager
{
    private List<ClubRaceGamesAllowed> Days => data.GetParticipantGamesAllowed();

    /// <summary>Where one day passes into the next, plays come from the later one.</summary>
    private ClubRaceGamesAllowed? Today => Days.FindLast(one => one.Contains(time.NowUTC));

    /// <summary>Where one day passes into the next, the race is in the earlier one.</summary>
    private int IndexOfToday => Days.FindIndex(one => one.Contains(time.NowUTC));

    public bool HasActionAvailable() => rewards.CanCollectReward() || CanPlay;

    public bool CanShowEventTrayIcon()
    {
        try
        {
            return IsV1_1Enabled() && PlayerIsInAClub() && CanPlay;
        }
        catch (Exception error)
        {
            HOKU.Error("CanShowEventTrayIcon exception, fail safe to false", HOKU.Topic.CLUB_RACE, error);
            return false;
        }
    }

    public int PlaysRemainingToday() => Today is { } today ? today.gamesAllowed - today.gamesPlayed : 0;

    public bool MaxPlaysReached() => PlaysRemainingToday() < 1;

    public int GamesPlayedToday() => Today?.gamesPlayed ?? 0;

    public bool InQualificationState() => GetClubRaceState() == ClubRaceState.QUALIFICATION;

    public bool CanPlayTravelOrShieldGames() => GetClubRaceState() == ClubRaceState.ACTIVE && PlayerHasQualified() && !MaxPlaysReached() && data.GetClub(ClubId) is { rank: 0 };

    public bool CanPlayerQualify() => InQualificationState() && !PlayerHasQualified();

    public bool PlayerHasQualified() => GetParticipant() != null;

    public bool CheckPlayerEligibleToPlay() => GetClubRaceClubState() == ClubRaceClubState.QUALIFIED && PlayerHasQualified() && !MaxPlaysReached();

    public ClubRacePlayerQualificationState GetPlayerQualificationState() =>
        GetClubRace() is not { } race ? ClubRacePlayerQualificationState.none
        : PlayerHasQualified() ? ClubRacePlayerQualificationState.ALREADY_QUALIFIED
        : !(GetPlayerClubJoinedDateTime() <= race.qualificationStartDateTime) ? ClubRacePlayerQualificationState.SHOULD_JOIN_CLUB_BEFORE_QUALIFICATION
        : race.state == ClubRaceState.QUALIFICATION ? ClubRacePlayerQualificationState.NOT_YET_QUALIFIED
        : ClubRacePlayerQualificationState.DIDNT_QUALIFY_IN_TIME;

    public string GetQualificationMsg(ClubRacePlayerQualificationState reason) => reason switch
    {
        ClubRacePlayerQualificationState.NOT_YET_QUALIFIED => Translate("cr_qualification_in_progress"),
        ClubRacePlayerQualificationState.SHOULD_JOIN_CLUB_BEFORE_QUALIFICATION => Translate("cr_qualification_be_in_club"),
        ClubRacePlayerQualificationState.DIDNT_QUALIFY_IN_TIME => Translate("cr_qualification_join_reminder"),
        ClubRacePlayerQualificationState.ALREADY_QUALIFIED when !IsV1_1Enabled() => Translate("cr_qualification_success"),
        ClubRacePlayerQualificationState.ALREADY_QUALIFIED =>
            Translate(TotalDaysInRace() > 1 ? "cr_qualification_success_1.1_plural" : "cr_qualification_success_1.1_singular", $"{TotalDaysInRace()}"),
        _ => "",
    };

    public TimeSpan GetTimeSpanUntilNextRace() => (GetClubRace()?.nextQualificationStartDateTime ?? DateTime.MinValue) - time.NowUTC;

    public string GetTimeUntilNextRaceString(TimeSpan timeSpan) => timeUtils.GetTimeString_V2_Localized(timeSpan);

    public int TotalDaysInRace() => Days.Count;

    /// <summary>Outside of all days it is the last one.</summary>
    public int CurrentDayInRace() => IndexOfToday is >= 0 and var day ? day + 1 : Days.Count;

    public TimeSpan TimeLeftInCurrentRaceDay() => IndexOfToday is >= 0 and var day ? Days[day].endUTC - time.NowUTC : TimeSpan.Zero;

    private bool CanPlay => CanPlayerQualify() || CanPlayTravelOrShieldGames();

    private string Translate(string key, params string[] replacements) => text.TranslateIfContains(key, replacements);
}
