/*
 * Holds the last known totals of each task in a dictionary by task instance id and mirrors it as
 * JSON under one preferences key. The constructor loads it; from then on questions are answered
 * from memory, and changes write the whole dictionary back. Save never lowers a total, and
 * DeleteIfNoLongerPending removes an entry once the server's totals have caught up with both of
 * its own.
 */
using Halcyra.Utils.Json;

/// <summary>Keeps what the player has done for a relay until the server has heard of it, over restarts too.</summary>
public interface IFriendChallengePendingProgressService
{
    void Save(string challengeId, string taskInstanceId, int progress, int wonGames);

    /// <summary>The server says how much it knows.</summary>
    void DeleteIfNoLongerPending(string taskInstanceId, int progress, int wonGames);

    void Delete(string taskInstanceId);

    void DeleteAllPendingProgress();

    bool PendingProgressExists();

    /// <summary>Also when there is an entry without progress.</summary>
    bool PendingProgressExistsForTask(string taskInstanceId);

    List<PendingProgress> TasksWithPendingProgress();
}

/// <summary>The totals of one task as they were last reported.</summary>
public sealed class PendingProgress
{
    public string challengeId = "";
    public string taskInstanceId = "";
    public int progress;
    public int wonGames;

    /// <summary>
    /// Entries with both totals at zero are kept but left out of PendingProgressExists and
    /// TasksWithPendingProgress.
    /// </summary>
    internal bool HoldsProgress => progress >= 1 || wonGames > 0;
}

public sealed class FriendChallengePendingProgressService : IFriendChallengePendingProgressService
{
    private const string Key = "fcc-challenges-cache-pending-progress";

    private readonly IOwnPrefsService playerPrefsService;
    private Dictionary<string, PendingProgress> pendingProgress = [];

    public FriendChallengePendingProgressService(IOwnPrefsService playerPrefsService)
    {
        this.playerPrefsService = playerPrefsService;
        // A missing or empty text, or a JSON null, gives an empty dictionary. If reading throws,
        // the assignment is never reached and the empty one from the field stays.
        Guard.Run("LoadFromPlayerPref", HOKU.Topic.FRIEND_CHALLENGE, () => pendingProgress = playerPrefsService.GetString(Key) is { Length: > 0 } text
            ? JsonText.Read<Dictionary<string, PendingProgress>>(text) ?? [] : []);
    }

    public void Save(string challengeId, string taskInstanceId, int progress, int wonGames) =>
        Guard.Run(nameof(Save), HOKU.Topic.FRIEND_CHALLENGE, () =>
        {
            if (!pendingProgress.TryGetValue(taskInstanceId, out var entry))
                pendingProgress.Add(taskInstanceId, entry = new PendingProgress { challengeId = challengeId, taskInstanceId = taskInstanceId });
            // Taking the larger value keeps a late, lower report from undoing a newer one: 5 and 1
            // stored, then 3 and 2 saved, gives 5 and 2.
            entry.progress = Math.Max(entry.progress, progress);
            entry.wonGames = Math.Max(entry.wonGames, wonGames);
            Write();
            playerPrefsService.Save();
        });

    public void DeleteIfNoLongerPending(string taskInstanceId, int progress, int wonGames) =>
        Guard.Run(nameof(DeleteIfNoLongerPending), HOKU.Topic.FRIEND_CHALLENGE, () =>
        {
            // Both totals must be covered: with 5 and 2 stored, an answer of 5 and 1 keeps the
            // entry, so the missing win stays pending.
            if (pendingProgress.TryGetValue(taskInstanceId, out var entry) && progress >= entry.progress && wonGames >= entry.wonGames)
                pendingProgress.Remove(taskInstanceId);
            Write();
        });

    public void Delete(string taskInstanceId)
    {
        if (pendingProgress.Remove(taskInstanceId))
            Write();
    }

    public void DeleteAllPendingProgress()
    {
        pendingProgress = [];
        Write();
    }

    public bool PendingProgressExists() => pendingProgress.Values.Any(static entry => entry.HoldsProgress);

    public bool PendingProgressExistsForTask(string taskInstanceId) => pendingProgress.ContainsKey(taskInstanceId);

    public List<PendingProgress> TasksWithPendingProgress() => [.. pendingProgress.Values.Where(static entry => entry.HoldsProgress)];

    private void Write() => playerPrefsService.SetString(Key, JsonText.Write(pendingProgress));
}
