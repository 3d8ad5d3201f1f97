using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Now and then somebody in a player's club just stops coming. After three weeks the club's leaders hear of it, and can keep the place for him; otherwise
/// it is free a week later.
/// </summary>
internal sealed class Lapsing : Pastime
{
    public const string Lapsed = "lapsed";

    /// <summary>Whose absence the club waits out, by his number and one more; 0 for nobody.</summary>
    private const string Away = "away";

    /// <summary>So many of those who go do it without a word.</summary>
    private const double Silent = 0.5;

    /// <summary>Nobody is asked to look after clubs that have no player among their leaders.</summary>
    public static bool IsSilent(Club club, Member who) => club[Away] == 0 && club.Members.Exists(one => one.Person == null && club.Record.IsLeader(one.Id))
        && club.Roll("silent", who) < Silent;

    public static void Begin(Club club, Member who) => club[Away] = who.Person!.Number + 1;

    public static bool IsAway(Club club, Member who) => club[Away] > 0 && who.Person?.Number == club[Away] - 1;

    /// <summary>Somebody has kept the place, and he comes again.</summary>
    public static void End(Club club) => club[Away] = 0;

    public override DateTimeOffset Due(Club club) => club[Away] == 0 ? DateTimeOffset.MaxValue
        : club.Members.Find(one => IsAway(club, one)) is not { } who ? club.Now
        : who.LastSeen + (club.FlagOf(who) == null ? Club.LapseWarning : Club.TooLongAway);

    public override void Happen(Club club)
    {
        var who = club.Members.Find(one => IsAway(club, one));
        if (who != null && club.FlagOf(who) == null)
        {
            club.Flag(who);
            return;
        }
        if (who != null) club.GiveAway(who);
        End(club);
    }

    /// <summary>What the leaders read about it.</summary>
    public static IEnumerable<(string Occasion, string Type, JsonObject Data)> Letters(Club club)
    {
        if (club.Members.Find(one => IsAway(club, one)) is { Person: { } person } who && club.FlagOf(who) is { } flagged)
            yield return ($"away {person.Id} {flagged.ToUnixTimeSeconds()}", "club_member_lapsed_warning", new JsonObject
            {
                ["clubId"] = club.Id, ["userId"] = person.Id, ["userName"] = person.Name, ["picId"] = person.Portrait(club.Now), ["fbId"] = "",
            });
        foreach (var deed in club.Diary.Since(club.Now.AddDays(-7)).Where(static one => one.Kind == Lapsed))
            if (People.Get(deed.Who) is { } gone)
                yield return ($"lapsed {deed.Id}", "club_members_lapsed", new JsonObject
                {
                    ["clubId"] = club.Id, ["userIds"] = new JsonArray(gone.Id), ["userNames"] = new JsonArray(gone.Name), ["picIds"] = new JsonArray(gone.Portrait(club.Now)),
                    ["fbIds"] = new JsonArray(""),
                });
    }
}
