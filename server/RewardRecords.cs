using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The kinds of rewards, from the game's own records, and where each kind lies in what the backend keeps of a player. So a reward that
/// the backend pays is the one that the game shows.
/// </summary>
internal sealed class RewardRecords(string? tables)
{
    private const string Prefix = "rw_";
    private const string Inventory = "StoreInventory";
    private const string Coins = "COIN";

    /// <summary>Members of the player's inventory: counters, and sets of counters by the reward's subtype.</summary>
    private static readonly Dictionary<string, (string Member, bool IsSet)> Places = new()
    {
        ["WILD"] = ("wildCount", false),
        ["VOLCANO_CARD"] = ("volcanoCount", false),
        ["ENTRY_TICKET"] = ("entryTicketCount", false),
        ["UNDO"] = ("undoItemCount", false),
        ["MORE_CARDS"] = ("moreCardsCount", false),
        ["RSB"] = ("rsbCount", false),
        ["MEDALLION"] = ("tsMedallionCount", false),
        ["GEM"] = ("gemCount", false),
        ["TRIBUTE_DOUBLE"] = ("tributeDoublerCount", false),
        ["BOOSTER"] = ("boosters", true),
        ["BOOSTER_CARD"] = ("boosterCards", true),
        ["CHEST"] = ("giftboxes", true),
    };

    private readonly Lazy<Dictionary<string, RewardItem>> kinds = new(() => Read(tables));

    /// <summary>For whoever keeps accounts.</summary>
    internal static event Action<string, RewardItem>? Paid;

    /// <summary>
    /// Pays all or, if one of them is unknown, throws; the transaction then takes nothing of it. Less than one of something, or more than fits, is nothing.
    /// </summary>
    public void Pay(Call call, string uuid, JsonObject rewards)
    {
        foreach (var (id, times) in rewards)
        {
            var reward = Find(id);
            if (times is JsonValue number && number.TryGetValue(out int wanted) && wanted > 0 && (long)reward.Amount * wanted is <= int.MaxValue and var amount)
                Pay(call, uuid, reward with { Amount = (int)amount });
        }
    }

    public bool IsCoins(string id) => Find(id).Kind == Coins;

    public RewardItem Find(string id) =>
        kinds.Value.TryGetValue(id, out var reward) || kinds.Value.TryGetValue(Prefix + id, out reward) ? reward
            : throw new InvalidDataException($"Nobody knows the reward \"{id}\".");

    public static void Pay(Call call, string uuid, RewardItem reward)
    {
        if (reward.Kind == Coins)
            Players.AddCoins(call.Store, uuid, reward.Amount);
        else if (Places.TryGetValue(reward.Kind, out var place))
        {
            var change = DocumentMerge.Change(reward.Amount);
            Documents.Change(call.Store, uuid, Inventory, new JsonObject { [place.Member] = place.IsSet ? new JsonObject { [reward.Subtype] = change } : change });
        }
        else
            throw new InvalidDataException($"The backend cannot pay {reward}.");
        Paid?.Invoke(uuid, reward);
    }

    private static Dictionary<string, RewardItem> Read(string? tables)
    {
        var found = new Dictionary<string, RewardItem>(StringComparer.OrdinalIgnoreCase);
        if (tables == null) return found;
        var table = ConfigurationFiles.ReadTable(tables, "rewardCfg");
        foreach (var one in table["rewardBases"]!.AsArray()) found[(string)one!["id"]!] = new((string)one["rewardType"]!, (string?)one["rewardSubtype"] ?? "", 1);

        // What is drawn at random is drawn by the game.
        foreach (var some in table["rewardQuantities"]?.AsArray() ?? [])
            if ((int)some!["min"]! == (int)some["max"]! && found.TryGetValue((string)some["childId"]!, out var child))
                found[(string)some["id"]!] = child with { Amount = (int)some["min"]! };
        return found;
    }
}

/// <summary>So much of one thing, by the game's names.</summary>
internal sealed record RewardItem(string Kind, string Subtype, int Amount);
