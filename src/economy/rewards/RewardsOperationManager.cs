/*
 * Stands between the game and RewardsNetwork for time-locked rewards. Adding and listing both end
 * in OnRewardTimelocksSynced, to which the constructor subscribes first, so the remembered list is
 * fresh before other listeners and the caller's handler run. Resolving goes through ClaimBook,
 * which supplies the request number and is told when the claim is settled. A failed request is
 * reported, keeps the remembered list and hands the handler null. IsATimelockInState reads that
 * list and can say yes only after a sync.
 */
using System.Globalization;
using static InboxRewardTimelockUIController;

/// <summary>
/// Registers, lists and resolves time-locked rewards, reports it, and remembers the last list. The server lists no more what it has heard to be taken,
/// but only its answer pays: until that has come, the reward stays in the list.
/// </summary>
public class RewardsOperationManager
{
    private const string Action = "reward_timelock";

    private RewardTimelockModel[]? lastFetchedRewardTimelockModels;

    /// <summary>
    /// A reset puts a new instance in place with no remembered list. Listeners on the old one
    /// aren't carried over and must subscribe again.
    /// </summary>
    static RewardsOperationManager() => Locator.AddReset(static () => Inst = new());

    /// <summary>
    /// This subscription also keeps the event from being null, which is why it is raised without a
    /// test.
    /// </summary>
    public RewardsOperationManager() => OnRewardTimelocksSynced += models => lastFetchedRewardTimelockModels = models;

    public event Action<RewardTimelockModel[]> OnRewardTimelocksSynced;

    public static RewardsOperationManager Inst { get; private set; } = new();

    public void AddRewardTimelock(RewardTimelockCfg cfg, int limit, Action<RewardTimelockModel[]?, ZOZNetworkError?>? handler) =>
        RewardsNetwork.Inst.AddRewardTimelock(cfg, limit, (models, error) =>
        {
            // A missing list counts as a failure even without an error, so the handler can get
            // null for both. LogError then writes nothing, but the analytics event still goes out.
            if (models == null || error != null)
            {
                LogError("AddRewardTimelock returned error: {info1}, {info2}", error);
                UIAnalyticHelper.SendLegacyUIEvent(Action, "reward_timelock_add", error != null ? "error" : cfg.id, error != null ? error.code : cfg.childId,
                    error?.message ?? "null", attr36: cfg.guid, attr37: "");
                handler?.Invoke(null, error);
                return;
            }
            // The last match is taken if a guid occurs twice. If the answer lacks it, the report
            // is left out while the trigger, the event and the handler still run.
            if (Array.FindLast(models, model => model.timelockGuid == cfg.guid) is { } added)
            {
                var zone = TimeUtils.CurrentTimeZone.StandardName;
                Report("reward_timelock_add", added, $"{General(added.UnlockTime)} {zone}", $"{General(added.ExpirationTime)} {zone}");
            }
            DIPSCfg.Inst?.Trigger(DIPSTriggerType.TIMELOCK_ADDED, cfg.id, "", true);
            OnRewardTimelocksSynced(models);
            handler?.Invoke(models, null);
        });

    public void GetUnresolvedRewardTimelocks(int limit, Action<RewardTimelockModel[]?, ZOZNetworkError?>? handler) =>
        RewardsNetwork.Inst.GetUnresolvedRewardTimelocks(limit, (models, error) =>
        {
            if (models == null || error != null)
            {
                LogError("GetUnresolvedRewardTimelocks returned error: {info1}, {info2}", error);
                UIAnalyticHelper.SendLegacyUIEvent(Action, "reward_timelock_get_unresolved", error != null ? "error" : "", error?.code ?? "",
                    error?.message ?? "null");
                handler?.Invoke(null, error);
                return;
            }
            UIAnalyticHelper.SendLegacyUIEvent(Action, "reward_timelock_get_unresolved", value_int: models.Length);
            // The analytics event above counts what the server listed; from here on the completed
            // list is the one remembered and handed out.
            models = ClaimBook.Inst.Complete(models);
            OnRewardTimelocksSynced(models);
            handler?.Invoke(models, null);
        });

    /// <summary>The handler gets back in which state the player saw the reward.</summary>
    public void ResolveRewardTimelock(string timelockGuid, eRewardTimelockLockState lockState,
        Action<RewardTimelockModel?, eRewardTimelockLockState, ZOZNetworkError?>? handler)
    {
        // Held in a local so that the answer closes the claim in the book that opened it.
        var book = ClaimBook.Inst;
        if (Array.Find(lastFetchedRewardTimelockModels ?? [], model => model.timelockGuid == timelockGuid) is { } taken)
            book.Open(taken);
        book.Ask(timelockGuid, number => RewardsNetwork.Inst.ResolveRewardTimelock(timelockGuid, number, (model, error) =>
        {
            // Success and refusal settle the claim; if Close says false, the answer is dropped
            // without report or handler. Any other error leaves the claim open and goes on to the
            // failure branch.
            if ((error == null || ZOZNetworkError.IsRefusal(error.code)) && !book.Close(timelockGuid))
                return;
            if (model == null || error != null)
            {
                LogError("ResolveRewardTimelock returned error: {info1}, {info2}", error);
                UIAnalyticHelper.SendLegacyUIEvent(Action, "reward_timelock_resolved", error != null ? "error" : "", error?.code ?? "",
                    error?.message ?? "null", attr36: timelockGuid, attr37: "");
                handler?.Invoke(null, lockState, error);
                return;
            }
            Report("reward_timelock_resolved", model, General(model.UnlockTime), General(model.ExpirationTime));
            handler?.Invoke(model, lockState, null);
        }));
    }

    /// <summary>Answers from the last list. Without one it asks for it, and says no until then.</summary>
    public bool IsATimelockInState(string timelockId = "", string childId = "", bool isLocked = false, bool isExpired = false)
    {
        // An empty list is treated like none: each call while it is empty asks again.
        if (lastFetchedRewardTimelockModels is not { Length: > 0 } models)
        {
            GetUnresolvedRewardTimelocks(RewardTimelockCfg.DEFAULT_MAX_TIMELOCK_QUERY, null);
            return false;
        }
        // Empty ids match everything, but both flags must match exactly. With no arguments it asks
        // for a reward that is neither locked nor expired; isLocked: true alone passes over a
        // locked one that has expired.
        return Array.Exists(models, model => model.IsLocked == isLocked && model.IsExpired == isExpired
            && (string.IsNullOrEmpty(timelockId) || model.id == timelockId) && (string.IsNullOrEmpty(childId) || model.childId == childId));
    }

    private static void Report(string what, RewardTimelockModel model, string unlock, string expiration) =>
        UIAnalyticHelper.SendLegacyUIEvent(Action, what, model.id, model.childId, model.Status, attr36: model.timelockGuid, attr37: "",
            attr38: unlock, attr39: expiration);

    private static string General(DateTime time) => time.ToString("G", CultureInfo.CurrentCulture);

    private static void LogError(string msg, ZOZNetworkError? error)
    {
        if (error != null)
            HOKU.Error(msg, HOKU.Topic.REWARDS, error.code, error.message);
    }
}
