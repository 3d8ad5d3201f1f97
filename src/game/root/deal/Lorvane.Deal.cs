using System.Collections;
using static Card;
using static LorvaneActiveGameInfo;

/// <summary>Playing out a prepared deal, until the player has the game in hand.</summary>
public partial class Lorvane
{
    private const string DealInput = "DoDeal";
    private const int UnhurriedCards = 30;
    private const float RevealPause = 0.03f;
    private const float BenefitPause = 0.5f;

    public CoroutineHandle? FinishDeal(PlayfieldData levelData) => UpdateMgr.Inst.StartSequence(DoDeal(levelData));

    public CoroutineHandle? PrepareDealThenDeal(PlayfieldData levelData) => UpdateMgr.Inst.StartSequence(DoPrepareDealThenDeal(levelData));

    public IEnumerator DoPrepareDealThenDeal(PlayfieldData levelData)
    {
        yield return new RunAfterCurrentCoroutine(LeaveBrokenDeal);
        PrepareToDeal(levelData);
        yield return DoDeal(levelData);
    }

    public IEnumerator DoDeal(PlayfieldData level)
    {
        yield return new RunAfterCurrentCoroutine(LeaveBrokenDeal);
        if (!isBoardReady)
            throw new InvalidOperationException("The board could not be prepared");
        var features = Services.Of<ISolitaireFeatureAvailability>();
        var boostersDisabled = features.AllHazardBoostersDisabled();
        var reportingDisabled = features.AllGameProgressReportingDisabled();
        var tutorialsDisabled = features.AreAllLevelTutorialsDisabled();
        var isTutorialLevel = IsTutorialLevels();
        var isSearched = preterminedCardsHandle != null;
        var status = GetCurrentLSD();

        var playsStory = CheckAndPlayIntroIslandMokuStoryFtue(level, tutorialsDisabled);
        if (!reportingDisabled)
            yield return CheckAndLoadVidoruvurev();
        yield return LayOutCards(isTutorialLevel);

        if (SceneryChanger.Inst is { } scenery && scenery.Exists())
            scenery.ReapplyScene();
        yield return LayOutWildCards();
        yield return LayOutVolcanoCards(isTutorialLevel);
        if (!isSearched)
            UpdateCardCoverLists(myDeckOfCards!, level.cardData.Length, level);
        HideRewards(level);
        HideMiniMokuCards();
        var clearableHazards = new int[1];
        yield return RevealDelayedHazards(clearableHazards);
        var hasPowerStreakIntro = !reportingDisabled && Services.Of<IPowerStreakProgressionController>().IsEligibleStreakLevel(status);
        if (!reportingDisabled)
            yield return PlayEventIntros(status, hasPowerStreakIntro, clearableHazards[0]);

        (redealing, IsPlayingGame, gameDuration) = (false, true, 0);
        if (!hasPowerStreakIntro)
            HandInputOver();
        if (!playsStory)
            CheckAndPlayInGameTutorials(level, tutorialsDisabled);
        StartHud(level, boostersDisabled, features.AreGameAccoladesDisabled());
        if (level.playfieldTutorialState == LorvaneFtueType.NoTutorial)
        {
            yield return 1.25f;
            showBuyWildCard = true;
        }
        if (!boostersDisabled)
            yield return StartBoosters();
        SetupAndShowUndo(false);
        yield return ApplyBenefits();
        if (hasPowerStreakIntro)
            HandInputOver();
        FinishDealing(!boostersDisabled && IsPowerUpActive(PowerUp.PowerUpType.MoreTime));
        AccompanyStart(tutorialsDisabled, reportingDisabled);
    }

    /// <summary>The first cards of a long row come at ease, the others faster.</summary>
    private static float DealPause(int cardsBefore) => cardsBefore < UnhurriedCards ? 0.05f : 0.03f;

    /// <summary>A deal that fails may not take the player's fee, his touches and the way back with it.</summary>
    private void LeaveBrokenDeal(Exception? exception)
    {
        if (exception is null or UpdateManagerShutdownException)
            return;
        isInGame = IsPlayingGame = dealing = redealing = false;
        if (LorvaneActiveGameInfo.Inst is { } info)
            info.IsGameStarting = false;
        (checkGameplayInputRefCount, checkGameplayInput) = (0, true);
        StopTakingTouches();
        Guarded(GiveBackEntry);
        Guarded(CrashRecovery.OnGameEnd);
        Guarded(ClearPlayfieldNoAnim);
        Guarded(HideGameHudUIs);
        Guarded(() => GetGameHud?.Hide());
        LeaveGameForMap(DealBackButton);
    }

    private IEnumerator LayOutCards(bool isTutorialLevel)
    {
        yield return Haste.UntilEnd();
        yield return ShowPlayfield();
        var flipOpen = UpdateMgr.Inst.StartSequence(FlipOpenPlayableCardsForGameStart(myCardsToFlip));
        yield return AnimateStockCardsIn(stockCardsToDeal, isTutorialLevel);
        yield return flipOpen;
    }

    private IEnumerator ShowPlayfield()
    {
        var cards = coreGame.PlayfieldCards().GetAllCards();
        for (var i = 0; i < cards.Count; i++)
        {
            yield return DealPause(i);
            cards[i].SetVisible(true);
            if (coreGame.PlayfieldCards().GetPlayableCards().Contains(cards[i]))
                cards[i].PlayFaceDownIntro2();
            else
                cards[i].PlayFaceDownIntro();
        }
    }

    /// <summary>Turns the open cards up. Some hazards wait until the piles lie there.</summary>
    public IEnumerator FlipOpenPlayableCardsForGameStart(FastList<Card> cards)
    {
        yield return 0.6f;
        preterminedCardsHandle?.StopIncludingAllWaitHandles();
        CheckIfActiveBoostersWillClearMultipleCards(cards);
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            card.FlipToFaceUp("", "");
            // The boosters meet these once the piles lie there.
            if (card.cardType.IsHazardCard() && !IsHazardFlipDelayedOnGameStart(card.cardType))
                FlipOpenHazardCard(card, false, false);
            yield return 0.05f;
        }
    }

    private IEnumerator LayOutWildCards()
    {
        var pool = myDeckOfCards!;
        var wilds = pool.wildCards;
        // They can be won before their button is there.
        foreach (var wild in wilds)
            (wild!.cardType, wild.faceValue, wild.suit) = (CardType.Wild, FaceValue.Joker, Suit.None);
        if (LorvaneOnboardingConfig.Inst?.CanShowWildGrp() ?? true)
        {
            for (var i = wilds.Length - 1; i >= 0; i--)
                LayAside(wilds[i]!, myPlayField.wildPilePosition, static card => card.SetWildAvailable(true));
            if (wilds.Length > 0 && HudBottomController.Inst is { } bar && bar.Exists())
                bar.wildGrp.CheckAndShowWildCard();
            yield return null;
            SetWildAnchor();
        }
        foreach (var wild in wilds)
        {
            wild!.SetWildAvailable(true);
            wild.ClearAllCallBacks();
            wild.TagAsStockOrWaste();
            myWildCards.Add(wild);
        }
        buyMoreCardsData.wildCardIndex = 0;
        foreach (var wild in pool.wildCardsForStock)
            myWildCardsForStock.Add(wild!);
    }

    private IEnumerator LayOutVolcanoCards(bool isTutorialLevel)
    {
        var onboarding = LorvaneOnboardingConfig.Inst;
        if (onboarding?.CanShowVolcanoGrp() == false)
            yield break;
        var volcanoes = myDeckOfCards!.volcanoCards;
        if (!isTutorialLevel || onboarding?.CanBypassNewOnboardingTutorialLevelCheck() == true)
        {
            for (var i = volcanoes.Length - 1; i >= 0; i--)
            {
                volcanoes[i]!.cardType = CardType.Volcano;
                LayAside(volcanoes[i]!, myPlayField.volcanoCardPosition, static card => card.SetVolcanoAvailable(true));
            }
            if (volcanoes.Length > 0 && HudBottomController.Inst is { } bar && bar.Exists())
                bar.volcanoGrp.Show();
            yield return null;
            SetWildAnchor();
        }
        foreach (var volcano in volcanoes)
        {
            volcano!.SetVolcanoAvailable(true);
            volcano.ClearAllCallBacks();
            volcano.TagAsStockOrWaste();
            myVolcanoCards.Add(volcano);
        }
    }

    /// <summary>These cards wait unseen where their button is.</summary>
    private void LayAside(Card card, Vector3 position, Action<Card> dress)
    {
        PlaceOnTable(card);
        card.root.LocalPosition = position;
        dress(card);
        card.PlayFaceDownWildHold();
        card.ClearAllCallBacks();
        card.SetVisible(false);
    }

    private IEnumerator RevealDelayedHazards(int[] clearableHazards)
    {
        for (var i = 0; i < myCardsToFlip.Count; i++)
        {
            var card = myCardsToFlip[i];
            switch (card.cardType)
            {
                case CardType.HazardTrap or CardType.HazardIce or CardType.HazardDynamite:
                    FlipOpenHazardCard(card, false, true);
                    yield return RevealPause;
                    break;
                case CardType.HazardBigWave:
                    Services.Of<ILastGameHazardDataService>().HazardActivated(card.cardType);
                    ClearWith(PowerUp.PowerUpType.WaveBreaker, () => DoWaveBreaker(card, true));
                    break;
                case CardType.HazardShark:
                    Services.Of<ILastGameHazardDataService>().HazardActivated(card.cardType);
                    ClearWith(PowerUp.PowerUpType.Hook, () => DoHook(card, true));
                    break;
                case CardType.HazardSharkBait:
                    ClearWith(PowerUp.PowerUpType.Hook, () => DoHook(card, true));
                    break;
            }
        }
        myCardsToFlip.Clear();

        void ClearWith(PowerUp.PowerUpType booster, Func<IEnumerator> clear)
        {
            if (!IsPowerUpActive(booster))
                return;
            clearableHazards[0]++;
            UpdateMgr.Inst.StartSequence(clear());
        }
    }

    private IEnumerator PlayEventIntros(LevelStatusData? status, bool hasPowerStreakIntro, int clearableHazards)
    {
        var streak = Locator.Inst.GetService<DozodUVezStreakDialogueController>();
        if (IsEligibleLevelForDozoduvezProgression(status) && streak is not null && streak.CanShowInGameStreakView())
        {
            streak.InitAndShowInGameStreakView();
            yield return streak.WaitForInGameStreakViewToHide();
        }
        if (hasPowerStreakIntro && Locator.Inst.GetService<PowerStreakDialogueController>() is { } powerStreak)
            yield return powerStreak.WaitForPowerStreakIntroIfEligible(status,
                stockCardsToDeal.Count > 0 ? stockCardsToDeal[stockCardsToDeal.Count - 1] : null, clearableHazards);
    }

    private void HandInputOver()
    {
        CheckInputOn(DealInput);
        var hardware = Services.Of<IHardwareEventUtils>();
        hardware.RegisterBackButtonEvent(CLASS_NAME, OnBackButton);
        hardware.ResumeBackButton(DealBackButton);
    }

    private void StartHud(PlayfieldData level, bool boostersDisabled, bool accoladesDisabled)
    {
        if (!accoladesDisabled)
            Services.Of<ICelebrationAccoladesSpawner>().RegisterLuckyCardAccoladeTriggerCheck();
        if (LorvaneUpsellPowerDialog.Inst is { upsellPowersEventstates: { } offers })
            offers.ChangeStateTo("ready");
        if (LorvaneHUD.Inst is { } hud && hud.Exists())
            hud.SetInGameBoosters(level, boostersDisabled);
        GetGameHud?.Start();
        if (ActiveGameType is LorvaneGameType.DadideZevuz or LorvaneGameType.MokuBar)
            UpdateMgr.Inst.StartSequence(DoShowEndGameButton(EndGameButtonDelay));
    }

    private IEnumerator StartBoosters()
    {
        if (IsPowerUpActive(PowerUp.PowerUpType.SunShine))
        {
            const string source = "DoDeal:StreakDoublerBanner";
            CheckInputOff(source);
            UseUpPurchase(PowerUp.PowerUpType.SunShine);
            ShowBanner(Text.Inst.TranslateIfContains("streak_doubler_event"), icon: PowerUp.PowerUpType.SunShine);
            PausePlayableCardTimers();
            yield return 1f;
            ResumePlayableCardTimers();
            CheckInputOn(source);
        }
        if (IsPowerUpActive(PowerUp.PowerUpType.MagicEye))
        {
            const string source = "DoDeal:MagicEyeBanner";
            CheckInputOff(source);
            UpdateMgr.Inst.StartSequence(DoMagicEye(true), SequenceType.RealTime);
            yield return 1f;
            CheckInputOn(source);
        }
    }

    private void FinishDealing(bool gameStartedWithPowerUp)
    {
        StartNewGameLevelTimer(gameStartedWithPowerUp);
        dealing = false;
        PaidEntry.Inst.Settle();
        if (ClubPerkTributeManager.Inst is { tributeSessionActive: true } tributes)
            tributes.TributeLevelEntered(trackId, GetCurrentLevelId());
        GetGameHud?.UpdateCardsLeft();
        if (VexoHud.Inst is { } top && top.Exists() && !top.IsShowing)
            top.Show(this);
        Services.Of<IUndoAction>().ResetUndoing();
        // What the player has opened meanwhile holds the table until he closes it.
        if (UIEventModalStack.Inst.OrNull() is not { HasDialog: true })
        {
            (checkGameplayInputRefCount, checkGameplayInput) = (0, true);
            if (VexoApplication.Instance is { ApplicationState: VexoApplicationState.Modal })
                SetVexoApplicationStateActive("DoDeal:Finish");
        }
        Tell(onFinishedDealing, nameof(onFinishedDealing));
    }

    private void AccompanyStart(bool tutorialsDisabled, bool reportingDisabled)
    {
        if (!tutorialsDisabled && LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists())
        {
            tutorials.CheckAndPlayGoalTutorials();
            LorvaneFtueSequenceController.IntroduceTable(this);
        }
        UpdateMgr.Inst.StartSequence(GameObject, CheckPlayedCards());
        UpdateMgr.Inst.StartSequence(GameObject, CheckFirstTimeLogin());
        if (!reportingDisabled)
            Services.Of<IGameStartAnalytics>().FireDeferredGameStartAnalytic();
    }
}
