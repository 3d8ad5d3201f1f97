/// <summary>From which level of the intro islands each part of the pre-game screen shows.</summary>
public static class LorvanePreGameShowCfgForNewIntroIslands
{
    public static int levelToShowPalmLeavesNew = 7;
    public static int levelToShowPalmLeavesOld = 7;
    public static int levelToShowBannerNew = 7;
    public static int levelToShowBannerOld = 7;
    public static int levelToShowStarWoodBlock = 7;
    public static int levelToShowSpeedIntroMin = 7;
    public static int levelToShowSpeedIntroMax = 8;
    public static int levelToShowSpeedOld = 9;
    public static int levelToShowStreakIntroMin = 7;
    public static int levelToShowStreakIntroMax = 10;
    public static int levelToShowStreakOld = 11;
    public static int levelToShowGoal = 7;
    public static int levelToShowGoalSpeed = 9;
    public static int levelToShowAll = 11;
}
