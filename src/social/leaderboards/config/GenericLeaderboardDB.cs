/// <summary>
/// Turns the loose rows of the config asset into one checked GenericLeaderboardData for a board and
/// a goal. GetLeaderboardData looks in its cache first; on a miss Assemble finds the rows, has
/// GenericLeaderboardConfigValidator check them, and logs the first fault. The result is cached
/// even when it is null, so after the config changes ClearCache must be called before new rows are
/// seen.
/// </summary>
public interface IGenericLeaderboardDB
{
    /// <summary>Null for a board that doesn't exist, or whose rows have a fault.</summary>
    GenericLeaderboardData? GetLeaderboardData(string leaderboardId, string goalId);

    void ClearCache();
}

/// <summary>Puts the rows of a board together, once: who asks with every card of the harbour would report each fault as often.</summary>
public sealed class GenericLeaderboardDbWrapper(ICustomLogger logger, IRewardCfgDB rewardDb)
    : LiveOpsScriptableObjectConfigWrapper<GenericLeaderboardConfigDB>, IGenericLeaderboardDB
{
    /// <summary>
    /// Null is stored too, and means a fault that is already reported. The key heeds case although
    /// the rows are matched without it, so two spellings of one id are assembled and reported
    /// separately.
    /// </summary>
    private readonly Dictionary<(string Board, string Goal), GenericLeaderboardData?> _known = [];

    protected override GenericLeaderboardConfigDB? GlobalConfigObject => LorvaneGlobals.Inst?.genericLeaderboardConfigDB;

    public GenericLeaderboardData? GetLeaderboardData(string leaderboardId, string goalId)
    {
        // Not cached, so a call made before the config is loaded doesn't spoil later ones. It also
        // has to come before GlobalConfigObject is used as not null.
        if (!IsLoaded(true))
            return null;
        if (!_known.TryGetValue((leaderboardId, goalId), out var data))
            _known[(leaderboardId, goalId)] = data = Assemble(GlobalConfigObject!, leaderboardId, goalId);
        return data;
    }

    public void ClearCache() => _known.Clear();

    private GenericLeaderboardData? Assemble(GenericLeaderboardConfigDB db, string leaderboardId, string goalId)
    {
        // If an id occurs twice, the first row counts.
        var board = Array.Find(db.leaderboardConfigs, one => IsSame(one.id, leaderboardId));
        if (board == null)
            return Report($"GenericLeaderboardConfigAccess.GetConfig() could not find lb config with id {leaderboardId}");
        var goal = Array.Find(db.goalConfigs, one => IsSame(one.id, goalId));
        if (goal == null)
            return Report($"GenericLeaderboardGoalConfigAccess.GetGoalConfig() could not find goal config for event with id {goalId}");
        // FindAll keeps the order of the asset. The validator relies on it, and so does
        // FindRewardId, which falls back to a league's last row.
        var leagues = Array.FindAll(db.leagueConfigs, one => IsSame(one.leaderboardId, leaderboardId));
        var rewards = Array.FindAll(db.rankRewardConfigs, one => IsSame(one.leaderboardId, leaderboardId));
        // Each check runs only if the one before found nothing, so at most one fault is reported
        // at a time.
        var fault = GenericLeaderboardConfigValidator.FindFault(goal) ?? GenericLeaderboardConfigValidator.FindFault(leagues, leaderboardId)
            ?? GenericLeaderboardConfigValidator.FindFault(rewards, leagues, leaderboardId, rewardDb);
        return fault == null ? new GenericLeaderboardData(board, goal, leagues, rewards) : Report(fault);
    }

    private static bool IsSame(string id, string other) => id.Equals(other, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Returns null, so that Assemble can log and leave in one expression.
    /// </summary>
    private GenericLeaderboardData? Report(string fault)
    {
        logger.ErrorLog(fault, null);
        return null;
    }
}
