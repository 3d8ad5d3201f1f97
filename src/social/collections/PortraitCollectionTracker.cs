/// <summary>Turns what happens in the club into progress, and every new portrait into a badge.</summary>
public class PortraitCollectionTracker : Component
{
    /// <summary>The album's long opening has played since the start.</summary>
    public static bool isOpenAnimPlayed;

    /// <summary>
    /// Static state outlives the component, so a reset clears it here; that also drops every
    /// OnSetPortrait listener, and they must subscribe again.
    /// </summary>
    static PortraitCollectionTracker() => Locator.AddReset(static () => (OnSetPortrait, isOpenAnimPlayed) = (null, false));

    /// <summary>The player wears another picture.</summary>
    public static event Action<string>? OnSetPortrait;

    /// <summary>
    /// An event can be raised only inside its class, so others announce a new picture through this
    /// method.
    /// </summary>
    public static void TellNewPortrait(string picId) => OnSetPortrait?.Invoke(picId);

    protected override void OnFirstStep()
    {
        // Each subscription needs its twin in OnDestroyed; otherwise a second tracker would make
        // the same handler run twice.
        ClubsOperationManager.Inst.onSuccessfullyUpdatedPlayerClub += OnSuccessfullyUpdatedPlayerClub;
        ClubsOperationManager.Inst.onClubPerksSynced += OnClubPerksSynced;
        CollectionGoalSyncData.OnGoalComplete += OnGoalComplete;
    }

    protected override void OnDestroyed()
    {
        ClubsOperationManager.Inst.onSuccessfullyUpdatedPlayerClub -= OnSuccessfullyUpdatedPlayerClub;
        ClubsOperationManager.Inst.onClubPerksSynced -= OnClubPerksSynced;
        CollectionGoalSyncData.OnGoalComplete -= OnGoalComplete;
    }

    private static void OnGoalComplete() => FlagInventory.Inst.SetBool(PortraitCollectionData.KEY_NEW_PORTRAIT, true, true);

    private static void OnSuccessfullyUpdatedPlayerClub(ClubModel? clubModel)
    {
        // Only a club owned by the player counts, and the amount is its whole member count, not
        // the change.
        if (clubModel?.ownerId == PlayerData.GetPlayerData().userId)
            PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.CLUB_LEADER, clubModel!.memberCount);
    }

    /// <summary>
    /// The perks only give the signal: the contribution comes from the member record, and with an
    /// error or no member nothing is reported.
    /// </summary>
    private static void OnClubPerksSynced(ClubPerksModel? perksModel) => ClubsOperationManager.Inst.GetMember(PlayerData.GetPlayerData().userId ?? "", true, true, static (member, error) =>
    {
        if (error == null && member != null)
            PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.LIFETIME_CONTRIBUTION, (int)member.lifetimeContribution);
    });
}
