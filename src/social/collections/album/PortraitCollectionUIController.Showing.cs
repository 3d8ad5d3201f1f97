/*
 * Takes the album from opening to closing through the hooks of its base class. DoShow waits until
 * an open menu has hidden and keeps a copy of its config; OnDidStartShow starts the animation and
 * fills the pages; OnDidFinishShow announces new portraits and then lets them shake;
 * OnDidStartHide brings the menu back if the album came from there. otherPlayerGoalCompletion has
 * to be set before Show is called, because the opening and the filling tell by it whose album this
 * is.
 */
using System.Collections;

// The album opens, announces what is new, and closes.
public partial class PortraitCollectionUIController
{
    private const string SpecialOpening = "Show_Special";

    /// <summary>The menu from which the album was opened comes back afterwards.</summary>
    private PlayerProfileShowCfg? cachedProfileShowCfg;

    protected override IEnumerator DoShow()
    {
        if (Services.Of<IVexoMenuService>().GetVexoMenuUIController() is { IsShowing: true } menu)
        {
            cachedProfileShowCfg = menu.profileShowCfg?.Clone();
            ScreenTrackingController.SkipHideNotifyUntilNextShow();
            yield return menu.WaitHide();
        }
        yield return base.DoShow();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // The special opening is played once, for the player's own album; the flag in the tracker
        // keeps later openings from repeating it.
        if (!PortraitCollectionTracker.isOpenAnimPlayed && otherPlayerGoalCompletion == null)
        {
            PortraitCollectionTracker.isOpenAnimPlayed = true;
            PanelAnimator!.Play(SpecialOpening);
            UpdateMgr.Inst.StartSequence(GameObject, HurryOpening());
        }
        AddEventForBackButton(LeaveByBackButton);
        // Goals that follow from saved state are brought up to date before Fill reads them, or the
        // pages would show old progress.
        if (otherPlayerGoalCompletion == null)
            CollectionSyncNamespace.Inst.UpdateAllStateBasedGoals();
        Fill();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        UIAnalyticHelper.SendLegacyUIEvent("portrait", "portrait_collection_show");
        // Both branches lead to ShowNewPortrait; with a pop-up it is handed over as the callback
        // and runs after the pop-up has been initialized.
        if (otherPlayerGoalCompletion == null && PortraitCollectionData.Inst.OrNull()?.ShouldShowNotificationBadge() == true)
            ShowUnlockPopUp(ShowNewPortrait);
        else
            ShowNewPortrait();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (launceSource != PlayerProfilePortraitLaunceSource.VexoMenu)
            return;
        cachedProfileShowCfg?.source = PlayerProfileSource.PortraitCollection;
        Services.Of<IVexoMenuService>().SpawnVexoMenu(cachedProfileShowCfg, PlayerProfileSource.PortraitCollection);
    }

    private void Fill()
    {
        foreach (var page in new[] { leftPage, rightPage, flipperLeftPage, flipperRightPage })
            page!.Populate(portraitItemPrefab!);
        leftPage!.Show(Current, IsOthersDone, false);
        rightPage!.Show(Current, IsOthersDone, false);
        collectionTitle!.Text = TitleOf(Current);
        ShowPageNumber();
        ShowCollected();
        SelectPortraitItem(leftPage.First);
        var player = PlayerData.GetPlayerData();
        // The picture in the header needs both ids: the player's own, or those that
        // ShowOtherPlayerCollection has stored.
        var (picId, photoId) = otherPlayerGoalCompletion == null ? (player.picId, player.facebookId) : (otherPlayerPicId, otherPlayerFBId);
        userPortrait!.SetSpriteById(picId, true, true, photoId);
        SetupFbResetBtn();
        (isInitialized, selectedPortraitItem) = (true, leftPage.First);
        dataContainer!.SetActive(true);
        loadingGO.OrNull()?.SetActive(false);
    }

    private void ShowCollected()
    {
        List<CollectionData> all = [.. Enumerable.Range(0, NumCollections).Select(place => CollectionDataDB.Inst!.GetCollectionData(place)!)];
        // For somebody else the true entries of the map are counted, for the player the completed
        // goals of each collection are added up. Three collections with 4, 2 and 0 done out of 10
        // each give 6 of 30.
        var collected = otherPlayerGoalCompletion?.Values.Count(static isDone => isDone) ?? all.Sum(static one => one.GetNumCompletedGoals());
        collectedNumber!.Text = string.Format(Text.Inst.TranslateIfContains("portrait_collected"), collected, all.Sum(static one => one.GetNumTotalGoals()));
    }

    /// <summary>Any touch ends the long opening.</summary>
    private IEnumerator HurryOpening()
    {
        // Play takes effect only when the animator next updates, so a test made at once could
        // still find the old state and end the loop too early.
        yield return null;
        while (AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, SpecialOpening))
        {
            // Playing "Show" leaves the special state, and that also ends the loop.
            if (Input.AnyDown)
                PanelAnimator!.Play("Show");
            yield return null;
        }
    }

    private void ShowUnlockPopUp(Action handle) => PortraitUnlockUIController.LoadAndCall(popup =>
    {
        if (this.Exists())
            popup!.Initialize(CollectionSyncNamespace.Inst.GetReadyToPopUpGoals());
        handle();
    }, false, true);

    private void ShowNewPortrait() => UpdateMgr.Inst.StartSequence(GameObject, ShakeWhatIsNew());

    private IEnumerator ShakeWhatIsNew()
    {
        // Holds the shaking back while the pop-up is up, so that it isn't over or overlooked
        // behind it.
        while (PortraitUnlockUIController.Inst is { IsShowing: true })
            yield return null;
        // The order counts: an item shakes only if it is complete and not yet viewed, so marking
        // first would leave nothing to shake.
        UpdatePortraitAnimations();
        MarkPortraitsAsViewedOnPage();
    }
}
