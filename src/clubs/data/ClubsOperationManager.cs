using Halcyra.Utils.Events;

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

    /// <summary>The player has followed the advice to change his club, and wasn't asked yet whether his old mates may come after him.</summary>
    public bool HasLeftMates { get; set; }

    public void SetOverlaysAndPopupsAllowed(bool allowed) => overlaysAndPopupsAllowed = allowed;

    public bool AreOverlaysAndPopupsAllowed() => overlaysAndPopupsAllowed;

    public bool AreOverlaysAndPopupsSuppressed() => !overlaysAndPopupsAllowed;

    /// <summary>For those who learn in another way that the player is no member any more. Who has heard it already isn't told again.</summary>
    public void TryTriggerOnSuccessfullyLeftClub()
    {
        if (ClubsCachedDataCenter.Inst is not { IsMyClubTold: true, MyClubId: null })
            Leave(null);
    }

    public static void ResetClubSeasonalEventDataForJoiningNewClub() => ClubSeasonalEventSyncNamespace.Inst.ResetDataForJoiningNewClub();

    /// <summary>Takes what the server says of the player's club. Whoever was let in or sent away meanwhile goes the same way as by his own wish.</summary>
    internal void Hear(ClubModel? club)
    {
        var cache = ClubsCachedDataCenter.Inst;
        if (!cache.IsMyClubTold || cache.MyClubId == club?.clubId)
        {
            Remember(club);
            TellUpdated(club);
        }
        else if (club == null)
            Leave(null);
        else
            Enter(club);
    }

    /// <summary>The one way into a club, whoever leads there: first the cache knows, then everybody who cares hears.</summary>
    internal void Enter(ClubModel club, bool isFounder = false)
    {
        Remember(club);
        ClubsCachedDataCenter.Inst.AddOrUpdateCurrentClubPerkInfo(null);
        GoalJoinClubData.ReportProgress();
        var advice = Services.Of<IClubRecommendationFlow>();
        HasLeftMates = advice.InDiscoveryMode();
        advice.JoinedClub();
        EventHelpers.FireEvent(isFounder ? onSuccessfullyCreatedClub : onSuccessfullyJoinedClub, club);
        ResetClubSeasonalEventDataForJoiningNewClub();
        TellUpdated(club);
    }

    /// <summary>The one way out.</summary>
    /// <param name="club">As it is without the player; null if it has let him go.</param>
    internal void Leave(ClubModel? club)
    {
        var cache = ClubsCachedDataCenter.Inst;
        if (club != null)
            cache.AddOrUpdateClub(club);
        cache.RemoveMember(PlayerData.GetPlayerData().userId ?? "");
        Remember(null);
        cache.AddOrUpdateCurrentClubPerkInfo(null);
        EventHelpers.FireEvent(onSuccessfullyLeftClub, club);
        TellUpdated(null);
        TellPerksSynced(null);
    }

    internal void TellUpdated(ClubModel? club) => EventHelpers.FireEvent(onSuccessfullyUpdatedPlayerClub, club);

    internal void TellPerksSynced(ClubPerksModel? model) => EventHelpers.FireEvent(onClubPerksSynced, model);

    private static void Remember(ClubModel? club)
    {
        var cache = ClubsCachedDataCenter.Inst;
        if (club != null)
            cache.AddOrUpdateClub(club);
        // What was recommended before may be the club that he has just left.
        if (cache.MyClubId != club?.clubId)
            cache.ResetClubRecommendationCache();
        cache.MyClubId = club?.clubId;
    }
}
