using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The task on which a club works together. It is answered until the player has put it away, which pays once.</summary>
internal sealed class ClubQuests : Feature
{
    private ClubBook book = null!;
    private RewardRecords rewards = null!;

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
            if (Quests.Resolve(club, call.Caller, call["questInstanceId"]) is { } reward) rewards.Pay(call, call.Caller, new JsonObject { [reward] = 1 });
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
            return Quests.Tell(club, player);
        });
    }
}
