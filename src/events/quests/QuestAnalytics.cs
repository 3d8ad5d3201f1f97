/*
 * Reports the steps in a quest's life, from spawning through progress to reward or expiry, as UI
 * analytics events. The public methods each fix the event's name and put their values into its
 * general fields, and nearly all go through Send. Send adds the chain and the sequential event
 * that the goal belongs to, while the callers supply the club text. Those lookups return a default
 * on error, so they don't stop an event.
 */
using static System.FormattableString;

/// <summary>Tells what becomes of quests.</summary>
public static partial class QuestAnalytics
{
    private const string ACTION = "quest";
    private const string CALL_TO_ACTION = "call_to_action";
    private const string SPAWN = "spawn";

    /// <summary>Reports how each club quest decides what counts.</summary>
    public static bool PROGRESS_CHECKS_ENABLED;

    /// <summary>
    /// The slot is not sent; it only decides whether the club text is added. The reward type
    /// travels as the first value.
    /// </summary>
    public static void SendSimpleSpawnEvent(string id, string slotId, string guid, int rewardType) =>
        Send(SPAWN, id, guid, "", rewardType, 0, ClubTextForSlot(slotId));

    /// <summary>
    /// Here the two values are taken by the difficulty, so the reward type goes as text in attr41,
    /// and the slot and both daily counts go in attr36 to attr38.
    /// </summary>
    public static void SendDetailedSpawnEvent(string id, string guid, string dataType, int baseDifficultyLevel, int currentDifficultyDelta, string slotId,
        string slotDailyGoalsCompleted, string syncDataDailyGoalsCompleted, int rewardType) =>
        Send(SPAWN, id, guid, dataType, baseDifficultyLevel, currentDifficultyDelta, ClubTextForSlot(slotId), slotId, slotDailyGoalsCompleted,
            syncDataDailyGoalsCompleted, Invariant($"{rewardType}"));

    public static void SendProgressEvent(string id, string slotId, string guid, int current, int target) =>
        Send("progress", id, guid, "", current, target, ClubTextForSlot(slotId));

    public static void SendExpiredEvent(string id, string slotId, string guid, int progressWhenExpired) =>
        Send("expired", id, guid, "", progressWhenExpired, 0, ClubTextForSlot(slotId));

    /// <summary>
    /// No slot is known here, so the goal's id tells whether this is the club quest. The reward's
    /// id goes in the detail field.
    /// </summary>
    public static void SendRewardCollectedEvent(string id, string guid, string rewardId, int numTimesCompleted) =>
        Send("reward_collected", id, guid, rewardId, numTimesCompleted, 0, ClubTextForGoal(id));

    public static void SendGoToEvent(string goalId, string slotId, string guid, int current, int target) =>
        Send("go_to", goalId, guid, "", current, target, ClubTextForSlot(slotId));

    public static void SendCallToActionSuccessEvent(string goalId, string goalGuid) =>
        Send(CALL_TO_ACTION, goalId, goalGuid, "success", 0, 0, ClubTextForGoal(goalId));

    public static void SendCallToActionCooldownEvent(string goalId, string goalGuid) =>
        Send(CALL_TO_ACTION, goalId, goalGuid, "cooldown", 0, 0, ClubTextForGoal(goalId));

    /// <summary>
    /// The three difficulty events concern a type of goal in a slot, not a single quest: the type
    /// takes the place of the id, and the slot that of the guid.
    /// </summary>
    public static void SendDifficultyDeltaEvent(string? goalType, string slotId, int difficultyLevel, int change) =>
        Send("difficulty_delta", goalType, slotId, "", difficultyLevel, change, ClubTextForSlot(slotId));

    public static void SendDifficultyClampedEvent(string? goalType, string slotId, int clampedDiff) =>
        Send("difficulty_clamped", goalType, slotId, "", clampedDiff, 0, ClubTextForSlot(slotId));

    public static void SendDifficultyStateEvent(string? goalType, string slotId, int difficultyLevel) =>
        Send("difficulty_state", goalType, slotId, "", difficultyLevel, 0, ClubTextForSlot(slotId));

    /// <summary>
    /// Goes around Send, so it carries no chain or sequential id, and it has the club text without
    /// a check, being only for club quests.
    /// </summary>
    public static void SendClubQuestPostProgressEvent(string id, string guid, int current, int target, int delta) =>
        UIAnalyticHelper.SendLegacyUIEvent(ACTION, "post_progress", id, guid, "", current, target, attr41: Invariant($"{delta}"), attr46: GetAttr46ClubString());

    /// <summary>
    /// The chain and sequential ids are passed by position between attr38 and attr41, so keep that
    /// order when adding fields.
    /// </summary>
    private static void Send(string what, string? id, string guid, string detail, int value, int value2, string clubText, string? attr36 = null,
        string? attr37 = null, string? attr38 = null, string? attr41 = null) =>
        UIAnalyticHelper.SendLegacyUIEvent(ACTION, what, id, guid, detail, value, value2, attr36, attr37, attr38, GetChainIdForGoal(id), GetSequentialIdForGoal(id),
            attr41, attr46: clubText);
}
