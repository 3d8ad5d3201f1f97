/// <summary>
/// What can be asked and done about clubs, by kinds. In all of them a reply goes into the cache first, then events tell of it, and last the caller
/// hears: of the result or of the error, never of both.
/// </summary>
internal abstract class ClubOperations(ClubsOperationManager clubs)
{
    protected ClubsOperationManager Clubs => clubs;

    protected static ClubsNetwork Network => ClubsNetwork.Inst;

    protected static ClubsCachedDataCenter Cache => ClubsCachedDataCenter.Inst;

    protected static ClubPerksCfgManager Calendar => ClubPerksCfgManager.Inst;

    protected static string UserId => PlayerData.GetPlayerData().userId ?? "";

    /// <summary>The latest island of the map, by which clubs choose.</summary>
    protected static int Progress => IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.islandID ?? 1;

    /// <param name="take">What a good reply changes before the caller hears.</param>
    protected static Action<T?, ZOZNetworkError?> Answer<T>(Action<T?, ClubsOperationError?>? handler, Action<T>? take = null) where T : class => (reply, error) =>
    {
        if (error != null || reply == null)
        {
            handler?.Invoke(null, new ClubsOperationError(error));
            return;
        }
        take?.Invoke(reply);
        handler?.Invoke(reply, null);
    };

    /// <summary>For operations without a result.</summary>
    protected static Action<T?, ZOZNetworkError?> Outcome<T>(Action<ClubsOperationError?>? handler, Action? take = null) where T : class => (_, error) =>
    {
        if (error == null)
            take?.Invoke();
        handler?.Invoke(error == null ? null : new ClubsOperationError(error));
    };

    /// <summary>The answer may come when the player has long left, or be about another club: then it is only a club like others.</summary>
    protected void SyncRemoteClub(ClubModel club)
    {
        if (club.clubId == Cache.MyClubId)
            Clubs.Hear(club);
        else
            Cache.AddOrUpdateClub(club);
    }

    protected static bool TellIfKnown<T>(T? known, Action<T?, ClubsOperationError?>? handler) where T : class
    {
        if (known != null)
            handler?.Invoke(known, null);
        return known != null;
    }
}
