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

    [OptionalReference]
    public InventoryBagView? Inventory;

    [OptionalReference]
    public GameObject? ItemRewardFxPrefab;

    [OptionalReference]
    public ZuvsTreasureCard? RewardVideoCard;

    private Vector3? _originalPos;
    private AdCTAState adCTAState;

    private enum AdCTAState
    {
        None = 0,
        Shown = 1,
        Clicked = 2,
    }

    public static IZuvsTreasureGame? Inst { get; protected set; }

    public void OnClickCloseButton()
    {
        AnimatorHelper.PlayAnimation(TopBarAnimator, "ZuvsTreasureGame_topBar_exit");
        if (gameState != ZuvsTreasureGameState.Playing)
            return;
        ExitButton.OrNull()?.SetActive(false);
        RewardVideoCard.OrNull()?.GameObject.SetActive(false);
        UpdateMgr.Inst.StartSequence(GameObject, ExitGame());
        if (adCTAState == AdCTAState.Shown)
            AdRewardVideoController.Inst.BrontalAdsShowRewardedOpportunityExpired(Video);
    }

    protected override void OnCreated()
    {
        if (Inst != null)
        {
            Log.Warning("There is already an instance of ZuvsTreasureGameV2!", this);
            return;
        }
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Inst, this))
            Inst = null;
    }

    protected override IEnumerator DoZuvIntro()
    {
        ExitButton.OrNull()?.SetActive(false);
        var end = _originalPos ??= zuvLocator.OrNull()?.Transform.LocalPosition ?? Vector3.zero;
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
        adCTAState = AdCTAState.None;
        if (!RewardVideoCard.Exists() || !AdRewardVideoController.Inst.CanShowAdCTAFor(AdVideo.GamePlacement.CATCHZUV, true))
            return;
        RewardVideoCard.GameObject.SetActive(true);
        RewardVideoCard.PlayFaceDownIntro2();
        adCTAState = AdCTAState.Shown;
        AdRewardVideoController.Inst.BrontalAdsDisplayRewardedButtonShown(Video);
    }

    protected override void ShowWinItemFx(ZuvsTreasureCard card) => Inventory.OrNull()?.PlayRewardFlyFx(
        Services.Of<IZuvsTreasureCardToInventoryItemConverter>().Convert(card), ItemRewardFxPrefab, card.Transform.Position);

    protected override void ShowWinTokensFx(ZuvsTreasureCard card, long tokensWon, Vector3 position) => card.TriggerTokenFlyOver(CoinBalance.OrNull()?.Transform);

    private IEnumerator DoCelebrate()
    {
        zuvAnimPlayer.OrNull()?.BlendTo("jumpVertically");
        yield return JUMP_TIME;
        zuvAnimPlayer.OrNull()?.BlendTo("celebrationLoginStreak");
        yield return CELEBRATION_TIME;
        zuvAnimPlayer.OrNull()?.BlendTo("idleLoginStreak");
    }
}

[GameService]
public interface IZuvsTreasureGameFactory
{
    IZuvsTreasureGame? GetGameInstance();
}

public sealed class ZuvsTreasureGameFactory(IZuvsTreasureAnalytics analytics) : IZuvsTreasureGameFactory
{
    public IZuvsTreasureGame? GetGameInstance()
    {
        var version = ZuvsTreasureConfig.Inst.WinSequenceVersion;
        analytics.SendZuvWinSequenceEvent(version);
        if (version != 2)
            HOKU.Error("ZuvsTreasureGameFactory.Get() unhandled version = {info1}", HOKU.Topic.ZUVS_TREASURE, $"{version}");
        return ZuvsTreasureGameV2.Inst;
    }
}
