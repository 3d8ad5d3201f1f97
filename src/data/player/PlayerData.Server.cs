/// <summary>Hands the record to whoever posts it.</summary>
public sealed partial class PlayerData
{
    private Action<Action<PlayerNetwork.Result>?>? SyncToServerRequested;

    /// <summary>There is only one: it posts the record and tells how that went.</summary>
    public void RegisterSyncHandler(Action<Action<PlayerNetwork.Result>?> handler)
    {
        if (SyncToServerRequested != null)
            throw new InvalidOperationException("There is a sync handler registered, you can not register another unless you unregister.");
        SyncToServerRequested = handler;
    }

    public void UnregisterSyncHandler(Action<Action<PlayerNetwork.Result>?> handler)
    {
        if (SyncToServerRequested != handler)
            throw new InvalidOperationException("You are trying to unregister a handler that is not registered.");
        SyncToServerRequested = null;
    }

    /// <summary>The record is saved here in any case.</summary>
    public void SaveAndSyncToServer(Action<PlayerNetwork.Result>? result = null)
    {
        Save();
        if (SyncToServerRequested != null)
            SyncToServerRequested(result);
        else
            result?.Invoke(PlayerNetwork.Result.FAILURE);
    }

    public void AddAndSyncPlayerGamesPlayed()
    {
        clientGamesPlayedPending++;
        Save();
    }

    public void SavePlayerName(string name, Action<PlayerNetwork.Result>? result = null)
    {
        playerName = name;
        SaveAndSyncToServer(result);
    }

    public void SavePlayerPic(string picId, Action<PlayerNetwork.Result>? result = null)
    {
        this.picId = picId;
        SaveAndSyncToServer(result);
    }

    public void SavePlayerZudizazStars(long starCount, Action<PlayerNetwork.Result>? result = null)
    {
        zudizazStarsEarnedSoFar = starCount;
        SaveAndSyncToServer(result);
    }

    public void SaveNewPlayerOnboardingState(Action<PlayerNetwork.Result>? result = null)
    {
        hasNewOnboardingFlow = true;
        SaveAndSyncToServer(result);
    }

    public void SavePlayerCurrentClubState(Action<PlayerNetwork.Result>? result = null)
    {
        isPlayerCurrentlyInClubState = true;
        SaveAndSyncToServer(result);
    }
}
