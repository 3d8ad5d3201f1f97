public sealed partial class PlayerNetwork
{
    /// <summary>Forgets the player on this device, with all documents and progress.</summary>
    public void RemoveLocalData()
    {
        Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier = false;
        if (Lorvane.savedData == null)
            gamePrefs.Load(ref Lorvane.savedData);
        Lorvane.savedData!.ClearAllLevelData();
        gamePrefs.Save(Lorvane.savedData, true);
        _playerData.ClearData();
        // The server would count the games for whoever comes next.
        (_playerData.clientGamesPlayedPending, _playerData.playerStatsData) = (0, null);
        LorvaneSyncNamespaces.ClearAll(true);
        SyncDataNetwork.Inst.Reset();
        ClubsCachedDataCenter.Inst.ResetCache();
        ProfilePageNetwork.Reset();
        LeaderboardV2Manager.ClearData();
        CrashRecovery.RemoveLocalData();
        PaidEntry.Inst.Forget();
        LorvaneAnalyticsV2.ForgetTotals();
        // Whoever comes next has neither his lessons nor his points, nor a level that he left.
        foreach (var record in (IStorableRoot[])
            [
                new LorvaneFtueSequenceController.SavedData(), new LocalSeasonalEventData(), new LocalGenericLeaderboardData(), new CQV2QuestModelCache(),
                new VidoruvurevLevelDataCache(), new PowerStreakLevelDataCache(), new StreakLevelDataCache(),
            ])
            gamePrefs.Save(record, true);
    }

    private void SyncRemotePlayer(PlayerModel server, Merge merge)
    {
        SetClock(server);
        // Progress and purse belong to the game's root, so they wait for it.
        if (!Lorvane.Inst.Exists())
        {
            Lorvane.onCreated += () => SyncRemotePlayer(server, merge);
            return;
        }
        if (IsOvertaken(server, merge))
        {
            merge.Handler?.Invoke(Result.SUCCESS);
            return;
        }
        // Who hears of a new player may speak for him at once.
        TakeAccess(server);
        var isSwitched = _playerData.SetUserId(server.uuid);
        if (isSwitched)
        {
            RemoveLocalData();
            TakeAccess(server);
        }
        // A server that fell back to an older state takes nothing away, and gets back what it has lost.
        var hasFallenBack = !isSwitched && server.version < merge.Turn.Version;
        TakeIdentity(server, isSwitched);
        if (!hasFallenBack)
        {
            TakeChoices(server, isSwitched ? Choices : merge.Turn.Choices);
            TakeConsents(server, isSwitched);
            TakeFeatures(server, isSwitched ? Notes : merge.Turn.Notes);
        }
        var hasTakenName = TakeFirstName();
        if (hasFallenBack)
            _playerData.KeepCoins(server.tokenBalance);
        // While a change is unconfirmed, nobody knows whether this balance holds it. The post that settles it brings the balance along.
        else if (!_playerData.HasUnconfirmedCoins)
            _playerData.serverCoins = server.tokenBalance;
        _playerData.SyncRemoteCoins(merge.UpdateHudCoins);
        _playerData.version = server.version;
        _playerData.SyncRemoteLevelData(server.levelData, isSwitched);
        _playerData.ClearHighestLevelCache();
        Finish(server, merge, isSwitched);
        if (hasTakenName || hasFallenBack || merge.MayBringNews && HasNewsFor(server))
            Post();
    }

    private void SetClock(PlayerModel server)
    {
        var clock = CurrentTime.Inst;
        if (clock.IsSynched || server.serverTimestamp == 0)
            return;
        UIAnalyticHelper.SendLegacyUIEvent("server_time", "set_from_sync", $"{DateTime.UtcNow}");
        clock.SetServerTime(server.serverTimestamp);
    }

    /// <summary>An answer that a later request did not wait for may be older than what is known by now.</summary>
    private bool IsOvertaken(PlayerModel server, Merge merge) =>
        inProgress != merge.Turn && server.uuid == _playerData.userId && server.version < _playerData.version;

    private void TakeAccess(PlayerModel server)
    {
        if (!string.IsNullOrEmpty(server.lorvaneAccessToken))
            _playerData.lorvaneAccessToken = server.lorvaneAccessToken;
    }

    private void TakeIdentity(PlayerModel server, bool isSwitched)
    {
        if (string.IsNullOrEmpty(server.hashedUUID))
        {
            HOKU.Error("The server did not respond with a hashedUUID.. this should never happen.", HOKU.Topic.NONE);
            _authenticationService.Reset();
        }
        else
        {
            _authenticationService.CachePlayerHashedUUID(server.hashedUUID, isSwitched);
        }
        (_playerData.created, _playerData.nameChangeCount, _playerData.thanksCount) = (server.created, server.nameChangeCount, server.thanksCount);
        if (!string.IsNullOrEmpty(server.helpshiftToken))
            _playerData.helpshiftToken = server.helpshiftToken;
        if (string.IsNullOrEmpty(server.facebookId) && !string.IsNullOrEmpty(server.deviceId))
        {
            if (PermanentStorage.Get(DEVICE_ID_KEY) != server.deviceId)
                PermanentStorage.Store(DEVICE_ID_KEY, server.deviceId);
            _playerData.deviceId = server.deviceId;
        }
        _playerData.facebookId = server.facebookId;
    }

    /// <summary>What the player has chosen since the request began stays, and goes out with the next post.</summary>
    private void TakeChoices(PlayerModel server, (string? Name, string? Portrait, string? Language) before)
    {
        var now = Choices;
        if (now.Name == before.Name)
            _playerData.playerName = server.playerName;
        if (now.Portrait == before.Portrait)
            _playerData.picId = server.picId;
        if (server.languageSelectionPlayerData == null || now.Language != before.Language)
            return;
        _playerData.languageSelectionPlayerData = server.languageSelectionPlayerData;
        Text.Inst.SetLanguageFromPlayerData();
    }

    private void TakeConsents(PlayerModel server, bool isSwitched)
    {
        if (server.gdprPlayerData is { } gdpr && IsNewer(gdpr.timestamp, _playerData.gdprData.Timestamp))
        {
            gdpr.IsInEU = _playerData.gdprData.IsInEU;
            _playerData.gdprData = gdpr;
            AdsConsent.TellSdk();
        }
        if (server.ccpaPlayerData is { } ccpa && IsNewer(ccpa.timestamp, _playerData.ccpaData.Timestamp))
            _playerData.ccpaData = ccpa;
        if (server.rowPlayerData is { } row && IsNewer(row.timestamp, _playerData.rowData.Timestamp))
            _playerData.rowData = row;
        _playerData.doNotSellPii = server.doNotSellPii;

        // −1 is a decision that holds whenever it was made.
        bool IsNewer(long remote, long local) => isSwitched || local < remote || remote == -1;
    }

    /// <summary>A player without a name gets the one of the social network, else that of all guests.</summary>
    private bool TakeFirstName()
    {
        var guestName = ProfilePageData.Inst?.defaultGuestName;
        if (_facebookService is { IsLoggedIn: true, me.firstName: { Length: > 0 } firstName })
        {
            if (!string.IsNullOrEmpty(_playerData.playerName) && _playerData.playerName != (guestName ?? "Guest"))
                return false;
            _playerData.playerName = firstName;
            return true;
        }
        if (string.IsNullOrEmpty(_playerData.playerName) && guestName != null)
            _playerData.playerName = guestName;
        return false;
    }

    /// <summary>What was noted since the request began stays, too.</summary>
    private void TakeFeatures(PlayerModel server, (string League, string Shop, string Title, string Star) before)
    {
        var now = Notes;
        if (now.League == before.League)
            _playerData.clubLeaguesPlayerData = server.clubLeaguesPlayerData ?? new ClubLeaguesPlayerData();
        if (now.Shop == before.Shop)
            _playerData.shopPlayerData = server.shopV2PlayerData ?? new ShopPlayerData();
        if (now.Title == before.Title)
            _playerData.clubMVPPlayerData = server.clubMVPPlayerData ?? new ClubMVPPlayerData();
        if (now.Star == before.Star)
            _playerData.clubSeasonalEventMvpPlayerData = server.clubSeasonalEventMvpPlayerData ?? new ClubSeasonalEventMvpPlayerData();
        _playerData.leaderboardEventId = server.leaderboardEventId;
        _playerData.isBanned = server.isBanned;
        _playerData.TotalZudizazStarCount = server.totalZudizazStarsEarned;
        // None of these is ever taken back.
        _playerData.redStarBoosterTutorial |= server.redStarBoosterTutorial;
        _playerData.hasNewOnboardingFlow |= server.hasNewOnboardingFlow;
        _playerData.isPlayerCurrentlyInClubState |= server.isPlayerCurrentlyInClubState;
    }

    private void Finish(PlayerModel server, Merge merge, bool isSwitched)
    {
        _playerData.Save();
        Release(merge.Turn);
        merge.Handler?.Invoke(Result.SUCCESS);
        UpdateDeviceIdentifiers(server.hashedUUID, 0, 0);
        // The other player has consents of their own to give.
        if (isSwitched)
            privacyFlowManager.StartPrivacyConsentProcess();
        else if (LorvaneGlobals.Inst.Exists() && DIPSCfg.Inst.Exists())
            DIPSCfg.Inst!.QueueTrigger(DIPSTriggerType.ON_SYNC_PLAYER, "", "", true);
        initialLoadHasOccurred = true;
    }

    /// <summary>What was won or earned while the server could not be reached.</summary>
    private bool HasNewsFor(PlayerModel server) => _playerData.HasUnconfirmedCoins || _playerData.clientCoinsPending != 0
        || _playerData.levelData?.Any(track => !string.IsNullOrEmpty(track?.unlocked)
            && track.unlocked != PlayerModelLevelTrack.GetTrack(server.levelData, track.trackId)?.unlocked) == true;

    private static string Shortened(string? id) => id is { Length: > 4 } ? id[..4] + "…" : id ?? "";

    private sealed record Merge(Turn Turn, Action<Result>? Handler, bool UpdateHudCoins, bool MayBringNews);
}
