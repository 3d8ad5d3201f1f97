public static class RewardViews
{
    /// <summary>Shows what an event pays, by the id that its records name.</summary>
    public static void ShowReward(this SingleRewardView? view, string rewardId)
    {
        if (view.Exists())
            view.SetReward(Locator.Inst.GetRequiredService<IRewardCfgDB>().GetSingleReward($"rw_{rewardId}"), RewardMaterialSetting.Normal);
    }
}
