using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// What campaigns give to those who come by a link. A link can be written by anybody, so it only names the campaign: whether there is one for links, and what
/// it gives, stands in the game's own tables. Each player gets it once, however often he asks.
/// </summary>
internal sealed class LinkGifts : Feature
{
    private const string Trigger = "DEEPLINK";

    public override IReadOnlyList<string> Schema =>
    [
        "create table link_gift (owner text, campaign text, primary key (owner, campaign)) without rowid",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        var tables = backend.Options.TablesFolder;
        var gifts = new Lazy<Dictionary<string, JsonObject>>(() => Read(tables));
        var rewards = new RewardRecords(tables);
        routes.Post("reward/claim", call => new JsonObject { ["messageKey"] = Claim(call, gifts.Value, rewards) });
    }

    private static string Claim(Call call, Dictionary<string, JsonObject> gifts, RewardRecords rewards)
    {
        var campaign = (string?)call.Body["rewardKey"] ?? "";
        if (call.Caller == "" || (string?)call.Body["tuid"] != call.Caller || !gifts.TryGetValue(campaign, out var gift)) return "error";
        List<RewardItem> items = [.. Describe(gift, rewards)];
        // The game shows what it asks for.
        if (!items.SequenceEqual(call.Body["rewardItems"]!.AsArray().Select(static item =>
            new RewardItem((string)item!["type"]!, (string?)item["subType"] ?? "", (int)item["amount"]!)))) return "error";
        if (call.Store.Run($"insert or ignore into link_gift values ({call.Caller}, {campaign})") == 0) return "already_claimed";
        foreach (var item in items) RewardRecords.Pay(call, call.Caller, item);
        return "success";
    }

    private static IEnumerable<RewardItem> Describe(JsonObject gift, RewardRecords rewards)
    {
        if ((string?)gift["rewardId"] is { Length: > 0 } id) yield return rewards.Find(id);
        if ((int?)gift["coinReward"] is > 0 and var coins) yield return new RewardItem("COIN", "", coins);
        if ((int?)gift["wildReward"] is > 0 and var wilds) yield return new RewardItem("WILD", "", wilds);
    }

    /// <summary>The messages that tell of the gifts, by their campaigns.</summary>
    private static Dictionary<string, JsonObject> Read(string? tables)
    {
        var messages = ConfigurationFiles.ReadTable(tables, "genericDialogCfg")["genericDialogCfgs"]!.AsArray()
            .ToDictionary(static message => (string)message!["popupId"]!, static message => message!.AsObject());
        return ConfigurationFiles.ReadTable(tables, "dipsCfg")["campaigns"]!.AsArray()
            .Where(campaign => campaign!["triggers"]?.AsArray().Any(static trigger => (string)trigger! == Trigger) == true && messages.ContainsKey((string?)campaign["popupId"] ?? ""))
            .ToDictionary(static campaign => (string)campaign!["campaignId"]!, campaign => messages[(string)campaign!["popupId"]!]);
    }
}
