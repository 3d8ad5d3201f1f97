/*
 * Shows a chain on its hub card: background and boards, one badge per event, and the buttons to
 * collect or dismiss. The controller calls InitEventImageUrls first, which gives the badges their
 * seed image, and then reports finished events, whose badges are set directly or bloom in a timed
 * sequence. While the latest of these sequences runs, IsCelebrating is true. Clicks on the dismiss
 * button go back to the controller through OnDismissClickEvent.
 */
using System.Collections;
using static ChainedEventsCardController;

public interface IChainedEventsCardView : IHubOptInCardView
{
    void InitEventImageUrls(IChainedEventV2Config eventConfig);

    void TurnOffAllButtons();

    void TurnOnCollectButton();

    void TurnOnDismissButton();

    /// <summary>The chain has ended, also well.</summary>
    void ShowEventFailureView(ITextWrapper textWrapper, EventEndState eventEndState);

    void SetBadgeImageForEvent(IChainedEventV2Config eventConfig, int badgeIndex, bool completed);

    void TransitionCollectionBadgeFromSeedToCollectedImage(IChainedEventV2Config eventConfig, int badgeIndex);

    IChainedEventsProgressionView ProgressionView { get; }

    IChainedEventsRewardView RewardView { get; }

    /// <summary>
    /// The controller listens only after a chain has ended, and until the first click.
    /// </summary>
    event Action? OnDismissClickEvent;
}

/// <summary>The card of a chain: its board, its chests, and a badge for each event, which blooms when that is done.</summary>
public class ChainedEventsCardView : HubOptInCardView, IChainedEventsCardView
{
    /// <summary>
    /// The three pauses time the bloom: 0.5 before centring, 0.25 before the animation, 0.8 until
    /// the image is swapped and 0.5 to linger, 2.05 in all.
    /// </summary>
    private const float CARD_CENTER_PAUSE = 0.5f;
    private const float BADGE_ANIM_INIT_PAUSE = 0.25f;
    private const float BADGE_IMAGE_SWAP_PAUSE = 0.8f;
    private const string FLOWER_BLOOM_ANIM = "Chained_events_flower_bloom";
    private const string EVENT_FAILURE_KEY = "chained_events_failure";
    private const string EVENT_COMPLETION_KEY = "chained_events_complete";
    private const string EVENT_PARTIALLY_COMPLETE_KEY = "chained_events_partially_complete";

    public ChainedEventsProgressionView? progressionView;
    public ChainedEventsRewardView? rewardView;
    public UrlToUIImage? progressImg;
    public UrlToUIImage? board5Img;

    /// <summary>
    /// May be missing on a card, so it is reached only through OrNull, and its image is then
    /// skipped.
    /// </summary>
    [OptionalReference]
    public UrlToUIImage? board7Img;

    [OptionalReference]
    public UrlToUIImage? badgeIconImg;
    /// <summary>
    /// Ordered like the events of the chain: the badge at index 2 belongs to the third event.
    /// </summary>
    public CollectionBadge[] collectionBadges = [];
    public Label? subTitleText;

    /// <summary>
    /// Holds the sequence started last; an earlier one that still runs is no longer tracked.
    /// </summary>
    private CoroutineHandle? blooming;

    public event Action? OnDismissClickEvent;

    /// <summary>
    /// The pattern also covers null, so a card that has never bloomed is not celebrating.
    /// </summary>
    public override bool IsCelebrating => blooming is { IsDone: false };

    public IChainedEventsProgressionView ProgressionView => progressionView!;

    public IChainedEventsRewardView RewardView => rewardView!;

    public void InitEventImageUrls(IChainedEventV2Config eventConfig)
    {
        progressImg!.DownloadImage(eventConfig.BackgroundImageUrl);
        badgeIconImg.OrNull()?.DownloadImage(eventConfig.BadgeIconImageUrl);
        // Stops at the shorter of the two arrays, so a config with 7 images on a card with 5
        // badges fills 5. An empty URL marks a place without a badge image and leaves it alone.
        // Even completed events start with the seed image here; the progress update that follows
        // replaces it.
        for (var i = 0; i < Math.Min(eventConfig.CollectionBadgeImageUrls.Length, collectionBadges.Length); i++)
            if (eventConfig.CollectionBadgeImageUrls[i] != "")
                collectionBadges[i].badgeImg!.DownloadImage(eventConfig.CollectionBadgeSeedImageUrl);
        if (eventConfig.BackgroundSlot5ImageUrl != "")
            board5Img!.DownloadImage(eventConfig.BackgroundSlot5ImageUrl);
        if (eventConfig.BackgroundSlot7ImageUrl != "")
            board7Img.OrNull()?.DownloadImage(eventConfig.BackgroundSlot7ImageUrl);
    }

    public void TurnOffAllButtons()
    {
        SetDismissButtonVisibility(false);
        SetCollectButtonVisibility(false);
        SetGoButtonVisibility(false);
    }

    public void TurnOnCollectButton() => SetCollectButtonVisibility(true);

    public void TurnOnDismissButton() => SetDismissButtonVisibility(true);

    public void OnDismissEventClick() => OnDismissClickEvent?.Invoke();

    /// <summary>
    /// Serves all ends of a chain, the good ones too. The buttons are cleared first, so that a
    /// collect button left on cannot stand beside the dismiss button.
    /// </summary>
    public void ShowEventFailureView(ITextWrapper textWrapper, EventEndState eventEndState)
    {
        TurnOffAllButtons();
        TurnOnDismissButton();
        subTitleText!.Text = textWrapper.TranslateIfContains(eventEndState switch
        {
            EventEndState.COMPLETE => EVENT_COMPLETION_KEY,
            EventEndState.PARTIAL_COMPLETE => EVENT_PARTIALLY_COMPLETE_KEY,
            _ => EVENT_FAILURE_KEY,
        }, []);
    }

    /// <summary>
    /// A completed event shows the image of its own place, while unfinished and failed ones share
    /// the seed image. An index beyond the card's badges is logged and changes nothing.
    /// </summary>
    public void SetBadgeImageForEvent(IChainedEventV2Config eventConfig, int badgeIndex, bool completed)
    {
        if (HasBadge(badgeIndex, "SetCompletedBadgeImageForEvent"))
            collectionBadges[badgeIndex].badgeImg!.DownloadImage(completed ? eventConfig.CollectionBadgeImageUrls[badgeIndex] : eventConfig.CollectionBadgeSeedImageUrl);
    }

    /// <summary>
    /// Returns as soon as the sequence is started; the image changes later. The handle is kept for
    /// IsCelebrating.
    /// </summary>
    public void TransitionCollectionBadgeFromSeedToCollectedImage(IChainedEventV2Config eventConfig, int badgeIndex) =>
        blooming = UpdateMgr.Inst.StartSequence(GameObject, DoTransitionCollectionBadgeFromSeedToCollectedImage(eventConfig, badgeIndex));

    private IEnumerator DoTransitionCollectionBadgeFromSeedToCollectedImage(IChainedEventV2Config eventConfig, int badgeIndex)
    {
        if (!HasBadge(badgeIndex, "DoTransitionCollectionBadgeFromSeedToCollectedImage"))
            yield break;
        // The card is centred before the animation plays, so that the player sees it. The image is
        // swapped only after the animation has run for a while, and the final pause keeps
        // IsCelebrating true a little longer.
        yield return CARD_CENTER_PAUSE;
        CenterOnCard();
        yield return BADGE_ANIM_INIT_PAUSE;
        collectionBadges[badgeIndex].badgeAnim!.Play(FLOWER_BLOOM_ANIM);
        yield return BADGE_IMAGE_SWAP_PAUSE;
        collectionBadges[badgeIndex].badgeImg!.DownloadImage(eventConfig.CollectionBadgeImageUrls[badgeIndex]);
        yield return CARD_CENTER_PAUSE;
    }

    /// <summary>
    /// Checks the upper bound only, so callers must pass an index that is not negative. The
    /// caller's name is used for the log alone.
    /// </summary>
    private bool HasBadge(int index, string caller)
    {
        if (index < collectionBadges.Length)
            return true;
        HOKU.Error($" ChainedEventsCardView => {caller} => out of bounds index for badge collection state, with badge index, collectionBadges count",
            HOKU.Topic.CHAINED_EVENT, $"{index}, {collectionBadges.Length}");
        return false;
    }

    public sealed class CollectionBadge
    {
        public GameObject? badgeObj;
        public UrlToUIImage? badgeImg;
        public Animator? badgeAnim;
    }
}
