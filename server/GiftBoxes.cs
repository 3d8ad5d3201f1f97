using System.Text.Json.Nodes;

namespace Server;

/// <summary>What the game's chests may hold. The game draws, and the backend pays only what could have been drawn.</summary>
internal sealed class GiftBoxes(string? tables)
{
    /// <summary>The chests' own names of things that rewards call otherwise.</summary>
    private static readonly Dictionary<string, string> Kinds = new()
    {
        ["Coins"] = "COIN", ["Wild"] = "WILD", ["Freeplay"] = "ENTRY_TICKET", ["LevelBooster"] = "BOOSTER", ["UndoItem"] = "UNDO", ["MoreCardsItem"] = "MORE_CARDS",
        ["VolcanoCard"] = "VOLCANO_CARD",
    };

    private readonly Lazy<Dictionary<string, Box>> boxes = new(() => Read(tables));

    public bool MayHold(string id, IReadOnlyList<RewardItem> drawn)
    {
        if (!boxes.Value.TryGetValue(id, out var box)) return false;
        var left = drawn.ToList();
        foreach (var sure in box.Always)
        {
            var place = left.FindIndex(sure.Fits);
            if (place < 0) return false;
            left.RemoveAt(place);
        }
        return left.Count >= box.Least && left.Count <= box.Most && left.TrueForAll(one => box.ByChance.Exists(item => item.Fits(one)));
    }

    private static Dictionary<string, Box> Read(string? tables)
    {
        var table = ConfigurationFiles.ReadTable(tables, "giftBoxDBCfg");
        var items = table["items"]!.AsArray().ToDictionary(static item => (string)item!["itemId"]!, static item => new Item(
            Kinds.GetValueOrDefault((string)item!["rewardType"]!, ""), (string?)item["powerupType"] ?? "", (int)item["amountMin"]!, (int)item["amountMax"]!));
        var cards = table["cards"]!.AsArray().ToDictionary(static card => (string)card!["cardId"]!);
        return table["giftboxes"]!.AsArray().ToDictionary(static box => (string)box!["giftboxId"]!, box => new Box(
            (int)box!["amountMin"]!, (int)box["amountMax"]!, ItemsOf(box, static weight => weight < 0), ItemsOf(box, static weight => weight > 0)));

        List<Item> ItemsOf(JsonNode box, Predicate<int> isMeant) => [.. box["cardIds"]!.AsArray().Select(id => cards[(string)id!]!)
            .Where(card => isMeant((int)card["weight"]!)).SelectMany(static card => card["itemIds"]!.AsArray()).Select(id => items[(string)id!])];
    }

    private sealed record Box(int Least, int Most, List<Item> Always, List<Item> ByChance);

    private sealed record Item(string Kind, string Subtype, int Least, int Most)
    {
        public bool Fits(RewardItem reward) => reward.Kind == Kind && reward.Subtype == Subtype && reward.Amount >= Least && reward.Amount <= Most;
    }
}
