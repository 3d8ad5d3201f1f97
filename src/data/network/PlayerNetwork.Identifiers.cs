/*
 * Reports the ids of this device and its guest seed to the backend, and skips the call when
 * nothing has changed since the last success. The coroutine waits until the network is
 * synchronised, takes a snapshot in DeviceIdentifiers, compares it with what the preferences and
 * the permanent storage say was sent, and posts it if needed. Only a successful reply writes the
 * snapshot back as sent, so after a failure the next run finds the same difference again. A failed
 * post starts the whole sequence anew while retries remain.
 */
using System.Collections;

public sealed partial class PlayerNetwork
{
    private const float SyncCheckInterval = 0.5f;
    private const float ReportRetryDelay = 5;
    private const string SentDeviceIdKey = "cids_sentDeviceID";
    private const string SentSeedKey = "cids_sentGuestSeed";
    private const string SentUserKey = "cids_sentUUID";

    /// <summary>Tells the backend by what this device is known, whenever that has changed.</summary>
    public void UpdateDeviceIdentifiers(string? hashedUUID, float delay, int retries) =>
        _updateMgrService.StartSequence(DoUpdateDeviceIdentifiers(hashedUUID, delay, retries));

    private static string Sent(string key) => Locator.Inst.GetRequiredService<IPlayerPrefsService>().GetString(key);

    private IEnumerator DoUpdateDeviceIdentifiers(string? hashedUUID, float delay, int retries)
    {
        if (delay != 0)
            yield return delay;
        if (isDestroyed)
            yield break;
        // The flag is checked after each pause, or a destroyed network would go on polling for as
        // long as no synchronisation comes.
        while (!ZOZNetworkUtil.Inst.IsSynced)
        {
            yield return SyncCheckInterval;
            if (isDestroyed)
                yield break;
        }
        if (string.IsNullOrEmpty(_playerData.userId))
        {
            HOKU.Error("UpdateDeviceIdentifiers player has no identifier!", HOKU.Topic.PLAYERDATA);
            yield break;
        }
        // The values are read once, here. What Remember stores later is thus what was sent, even
        // if the seed or an id changes while the call is under way.
        var known = new DeviceIdentifiers(_playerData.userId);
        known.Report("seed_mapping");
        // The seed_mapping event above goes out on each run that gets this far, device_id_mapping
        // only when a post follows.
        if (!known.NeedReport)
            yield break;
        known.Report("device_id_mapping");
        network.Api<lorvane.identifier.account>().Post(hashedUUID, known.Seed, known.ToSend()).Call(reply =>
        {
            if (isDestroyed)
                return;
            // The pattern is false for a null reply too, so both kinds of failure reach the retry
            // below.
            if (reply is { Success: true })
            {
                known.Remember();
                return;
            }
            if (reply == null)
                HOKU.Warn("PlayerNetwork.DoUpdateDeviceIdentifiers response is null. ", HOKU.Topic.PLAYERDATA);
            else
                Log.Error("Network Error: " + reply.Exception?.Message);
            // With retries at 2 there are at most three posts: the first and two repeats. With 0 a
            // single failure ends it. A repeat takes a new snapshot, so it may find that nothing
            // is left to report.
            if (retries > 0)
                UpdateDeviceIdentifiers(hashedUUID, ReportRetryDelay, retries - 1);
            else
                HOKU.Error("Gave up on sending device identifiers", HOKU.Topic.PLAYERDATA);
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }

    /// <summary>What identifies the device now, beside what the backend was told last.</summary>
    private sealed class DeviceIdentifiers
    {
        private readonly string userId;
        private readonly string deviceId = PermanentStorage.Get(DEVICE_ID_KEY);
        /// <summary>
        /// Value is empty, never null, when the device does not have the id; the length checks
        /// below rely on that. SentKey names the preference with the value last reported.
        /// </summary>
        private readonly (string Name, string SentKey, string Value)[] identifiers;

        public DeviceIdentifiers(string userId)
        {
            this.userId = userId;
            var info = Locator.Inst.GetRequiredService<INativeInterface>().SystemInfo ?? [];
            // Report picks the first three by index, so their order must stay. A new entry belongs
            // at the end.
            identifiers =
            [
                ("androidId", "cids_sentAndroidID", TextOf("androidId")),
                ("googleAdId", "cids_sentGoogleADID", TextOf("googleAdId")),
                ("amazonAdId", "cids_sentAmazonADID", TextOf("amazonAdId")),
                ("syntheticId", "cids_sentSyntheticID", Locator.Inst.GetService<IVexoConfiguration>()?.GetConfigurationString("syntheticId") ?? ""),
            ];

            string TextOf(string name) => info.GetValueOrDefault(name)?.ToString() ?? "";
        }

        public string Seed { get; } = GuestModeSeed;

        /// <summary>
        /// Without a single known identifier this is false, even if the seed or the user has
        /// changed. Otherwise one difference is enough: androidId "a1" against a sent "a0", or the
        /// same "a1" with another user, device id or seed. An identifier that has become empty does
        /// not count as a change.
        /// </summary>
        public bool NeedReport => identifiers.Any(static one => one.Value.Length > 0 && one.Value != Sent(one.SentKey))
            || identifiers.Any(static one => one.Value.Length > 0)
                && (userId != Sent(SentUserKey) || deviceId != Sent(SentDeviceIdKey) || Seed != (PermanentStorage.GetObfuscated(SentSeedKey) ?? ""));

        /// <summary>The seed stays out: who has it has the account.</summary>
        public void Report(string action) => UIAnalyticHelper.SendLegacyUIEvent(action, deviceId, identifiers[0].Value, identifiers[1].Value, identifiers[2].Value);

        /// <summary>
        /// Empty values are left out, and the device id joins the list only here, since it is
        /// compared under a key of its own.
        /// </summary>
        public List<lorvane.identifier.account.Identifier> ToSend()
        {
            var known = identifiers.Where(static one => one.Value.Length > 0).Select(static one => new lorvane.identifier.account.Identifier(one.Name, one.Value)).ToList();
            if (deviceId.Length > 0)
                known.Add(new lorvane.identifier.account.Identifier("deviceId", deviceId));
            return known;
        }

        /// <summary>
        /// To be called after a successful reply only, as NeedReport trusts these records. An empty
        /// value leaves its old record in place: if "a1" vanishes and comes back as "a1", that
        /// alone causes no new report.
        /// </summary>
        public void Remember()
        {
            var preferences = Locator.Inst.GetRequiredService<IPlayerPrefsService>();
            foreach (var (_, key, value) in identifiers)
                if (value.Length > 0 && value != Sent(key))
                    preferences.SetString(key, value);
            preferences.SetString(SentDeviceIdKey, deviceId);
            preferences.SetString(SentUserKey, userId);
            PermanentStorage.StoreObfuscated(SentSeedKey, Seed);
        }
    }
}
