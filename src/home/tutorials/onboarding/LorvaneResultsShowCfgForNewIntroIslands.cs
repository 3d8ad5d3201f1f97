/// <summary>From which level of the intro islands each part of the results screen shows.</summary>
public static class LorvaneResultsShowCfgForNewIntroIslands
{
    public static int levelToShowBannerNew = 3;
    public static int levelToShowGoldStarGoal = 3;
    public static int levelToShowGoldTimeStar = 4;
    public static int levelToShowGoldStreakStar = 5;
}
