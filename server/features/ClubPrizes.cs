using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// What a club's event still owes when the next of its kind begins. The game knows only the latest one, so the player gets it by letter, wherever he is then.
/// </summary>
internal sealed class ClubPrizes : Feature
{
    private const string Letter = "clubPrize", Type = "cs_msg";

    private ClubBook book = null!;

    public override IReadOnlyList<string> Schema =>
        ["create table club_prize (owner text, occasion text, prize text not null, primary key (owner, occasion)) without rowid"];

    public override void Map(Routes routes, Backend backend) => book = ClubBook.Of(backend);

    /// <param name="prize">By the names that letters have for what they bring.</param>
    public static void Owe(Store store, string owner, string occasion, JsonObject prize) =>
        store.Run($"insert or ignore into club_prize values ({owner}, {occasion}, {Reply.Write(prize)})");

    public override void SendLetters(Call call, string owner)
    {
        if (!call.IsFrom(owner)) return;
        // The next event may have begun since anybody looked.
        var clubs = call.Store.All($"select distinct club from club_week_member where who = {owner} and paid = 0", static row => row.GetString(0));
        if (ClubBook.OfMember(call.Store, owner) is { } home) clubs.Add(home.Id);
        foreach (var club in clubs.Distinct().Select(id => ClubBook.Find(call.Store, id)).OfType<ClubRecord>())
            book.Visit(call, club, static inside =>
            {
                Race.Of(inside).Keep(inside);
                return 0;
            });
        foreach (var prize in call.Store.All($"select prize from club_prize where owner = {owner}", static row => row.GetString(0)))
            Inbox.Send(call, owner, Type, JsonNode.Parse(prize)!.AsObject(), Letter);
        call.Store.Run($"delete from club_prize where owner = {owner}");
    }
}
