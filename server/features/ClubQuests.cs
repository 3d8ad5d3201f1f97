using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The task on which a club works together. It is answered until the player has put it away, which pays once.</summary>
internal sealed class ClubQuests : Feature
{
    private ClubBook book = null!;
    private RewardRecords rewards = null!;

    public override IReadOnlyList<string> Schema =>
        ["create table club_quest_prize (owner text, id text, reward text not null, quest text not null, primary key (owner, id)) without rowid"];

    public override void Map(Routes routes, Backend backend)
    {
        (book, rewards) = (ClubBook.Of(backend), new RewardRecords(backend.Options.TablesFolder));
        routes.Get("clubquest/v2", call => ForMember(call, call["playerId"], static _ => { }));
        routes.Post("clubquest/v2/progress", call => ForMember(call, call["playerId"], club =>
        {
            if (call["questInstanceId"] == Quests.IdOf(club)
                && int.TryParse(call["progressToAdd"], NumberStyles.None, CultureInfo.InvariantCulture, out var progress))
                Quests.Add(club, club.Find(call.Caller)!, progress);
        }));
        routes.Post("clubquest/v2/resolve", call => ForMember(call, call["playerId"], club =>
        {
            var id = call["questInstanceId"];
            if ((Take(call, id) ?? Quests.Resolve(club, call.Caller, id)) is { } reward) rewards.Pay(call, call.Caller, new JsonObject { [reward] = 1 });
        }));
        // What the first version of the tasks asked for. There are none of its kind.
        routes.Get("clubs/quest", static _ => Reply.Refusal("not found"));
        routes.Post("clubs/quest/initiate", static _ => Reply.Refusal("not found"));
        routes.Get("clubquest/v2/maxedClubQuestMembers", call => ClubBook.OfMember(call.Store, call.Caller) is { } record && record.Id == call["clubId"]
            ? book.Visit(call, record, club => (Reply)new JsonObject
            {
                ["questId"] = call["questId"], ["maxedClubMemberIds"] = new JsonArray([.. Quests.Maxed(club).Where(_ => call["questId"] == Quests.IdOf(club))
                    .Select(static one => (JsonNode)one)]),
            }) : Reply.Refusal("not found"));
    }

    private Reply ForMember(Call call, string player, Action<Club> work)
    {
        if (!call.IsFrom(player)) return Reply.Refusal("auth failure");
        if (ClubBook.OfMember(call.Store, player) is not { } record) return Reply.Refusal("not found");
        return book.Visit(call, record, club =>
        {
            work(club);
            Quests.Begin(club);
            return Waiting(call) ?? Quests.Tell(club, player);
        });
    }

    /// <summary>A task that another player of the club has put away before this one had his share.</summary>
    private static JsonObject? Waiting(Call call) =>
        call.Store.One<string>($"select quest from club_quest_prize where owner = {call.Caller} limit 1") is { } quest ? JsonNode.Parse(quest)!.AsObject() : null;

    private static string? Take(Call call, string id)
    {
        var reward = call.Store.One<string>($"select reward from club_quest_prize where owner = {call.Caller} and id = {id}");
        call.Store.Run($"delete from club_quest_prize where owner = {call.Caller} and id = {id}");
        return reward;
    }
}
