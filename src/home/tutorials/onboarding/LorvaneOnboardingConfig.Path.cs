/// <summary>
/// Where the player is: on the road of new players, on its first island, at which level. All is worked out at each question.
/// </summary>
public partial class LorvaneOnboardingConfig
{
    private const int MainTrack = PlayfieldDataDB.MAIN_TRACK_ID;
    private const int IntroIslandTrack = 7;
    private const int LevelsWithoutButtons = 11;

    private static NewOnboardingNetConfig Switches => Services.Of<INetConfigMgr>().GetConfiguration<NewOnboardingNetConfig>();

    private static IslandInfo? CurrentIsland => IslandController.CurrentController is { } map && map.Exists() ? map.IslandInfo : null;

    private static int UnlockedLevel => Lorvane.Inst.OrNull()?.GetUnlockedLevel(MainTrack) ?? 0;

    private static int CurrentLevel => Lorvane.Inst.OrNull()?.GetCurrentLevelId() ?? -1;

    public static bool IsActiveNewIntroIsland() => Inst?.IsNewIntroIslandActive() ?? false;

    /// <summary>With the first level of the intro island behind them, players are on the road even without a configuration.</summary>
    public static bool IsNewOnboardingPath()
    {
        if (Switches.UseNewOnboardingV3 && IsFirstIntroLevelCompleted())
            return true;
        return Inst?.HasActiveOnboardingStateInPlayerData() ?? false;
    }

    /// <summary>The map stays level until its own lessons have begun.</summary>
    public static bool ShouldDisableAccelerometer() => IsNewOnboardingPath()
        && LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists()
        && !tutorials.HasIslandNodeFtueTriggered()
        && !tutorials.HasIslandZuvFtueTriggered(LorvaneFtueKeys.ISLAND0a_ZUV)
        && !tutorials.HasIslandZuvFtueTriggered(LorvaneFtueKeys.ISLAND0a_ZUV_2);

    public bool IsNewIntroIslandActive()
    {
        if (IslandController.IsCurrentIslandEndOfWorld() || GetCurrentTrackId() != IntroIslandTrack)
            return false;
        var switches = Switches;
        return switches is { UseNewOnboardingV3: true, UseNewStartingIsland: true } || HasActiveOnboardingStateInPlayerData();
    }

    public bool IsNewOnboardingPathActive() => IsNewOnboardingPath();

    public bool HasActiveOnboardingStateInPlayerData() =>
        canCheckPlayerDataOnboardingState && PlayerData.GetPlayerData() is { hasNewOnboardingFlow: true };

    public int GetCurrentTrackId() => CurrentIsland?.GetTrackID() ?? Lorvane.trackId;

    public bool HasReachedTutorialLevelCap() => UnlockedLevel > capLevelForEarlyTutorials;

    /// <summary>The buttons that wait for their tips wait no longer. The levels of the intro island count, too.</summary>
    public bool HasManagedWithoutTips() => UnlockedLevel + PlayerData.GetHighestCompletedLevel(IntroIslandTrack) > LevelsWithoutButtons;

    public bool HasReachedVolcanoTutorialLevelCap() => UnlockedLevel > capLevelForVolcanoTutorial;

    public bool HasCompletedLevelOfMainTrack(int level) => UnlockedLevel >= level;

    public bool IsCurrentIslandLevelGreaterThanOrEqualToLevel(int level) =>
        CurrentIsland is { } island && island.CurrentLevelNum >= level;

    public bool HasCompletedOrIsCurrentLevelOfMainTrack(int level) => Lorvane.savedData?.GetOrCreateLevelStatus(MainTrack, level) is { } status
        ? status.completed || level == CurrentLevel
        : UnlockedLevel >= level;

    /// <summary>Only the first entry counts, whatever track is being played.</summary>
    public bool ShouldBlockTutorialOnOpenTrackAndLevel(TrackAndLevel[] levels) => levels is [var first, ..]
        && Lorvane.savedData?.GetOrCreateLevelStatus(first.trackId, first.level) is { completed: false } && CurrentLevel == first.level;

    public bool IsCurrentTrackMain() => Lorvane.trackId == MainTrack;

    public bool IsCurrentBoatTracks() => Lorvane.trackId is 1 or 2 or 3;

    public bool IsCurrentTrackNotMainOrOnboarding() => Lorvane.trackId is not (MainTrack or IntroIslandTrack);

    public bool IsCurrentTrackNotMainOrExpertOrOnboarding() => IsCurrentTrackNotMainOrOnboarding() && !IsCurrentBoatTracks();

    private static bool IsFirstIntroLevelCompleted() =>
        Lorvane.savedData?.GetOrCreateLevelStatus(IntroIslandTrack, 1) is { completed: true }
        || PlayerData.GetHighestCompletedLevel(IntroIslandTrack) >= 1;

    /// <summary>On the intro island its own level counts; afterwards nothing is held back; everybody else goes by the main track.</summary>
    private bool IsReached(int introLevel, int mainLevel) => IsNewIntroIslandActive()
        ? IsCurrentIslandLevelGreaterThanOrEqualToLevel(introLevel)
        : IsNewOnboardingPath() || HasCompletedOrIsCurrentLevelOfMainTrack(mainLevel);

    /// <summary>For what only new players meet.</summary>
    private bool IsReachedByNewPlayer(int introLevel) =>
        IsNewIntroIslandActive() ? IsCurrentIslandLevelGreaterThanOrEqualToLevel(introLevel) : IsNewOnboardingPath();
}
