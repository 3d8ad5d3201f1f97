using System.Collections;
using HomeScreenFlow.Steps;

namespace HomeScreenFlow;

/// <summary>
/// Decides what the player sees next on a map. The order is fixed. A step that fails is left out, so the map always becomes the player's.
/// </summary>
public class FlowManager(FeatureUnlockMoment unlockMoment, LoginStreak loginStreak, NewOnboardingIslandShowFtue newOnboardingIslandShowFtue,
    FeatureFtues featureFtues, AfterLevelDips afterLevelDips, MiscSyncSteps miscSyncSteps, DailyBonusMessage dailyBonusMessage,
    MapLoadedDips mapLoadedDips, PushNotifOptInDialog pushNotifOptIn, NonInterruptingSteps nonInterruptingSteps,
    InterruptingSteps interruptingSteps, StarRewardAnimation starRewardAnimation, PredeterminedGameFlow predeterminedGame,
    UpdateFriendReferralSelfData updateFriendReferral, TreasureIntroduction treasure, FeatureTips featureTips, NewDay newDay) : IFlowManager
{
    private FlowConfig _config = null!;
    private bool waitingForLoginStreakToHide;

    /// <summary>Belongs to the flow, which never runs it.</summary>
    public FeatureFtues FeatureFtues => featureFtues;

    public IEnumerator DoFlow(FlowConfig config)
    {
        _config = config;
        HomeMap.Greet();
        if (config.ShouldDoStarRewardAnim)
            yield return starRewardAnimation.DoStep();
        yield return newDay.Greet();
        var blocksOffers = Step.Ask(newOnboardingIslandShowFtue.ShouldBlockDipsForNewOnboardingIntroIsland);
        Step.Do(predeterminedGame.CheckAndResetFirstUserSessionWinRateStates);
        Step.Do(updateFriendReferral.UpdateSelfData);
        yield return DoWaitForPlayer(config);
        if (config.HasLeft())
            yield break;

        var unlockedSanctuaryMoment = false;
        var tutorial = NewOnboardingIslandShowFtue.IslandTutorialType.NONE;
        if (Step.Ask(ShouldDoFeatureUnlockMoment))
        {
            unlockMoment.CheckAndSetRefForBlockingDipsForNewOnboardingFlow(unlockMoment, ref blocksOffers);
            unlockedSanctuaryMoment = unlockMoment.GetUnlockType() == FtueType.FTUE_ANIMAL_SANCTUARY;
            yield return DoFeatureUnlockMoment();
            if (newDay.HasBegun && Step.Ask(ShouldDoLoginStreak))
                yield return DoLoginStreak();
        }
        // The piggy bank says nothing, so what is due needn't wait for another map.
        else if (Step.Ask(() => newOnboardingIslandShowFtue.TryTriggerNewOnboardingIslandFtue(config.HasPlayerLandedOnIslandMap,
            config.FromPregameCloseButtonClick, config.ShouldTriggerAfterLevelDips, config.IsShowFromLeavingClub, out tutorial))
            && tutorial != NewOnboardingIslandShowFtue.IslandTutorialType.PIGGYBANK)
        {
            newOnboardingIslandShowFtue.CheckAndSetRefForBlockingDipsForNewOnboardingFlow(tutorial, ref blocksOffers);
            if (tutorial is NewOnboardingIslandShowFtue.IslandTutorialType.ZUV or NewOnboardingIslandShowFtue.IslandTutorialType.ZUV_2)
                yield return newOnboardingIslandShowFtue.DoWaitForZuvTutorialSequenceToFinish();
        }
        else if (Step.Ask(ShouldDoLoginStreak))
            yield return DoLoginStreak();
        else if (Step.Ask(treasure.ShouldDoStep))
            yield return treasure.DoStep();
        else if (Step.Ask(config.HasPlayerLandedOnIslandMap ? featureTips.ShouldDoStep : featureTips.HasNewTip))
        {
            // Who has just learned something is left alone with it.
            blocksOffers = true;
            yield return featureTips.DoStep(config);
        }

        yield return DoWaitForPlayer(config);
        if (config.HasLeft())
            yield break;
        yield return nonInterruptingSteps.DoStep(config);
        yield return DoWaitForPlayer(config);
        if (config.HasLeft())
            yield break;
        var didInterruptingStep = Step.Ask(interruptingSteps.DoStep) || unlockedSanctuaryMoment;
        if (!didInterruptingStep && !blocksOffers)
            yield return DoDipsSteps();
        miscSyncSteps.DoStep(config.SetControllerGameStateToIdle, config.InvokeOnIdle, didInterruptingStep ? null : config.TryClickLevelNode);
        if (!didInterruptingStep)
            Step.Do(DoPushNotifOptIn);
        if (Step.Ask(newOnboardingIslandShowFtue.CanShowReveruvTutorialBubble))
            Step.Do(newOnboardingIslandShowFtue.StartReveruvTutorialBubble);
    }

    private static IEnumerator DoWaitForPlayer(FlowConfig config)
    {
        while (config.IsCovered() && !config.HasLeft())
            yield return null;
    }

    public bool ShouldDoFeatureUnlockMoment() => unlockMoment.ShouldDoStep();

    public bool ShouldDoLoginStreak() => loginStreak.ShouldDoStep();

    public IEnumerator DoFeatureUnlockMoment() => unlockMoment.DoStep(_config.SetControllerGameState, _config.SetControllerGameStateToIdle);

    /// <summary>A dialog that could not load never tells that it has gone, so it is waited for only while there is one.</summary>
    public IEnumerator DoLoginStreak()
    {
        waitingForLoginStreakToHide = true;
        yield return loginStreak.DoStep(_config.MapLoadTrigger, () => waitingForLoginStreakToHide = false);
        while (waitingForLoginStreakToHide && loginStreak.IsDialogThere())
            yield return null;
        waitingForLoginStreakToHide = false;
        while (loginStreak.IsChestThere())
            yield return null;
    }

    /// <summary>The offers.</summary>
    public IEnumerator DoDipsSteps()
    {
        if (_config.ShouldTriggerAfterLevelDips)
            yield return DoAfterLevelDips();
        if (!_config.ShouldShowMainDipsCheck1)
            yield break;
        if (!newOnboardingIslandShowFtue.IsNewOnboardingPath())
            Step.Do(DoDailyBonusMessage);
        if (_config.ShouldShowMainDipsCheck2)
            yield return DoMapLoadedDips();
    }

    public IEnumerator DoAfterLevelDips() => afterLevelDips.DoStep(_config.AfterLevelTrigger, _config.AfterLevelDipsNotCanceled);

    public IEnumerator DoMapLoadedDips() => mapLoadedDips.DoStep(_config.MapLoadTrigger, _config.MapDipsNotCanceled);

    public void DoDailyBonusMessage() => dailyBonusMessage.DoStep();

    public void DoPushNotifOptIn() => pushNotifOptIn.DoStep();
}
