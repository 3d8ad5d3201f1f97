using System.Collections;

/// <summary>The end of a league week: coins count up, the chest of the league drops, and its cards fly out one by one.</summary>
[CanUnloadPrefabInstance]
public class LeaderboardV2EndShowUIController : UIBaseController
{
    private const float BetweenCards = 0.49f;

    public Label? totalCoinText;
    public Transform? coinImgTrans;
    public GameObject? coinBurst;
    public GameObject? smokeGround;
    public LeaderboardV2ResultUIController? resultPanel;
    public Chest[] chests = [];
    public GameObject? continueBtn;
    public Transform? ctrlPoint1;
    public Transform? ctrlPoint2;
    public Transform? cardStartPos;
    public Sprite? coinPile;
    public Sprite? coinBag;
    public Sprite? coinChest;
    public Transform[] TreasureListItems = [];
    public Transform? cardRewardPool;
    public GameObject? cardReward;
    public string coinBurstSFX = "";

    private readonly ContextSwitcher contextSwitch = new();
    private BezierPathController? bezierCurve;
    private Animator? curChest;
    private GiftBoxType chestType;
    private List<RewardShowCfg> rewardCfgList = [];
    private (string? From, string To) change;

    public static LeaderboardV2EndShowUIController? Inst => Sole<LeaderboardV2EndShowUIController>.Inst;

    public static bool IsShowing => Inst is { panel.ActiveInHierarchy: true };

    protected override string BackButtonContext => "Leaderboardv2EndShow";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    public static void LoadAndCall(Action<LeaderboardV2EndShowUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<LeaderboardV2EndShowUIController>.Use(action, callOnFailure, activityIndicator);

    /// <param name="rewardCfgList_">What the chest held; the player has it already.</param>
    /// <param name="leagues">That of the week, and the one that followed. By now another may have come.</param>
    public void Initialize(long prevCoin, long coinReward, List<RewardShowCfg>? rewardCfgList_, GiftBoxType chestType_, long rank, long score, (string? From, string To) leagues)
    {
        (chestType, rewardCfgList, change) = (chestType_, rewardCfgList_ ?? [], leagues);
        totalCoinText!.Text = prevCoin.Grouped();
        resultPanel!.Initialize(score, rank, prevCoin, coinReward, leagues.From);
        Show();
    }

    /// <summary>Wired to the button; the back button does the same, once one can go on. Where the leagues are unknown, there is nothing more to tell.</summary>
    public void OnClickContinue()
    {
        continueBtn!.SetActive(false);
        RemoveEventForBackButton();
        LeaderboardV2PromotionUIController.LoadAndCall(popup =>
        {
            if (popup?.Initialize(change.From, change.To) != true)
                Hide();
        }, true, true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<LeaderboardV2EndShowUIController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        bezierCurve = GetComponent<BezierPathController>();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<LeaderboardV2EndShowUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        PauseBackButton();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        contextSwitch.HideAndSaveContext();
        curChest = Array.Find(chests, one => one.kind == chestType)?.chest;
        UpdateMgr.Inst.StartSequence(GameObject, Present());
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        RemoveEventForBackButton();
        contextSwitch.ReturnToContext();
    }

    private IEnumerator Present()
    {
        // However the show ends, the player can go on.
        yield return new RunAfterCurrentCoroutine(_ => LetContinue());
        yield return Haste.UntilEnd();
        yield return 1f;
        coinBurst.OrNull()?.SetActive(true);
        Jukebox.InstNoCreate?.PlaySFX(coinBurstSFX);
        yield return 0.5f;
        resultPanel!.AnimateTotalCoins();
        yield return 0.2f;
        resultPanel.AnimateRedStars();
        yield return curChest.Exists() ? 0.5f : 1f;
        if (curChest.Exists())
        {
            curChest.GameObject.SetActive(true);
            curChest.Play("Show");
            yield return 0.1f;
            smokeGround.OrNull()?.SetActive(true);
            yield return 1f;
        }
        PanelAnimator!.Play("Hide_result");
        foreach (var slot in TreasureListItems.Take(rewardCfgList.Count))
            slot.GameObject.SetActive(true);
        yield return 0.5f;
        while (curChest.Exists() && AnimatorHelper.IsAnimationStatePlaying(curChest, "Show"))
            yield return null;
        foreach (var (reward, slot) in rewardCfgList.Zip(TreasureListItems))
        {
            ReleaseCard(reward, slot);
            yield return BetweenCards;
        }
        curChest.OrNull()?.Play("Idle");
    }

    private void LetContinue()
    {
        if (!this.Exists())
            return;
        continueBtn!.SetActive(true);
        AddEventForBackButton(OnClickContinue);
        ResumeBackButton();
    }

    private void ReleaseCard(RewardShowCfg reward, Transform slot)
    {
        var card = Instantiate(cardReward!, cardRewardPool!).GetComponent<GiftCardController>()!;
        card.Transform.LocalScale = Vector3.one;
        card.SetupGiftCard(reward, (int)reward.amnt, (coinPile, coinBag, coinChest), slot, coinImgTrans, totalCoinText, RewardClaimCenterWrapper.RewardSource.none);
        UpdateMgr.Inst.StartSequence(GameObject, MoveCard(card.Transform, slot));
        curChest.OrNull()?.Play("ReleaseCard");
    }

    private IEnumerator MoveCard(Transform card, Transform slot)
    {
        yield return bezierCurve!.Move(card, cardStartPos!, ctrlPoint1!.Position, ctrlPoint2!.Position, slot, bezierCurve.speed1, bezierCurve.factor1, null, null, 1);
        card.SetParent(slot, false);
        (card.LocalPosition, card.LocalScale) = (Vector3.zero, Vector3.one);
    }

    /// <summary>How a kind of gift box looks here.</summary>
    [Serializable]
    public class Chest
    {
        public GiftBoxType kind;
        public Animator? chest;
    }
}
