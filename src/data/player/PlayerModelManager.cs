/*
 * Builds the PlayerModel that is posted for the local player, as a coroutine that runs only while
 * its caller steps through it. It sets the identifiers first, then for an existing user the
 * version, event and synced levels, then the feature data and analytics that new users send too.
 * The model is handed over only when it is complete. On the way it also writes to the player's
 * leaderboard event id and to the stored analytics.
 */
using System.Collections;

public interface IPlayerModelManager
{
    /// <summary>Builds what is posted of a player. Either of the two callbacks is called, once.</summary>
    IEnumerator CreateForPost(IPlayerData playerData, bool useUuid, bool useDeviceId, bool makeNewUser, Action<PlayerModel> resultantPlayerModel,
        Action<Exception> error);
}

public sealed class PlayerModelManager(IFacebookService facebook, IVexoAppInfo appInfo, ILorvaneAnalyticsV2Service analytics, IGamePrefs gamePrefs,
    ILeaderboardV2Manager leaderboard, IGuestUtil guest, IEndOfWorldSyncNamespace endOfWorld) : IPlayerModelManager
{
    private const string DefaultPortrait = "default";

    public IEnumerator CreateForPost(IPlayerData playerData, bool useUuid, bool useDeviceId, bool makeNewUser,
        Action<PlayerModel> resultantPlayerModel, Action<Exception> error)
    {
        var model = new PlayerModel();
        // Reports an exception that ends the coroutine; a null means that there is nothing to
        // report.
        var onFailure = new RunAfterCurrentCoroutine(exception =>
        {
            if (exception != null)
                error(exception);
        });
        // Yielded before the other steps, so that a failure in any of them can reach the error
        // callback.
        yield return onFailure;
        // Only reports the pending coins; the post is built all the same.
        if (playerData.serverCoinsPending != 0)
            analytics.Helpers.TempAnalyticHelper.SendTempAnalytic("Missing Coins: serverCoinsPending is non-zero on PlayerData.DoPost",
                $"{playerData.serverCoins}", $"{playerData.serverCoinsPending}", $"{playerData.clientCoinsPending}");
        // An identifier that wasn't asked for stays null in the model.
        model.uuid = useUuid ? playerData.userId : null;
        model.deviceId = useDeviceId ? playerData.deviceId : null;
        model.gamesPlayedCount = playerData.clientGamesPlayedPending;
        model.vexoGuestId = guest.GetGuestUsername();
        model.version = 1;
        if (!makeNewUser)
        {
            model.version = playerData.version + 1;
            // The event id is written to the player as well as to the model. Without a current
            // event the player keeps his old id and the model has none.
            if (leaderboard.TryGetOrCreateCurrentEventPlayerData() is { } league)
                model.leaderboardEventId = playerData.leaderboardEventId = league.eventId;
            // Has to finish before FillProfile reads levelData, or the post could go out with
            // levels from before the sync.
            yield return playerData.SyncLevelDataToPlayerData();
            FillProfile(model, playerData);
        }
        FillFeatures(model, playerData);
        model.analytics = UpdateAnalytics();
        // Must come before the result is handed over, so that the error callback can't follow a
        // result.
        onFailure.Cancel();
        resultantPlayerModel(model);
    }

    /// <summary>What every new player has anyway stays out.</summary>
    private static void FillProfile(PlayerModel model, IPlayerData playerData)
    {
        model.levelData = playerData.levelData;
        model.redStarBoosterTutorial = playerData.redStarBoosterTutorial;
        // Levels and the tutorial flag are set by now, so without the profile page data only name
        // and portrait are left out.
        if (!ProfilePageData.Inst.Exists())
            return;
        model.playerName = ProfilePageData.IsGuestName(playerData.playerName) ? null : playerData.playerName;
        model.picId = playerData.picId == DefaultPortrait ? null : playerData.picId;
    }

    private void FillFeatures(PlayerModel model, IPlayerData playerData)
    {
        model.clubLeaguesPlayerData = playerData.clubLeaguesPlayerData;
        model.shopV2PlayerData = playerData.shopPlayerData;
        model.clubMVPPlayerData = playerData.clubMVPPlayerData;
        model.clubSeasonalEventMvpPlayerData = playerData.clubSeasonalEventMvpPlayerData;
        model.languageSelectionPlayerData = playerData.languageSelectionPlayerData;
        // Comes from the end-of-world service, unlike the other features, which are read from the
        // player.
        model.totalZudizazStarsEarned = endOfWorld.TotalStarsCollectedAllSeasonsSoFar;
        model.hasNewOnboardingFlow = playerData.hasNewOnboardingFlow;
        model.isPlayerCurrentlyInClubState = playerData.isPlayerCurrentlyInClubState;
    }

    private PlayerAnalytics UpdateAnalytics()
    {
        PlayerAnalytics? facts = null;
        // Starts from the stored facts, so that values not set below survive the save.
        gamePrefs.Load(ref facts);
        facts!.appVersion = appInfo.AppVersion.ToString();
        facts.tokensPurchased = analytics.savedData.totalAmountTokensPurchased;
        // Without a login or a loaded profile the name stored earlier stays.
        if (facebook is { IsLoggedIn: true, me: { } profile })
            facts.facebookName = $"{profile.firstName} {profile.lastName}";
        facts.deviceModel = Device.Model;
        facts.deviceName = Device.Name;
        facts.deviceUniqueIdentifier = Device.UniqueId;
        facts.operationSystem = Device.OperatingSystemText;
        // Stored while the model is being built, so the facts are kept whether or not the post
        // succeeds.
        gamePrefs.Save(facts, false);
        return facts;
    }
}
