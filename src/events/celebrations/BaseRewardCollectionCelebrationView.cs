/// <summary>
/// Lays out rewards that the player has received, and flies them into the button with which he collects them. They are his already: whatever
/// closes the screen takes nothing away.
/// </summary>
public abstract partial class BaseRewardCollectionCelebrationView : UIBaseController
{
    protected const int maxRewardsPerRow = 4;
    protected const string COIN_PACK_IMG_KEY_1 = "token_4";
    protected const string COIN_PACK_IMG_KEY_2 = "token_5";
    protected const string GEM_PACK_IMG_KEY = "gem_package";

    private const float AwakeSeconds = 10;
    private const float MusicBlend = 1.2f;

    public GameObject? layoutRoot;
    public GameObject? rewardRowPrefab;
    public GameObject? rewardPrefab;

    /// <summary>Where the rewards fly to.</summary>
    public GameObject? collectButtonRoot;
    public GameObject? exitButton;
    public GameObject? particleFx;
    public Animator? titleAnim;
    public TokenFlyOver? flyOver;
    public GameObject? tokenObject;
    public Label? tokenText;

    /// <summary>Stands between the rewards and what came on top of them.</summary>
    public GameObject? plusSignObj;
    public Transform? plusSignLocator;

    [OptionalReference]
    public GameObject? confetti_regular;

    [OptionalReference]
    public GameObject? confetti_bonus;
    public Label? bonusRewardsTitleText;
    public bool shouldShowConfetti;

    /// <summary>What will fly, in this order.</summary>
    protected readonly List<GameObject> rewardObjects = [];

    protected string transaction_id = "";
    protected string source = "";
    protected long prevCoins;
    /// <summary>
    /// Set while the cells are dressed and read after the flight: with coins the screen flies them
    /// to the counter and stays 2.25 seconds, otherwise 0.15. Clear takes it back.
    /// </summary>
    protected bool hasCoinReward;
    protected string? prevMusicKey;
    protected List<RewardItem> rewardItems = [];
    protected List<RewardItem>? bonusRewardItems;
    /// <summary>
    /// Present only in the layout with a bonus. It hangs under plusSignLocator and not in a row, so
    /// it has to be destroyed on its own.
    /// </summary>
    protected GameObject? plusObjForMultipliedRewards;

    private Action? onDidFinishShowCallback;
    private Action? onDidStartHideCallback;
    private Action? onDidFinishHideCallback;

    /// <summary>
    /// Takes what one celebration needs and may be called again on the same view. The reward lists
    /// are kept and not copied, so the caller must leave them unchanged while the rows are laid
    /// out. The bonus list, the bonus text and the three callbacks may be null.
    /// </summary>
    public virtual void ShowUI(List<RewardItem> rewards, long prevCoinBalance, string transactionId, string offerSource,
        List<RewardItem>? bonusRewards, string bonusRewardText, Action? onDidFinishShowCallback, Action? onDidStartHideCallback,
        Action? onDidFinishHideCallback, bool showCoinsUI)
    {
        // Removes what an earlier celebration left behind; otherwise its rows would stay on screen
        // and its rewards would fly again.
        Clear();
        Show();
        (rewardItems, bonusRewardItems, prevCoins, transaction_id, source) = (rewards, bonusRewards, prevCoinBalance, transactionId, offerSource);
        (this.onDidFinishShowCallback, this.onDidStartHideCallback, this.onDidFinishHideCallback) =
            (onDidFinishShowCallback, onDidStartHideCallback, onDidFinishHideCallback);
        // The text decides the title and the kind of confetti, while the bonus list decides the
        // layout; the two are judged apart from each other.
        var hasBonusText = !string.IsNullOrEmpty(bonusRewardText);
        confetti_bonus.OrNull()?.SetActive(shouldShowConfetti && hasBonusText);
        confetti_regular.OrNull()?.SetActive(shouldShowConfetti && !hasBonusText);
        tokenObject.OrNull()?.SetActive(showCoinsUI);
        bonusRewardsTitleText.OrNull()?.GameObject.SetActive(hasBonusText);
        if (hasBonusText)
            bonusRewardsTitleText.OrNull()?.Text = bonusRewardText;
    }

    /// <summary>
    /// Called once the earlier music has been noted in prevMusicKey, so an implementation is free
    /// to start its own track.
    /// </summary>
    protected abstract void PlayMusic();

    /// <summary>
    /// Receives "show" when the screen begins to open and "hide" when it begins to close.
    /// </summary>
    protected abstract void FireAnalyticEvent(string name);

    protected override void OnCreated()
    {
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        FireAnalyticEvent("show");
        BatteryOptimizer.WakeUp(AwakeSeconds);
        // Lays out the rewards over several frames while the title and the sounds already play.
        UpdateMgr.Inst.StartSequence(GameObject, DoDisplayRewards());
        AnimatorHelper.PlayAnimation(titleAnim, "shop_v3_sale_show");
        // Shows the balance from before the rewards; the coins fly to this counter only after the
        // click.
        tokenText.OrNull()?.Text = prevCoins.Grouped();
        // Must be read before PlayMusic, or the celebration's own track would be noted and brought
        // back on hiding.
        prevMusicKey = Jukebox.InstNoCreate?.LastPlayedMusic;
        Jukebox.InstNoCreate?.PlaySFX("sfx_audience_clap_02");
        Jukebox.InstNoCreate?.PlaySFX("SFX_mokuCard");
        PlayMusic();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        onDidFinishShowCallback?.Invoke();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        FireAnalyticEvent("hide");
        // Also who leaves by the back button wants his music back.
        Jukebox.InstNoCreate?.PlayMusic(prevMusicKey, MusicBlend);
        Services.Of<IShopV3Manager>().TryUpdateHudItemTotals();
        onDidStartHideCallback?.Invoke();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        onDidFinishHideCallback?.Invoke();
    }

    /// <summary>
    /// Brings the view back to its empty state. The pictures in rewardObjects sit inside the rows
    /// and go with them, so that list only has to be emptied.
    /// </summary>
    private void Clear()
    {
        foreach (var row in rows)
            SceneHelper.Destroy(row);
        rows.Clear();
        rewardObjects.Clear();
        SceneHelper.Destroy(plusObjForMultipliedRewards);
        (plusObjForMultipliedRewards, hasCoinReward) = (null, false);
        // Hidden until DoDisplayRewards has laid out everything, so nobody can collect from a
        // half-filled screen.
        exitButton.OrNull()?.SetActive(false);
        // Undoes the lock that OnCollectClick set in an earlier show; without this the button
        // would ignore the click.
        exitButton.OrNull()?.GetComponent<BetterButton>()?.Interactable = true;
    }
}
