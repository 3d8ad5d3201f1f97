using Promises;

/// <summary>
/// The way to all that concerns clubs. A handler hears of the result or of the error, at once if the answer is known. Before it hears, the cache
/// has the answer and the events have told of it.
/// </summary>
public interface IClubsOperationManager
{
    event Action<ClubModel>? onSuccessfullyJoinedClub;

    event Action<ClubModel?>? onSuccessfullyLeftClub;

    event Action<ClubModel>? onSuccessfullyCreatedClub;

    event Action<ClubModel?>? onSuccessfullyUpdatedPlayerClub;

    event Action<ClubPerksModel?>? onClubPerksSynced;

    void GetClubByUserId(string userId, Action<ClubModel?, ClubsOperationError?>? handler, bool forceFetch = false);

    IPromise GetCurrentMembersClub(bool forceFetch);

    void GetMember(string userId, bool needLastUpdate, bool needDetails, Action<ClubMemberModel?, ClubsOperationError?>? handler,
        bool forceFetch = false);

    void GetMemberList(string clubId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler, string? eventGroupId = null, bool forceFetch = false);

    void GetOtherClubMemberList(string clubId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler);

    ClubPerksModel? GetCurrentPerkWithoutNetworkCall();

    IClubPerksModel? GetICurrentPerkWithoutNetworkCall();

    string? GetMyCachedClubIdWithoutNetworkCall();

    void GetCurrentPerk(string clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch = false);

    void CheckPreEventReward(Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch = false);

    int? GetCurrentCachedClubLeagueId();

    void SetOverlaysAndPopupsAllowed(bool allowed);

    bool AreOverlaysAndPopupsAllowed();

    void SyncClubPerks(string eventId, string clubId, string? helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler, int tributeNum = 0,
        long coinNum = 0, bool tributesAvailable = false, bool isDebug = false, long rawPoints = 0, string rawReason = "", bool isRecovery = false,
        int thrivingAnimals = 0, int animalClubPoints = 0, string? requestId = null);

    void CheckClubFreeGift(string clubId, Action<ClubFreeGiftModel?, ClubsOperationError?>? handler, bool forceFetch = false);
}
