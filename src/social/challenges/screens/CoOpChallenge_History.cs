/*
 * Remembers, per relay, the last round shown and which of its tasks and successes the player has
 * already seen. LoadStreakHistory reads the whole record from the preferences, the questions
 * compare ids with it, and each change writes all of it back at once. An entry covers a single
 * round, so ids of another round count as unseen.
 */
using Halcyra.Utils.Json;

/// <summary>What the player has been shown of each relay, so that nothing is celebrated twice. It stays on this device.</summary>
public sealed class CoOpChallenge_History
{
    public const string LastSeenStreakAndTaskKey = "last_seen_streak_and_task_key";

    /// <summary>
    /// Stands for "nothing seen yet", both as a field's first value and when no entry fits, so a
    /// real id compared with it comes out as unseen.
    /// </summary>
    private const string None = "null";

    public Dictionary<string, LastSeenChallengeInfo> challengeHistory = [];

    private static IOwnPrefsService Preferences => Locator.Inst.GetRequiredService<IOwnPrefsService>();

    /// <summary>
    /// Text that can't be parsed, or that holds something other than an object, gives an empty
    /// history.
    /// </summary>
    public static CoOpChallenge_History LoadStreakHistory() =>
        JsonText.TryParse(Preferences.GetString(LastSeenStreakAndTaskKey), out var stored) && stored is IDictionary<string, object?>
            ? (CoOpChallenge_History)JsonText.To(stored, typeof(CoOpChallenge_History))! : new CoOpChallenge_History();

    public void SaveStreakHistory(string challengeId, string streakInstanceId)
    {
        // Replaces the entry as a whole, which also forgets the tasks and the success seen in the
        // round before.
        challengeHistory[challengeId] = new LastSeenChallengeInfo { streakInstanceId = streakInstanceId };
        Save();
    }

    public void SaveLastCompletedTask(string challengeId, string streakInstanceId, string lastCompletedTaskInstance) =>
        Change(challengeId, streakInstanceId, seen => seen.prevCompletedTaskInstanceId = lastCompletedTaskInstance);

    public void SaveNewTask(string challengeId, string streakInstanceId, string newTaskInstance) =>
        Change(challengeId, streakInstanceId, seen => seen.prevSeenNewTaskInstanceId = newTaskInstance);

    public void SaveStreakSuccessSeen(string challengeId, string streakInstanceId)
    {
        // Unlike the task savers, this creates no entry: without one for this very round nothing
        // is stored.
        if (Find(challengeId, streakInstanceId) is not { } seen)
            return;
        seen.hasSeenChallengeSuccess = true;
        Save();
    }

    public bool HasSeenStreakSuccess(string challengeId, string streakInstance) => Find(challengeId, streakInstance)?.hasSeenChallengeSuccess == true;

    public bool IsNotSeenStreak(string challengeId, string streakInstance) => Find(challengeId, streakInstance) == null;

    public bool IsNotSeenCompletedTask(string challengeId, string streakInstance, string taskInstance) =>
        (Find(challengeId, streakInstance)?.prevCompletedTaskInstanceId ?? None) != taskInstance;

    public bool IsNotSeenNewTask(string challengeId, string streakInstance, string taskInstance) =>
        (Find(challengeId, streakInstance)?.prevSeenNewTaskInstanceId ?? None) != taskInstance;

    /// <summary>
    /// Both ids must match. If round A is stored and round B is asked for, the answer is null.
    /// </summary>
    private LastSeenChallengeInfo? Find(string challengeId, string streakInstance) =>
        challengeHistory.TryGetValue(challengeId, out var seen) && seen.streakInstanceId == streakInstance ? seen : null;

    /// <summary>
    /// Looks up by challenge alone and uses the round's id only for a new entry. An existing entry
    /// keeps its round, so SaveStreakHistory has to run first when a round begins.
    /// </summary>
    private void Change(string challengeId, string streakInstanceId, Action<LastSeenChallengeInfo> change)
    {
        if (!challengeHistory.TryGetValue(challengeId, out var seen))
            challengeHistory.Add(challengeId, seen = new LastSeenChallengeInfo { streakInstanceId = streakInstanceId });
        change(seen);
        Save();
    }

    /// <summary>
    /// Needed after each change, since the dictionary itself lives in memory only.
    /// </summary>
    private void Save()
    {
        Preferences.SetString(LastSeenStreakAndTaskKey, JsonText.Write(this));
        Preferences.Save();
    }

    public sealed class LastSeenChallengeInfo
    {
        public string streakInstanceId = None;
        public string prevCompletedTaskInstanceId = None;
        public string prevSeenNewTaskInstanceId = None;
        public bool hasSeenChallengeSuccess;
    }
}
