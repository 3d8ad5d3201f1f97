/// <summary>Nobody is on the onboarding's road until its gates are built, so they hold nothing back.</summary>
public partial class LorvaneOnboardingConfig
{
    public bool IsNewIntroIslandActive() => false;

    public bool IsNewOnboardingPathActive() => false;

    public bool HasActiveOnboardingStateInPlayerData() => false;

    public bool ShouldHideNoEventCardForEventCenterProgressUI(int levelJustPlayed, bool firstTimeWin) => false;

    public bool ShouldHideNoEventCardForEventCenterMainUI() => false;

    public EventCenterUnlockGraphicType ShouldShowUnlockGraphicForEventCenterProgressUI(int levelJustPlayed, bool firstTimeWin) =>
        EventCenterUnlockGraphicType.NoEventUnlockGraphic;

    public bool CanShowPregameStoryTipsForNewOnboarding() => false;

    public bool IsEligibleForUnpfDipOffers() => false;

    public bool IsOnboardingBonusQuest(string questId) => false;

    public bool CanShowUndoGrp() => true;
    public bool CanShowWildGrp() => true;
    public bool CanShowVolcanoGrp() => true;

    public bool CanTriggerWildPulsingAnim() => false;

    public bool CanBypassNewOnboardingTutorialLevelCheck() => true;
    public bool CanShowBoosterOfTypeInGameForNewOnboarding(PowerUp.PowerUpType type) => true;
    public bool CanShowBoosterOfTypePreGameForNewOnboarding(PowerUp.PowerUpType type) => true;
    public bool CanInitPregameBoostersForNewOnboarding() => true;
    public bool CanShowTreasureShrineOnFreeCoinsUI() => true;

    public bool CanSpawnPiggyBank() => false;

    public bool CanTriggerIslandZuvFtue() => false;

    public bool CanTriggerIslandInboxFtue() => false;

    public bool CanTriggerIslandNodeFtue() => false;

    public void CheckAndGiveRewardsForIntroIslandCompletion()
    {
    }

    public PlayfieldData? GetCurrentPlayfieldDataForOnboardingMainTrack(TrackAndLevel trackAndLevel) => null;
}
