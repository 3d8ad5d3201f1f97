/// <summary>The rules of the streak. What each day pays is up to the server, which reads the same table.</summary>
public partial class LoginStreakCfgDB : DataAsset
{
    public LoginRewardCfg[] fixedRewards = [];
    public LoginRewardCfg[] cyclingRewards = [];
    public LoginRewardCfg[] milestoneRewards = [];
    public int maxFixedRewardDay = 30;
    public bool featureFlag;
    public bool isLoginStreakActive;
    public int minLevelToShowLoginStreak;
    public int dailyBonusBaseCoinRewardAmount = 3000;
    public bool newUser;
    public bool dailyBonusConsolidationOn;

    public static LoginStreakCfgDB? Inst => LorvaneGlobals.Inst?.loginStreakCfg;

    public bool HasClearedMinLoginStreakLevel()
    {
        var least = LorvaneOnboardingConfig.IsNewOnboardingPath()
            ? LorvaneOnboardingConfig.Inst!.startLevelToShowLoginStreakForNewOnboardingFlow
            : minLevelToShowLoginStreak;
        return Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= least;
    }

    public string? GetRewardIdForMilesoneDay(int milestoneDay)
    {
        if (milestoneDay >= 1)
            return Array.Find(milestoneRewards, reward => reward.day == milestoneDay)?.rewardId;
        HOKU.Error(" MilestoneDay is negative for fetching login streak rewardId ", HOKU.Topic.NONE);
        return null;
    }
}

[Serializable]
public class LoginRewardCfg
{
    public int day;
    public string rewardId = "";
}
