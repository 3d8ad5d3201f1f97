/// <summary>What can be done with clubs. A handler hears of the result or of the error; until clubs are built, of neither.</summary>
[GameService]
public interface IClubsOperationManager
{
    bool AreOverlaysAndPopupsSuppressed();

    ClubPerksModel? GetCurrentPerkWithoutNetworkCall();

    void GetClubByUserId(string userId, Action<ClubModel?, ClubsOperationError?>? handler, bool forceFetch = false);

    void GetMember(string userId, bool needLastUpdate, bool needDetails, Action<ClubMemberModel?, ClubsOperationError?>? handler,
        bool forceFetch = false);

    void UpdateHelpPerkId(string clubId, string helpPerkId, Action<ClubMemberModel?, ClubsOperationError?>? handler);

    void SyncClubPerks(string eventId, string clubId, string? helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler,
        int tributeNum, long coinNum, bool tributesAvailable = false, bool isDebug = false, long rawPoints = 0, string rawReason = "",
        bool isRecovery = false, int thrivingAnimals = 0, int animalClubPoints = 0);
}

[NotBuilt]
public partial class ClubsOperationManager : IClubsOperationManager
{
    public event Action<ClubModel?>? onSuccessfullyCreatedClub;

    public event Action<ClubModel?>? onSuccessfullyJoinedClub;

    public event Action<ClubModel?>? onSuccessfullyLeftClub;

    public event Action<ClubModel?>? onSuccessfullyUpdatedPlayerClub;

    public event Action? onClubPerksSynced;

    public static ClubsOperationManager Inst { get; } = new();

    public bool AreOverlaysAndPopupsSuppressed() => false;

    public ClubPerksModel? GetCurrentPerkWithoutNetworkCall() => null;

    public string? GetMyCachedClubIdWithoutNetworkCall() => null;

    public void GetClubByUserId(string userId, Action<ClubModel?, ClubsOperationError?>? handler, bool forceFetch = false)
    {
        handler?.Invoke(null, null);
    }

    public void GetCurrentPerk(string clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch = false) => handler?.Invoke(null, null);

    public void ClaimDailyPerkReward(string? clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler) =>
        handler?.Invoke(null, new ClubsOperationError { code = ZOZNetworkError.AUTH_FAIL });

    public void CheckForRecommendedClubChange(Action<ClubRecommendAChangeModel?, ClubsOperationError?>? handler, bool forceUpdate) =>
        handler?.Invoke(null, null);

    public void ClaimClubFreeGift(string chestId, string msgId, Action<ClaimFreeGiftModel?, ClubsOperationError?>? handler, float networkTimeOutInSeconds) =>
        handler?.Invoke(null, null);

    public void GiveThanks(string thankId, bool needInbox, bool ignore, string source, Action<ClubsOperationError?>? handler) =>
        handler?.Invoke(null);

    public void GetMember(string userId, bool needLastUpdate, bool needDetails, Action<ClubMemberModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) => handler?.Invoke(null, null);

    public void UpdateHelpPerkId(string clubId, string helpPerkId, Action<ClubMemberModel?, ClubsOperationError?>? handler)
    {
        handler?.Invoke(null, null);
    }

    public void SyncClubPerks(string eventId, string clubId, string? helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler,
        int tributeNum, long coinNum, bool tributesAvailable = false, bool isDebug = false, long rawPoints = 0, string rawReason = "",
        bool isRecovery = false, int thrivingAnimals = 0, int animalClubPoints = 0) => handler?.Invoke(null, null);

    public void CheckClubFreeGift(string clubId, Action<ClubFreeGiftModel?, ClubsOperationError?>? handler, bool forceFetch = false)
    {
        handler?.Invoke(null, null);
    }

    public void CheckForLapsedMemberReactivation()
    {
    }

    public void KickMember(string userId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler) => handler?.Invoke(null, null);

    public void PromoteCoordinator(string userId, Action<ClubModel?, ClubsOperationError?>? handler) => handler?.Invoke(null, null);

    public void PromoteMember(string userId, Action<ClubModel?, ClubsOperationError?>? handler) => handler?.Invoke(null, null);

    public void RevokeCoordinator(string userId, Action<ClubModel?, ClubsOperationError?>? handler) => handler?.Invoke(null, null);

    public void TryTriggerOnSuccessfullyLeftClub() => onSuccessfullyLeftClub?.Invoke(null);
}
