/// <summary>The group about the player.</summary>
public partial class GameEnvironment
{
    private PlayerData? loggedInZozUser;

    // The record may be changed in place, so what it said is kept beside it.
    private string? loggedInUserId;
    /// <summary>
    /// The service the player was read from. If the locator now gives another one, the stored
    /// player is no longer used for keys.
    /// </summary>
    private ZOZNetworkUtil? zozUserObtainedKey;

    private ZOZNetworkUtil? Synchroniser => _serviceDiscovery.GetService<ZOZNetworkUtil>();

    private void SetPermanentUserEnvironment()
    {
        // Without a player from the current service, the keys for login, ids and payer are left
        // out.
        if (loggedInZozUser is { } player && zozUserObtainedKey == Synchroniser)
        {
            AddEnvironmentDescriptor("loggedin", userKey);
            AddEnvironmentDescriptor(string.IsNullOrEmpty(player.facebookId) ? "guest" : "quillet", userKey);
            foreach (var id in new[] { player.facebookId, player.deviceId, player.userId })
                AddEnvironmentDescriptor(id, false, 0, 1, userKey);
            if (_serviceDiscovery.GetService<IPlayerPurchaseInfo>()?.IsPayer(true) == true)
                AddEnvironmentDescriptor("payer", userKey);
        }
        // Stands outside the condition because Refill has emptied the whole group, and these keys
        // are wanted without a player too.
        AddEnvironmentDescriptor(Device.Name, userKey);
        AddEnvironmentDescriptor(SyntheticId(_serviceDiscovery.GetService<IVexoConfiguration>()), false, 0, 1, userKey);
    }

    private void OnZozSync()
    {
        // Taken before the fields are overwritten, as the decisions below compare the old state
        // with the new one.
        var (hadPlayer, previousId) = (loggedInZozUser != null, loggedInUserId);
        loggedInZozUser = PlayerData.GetPlayerData();
        loggedInUserId = loggedInZozUser?.userId;
        zozUserObtainedKey = Synchroniser;
        if (hadPlayer)
        {
            // The same player synced again, so the group is left alone. With a different id, or no
            // player now, the old one is first signalled as deactivated. If there was no player
            // before and there is none now, the method ends as well.
            if (loggedInZozUser != null && previousId == loggedInUserId)
                return;
            SignalEnvironmentDescriptor("OnPlayerDeactivated", timingKey);
        }
        else if (loggedInZozUser == null)
            return;
        // Refilling comes before the activation signal, so its watchers already find the new
        // player's keys.
        Refill(userKey, SetPermanentUserEnvironment);
        if (loggedInZozUser != null)
            SignalEnvironmentDescriptor("OnPlayerActivated", timingKey);
        SignalEnvironmentDescriptor("OnZozLogIn", timingKey);
    }

    /// <summary>
    /// Adds the key at once, without a refill. The next refill drops it and asks
    /// IPlayerPurchaseInfo again.
    /// </summary>
    private void OnPurchase(PurchaseHandle purchase) => AddEnvironmentDescriptor("payer", userKey);

    private static string? SyntheticId(IVexoConfiguration? configuration) => configuration?.GetConfigurationString("syntheticId", null);
}
