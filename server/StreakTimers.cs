using System.Text.Json.Nodes;

namespace Server;

/// <summary>Gifts of the streak that run by the clock, from the moment in which they are claimed.</summary>
internal sealed class StreakTimers(string? tables)
{
    private const string Document = "TimerSyncData";

    /// <summary>Tells the inbox how long the day's gift still runs, whichever it is.</summary>
    private const string OfToday = "loginStreakTimer";

    private static readonly Dictionary<string, string> Timers = new()
    {
        ["GOLDEN_MOKU_TIMER"] = "goldenMokuTimer", ["MORE_CARD_TIMER"] = "vuruCardTimer",
    };

    /// <summary>Red stars belong to the league's week, which the game keeps; so it begins their time itself once it has this answer.</summary>
    private const string BegunByTheGame = "RSB_TIMER";

    private readonly Lazy<Dictionary<string, int>> minutes = new(() => ConfigurationFiles.ReadTable(tables, "timerCfgDB")["timerCfgs"]!.AsArray()
        .ToDictionary(static timer => (string)timer!["id"]!, static timer => (int)timer!["duration"]!));

    /// <summary>False for a gift of another kind.</summary>
    public bool Begin(Call call, RewardItem gift)
    {
        if (gift.Kind == BegunByTheGame) return true;
        if (!Timers.TryGetValue(gift.Kind, out var timer)) return false;
        var (now, length) = (call.Now.UtcDateTime.Ticks, TimeSpan.FromMinutes(minutes.Value[gift.Subtype]).Ticks);
        Documents.Change(call.Store, call.Caller, Document, new JsonObject { [timer] = Run(), [OfToday] = Run() });
        return true;

        JsonObject Run() => new() { ["guid"] = Guid.NewGuid().ToString(), ["ticks"] = now + length, ["begun"] = now, ["ahead"] = 0 };
    }
}
