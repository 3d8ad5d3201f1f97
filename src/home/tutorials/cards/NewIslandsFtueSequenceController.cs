/// <summary>On the first islands each gold star is explained when it first counts: in the guide's dialog, while the star beats.</summary>
public class NewIslandsFtueSequenceController
{
    private const int OnboardingTrack = PlayfieldDataDB.ONBOARDING_TRACK_ID;

    private static IslandInfo? CurrentIsland => IslandController.CurrentController.OrNull()?.IslandInfo;

    public void CheckAndTriggerIsland0bLevel1Ftue() => Explain(LorvaneResultsShowCfgForNewIntroIslands.levelToShowGoldStarGoal,
        LorvaneFtueKeys.ISLAND0b_LEVEL_1_GOLDSTAR, GoldStarType.Goal, GoalStarClickHandler, new GoalStarTutorialShowFTUEEventParams());

    public void CheckAndTriggerIsland0bLevel3Ftue() => Explain(LorvaneOnboardingConfig.TIME_STAR_FTUE_LEVEL,
        LorvaneFtueKeys.ISLAND0b_LEVEL_3_GOLDSTAR, GoldStarType.Speed, TimeStarClickHandler, new SpeedStarTutorialShowFTUEEventParams());

    public void CheckAndTriggerIsland0bLevel5Ftue() => Explain(LorvaneOnboardingConfig.STREAK_STAR_FTUE_LEVEL,
        LorvaneFtueKeys.ISLAND0b_LEVEL_5_GOLDSTAR, GoldStarType.Streak, StreakStarClickHandler, new StreakStarTutorialShowFTUEEventParams());

    public void GoalStarClickHandler(LorvaneFtueCfgDB.LorvaneFtueCfg? cfg, object? extraData) =>
        Close(GoldStarType.Goal, new GoalStarTutorialHideFTUEEventParams());

    public void TimeStarClickHandler(LorvaneFtueCfgDB.LorvaneFtueCfg? cfg, object? extraData) =>
        Close(GoldStarType.Speed, new SpeedStarTutorialHideFTUEEventParams());

    public void StreakStarClickHandler(LorvaneFtueCfgDB.LorvaneFtueCfg? cfg, object? extraData) =>
        Close(GoldStarType.Streak, new StreakStarTutorialHideFTUEEventParams());

    public bool IsValidTrackAndLevel(int level) => IsValidNewOnboardngIslandTrack() && CurrentIsland!.CurrentLevelNum == level;

    public bool IsValidNewOnboardngIslandTrack() => CurrentIsland?.GetTrackID() == OnboardingTrack;

    private void Explain(int level, string category, GoldStarType star, Action<LorvaneFtueCfgDB.LorvaneFtueCfg, object?> onClick, FTUEEventParams shown)
    {
        if (!IsValidTrackAndLevel(level)
            || Locator.Inst.GetRequiredService<LorvaneFtueController>().GetCurrentActiveCategoryCfg(category) is not { } entry)
            return;
        LorvaneFtueView.LoadAndCall(view =>
        {
            if (view == null)
                return;
            view.ShowWithCfg(entry, onClick, null, "");
            GoldStarsHUDView.Inst.OrNull()?.CheckForActivePanelAndPlayPulseAnimForType(star);
            FTUEAnalyticHelper.SendEventForParams(shown);
        }, false, true);
    }

    private static void Close(GoldStarType star, FTUEEventParams hidden)
    {
        if (!LorvaneFtueView.IsShowing())
            return;
        LorvaneFtueView.Inst!.Hide();
        GoldStarsHUDView.Inst.OrNull()?.PlayStarIdleAnimForType(star);
        FTUEAnalyticHelper.SendEventForParams(hidden);
    }
}
