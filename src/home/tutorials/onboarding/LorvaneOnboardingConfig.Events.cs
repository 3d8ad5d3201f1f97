/// <summary>What new players see of events and quests, and what they get for finishing the first island.</summary>
public partial class LorvaneOnboardingConfig
{
    private const int LastIntroLevel = 6;
    private const string IntroRewardGiven = "intro_island_completion_reward_given";

    public bool ShouldHideNoEventCardForEventCenterMainUI() =>
        IsNewOnboardingPath() && UnlockedLevel < startLevelForEventCenterNewOnboardingFlow;

    public bool ShouldHideNoEventCardForEventCenterProgressUI(int levelJustPlayed, bool firstTimeWin) => IsNewOnboardingPath()
        && (UnlockedLevel < startLevelForEventCenterNewOnboardingFlow || WasEventCenterJustUnlocked(levelJustPlayed, firstTimeWin));

    public EventCenterUnlockGraphicType ShouldShowUnlockGraphicForEventCenterProgressUI(int levelJustPlayed, bool firstTimeWin)
    {
        if (!IsNewOnboardingPath() || firstTimeWin && levelJustPlayed == startLevelForQuestsNewOnboardingFlow - 1)
            return EventCenterUnlockGraphicType.NoEventUnlockGraphic;
        return WasEventCenterJustUnlocked(levelJustPlayed, firstTimeWin) || UnlockedLevel < startLevelForEventCenterNewOnboardingFlow
            ? EventCenterUnlockGraphicType.EventUnlockWithoutBirdGraphic
            : EventCenterUnlockGraphicType.NoEventUnlockGraphic;
    }

    public bool ShouldHideLeaderboardHudOnResultsForNewOnboarding(int levelJustPlayed, bool firstTimeWin) => IsNewOnboardingPath()
        && (UnlockedLevel <= startLevelForLeaderboardsNewOnboardingFlow
            || firstTimeWin && levelJustPlayed == startLevelForLeaderboardsNewOnboardingFlow && UnlockedLevel == levelJustPlayed + 1);

    public bool CanShowPregameStoryTipsForNewOnboarding()
    {
        if (!IsActiveNewIntroIsland() && !IsNewOnboardingPath() || IsCurrentBoatTracks())
            return false;
        return GetCurrentTrackId() switch
        {
            IntroIslandTrack => true,
            MainTrack => UnlockedLevel <= lastMainTrackLevelToShowTipsOnPreGame,
            _ => false,
        };
    }

    public bool IsQuestForOnboarding(string questId) => onboardingQuestIdsToShowTimerMap.ContainsKey(questId);

    public bool IsOnboardingBonusQuest(string questId) =>
        !string.IsNullOrEmpty(questId) && onboardingDailyToSpecialQuestMap.ContainsValue(questId);

    public string? CheckEligibilityAndGetSpecialBonusQuestWithDailyQuest(string dailyQuestId) =>
        IsQuestForOnboarding(dailyQuestId) ? onboardingDailyToSpecialQuestMap.GetValueOrDefault(dailyQuestId) : null;

    public PlayfieldData? GetCurrentPlayfieldDataForOnboardingMainTrack(TrackAndLevel trackAndLevel) => trackAndLevel.trackId == MainTrack
        ? Array.Find(playfieldDataForOnboardingMainTrackLevels, level => level.mainTrackLevelId == trackAndLevel.level)?.pfData
        : null;

    /// <summary>Runs after every win, but a player finishes the first island once.</summary>
    public void CheckAndGiveRewardsForIntroIslandCompletion()
    {
        if (!IsActiveNewIntroIsland() || !IsCurrentIslandLevelGreaterThanOrEqualToLevel(LastIntroLevel)
            || FlagInventory.Inst.GetBool(IntroRewardGiven, false))
            return;
        var rewards = RewardCfgDB.Inst;
        string[] prizes = [.. new[] { introIslandCompleteFreeplayTimerId, introIslandCompletionCoinRewardId }.Where(id => rewards.GetRewards(id, true).Count > 0)];
        if (prizes.Length == 0)
            return;
        FlagInventory.Inst.SetBool(IntroRewardGiven, true, true);
        foreach (var prize in prizes)
            if (rewards.GetRewards(prize, true)[0] is { rewardType: RewardType.FREEPLAY_TIMER } timer)
                TimerSyncData.Inst.ActivateTimer(timer.rewardSubtype, TimerSyncData.Inst.freePlayTimer, false);
            else
                RewardClaimCenter.ClaimRewards(prize, "onboarding_island0a_completion_reward", "onboarding-island0a", "", "");
    }

    private static bool WasEventCenterJustUnlocked(int levelJustPlayed, bool firstTimeWin) =>
        Services.Of<IFeatureUnlockedService>().EventHubWasJustUnlocked(levelJustPlayed, firstTimeWin);
}
