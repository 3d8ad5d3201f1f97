/// <summary>
/// Shows one parcel of the strip: its background, its rewards and the button below it. Each view is
/// used again for later parcels, so the setters have to overwrite what the last parcel left.
/// InitNodeButtonView must come before SetOfferInfo, because the button builds its controller from
/// the stored offer. Calls about lock and price go on to the button view, while backgrounds,
/// rewards and particles are handled here.
/// </summary>
public interface IEndlessOfferAnnouncementNodeView
{
    void InitNodeButtonView(IEndlessOffer endlessOffer, IEndlessOfferAnnouncementPanelView announcementPanelView);

    void SetBackground(bool isGolden, bool isTall);

    void SetButtonVisibility(bool isVis);

    void SetButtonEnabledIfUnlocked();

    void SetButtonLockVisibility(bool isVis);

    void SetOfferInfo(string specialOfferGroupId, string rewardId);

    void SetRewardParticlesVisibility(bool isVis);

    void SetRewards(List<IRewardItem> rewards, string announcementId, bool isTall, bool isFxVis);
}

/// <summary>One parcel on the rope. It has a tall and a short shape, but the rope's parcels are all tall.</summary>
public class EndlessOfferAnnouncementNodeView : Component, IEndlessOfferAnnouncementNodeView
{
    [OptionalReference]
    public GameObject? bgGoldenShort;
    public GameObject? bgGoldenTall;

    [OptionalReference]
    public GameObject? bgNormalShort;
    public GameObject? bgNormalTall;

    [OptionalReference]
    public OfferRewardUpdateView? offerRewardUpdateViewShort;
    public OfferRewardUpdateView? offerRewardUpdateViewTall;

    /// <summary>Where the button stands in each shape.</summary>
    [OptionalReference]
    public Transform? shortBgButtonLocation;
    public Transform? tallBgButtonLocation;
    public EndlessOfferAnnouncementNodeButtonView? nodeButtonView;

    public void InitNodeButtonView(IEndlessOffer endlessOffer, IEndlessOfferAnnouncementPanelView announcementPanelView) =>
        nodeButtonView!.Init(endlessOffer, announcementPanelView);

    /// <summary>
    /// Just one of the four pictures is meant by each call: golden and tall turns on bgGoldenTall
    /// alone. OrNull passes over a picture that isn't assigned.
    /// </summary>
    public void SetBackground(bool isGolden, bool isTall)
    {
        bgGoldenShort.OrNull()?.SetActive(isGolden && !isTall);
        bgGoldenTall.OrNull()?.SetActive(isGolden && isTall);
        bgNormalShort.OrNull()?.SetActive(!isGolden && !isTall);
        bgNormalTall.OrNull()?.SetActive(!isGolden && isTall);
    }

    public void SetButtonVisibility(bool isVis) => nodeButtonView!.GameObject.SetActive(isVis);

    public void SetButtonEnabledIfUnlocked()
    {
        // A node whose parcel was taken has its button hidden, so it is shown again before its
        // state is set.
        SetButtonVisibility(true);
        nodeButtonView!.SetButtonEnabledIfUnlocked();
    }

    public void SetButtonLockVisibility(bool isVis)
    {
        SetButtonVisibility(true);
        nodeButtonView!.SetLockVisibility(isVis);
    }

    public void SetOfferInfo(string specialOfferGroupId, string rewardId) => nodeButtonView!.SetOfferInfo(specialOfferGroupId, rewardId);

    public void SetRewardParticlesVisibility(bool isVis) => offerRewardUpdateViewTall!.UpdateRewardParticles(isVis);

    public void SetRewards(List<IRewardItem> rewards, string announcementId, bool isTall, bool isFxVis)
    {
        offerRewardUpdateViewTall!.GameObject.SetActive(isTall);
        offerRewardUpdateViewShort.OrNull()?.GameObject.SetActive(!isTall);
        var shown = isTall ? offerRewardUpdateViewTall : offerRewardUpdateViewShort!;
        // Cleared first, because the same view is filled again for later parcels.
        shown.ClearContent();
        shown.Init(rewards, announcementId);
        SetRewardParticlesVisibility(isFxVis);
        // The false keeps the button's local values instead of its world position, and the zero on
        // the next line puts it right on the marker.
        nodeButtonView!.Transform.SetParent(isTall ? tallBgButtonLocation : shortBgButtonLocation, false);
        nodeButtonView.Transform.LocalPosition = Vector3.zero;
    }
}
