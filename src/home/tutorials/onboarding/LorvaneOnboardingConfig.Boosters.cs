using GenericScrollableBackground;

/// <summary>Which boosters the player knows yet.</summary>
public partial class LorvaneOnboardingConfig
{
    /// <summary>Boosters appear one after another, each with a lesson.</summary>
    public static bool IntroducesBoostersByLevel =>
        Inst is { } config && !IsActiveNewIntroIsland() && (IsNewOnboardingPath() || config.boostersToShowOnLevelForRegularFlow.Count > 0);

    private Dictionary<PowerUp.PowerUpType, int> BoosterLevels =>
        boostersToShowOnLevelForRegularFlow.Count == 0 || IsNewOnboardingPath()
            ? boostersToShowOnLevelForNewOnboarding
            : boostersToShowOnLevelForRegularFlow;

    public bool CanShowBoosters()
    {
        if (IslandController.IsCurrentIslandEndOfWorld())
            return true;
        if (IsActiveNewIntroIsland())
            return false;
        return IsInScrollableBackgroundFeatureGameType() || IslandController.CurrentController.Exists()
            || Services.Of<IEndOfWorldManager>().DidVistEndOfWorldLast();
    }

    public bool IsInScrollableBackgroundFeatureGameType() =>
        Services.Of<IScrollableBackgroundManager>() is { IsBackgroundDataInit: true } maps
        && Services.Of<IGameModeManager>().GetGameTypeFromGameMode() == maps.GameType;

    public bool CanInitPregameBoostersForNewOnboarding() =>
        UnlockedLevel > lastMainTrackLevelToShowTipsOnPreGame || IsCurrentTrackNotMainOrOnboarding() || IsCurrentBoatTracks();

    public bool CanShowBoosterOfTypePreGameForNewOnboarding(PowerUp.PowerUpType type) =>
        !IsAboutToBeTaught(type)
        && (!BoosterLevels.TryGetValue(type, out var unlock) || IsCurrentTrackNotMainOrOnboarding() || UnlockedLevel > unlock);

    public bool CanShowBoosterOfTypeInGameForNewOnboarding(PowerUp.PowerUpType type) =>
        !BoosterLevels.TryGetValue(type, out var unlock) || UnlockedLevel > unlock || IsCurrentTrackNotMainOrOnboarding() || CurrentLevel == unlock;

    /// <summary>
    /// The level that brings a booster teaches it. Whoever meets a hazard on another track first, or has passed its level without a lesson, is taught there.
    /// </summary>
    public bool CanShowBoosterTutorialOfTypeInGameForNewOnboarding(PowerUp.PowerUpType type) => BoosterLevels.TryGetValue(type, out var unlock)
        && (IsCurrentTrackMain() && CurrentLevel == unlock && Lorvane.savedData?.GetOrCreateLevelStatus(MainTrack, unlock) is not { completed: true }
            || !BoosterTutorials.CheckBoosterTutorialSeen(type) && CanShowBoosterOfTypeInGameForNewOnboarding(type)
                && !Services.Of<ILorvaneFtueController>().IsCategoryFinished(boostersToTutorialKeyForNewOnboarding[type]));

    /// <summary>−1 for a booster that is never locked.</summary>
    public int GetBoosterUnlockLevelForType(PowerUp.PowerUpType type) =>
        IsAboutToBeTaught(type) ? UnlockedLevel : BoosterLevels.GetValueOrDefault(type, -1);

    /// <summary>Nobody should buy before the level what the guide gives in it.</summary>
    public static bool IsAboutToBeTaught(PowerUp.PowerUpType type) => IsNewOnboardingPath()
        ? Inst?.CanShowBoosterTutorialOfTypeInGameForNewOnboarding(type) == true
        : BoosterTutorials.IsLessonDue(type);
}
