/*
 * Gives the end of the round to the player: an exit button and the back button let him leave, and
 * an extra card may offer coins for watching a video. The round itself runs in the base class, and
 * the overrides here add the dog's run, the win effects and the closing stage. adCTAState ties the
 * offer together, since the touch handler, the video's callback and the close button all go by it.
 * A factory at the end picks the game instance and reports the configured version.
 */
using System.Collections;

/// <summary>The newer game: the purse shows at the top, the dog celebrates, and the player leaves when he likes.</summary>
public class ZuvsTreasureGameV2 : ZuvsTreasureGameBase
{
    private const float JUMP_TIME = 1.5f;
    private const float CELEBRATION_TIME = 1.5f;
    private const string Video = "catchzuv";

    public Animator? TopBarAnimator;
    public GameObject? ExitButton;
    public GameObject? CoinBalance;

    /// <summary>Goods fly here.</summary>
    public InventoryBagView? Inventory;
    public GameObject? ItemRewardFxPrefab;

    /// <summary>One more card, for a film.</summary>
    public ZuvsTreasureCard? RewardVideoCard;

    /// <summary>
    /// Where the dog stood before his first run. RunIn moves the locator, so the spot is kept once
    /// and used again as the goal of later runs.
    /// </summary>
    private Vector3? _originalPos;
    private AdCTAState adCTAState;

    /// <summary>
    /// Shown means the offer is open and can be touched. Clicked means the video has been asked
    /// for, and it goes back to Shown if that pays nothing.
    /// </summary>
    private enum AdCTAState
    {
        None = 0,
        Shown = 1,
        Clicked = 2,
    }

    public static IZuvsTreasureGame? Inst => Sole<ZuvsTreasureGameV2>.Inst;

    public void OnClickCloseButton()
    {
        AnimatorHelper.PlayAnimation(TopBarAnimator, "ZuvsTreasureGame_topBar_exit");
        // Once the state has left Playing, the rest is skipped, so a further press doesn't start
        // the exit sequence again.
        if (gameState != ZuvsTreasureGameState.Playing)
            return;
        // Both ways out and the video card are shut before the exit runs, so none of them can act
        // during it.
        BackButton.StopListening();
        BackButton.Pause();
        ExitButton.OrNull()?.SetActive(false);
        InputMgr.Inst.onTouchBegin.Unsubscribe(TouchVideoCard);
        RewardVideoCard.OrNull()?.GameObject.SetActive(false);
        UpdateMgr.Inst.StartSequence(GameObject, ExitGame());
        // Only an offer that is still open is reported as expired. One that was clicked and paid
        // is not.
        if (adCTAState == AdCTAState.Shown)
            AdRewardVideoController.Inst.BrontalAdsShowRewardedOpportunityExpired(Video);
    }

    protected override void OnCreated() => Sole<ZuvsTreasureGameV2>.Claim(this);

    protected override void OnDestroyed() => Sole<ZuvsTreasureGameV2>.Leave(this);

    protected override IEnumerator DoZuvIntro()
    {
        ExitButton.OrNull()?.SetActive(false);
        var end = _originalPos ??= zuvLocator.OrNull()?.Transform.LocalPosition ?? Vector3.zero;
        // He starts five units along x from his place and runs back to it. Without a locator RunIn
        // ends at once.
        return RunIn(end + new Vector3(5, 0, 0), end);
    }

    protected override bool ShouldWaitForUserToExitGame() => true;

    protected override void OnCardsRevealed()
    {
        AnimatorHelper.PlayAnimation(TopBarAnimator, "ZuvsTreasureGame_topBar_show");
        UpdateMgr.Inst.StartSequence(GameObject, DoCelebrate());
    }

    protected override void OnGameEnding()
    {
        ExitButton.OrNull()?.SetActive(true);
        // From here the back button does the same as the exit button. The handler is set before
        // the guard resumes.
        BackButton.Listen(OnClickCloseButton);
        BackButton.Resume();
        // Reset before the early return, so a round without an offer can't inherit Shown from the
        // one before.
        adCTAState = AdCTAState.None;
        if (!RewardVideoCard.Exists() || !AdRewardVideoController.Inst.CanShowAdCTAFor(AdVideo.GamePlacement.CATCHZUV, true))
            return;
        RewardVideoCard.ResetCard();
        RewardVideoCard.GameObject.SetActive(true);
        RewardVideoCard.PlayFaceDownIntro2();
        InputMgr.Inst.onTouchBegin.Subscribe(TouchVideoCard, SubscriptionPriority.Normal, "");
        adCTAState = AdCTAState.Shown;
        AdRewardVideoController.Inst.BrontalAdsDisplayRewardedButtonShown(Video);
    }

    protected override void ShowWinItemFx(ZuvsTreasureCard card)
    {
        // The picture is put on the prefab itself before the bag gets it, so it has to be set anew
        // for each card. The prefab, its image, the card's image and the bag must all be present.
        ItemRewardFxPrefab!.GetComponent<Image>()!.Sprite = card.DynamicVisualCfgImage!.Sprite;
        Inventory!.PlayRewardFlyFx(Services.Of<IZuvsTreasureCardToInventoryItemConverter>().Convert(card), ItemRewardFxPrefab, card.Transform.Position);
    }

    /// <summary>
    /// The card runs the flight itself towards the coin balance; the amount and the position aren't
    /// used here.
    /// </summary>
    protected override void ShowWinTokensFx(ZuvsTreasureCard card, long tokensWon, Vector3 position) => card.TriggerTokenFlyOver(CoinBalance.OrNull()?.Transform);

    private bool TouchVideoCard(TouchRef touch)
    {
        // After a click the state is no longer Shown, so a second touch can't ask for another
        // video meanwhile.
        if (adCTAState != AdCTAState.Shown || !RewardVideoCard!.DidTouchHitCard(touch))
            return false;
        OnClickRewardVideoCard();
        return true;
    }

    /// <summary>The film pays by itself. Who doesn't see it to its end may try again.</summary>
    private void OnClickRewardVideoCard()
    {
        adCTAState = AdCTAState.Clicked;
        AdRewardVideoController.Inst.ShowRewardVideoFor(AdVideo.GamePlacement.CATCHZUV, amount =>
        {
            // The answer comes after the video, when the card may already be gone.
            if (!RewardVideoCard.Exists())
                return;
            // Zero or less means nothing was earned. The touch handler is still subscribed, so
            // setting Shown is enough to open the offer again.
            if (amount <= 0)
            {
                adCTAState = AdCTAState.Shown;
                return;
            }
            RewardVideoCard.FlipToFaceUp();
            // The amount is shown with a multiplier of 1, so the island's coin multiplier isn't
            // applied to it.
            RewardVideoCard.SetupTreasureCard(new ZuvsTreasureCard.ZuvsTreasureCardReward(ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType.Coins, amount, 0), true, 1);
            ShowWinTokensFx(RewardVideoCard, amount, RewardVideoCard.Transform.Position);
        });
    }

    private IEnumerator DoCelebrate()
    {
        zuvAnimPlayer.OrNull()?.BlendTo("jumpVertically");
        yield return JUMP_TIME;
        zuvAnimPlayer.OrNull()?.BlendTo("celebrationLoginStreak");
        yield return CELEBRATION_TIME;
        zuvAnimPlayer.OrNull()?.BlendTo("idleLoginStreak");
    }
}

public interface IZuvsTreasureGameFactory
{
    IZuvsTreasureGame? GetGameInstance();
}

public sealed class ZuvsTreasureGameFactory(IZuvsTreasureAnalytics analytics, IBarrierService barrier) : IZuvsTreasureGameFactory
{
    public IZuvsTreasureGame? GetGameInstance()
    {
        // Before the barrier neither the configuration is read nor an event sent; the caller gets
        // the other game's instance, which may be null.
        if (!barrier.AfterBarrier)
        {
            HOKU.Error("ZuvsTreasureGameFactory.Get() before after barrier!", HOKU.Topic.ZUVS_TREASURE);
            return ZuvsTreasureGame.Inst;
        }
        var version = ZuvsTreasureConfig.Inst.WinSequenceVersion;
        // Each call past the barrier sends this event, so asking for the instance has a side
        // effect.
        analytics.SendZuvWinSequenceEvent(version);
        // Other versions are logged but still get the newer game.
        if (version != 2)
            HOKU.Error("ZuvsTreasureGameFactory.Get() unhandled version = {info1}", HOKU.Topic.ZUVS_TREASURE, $"{version}");
        return ZuvsTreasureGameV2.Inst;
    }
}
