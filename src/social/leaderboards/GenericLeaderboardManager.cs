public interface IGenericLeaderboardManager
{
    void ClearPendingLeaderboardModel();

    /// <summary>An event runs, or one that is over has still to pay the player.</summary>
    bool HasEvent();

    /// <summary>Where the player can win points now, also while another event has still to pay him.</summary>
    GenericLeaderboardEvent? GetRunningBoard();

    string GetEventId();

    GenericLeaderboardData? GetGenericLeaderboardData();

    DateTime? GetEndDate();

    /// <summary>The board of the event that counts; none without an event.</summary>
    GenericLeaderboardEvent? GetBoard();
}

/// <summary>Which event of a feature's board counts now. One that has still to pay the player goes before the running one.</summary>
public abstract class GenericLeaderboardManager(IUnrewardedGenericLeaderboardManager unrewardedLeaderboards) : IGenericLeaderboardManager
{
    protected readonly IUnrewardedGenericLeaderboardManager unrewardedLeaderboardManager = unrewardedLeaderboards;

    protected UnrewardedPlayerLeaderboardModel? pendingLeaderboardModel;

    protected abstract string LeaderboardId { get; }

    public void ClearPendingLeaderboardModel() => pendingLeaderboardModel = null;

    public bool HasEvent()
    {
        try
        {
            if (!unrewardedLeaderboardManager.DidGetUnrewardedPlayerLeaderboards() || !IsFeatureEnabled())
                return false;
            if (unrewardedLeaderboardManager.GetUnrewardedPlayerLeaderboard(LeaderboardId) is { } unrewarded)
            {
                pendingLeaderboardModel = unrewarded;
                if (GetGenericLeaderboardData() != null)
                    return true;
                pendingLeaderboardModel = null;
                unrewardedLeaderboardManager.RemoveUnrewardedPlayerLeaderboard(LeaderboardId);
            }
            if (!HasEventInternal())
                return false;
            pendingLeaderboardModel = new() { leaderboardId = LeaderboardId, eventId = GetEventId(), themeId = GetThemeId() ?? "" };
            return true;
        }
        catch (Exception exception)
        {
            HOKU.Error("GenericLeaderboardManager.HasEvent exception", HOKU.Topic.LEADERBOARD_V2, exception, LeaderboardId);
            return false;
        }
    }

    public abstract GenericLeaderboardEvent? GetRunningBoard();

    public string GetEventId() => pendingLeaderboardModel?.eventId ?? GetEventIdInternal();

    public abstract GenericLeaderboardData? GetGenericLeaderboardData();

    public DateTime? GetEndDate() => GetEndDateInternal(pendingLeaderboardModel?.eventId ?? "");

    public GenericLeaderboardEvent? GetBoard() => HasEvent() && GetGenericLeaderboardData() is { } data
        ? new GenericLeaderboardEvent(data.LeaderboardConfig.id, GetEventId(), GetThemeId() ?? "", data.GoalConfig.progressType) : null;

    protected abstract bool IsFeatureEnabled();

    protected abstract string? GetThemeId();

    protected abstract bool HasEventInternal();

    protected abstract string GetEventIdInternal();

    protected abstract DateTime? GetEndDateInternal(string eventId);
}
