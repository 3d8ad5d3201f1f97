using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>The tutorials of the small island on which the onboarding's players begin, one at a time.</summary>
public partial class NewOnboardingIslandShowFtue
{
    private const float TUTORIAL_WAIT_TIME = 0.5f;

    /// <summary>After a level the map's buttons come back a little later than the map.</summary>
    private const float ButtonPatience = 2;

    private bool zuvTutorialActivated;

    public enum IslandTutorialType
    {
        ZUV = 0,
        INBOX = 1,
        MAP_NODE = 2,
        PIGGYBANK = 3,
        ZUV_2 = 4,
        NONE = 5,
    }

    private static LorvaneFtueSequenceController? Tutorials => LorvaneFtueSequenceController.Inst.OrNull();

    public virtual bool IsNewOnboardingPath() => LorvaneOnboardingConfig.IsNewOnboardingPath();

    public virtual bool ShouldBlockDipsForNewOnboardingIntroIsland() => IsNewOnboardingPath() && LorvaneOnboardingConfig.IsActiveNewIntroIsland();

    /// <summary>Starts the tutorial whose turn it is, if there is one.</summary>
    public virtual bool TryTriggerNewOnboardingIslandFtue(bool hasPlayerLandedOnMap, bool didExitFromPregame, bool landedOnMapAfterLevel,
        bool isShowFromLeavingClub, out IslandTutorialType islandTutorialType)
    {
        islandTutorialType = IsNewOnboardingPath()
            ? ChooseTutorial(hasPlayerLandedOnMap, !didExitFromPregame && !landedOnMapAfterLevel && !isShowFromLeavingClub)
            : IslandTutorialType.NONE;
        if (islandTutorialType == IslandTutorialType.PIGGYBANK)
            TryShowPiggyBankForNewOnboarding();
        else if (islandTutorialType != IslandTutorialType.NONE)
            UpdateMgr.Inst.StartSequence(TriggerIslandFtue(islandTutorialType));
        return islandTutorialType != IslandTutorialType.NONE;
    }

    /// <summary>The piggy bank leaves room for offers.</summary>
    public void CheckAndSetRefForBlockingDipsForNewOnboardingFlow(IslandTutorialType islandTutorialType, ref bool block) =>
        block |= islandTutorialType is not (IslandTutorialType.PIGGYBANK or IslandTutorialType.NONE);

    public IEnumerator DoWaitForZuvTutorialSequenceToFinish()
    {
        while (!zuvTutorialActivated)
            yield return null;
        while (Tutorials is { isZuvIslandTutorialActive: true })
            yield return null;
        zuvTutorialActivated = false;
    }

    /// <summary>From afar he can't be seen.</summary>
    public bool CanTriggerIslandZuvFtue() =>
        LorvaneOnboardingConfig.Inst is { } config && config.CanTriggerIslandZuvFtue() && ZuvsTreasure.Inst is { IsNearby: true };

    public bool HasTriggerIslandZuvFtueOfType(string key) => Tutorials?.HasIslandZuvFtueTriggered(key) ?? true;

    /// <summary>The lesson is about a letter, so it waits for one.</summary>
    public bool CanTriggerIslandInboxFtue() => InboxHudButtonUIController.IsUnlocked && InboxManager.Inst.TotalCount > 0
        && LorvaneOnboardingConfig.Inst is { } config && config.CanTriggerIslandInboxFtue() && Tutorials?.HasIslandInboxFtueTriggered() == false;

    public bool CanTriggerIslandNodeFtue() =>
        LorvaneOnboardingConfig.Inst is { } config && config.CanTriggerIslandNodeFtue() && Tutorials?.HasIslandNodeFtueTriggered() == false;

    public bool CanSpawnPiggyBank() => PiggyBankViewSpawner.Inst.OrNull()?.HasPiggyBankSpawnedAlready() == false
        && LorvaneOnboardingConfig.Inst is { } config && config.CanSpawnPiggyBank()
        && PiggyBankFeatureConfig.Inst is { } piggyBank && piggyBank.IsPiggyBankActiveOrTryStartingANewOne();

    public void TryShowPiggyBankForNewOnboarding() => PiggyBankViewSpawner.Inst.OrNull()?.TrySpawnPiggyBankAfterMapLoadForNewOnboarding();

    public IEnumerator TriggerIslandFtue(IslandTutorialType tutorialType)
    {
        yield return TUTORIAL_WAIT_TIME;
        switch (tutorialType)
        {
            case IslandTutorialType.ZUV or IslandTutorialType.ZUV_2:
                zuvTutorialActivated = true;
                Tutorials?.TryTriggerZuvFtue(tutorialType == IslandTutorialType.ZUV ? LorvaneFtueKeys.ISLAND0a_ZUV : LorvaneFtueKeys.ISLAND0a_ZUV_2);
                break;
            case IslandTutorialType.INBOX:
                for (var end = Clock.Time + ButtonPatience; InboxHudButtonUIController.Inst.OrNull() is not { IsAlreadyIdle: true } && Clock.Time < end;)
                    yield return null;
                Tutorials?.TryTriggerIslandInboxFtue();
                break;
            case IslandTutorialType.MAP_NODE:
                Tutorials?.TryTriggerIslandMapFtue();
                break;
        }
    }

    private IslandTutorialType ChooseTutorial(bool hasPlayerLandedOnMap, bool cameToLookAround)
    {
        if (CanTriggerIslandZuvFtue())
        {
            if (!HasTriggerIslandZuvFtueOfType(LorvaneFtueKeys.ISLAND0a_ZUV))
                return IslandTutorialType.ZUV;
            if (!HasTriggerIslandZuvFtueOfType(LorvaneFtueKeys.ISLAND0a_ZUV_2) && ZuvsTreasurePlayerData.Inst?.timesZuvsTreasureCompleted.Data == 1)
                return IslandTutorialType.ZUV_2;
        }
        if (hasPlayerLandedOnMap && CanTriggerIslandInboxFtue())
            return IslandTutorialType.INBOX;
        if (hasPlayerLandedOnMap && cameToLookAround && CanTriggerIslandNodeFtue())
            return IslandTutorialType.MAP_NODE;
        return CanSpawnPiggyBank() ? IslandTutorialType.PIGGYBANK : IslandTutorialType.NONE;
    }
}
