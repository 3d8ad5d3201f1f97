/// <summary>The board on which three equal pictures win a prize. The last tile always completes the match; see <see cref="PrizeMatchInitializer"/>.</summary>
[CanUnloadPrefabInstance]
public partial class PrizeMatchView : UIBaseController
{
    public GameObject? gridParent;

    /// <summary>Flies from a tile to its prize.</summary>
    public GameObject? trailEffect;
    public GameObject? darkBackground;
    public Animator? prizeMatchJackpotSeq;
    public List<TierSpriteImage> tierSpritesList = [];

    /// <summary>In the order of the game's prizes.</summary>
    public List<TierRewardObj> rewardObjects = [];

    /// <summary>
    /// Holds the tiles in the order of their taps and keeps one from being turned twice.
    /// </summary>
    private readonly List<GameObject> clickedTiles = [];
    /// <summary>
    /// The index of the next box to tick for each tier. A tier gets its entry only if its reward
    /// was found, and TickPrize passes over tiers without one.
    /// </summary>
    private readonly Dictionary<string, int> rewardCheckBoxesCountMap = [];
    /// <summary>
    /// Filled under the tier name of the prize object but read with the tier from the win path. The
    /// two names must agree, or the tile's flight gets no locator and the prize no star burst.
    /// </summary>
    private readonly Dictionary<string, RewardTierMatchEffect> rewardTierToLocatorsMap = [];
    private readonly Dictionary<string, TileMatchEffect> tileTierToMatchEffectsMap = [];
    private IHardwareEventUtils? hardwareEventUtils;
    private PrizeMatchController? prizeMatchCtrl;
    private PrizeMatchRewardInfoConfig? rewardInfo;
    private Action<string, Action>? _claimRewardOnServerCallback;
    private string[] preCalulcatedWinPath = [];
    private int currWinPathIndex;
    /// <summary>
    /// True from pausing the back button until it is resumed, so that each pause is matched by one
    /// resume although both hiding and destroying ask for it.
    /// </summary>
    private bool pausesBack;

    public event Action<PrizeMatchRewardInfoConfig, GameObject>? ViewShown;

    /// <summary>The celebration is over, and the prize comes next.</summary>
    public event Action? PickRewardFinished;

    /// <summary>The prize's own screen begins to go.</summary>
    public event Action? ShowRewardFinished;

    /// <summary>
    /// Raised as the board starts to hide, which is before it is destroyed.
    /// </summary>
    public event Action? ViewDestroyed;

    public static PrizeMatchView? Inst => Sole<PrizeMatchView>.Inst;

    public static void LoadAndCall(Action<PrizeMatchView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<PrizeMatchView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>There is no way out before the prize.</summary>
    public void ShowPrizeMatchForConfig(PrizeMatchRewardInfoConfig config)
    {
        // Must be set before Show, because OnDidStartShow raises ViewShown only when there is a
        // config. The controller prepares the game on that event.
        rewardInfo = config;
        hardwareEventUtils?.PauseBackButton();
        pausesBack = true;
        Show();
    }

    public void SetClaimRewardOnServerCallback(Action<string, Action>? action) => _claimRewardOnServerCallback = action;

    /// <summary>
    /// The callback is dropped after the call, so one that was set asks for a prize at most once.
    /// </summary>
    public void CallAndClearClaimRewardsOnServerCallback(string rewardId, Action completion)
    {
        _claimRewardOnServerCallback?.Invoke(rewardId, completion);
        _claimRewardOnServerCallback = null;
    }

    /// <summary>
    /// Called by the controller once the path is settled. Without a controller the path is empty,
    /// and OnTileClick then ignores the taps.
    /// </summary>
    public void InitializePrizeMatchBoard()
    {
        currWinPathIndex = 0;
        preCalulcatedWinPath = prizeMatchCtrl?.PrizeMatchWinPath ?? [];
        clickedTiles.Clear();
        InitializeRewardsForEachTier();
        foreach (var tile in gridParent?.GetComponentsInChildren<PrizeMatchTileItem>(true) ?? [])
            tile.InitializeTile();
    }

    public void OnTileClick(GameObject tile)
    {
        // The tapped tile does not decide what it shows: the nth new tile gets the nth entry of
        // the path. With tier-2, tier-1, tier-3, tier-1, tier-1, the fourth tap makes the tier-1
        // tiles glow and the fifth wins. Further taps, and taps on a turned tile, do nothing.
        if (currWinPathIndex >= preCalulcatedWinPath.Length || clickedTiles.Contains(tile))
            return;
        clickedTiles.Add(tile);
        // The entry is used up even if the tile lacks its component, so the game still reaches its
        // end.
        var tier = preCalulcatedWinPath[currWinPathIndex++];
        if (tile.GetComponent<PrizeMatchTileItem>() is { } item)
            Reveal(item, tier);
        else
            HOKU.Error("PrizeMatchView => OnTileClickWithWinPath => Cannot find PrizeMatchTileView Component", HOKU.Topic.PRIZE_MATCH);
        // True for one tap only, since the check at the top keeps the index from going past the
        // length.
        if (currWinPathIndex == preCalulcatedWinPath.Length)
            UpdateMgr.Inst.StartSequence(GameObject, DoCelebrateWin());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A duplicate stops here without registering, so the controller keeps the board that holds
        // the claim.
        if (!Sole<PrizeMatchView>.Claim(this))
            return;
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        MainCanvas?.WorldCamera = Camera.Main;
        prizeMatchCtrl = Locator.Inst.GetRequiredService<PrizeMatchController>();
        prizeMatchCtrl.RegisterView(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Covers a board that is destroyed before its hiding has finished, which would otherwise
        // leave the back button paused.
        GiveBackButtonFree();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // Without a config or a grid no game is prepared: the path stays as it was, at first
        // empty.
        if (rewardInfo != null && gridParent.Exists())
            ViewShown?.Invoke(rewardInfo, gridParent);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        ViewDestroyed?.Invoke();
    }

    protected override void OnDidFinishHide()
    {
        GiveBackButtonFree();
        base.OnDidFinishHide();
    }

    private void GiveBackButtonFree()
    {
        // The flag makes a second call harmless, and while the application quits the back button
        // is left alone.
        if (!pausesBack || QuitDetector.IsQuitting)
            return;
        pausesBack = false;
        hardwareEventUtils?.ResumeBackButton();
    }

    private void InitializeRewardsForEachTier()
    {
        if (rewardInfo == null)
        {
            HOKU.Error("InitializeRewardsForEachTier => Reward Info cfg is null", HOKU.Topic.PRIZE_MATCH);
            return;
        }
        // Prizes are matched with the objects beside the board by position: the third tier of the
        // config fills the third entry of rewardObjects. If the list is too short, ShowPrize gets
        // null and logs it.
        foreach (var (place, tier) in rewardInfo.rewardInfo.Index())
            if (RewardCfgDB.Inst.GetSingleReward(tier.rewardId) is { } reward)
            {
                ShowPrize(rewardObjects.ElementAtOrDefault(place), reward);
                // A repeated tier keeps the first counter and is logged, since the boxes of both
                // would be counted under one key.
                if (!rewardCheckBoxesCountMap.TryAdd(tier.tier, 0))
                    HOKU.Error("InitializeRewardsForEachTier => Dup tier key in rewardCheckBoxesCountMap {info1}", HOKU.Topic.PRIZE_MATCH, tier.tier);
            }
            else
                HOKU.Error("InitializeRewardsForEachTier => No Reward Item found for {info1}", HOKU.Topic.PRIZE_MATCH, tier.rewardId);
    }

    private void ShowPrize(TierRewardObj? place, IRewardItem reward)
    {
        var looks = Services.Of<IRewardVisualCfg>().GetConfig(reward);
        // The first thing found missing chooses the message. Past the return below, the visual
        // config, its sprite and the place are all known to exist, which the null-forgiving marks
        // rely on.
        var complaint = looks == null ? "No reward visual cfg for {info1}"
            : looks.Sprite == null ? "No mat/sprite found for reward visual cfg = {info1}"
            : place == null ? "Reward object is not serialized = {info1}" : null;
        if (complaint != null)
        {
            HOKU.Error("InitializeRewardsForEachTier => " + complaint, HOKU.Topic.PRIZE_MATCH, reward.GetRewardType().ToString());
            return;
        }
        ShopV3Tile.Show(place!.rewardImage, looks!.Sprite, looks.GetMaterial(RewardMaterialSetting.Normal));
        // Coin amounts stand alone and other rewards get an x in front: a display text of 3 stays
        // 3 for coins and becomes x3 otherwise.
        place.rewardText?.Text = (reward.GetRewardType() == RewardType.COIN ? "" : "x") + reward.DisplayText(useIcon: false, useItemName: false);
        rewardTierToLocatorsMap[place.tier] = new(place.locator, place.starBurstEffect);
    }

    private void Reveal(PrizeMatchTileItem tile, string tier)
    {
        // A tier without a sprite or locator passes null on, and the reveal goes ahead.
        tile.ChangeTileSprite(tier, tierSpritesList.Find(one => one.tier == tier)?.image, rewardTierToLocatorsMap.GetValueOrDefault(tier)?.locator, trailEffect,
            () => TickPrize(tier));
        if (!tileTierToMatchEffectsMap.TryGetValue(tier, out var matches))
            matches = tileTierToMatchEffectsMap[tier] = new();
        // Added before counting, so that the second tile is in the list when the glow starts for
        // both.
        matches.matchedTilesRefList.Add(tile);
        // Starts the glow at exactly two tiles. A third one does not restart it, which matters for
        // a jackpot that needs four.
        if (++matches.tileMatchCounter == 2)
            foreach (var one in matches.matchedTilesRefList)
                one.PlayTwoMatchHighlight(itemPulseAnim);
    }

    /// <summary>
    /// Runs as the completion of a tile's flight, so boxes fill in the order in which flights
    /// complete, not in the order of the taps.
    /// </summary>
    private void TickPrize(string tier)
    {
        if (rewardTierBounceAnimsMap.TryGetValue(tier, out var bounce))
            PanelAnimator.OrNull()?.Play(bounce);
        foreach (var prize in rewardObjects.Where(prize => prize.tier == tier && rewardCheckBoxesCountMap.ContainsKey(tier)))
        {
            // The counter is read and then raised: the first tile ticks box 0, the next box 1.
            // Past the last box nothing is switched on, but the sound still plays.
            prize.checkBoxes.ElementAtOrDefault(rewardCheckBoxesCountMap[tier]++)?.SetActive(true);
            LorvaneAudio.Inst.OrNull()?.PlaySFXCheck();
        }
    }
}

/// <summary>
/// The tier must equal the name used in the win path, or Reveal finds no picture for it.
/// </summary>
[Serializable]
public class TierSpriteImage
{
    public string tier = "";
    public Sprite? image;
}

/// <summary>A prize beside the board, with a box for each tile that it takes.</summary>
[Serializable]
public class TierRewardObj
{
    public GameObject? parent;
    public string tier = "";
    public Image? rewardImage;
    public Label? rewardText;
    /// <summary>
    /// Ticked from the first entry on, so their order here is the order in which they light up.
    /// </summary>
    public GameObject[] checkBoxes = [];

    /// <summary>What flies from the tiles lands here.</summary>
    public Transform? locator;
    public GameObject? starBurstEffect;
    public GameObject? burstParticleEffect;
}

public sealed record RewardTierMatchEffect(Transform? locator, GameObject? starBurstEffect);

/// <summary>
/// Created when the first tile of a tier is revealed, and kept for that tier from then on.
/// </summary>
public sealed class TileMatchEffect
{
    public readonly List<PrizeMatchTileItem> matchedTilesRefList = [];
    public int tileMatchCounter;
}
