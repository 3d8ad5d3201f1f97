/*
 * Runs the endless offer panel: it lays the parcels out, follows the reward celebration and slides
 * the next parcel in. Init registers the panel and picks the offer, and OnAnnouncementShowStart
 * then fills the nodes from the manager's purchased and unlocked counts. After a parcel is taken,
 * the end of the celebration starts the character's animation, whose callback starts DoSlide, and
 * that raises the unlocked count and refills the freed node at the right. The field
 * leftmostNodeViewIndex tells which view stands first, and the ring arithmetic starts from it.
 */
using System.Collections;

public interface IEndlessOfferAnnouncementPanelController
{
    void DisableSecondaryButtons();

    void EnableSecondaryButtons();

    void Hide();

    void OnHeartBeat();

    void OnCharacterStartsTurningPulley();

    void OnPrizeRewardCelebrationHideFinished();

    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationShowStarted();

    void PurchaseFailedOrTimedOut(PurchaseHandle? purchase);
}

/// <summary>
/// The nodes form a ring: the one that slides out at the left comes back at the right as the next of the chain. What is bought is known at once;
/// the next node opens when the strip has moved, and if the panel closes before, then when it shows again.
/// </summary>
public sealed class EndlessOfferAnnouncementPanelController(IEndlessOfferAnnouncementPanelView_ForController view, List<IUrlToImgState>? requiredImagesToShow,
    IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, IEndlessOfferManager endlessOfferManager,
    IHardwareEventUtils hardwareEventUtils, IRewardCfgDB rewardCfgDB, ITextWrapper textWrapper, ITimerTextUtils timerTextUtils,
    IUpdateMgrService updateMgrService)
    : AnnouncementPanelController(view, requiredImagesToShow, genericDialog, announcementRoot, analytics), IEndlessOfferAnnouncementPanelController
{
    private readonly BackButtonGuard backButton = new(hardwareEventUtils, "EndlessOfferView");
    private IEndlessOffer? endlessOffer;
    private int initialOfferNodeIndex;
    private int leftmostNodeViewIndex;
    /// <summary>
    /// Read once on the first Init, before a slide has moved a node, and used to put the nodes back
    /// on each show.
    /// </summary>
    private float[]? nodeViewsOriginalLocalX;

    private int Purchased => endlessOfferManager.GetCurrentEndlessOfferNodesPurchasedCount();

    /// <summary>
    /// Asked of the manager on each read, so FillNode sees the raised count within the same slide.
    /// </summary>
    private int Unlocked => endlessOfferManager.GetCurrentEndlessOfferNodesUnlockedCount();

    public override bool HasValidConfig(IAnnouncementCfg cfg)
    {
        if (endlessOfferManager.TryGetEndlessOffer(cfg.Id) is not { } offer)
        {
            HOKU.Error("Tried to show endless offer announcement but endlessOffer == null! cfg.Id = [info1]", HOKU.Topic.ENDLESS_OFFER, cfg.Id);
            return false;
        }
        if (endlessOfferManager.TryGetCurrentEndlessOffer() is not { } current || current.Id == offer.Id)
            return true;
        HOKU.Error("Tried to show endless offer announcement but different endlessOffer is active! cfg.Id = [info1], activeEndlessOffer.Config.Id = [info2]",
            HOKU.Topic.ENDLESS_OFFER, cfg.Id, current.Id);
        return false;
    }

    public override void Init(IAnnouncementCfg cfg)
    {
        base.Init(cfg);
        endlessOfferManager.RegisterAnnouncementPanelView(view);
        backButton.Listen(Hide);
        // Taken off before it is added, so that repeated Inits leave one subscription.
        view.AnnouncementFinishedHiding -= Leave;
        view.AnnouncementFinishedHiding += Leave;
        endlessOffer = endlessOfferManager.TryGetCurrentEndlessOffer();
        // With no offer running, this one is started. The lookup is taken as non-null, so
        // HasValidConfig has to have passed for the same configuration.
        if (endlessOffer == null)
            endlessOfferManager.InitializeNewEndlessOfferData(endlessOffer = endlessOfferManager.TryGetEndlessOffer(cfg.Id)!, cfg.Id);
        nodeViewsOriginalLocalX ??= [.. Enumerable.Range(0, view.NodeViewsCount).Select(view.GetNodeViewPositionX)];
    }

    public override void OnAnnouncementShowStart()
    {
        // Equal counts mean that a parcel was taken but the strip has not moved. With 4 and 4,
        // node 0 shows parcel 3, the taken one, so that the slide can be played now; with 4 bought
        // and 5 unlocked it shows parcel 4.
        var hasGapToFill = Purchased == Unlocked;
        initialOfferNodeIndex = hasGapToFill ? Purchased - 1 : Purchased;
        for (var node = 0; node < view.NodeViewsCount; node++)
        {
            // Earlier slides may have left the views rotated, so position and sibling order go
            // back to the order of the array.
            view.SetNodeViewLocalPositionX(node, nodeViewsOriginalLocalX![node]);
            view.SetNodeViewAsLastSibling(node);
        }
        LayOutNodes(hasGapToFill);
        EnableSecondaryButtons();
        TellNextGoldenNode();
        if (hasGapToFill)
        {
            // Plays the missed end of the celebration. It has to come after
            // EnableSecondaryButtons, which would show the taken node's button again.
            OnPrizeRewardCelebrationHideStarted();
            OnPrizeRewardCelebrationHideFinished();
        }
        endlessOfferManager.SendShowEvent(endlessOffer!.Id);
    }

    public override void ViewDestroyed()
    {
        base.ViewDestroyed();
        Leave();
    }

    public void DisableSecondaryButtons()
    {
        backButton.Pause();
        view.SetButtonsInteractable(false);
    }

    public void EnableSecondaryButtons()
    {
        backButton.Resume();
        view.SetButtonsInteractable(true);
    }

    public void Hide()
    {
        Exit();
        endlessOfferManager.SendHideEvent(endlessOffer?.Id ?? "");
    }

    public void OnHeartBeat() => view.SetTimerText(textWrapper.TranslateIfContains(timerTextUtils.GetTimerText(announcementCfg), []));

    public void OnPrizeRewardCelebrationShowStarted() => view.SetDisableInRewardClaimVisibility(false);

    public void OnPrizeRewardCelebrationHideStarted()
    {
        view.SetDisableInRewardClaimVisibility(true);
        view.SetButtonVisibility(leftmostNodeViewIndex, false);
        view.SetNodeRewardsFxVisibility(leftmostNodeViewIndex, false);
    }

    public void OnPrizeRewardCelebrationHideFinished() => view.PlayCharacterPulleyAnimation();

    public void PurchaseFailedOrTimedOut(PurchaseHandle? purchase) => EnableSecondaryButtons();

    public void OnCharacterStartsTurningPulley()
    {
        view.SetNodeRewardsFxVisibility(InRing(1), true);
        // Run by the update manager and not by the view, so that it can outlast the panel.
        updateMgrService.StartSequence(DoSlide());
    }

    /// <summary>
    /// Wraps at the end of the array: with 5 views and view 4 leftmost, a distance of 1 gives view
    /// 0.
    /// </summary>
    private int InRing(int distance) => (leftmostNodeViewIndex + distance) % view.NodeViewsCount;

    private void Leave()
    {
        endlessOfferManager.UnregisterAnnouncementPanelView();
        view.AnnouncementFinishedHiding -= Leave;
        backButton.Release();
    }

    private void LayOutNodes(bool isPurchasedButNotUnlocked)
    {
        leftmostNodeViewIndex = 0;
        for (var node = 0; node < view.NodeViewsCount; node++)
        {
            view.InitNodeButtonView(node, endlessOffer!, view);
            FillNode(node, initialOfferNodeIndex + node, isPurchasedButNotUnlocked);
            view.SetNodeRewardsFxVisibility(node, node == 0);
        }
    }

    private void FillNode(int nodeView, int index, bool isPurchasedButNotUnlocked)
    {
        var config = endlessOffer!.GetNodeConfig(index);
        var isGolden = endlessOffer.IsGoldenNodeIndex(index, endlessOfferManager.GetCurrentEndlessOfferNextGoldenNodeIndex(),
            endlessOfferManager.GetCurrentEndlessOfferNextGoldenNodeSequenceIndex());
        var rewardId = isGolden ? config.goldenRewardId : config.rewardId;
        // Normally the last open parcel is Unlocked - 1: with 5 unlocked, 4 is open and 5 is
        // locked. With a gap to fill the border is one lower, so at 4 and 4 the taken parcel 3
        // gets the lock as well.
        view.SetButtonLockVisibility(nodeView, index > Unlocked - (isPurchasedButNotUnlocked ? 2 : 1));
        view.SetNodeBackground(nodeView, isGolden, true);
        view.SetNodeButtonOfferInfo(nodeView, config.specialOfferGroupId, rewardId);
        view.SetNodeRewards(nodeView, rewardCfgDB.GetRewardsOfOffer(rewardId), endlessOffer.Id, true, isGolden && nodeView < view.FullyVisibleOffersCount);
    }

    private void TellNextGoldenNode()
    {
        // With the next golden parcel at 6 and 4 bought, the text says 2; 0 means that the next
        // parcel to take is golden.
        var distance = endlessOfferManager.GetCurrentEndlessOfferNextGoldenNodeIndex() - Purchased;
        if (distance == 0)
            view.SetGoldenNodeMessageText(textWrapper.GetText("endless_offer_golden_offer_is"), textWrapper.GetText("endless_offer_golden_offer_here"));
        else
            view.SetGoldenNodeMessageText(textWrapper.GetText("endless_offer_golden_offer_in"), $"{distance}");
    }

    /// <summary>The strip moves by one place, and what was its first node half a place further, out of sight. It goes on when the panel hides.</summary>
    private IEnumerator DoSlide()
    {
        var (leftmost, duration) = (leftmostNodeViewIndex, view.NodeMovementDurationSeconds);
        // The places are read before anything moves, because the freed node later needs the place
        // where the last one stood at the start.
        var (left, second, last) = (view.GetNodeViewPositionX(leftmost), view.GetNodeViewPositionX(InRing(1)), view.GetNodeViewPositionX(InRing(view.NodeViewsCount - 1)));
        yield return DoMove(second, left, duration, view.MoveAllNodeViewsLocalPositionX);
        // With places 0, 100, 200 and 300 the strip first moves by -100, then the old first node
        // goes by another -50, from -100 to -150. Half the way in half the time keeps the speed.
        yield return DoMove(left, left + (left - second) / 2, duration / 2, way => view.MoveNodeViewLocalPositionX(leftmost, way));
        // Done even when the view has been destroyed, so the parcel opens without the panel. The
        // check keeps a further slide from opening one too many.
        if (Unlocked == Purchased)
            endlessOfferManager.IncrementCurrentEndlessOfferNodesUnlockedCount();
        if (!view.Exists())
            yield break;
        view.SetNodeViewLocalPositionX(leftmost, last);
        leftmostNodeViewIndex = InRing(1);
        // With 4 bought and 5 views the ring shows parcels 4 to 8 after the slide, so the freed
        // view gets parcel 8.
        FillNode(leftmost, Purchased + view.NodeViewsCount - 1, false);
        view.SetNodeViewAsLastSibling(leftmost);
        view.SetButtonLockVisibility(leftmostNodeViewIndex, false);
        view.SetButtonEnabledIfUnlocked(leftmostNodeViewIndex);
        TellNextGoldenNode();
    }

    private IEnumerator DoMove(float from, float to, float duration, Action<float> move)
    {
        var current = from;
        // A duration of zero skips the loop, and with it the division, and goes straight to the
        // target.
        for (var elapsed = 0f; elapsed < duration && view.Exists(); elapsed += Clock.Delta)
        {
            MoveTo(from + (to - from) * elapsed / duration);
            yield return null;
        }
        if (view.Exists())
            MoveTo(to);

        void MoveTo(float x)
        {
            // Only the difference from the last step is passed on, so nodes in different places
            // can share one move: from 100 to 75 each gets -25.
            move(x - current);
            current = x;
        }
    }
}
