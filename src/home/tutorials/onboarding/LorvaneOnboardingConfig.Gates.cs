/// <summary>What the table and the map may show or teach yet.</summary>
public partial class LorvaneOnboardingConfig
{
    public bool CanShowGoldStar() =>
        IsReached(startLevelToShowGoldStarStreakForNewOnboardingFlow, startLevelToShowGoldStarStreakForRegularFlow);

    public bool CanShowGoldStarForNewIntroIsland() =>
        IsCurrentIslandLevelGreaterThanOrEqualToLevel(startLevelToShowGoldStarStreakForNewOnboardingFlow);

    public bool CanShowGoldStarForControlPath() => HasCompletedOrIsCurrentLevelOfMainTrack(startLevelToShowGoldStarStreakForRegularFlow);

    public bool CanShowUndoGrp() => IsReached(startLevelToShowUndoForNewOnboardingFlow, startLevelToShowUndoForRegularFlow);

    public bool CanShowUndoGrpForNewIntroIsland() =>
        IsCurrentIslandLevelGreaterThanOrEqualToLevel(startLevelToShowUndoForNewOnboardingFlow);

    public bool CanShowUndoGrpForControlPath() => HasCompletedOrIsCurrentLevelOfMainTrack(startLevelToShowUndoForRegularFlow);

    public bool CanShowWildGrp() => IsReached(startLevelToShowWildForNewOnboardingFlow, startLevelToShowWildForRegularFlow);

    public bool CanShowWildGrpForNewIntroIsland() =>
        IsCurrentIslandLevelGreaterThanOrEqualToLevel(startLevelToShowWildForNewOnboardingFlow);

    public bool CanShowWildGrpForControlPath() => HasCompletedOrIsCurrentLevelOfMainTrack(startLevelToShowWildForRegularFlow);

    public bool CanShowVolcanoGrp()
    {
        if (IsNewIntroIslandActive())
            return false;
        return IsNewOnboardingPath()
            ? HasCompletedLevelOfMainTrack(startLevelToShowVolcanoCardForNewOnboardingFlow)
            : CanShowVolcanoGrpForControlPath();
    }

    public bool CanShowVolcanoGrpForControlPath() => VolcanoCardCfg.Inst?.IsVolcanoCardEnabled() ?? false;

    public bool CanTriggerUndoTutorial() => !HasReachedTutorialLevelCap()
        && !ShouldBlockTutorialOnOpenTrackAndLevel(trackLevelsToBlockUndoTutorial)
        && IsReached(startLevelToShowUndoTutorialForNewOnboardingFlow, startLevelToShowUndoTutorialForRegularFlow);

    public bool CanTriggerWildTutorial() => !HasReachedTutorialLevelCap()
        && IsReached(startLevelToShowWildTutorialForNewOnboardingFlow, startLevelToShowWildTutorialForRegularFlow);

    /// <summary>On the beach nobody buys them in the games before the one that can teach them.</summary>
    public bool CanSellMoreCards() =>
        !IsNewIntroIslandActive() || IsCurrentIslandLevelGreaterThanOrEqualToLevel(startLevelToShowMoreCardsTutorialForNewOnboardingFlow);

    public bool CanTriggerMoreCardsTutorial() => CanTeachMoreCards(startLevelToShowMoreCardsTutorialForNewOnboardingFlow);

    public bool CanTriggerLastCardMatchTutorial() => CanTeachMoreCards(startLevelToShowLastMatchTutorialForNewOnboardingFlow);

    public bool CanTriggerVolcanoTutorialForNewOnboarding() => !IsNewIntroIslandActive() && !HasReachedVolcanoTutorialLevelCap()
        && IsNewOnboardingPath() && HasCompletedOrIsCurrentLevelOfMainTrack(startLevelToShowVolcanoTutorialForNewOnboardingFlow);

    public bool CanTriggerGoldenMokuTutorialForNewOnboarding() => !IsActiveNewIntroIsland() && IsNewOnboardingPath();

    public bool CanTriggerWildPulsingAnim() => showWildPop && IsNewOnboardingPath();

    /// <summary>The lessons of the first main levels are games like all others.</summary>
    public bool CanBypassNewOnboardingTutorialLevelCheck() => IsNewOnboardingPathActive()
        && LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists() && tutorials.tutorialState
            is >= LorvaneFtueType.OnboardingMainTrackLevel1 and <= LorvaneFtueType.OnboardingMainTrackLevel17;

    public bool CanTriggerIslandNodeFtue() =>
        !HasReachedTutorialLevelCap() && IsReachedByNewPlayer(startLevelToShowIslandNodeFtueForNewOnboardingFlow);

    public bool CanTriggerIslandInboxFtue() =>
        !HasReachedTutorialLevelCap() && IsReachedByNewPlayer(startLevelToShowIslandInboxFtueForNewOnboardingFlow);

    public bool CanTriggerIslandZuvFtue() => !HasReachedTutorialLevelCap() && !IsActiveNewIntroIsland() && IsNewOnboardingPath()
        && UnlockedLevel >= startLevelToShowIslandZuvForNewOnboardingFlow;

    public bool CanSpawnPiggyBank() => !IsActiveNewIntroIsland() && IsNewOnboardingPath();

    /// <summary>It waits for the map's first lessons, as long as they can still come.</summary>
    public bool CanShowBonusCaseForNewOnboardingPath() => IsNewOnboardingPath()
        && LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists()
        && (HasReachedTutorialLevelCap() || tutorials.HasIslandNodeFtueTriggered() && tutorials.HasIslandInboxFtueTriggered());

    public bool CanShowTreasureShrineOnFreeCoinsUI() => !IsNewIntroIslandActive() && UnlockedLevel >= startLevelForTreasureShrine;

    public bool IsEligibleForZuvDoubleRewardEvent() => !IsNewOnboardingPath() || UnlockedLevel >= startLevelForEventCenterNewOnboardingFlow;

    public bool IsEligibleForUnpfDipOffers() => UnlockedLevel < dipsFilterMaxLevel;

    private bool CanTeachMoreCards(int introLevel) => !HasReachedTutorialLevelCap()
        && !ShouldBlockTutorialOnOpenTrackAndLevel(trackLevelsToBlockMoreCardsTutorial) && IsReachedByNewPlayer(introLevel);
}
