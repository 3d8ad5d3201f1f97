using static ClubCompetitionClubStatus;
using static ClubCompetitionStatus;

/// <inheritdoc cref="IClubCompetitionUIManager"/>
public sealed class ClubCompetitionUIManager(IClubCompetitionDataService data, IClubCompetitionLevelLoader levels, IPlayerDataService player,
    IClubCompetition_CfgDB_Wrapper config, ICurrentTimeService clock) : IClubCompetitionUIManager
{
    private readonly Dictionary<string, DateTime> playerNameLookupCachedAt = [];

    public event Action? OnClubCompetitionUpdated
    {
        add => data.OnDataUpdated += value;
        remove => data.OnDataUpdated -= value;
    }

    private ClubCompetitionEvent? Event => GetClubCompetition()?.currentEvent;

    public bool PlayerIsInAClub() => data.PlayerIsInACompetitionClub();

    public int MyShovels() => GetCurrentParticipant()?.ShovelsLeft() ?? 0;

    public void Play()
    {
        data.SetPlayStartProcessStatus(ClubCompetitionPlayStartProcessStatus.StartingPlayProcess);
        levels.Play();
    }

    public ClubCompetition? GetClubCompetition() => data.GetClubCompetition();

    public ClubCompetitionStatus CurrentClubCompetitionStatus() => GetClubCompetition()?.GetStatus() ?? NO_EVENT;

    public List<ClubCompetitionParticipantModel> GetClubCompetitionParticipants() => Event?.clubCompetitionParticipants ?? [];

    public ClubCompetitionParticipantModel? GetCurrentParticipant() => GetClubCompetitionParticipants().Find(one => one.tuid == player.UserId);

    public List<ClubCompetitionClubModel> GetAllClubs() => Event is { } running ? [.. running.otherClubsClubModels.Append(running.clubCompetitionClubModel).Order()] : [];

    public ClubCompetitionPlayField? GetPlayField() => Event?.clubCompetitionPlayField;

    public int NumMembersRequiredForClubToQualify() => GetClubCompetition() is { } competition ? config.NumMembersRequiredForClubToQualify(competition.EventId()) : 0;

    public void PostQualificationResult(int totalShovelsEarned) => data.PostQualificationResult(totalShovelsEarned, false);

    public void PostPlay(Action<bool, string>? callback) => data.PostPlay(callback);

    public bool DeductPlayCountAtStartOfGame() => config.DeductPlayCountAtStartOfGame();

    public bool DeductPlayCountAtEndOfGame() => config.DeductPlayCountAtEndOfGame();

    public void PostPlayResult(int totalShovelsEarned) => data.PostPlayResult(totalShovelsEarned);

    public void QualifyMemberUponStartOfPlay() => data.PostQualificationResult(0, true);

    public void PostDig(int row, int column, Action<bool, string>? callback) => data.PostDig(row, column, callback);

    public void RefreshData() => data.RefreshData();

    public bool DataLoading() => data.Loading();

    /// <summary>Who has joined too late waits for the next one, unless he is in already.</summary>
    public bool MemberIsAllowedToQualifyForCurrentEvent() => EventInQualificationState() && (WasInClubInTime(data.ClubJoinedOn()) || MemberQualifiedForCurrentEvent());

    public bool MemberQualifiedForCurrentEvent() => GetCurrentParticipant() != null;

    public void GetAllowedToQualifyMembers(Action<List<ClubMemberModel>> handle) =>
        data.GetAllMembers(members => handle([.. (members ?? []).Where(one => WasInClubInTime(data.GetPlayerClubJoinedDateTime(one)))]));

    public bool AllowedToPlay() => PlaysAvailable() > 0;

    public bool EventInQualificationState() => CurrentClubCompetitionStatus() == QUALIFICATION;

    public int PlaysAvailable() => GetCurrentParticipant()?.PlaysLeft() ?? 0;

    public TimeSpan GetTimeSpanEventStart() => Until(static dates => dates.GetEventActiveStartTime());

    public TimeSpan GetTimeSpanEventEnd() => Until(static dates => dates.GetEventActiveEndTime());

    public ClubCompetitionClubStatus GetClubStatus() => GetClubCompetition()?.GetClubStatus() ?? NONE;

    public ClubCompetitionClubModel? GetClubModel() => Event?.clubCompetitionClubModel;

    public bool? CanCollectReward() => GetCurrentParticipant() is { } me ? CurrentClubCompetitionStatus() == EVENT_RESULTS && me is { isRewarded: false, noAward: false } : null;

    public void CollectReward(Action<bool, string>? callback) => data.CollectReward(callback);

    public bool? RewardWasCollectedButWasNotDisplayed() => GetCurrentParticipant() is { } me ? me is { isRewarded: true, isRewardDisplayed: false } : null;

    public void RewardDisplayed(Action<bool, string>? callback) => data.RewardDisplayed(callback);

    public List<ClubCompetitionRewardsConfig> RewardsConfig() => GetClubCompetition() is { } competition ? config.GetRewardConfigs(competition.EventId()) : [];

    public bool IsLastDigByCurPlayer(ClubCompetitionCellModel cell) => cell.lastDigTuid == player.UserId;

    /// <summary>People may change their names, so now and then the server is asked again.</summary>
    public void SetPlayerName(string tuid, Action<string> setFunction)
    {
        var isOld = !playerNameLookupCachedAt.TryGetValue(tuid, out var asked) || (clock.Now - asked).TotalSeconds > config.SecondsToCachePlayerNames();
        ProfilePageData.Inst.OrNull()?.GetPlayerName(name =>
        {
            setFunction(name);
            if (isOld)
                playerNameLookupCachedAt[tuid] = clock.Now;
        }, null, tuid, isOld);
    }

    public bool HasPendingShovelsEarned() => data.HasPendingShovelsEarned();

    public int CachedPendingShovelsEarned() => data.CachedPendingShovelsEarned();

    public bool CanShowEventTrayIcon() => PlayerIsInAClub()
        && (EventInQualificationState() || IsDigging(ACTIVE));

    public bool HasActionAvailable() => IsRewardReady() || IsInvited() || IsDigging(ACTIVE) && (MyShovels() > 0 || AllowedToPlay());

    public bool IsRewardReady() => IsDigging(EVENT_RESULTS) && CanCollectReward() == true;

    public bool IsInvited() => MemberIsAllowedToQualifyForCurrentEvent() && !MemberQualifiedForCurrentEvent();

    private bool IsDigging(ClubCompetitionStatus status) =>
        CurrentClubCompetitionStatus() == status && GetClubStatus() is QUALIFIED or RESULTS && MemberQualifiedForCurrentEvent();

    /// <summary>In doubt he was.</summary>
    private bool WasInClubInTime(DateTime? joined) => joined is not { } time || Event is not { } running || time <= running.clubCompetitionEventConfig.GetSignUpStartTime();

    private TimeSpan Until(Func<ClubCompetitionEventConfig, DateTime> date) => Event is { } running ? date(running.clubCompetitionEventConfig) - clock.NowUTC : TimeSpan.Zero;
}
