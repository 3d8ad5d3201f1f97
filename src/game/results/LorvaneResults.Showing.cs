using static LorvaneActiveGameInfo;
using static LorvaneResultsShowCfgForNewIntroIslands;

/// <summary>The way onto the screen, and off it.</summary>
public partial class LorvaneResults
{
    private static readonly string HideContext = $"{CLASS_NAME} DoDidStartHide";
    private static readonly string StoryContext = $"{CLASS_NAME} TellStory";

    /// <summary>Hands over the results, which may first have to be loaded.</summary>
    public static void LoadAndCall(Action<LorvaneResults?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<LorvaneResults>(static () => Inst.Exists(), () => action(Inst.OrNull()), callOnFailure, activityIndicator);

    public void ShowResults(long completionBonus, long stockBonus, long streakBonus, long timeBonus, bool wasCompletionStarEarned,
        bool wasStreakStarEarned, bool wasSpeedStarEarned, long perkCompletionBonus, long perkStreakBonus, bool wonGame, bool firstTimeWin,
        LorvaneGameType gameType, bool shouldShowMultiplierEventBonus, bool noAnim, int tributeContributionFromBenefit,
        int numStreakSegmentsCompleted, int clubSeasonalEventClubPoints, int betupV2Points, int animalSanctuaryClubPoints)
    {
        (this.gameType, this.noAnim, wonLastGame, this.firstTimeWin) = (gameType, noAnim, wonGame, firstTimeWin);
        this.wasCompletionStarEarned = wasCompletionStarEarned;
        this.wasStreakStarEarned = wasStreakStarEarned;
        this.wasSpeedStarEarned = wasSpeedStarEarned;
        (completionVal, stockVal, streakVal, timeStarVal) = (completionBonus, stockBonus, streakBonus, timeBonus);
        (perkCompletionVal, perkStreakVal) = (perkCompletionBonus, perkStreakBonus);
        this.numStreakSegmentsCompleted = numStreakSegmentsCompleted;
        this.shouldShowMultiplierEventBonus = shouldShowMultiplierEventBonus;
        this.tributeContributionFromBenefit = tributeContributionFromBenefit;
        this.clubSeasonalEventClubPoints = clubSeasonalEventClubPoints;
        this.animalSanctuaryClubPoints = animalSanctuaryClubPoints;
        spawnedScoreObjects = [];
        scoreObjAnimCallbacksCompleted = scoreObjAnimCallbacksToWaitOn = 0;
        completionStarAnimCompletedFired = streakStarAnimCompletedFired = speedStarAnimCompletedFired = false;
        OnResultsShown?.Invoke();
        foreach (var label in localizedTextFields)
            label.Text = Text.Inst.TranslateIfContains(label.Text);
        ShowEventCounters(betupV2Points);
        if (gameType == LorvaneGameType.ClubCompetition)
        {
            ChangeStarsToShovel();
            ChangeNextButtonToClubCompetitionCopy();
        }
        else
        {
            EnsureGoldStarsAreStars();
            EnsureNextButtonIsDefault();
        }
        if (gameType == LorvaneGameType.Vidoruvurev)
            Services.Of<IVidoruvurevStateHandler>().OnResultsShown(wonGame);
        InitMultiplierEvent();
        Show();
        if (FriendChallengeMode)
            Services.Of<IFriendChallengeGameScoreService>().EndGameProgress(wonGame, wasStreakStarEarned, wasSpeedStarEarned);
        latResultsReporter?.PostLevelAutoTunerGameResults(Game.GetCurrentTrackAndLevel(), Whole(completionBonus), Whole(stockBonus),
            Whole(streakBonus), Whole(timeBonus), Whole(perkCompletionBonus), Whole(perkStreakBonus), wonGame);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        hackDelayShowResultsButtons = isLeaving = isTappedAhead = false;
        SwitchAll(false, retryBtn.OrNull()?.GameObject, nextBtn.OrNull()?.GameObject, exitBtn.OrNull()?.GameObject);
        foreach (var total in new[] { completionTotalText, speedTotalText, streakTotalText, totalAmountText })
            total.OrNull()?.Text = "0";
        resultsTitleText.OrNull()?.Text = Game.GetLevelNameForUI();
        lastLevelNum = Game.GetCurrentLevelId();
        SwitchAll(false, redStar1X2GO, redStar2X2GO, redStar3X2GO);
        PlayAll("PerkBonus_reset", completionBonusAnim, streakBonusAnim, totalBonusAnim);
        // A show that was cut short has left its stars.
        PlayAll("locked", star1, star2, star3, cat1, cat2, cat3);
        ShowRedStars();
        foreach (var part in parts)
            part.Open();
        showCount = showCount + 1 >= LastShowCount ? 1 : showCount + 1;
        LayOutIntroIsland();
        LayOutLoss();
        CountHiddenStarsWithFirst();
        VexoHud.Inst.OrNull()?.ToggleTopHudButtons(true);
        // The parts have read the relay's time as it was before the turn.
        if (FriendChallengeMode)
            Services.Of<IFriendChallengeGameScoreService>().SaveProgressBeforeStars();
        UpdateMgr.Inst.StartSequence(GameObject, noAnim ? DoNewResultsShowNoAnim() : DoNewResultsShow());
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        PlayAll("Away", guide);
        if (FriendChallengeMode)
            SwitchAll(false, MiniMokuFemaleGO);
        Services.Of<IHiddenRewardManager>().ResetRewardCount(HiddenRewardTypes.ClubTribute);
        hardwareEventUtils.UnregisterBackButtonEvent(CLASS_NAME, OnBackButton);
        hardwareEventUtils.PauseBackButton(HideContext);
        foreach (var part in parts)
            part.Hide();
        LorvaneFtueView.Inst.OrNull()?.Hide();
        if (HudBottomController.Inst is { } bar && bar.Exists())
        {
            bar.UnloadBetupV2Counter();
            bar.HideLoadedClubRaceCounter();
        }
        HideInGameSeasonalEventScoreIfShowing();
        var counter = Services.Of<IInGameProgressCounterManager>();
        if (counter.ShouldDisableOnResultsHide())
            counter.DisableProgressCounter();
        counter.HideBingoProgressButton();
        HideAnySpawnedScoreObj(spawnedScoreObjects);
        ChatManager.Inst.TryHide();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        foreach (var sequence in tapToSkipCoroutines.Where(static sequence => !sequence.IsDone))
            sequence.StopIncludingAllWaitHandles();
        tapToSkipCoroutines = [];
        PlayAll("locked", star1, star2, star3);
        hardwareEventUtils.ResumeBackButton($"{CLASS_NAME} DoDidFinishHide");
        foreach (var part in parts)
            part.Reset();
        ResetMultiplierEvent();
        LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()?.ResetRsbStatusOnLevelQuit();
        if (Services.Of<IInGameProgressCounterManager>().IsShowing())
            Services.Of<IInGameProgressCounterController>().TurnOffAllEffects();
    }

    protected override void OnInterruptShow()
    {
        base.OnInterruptShow();
        LorvaneFtueView.Inst.OrNull()?.Hide();
        hardwareEventUtils.ResumeBackButton($"{CLASS_NAME} OnInterruptShow");
    }

    protected override void OnInterruptHide()
    {
        base.OnInterruptHide();
        hardwareEventUtils.ResumeBackButton($"{CLASS_NAME} OnInterruptHide");
    }

    private static void SwitchAll(bool isOn, params ReadOnlySpan<GameObject?> objects)
    {
        foreach (var one in objects)
            one.OrNull()?.SetActive(isOn);
    }

    private static void PlayAll(string state, params ReadOnlySpan<Animator?> animators)
    {
        foreach (var animator in animators)
            animator.OrNull()?.Play(state, -1, 0);
    }

    /// <summary>The reports know smaller numbers than the richest wins.</summary>
    private static int Whole(long amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);

    private void ShowEventCounters(int betupV2Points)
    {
        if (HideNSeekMode)
            SetThemeFromList(seasonalEventCfg?.GetCurrentThemeIDs());
        if (HudBottomController.Inst is not { } bar || !bar.Exists())
            return;
        if (BetupV2Mode && betupSelector?.GetBetUpV2() is { } betUp)
            bar.ShowBetupV2Counter(betUp.GetTheme(betUp.GetCurEventFromCalendar()) == BetupTheme.AnimalSanctuary, betUp.GetBasePoints(wonLastGame), betupV2Points,
                betUp.GetCurMultiplier());
        if (WasClubRaceLevel())
            bar.LoadAndShowClubRaceCounter(ClubRaceSubType(), noAnim ? 1 : 2.5f);
    }

    private LorvaneGameSubType ClubRaceSubType() => GetGameSubType() == LorvaneGameSubType.ClubRace_Qualify || clubRaceDataService == null
        ? LorvaneGameSubType.ClubRace_Qualify
        : clubRaceDataService.GetGameSubtypeForActivityType(
            clubRaceUIManager?.TryGetMostRecentRaceActivityOfCurrentParticipant()?.ActivityType ?? default);

    private void EnsureGoldStarsAreStars()
    {
        goldStarGoalImage.OrNull()?.Sprite = goldStarGoalDefaultSprite;
        goldStarStreakImage.OrNull()?.Sprite = goldStreakGoalDefaultSprite;
        goldStarSpeedImage.OrNull()?.Sprite = goldSpeedGoalDefaultSprite;
        SetSockets(goldStarSocketDefaultSprite);
    }

    private void EnsureNextButtonIsDefault()
    {
        nextButtonImage.OrNull()?.Sprite = nextBtnDefaultSprite;
        nextBtnText.OrNull()?.Text = Text.Inst.TranslateIfContains(nextBtnOriginalTextLocKey);
    }

    /// <summary>Who has lost a level sees how close it was instead of empty stars. Where clubs or friends play, something else stands there.</summary>
    private void LayOutLoss()
    {
        var isLost = !wonLastGame && gameType is not (LorvaneGameType.ClubCompetition
            or LorvaneGameType.ClubSeasonalEvent or LorvaneGameType.ClubRace or LorvaneGameType.FriendChallenge);
        SwitchAll(isLost, lostView);
        if (isLost || IslandOfNewPlayer == null)
            SwitchAll(!isLost, goldStarLeft, goldStarCenter, goldStarRight);
        if (isLost)
            SwitchAll(false, beforeStars, star_socket_speed_intro, star_socket_streak_intro);
        // Who has won nothing needs no 0.
        SwitchAll(!isLost || completionVal + streakVal + perkStreakVal + timeStarVal > 0, keptCaption, totalView);
        var left = Game.MyPFCardsCount();
        cardsLeftText.OrNull()?.Text = left.ToString();
        cardsLeftCaption.OrNull()?.Text = Text.Inst.OneOrMany("results_left", left);
    }

    /// <summary>The coins of a star that nobody has explained yet stand below the first, so that all add up to the total.</summary>
    private void CountHiddenStarsWithFirst()
    {
        if (completionVal < 1)
            return;
        if (goldStarCenter is { ActiveSelf: false })
            (completionVal, timeStarVal) = (completionVal + timeStarVal, 0);
        if (goldStarRight is { ActiveSelf: false })
            (completionVal, streakVal) = (completionVal + streakVal, 0);
    }

    private static IslandInfo? IslandOfNewPlayer => LorvaneOnboardingConfig.IsNewOnboardingPath() ? IslandController.CurrentController.OrNull()?.IslandInfo : null;

    /// <summary>The first islands show each star from the level on that explains it, with an empty socket until then.</summary>
    private void LayOutIntroIsland()
    {
        if (IslandOfNewPlayer is not { } island)
            return;
        var isIntro = LorvaneOnboardingConfig.IsActiveNewIntroIsland();
        var level = isIntro ? island.CurrentLevelNum : int.MaxValue;
        var hasStars = IsIntroduced(levelToShowGoldStarGoal);
        SwitchAll(level > levelToShowBannerNew, wood_blk, baner_grp);
        SwitchAll(level <= levelToShowBannerNew, banner_grp_intro);
        SwitchAll(hasStars, goldStarLeft);
        SwitchAll(!hasStars, beforeStars);
        SwitchAll(IsIntroduced(levelToShowGoldTimeStar), goldStarCenter);
        SwitchAll(hasStars && !IsIntroduced(levelToShowGoldTimeStar), star_socket_speed_intro);
        SwitchAll(IsIntroduced(levelToShowGoldStreakStar), goldStarRight);
        SwitchAll(hasStars && !IsIntroduced(levelToShowGoldStreakStar), star_socket_streak_intro);
        (level <= levelToShowBannerNew ? banner_grp_intro_text : resultsTitleText).OrNull()?.Text = Game.GetLevelNameForUI();

        // After a win the island is a level further already.
        bool IsIntroduced(int from) => wonLastGame ? level > from : level >= from;
    }
}
