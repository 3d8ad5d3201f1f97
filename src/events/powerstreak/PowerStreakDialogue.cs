/*
 * Shows the streak's cards at the start of a level and sends those meant for the stock flying
 * there. The controller checks that the level and the streak qualify, waits out the banners, picks
 * the cards by the event config and hands them to the view's static Load. Once the prefab is
 * there, DoShow runs in steps: wait for the game, show the cards, pull them to the stock, hide.
 * IsShowing is set before the first wait and cleared partway through the hiding.
 */
using System.Collections;

/// <summary>Shows the cards that the streak brings, when a level begins that counts for it.</summary>
public class PowerStreakDialogueController(IPowerStreakEventSyncService syncService, IPowerStreakProgressionController progression, ICustomLogger logger)
{
    private const int MIN_STREAK_REQUIRED = 1;
    private const float BannerDelay = 1;

    public IEnumerator WaitForPowerStreakIntroIfEligible(LevelStatusData? levelStatusData, Card? firstCard, int clearableHazardCount)
    {
        // The order matters: the eligibility check also notes the level as entered and saves that,
        // which must happen even when the streak is still too short to show.
        if (!progression.IsEligibleLevelForPowerStreakProgression(levelStatusData) || !CanShowInGameStreakView())
            yield break;
        if (firstCard?.cardType == Card.CardType.MokuGolden)
            yield return BannerDelay;
        // One second for each hazard and one more. Two hazards give 3 seconds, or 4 when the first
        // card is a MokuGolden.
        yield return BannerDelay * (clearableHazardCount + 1);
        InitAndShowInGameStreakView();
    }

    public bool CanShowInGameStreakView() => syncService.GetCurrentStreakCount >= MIN_STREAK_REQUIRED;

    public void InitAndShowInGameStreakView()
    {
        if (progression.GetCurrentEventConfig() is not { } config)
        {
            logger.ErrorLog("PowerStreakDialogueController::InitAndShowInGameStreakView() - CurrentEventConfig is null");
            return;
        }
        var last = syncService.GetLastCollectBenefitNodeIdx;
        // When power-ups stack, each node up to the last collected one gives its card, otherwise
        // only that node does. With last = 2 that is nodes 0, 1 and 2, or node 2 alone.
        PowerStreakDialogueView.Load([.. progression.GetStreakBenefits(config).Where((_, node) => config.StackPowerUps ? node <= last : node == last)],
            progression.GetCurrentStreakText());
    }

    public void UnloadViewPrefabInstance() => PowerStreakDialogueView.Inst.OrNull()?.Unload();
}

/// <summary>Where the card of a benefit goes.</summary>
public enum BenefitTargetType
{
    None = 0,
    /// <summary>
    /// DoShow looks for this target; a card whose type has no entry with it stays in the dialogue
    /// and doesn't fly.
    /// </summary>
    Stock = 1,
    Playfield = 2,
    Timer = 3,
    LeftOfStock = 4,
}

/// <summary>While it shows, the game's timers stand. Its cards fly to where the game has put them.</summary>
[CanUnloadPrefabInstance]
public class PowerStreakDialogueView : Component
{
    public Transform? benefitViewParent;
    public GameObject? benefitViewPrefab;
    public GameObject? animatorObj;
    public Label? streakNodeText;
    /// <summary>
    /// Ties benefit types to targets. The first entry for the stock lends its PullObjectsToTarget
    /// to all the stock cards, so that one must be set.
    /// </summary>
    public List<BenefitTargetAnimationData> pullableBenefits = [];

    /// <summary>Both in seconds from the first card's arrival.</summary>
    public float timeToHideStreakDialogue = 2;
    public float timeStreakDialogueTakesToHide = 1;
    public float delayTimeAllBenefits = 2.35f;
    public float delayTimeStockBenefits = 0.5f;

    private readonly List<PowerStreakBenefitView> benefitViews = [];
    private bool hideViewStarted;
    private GameObject? stockPlace;

    public static PowerStreakDialogueView? Inst { get; private set; }

    public bool IsShowing { get; private set; }

    public static void Load(BenefitCfg[] benefits, string streakText) =>
        PrefabInstance.UseType<PowerStreakDialogueView>(static () => Inst.Exists(), () => Inst!.Initialize(benefits, streakText), false, true);

    public void Initialize(BenefitCfg[] benefits, string streakText) => UpdateMgr.Inst.StartSequence(GameObject, DoShow(benefits, streakText));

    public void Unload() => PrefabInstance.UnloadInstance(this);

    protected override void OnCreated() => Inst = this;

    protected override void OnDestroyed()
    {
        Destroy(stockPlace.OrNull());
        // Clears the reference only if it is still this view, so a newer one that has taken its
        // place stays reachable.
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoShow(BenefitCfg[] benefits, string streakText)
    {
        IsShowing = true;
        // A card shown now would be hidden behind the start of the game or a banner, so check
        // again on each frame until both are over.
        while (LorvaneActiveGameInfo.Inst is { IsGameStarting: true } || HugeWinBannerController.Inst.OrNull()?.IsNewBannerCurrentlyPlaying == true)
            yield return null;
        // Reset for each showing; left true from the last one, it would make Hide return at once
        // and the dialogue would stay.
        hideViewStarted = false;
        GetComponentInParent<Canvas>()?.WorldCamera = Camera.Main;
        animatorObj.OrNull()?.SetActive(true);
        streakNodeText.OrNull()?.Text = streakText;
        ShowCards(benefits);
        yield return delayTimeAllBenefits;
        var stockCards = benefitViews.FindAll(card => pullableBenefits.Exists(one => one.BenefitType == card.BenefitType && one.BenefitTargetType == BenefitTargetType.Stock));
        // With nothing to fly, or nowhere to fly to, no arrival would ever call Hide, so it is
        // called here.
        if (stockCards.Count == 0 || FindStock() is not { } stock)
        {
            Hide();
            yield break;
        }
        yield return delayTimeStockBenefits;
        pullableBenefits.Find(static one => one.BenefitTargetType == BenefitTargetType.Stock)!.PullObjectsToTarget!
            .StartAnimationSequence(stockCards.Select(static card => card.GameObject), stock, Hide);
    }

    private void ShowCards(BenefitCfg[] benefits)
    {
        benefitViews.ForEach(static card => Destroy(card.GameObject));
        benefitViews.Clear();
        foreach (var benefit in benefits)
        {
            var card = Instantiate(benefitViewPrefab!, benefitViewParent!, false).GetComponent<PowerStreakBenefitView>()!;
            card.InitBenefitView(benefit.benefitType, false);
            benefitViews.Add(card);
        }
    }

    /// <summary>Where the next card lies. It stays the target when that card is turned.</summary>
    private GameObject? FindStock()
    {
        if (Lorvane.Inst.OrNull() is not { isPlayingGame: true } game || game.coreGame.StockCards() is not { } stock || stock.NumberOfCardsLeft() == 0)
            return null;
        // An empty object made once and moved on later calls. It belongs to this view, which
        // destroys it in OnDestroyed.
        stockPlace = stockPlace.OrNull() ?? new GameObject("stock");
        stockPlace.Transform.Position = stock.NextStockCard()!.Transform.Position;
        return stockPlace;
    }

    /// <summary>With the first card that arrives.</summary>
    private void Hide()
    {
        // Each card that arrives may call this; the flag lets only the first start the hiding.
        if (hideViewStarted)
            return;
        hideViewStarted = true;
        UpdateMgr.Inst.StartSequence(GameObject, DoHide());
    }

    private IEnumerator DoHide()
    {
        yield return timeStreakDialogueTakesToHide;
        IsShowing = false;
        // The rest of the hiding time. With the defaults, IsShowing ends after 1 second and the
        // object is switched off after 2. Keep timeToHideStreakDialogue at least as long as the
        // other.
        yield return timeToHideStreakDialogue - timeStreakDialogueTakesToHide;
        animatorObj.OrNull()?.SetActive(false);
    }

    [Serializable]
    public class BenefitTargetAnimationData
    {
        public BenefitType BenefitType;
        public BenefitTargetType BenefitTargetType;
        public PullObjectsToTarget? PullObjectsToTarget;
    }
}
