/// <summary>Counts how often something was done.</summary>
public class PCBasicProgressData : CollectionGoalBaseData
{
    private const int Anywhere = -1;

    public PCGoalTaskType taskType;
    public int trackId = Anywhere;
    public int islandId = Anywhere;
    public int levelId = Anywhere;

    public override Type GetSyncDataType() => typeof(PCBasicProgressSyncData);

    /// <summary>The goal counts where the player is.</summary>
    public bool ValidLocationData() => (trackId == Anywhere || trackId == Lorvane.TrackId)
        && (islandId == Anywhere || islandId == Lorvane.Inst.OrNull()?.GetCurrentIslandId())
        && (levelId == Anywhere || levelId == Lorvane.Inst.OrNull()?.GetCurrentLevelId());
}

public class PCBasicProgressSyncData : CollectionGoalSyncData
{
    private static readonly HashSet<PCGoalTaskType> Counted =
    [
        PCGoalTaskType.USE_WILD, PCGoalTaskType.USE_BOOSTER, PCGoalTaskType.PLAY_GAME, PCGoalTaskType.WIN_GAME, PCGoalTaskType.COMPLETE_DAILY_QUEST,
        PCGoalTaskType.COLLECT_ZUVS_TREASURE, PCGoalTaskType.INVITE_FRIEND, PCGoalTaskType.HELP_FRIEND, PCGoalTaskType.ASK_FOR_HELP,
    ];

    public static void ReportProgress(PCGoalTaskType taskType, int delta)
    {
        foreach (var goal in CollectionDataDB.GetGoalsOfType<PCBasicProgressData>().Where(goal => goal.taskType == taskType && goal.ValidLocationData()))
            if (CollectionSyncNamespace.Inst.GetOrCreateSyncData(goal.id, true) is PCBasicProgressSyncData record && IsCounted(taskType))
                record.AddProgress(delta, true);
        PCClubSyncData.ReportProgress(taskType, delta);
    }

    public override Type GetStaticDataType() => typeof(PCBasicProgressData);

    private static bool IsCounted(PCGoalTaskType taskType) => Counted.Contains(taskType) || taskType == PCGoalTaskType.LOGIN_FACEBOOK
        && Services.Of<IFacebookService>().IsLoggedIn && !string.IsNullOrEmpty(PlayerData.GetPlayerData().facebookId);
}
