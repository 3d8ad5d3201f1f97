using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Families of offers of which one is shown: campaigns whose group is "multi-arm-bandit-" and a name. Each offer has its turns, then mostly the one that
/// was bought most often when it was seen. The choice holds for a week, so that nobody is offered two of a family at once.
/// </summary>
internal sealed class Bandits : Feature
{
    internal const string Group = "multi-arm-bandit-";
    private const int FirstTurns = 3;

    /// <summary>One turn in so many goes to another than the best.</summary>
    private const int Curiosity = 5;

    public override IReadOnlyList<string> Schema =>
    [
        "create table bandits (guid text not null, arm integer not null, shown integer not null, accepted integer not null, primary key (guid, arm))",
        "create table bandit_choices (guid text not null, monday text not null, arm integer not null, primary key (guid, monday))",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        var authored = LiveOpsSheets.Load(backend.Options.ConfigurationFolder);
        routes.Get("multi_arm_bandit", call => new JsonArray([.. Families(call).Select(family => new JsonObject
        {
            ["guid"] = family.Key, ["name"] = family.Key, ["currentArmForTrial"] = Choose(call, family.Key, family.Value),
        })]));
        routes.Post("multi_arm_bandit/offer_impression", call => Count(call, shown: 1, accepted: 0));
        routes.Post("multi_arm_bandit/offer_accepted", call => Count(call, shown: 0, accepted: 1));

        // The offers of a family are told apart by the last letter of their ids, which come again with every occasion.
        Dictionary<string, int> Families(Call call) => LiveOps.Sheets(authored, Week.Of(call.Now)).SelectMany(static sheet => sheet.Value!.AsArray())
            .SelectMany(static row => row!["data"]?.AsObject().Select(static entry => entry.Value as JsonObject) ?? [])
            .Select(static campaign => (Group: campaign?["campaignGroup"]?.ToString() ?? "", Id: campaign?["campaignId"]?.ToString() ?? ""))
            .Where(static campaign => campaign.Group.StartsWith(Group, StringComparison.Ordinal) && campaign.Id != "")
            .GroupBy(static campaign => campaign.Group[Group.Length..], static campaign => campaign.Id[^1])
            .ToDictionary(static family => family.Key, static family => family.Distinct().Count());

        Reply Count(Call call, int shown, int accepted)
        {
            var (guid, arm) = ((string?)call.Body["guid"] ?? "", (int?)call.Body["currentArmForTrial"] ?? 0);
            if (arm >= 1 && arm <= Families(call).GetValueOrDefault(guid))
                call.Store.Run($"""
                    insert into bandits values ({guid}, {arm}, {shown}, {accepted})
                    on conflict do update set shown = shown + excluded.shown, accepted = accepted + excluded.accepted
                    """);
            return new JsonObject();
        }
    }

    private static int Choose(Call call, string guid, int arms)
    {
        var monday = Week.Day(Week.Of(call.Now).At(DayOfWeek.Monday));
        if (call.Store.One<long>($"select arm from bandit_choices where guid = {guid} and monday = {monday}") is > 0 and var chosen)
            return (int)chosen;
        var turns = call.Store.All($"select arm from bandit_choices where guid = {guid}", static row => row.GetInt32(0));
        var rarest = Enumerable.Range(1, arms).MinBy(arm => turns.Count(turn => turn == arm));
        var best = (int)call.Store.One<long>($"select arm from bandits where guid = {guid} order by 1.0 * accepted / max(shown, 1) desc, arm limit 1");
        var arm = turns.Count(turn => turn == rarest) < FirstTurns || turns.Count % Curiosity == 0 || best == 0 ? rarest : best;
        call.Store.Run($"insert into bandit_choices values ({guid}, {monday}, {arm})");
        return arm;
    }
}
