/// <summary>The player's club, and since when he is in it.</summary>
public interface IClubRaceClubService
{
    /// <summary>
    /// Enter and Leave raise it at once, and GetClubMemberAsync once the member request has come
    /// back without an error. It carries no data, so listeners read the getters.
    /// </summary>
    event Action? OnDataUpdated;

    bool PlayerIsInAClub();

    /// <summary>Empty without a club, and until it is known.</summary>
    string GetClubId();

    /// <summary>In UTC; none until the server has told it.</summary>
    DateTime? GetPlayerClubJoinedDateTime();

    /// <summary>
    /// An error gives done false and raises no update. An answer without a member still gives true,
    /// and the join time stays as it was.
    /// </summary>
    void GetClubMemberAsync(bool forceFetch, Action<bool>? done);

    void RefreshData();
}

public sealed class ClubRaceClubService : IClubRaceClubService, IDisposable
{
    private readonly IClubsOperationManager clubsOperationManager;
    private readonly IPlayerDataService playerDataService;
    private readonly ITimeUtils timeUtils;

    /// <summary>
    /// Never null: empty stands for no club, which PlayerIsInAClub tests by the length.
    /// </summary>
    private string clubId = "";
    private DateTime? joinedDateTime;

    public ClubRaceClubService(IClubsOperationManager clubsOperationManager, IPlayerDataService playerDataService, ITimeUtils timeUtils)
    {
        (this.clubsOperationManager, this.playerDataService, this.timeUtils) = (clubsOperationManager, playerDataService, timeUtils);
        // The handlers are in place before RefreshData asks, so a change of club while its answer
        // is on the way is still heard.
        clubsOperationManager.onSuccessfullyCreatedClub += Enter;
        clubsOperationManager.onSuccessfullyJoinedClub += Enter;
        clubsOperationManager.onSuccessfullyLeftClub += Leave;
        clubsOperationManager.onSuccessfullyUpdatedPlayerClub += Update;
        RefreshData();
    }

    public event Action? OnDataUpdated;

    public bool PlayerIsInAClub() => clubId.Length > 0;

    public string GetClubId() => clubId;

    public DateTime? GetPlayerClubJoinedDateTime() => joinedDateTime;

    public void GetClubMemberAsync(bool forceFetch, Action<bool>? done) =>
        clubsOperationManager.GetMember(playerDataService.UserId ?? "", true, true, (member, error) =>
        {
            // The try also covers the listeners and done, so what they throw is logged here and
            // doesn't reach the operations manager.
            try
            {
                if (error != null)
                {
                    HOKU.Error("ClubRaceClubService.GetClubMember error response", HOKU.Topic.CLUB_RACE, $"error.message = {error.message}",
                        $"error.code = {error.code}", $"tuid = {playerDataService.UserId}");
                    done?.Invoke(false);
                    return;
                }
                if (member != null)
                    joinedDateTime = timeUtils.GetDateTimeFromString(member.joinTime, TimeUtils.DefaultTimeZone.UTC);
                OnDataUpdated?.Invoke();
                done?.Invoke(true);
            }
            catch (Exception failure)
            {
                HOKU.Error("ClubRaceClubService.GetClubMember", HOKU.Topic.CLUB_RACE, failure);
            }
        }, forceFetch);

    public void RefreshData() => clubsOperationManager.GetCurrentMembersClub(false).Then(
        club =>
        {
            // Listeners aren't told of the id here; they hear of it from GetClubMemberAsync.
            SetClubId(club as ClubModel);
            GetClubMemberAsync(true, null);
        },
        error =>
        {
            // NOT_FOUND is treated as having no club, the same as leaving one. Other errors say
            // nothing about membership, so the last known club stays.
            if ((error as ClubsOperationError)?.code == ZOZNetworkError.NOT_FOUND)
                Leave(null);
            else
                HOKU.Error("ClubRaceClubService.UpdateClubMembershipErrorOrNoClub promise rejected, unable to determine club membership", HOKU.Topic.CLUB_RACE);
        });

    public void Dispose()
    {
        // The manager's events hold references to this object, and would keep it alive and keep
        // calling it after its end.
        clubsOperationManager.onSuccessfullyCreatedClub -= Enter;
        clubsOperationManager.onSuccessfullyJoinedClub -= Enter;
        clubsOperationManager.onSuccessfullyLeftClub -= Leave;
        clubsOperationManager.onSuccessfullyUpdatedPlayerClub -= Update;
    }

    /// <summary>
    /// An update without a club means that the player is in none.
    /// </summary>
    private void Update(ClubModel? club)
    {
        if (club == null)
            Leave(null);
        else
            Enter(club);
    }

    private void Enter(ClubModel club)
    {
        SetClubId(club);
        // The time may belong to the club before. It is cleared ahead of the fetch, so that an
        // answer that comes at once isn't wiped.
        joinedDateTime = null;
        GetClubMemberAsync(true, null);
        OnDataUpdated?.Invoke();
    }

    private void Leave(ClubModel? club)
    {
        (clubId, joinedDateTime) = ("", null);
        OnDataUpdated?.Invoke();
    }

    private void SetClubId(ClubModel? club)
    {
        if (club == null)
            HOKU.Error("ClubRaceClubService.SetClubId does not have a clubId", HOKU.Topic.CLUB_RACE);
        clubId = club?.GetId() ?? "";
    }
}
