using System.Text.Json.Nodes;

namespace Server;

/// <summary>What the game's chests may hold. The game draws, and the backend pays only what could have been drawn.</summary>
internal sealed class GiftBoxes(string? tables)
{
    /// <summary>The chests' own names of things that rewards call otherwise.</summary>
    private static readonly Dictionary<string, string> Kinds = new()
    {
        ["Coins"] = "COIN", ["Wild"] = "WILD", ["Freeplay"] = "ENTRY_TICKET", ["LevelBooster"] = "BOOSTER", ["UndoItem"] = "UNDO", ["MoreCardsItem"] = "MORE_CARDS",
        ["VolcanoCard"] = "VOLCANO_CARD", ["RedStarBooster"] = "RSB", ["Giftbox"] = "CHEST", ["MEDALLION"] = "MEDALLION",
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

    /// <summary>Fills a chest that the backend itself opens. The same occasion always brings the same.</summary>
    public List<RewardItem> Draw(string id, string occasion)
    {
        var box = boxes.Value[id];
        List<RewardItem> drawn = [.. box.Always.Select((item, place) => item.Draw(occasion, place))];
        var byChance = box.ByChance.Where(static item => item.Kind != "").ToList();
        for (var left = (int)Dice.Between(box.Least, box.Most + 1, occasion); left > 0; left--)
            drawn.Add(Pick(byChance, Dice.Roll(occasion, left)).Draw(occasion, left));
        return drawn;
    }

    private static Item Pick(List<Item> items, double part)
    {
        var left = part * items.Sum(static item => item.Weight);
        return items.Find(item => (left -= item.Weight) < 0) ?? items[^1];
    }

    private static Dictionary<string, Box> Read(string? tables)
    {
        var table = ConfigurationFiles.ReadTable(tables, "giftBoxDBCfg");
        var items = table["items"]!.AsArray().ToDictionary(static item => (string)item!["itemId"]!, static item => new Item(
            Kinds.GetValueOrDefault((string)item!["rewardType"]!, ""), (string?)(item["powerupType"] ?? item["giftboxInGiftboxId"]) ?? "", (int)item["amountMin"]!, (int)item["amountMax"]!));
        var cards = table["cards"]!.AsArray().ToDictionary(static card => (string)card!["cardId"]!);
        return table["giftboxes"]!.AsArray().ToDictionary(static box => (string)box!["giftboxId"]!, box => new Box(
            (int)box!["amountMin"]!, (int)box["amountMax"]!, ItemsOf(box, static weight => weight < 0), ItemsOf(box, static weight => weight > 0)));

        List<Item> ItemsOf(JsonNode box, Predicate<int> isMeant) => [.. box["cardIds"]!.AsArray().Select(id => cards[(string)id!]!)
            .Where(card => isMeant((int)card["weight"]!))
            .SelectMany(card => card["itemIds"]!.AsArray().Select(id => items[(string)id!] with { Weight = (int)card["weight"]! }))];
    }

    private sealed record Box(int Least, int Most, List<Item> Always, List<Item> ByChance);

    private sealed record Item(string Kind, string Subtype, int Least, int Most)
    {
        public int Weight { get; init; }

        public RewardItem Draw(string occasion, int place) => new(Kind, Subtype, (int)Dice.Between(Least, Most + 1, occasion, place, 1));

        public bool Fits(RewardItem reward) => reward.Kind == Kind && reward.Subtype == Subtype && reward.Amount >= Least && reward.Amount <= Most;
    }
}
