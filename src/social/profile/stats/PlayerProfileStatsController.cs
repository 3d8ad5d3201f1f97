/// <summary>
/// Links the stats view with the stats: panel events come back to the view as scroll, expand and
/// collapse commands, and LoadStats has each number written into its row when it arrives.
/// </summary>
public interface IPlayerProfileStatsController
{
    void OnEnable();

    void OnExpand();

    void OnCollapse();

    void LoadStats(string tuid);
}

public sealed class PlayerProfileStatsController(IPlayerProfileStatsView view, IPlayerProfileStats playerStats) : IPlayerProfileStatsController
{
    public void OnEnable() => view.ScrollStats(true);

    public void OnExpand() => view.ExpandStats();

    public void OnCollapse() => view.CollapseStats();

    public void LoadStats(string tuid)
    {
        // Four kinds with three numbers make twelve questions, which the data service can answer
        // from one request.
        foreach (var kind in Enum.GetValues<PlayerProfileEventStatsTypesEnum>())
        {
            playerStats.EventMostRecentlyCompleted(kind, tuid, stat => view.SetEventMostRecentlyCompleted(kind, stat));
            playerStats.EventLifeTime(kind, tuid, stat => view.SetEventLifeTime(kind, stat));
            playerStats.EventSingleEventHighScore(kind, tuid, stat => view.SetEventSingleEventHighScore(kind, stat));
        }
    }
}
