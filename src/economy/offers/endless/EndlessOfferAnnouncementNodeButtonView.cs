/// <summary>
/// Handles the button under one parcel of an endless offer: it shows the price, stays shut while
/// locked, and on a click either gives a free reward or starts a purchase. Init must come first,
/// because the controller is built on first use from the offer and panel stored there. SetOfferInfo
/// then tells which offer and reward the button stands for, and comes again when the node is filled
/// with another parcel. A click goes from the view to the controller, which compares the manager's
/// two counts before it acts and reports the celebration back to the panel.
/// </summary>
public interface IEndlessOfferAnnouncementNodeButtonView
{
    void Init(IEndlessOffer endlessOffer, IEndlessOfferAnnouncementPanelView announcementPanelView);

    void SetOfferInfo(string specialOfferGroupId, string rewardId);
}

public interface IEndlessOfferAnnouncementNodeButtonView_ForController : IAnnouncementButtonView
{
    void SetButtonDisabled();

    void SetButtonEnabledIfUnlocked();

    void SetLockVisibility(bool isVis);
}

/// <summary>The price below a parcel, with a lock until its turn has come.</summary>
public class EndlessOfferAnnouncementNodeButtonView : Component, IEndlessOfferAnnouncementNodeButtonView, IEndlessOfferAnnouncementNodeButtonView_ForController
{
    public Label? disabledPriceText;
    public Label? enabledPriceText;
    public BetterButton? betterButton;
    public GameObject? lockGroup;

    private IEndlessOffer? endlessOffer;
    private IEndlessOfferAnnouncementPanelView? announcementPanelView;
    private EndlessOfferAnnouncementNodeButtonController? controller;

    /// <summary>
    /// Built once and kept, from what Init had stored by the first use; the null-forgiving marks
    /// rest on that order.
    /// </summary>
    private EndlessOfferAnnouncementNodeButtonController Controller => controller ??= new EndlessOfferAnnouncementNodeButtonController(
        new AnnouncementButtonPriceTextHelper(this, announcementPanelView!, Locator.Inst.GetRequiredService<ITextWrapper>(),
            Locator.Inst.GetRequiredService<IUpdateMgrService>()),
        endlessOffer!, announcementPanelView!, Locator.Inst.GetRequiredService<IEndlessOfferManager>(), new RewardClaimCenterWrapper());

    public void Init(IEndlessOffer endlessOffer, IEndlessOfferAnnouncementPanelView announcementPanelView) =>
        (this.endlessOffer, this.announcementPanelView) = (endlessOffer, announcementPanelView);

    public void SetOfferInfo(string specialOfferGroupId, string rewardId) => Controller.SetOfferInfo(specialOfferGroupId, rewardId);

    public void OnClicked() => Controller.OnClicked();

    public void SetButtonDisabled() => betterButton!.DisableButton();

    public void SetButtonEnabledIfUnlocked()
    {
        // The lock's own active flag holds the locked state, so no second field has to be kept in
        // step with it.
        if (lockGroup!.ActiveSelf)
            betterButton!.DisableButton();
        else
            betterButton!.EnableButton();
    }

    public void SetLockVisibility(bool isVis)
    {
        lockGroup!.SetActive(isVis);
        // Showing the lock shuts the button too, but hiding it doesn't open it:
        // SetButtonEnabledIfUnlocked has to follow.
        if (isVis)
            SetButtonDisabled();
    }

    /// <summary>A price may arrive when the panel has gone.</summary>
    public void SetButtonText(string? text)
    {
        if (this.Exists())
            disabledPriceText!.Text = enabledPriceText!.Text = text ?? "";
    }
}

public interface IEndlessOfferAnnouncementNodeButtonController
{
    void OnClicked();

    void SetOfferInfo(string specialOfferGroupId, string rewardId);
}

/// <summary>Gives what is free and sells the rest, each node once.</summary>
public sealed class EndlessOfferAnnouncementNodeButtonController(IAnnouncementButtonPriceTextHelper announcementButtonPriceTextHelper, IEndlessOffer endlessOffer,
    IEndlessOfferAnnouncementPanelView announcementPanelView, IEndlessOfferManager endlessOfferManager, IRewardClaimCenter rewardClaimCenter)
    : IEndlessOfferAnnouncementNodeButtonController
{
    /// <summary>
    /// Held from a click on a paid parcel until its purchase stops, so a second click can't start
    /// another meanwhile.
    /// </summary>
    private readonly ClickLock clickLock = new();
    private string rewardId = "";
    private string specialOfferGroupId = "";

    public void SetOfferInfo(string specialOfferGroupId, string rewardId)
    {
        (this.specialOfferGroupId, this.rewardId) = (specialOfferGroupId, OfferRewards.WithPrefix(rewardId));
        announcementButtonPriceTextHelper.SetPriceTextOnButtonView(specialOfferGroupId);
    }

    public void OnClicked()
    {
        // A node is open while unlocked is ahead of purchased: with 3 bought and 4 unlocked a
        // click goes on, with 4 and 4 it does nothing until the strip has moved.
        if (endlessOfferManager.GetCurrentEndlessOfferNodesPurchasedCount() >= endlessOfferManager.GetCurrentEndlessOfferNodesUnlockedCount())
            return;
        if (specialOfferGroupId == AnnouncementPanel.FREE_OFFER_ID)
            Collect();
        else if (clickLock.TryLock())
            Buy();
    }

    private void Collect()
    {
        endlessOfferManager.SendCollectEvent(endlessOffer.Id);
        // Counted before the celebration, since the slide that follows it opens the next node only
        // when both counts are equal.
        endlessOfferManager.IncrementCurrentEndlessOfferNodesPurchasedCount(endlessOffer);
        announcementPanelView.OnPrizeRewardCelebrationShowStarted();
        rewardClaimCenter.ClaimAndShowRewardSequence(rewardId, EndlessOfferConfigDBSO.SOURCE_ID, endlessOffer.Id,
            hideFinishedCallback: announcementPanelView.OnPrizeRewardCelebrationHideFinished,
            hideStartedCallback: announcementPanelView.OnPrizeRewardCelebrationHideStarted);
    }

    private void Buy()
    {
        var purchase = AnnouncementButtonAction.Inst!.Purchase(announcementPanelView, announcementPanelView.GetDipsInstance, specialOfferGroupId, rewardId, "",
            0, false, EndlessOfferConfigDBSO.SOURCE_ID, -1);
        // No purchase was started, so no onStopped will come to release the lock.
        if (purchase == null)
            clickLock.Unlock();
        else
            purchase.onStopped += clickLock.Unlock;
    }
}
