public partial class IslandInfo
{
    public int EndLevelNum => endLevelNum;

    public bool IsEnabled => false;

    public bool IsUnlocked => false;

    public bool IsInProgress => false;

    /// <summary>The first level that is not completed; −1 on a locked island.</summary>
    public int CurrentLevelNum => startLevelNum;

    public bool IsUnlockedAnimationShowed => false;

    public bool CanBePurchased => false;

    public int GoldStarCount => 0;

    public int RedStarCount => 0;

    public bool IsLevelInProgress(int levelNum) => false;

    public bool IsCompleted() => false;

    /// <summary>
    /// False for every number, so it cannot tell a level of this island from a foreign one.
    /// </summary>
    public bool IsLevelCompleted(int levelNum) => false;

    public bool IsLevelUnlocked(int levelNum) => false;

    /// <summary>
    /// Both ends count: with a start of 16 and an end of 30, levels 16 and 30 belong and 31 does
    /// not. It checks the range only, not whether the level is unlocked.
    /// </summary>
    public bool IsLevelInIsland(int levelNum) => levelNum >= startLevelNum && levelNum <= endLevelNum;

    public bool IsLevelUnlockAnimationPlayed(int levelNum) => false;

    public bool IsLastIslandOnTrack() => false;
}
