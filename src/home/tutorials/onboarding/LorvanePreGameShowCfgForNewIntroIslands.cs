/// <summary>From which level of the intro islands each part of the pre-game screen shows.</summary>
public static class LorvanePreGameShowCfgForNewIntroIslands
{
    public const int levelToShowPalmLeavesNew = 7;
    public const int levelToShowPalmLeavesOld = 7;
    public const int levelToShowBannerNew = 7;
    public const int levelToShowBannerOld = 7;
    public const int levelToShowStarWoodBlock = 7;
    /// <summary>
    /// The introduction covers levels 7 and 8, and levelToShowSpeedOld follows at 9, so moving one
    /// bound alone opens a gap or an overlap.
    /// </summary>
    public const int levelToShowSpeedIntroMin = 7;
    public const int levelToShowSpeedIntroMax = 8;
    public const int levelToShowSpeedOld = 9;
    /// <summary>
    /// Built like the speed range: 7 to 10, then levelToShowStreakOld at 11.
    /// </summary>
    public const int levelToShowStreakIntroMin = 7;
    public const int levelToShowStreakIntroMax = 10;
    public const int levelToShowStreakOld = 11;
    public const int levelToShowGoal = 7;
    public const int levelToShowGoalSpeed = 9;
    /// <summary>
    /// Equal to levelToShowStreakOld, the highest threshold here.
    /// </summary>
    public const int levelToShowAll = 11;
}
