/// <summary>
/// Shows a row of prizes, one list item for each milestone of an offer. A derived view calls
/// ShowPrizes, which gives the offer to whatever controller BaseController answers. That controller
/// asks the manager how many prizes were seen as collected and from which index on they are lost,
/// then drives the list items through the view by index. The offer stays in a protected field for
/// derived controllers, so Init must run before they read it.
/// </summary>
public interface IDripOfferRewardsViewsView
{
    void OnMissedDayAnimationFinished();

    void OnPrizeCollectedAnimationFinished();

    void SetVisibility(bool isVis);
}

/// <summary>Prizes are counted from 0.</summary>
public interface IDripOfferRewardsViewsView_ForController
{
    int ListItemViewsCount { get; }

    void InitListItemView(string rewardId, RewardMaterialSetting materialSetting, int index, int rewardsCount);

    bool IsAnimatorInitialized(int index);

    void SetBorderHighlightVisibility(int index, bool isVis);

    void SetListItemVisibility(int index, bool isVis);

    void SetAnimatorActivity(int index, bool isActive);

    void SetMiniMokuTravelerVisibility(int index, bool isVis);

    void PlayCollectAnimation(int index);

    void PlayCollectedIdleAnimation(int index);

    void PlayIdleAnimation(int index);

    void PlayMiniMokuTravelerCelebrateAnimation(int index);

    void PlayMissAnimation(int index);

    void PlayMissedIdleAnimation(int index);

    Transform? TryGetMiniMokuParentTransform(int index);
}

/// <summary>The prizes of an offer, a day for each.</summary>
public class DripOfferRewardsViewsView : Component, IDripOfferRewardsViewsView, IDripOfferRewardsViewsView_ForController
{
    public DripOfferListItemView[] listItemViews = [];

    private DripOfferRewardsViewsController? controller;

    public int ListItemViewsCount => listItemViews.Length;

    /// <summary>
    /// ShowPrizes goes through this property, so a derived view with its own controller overrides
    /// it; the field above then stays null and a single controller serves the view.
    /// </summary>
    protected virtual DripOfferRewardsViewsController BaseController =>
        controller ??= new DripOfferRewardsViewsController(Locator.Inst.GetRequiredService<IDripOfferManager>(), this);

    /// <summary>
    /// Does nothing here; a derived view can override it to act once the animation has ended.
    /// </summary>
    public virtual void OnMissedDayAnimationFinished()
    {
    }

    public virtual void OnPrizeCollectedAnimationFinished()
    {
    }

    public void SetVisibility(bool isVis) => GameObject.SetActive(isVis);

    public void InitListItemView(string rewardId, RewardMaterialSetting materialSetting, int index, int rewardsCount) =>
        listItemViews[index].SetRewards(rewardId, materialSetting, index, rewardsCount);

    public bool IsAnimatorInitialized(int index) => listItemViews[index].IsAnimatorInitialized;

    public void SetBorderHighlightVisibility(int index, bool isVis) => listItemViews[index].SetBorderHighlightVisibility(isVis);

    public void SetListItemVisibility(int index, bool isVis) => listItemViews[index].SetVisibility(isVis);

    public void SetAnimatorActivity(int index, bool isActive) => listItemViews[index].SetAnimatorActivity(isActive);

    public void SetMiniMokuTravelerVisibility(int index, bool isVis) => listItemViews[index].SetMiniMokuTravelerVisibility(isVis);

    public void PlayCollectAnimation(int index) => listItemViews[index].PlayCollectAnimation(this);

    public void PlayCollectedIdleAnimation(int index) => listItemViews[index].PlayCollectedIdleAnimation(this);

    public void PlayIdleAnimation(int index) => listItemViews[index].PlayIdleAnimation();

    public void PlayMiniMokuTravelerCelebrateAnimation(int index) => listItemViews[index].PlayMiniMokuTravelerCelebrateAnimation();

    public void PlayMissAnimation(int index) => listItemViews[index].PlayMissAnimation(this);

    public void PlayMissedIdleAnimation(int index) => listItemViews[index].PlayMissedIdleAnimation(this);

    public Transform? TryGetMiniMokuParentTransform(int index) => listItemViews[index].TryGetMiniMokuParentTransform();

    protected void ShowPrizes(IDripOffer dripOffer) => BaseController.Init(dripOffer);
}

public interface IDripOfferRewardsViewsController
{
    void Init(IDripOffer dripOffer);
}

/// <summary>Shows each prize as the player last saw it: taken, still to come, or lost.</summary>
public class DripOfferRewardsViewsController(IDripOfferManager dripOfferManager, IDripOfferRewardsViewsView_ForController view)
    : IDripOfferRewardsViewsController
{
    /// <summary>
    /// A field, so that derived controllers can reach the manager; inside the methods this name
    /// means the field and not the constructor parameter.
    /// </summary>
    protected readonly IDripOfferManager dripOfferManager = dripOfferManager;
    protected IDripOffer? dripOffer;

    public void Init(IDripOffer dripOffer)
    {
        // Stored before the count check, so a derived controller still finds the offer when the
        // prizes do not fit.
        this.dripOffer = dripOffer;
        var prizes = dripOffer.MilestoneConfigsCount;
        // Too many prizes hide the panel rather than show a row cut short. Too few are fine, as
        // the loop below hides the spare items.
        if (view.ListItemViewsCount < prizes)
        {
            HideFor($"{view.GetType().Name} - Tried to show drip offer announcement but dripOfferRewardsCount > listItemViewsCount! "
                + "dripOfferRewardsCount = [info1], listItemViewsCount = [info2]", prizes, view.ListItemViewsCount);
            return;
        }
        for (var index = 0; index < view.ListItemViewsCount; index++)
            if (index < prizes)
                ShowPrize(index, prizes);
            else
                view.SetListItemVisibility(index, false);
    }

    /// <summary>
    /// The complaint refers to its values as [info1], [info2] and [info3], in the order of the
    /// parameters.
    /// </summary>
    protected void HideFor(string complaint, int info1, int info2, string? info3 = null)
    {
        dripOfferManager.HideAnnouncementPanelView();
        HOKU.Error(complaint, HOKU.Topic.DRIP_OFFER, $"{info1}", $"{info2}", info3);
    }

    private void ShowPrize(int index, int prizes)
    {
        // Lost prizes lie at the end of the row. With 7 prizes, 2 seen and the first lost at 5,
        // items 0 and 1 are collected, 2 to 4 idle with 2 marked as next, and 5 and 6 missed.
        var (seen, firstLost) = (dripOfferManager.GetCollectedPrizesSeenCount(), dripOfferManager.GetFirstMissedPrizeSeenIndex(dripOffer!));
        // Only the index equal to the seen count can be next, so at most one item gets the border
        // and the traveler; none does if that prize is lost or the offer is ready to be dismissed.
        var isNext = index == seen && index < firstLost && !dripOfferManager.IsReadyToDismiss(dripOffer!);
        view.SetListItemVisibility(index, true);
        view.SetBorderHighlightVisibility(index, isNext);
        view.SetMiniMokuTravelerVisibility(index, isNext);
        view.InitListItemView(dripOffer!.TryGetMilestoneConfig(index)!.RewardId, RewardMaterialSetting.Normal, index, prizes);
        // Tested first, so an index that is both lost and below the seen count shows as missed.
        if (index >= firstLost)
            view.PlayMissedIdleAnimation(index);
        else if (index < seen)
            view.PlayCollectedIdleAnimation(index);
        else
            view.PlayIdleAnimation(index);
    }
}
