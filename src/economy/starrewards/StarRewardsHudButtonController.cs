/// <summary>The star chest of the home screen: gold stars fill it, and a touch opens it when it is full.</summary>
public partial class StarRewardsHudButtonController : UIBaseController
{
    public const string STAR_REWARDS_FTUE_PLAYERPREFS_KEY = "star-rewards-ftue";

    private const string Missing = "No star rewards cfg found, but starRewardFeatureEnabled is TRUE...";

    public Animator? buttonAnimator;

    /// <summary>Carries what is touched.</summary>
    public GameObject? highlightGO;
    public GameObject? progressGroupContainer_v2;
    public GameObject? unlockGroupContainer_v2;
    public GameObject? chestContainer_v2;
    public ProgressMeterController? progressMeterController_v2;
    public Image? chestImage_v2;
    public GameObject? specialEffect;
    public Image? background;
    public Color specialEffectColor = Color.white;
    public BetterButton? hudButton;

    private Color defaultBackgroundColor;
    private BetterButton? betterBtn;
    private IFtueDataMgr? ftueDataMgr;
    private bool listeningForLiveOps;

    public static StarRewardsHudButtonController? Inst => Sole<StarRewardsHudButtonController>.Inst;

    /// <summary>Won stars wait for their flight.</summary>
    public static bool ShouldPlayRewardAnim { get; set; } = true;

    public bool IsShowing => panel.Exists() && panel.ActiveSelf;

    protected override bool TrackUIScreenAnalytics => false;

    private static StarRewardsDBCfg? Config => StarRewardsDBCfg.Inst;

    private static StarBonusStatsSyncData Stars => StarBonusStatsSyncData.Inst;

    /// <summary>Comes again by itself if the configuration isn't there yet.</summary>
    public void TryShow()
    {
        if (Config is { SetByLiveOps: true })
        {
            if (Lorvane.Inst is { isInGame: false } && Config.IsFeatureEnabledAndReadyToUse())
                WaitShow();
        }
        else if (!listeningForLiveOps && Config != null)
        {
            listeningForLiveOps = true;
            Config.WireupLiveOpsReadyListener(LateLiveOpsTryShowAgain, true);
        }
    }

    public override CoroutineHandle? WaitShow()
    {
        if (Config?.StarRewardsFeatureUIEnabled() == true)
            return base.WaitShow();
        Hide();
        return null;
    }

    public override void Hide()
    {
        FtueDialogUIView.Inst.OrNull()?.Hide();
        if (IsShowing && ShouldPlayRewardAnim)
            DropStars();
        base.Hide();
    }

    public void ShowFTUE()
    {
        if ((Config?.ftueVersion ?? 1) == 1)
        {
            if (ftueDataMgr?.ConsructFtueFlowByFtueName("STAR_REWARDS") is { } flow)
                FtueDialogUIView.LoadAndCall(dialog => dialog.OrNull()?.Show(flow), callOnFailure: false, activityIndicator: true);
        }
        else
        {
            var isEvent = Config!.GetCurrentStarReward(false)?.starRewardsVisualType == StarRewardsVisualType.SPECIAL_EVENT;
            BottomHudFtueUIController.LoadAndCall(view => view.OrNull()?.InitializeFtueAndShow(
                isEvent ? FtueType.FTUE_STAR_BONUS_BASH : FtueType.FTUE_STAR_BONUS, true, null), true, true);
        }
        Services.Of<IOwnPrefsService>().SetInt(STAR_REWARDS_FTUE_PLAYERPREFS_KEY, 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<StarRewardsHudButtonController>.Claim(this))
            return;
        StarBonusStatsSyncData.OnGoldStarCountUpdated += GoldStarCountUpdated;
        ClubsOperationManager.Inst.onClubPerksSynced += OnClubPerksSynced;
        defaultBackgroundColor = background.OrNull()?.Color ?? Color.white;
        betterBtn = highlightGO.OrNull()?.GetComponent<BetterButton>();
        ftueDataMgr = Locator.Inst.GetService<IFtueDataMgr>();
    }

    protected override void OnFirstStep() => progressMeterController_v2.OrNull()?.progressBarTime = flyDelayTime;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StarBonusStatsSyncData.OnGoldStarCountUpdated -= GoldStarCountUpdated;
        ClubsOperationManager.Inst.onClubPerksSynced -= OnClubPerksSynced;
        if (listeningForLiveOps)
            Config?.WireupLiveOpsReadyListener(LateLiveOpsTryShowAgain, false);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        RefreshAll();
    }

    private void OnClubPerksSynced(ClubPerksModel? perks) => RefreshAll();

    private void LateLiveOpsTryShowAgain()
    {
        listeningForLiveOps = false;
        Config?.WireupLiveOpsReadyListener(LateLiveOpsTryShowAgain, false);
        TryShow();
    }

    private void RefreshAll() => RefreshUI(true, true);

    /// <param name="useDelta">Shows the chest as it was before the stars that still have to fly.</param>
    private void RefreshUI(bool updateProgress, bool useDelta)
    {
        if (!Services.Of<IBarrierService>().AfterBarrier || Config is not { starRewardFeatureEnabled: true } config)
            return;
        if (config.GetCurrentStarReward(true) is not { } reward)
        {
            HideIfShowing();
            return;
        }
        if (config.IsSpecialEventActive())
            Stars.bashEventData.ResetDataForNonMatchingEvent(Services.Of<IStarRewardsSpecialEventConfig>().GetEventId());
        var count = Stars.GoldStarCount - (useDelta && !bounce ? goldStarDeltaCount : 0);
        var isFull = count >= reward.targetStarCount;
        chestContainer_v2.OrNull()?.SetActive(true);
        unlockGroupContainer_v2.OrNull()?.SetActive(isFull);
        progressGroupContainer_v2.OrNull()?.SetActive(!isFull);
        if (updateProgress)
            progressMeterController_v2.OrNull()?.SetProgressAndText(count, reward.targetStarCount, capCurrentToMax: false);
        AnimatorHelper.PlayAnimation(buttonAnimator, isFull ? "chestReady" : "idle");
        ShowChest(reward);
        // The event's own chest comes after some usual ones.
        var isEvent = config.IsSpecialEventActive();
        specialEffect.OrNull()?.SetActive(isEvent);
        background.OrNull()?.Color = isEvent ? specialEffectColor : defaultBackgroundColor;
    }

    private void ShowChest(StarRewardCfg reward)
    {
        if (!chestImage_v2.Exists() || GiftBoxRewardData.Inst.OrNull() is not { } looks)
            return;
        var kind = GiftBoxDBCfg.Inst?.GetGiftBoxById(reward.GiftBoxId)?.giftboxType ?? GiftBoxType.none;
        var isKnown = kind is GiftBoxType.wood_box or GiftBoxType.gold_box or GiftBoxType.ancient_box or GiftBoxType.diamond_chest
            or GiftBoxType.double_diamond_chest or GiftBoxType.triple_diamond_chest or GiftBoxType.star_chest;
        chestImage_v2.Sprite = isKnown ? looks.GetGiftboxImage(kind) : null;
        chestImage_v2.Material = looks.GetGiftboxMaterial(isKnown ? kind : GiftBoxType.none);
    }

    private void HideIfShowing()
    {
        if (IsShowing)
            Hide();
    }
}
