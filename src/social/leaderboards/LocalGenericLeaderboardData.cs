/// <summary>Points that the server hasn't taken yet, the oldest first.</summary>
public class LocalGenericLeaderboardData : IStorableRoot
{
    /// <summary>
    /// The order matters: new points are put at the end, and GetScores takes from the front.
    /// </summary>
    public LocalGenericLeaderboardScoreInstance[] scores = [];

    public void GetInfo(out string KEY) => KEY = nameof(LocalGenericLeaderboardData);

    /// <summary>
    /// A shallow copy: both objects share one array and its entries. Save puts a new array in place
    /// and leaves the old one as it was, so a clone keeps its own list.
    /// </summary>
    public IStorable Clone() => (IStorable)MemberwiseClone();
}

/// <summary>What one game has brought. It never changes.</summary>
public class LocalGenericLeaderboardScoreInstance : IStorable
{
    /// <summary>By it the server knows points that come twice.</summary>
    public string guid = "";
    public string leaderboardId = "";
    public string leaderboardEvent = "";
    public int amount;

    /// <summary>
    /// The fields are strings and a number, so a memberwise copy shares nothing that can change.
    /// </summary>
    public IStorable Clone() => (IStorable)MemberwiseClone();
}

public interface ILocalGenericLeaderboardDataManager
{
    /// <summary>Points of the board's former events are lost.</summary>
    void AddScoreAndRemoveOldScores(string guid, GenericLeaderboardEvent board, int amount);

    void RemoveScores(ICollection<string>? guids);

    List<LocalGenericLeaderboardScoreInstance> GetScores(string leaderboardId, string leaderboardEvent, int numScores);
}

public sealed class LocalGenericLeaderboardDataManager(IGamePrefs gamePrefs) : ILocalGenericLeaderboardDataManager
{
    /// <summary>
    /// Null until Data is first read. Read it through Data, which loads it.
    /// </summary>
    private LocalGenericLeaderboardData? localData;

    private static IGenericLeaderboardAnalytics Analytics => Services.Of<IGenericLeaderboardAnalytics>();

    private LocalGenericLeaderboardData Data
    {
        get
        {
            // Loads once, on first use; later reads get the same object.
            if (localData == null)
                gamePrefs.Load(ref localData);
            return localData!;
        }
    }

    public void AddScoreAndRemoveOldScores(string guid, GenericLeaderboardEvent board, int amount)
    {
        // Only this board's entries from other events are old; other boards keep theirs. Ids are
        // compared with case.
        var old = Array.FindAll(Data.scores, one => one.leaderboardId == board.LeaderboardId && one.leaderboardEvent != board.EventId);
        // Reports the loss before it happens. Old entries of 5, 2 and 4 points give number 11 and
        // second 3, under the event of the last of them, even if they come from several events.
        if (old.Length > 0)
            Analytics.Send("add_score_local", board with { EventId = old[^1].leaderboardEvent }, number: old.Sum(static one => one.amount), second: old.Length,
                source: board.EventId);
        // Entries don't define equality, so Except goes by reference and takes out exactly the
        // objects found above. The new entry goes last, which keeps the oldest first.
        Save([.. Data.scores.Except(old), new() { guid = guid, leaderboardId = board.LeaderboardId, leaderboardEvent = board.EventId, amount = amount }]);
        Analytics.Send("add_score_local", board, GenericLeaderboardFacts.Progress, amount, attr38: guid);
    }

    /// <summary>
    /// With null guids nothing matches, so all entries stay, though they are still saved again.
    /// Unknown guids are ignored.
    /// </summary>
    public void RemoveScores(ICollection<string>? guids) => Save([.. Data.scores.Where(one => guids?.Contains(one.guid) != true)]);

    /// <summary>
    /// At most numScores entries, the oldest first, and an empty list if there are none. They are
    /// the stored objects themselves, so a caller must not change them.
    /// </summary>
    public List<LocalGenericLeaderboardScoreInstance> GetScores(string leaderboardId, string leaderboardEvent, int numScores) =>
        [.. Data.scores.Where(one => one.leaderboardId == leaderboardId && one.leaderboardEvent == leaderboardEvent).Take(numScores)];

    private void Save(LocalGenericLeaderboardScoreInstance[] scores)
    {
        // Goes through Data, so localData is loaded before the next line hands it to the prefs.
        Data.scores = scores;
        gamePrefs.Save(localData, true);
    }
}
