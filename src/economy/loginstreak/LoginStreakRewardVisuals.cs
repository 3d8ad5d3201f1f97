/// <summary>How rewards look on the belt of the streak.</summary>
public class LoginStreakRewardVisuals(IRewardVisualCfg rewardVisualsCfg)
{
    public Sprite? GetIconForRewardType(IRewardItem? rewardItem)
    {
        if (rewardItem == null)
            return null;
        if (rewardVisualsCfg.GetConfig(rewardItem) is { } entry)
            return entry.LoginStreakSprite;
        HOKU.Error(" LoginStreakRewardVisuals => GetIconForRewardType => Could not find Icon for reward " + rewardItem.GetRewardType(), HOKU.Topic.NONE);
        return null;
    }
}
