using System.Collections;
using HomeScreenFlow.Steps;
using static LorvaneActiveGameInfo;

/// <summary>What happens on the screen from its opening to its buttons, step by step or all at once.</summary>
public partial class LorvaneResults
{
    private const string ScoresLost =
        "Failsafe timeout kicked in waiting for Mini Moku Anims to complete.  Players may not have received all their scores";

    /// <summary>A touch anywhere while the results count.</summary>
    public GameObject? tapCatcher;

    private bool isTappedAhead;

    /// <summary>The step that is running ends at once.</summary>
    public void OnTapAhead() => isTappedAhead = true;

    private IEnumerator DoNewResultsShow()
    {
        SwitchAll(true, tapCatcher);
        (timer, totalBonus, totalTributeContribution) = (0, 0, 0);
        ShowNextTributeButton(false);
        yield return PauseUntilTapped(1);
        var show = PrepareStars(0.5f);
        if (completionVal > 0)
            yield return Step(DoCompletionStar(show));
        foreach (var part in parts)
            if (part.AfterFirstStar() is { } addition)
                yield return addition;
        yield return Step(DoStreakStarAndBonus(show));
        yield return Step(DoSpeedStarAndBonus(show));
        FinishTotals();
        foreach (var part in parts)
            if (part.AfterStars() is { } addition)
                yield return addition;
        if (shouldShowMultiplierEventBonus)
        {
            ShowMultiplierEventBonus();
            var length = CoinMultiplierEventAnimator.OrNull()?.MultiplyResultAnimationLength ?? 0;
            for (var waited = 0f; isMultiplierEventAnimationPlaying && waited < length; waited += Clock.Delta)
                yield return null;
        }
        yield return 0.125f;
        ShowWhoWon();
        yield return null;
        yield return FinishShow();
    }

    private IEnumerator DoNewResultsShowNoAnim()
    {
        yield return 0.1f;
        (timer, totalBonus, totalTributeContribution) = (999, 0, 0);
        ShowNextTributeButton(false);
        var show = PrepareStars(0);
        if (completionVal > 0)
            Start(DoCompletionStar(show));
        foreach (var part in parts)
            StopAtHide(part.AfterFirstStar());
        Start(DoStreakStarAndBonus(show));
        Start(DoSpeedStarAndBonus(show));
        FinishTotals();
        foreach (var part in parts)
            StopAtHide(part.AfterStars());
        if (shouldShowMultiplierEventBonus)
            ShowMultiplierEventBonus();
        ShowWhoWon();
        yield return FinishShow();

        CoroutineHandle Start(IEnumerator sequence) => UpdateMgr.Inst.StartSequence(GameObject, sequence);

        void StopAtHide(IEnumerator? sequence)
        {
            if (sequence != null)
                tapToSkipCoroutines.Add(Start(sequence));
        }
    }

    /// <summary>A tap ends one step only.</summary>
    private IEnumerator Step(IEnumerator step)
    {
        isTappedAhead = false;
        return step;
    }

    private IEnumerator PauseUntilTapped(float seconds)
    {
        for (var end = Clock.Time + seconds; Clock.Time < end && !isTappedAhead;)
            yield return null;
    }

    private static StarShow PrepareStars(float timeToChange)
    {
        var player = LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData();
        return new StarShow(timeToChange, player?.IsRsbActiveForLevel() ?? false,
            player == null ? 1 : LorvaneGlobals.Inst.OrNull()?.redstarCfg?.rsbMultiplier ?? 1, player,
            ClubPerksCfgManager.Inst.CurrentEvent);
    }

    private void FinishTotals()
    {
        if (betupSelector?.GetBetUpByGameType(gameType) is { } betUp
            && betUp is IBetUpV1Service { ShouldMultiplyCoins: true } or IBetUpV2Service && betUp.GetCurMultiplier() > 1)
            PlayAll("PerkBonus_show", totalBonusAnim);
        Services.Of<IInGameSeasonalEventScoreController>().UpdateResultsView();
        if (FriendChallengeMode)
            Services.Of<IFriendChallengeGameScoreService>().SaveProgress();
    }

    private void ShowWhoWon()
    {
        TriggerResultsCharacterAnim();
        foreach (var part in parts)
            part.Finish();
    }

    /// <summary>The guide dances for a win, and comforts after a loss.</summary>
    private void TriggerResultsCharacterAnim()
    {
        if (LorvaneOnboardingConfig.IsActiveNewIntroIsland() || gameType == LorvaneGameType.Vidoruvurev)
            return;
        if (FriendChallengeMode)
        {
            SwitchAll(true, MiniMokuFemaleGO);
            return;
        }
        if (wonLastGame)
            Game.MoveMokuGuyResults();
        else
            Game.MoveMokuGuyResultsLoss();
        if (!guideText.Exists())
            return;
        guideText.Text = Text.Inst.TranslateIfContains(
            !wonLastGame ? "results_comfort" : wasStreakStarEarned && wasSpeedStarEarned ? "results_cheer_three" : "results_cheer");
        Game.GiveGuideWords(guideText);
        PlayAll(wonLastGame ? "Cheer" : "Comfort", guide);
        UpdateMgr.Inst.StartSequence(GameObject, MakeRoomForLesson());
    }

    /// <summary>Otherwise one speech bubble would lie on the other.</summary>
    private IEnumerator MakeRoomForLesson()
    {
        while (Lorvane.Inst is { showResults: true } && !LorvaneFtueView.IsShowing())
            yield return null;
        if (LorvaneFtueView.IsShowing())
            PlayAll("Away", guide);
    }

    private IEnumerator FinishShow()
    {
        yield return WaitForScores();
        SwitchAll(false, tapCatcher);
        if (HideNSeekMode)
            FinishSeasonalScore();
        yield return TellStory();
        ShowResultsButtons();
        SetGameState(LeaderboardV2Manager.IsAnEventRunning()
            && LorvaneOnboardingConfig.Inst?.ShouldHideLeaderboardHudOnResultsForNewOnboarding(lastLevelNum, firstTimeWin) != true
            ? GameStateMachine.State.GameResultLeaderboardEventRunning
            : GameStateMachine.State.GameResult);
        var counter = Services.Of<IInGameProgressCounterManager>();
        if (counter.ShouldDisableOnResultsShow())
            counter.DisableProgressCounter();
        counter.HideBingoProgressButton();
        PrepareUnlocking();
    }

    /// <summary>On the first island each level that is won leads the story on. The results are silent for Escape still, but the story isn't.</summary>
    private IEnumerator TellStory()
    {
        var (track, level, isOver) = (Lorvane.trackId, lastLevelNum, false);
        if (!wonLastGame || !LorvaneOnboardingConfig.IsActiveNewIntroIsland() || LorvaneFtueSequenceController.Inst.OrNull() is not { } guide
            || !guide.CheckAndTriggerNewOnboardingStoryFtue(track, level, MokuStoryType.Results, EndStory))
            yield break;
        hardwareEventUtils.ResumeBackButton(StoryContext);
        while (!isOver)
            yield return null;
        guide.savedData.SetStoryFtueFlagAsShown(LorvaneFtueSequenceController.StoryId(track, level, MokuStoryType.Results));

        void EndStory()
        {
            hardwareEventUtils.PauseBackButton(StoryContext);
            isOver = true;
        }
    }

    private IEnumerator WaitForScores()
    {
        if (scoreObjAnimCallbacksToWaitOn < 1)
            yield break;
        var waited = 0f;
        while (scoreObjAnimCallbacksCompleted < scoreObjAnimCallbacksToWaitOn && waited < scoreObjAnimCallbacksWaitFailSafe)
        {
            yield return null;
            waited += Clock.Delta;
        }
        if (waited >= scoreObjAnimCallbacksWaitFailSafe)
            HOKU.Error(ScoresLost, HOKU.Topic.RESULTS);
    }

    private void FinishSeasonalScore()
    {
        Services.Of<IInGameSeasonalEventScoreController>().HideScoringPFX();
        Services.Of<ISeasonalEventAnalytics>().SendPointsEarnedEvent(Game.SeasonalScore, Services.Of<ISeasonalEventProgress>().PointsThisSessionForAnalytics,
            betupSelector?.GetBetUpV1()?.GetBetupMultiplierForAnalytics());
    }

    private static void PrepareUnlocking()
    {
        var feature = UnlockFtueConfig.OfLastLevel;
        if (feature == FtueType.NONE || feature == FtueType.FTUE_QUESTS && LorvaneOnboardingConfig.IsNewOnboardingPath())
            return;
        if (feature == FtueType.FTUE_PIGGY_BANK)
        {
            var bank = Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>();
            // It is news until its first visit, but who has gone past it once is not led to the map after every level.
            if (bank.CanShowHudFtueOnIsland() || !bank.TryCallToMap())
                return;
            bank.SetCanShowHudFtueOnIsland(true);
            FtueUnlockUIController.unlockSequenceActivated = true;
            return;
        }
        FeatureUnlockMoment.Announce();
    }
}
