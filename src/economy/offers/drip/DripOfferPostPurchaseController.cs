public interface IDripOfferPostPurchaseController
{
    void Init(IDripOfferAnnouncementPanelView announcementPanelView);

    void OnAirplaneCollectAnimationFinished();

    void OnAirplaneExitPathAnimationFinished();

    void OnAirplaneStartPathAnimationFinished();

    void OnHeartBeat();

    void OnMissedDayAnimationFinished();

    void OnPrizeCollectedAnimationFinished();

    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationHideFinished();

    void OnPrizeRewardCelebrationShowStarted();

    void UpdateVisuals();
}

/// <summary>
/// Shows what has happened since the player last looked, one thing at a time: first each missed day, then each prize. What was shown is
/// remembered when its animation ends.
/// </summary>
public sealed class DripOfferPostPurchaseController(IDripOfferManager dripOfferManager, IDripOfferPostPurchaseView_ForController view, ITextWrapper textWrapper,
    ITimerTextUtils timerTextUtils, float airplaneInitialLocalPositionX)
    : DripOfferRewardsViewsController(dripOfferManager, view), IDripOfferPostPurchaseController
{
    private IDripOfferAnnouncementPanelView? announcementPanelView;
    private bool isAirplaneInitialized;
    private bool isInitMissedDaysVisualsDone;
    private bool isListItemAnimating;
    private bool isWaitingForRewardCelebration;
    private bool isResetNeededForCollection;
    private bool isOutOfSight;
    private int prizeCollectIndex;

    private int PrizesSeen => dripOfferManager.GetCollectedPrizesSeenCount();

    public void Init(IDripOfferAnnouncementPanelView announcementPanelView)
    {
        this.announcementPanelView = announcementPanelView;
        isInitMissedDaysVisualsDone = isListItemAnimating = isWaitingForRewardCelebration = isOutOfSight = false;
        view.SetAirplaneVisibility(true);
        view.SetAirplaneAnimatorLocalPositionX(airplaneInitialLocalPositionX);
        UpdateVisuals();
    }

    public void OnHeartBeat() => UpdateVisuals();

    public void UpdateVisuals()
    {
        if (dripOffer == null || !dripOfferManager.IsThisDripOfferActive(dripOffer))
            return;
        StartAirplane();
        if (!isInitMissedDaysVisualsDone)
            ShowAllowance();
        view.SetTimerText(textWrapper.TranslateIfContains(timerTextUtils.GetTimerText(dripOfferManager.GetCurrentDripOfferExpiration()), []));
        view.SetPrizesLeftText($"{dripOfferManager.GetPrizesLeftCount(dripOffer)}");
        if (isResetNeededForCollection && dripOfferManager.IsAfterCollectDateTime() && !dripOfferManager.IsReadyToDismiss(dripOffer))
            BringAirplaneBack();
        announcementPanelView!.DisableSecondaryButtons();
        if (isListItemAnimating || isWaitingForRewardCelebration)
            return;
        if (dripOfferManager.GetMissedDaysSeenCount() < dripOfferManager.GetMissedDaysCount(dripOffer))
            ShowMissedDay();
        else if (PrizesSeen == dripOfferManager.GetCollectedPrizesCount())
            announcementPanelView.EnableSecondaryButtons();
        else if (isAirplaneInitialized && view.IsAnimatorInitialized(PrizesSeen))
            ShowCollected();
    }

    public void OnMissedDayAnimationFinished()
    {
        dripOfferManager.IncrementMissedDaysSeenCount();
        isListItemAnimating = false;
    }

    public void OnPrizeCollectedAnimationFinished()
    {
        dripOfferManager.IncrementCollectedPrizesSeenCount();
        for (var index = 0; index < view.ListItemViewsCount; index++)
            view.SetBorderHighlightVisibility(index, index == PrizesSeen && index < dripOfferManager.GetFirstMissedPrizeSeenIndex(dripOffer!));
    }

    public void OnAirplaneStartPathAnimationFinished()
    {
        if (view.TryGetMiniMokuParentTransform(prizeCollectIndex) is { } traveller)
            view.SetAirplaneAnimatorGlobalPositionX(traveller.Position.x);
    }

    public void OnAirplaneCollectAnimationFinished() => view.SetAirplaneAnimatorLocalPositionX(airplaneInitialLocalPositionX);

    public void OnAirplaneExitPathAnimationFinished()
    {
        isListItemAnimating = false;
        isResetNeededForCollection = true;
        announcementPanelView?.EnableShopNavigation();
    }

    public void OnPrizeRewardCelebrationShowStarted()
    {
        isWaitingForRewardCelebration = true;
        SetInSight(false);
    }

    public void OnPrizeRewardCelebrationHideStarted() => SetInSight(true);

    /// <summary>A celebration that was only an alert never says that it begins to hide.</summary>
    public void OnPrizeRewardCelebrationHideFinished()
    {
        if (isOutOfSight)
            SetInSight(true);
        isWaitingForRewardCelebration = false;
    }

    private void SetInSight(bool isInSight)
    {
        isOutOfSight = !isInSight;
        if (PrizesSeen < view.ListItemViewsCount)
        {
            view.SetAnimatorActivity(PrizesSeen, isInSight);
            view.SetMiniMokuTravelerVisibility(PrizesSeen, isInSight);
        }
        view.SetAirplaneVisibility(isInSight);
    }

    private void StartAirplane()
    {
        if (isAirplaneInitialized || !view.IsAirplaneAnimatorInitialized)
            return;
        if (!view.IsAirplaneIdle)
            view.PlayAirplaneIdleAnimation();
        isAirplaneInitialized = view.IsAirplaneIdle;
    }

    private void ShowAllowance()
    {
        var allowed = dripOffer!.Config.maxMissedDaysCount;
        isInitMissedDaysVisualsDone = true;
        if (view.MissedDaysBoxesCount < allowed)
        {
            HideFor($"{view.GetType().Name} - Tried to show drip offer announcement but maxMissedDaysCount > missedDaysBoxesCount! "
                + "maxMissedDaysCount = [info1], missedDaysBoxesCount = [info2], dripOffer = [info3]", allowed, view.MissedDaysBoxesCount, dripOffer.Config.Id);
            return;
        }
        for (var index = 0; index < view.MissedDaysBoxesCount; index++)
        {
            view.SetMissedDayBoxVisibility(index, index < allowed);
            if (index < allowed && index < dripOfferManager.GetMissedDaysSeenCount())
                view.PlayMissedDayBoxMarkedIdleAnimation(index);
        }
    }

    private void BringAirplaneBack()
    {
        view.SetMiniMokuTravelerVisibility(PrizesSeen, true);
        view.SetAirplaneVisibility(true);
        view.PlayAirplaneIdleAnimation();
        isResetNeededForCollection = false;
    }

    private void ShowMissedDay()
    {
        isListItemAnimating = true;
        var seen = dripOfferManager.GetMissedDaysSeenCount();
        if (seen < dripOffer!.Config.maxMissedDaysCount)
        {
            view.PlayMissedDayBoxMarkAnimation(seen);
            return;
        }
        var lost = dripOfferManager.GetFirstMissedPrizeSeenIndex(dripOffer) - 1;
        if (lost == PrizesSeen)
            view.SetBorderHighlightVisibility(lost, false);
        view.PlayMissAnimation(lost);
    }

    private void ShowCollected()
    {
        isListItemAnimating = true;
        prizeCollectIndex = PrizesSeen;
        view.PlayCollectAnimation(prizeCollectIndex);
        view.PlayMiniMokuTravelerCelebrateAnimation(prizeCollectIndex);
        view.PlayAirplaneStartPathAnimation();
    }
}
