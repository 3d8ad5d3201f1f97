using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Two people play in turns against a clock. Each round has a few tasks and a reward for both, and gives the relay more time. The turns of
/// the other people are planned when they begin, so everybody who looks sees them where they are by then.
/// </summary>
internal sealed class Relay
{
    public const string Pending = "PENDING", Accepted = "ACCEPTED", Rejected = "REJECTED", Canceled = "CANCELED", Completed = "COMPLETED", Expired = "EXPIRED";

    private const int LatestVersion = 2;

    private static readonly JsonSerializerOptions Writing = new() { IgnoreReadOnlyProperties = true };

    private static readonly TimeSpan Lasts = TimeSpan.FromHours(24), LastsAtMost = TimeSpan.FromHours(48);

    public string Id { get; set; } = Guid.NewGuid().ToString();
    public string Creator { get; set; } = "";
    public string Friend { get; set; } = "";
    public int Version { get; set; } = LatestVersion;
    public string Status { get; set; } = Pending;
    public DateTimeOffset Requested { get; set; }
    public DateTimeOffset End { get; set; }

    /// <summary>When one of the other people answers, or takes the question back.</summary>
    public DateTimeOffset? AnswersAt { get; set; }
    public string Answer { get; set; } = "";

    public RelayRound Current { get; set; } = new();
    public RelayRound? Previous { get; set; }
    public HashSet<string> DismissedBy { get; set; } = [];

    /// <summary>Whether nobody of the other people has played a relay with this player before.</summary>
    public bool IsFirst { get; set; }

    public bool IsOpen => Status is Pending or Accepted;

    /// <summary>The round whose reward can be taken.</summary>
    private RelayRound? Rewarded => Version == LatestVersion ? Previous : Current;

    public static Relay Begin(string creator, string friend, int version, DateTimeOffset now, RelayRules rules)
    {
        var relay = new Relay { Creator = creator, Friend = friend, Version = version, Requested = now, End = now + Lasts };
        relay.Current = rules.Round(relay, 1);
        return relay;
    }

    public static List<Relay> Of(Store store, string player) =>
        store.All($"select record from relay where creator = {player} or friend = {player} order by rowid", Read);

    public static Relay Read(SqliteDataReader row) => JsonSerializer.Deserialize<Relay>(row.GetString(0))!;

    public void Save(Store store) => store.Run($"insert or replace into relay (id, creator, friend, record) values ({Id}, {Creator}, {Friend}, {JsonSerializer.Serialize(this, Writing)})");

    public bool IsBetween(string one, string other) => Creator == one && Friend == other || Creator == other && Friend == one;

    public string OtherThan(string player) => player == Creator ? Friend : Creator;

    /// <summary>What can't be put away by the game isn't listed once it is over.</summary>
    public bool IsListedFor(string player) => !DismissedBy.Contains(player) && Status != Canceled && !(Status == Rejected && player == Friend)
        && !(Status == Completed && Current.Paid.ContainsKey(player));

    /// <summary>Brings the relay up to this moment. Answers whether anything happened.</summary>
    public bool Live(DateTimeOffset now, RelayRules rules)
    {
        if (!IsOpen) return false;
        var isAnswered = Status == Pending && AnswersAt <= now;
        if (isAnswered) (Status, End) = (Answer, Answer == Accepted ? AnswersAt!.Value + Lasts : End);
        if (isAnswered && Status == Accepted) Current.Begin(AnswersAt!.Value, IsFirst);
        var hasPlayed = Status == Accepted && PlayOthers(now, rules);
        var isOver = IsOpen && now >= End;
        if (isOver) Status = Expired;
        return isAnswered || hasPlayed || isOver;
    }

    /// <summary>The clock was ahead by so much. What has run out by it goes on. Answers whether there was anything to right.</summary>
    public bool SetBack(DateTimeOffset now, TimeSpan by)
    {
        if (End <= now) return false;
        // Who accepts has more time than who asks.
        if (Status == Expired) Status = End > Requested + Lasts ? Accepted : Pending;
        if (End > now + LastsAtMost) End -= by;
        if (Requested > now) Requested -= by;
        if (AnswersAt > now + Lasts) AnswersAt -= by;
        foreach (var task in Current.Tasks.Where(task => task.Ends > now)) (task.Starts, task.Ends) = (task.Starts - by, task.Ends - by);
        return true;
    }

    public void Accept(DateTimeOffset now)
    {
        (Status, End) = (Accepted, now + Lasts);
        Current.Begin(now, IsFirst);
    }

    /// <summary>Answers whether there is such a task of the player, or has been.</summary>
    public bool Progress(string player, string taskId, int progress, int wins, DateTimeOffset now, RelayRules rules)
    {
        if (Current.Tasks.Find(task => task.Id == taskId && task.Player == player) is not { } task)
            return Previous?.Tasks.Exists(task => task.Id == taskId && task.Player == player) == true;
        if (task.IsDone) return true;
        task.Progress = Math.Clamp(progress, task.Progress, task.Goal);
        task.Wins = Math.Max(task.Wins, wins);
        if (!task.IsDone) return true;
        Current.Begin(now, IsFirst);
        if (Current.Ongoing == null) FinishRound(now, rules);
        PlayOthers(now, rules);
        return true;
    }

    /// <summary>The round with an open reward for this player, or with one that he has taken and may not have seen.</summary>
    public RelayRound? RewardFor(string player) => Rewarded is { Ongoing: null, Tasks.Count: > 0 } round && (!round.Paid.ContainsKey(player) || !round.Seen.Contains(player)) ? round : null;

    public void NoteRewardSeen(string player) => Rewarded?.Seen.Add(player);

    /// <summary>Nobody loses a chest because the next round was faster.</summary>
    public IEnumerable<(string Player, RelayRound Round)> Owed { get; private set; } = [];

    public JsonObject Describe() => new()
    {
        ["challengeId"] = Id, ["creatorTuid"] = Creator, ["friendTuid"] = Friend, ["requestedTimeInTicks"] = Requested.UtcTicks, ["endTimeInTicks"] = End.UtcTicks,
        ["friendChallengeStatus"] = Status, ["modelVersion"] = Version,
        ["currentFriendChallengeStreakModel"] = Current.Describe(Status is Accepted or Completed),
        ["previousFriendChallengeStreakModel"] = Previous?.Describe(true),
    };

    private bool PlayOthers(DateTimeOffset now, RelayRules rules)
    {
        var hasPlayed = false;
        var until = now < End ? now : End;
        while (Current.Ongoing is { Ends: { } ends } task)
        {
            hasPlayed |= task.PlayUntil(until);
            if (!task.IsDone) break;
            Current.Begin(ends, IsFirst);
            if (Current.Ongoing == null) FinishRound(ends, rules);
            if (Status != Accepted) break;
        }
        return hasPlayed;
    }

    private void FinishRound(DateTimeOffset time, RelayRules rules)
    {
        if (Version < LatestVersion)
        {
            Status = Completed;
            return;
        }
        if (Previous is { } last) Owed = [.. Owed, .. new[] { Creator, Friend }.Where(player => People.Get(player) == null && !last.Paid.ContainsKey(player)).Select(player => (player, last))];
        End += rules.TimeFor(Current);
        Current.IsCapped = End > time + LastsAtMost;
        if (Current.IsCapped) End = time + LastsAtMost;
        Previous = Current;
        Current = rules.Round(this, Previous.Number + 1);
        Current.Begin(time, false);
    }
}
