/// <summary>The dialog in which a gift box opens: the chest comes, and its cards fly out one by one.</summary>
[CanUnloadPrefabInstance]
public partial class GiftBoxRewardManager : UIBaseModalDialogController
{
    private const string Context = "GiftBoxRewardManager";
    private const string WebGift = "web_club_gift_thank";
    private const string EndOfWorldMilestone = "eow_milestone";
    private const string Music = "Music_chestCollect";
    private const float MusicBlend = 0.5f;

    public GameObject? defaultBg;
    public GameObject? fccBg;
    public EndOfWorldThemeGroup[] endOfWorldThemeGrps = [];

    [OptionalReference]
    public PrefabInstance? betupV2DayBgPrefabInstance;

    [OptionalReference]
    public PrefabInstance? betupV2NightBgPrefabInstance;
    public GameObject? ExitButtonObj;
    public GameObject? thankGroupObj;
    public Label? totalCoins;
    public Transform? coinImgTran;
    public GameObject? thanksMessage;
    public Label? thanksBtnText;

    private readonly string collectText = "collect_text";

    /// <summary>
    /// Set by LoadAndCall and read by the show callbacks and InitializedAndShow, so that just one
    /// of them starts the sequence. Being static, it holds until the next LoadAndCall writes it.
    /// </summary>
    private static bool deferredShow;

    /// <summary>
    /// Null means that nothing has been given yet, and OnDidFinishShow then opens the box itself.
    /// An empty list counts as given.
    /// </summary>
    private List<RewardShowCfg>? rewardCfgList;
    private GiftBoxType giftboxType;
    private string chestId = "";
    private string chestSource = "";
    private string? thankId;
    private string? senderId;
    private string? iapId;
    private string transactionId = "";
    private string? lastPlayedMusic;
    private bool isFromLoginStreak;
    private bool isFromWinStreak;
    private bool isFromBouncyChest;
    private bool showCollectBtn;
    private bool isThankBtnClicked;
    private Action? onHideStarted;
    private Action? onShowFinished;
    private Action? onHideFinished;
    private PrefabInstance? _currentPrefabInstance;
    private new ShowCfg? showCfg;

    /// <summary>All cards lie in their places.</summary>
    public event Action<List<RewardShowCfg>?>? CardRevealComplete;

    public event Action? ClosingOut;

    public static GiftBoxRewardManager? Inst => Sole<GiftBoxRewardManager>.Inst;

    public override bool IsShowing => panel.Exists() && panel.ActiveInHierarchy;

    /// <summary>A chest that is open is looked at to its end before the next one comes.</summary>
    /// <param name="deferredShow">The dialog shows at once, and its chest waits until somebody knows what is in it.</param>
    public static void LoadAndCall(Action<GiftBoxRewardManager?>? action, bool callOnFailure, bool activityIndicator, bool deferredShow = false) =>
        Sole<GiftBoxRewardManager>.UseInTurn(dialog =>
        {
            // The flag has to be set before Show, because OnDidStartShow reads it to decide
            // whether the sequence may start. The dialog can be missing here, and the action then
            // gets that missing dialog.
            GiftBoxRewardManager.deferredShow = deferredShow;
            if (deferredShow)
                dialog.OrNull()?.Show();
            action?.Invoke(dialog);
        }, callOnFailure, activityIndicator);

    /// <param name="rewardCfgList">What was given already; without it the dialog opens a box of the player's own.</param>
    public void InitializedAndShow(long prevCoins, List<RewardShowCfg>? rewardCfgList, GiftBoxType giftboxType, string chestId,
        string? thankId = null, string? senderId = null, string? iapId = null, ShowCfg? showCfg = null, bool isFromLoginStreak = false,
        bool isFromWinStreak = false, bool isFromBouncyChest = false, Action? onHideStarted = null, Action? onShowFinished = null,
        Action? onHideFinished = null, string source = "", string transactionId = "")
    {
        UpsellConfig.Current?.CurrentChestId = chestId;
        // The balance from before the reward is written first, so that coins flying out of the
        // cards have a total to count up from.
        ShowTotalCoins(prevCoins);
        (this.chestId, chestSource, this.showCfg, this.giftboxType) = (chestId, source, showCfg, giftboxType);
        (this.rewardCfgList, this.thankId, this.senderId, this.iapId, this.transactionId) = (rewardCfgList, thankId, senderId, iapId, transactionId);
        (this.isFromLoginStreak, this.isFromWinStreak, this.isFromBouncyChest) = (isFromLoginStreak, isFromWinStreak, isFromBouncyChest);
        (this.onHideStarted, this.onShowFinished, this.onHideFinished) = (onHideStarted, onShowFinished, onHideFinished);
        (isThankBtnClicked, isUpsellCardReveal, isSkipping) = (false, false, false);
        (woodChestRewardVideoWatched, starChestRewardVideoWatched) = (false, false);

        // The sender of a web store gift who opens it himself gets a collect text on the button
        // instead of the thanks message. For other openings the message is turned on again, since
        // the dialog may have hidden it last time.
        showCollectBtn = IsWebStoreGift() && PlayerData.GetPlayerData().userId == senderId;
        thanksMessage.OrNull()?.SetActive(!showCollectBtn);
        if (showCollectBtn)
            thanksBtnText.OrNull()?.Text = Text.Inst.TranslateIfContains(collectText);
        // A box has one type, so at most one of the two video flags is true. GiftCardController
        // reads them to choose which video to play.
        isWoodChestRewardVideoEnabled = giftboxType == GiftBoxType.wood_box && CanOffer(AdVideo.GamePlacement.WOODCHEST);
        isStarChestRewardVideoEnabled = giftboxType == GiftBoxType.star_chest && CanOffer(AdVideo.GamePlacement.STARCHEST);
        // A deferred dialog is on screen already and its OnDidStartShow has skipped the sequence,
        // so it starts here. Otherwise Show leads to OnDidStartShow, which starts it. The fields
        // above must be filled before either call.
        if (deferredShow)
            StartGiftRewardSequence();
        else
            Show();
    }

    /// <summary>For callers that wait too long for the server.</summary>
    public void ShowExitButton()
    {
        // The pattern also fails for a missing button, so a prefab without one is left alone.
        if (IsShowing && ExitButtonObj is { ActiveSelf: false })
            ExitButtonObj.SetActive(true);
    }

    public void ShowTotalCoins(long coins) => totalCoins.OrNull()?.Text = coins.Grouped();

    /// <summary>
    /// The source text must match exactly. The empty default therefore matches neither this check
    /// nor the one for the end of world.
    /// </summary>
    public bool IsWebStoreGift() => chestSource == WebGift;

    public bool IsChestFromEndOfWorld() => chestSource == EndOfWorldMilestone;

    /// <summary>
    /// Starts the cards if the rewards are known, and chooses the background in either case. It
    /// reads rewardCfgList, showCfg and chestSource, so InitializedAndShow has to run first.
    /// </summary>
    public void StartGiftRewardSequence()
    {
        // Without a list only the background is set here. The cards then start from
        // OnDidFinishShow, once the box has been opened.
        if (rewardCfgList != null)
            StartReveal();
        // Both plain backgrounds go off first, because an earlier opening may have left one on.
        defaultBg.OrNull()?.SetActive(false);
        fccBg.OrNull()?.SetActive(false);
        // A missing ShowCfg counts as the source none. The order of the checks matters: an fcc
        // source with the chest source eow_milestone shows fccBg and not the season.
        var looks = showCfg?.source ?? RewardClaimCenterWrapper.RewardSource.none;
        if (looks == RewardClaimCenterWrapper.RewardSource.fcc)
            fccBg.OrNull()?.SetActive(true);
        else if (IsChestFromEndOfWorld())
            ShowSeason();
        else if (looks == RewardClaimCenterWrapper.RewardSource.BetupV2_Night)
            LoadBackground(betupV2NightBgPrefabInstance);
        else if (looks == RewardClaimCenterWrapper.RewardSource.BetupV2_Day)
            LoadBackground(betupV2DayBgPrefabInstance);
        else
            defaultBg.OrNull()?.SetActive(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // When another dialog holds the claim, set-up stops here, and neither the camera nor
        // bezierCurve is set on this one.
        if (!Sole<GiftBoxRewardManager>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        bezierCurve = GetComponent<BezierPathController>();
    }

    protected override void OnDidStartShow()
    {
        // The name must be read before PlayMusic, or it would be the chest's own music that is
        // remembered.
        lastPlayedMusic = Jukebox.InstNoCreate?.LastPlayedMusic;
        Jukebox.InstNoCreate?.PlayMusic(Music, MusicBlend);
        base.OnDidStartShow();
        // A deferred dialog appears before its chest is known, so InitializedAndShow starts the
        // sequence later.
        if (!deferredShow)
            StartGiftRewardSequence();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        onShowFinished?.Invoke();
        // A deferred chest is started by InitializedAndShow, and a given list was already started
        // by StartGiftRewardSequence. Going on would reveal the cards twice.
        if (deferredShow || rewardCfgList != null)
            return;
        // The box is opened and taken from the inventory only now, when the dialog is fully shown.
        // No answer becomes an empty list, so the reveal still runs. As the list is no longer
        // null, the check above stops a second call from opening another box.
        rewardCfgList = GiftBoxRewardData.Inst.OrNull()?.ApplyRewards(chestId, chestSource, null, decrementInventory: true) ?? [];
        StartReveal();
    }

    private static bool CanOffer(AdVideo.GamePlacement placement) => AdRewardVideoController.Inst.CanShowAdCTAFor(placement, true);

    private void StartReveal() => UpdateMgr.Inst.StartSequence(GameObject, DoStartGiftRewardSequence());

    private void ShowSeason()
    {
        // Without a season, or with an empty theme, the groups keep the state they had.
        if (Services.Of<IEndOfWorldManager>().GetCurrentSeason(true) is not { Theme.Length: > 0 } season)
            return;
        // Each group is switched on or off, so that the theme of an earlier season doesn't stay
        // beside the new one.
        foreach (var group in endOfWorldThemeGrps)
            group.themeObj.OrNull()?.SetActive(group.themeId == season.Theme);
    }

    private void LoadBackground(PrefabInstance? background)
    {
        if (!background.Exists())
            return;
        _currentPrefabInstance = background;
        GiftBoxRewardBackgroundView.LoadAndCall(background, null, callOnFailure: false, activityIndicator: true);
    }

    /// <summary>How an opening is shown, and where it leads.</summary>
    public class ShowCfg
    {
        public bool isShowUpsellGroup;
        public bool isShowLuaoActivation;
        public bool isAlohaPointsValid;
        public bool isBringbackInbox = true;
        /// <summary>
        /// Chooses the background in StartGiftRewardSequence, and the manner of the cards: fcc has
        /// pictures of its own for both.
        /// </summary>
        public RewardClaimCenterWrapper.RewardSource source;
    }

    /// <summary>The background for a season of the endless track.</summary>
    [Serializable]
    public class EndOfWorldThemeGroup
    {
        /// <summary>
        /// Compared with the season's Theme letter by letter, so a difference in case leaves the
        /// group off.
        /// </summary>
        public string themeId = "";
        public GameObject? themeObj;
    }
}
