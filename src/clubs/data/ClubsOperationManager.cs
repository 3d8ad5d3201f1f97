/// <inheritdoc cref="IClubsOperationManager"/>
public sealed partial class ClubsOperationManager : IClubsOperationManager
{
    private const string LockAnimationKey = "CLUB_shownClubCreationLockAnimation";

    private readonly ClubReads reads;
    private readonly ClubMembership membership;
    private readonly ClubNotes notes;
    private readonly ClubPerkOperations perks;
    private readonly ClubRankOperations ranks;
    private readonly ClubGiftOperations gifts;
    private readonly ClubDiscovery discovery;
    private readonly LapsedMembers lapsed;
    private readonly IOwnPrefsService PlayerPrefs;

    /// <summary>Who has just joined is shown around first.</summary>
    private bool overlaysAndPopupsAllowed = true;

    public ClubsOperationManager(IOwnPrefsService playerPrefs)
    {
        PlayerPrefs = playerPrefs;
        (reads, membership, notes, perks) = (new(this), new(this), new(this), new(this));
        (ranks, gifts, discovery, lapsed) = (new(this), new(this), new(this), new(this));
    }

    public event Action<ClubModel>? onSuccessfullyJoinedClub;

    public event Action<ClubModel?>? onSuccessfullyLeftClub;

    public event Action<ClubModel>? onSuccessfullyCreatedClub;

    /// <summary>Without a club when the server says that the player has none.</summary>
    public event Action<ClubModel?>? onSuccessfullyUpdatedPlayerClub;

    public event Action<ClubPerksModel?>? onClubPerksSynced;

    public static ClubsOperationManager Inst => Locator.Inst.GetRequiredService<ClubsOperationManager>();

    /// <summary>The lock before "found a club" opens only once.</summary>
    public bool HasShownClubCreationLockAnimation
    {
        get => PlayerPrefs.GetInt(LockAnimationKey) == 1;
        set => PlayerPrefs.SetInt(LockAnimationKey, value ? 1 : 0);
    }

    public void SetOverlaysAndPopupsAllowed(bool allowed) => overlaysAndPopupsAllowed = allowed;

    public bool AreOverlaysAndPopupsAllowed() => overlaysAndPopupsAllowed;

    public bool AreOverlaysAndPopupsSuppressed() => !overlaysAndPopupsAllowed;

    /// <summary>For those who learn in another way that the player is no member any more.</summary>
    public void TryTriggerOnSuccessfullyLeftClub()
    {
        ClubsCachedDataCenter.Inst.MyClubId = null;
        onSuccessfullyLeftClub?.Invoke(null);
    }

    public static void ResetClubSeasonalEventDataForJoiningNewClub() => ClubSeasonalEventSyncNamespace.Inst.ResetDataForJoiningNewClub();

    internal void TellUpdated(ClubModel? club) => onSuccessfullyUpdatedPlayerClub?.Invoke(club);

    internal void TellPerksSynced(ClubPerksModel? model) => onClubPerksSynced?.Invoke(model);

    internal void TellJoined(ClubModel club)
    {
        if (onSuccessfullyJoinedClub == null)
            return;
        overlaysAndPopupsAllowed = false;
        GoalJoinClubData.ReportProgress();
        onSuccessfullyJoinedClub(club);
        ResetClubSeasonalEventDataForJoiningNewClub();
    }

    internal void TellCreated(ClubModel club)
    {
        if (onSuccessfullyCreatedClub == null)
            return;
        GoalJoinClubData.ReportProgress();
        onSuccessfullyCreatedClub(club);
        ResetClubSeasonalEventDataForJoiningNewClub();
    }

    internal void TellLeft(ClubModel club)
    {
        if (onSuccessfullyLeftClub == null)
            return;
        onSuccessfullyLeftClub(club);
        TellPerksSynced(null);
    }
}
