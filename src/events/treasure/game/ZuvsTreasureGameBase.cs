/*
 * Runs a round of the card game from loading up to the turn that ends it. LoadZuvsTreasureGame
 * starts a coroutine that sets the scene behind a transition and then starts a second one, which
 * draws the reward sequence, lets the dog run in while the cards are dealt, and after that opens
 * the input. From then on touches drive the round: a hit card is flipped and takes the reward at
 * currentRewardIdx, so rewards follow the order of turns and not the place of a card. A turn that
 * sets isGameOver leads to EndGame within the same touch. Derived classes supply the intro and the
 * win effects and can hook into the later stages.
 */
using System.Collections;
using Reward = ZuvsTreasureCard.ZuvsTreasureCardReward;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

public interface IZuvsTreasureGame
{
    CoroutineHandle? LoadZuvsTreasureGame();

    void SetCardBacksOnCards();
}

/// <summary>The game of the buried treasure: ten cards lie face down, and the player turns them until the skull comes up.</summary>
public abstract partial class ZuvsTreasureGameBase : Component, IZuvsTreasureGame
{
    /// <summary>
    /// Gives the list of playable cards its starting capacity. The deal itself goes by the length
    /// of treasureCards, which has to equal the number of places in the playfield data.
    /// </summary>
    public const int NUM_TREASURE_CARDS = 10;

    private const float DealInterval = 0.05f;
    private const string Music = "Music_volcanoFoot";

    public ZuvsTreasureCard[] treasureCards = [];

    /// <summary>Where the cards lie.</summary>
    public PlayfieldData? zuvsTreasurePFData;

    /// <summary>What lies on the table: the pit, the cards until they are dealt, and the dog.</summary>
    public GameObject? table;
    public GameObject? zuvLocator;
    public AnimationPlayer? zuvAnimPlayer;

    public GameObject? confettiFX;
    public GameObject? doubleRewardBannerPanel;
    public Animator? doubleRewardBannerAnimator;
    public GameObject? newOnboardingInfoTextObj;
    public GameObject? newOnboardingTitleGrp;

    protected ZuvsTreasureGameState gameState;

    /// <summary>
    /// Cards that are dealt and still face down. Deal adds them and CheckCardClearable takes them
    /// out, so a turned card can't be hit a second time.
    /// </summary>
    private readonly List<ZuvsTreasureCard> myPlayablePFCards = new(NUM_TREASURE_CARDS);
    private ZuvsTreasureRewardDB.ZuvsTreasreRewardSequence? selectedRewardSequence;
    private bool isGameOver;
    private bool checkInput;
    /// <summary>
    /// Index of the next reward to hand out. While a reward is being revealed it already points one
    /// past it.
    /// </summary>
    private int currentRewardIdx;
    /// <summary>
    /// Null means not looked up yet, or no entry found. It is cleared at the start of a round,
    /// because the next round may be on another island.
    /// </summary>
    private float? cachedCoinMulti;

    protected enum ZuvsTreasureGameState
    {
        Playing = 0,
        Exiting = 1,
    }

    protected BackButtonGuard BackButton { get; } = new(Services.Of<IHardwareEventUtils>(), nameof(IZuvsTreasureGame));

    private static Lorvane Game => Lorvane.Inst!;

    private static bool IsNewerLook => Services.Of<IZuvsTreasureConfig>().IsZuvsTreasureV2UpdatesEnabled() || LorvaneOnboardingConfig.IsNewOnboardingPath();

    private static bool IsAtEndOfWorld => Services.Of<ILorvaneApp>().IsCurrentLevelFromEndOfWorld(true);

    /// <summary>
    /// The handle covers the loading alone. The deal runs in a sequence of its own that the loading
    /// starts as its last step, so waiting on this handle doesn't wait for the cards.
    /// </summary>
    public CoroutineHandle? LoadZuvsTreasureGame() => UpdateMgr.Inst.StartSequence(GameObject, DoLoadZuvsTreasureGame());

    public void SetCardBacksOnCards() => Array.ForEach(treasureCards, static card => card.SetCardBackFromCardType(false));

    /// <summary>What the island pays more than the first one.</summary>
    public float GetCoinRewardMultiplier()
    {
        if (cachedCoinMulti is { } known)
            return known;
        // This 1 isn't cached, so a later call can still find the real value once the database and
        // the game exist.
        if (LorvaneGlobals.Inst?.zuvsTreasureRewardDB is not { } rewards || !Lorvane.Inst.Exists())
            return 1;
        // Without island info the lookup falls back to the current track and island 1.
        var island = IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(Lorvane.trackId, Game.GetCurrentLevelId(), true);
        var (track, number) = (island?.trackID ?? Lorvane.trackId, island?.islandID ?? 1);
        // Track and island must both match. A pair without an entry leaves the cache null, which
        // pays 1 and is searched again on the next call.
        cachedCoinMulti = Array.Find(rewards.zuvsTreasureCoinMultipliers, one => (one.trackID, one.islandID) == (track, number))?.multiplier;
        // A null compares as false here, so a missing entry gives no warning. A value such as 0.5
        // is warned about but still returned as it is.
        if (cachedCoinMulti < 1)
            HOKU.Warn("Zuv's Treasure coin reward multiplier is less than 1.0f", HOKU.Topic.ZUVS_TREASURE);
        return cachedCoinMulti ?? 1;
    }

    /// <summary>
    /// An amount of zero or less counts as one before doubling: 0 gives 1, or 2 when doubled, and 3
    /// gives 6 when doubled.
    /// </summary>
    public static int GetNonCoinRewardAmount(Reward reward, bool isDoubleRewardActive) => Math.Max(reward.nonCoinRewardAmount, 1) * (isDoubleRewardActive ? 2 : 1);

    /// <summary>Mostly the second or third of those that the level offers.</summary>
    public static PowerUp.PowerUpType GetRandomCurrentLevelBooster()
    {
        // Each slot has its own fallback for a missing level or an empty slot. A slot that holds
        // None is turned into SunShine at the end, so callers never receive None.
        var level = Lorvane.Inst.OrNull()?.GetCurrentPlayfieldData();
        var drawn = Chance.Range(0, 3) == 0 ? level?.slot1PowerUp ?? PowerUp.PowerUpType.SunShine
            : Chance.Range(0, 2) == 0 ? level?.slot2PowerUp ?? PowerUp.PowerUpType.MagicEye
            : level?.slot3PowerUp ?? PowerUp.PowerUpType.MoreTime;
        return drawn == PowerUp.PowerUpType.None ? PowerUp.PowerUpType.SunShine : drawn;
    }

    /// <summary>The dog comes.</summary>
    protected abstract IEnumerator DoZuvIntro();

    protected abstract void ShowWinTokensFx(ZuvsTreasureCard card, long tokensWon, Vector3 position);

    protected virtual void ShowWinItemFx(ZuvsTreasureCard card)
    {
    }

    protected virtual bool ShouldWaitForUserToExitGame() => false;

    protected virtual void OnGameEnding()
    {
    }

    protected virtual void OnCardsRevealed()
    {
    }

    protected virtual void DoubleRewardBannerAboutToShow()
    {
    }

    protected static void Sound(string name, float pitch = 1) => Jukebox.InstNoCreate?.PlaySFX(name, pitch);

    /// <summary>He runs in from one side and then looks at the cards.</summary>
    protected IEnumerator RunIn(Vector3 start, Vector3 end)
    {
        if (!zuvLocator.Exists())
            yield break;
        var place = zuvLocator.Transform;
        zuvLocator.SetActive(true);
        zuvAnimPlayer.OrNull()?.BlendTo("run");
        // Adding half the frame time makes the run last two seconds at any frame rate.
        for (var t = 0f; t < 1; t += Clock.Delta / 2)
        {
            place.LocalPosition = Vector3.Lerp(start, end, t);
            yield return null;
        }
        // The loop ends as soon as t reaches 1 without drawing that point, so the exact end has to
        // be set here.
        place.LocalPosition = end;
        zuvAnimPlayer.OrNull()?.BlendTo("idle1");
    }

    private IEnumerator DoLoadZuvsTreasureGame()
    {
        gameState = ZuvsTreasureGameState.Playing;
        Sound(Chance.Range(0, 2) == 1 ? "SFX_dogBarkSlow" : "SFX_dogBarkFast");
        // Without level data there is nothing to deal. This leaves before the transition and the
        // back button are touched, and the dialog's callback restarts the app.
        if (!Lorvane.Inst.Exists() || Game.GetCurrentPlayfieldData() is not { } level)
        {
            HOKU.Warn("GetCurrentPlayfieldData() returned null inside DoLoadPlayfield().");
            Services.Of<IGenericDialogManager>().Alert("error", "error_unexpected_msg", "error_restart", Lorvane.RestartApp);
            yield break;
        }
        // The transition comes first, so that hiding the map and loading the scenery happen behind
        // it.
        yield return TransitionManager.TransitionIn(TransType.IRIS, 0);
        BackButton.Pause();
        // An empty handler takes the back button for the whole round. The guard stays paused until
        // the deal is over.
        BackButton.Listen(Stay);
        if (IslandController.Inst.OrNull() is { } map && map.IsShowing())
            map.Hide();
        Jukebox.InstNoCreate?.PlayMusic(Music, 1);
        Services.Of<IGameStateMachine>().SetState(GameStateMachine.State.ZuvsTreasureGame, null, null, false);
        // At the end of the world no scenery is loaded here; DoStartZuvsTreasureGame shows that
        // world's own main view instead.
        if (!IsAtEndOfWorld)
        {
            yield return LorvaneDeco.Inst.OrNull()?.LoadDecoScene($"{level.decoId}", true);
            LorvaneLoadPlayfield.ApplyTimeOfDay(level);
            SeasonalController.Inst.OrNull()?.CheckSeasonal();
        }
        newOnboardingTitleGrp.OrNull()?.SetActive(IsNewerLook);
        newOnboardingInfoTextObj.OrNull()?.SetActive(IsNewerLook);
        TransitionManager.TransitionOut(0);
        UpdateMgr.Inst.StartSequence(GameObject, DoStartZuvsTreasureGame(level));
    }

    private IEnumerator DoStartZuvsTreasureGame(PlayfieldData level)
    {
        GoalSpecialEventData.ReportProgress(GoalSpecialEventData.ProgressType.CATCH_ZUV, 1, "");
        FlareMgr.Inst.OrNull()?.SetBrightness(1);
        // Holds the start back while a dialog or spinner is up, so the intro and the deal don't
        // play behind it. Without an application instance it goes straight on.
        while (VexoApplication.Instance is { IsModalOrSpinner: true })
            yield return null;
        FlareMgr.Inst.OrNull()?.FadeToBrightness(0, 1);
        if (IsAtEndOfWorld)
            Services.Of<IEndOfWorldManager>().ShowMainView(EndOfWorldMainViewShowState.GamePlayDeco, null, EndOfWorldShowViewSource.ZuvsTreasure);
        else
            LorvaneDeco.Inst.OrNull()?.ShowDeco();
        Game.CutsceneCamLookDown(null);
        (currentRewardIdx, isGameOver, cachedCoinMulti) = (0, false, null);
        // Must come before the input is opened, because the first turn already reads the sequence.
        DetermineRewardSequence();
        table.OrNull()?.Transform.SetParent(Game.cardsRoot, false);
        table.OrNull()?.SetActive(true);
        // The dog runs in alongside the deal. Only the deal's handle is kept, so the input doesn't
        // wait for him.
        UpdateMgr.Inst.StartSequence(GameObject, DoZuvIntro());
        var deal = UpdateMgr.Inst.StartSequence(GameObject, DoDeal(level.timeOfDay));
        if (!IsNewerLook && LorvaneFtueSequenceController.Inst.OrNull() is { } guide)
        {
            guide.Show(Text.Inst.TranslateIfContains("zuv_tutorial_msg"));
            // The message stands for four seconds while the deal goes on, so with the older look
            // the input opens no sooner than that.
            yield return 4f;
            guide.Hide();
        }
        yield return deal;
        // Subscribing after the deal keeps a touch from turning a card that has just been laid
        // down while others are still to come.
        InputMgr.Inst.onTouchBegin.Subscribe(CheckInput, SubscriptionPriority.Normal, "");
        checkInput = true;
        BackButton.Resume();
    }

    /// <summary>Who digs has to find the skull. The bag that lies over the cards hears the back button first.</summary>
    private static void Stay()
    {
    }

    /// <summary>Without a sequence the first card is the skull, so that nobody stays.</summary>
    private void DetermineRewardSequence()
    {
        selectedRewardSequence = Services.Of<IZuvsTreasureRewardSequenceGeneratorFactory>().Create().GenerateSequence(Lorvane.trackId);
        if (selectedRewardSequence == null)
            HOKU.Error("Zuv's Treasure Rewared Sequence Error, Please check ZuvsTreasureGame::DetermineRewardSequence()! Reward version = {info1}",
                HOKU.Topic.ZUVS_TREASURE, $"{ZuvsTreasureConfig.Inst.RewardSystemVersion}");
    }

    private IEnumerator DoDeal(LorvaneGetAways.TimeOfDay timeOfDay)
    {
        myPlayablePFCards.Clear();
        // Cards and places are paired by index below, so unequal lengths can't be dealt.
        if (zuvsTreasurePFData?.cardData is not { } places || places.Length != treasureCards.Length)
        {
            HOKU.Error("Zuv's Treasure card prefab count playfield data card count mismatched!", HOKU.Topic.ZUVS_TREASURE);
            yield break;
        }
        Game.cardsRoot!.Parent.OrNull()?.GameObject.SetActive(true);
        SetCardBacksOnCards();
        // Time is saved up and spent in steps of 0.05 seconds, so the pace doesn't depend on the
        // frame rate. A slow frame of 0.12 seconds deals two cards and carries 0.02 over. The
        // inner check on dealt stops such a frame from running past the last card.
        for (var (dealt, passed) = (0, 0f); dealt < treasureCards.Length; passed += Clock.Delta)
        {
            for (; passed >= DealInterval && dealt < treasureCards.Length; passed -= DealInterval, dealt++)
                Deal(treasureCards[dealt], places[dealt], timeOfDay);
            yield return null;
        }
    }

    private void Deal(ZuvsTreasureCard card, PlayfieldData.CardData place, LorvaneGetAways.TimeOfDay timeOfDay)
    {
        card.ResetCard();
        card.GameObject.SetActive(true);
        card.ColorTimeOfDay(timeOfDay);
        card.PlayFaceDownIntro2();
        // The second card of a double reward starts hidden and blank, so nothing from an earlier
        // round shows on it.
        if (card.doubleRewardCard.OrNull() is { } second)
        {
            second.GameObject.SetActive(false);
            second.ResetCard();
            second.ResetFaceUpValue();
        }
        myPlayablePFCards.Add(card);
        // The parent is set first, because the position, rotation and scale that follow are
        // relative to it.
        card.Transform.SetParent(Game.cardsRoot, false);
        (card.Transform.LocalPosition, card.Transform.LocalRotation, card.Transform.LocalScale) = (place.cardPos, place.cardRot, Vector3.one);
    }

    /// <summary>
    /// Returns false while the game is paused. Otherwise it returns true, even for a touch that
    /// misses the cards or comes while checkInput is off.
    /// </summary>
    private bool CheckInput(TouchRef touch)
    {
        if (PauseManager.Inst.IsPaused())
            return false;
        if (checkInput && myPlayablePFCards.Find(card => card.DidTouchHitCard(touch)) is { } hit)
        {
            CheckCardClearable(hit);
            if (isGameOver)
                EndGame();
        }
        return true;
    }

    private void CheckCardClearable(ZuvsTreasureCard card)
    {
        card.FlipToFaceUp();
        // The last entry of the sequence is never handed out; its turn is the skull. With four
        // entries, turns one to three take indexes 0 to 2, and the fourth finds 3 >= 3 and ends
        // the round. A missing, empty or one-entry sequence ends it on the first turn.
        if (selectedRewardSequence is not { } sequence || currentRewardIdx >= sequence.rewardSequence.Length - 1)
        {
            card.SetupTreasureCard(new Reward(Treasure.End, 0, 0), false, 1);
            isGameOver = true;
        }
        else
            RevealTreasureCardReward(card, sequence.rewardSequence[currentRewardIdx++].Copy());
        myPlayablePFCards.Remove(card);
    }

    private void RevealTreasureCardReward(ZuvsTreasureCard card, Reward reward)
    {
        switch (reward.rewardType)
        {
            // A red star booster is of no use without event data for the player, so 1000 coins
            // take its place. They still go to the card with the island's multiplier.
            case Treasure.RedStarBooster when LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() == null:
                reward = new Reward(Treasure.Coins, 1000, 0);
                break;
            case Treasure.LevelBooster:
                // The booster is drawn at the moment of the turn and kept on the card, where
                // ZuvsTreasurePayout.Give reads it later.
                card.SetLevelBooster(GetRandomCurrentLevelBooster());
                break;
            // A kind that can't be paid ends the round early, and so does an End that stands in
            // the middle of a sequence. Coins are excepted because CanPay doesn't know them.
            case not Treasure.Coins when !ZuvsTreasurePayout.CanPay(reward.rewardType):
                reward = new Reward(Treasure.End, 0, 0);
                isGameOver = true;
                card.PlaySkullDisplay();
                break;
        }
        // The pitch climbs with each reward. The index has already moved on, hence the minus one:
        // the first reward sounds at 0.85 and the ninth at 0.85 + 8/64 = 0.975.
        if (!isGameOver)
            Sound("SFX_streakIncrement", 0.85f + (currentRewardIdx - 1) / 64f);
        card.SetupTreasureCard(reward, !isGameOver, GetCoinRewardMultiplier());
    }
}
