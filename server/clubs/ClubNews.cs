using System.Text.Json.Nodes;

namespace Server;

/// <summary>What the chat tells beside the members' own words. Each kind is a text of the game, which follows a name or takes names and numbers.</summary>
internal static class ClubNews
{
    /// <summary>What a leader has done, under the word by which the game tells it.</summary>
    public const string Promoted = "promote", MadeCoordinator = "promote_co", RevokedCoordinator = "revoke_co", Motto = "motto_change", Icon = "icon_change",
        Closed = "membership_invite", Opened = "membership_public", Island = "required_island", Order = "perks_order_change", Called = "club_quest_cta", Renamed = "name_change";

    private const string Prefix = "sys_chat_", Separator = "__";

    /// <summary>Who is meant by the name: 'w' the one who did it, 'o' the other.</summary>
    private static readonly Dictionary<string, (string Text, char Name)> Told = new()
    {
        [Comings.Joined] = ("join", 'w'), [Comings.Left] = ("leave", 'w'), [Comings.Sent] = ("kick", 'o'),
        [Promoted] = (Promoted, 'o'), [MadeCoordinator] = (MadeCoordinator, 'o'), [RevokedCoordinator] = (RevokedCoordinator, 'o'),
        [Motto] = (Motto, 'w'), [Icon] = (Icon, 'w'), [Closed] = (Closed, 'w'), [Opened] = (Opened, 'w'), [Island] = (Island, 'w'), [Order] = (Order, 'w'),
        [Called] = (Called, 'w'),
        [Renamed] = (Renamed, 'w'), [Sailing.CastOff] = ("club_race_race_started", 'w'), [Sailing.Landed] = ("club_race_race_finished", 'w'),
        [Perks.Nearly] = ("perk_almost_completion", 'w'), [Perks.Filled] = ("perk_completion", 'w'), [Volcano.Calmed] = ("volcano_appease", 'w'), [Gifts.Thanked] = ("thank_club_gift", 'w'),
    };

    /// <summary>The latest first.</summary>
    public static IEnumerable<Deed> Of(Club club) => club.Diary.Latest.Where(static deed => Told.ContainsKey(deed.Kind) && !IsAmongOthers(deed));

    /// <summary>All the thanks that people say to each other would leave no room for anything else.</summary>
    private static bool IsAmongOthers(Deed deed) => deed.Kind == Gifts.Thanked && People.Get(deed.Who) != null && People.Get(deed.Whom) != null;

    public static JsonObject Tell(Club club, Deed deed)
    {
        var (text, whose) = Told[deed.Kind];
        var told = ClubChat.Writer(club.Store, club, whose == 'w' ? deed.Who : deed.Whom);
        // What happens by itself is told by the club.
        if (deed.Who == "") (told["username"], told["userId"]) = (club.Record.Name, club.Id);
        var name = Plain((string)told["username"]!);
        told["messageId"] = "d" + deed.Id;
        (told["sysMsg"], told["sysType"]) = (true, Prefix + text);
        // Leaders' numbers stand alone, those of perks behind a name.
        told["content"] = deed.Kind == Renamed ? string.Join(Separator, Prefix + text, Plain(deed.Whom), name)
            : string.Join(Separator, Prefix + text, deed.Kind is Island or Order ? deed.Number : name, deed.Number);
        told["lastUpdate"] = ClubChat.TimeText(deed.Time, deed.Id);
        told["clientTmpMsgId"] = Dice.Id("news", deed.Id);
        return told;
    }

    private static string Plain(string name) => name.Replace(Separator, "").Replace("<", "").Replace(">", "");
}
