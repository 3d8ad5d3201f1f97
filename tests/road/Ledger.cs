using System.Text.Json.Nodes;
using Server;

namespace Tests.Road;

/// <summary>What the game tells the backend of coins and goods that come and go, over all visits. Some of it is told only in the next one.</summary>
internal sealed class Ledger(string folder)
{
    private readonly SortedDictionary<long, Entry> entries = [];

    /// <summary>What all visits together earned and spent.</summary>
    public long Coins => entries.Values.Where(static entry => entry.Left == null).Sum(static entry => entry.Change);

    /// <summary>Writes down what is new. The backend forgets old events.</summary>
    public void Read()
    {
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        foreach (var told in backend.Transact(static store => AnalyticEvents.Find(store)))
            if (Entry.Of(told) is { } entry)
                entries[Entry.Number(told, "device_event_num")] = entry;
    }

    /// <summary>Goods that came or went unseen, and prizes of an event that were paid twice.</summary>
    public IEnumerable<string> Faults()
    {
        foreach (var item in entries.Values.Where(static entry => entry.Left != null).GroupBy(static entry => entry.Item))
            foreach (var (before, after) in item.Zip(item.Skip(1)))
                if (before.Left + after.Change != after.Left)
                    yield return $"{before} was followed by {after}";
        foreach (var prize in entries.Values.Where(static entry => entry.Change > 0 && EventCalendar.Find(entry.Id) != null).GroupBy(static entry => entry with { Left = 0 }))
            if (prize.Count() > 1)
                yield return $"{prize.Key} was paid {prize.Count()} times";
    }

    /// <param name="Left">How many there are now; of coins it isn't told.</param>
    private sealed record Entry(string Item, long Change, long? Left, string Source, string Id)
    {
        public static Entry? Of(JsonObject told) => Text(told, "event_name") switch
        {
            "token_adjust" => new("coins", Number(told, "value_int"), null, Text(told, "action"), Text(told, "value_varchar3")),
            "inventory" => new($"{Text(told, "action")} {Text(told, "attr38")}", Number(told, "value_int"), Number(told, "attr36"), Text(told, "value_varchar2"), Text(told, "attr37")),
            _ => null,
        };

        public static long Number(JsonObject told, string key) => long.TryParse(Text(told, key), out var number) ? number : 0;

        private static string Text(JsonObject told, string key) => told[key]?.ToString() ?? "";
    }
}
