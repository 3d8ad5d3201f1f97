/*
 * Decides what a fresh login means for the save on this device and carries out the change to
 * another save. ValidateLogin asks the backend how the credentials relate to the present player,
 * lets the player confirm where his save would be left, and then links the login or takes over the
 * other player's id. Before such a takeover TellBackendAll sends what is still pending.
 * RestartAsOther stores the mark IsSaveOfAnother and asks for a restart, for which it hands over
 * Forget to wipe the local data. If the program ends earlier, the stored mark lets
 * ForgetPlayerBefore do that wipe later.
 */
using System.Collections;
using Status = LorvaneGame.Network.lorvane.player.linkedIdentifiers.check.ResponseStatus;

public partial class AuthenticationService
{
    /// <summary>How long the old save may take to tell the backend what it doesn't know yet.</summary>
    private const float SyncPatience = 15;

    /// <summary>
    /// True while the restart alert is open, so that another change of player, such as a Reset,
    /// opens no second one.
    /// </summary>
    private bool isHandlingAccountSwitched;

    /// <summary>
    /// A login already linked to this player is just remembered, and an unknown one is linked
    /// first. Otherwise the cache moves to the save that the credentials lead to. Exceptions from
    /// the backend or the dialogs end as REJECTED with an alert, so the caller can undo its own
    /// steps by looking at the result.
    /// </summary>
    public async Task<AcceptLoginResult> ValidateLogin(IAuthenticationProvider provider, AuthCredentials credentials)
    {
        // The login types are read before Remember adds the new one: a guest who signs in is
        // reported as "guest", not by the service he has just joined.
        var (type, former) = (provider.ProviderIdentifierType, GetAnalyticLoginTypes());
        try
        {
            var status = await server.Api<lorvane.player.linkedIdentifiers.check>().Post(HashedUUID, type, credentials.AuthenticatedId, credentials.ToJson());
            if (status is Status.linked_to_provided_player or Status.not_linked_to_any_player)
                ReportSocialProfile();
            if (!await IsWanted(status))
            {
                Report("credentials_continue", provider.ProviderName, "cancel");
                Report("login_cancel", provider.ProviderName);
                return AcceptLoginResult.USER_CANCELLED;
            }
            if (status == Status.not_linked_to_any_player)
            {
                await server.Api<lorvane.player.linkedIdentifiers.link>().Post(HashedUUID, type, credentials.ToJson());
                if (type == FacebookIdentifierType)
                    PlayerData.GetPlayerData().facebookId = credentials.AuthenticatedId;
                _ = dialogs.Alert("", "login_link_success_msg", "ok");
            }
            else if (status != Status.linked_to_provided_player)
            {
                // This has to come before the cache is replaced, since HashedUUID names the other
                // player afterwards. On false the cache is still untouched and the player keeps
                // his save.
                if (!await TellBackendAll())
                {
                    Report("login_fail", former, provider.ProviderName);
                    _ = dialogs.Alert("", "login_unsaved_msg", "ok");
                    return AcceptLoginResult.REJECTED;
                }
                // The assignment happens only after the post has answered, so a failure there
                // leaves the old cache. The new object starts without the old identifiers, and its
                // mark makes CachePlayerHashedUUID ignore late answers about the player who
                // leaves.
                cache = new CachedIdentifiers
                {
                    HashedUUID = await server.Api<lorvane.player.login>().Post(PlayerData.GetPlayerData().deviceId, type, credentials.ToJson()),
                    IsSaveOfAnother = true,
                };
            }
            // Remember also stores the cache, which is how a new id and its mark from the branch
            // above reach the storage.
            Remember(type, credentials.AuthenticatedId);
            Report("credentials_continue", provider.ProviderName, "continue");
            Report("login_success", former, provider.ProviderName);
            if (status is Status.linked_to_a_different_player or Status.not_linked_to_any_player_but_player_already_linked_to_this_type)
                RestartAsOther();
            return AcceptLoginResult.ACCEPTED;
        }
        catch (Exception exception)
        {
            Log.Error($"Authentication Error: {exception.Message}");
            Report("login_fail", former, provider.ProviderName);
            _ = dialogs.Alert("error", "login_generic_error_msg", "ok");
            return AcceptLoginResult.REJECTED;
        }
    }

    private static void Report(string what, string detail, string more = "") => UIAnalyticHelper.SendLegacyUIEvent("player_profile", what, detail, more);

    private static void ReportSocialProfile()
    {
        if (Facebook.me is { } me)
            UIAnalyticHelper.SendLegacyUIEvent("fb_me", me.id, me.name, me.firstName, me.lastName, attr36: me.email, attr37: me.minAge, attr38: me.maxAge,
                attr39: me.gender, attr40: me.locale, attr41: me.timezone, attr42: me.updatedTime, attr43: me.verified);
    }

    private void SendLinkedAccounts() => FTUEAnalyticHelper.SendEventForParams(new LinkedAccountsFTUEEventParams(IsGuest(), ""));

    /// <summary>A guest who leaves his save can't come back to it, so he is asked twice.</summary>
    private async Task<bool> IsWanted(Status status) => status switch
    {
        Status.linked_to_provided_player or Status.not_linked_to_any_player => true,
        Status.not_linked_to_any_player_but_player_already_linked_to_this_type => await Ask("login_new_account_confirm"),
        _ when !IsGuest() => await Ask("login_existing_account_confirm"),
        _ => await Ask("login_switch_account_from_guest_first_confirm") && await Ask("login_switch_account_from_guest_second_confirm"),
    };

    /// <summary>
    /// Turns the dialog's callback into a task. IsWanted joins a guest's two questions with
    /// &amp;&amp;, so a refusal of the first spares him the second.
    /// </summary>
    private Task<bool> Ask(string message)
    {
        var answer = new TaskCompletionSource<bool>();
        _ = dialogs.Confirm("", message, "ok", "cancel", answer.SetResult);
        return answer.Task;
    }

    /// <summary>Coins, documents and a refusal of the save that is left would be lost with it. False if the backend doesn't take them.</summary>
    private static Task<bool> TellBackendAll()
    {
        var (done, areDocumentsTold) = (new TaskCompletionSource<bool>(), false);
        // The state is asked once more when the sequence stops, so the result doesn't depend on
        // why it stopped: running out of time with coins still unconfirmed gives false.
        UpdateMgr.Inst.StartSequence(Sync()).onStoppedWithExceptionInfo += _ => done.TrySetResult(IsAllTold());
        return done.Task;

        IEnumerator Sync()
        {
            GamePrefs.Inst.FlushAll();
            var player = PlayerData.GetPlayerData();
            player.gdprData.ProcessPendingGDPRConsent(LorvaneGame.GDPR.GDPRNetworkLayer.GDPRNetworkInstance, player.Save);
            player.SaveAndSyncToServer();
            ZOZNetworkUtil.Inst.Sync();
            // The answer may come in a later frame; the loop below sees it through the shared
            // local variable.
            SyncDataNetwork.Inst.Post(LorvaneSyncNamespaces.GetAllNamespaces(), (isTold, _) => areDocumentsTold = isTold);
            // Checks once a frame and adds the real time passed. With frames of 0.5 seconds it
            // gives up after 30 of them, and if all is told at the first check it doesn't wait at
            // all.
            for (var waited = 0f; waited < SyncPatience && !IsAllTold(); waited += Clock.RealDelta)
                yield return null;
        }

        // All conditions must hold together. The patterns also give false when the network helper
        // or the player is null.
        bool IsAllTold() => areDocumentsTold && ZOZNetworkUtil.Inst is { IsSynced: true, SyncInProgress: false }
            && PlayerData.GetPlayerData() is { HasUnconfirmedCoins: false, clientCoinsPending: 0, gdprData.pendingClientGDPRConsent: null };
    }

    public void ForgetPlayerBefore()
    {
        if (cache.IsSaveOfAnother)
            Forget();
    }

    /// <summary>Another save needs a game that remembers nothing of this one. Whoever quits instead begins with it next time.</summary>
    private void RestartAsOther()
    {
        // Stored before the alert, so that the mark outlives a program that ends while the alert
        // is open, and before the early return, so that a change during an open alert is stored
        // too.
        cache.IsSaveOfAnother = true;
        Save();
        if (isHandlingAccountSwitched)
            return;
        isHandlingAccountSwitched = true;
        _ = dialogs.Alert("existing_account", "game_will_restart", "ok", () =>
        {
            isHandlingAccountSwitched = false;
            Lorvane.RestartForAnother(Forget);
        }, DialogType.USER_INITIATED_DIALOG);
    }

    private void Forget()
    {
        // Wipes what belongs to the former player but keeps the cache's HashedUUID and
        // identifiers, which are already those of the next one.
        PlayerNetwork.Inst.RemoveLocalData();
        var player = PlayerData.GetPlayerData();
        player.userId = null;
        player.ResetLorvaneAccessToken();
        player.Save();
        Brontal.CorePackage.CoreApi?.SetProfileUserId(null);
        GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();
        // Cleared last: if the program ends during the wipe, the stored mark is still set and
        // ForgetPlayerBefore repeats it.
        cache.IsSaveOfAnother = false;
        Save();
    }
}
