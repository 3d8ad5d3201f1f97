/*
 * Registers time-locked rewards with the backend and keeps each registration on the device until
 * an answer arrives. GetRewards gives the configuration a guid, stores it and sends it; the
 * callback removes the stored entry once the backend answers without an error.
 * RetrySendAllFromLocalStorage sends what is left for the current player, under the same guid. The
 * store consists of an index string of keys and one JSON entry for each key, and the two must be
 * changed together. Validate stands apart from this and only logs faults in the configured values.
 */
using Halcyra.Utils.Json;

/// <summary>
/// A reward that the backend keeps until its time comes. Asking for it registers it; until the backend has answered, the registration stays
/// on this device and is sent again.
/// </summary>
[Serializable]
public class RewardTimelockCfg : IRewardDefinition
{
    public const int DEFAULT_MAX_TIMELOCK_QUERY = 100;
    /// <summary>
    /// Holds the index: the keys of all waiting registrations in one string. Changing this name
    /// would leave entries already on a device unfound.
    /// </summary>
    public const string REWARD_TIMELOCK_STORAGE_KEY = "RTCfgs";
    /// <summary>
    /// Joins and splits the index, so a key must not contain it.
    /// </summary>
    public const string SEPARATOR = ";";

    /// <summary>Of the latest registration.</summary>
    public string? guid;
    public string id = "";
    public string childId = "";
    public string whenToUnlock = "";
    public string unlockDateTime = "";
    public int unlockDelayDays;
    public int unlockDelayHours;
    public int unlockDelayMinutes;
    public string whenToExpire = "";
    public string expirationDateTime = "";
    public int expirationDelayDays;
    public int expirationDelayHours;
    public int expirationDelayMinutes;

    string IRewardDefinition.Id => id;

    private static IOwnPrefsService Notes => Services.Of<IOwnPrefsService>();

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    public static void RetrySendAllFromLocalStorage()
    {
        // The list is complete before the first send, so an answer that removes an entry during
        // the loop does not disturb it.
        foreach (var waiting in GetAllFromLocalStorage())
            waiting.GetRewards(retry: true);
    }

    public List<RewardItem> GetRewards(bool retry = false)
    {
        // A fresh request gets a new guid, so asking twice makes two registrations. A retry keeps
        // the stored guid and thus the same key, which lets the answer clear the entry it came
        // from. A retry without a guid gets a new one.
        if (string.IsNullOrEmpty(guid) || !retry)
            guid = Guid.NewGuid().ToString();
        var key = RewardTimelockModel.CreateKey(UserId, guid);
        // Stored before sending, so the registration is still there if no answer comes. A retry
        // was read from the store and is not added again.
        if (!retry)
            AddToLocalStorage(key, this);
        RewardsOperationManager.Inst.AddRewardTimelock(this, DEFAULT_MAX_TIMELOCK_QUERY, (models, error) =>
        {
            // Success needs both models and no error; in any other case the entry stays for the
            // next retry. The callback holds the key, not the guid field, so a later registration
            // of this same object cannot make it remove the wrong entry.
            if (models != null && error == null)
                RemoveFromLocalStorage(key);
        });
        // Empty because nothing is paid out now; the call only registers the reward.
        return [];
    }

    List<RewardItem> IRewardDefinition.GetRewards(RewardCfgDB rewards, bool unwrapRandomItems) => GetRewards();

    public bool IsSingleReward() => true;

    bool IRewardDefinition.IsSingle(RewardCfgDB rewards) => IsSingleReward();

    /// <summary>
    /// Writes this object as JSON and reads it back, so the result holds the same fields as the
    /// stored form.
    /// </summary>
    public Dictionary<string, object?> GetJsonObj(RewardCfgDB rewards) => (Dictionary<string, object?>)JsonText.Parse(JsonText.Write(this))!;

    public void Validate(RewardCfgDB rewards)
    {
        // The four checks are independent, so one entry can log several warnings. None of them
        // throws or changes a value.
        if (id.Length == 0)
            Log.Warning("RewardTimelockCfg has an entry with an empty id");
        if (!rewards.RewardIdExists(childId))
            Log.Warning($"RewardTimelockCfg id: {id} has an invalid childId: {childId}");
        if (UnlockFault() is { } unlock)
            Log.Warning(unlock);
        if (ExpirationFault() is { } expiration)
            Log.Warning(expiration);
    }

    private static void AddToLocalStorage(string? key, RewardTimelockCfg cfg)
    {
        if (string.IsNullOrEmpty(key))
        {
            HOKU.Error("Trying to AddToStorage with a null or empty timelock key!", HOKU.Topic.REWARDS);
            return;
        }
        var keys = Notes.GetString(REWARD_TIMELOCK_STORAGE_KEY)!;
        if (keys.Contains(key, StringComparison.Ordinal))
            return;
        // The first key stands alone and later ones follow a separator: "a", then "a;b". The
        // configuration is written under its own key next, and Save comes after both so that index
        // and entry are saved together.
        Notes.SetString(REWARD_TIMELOCK_STORAGE_KEY, keys.Length == 0 ? key : keys + SEPARATOR + key);
        Notes.SetString(key, JsonText.Write(cfg));
        Notes.Save();
    }

    private static void RemoveFromLocalStorage(string? key)
    {
        if (string.IsNullOrEmpty(key))
        {
            HOKU.Error("Trying to remove a null or empty timelock key!", HOKU.Topic.REWARDS);
            return;
        }
        // Rewrites the index without this key and then deletes the entry, the reverse of
        // AddToLocalStorage. A key that is not listed leaves the other keys as they were.
        Notes.SetString(REWARD_TIMELOCK_STORAGE_KEY, string.Join(SEPARATOR, StoredKeys().Where(one => one != key)));
        Notes.DeleteKey(key);
        Notes.Save();
    }

    /// <summary>
    /// Dropping empty parts matters when the index is empty: the result is no keys at all, not one
    /// empty key.
    /// </summary>
    private static string[] StoredKeys() =>
        Notes.GetString(REWARD_TIMELOCK_STORAGE_KEY)!.Split(SEPARATOR, StringSplitOptions.RemoveEmptyEntries);

    private static RewardTimelockCfg? CreateFromLocalStorage(string key)
    {
        var stored = Notes.GetString(key);
        // A key without a stored configuration can never be sent, so it is logged and taken out of
        // the index, and the caller gets null.
        if (!string.IsNullOrEmpty(stored))
            return JsonText.Read<RewardTimelockCfg>(stored);
        HOKU.Error("Unable to get a value for jsonString from {info1}", HOKU.Topic.REWARDS, key);
        RemoveFromLocalStorage(key);
        return null;
    }

    /// <summary>
    /// Only the current player's entries are read; those of others on the same device stay in the
    /// index untouched. OfType drops the nulls from keys without a configuration. The keys are a
    /// separate array, so removing one along the way is harmless to the loop.
    /// </summary>
    private static List<RewardTimelockCfg> GetAllFromLocalStorage() =>
        [.. StoredKeys().Where(static key => RewardTimelockModel.GetUserIdFromKey(key) == UserId).Select(CreateFromLocalStorage).OfType<RewardTimelockCfg>()];

    private string? UnlockFault()
    {
        if (whenToUnlock.Length == 0)
            return $"RewardTimelockCfg has an entry ({id}) with an empty whenToUnlock";
        var subject = $"RewardTimelockCfg id: {id} is using whenToUnlock = {whenToUnlock}";
        // The first guard covers all three start-of-day modes, which count whole days only: 0 days
        // and 5 hours is a fault there, but fine for a plain delay, where any one part of at least
        // 1 is enough. A mode not listed here gives null, so it is not reported.
        return whenToUnlock switch
        {
            RewardTimelockModel.UNLOCK_AT_START_OF_DAY_AFTER_DELAY_DAYS_LOCAL or RewardTimelockModel.UNLOCK_AT_START_OF_DAY_AFTER_DELAY_DAYS_PACIFIC
                or RewardTimelockModel.UNLOCK_AT_START_OF_DAY_AFTER_DELAY_DAYS_UTC when unlockDelayDays < 1 =>
                $"{subject} with invalid delay values unlockDelayDays = {unlockDelayDays}",
            RewardTimelockModel.UNLOCK_OR_EXPIRE_AFTER_DELAY when unlockDelayDays < 1 && unlockDelayHours < 1 && unlockDelayMinutes < 1 =>
                $"{subject} with invalid delay values unlockDelayDays = {unlockDelayDays} unlockDelayHours = {unlockDelayHours} unlockDelayMinutes = {unlockDelayMinutes}",
            RewardTimelockModel.UNLOCK_OR_EXPIRE_AT_DATE_AND_TIME when unlockDateTime.Length == 0 =>
                $"{subject} with invalid unlockDateTime = {unlockDateTime}",
            _ => null,
        };
    }

    private string? ExpirationFault()
    {
        if (whenToExpire.Length == 0)
            return $"RewardTimelockCfg has an entry ({id}) with an empty whenToExpire";
        var subject = $"RewardTimelockCfg id: {id} is using whenToExpire = {whenToExpire}";
        // The same rules as for unlocking, without the start-of-day modes. A delay of 0 days, 0
        // hours and 30 minutes passes, while all three below 1 is a fault. A date is only checked
        // for being present, not for its form.
        return whenToExpire switch
        {
            RewardTimelockModel.UNLOCK_OR_EXPIRE_AFTER_DELAY when expirationDelayDays < 1 && expirationDelayHours < 1 && expirationDelayMinutes < 1 =>
                $"{subject} with invalid delay values expirationDelayDays = {expirationDelayDays} expirationDelayHours = {expirationDelayHours} expirationDelayMinutes = {expirationDelayMinutes}",
            RewardTimelockModel.UNLOCK_OR_EXPIRE_AT_DATE_AND_TIME when expirationDateTime.Length == 0 =>
                $"{subject} with invalid expirationDateTime = {expirationDateTime}",
            _ => null,
        };
    }
}
