/// <summary>
/// Holds the switches of the star HUD, off in a new instance, and the levels and animation names of
/// the intro island.
/// </summary>
public class GoldStarsHUDCfg : ValidatedScriptableObject
{
    public bool useNewGoldStarHUDWithV1bStreakMeter;
    public bool streakStarTiersEnabled;
    public bool useNewGoldStarHUDFTUE;
    public bool completionStarSharksEnabled;
    public bool speedStarMoreTimeEnabled;
    public bool useNewGoldStarHUDLiveOpsSet;
}

/// <summary>On the intro island the stars come one by one.</summary>
public static class GoldStarShowCfgForNewIntroIslands
{
    /// <summary>
    /// The levels are compared with &gt;=, so at level 4 the speed star is in and the streak star
    /// is not; from level 5 both are.
    /// </summary>
    public const int levelToShowTimerStar = 4;
    public const int levelToShowStreakStar = 5;
    public const string goalPulseAnim = "hud_ftue_goal_star";
    public const string timerPulseAnim = "hud_ftue_speed_star";
    public const string streakPulseAnim = "hud_ftue_streak_star";
    public const string hudIdleAnim = "Idle";
}
