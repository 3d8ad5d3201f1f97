[NotBuilt]
public partial class LoginStreakCfgDB : DataAsset
{
    public int maxFixedRewardDay = 30;
    public bool featureFlag;
    public bool isLoginStreakActive;
    public int minLevelToShowLoginStreak;
    public int dailyBonusBaseCoinRewardAmount = 3000;
    public bool newUser;
    public bool dailyBonusConsolidationOn;

    public static LoginStreakCfgDB? Inst => LorvaneGlobals.Inst?.loginStreakCfg;
}
