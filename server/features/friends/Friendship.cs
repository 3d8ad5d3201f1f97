using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Two people who are friends or may become it. The origin is who asked. Times are milliseconds since 1970, 0 for never.</summary>
internal sealed class Friendship(string origin, string target)
{
    public const string Pending = "Pending", Confirmed = "Confirmed", Rejected = "Rejected", Canceled = "Canceled", Ended = "Ended", Blocked = "Blocked";

    public string Origin => origin;
    public string Target => target;
    public string Status { get; set; } = Pending;
    public long Updated { get; set; }

    /// <summary>When the one last sent coins to the other.</summary>
    public long OriginHelped { get; set; }
    public long TargetHelped { get; set; }

    /// <summary>When one of the other people answers the invite, and how.</summary>
    public long AnswersAt { get; set; }
    public bool SaysYes { get; set; }

    /// <summary>When one of the other people sends the coins that the player asked for.</summary>
    public long HelpsAt { get; set; }

    /// <summary>The longest relay of the two.</summary>
    public int BestRelay { get; set; }

    public bool IsPending => Status == Pending;
    public bool IsConfirmed => Status == Confirmed;

    public string OtherThan(string player) => player == origin ? target : origin;

    public long HelpFrom(string player) => player == origin ? OriginHelped : TargetHelped;

    public void NoteHelp(string player, long time)
    {
        if (player == origin) OriginHelped = time;
        else TargetHelped = time;
    }

    public static List<Friendship> Of(Store store, string player) =>
        store.All($"select * from friendship where origin = {player} or target = {player} order by updated desc", Read);

    public void Save(Store store) => store.Run($"""
        insert or replace into friendship values ({origin}, {target}, {Status}, {Updated}, {OriginHelped}, {TargetHelped},
            {AnswersAt}, {SaysYes}, {HelpsAt}, {BestRelay})
        """);

    public JsonObject Describe(bool needsHelp, int weeklyHelps) => new()
    {
        ["originTuid"] = origin, ["targetTuid"] = target, ["lastUpdate"] = Updated, ["lastOriginCoinHelp"] = OriginHelped, ["lastTargetCoinHelp"] = TargetHelped,
        ["status"] = Status, ["doesFriendNeedCoinHelp"] = needsHelp, ["friendWeeklyHelps"] = weeklyHelps,
    };

    private static Friendship Read(SqliteDataReader row) => new(row.GetString(0), row.GetString(1))
    {
        Status = row.GetString(2), Updated = row.GetInt64(3), OriginHelped = row.GetInt64(4), TargetHelped = row.GetInt64(5),
        AnswersAt = row.GetInt64(6), SaysYes = row.GetBoolean(7), HelpsAt = row.GetInt64(8), BestRelay = row.GetInt32(9),
    };
}
