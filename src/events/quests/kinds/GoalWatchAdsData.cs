/// <summary>Watch videos.</summary>
public sealed class GoalWatchAdsData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalWatchAdsSyncData);

    /// <summary>
    /// The quest starts only while a video can be offered at the quest placement.
    /// </summary>
    public override bool ActivationCriteriaMet() =>
        base.ActivationCriteriaMet() && AdRewardVideoController.Inst.CanShowAdCTAFor(AdVideo.GamePlacement.QUEST, true);

    public static void ReportProgress(int adsWatchedCount) => GoalReport.Add<GoalWatchAdsData, GoalWatchAdsSyncData>(adsWatchedCount);
}

public sealed class GoalWatchAdsSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalWatchAdsData);

    /// <summary>
    /// Reports after the target is reached are dropped, but the last one isn't cut: at 4 of 5, a
    /// report of 2 goes on whole.
    /// </summary>
    public override void AddProgress(int progressDelta, bool flush, bool debugOverride)
    {
        if (Current < Target)
            base.AddProgress(progressDelta, flush, debugOverride);
    }
}
