/*
 * Fills one island's entry in the selector and carries out a tap on it. Refresh comes first: it
 * stores the IslandInfo that the later checks, clicks and the journey read, then sets texts, lock
 * and stickers. OnClick leads through OnClickProgrammatically to DoGoToIsland, which closes the
 * selector if the island is already on the map and otherwise sails there. RattleLock and
 * PlayUnlockAnim play the two lock animations on the same lock object.
 */
using System.Collections;

/// <summary>One island in the selector.</summary>
public class IslandSelectorItem : IslandSelectorBaseItem
{
    private const int StarsOfLevel = 3;
    private const string UnlockedState = "lock_unlocked";
    private const string RattlingState = "lock_rattles";

    public Label? islandNameText;
    public Image? islandImage;

    /// <summary>Has the colour of the world.</summary>
    public Image? frameImage;
    public Label? goldStarCountText;
    public Label? redStarCountText;
    public GameObject? redStarGroupObj;
    public GameObject? lockGroupObj;
    public BetterButton? panelButton;
    public Animator? lockAnimator;

    [NotStored]
    public IslandInfo? cachedIslandInfo;

    /// <summary>
    /// False until Refresh has stored an island, and while no island controller exists. Both ids
    /// must match, so an island with the same number on another track does not count.
    /// </summary>
    private bool IsOnMap => IslandController.CurrentController is { } island && island.Exists()
        && cachedIslandInfo is { } info && (island.trackID, island.islandID) == (info.trackID, info.islandID);

    public void Refresh(IslandInfo islandInfo)
    {
        cachedIslandInfo = islandInfo;
        if (IslandSelectorController.Inst.OrNull()?.islandSelectorDB?.GetWorldDataByTrackId(islandInfo.trackID) is { } world)
            frameImage.OrNull()?.Color = world.worldColor;
        // Handles the locked case alone. An unlocked island keeps the lock and click state it had,
        // so an entry that was locked is opened through PlayUnlockAnim and SetClickable(true).
        if (!islandInfo.IsUnlocked)
        {
            SetLockObjActive();
            SetClickable(false);
        }
        islandNameText.OrNull()?.Text = islandInfo.islandName;
        islandImage.OrNull()?.Sprite = islandInfo.islandSprite;
        // Both end levels count, hence the + 1: levels 11 to 20 are 10 levels and give 30 stars.
        // Gold and red share this maximum.
        var most = (islandInfo.endLevelNum - islandInfo.startLevelNum + 1) * StarsOfLevel;
        goldStarCountText.OrNull()?.Text = $"{islandInfo.GoldStarCount}/{most}";
        redStarCountText.OrNull()?.Text = $"{islandInfo.RedStarCount}/{most}";
        // Red stars belong to a leaderboard event, so they hide without one and also while its
        // result is still pending.
        redStarGroupObj.OrNull()?.SetActive(LeaderboardV2Manager.GetCurrentEvent() != null && !LeaderboardV2SyncData.Inst.PendingResolve);
        if (IsOnMap)
            AddMarkerSticker();
        if (ZuvsTreasure.Inst is { } treasure && ZuvsTreasureConfig.Inst.IsFeatureEnabled()
            && (treasure.trackID, treasure.islandID) == (islandInfo.trackID, islandInfo.islandID) && !treasure.IsZuvOnUnreleasedLevel())
            AddSticker(IslandSelectorDB.IslandSelectorStickerData.IslandSelectorStickerType.ZUV);
        AddFeatureStickers(islandInfo, false);
    }

    /// <summary>
    /// Compares ids, not references, so a newly loaded IslandInfo for the same island still
    /// matches. Null on either side gives false.
    /// </summary>
    public bool IsIslandInfoSame(IslandInfo? islandInfo) => islandInfo != null && cachedIslandInfo is { } mine
        && (mine.trackID, mine.islandID) == (islandInfo.trackID, islandInfo.islandID);

    /// <summary>
    /// The flag has no effect here: no dialog is shown, and an entry without an island counts as
    /// locked.
    /// </summary>
    public override bool IsUnlocked(bool showDialogIfLocked) => cachedIslandInfo?.IsUnlocked ?? false;

    public override void OnClick() => OnClickProgrammatically(-1);

    /// <param name="forceMokuToLandOnLevel">Above 0, the level on which the marker lands.</param>
    public void OnClickProgrammatically(int forceMokuToLandOnLevel) => UpdateMgr.Inst.StartSequence(DoGoToIsland(forceMokuToLandOnLevel));

    public void SetLockObjActive() => lockGroupObj.OrNull()?.SetActive(true);

    /// <summary>It can hardly wait to spring open.</summary>
    public void RattleLock()
    {
        SetLockObjActive();
        AnimatorHelper.PlayAnimation(lockAnimator, RattlingState);
    }

    /// <summary>
    /// Passes its GameObject to the sequence, which OnClickProgrammatically does not, as the
    /// journey must outlast this entry.
    /// </summary>
    public CoroutineHandle? PlayUnlockAnim() => UpdateMgr.Inst.StartSequence(GameObject, DoUnlock());

    public void SetClickable(bool clickable) => panelButton.OrNull()?.Interactable = clickable;

    private IEnumerator DoUnlock()
    {
        AnimatorHelper.PlayAnimation(lockAnimator, UnlockedState);
        // Lets the opening animation play before the lock is hidden. The second pause holds back
        // whoever waits on the handle a little longer.
        yield return 1.5f;
        lockGroupObj.OrNull()?.SetActive(false);
        yield return 1f;
    }

    /// <summary>The journey goes on when the selector and this entry have gone.</summary>
    private IEnumerator DoGoToIsland(int level)
    {
        Services.Of<IInstrumentationService>().UpdateLoadIsland(cachedIslandInfo);
        // Blocks further taps while the journey is prepared. The callback below gives the taps
        // back, but only if the selector is still there and active.
        IslandSelectorController.Inst.OrNull()?.SetClickable(false);
        yield return new RunAfterCurrentCoroutine(static _ =>
        {
            if (IslandSelectorController.Inst is { IsActiveAndEnabled: true } selector && selector.Exists())
                selector.SetClickable(true);
        });
        // The player is already here, so closing the selector is enough and no transition starts.
        if (IsOnMap)
        {
            IslandSelectorController.Inst.OrNull()?.OnCloseButtonClicked();
            yield break;
        }
        // Has to come before SailTo, so that the end of the world view does not carry out its own
        // final action during the journey.
        if (Services.Of<IEndOfWorldManager>() is var endOfWorld && endOfWorld.IsShowingMainView())
            endOfWorld.PreventIslandViewFinalAction();
        if (cachedIslandInfo is not { } island)
            yield break;
        UIAnalyticHelper.SendLegacyUIEvent("island_selector", "island_clicked", island.trackID.ToString(), island.islandID.ToString());
        yield return WorldTransitionController.SailTo(island.trackID, island.islandID, level);
    }
}
