public interface IClubMVPTrackerService
{
    /// <summary>One of the best of his club in the last week of perks. The title lasts until the next one ends.</summary>
    bool IsUserAClubMVP(ClubMVPPlayerData? clubMVPPlayerData);
}

/// <inheritdoc cref="IClubMVPTrackerService"/>
public sealed class ClubMVPTrackerService : IClubMVPTrackerService, IDisposable
{
    private readonly IClubsOperationManager clubs;

    public ClubMVPTrackerService(IClubsOperationManager clubs)
    {
        this.clubs = clubs;
        clubs.onSuccessfullyCreatedClub += Revoke;
        clubs.onSuccessfullyJoinedClub += Revoke;
        clubs.onSuccessfullyLeftClub += Revoke;
    }

    public bool IsUserAClubMVP(ClubMVPPlayerData? clubMVPPlayerData) => clubMVPPlayerData != null && ClubMVPCfg.Inst is { clubMVPFeatureEnabled: true } rules
        && clubMVPPlayerData.lastClubPerkEventRank <= rules.clubMVPRankCutoff
        && ClubPerksCfgManager.Inst.PreviousEventIgnoreAB is { } last && clubMVPPlayerData.lastClubPerkEventId == last.eventId;

    public void Dispose()
    {
        clubs.onSuccessfullyCreatedClub -= Revoke;
        clubs.onSuccessfullyJoinedClub -= Revoke;
        clubs.onSuccessfullyLeftClub -= Revoke;
    }

    /// <summary>The title was won with the others.</summary>
    private static void Revoke(ClubModel? club)
    {
        var player = PlayerData.GetPlayerData();
        if (player.clubMVPPlayerData is not { lastClubPerkEventId.Length: > 0 } title)
            return;
        (title.lastClubPerkEventRank, title.lastClubPerkEventId) = (0, "");
        player.SaveAndSyncToServer();
    }
}
