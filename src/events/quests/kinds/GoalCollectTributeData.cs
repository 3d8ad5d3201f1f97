/// <summary>Find tributes for the club's volcano.</summary>
public sealed class GoalCollectTributeData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalCollectTributeSyncData);

    /// <summary>
    /// A club event must be running and the cached perk must show a lit volcano; no cached perk
    /// counts as unlit.
    /// </summary>
    public override bool ActivationCriteriaMet() => base.ActivationCriteriaMet() && ClubPerksCfgManager.Inst.CurrentEvent != null
        && ClubsOperationManager.Inst.GetCurrentPerkWithoutNetworkCall()?.IsVolcanoIgnited == true;

    public override void GetLatestAvailableLevel(out int trackId, out int levelNum)
    {
        // A known tribute location goes before the ordinary choice of level.
        if (ClubPerkTributeManager.Inst.NextTributeLocation is { } tribute)
            (trackId, levelNum) = (tribute.trackId, tribute.levelNum);
        else
            base.GetLatestAvailableLevel(out trackId, out levelNum);
    }

    public static void ReportProgress(int tributesCollected)
    {
        // A failure is logged and doesn't reach the caller. The player's record is raised first,
        // so it keeps its progress if the analytics event or the club step then throws.
        try
        {
            if (tributesCollected < 1 || !GoalReport.IsAvailable)
                return;
            GoalReport.Add<GoalCollectTributeData, GoalCollectTributeSyncData>(tributesCollected);
            QuestAnalytics.SendClubQuestProgressChecksEvent<GoalCollectTributeData>();
            GoalReport.AddToClub<GoalCollectTributeData>(tributesCollected);
        }
        catch (Exception exception)
        {
            HOKU.Error("GoalCollectTributeData.ReportProgressToQuests", HOKU.Topic.TRIBUTE, exception);
        }
    }
}

public sealed class GoalCollectTributeSyncData : GoalAmountSyncData
{
    public override Type GetStaticDataType() => typeof(GoalCollectTributeData);
}
