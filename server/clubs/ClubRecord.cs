using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>What stands written about a club: its name, its rules, who leads it, its notes. It is kept under the names that travel.</summary>
internal sealed class ClubRecord(JsonObject fields)
{
    /// <summary>On this level clubs open, and the game itself shows some.</summary>
    public const int FirstLevel = 26;

    public const int MostMembers = 25;
    public const string Public = "public", ByInvitation = "invite";

    public const int MostNotes = 4;

    /// <summary>Stands in a note that one of the people has pinned up, in place of its text.</summary>
    public const string Word = "word";

    /// <summary>Pictures that a club can have: "crest1" and so on.</summary>
    public const int Crests = 24;

    /// <summary>So many of the clubs let in only whom they have asked or been asked by.</summary>
    private const double Closed = 0.15;

    private const int Leaders = 3;

    private static readonly DateTimeOffset FirstClub = new(2024, 1, 15, 9, 0, 0, TimeSpan.Zero);

    private static readonly Dictionary<string, string> Languages = new()
    {
        ["en"] = "English", ["de"] = "German", ["fr"] = "French", ["it"] = "Italian", ["es"] = "Spanish",
    };

    private static readonly Lazy<Dictionary<string, int>> Numbers = new(() => Enumerable.Range(0, People.Clubs).ToDictionary(IdOf));

    public JsonObject Fields => fields;
    public string Id => Text("clubId");
    public string Name => Text("name");
    public string Language => Text("langId");
    public DateTimeOffset Founded => DateTimeOffset.Parse(Text("createTime"), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
    public bool IsPublic => Text("membership") == Public;
    public int Island => (int)fields["requiredIslandId"]!;

    /// <summary>Among the clubs of the islands; null for one that a player has founded.</summary>
    public int? Number => Numbers.Value.TryGetValue(Id, out var number) ? number : null;

    public string Owner
    {
        get => Text("ownerId");
        private set => fields["ownerId"] = value;
    }

    /// <summary>What its leaders have pinned up.</summary>
    public IEnumerable<JsonObject> Notes => NoteList.OfType<JsonObject>();

    private JsonArray NoteList => fields["clubBulletins"]!.AsArray();

    private JsonArray Coordinators => fields["extraData"]!["coordinators"]!.AsArray();

    public static string LanguageName(string language) => Languages.GetValueOrDefault(language, Languages["en"]);

    public static string DateText(DateTimeOffset time) => time.UtcDateTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>One of the clubs of the islands as it is before any player has changed it; null for an id that none has.</summary>
    public static ClubRecord? Original(string id) => Numbers.Value.TryGetValue(id, out var number) ? Original(number) : null;

    public static ClubRecord Original(int number)
    {
        var (language, name, motto) = ClubNames.Of(number);
        var leaders = People.OfClub(number).OrderByDescending(static one => one.Trait("leads")).Take(Leaders).Select(static one => one.Id).ToList();
        var club = New(IdOf(number), leaders[0], name, FirstClub.AddDays(Dice.Between(0, 900, "founded", number)));
        club.Fields["motto"] = motto;
        club.Fields["langId"] = LanguageName(language);
        club.Fields["iconId"] = $"crest{number * 7 % Crests + 1}";
        club.Fields["requiredIslandId"] = Math.Max(1, (int)Dice.Between(-6, 6, "island", number));
        club.Fields["membership"] = Dice.Roll("closed", number) < Closed ? ByInvitation : Public;
        foreach (var leader in leaders.Skip(1)) club.Coordinators.Add(leader);
        return club;
    }

    public static ClubRecord New(string id, string owner, string name, DateTimeOffset now) => new(new JsonObject
    {
        ["clubId"] = id, ["name"] = name, ["createTime"] = DateText(now), ["motto"] = "", ["ownerId"] = owner, ["iconId"] = "crest1",
        ["langId"] = LanguageName("en"), ["requiredIslandId"] = 1, ["membership"] = Public, ["ctaCoolDown"] = 8,
        // Clubs take part in all that clubs do.
        ["abTests"] = new JsonObject { ["open_enabled"] = "enabled", ["open_enrolled"] = "enrolled", ["club_race"] = "enrolled", ["club_lpr"] = "a" },
        ["extraData"] = new JsonObject { ["coordinators"] = new JsonArray() },
        ["clubBulletins"] = new JsonArray(), ["clubBulletinIndexFromDisplayOrder"] = new JsonArray(),
    });

    public bool IsCoordinator(string id) => Coordinators.Any(one => (string)one! == id);

    public bool IsLeader(string id) => id != "" && (id == Owner || IsCoordinator(id));

    /// <summary>The owner may say what becomes of all others, and a coordinator of those who lead nobody.</summary>
    public bool IsAbove(string id, string other) => id != other && (id == Owner || IsCoordinator(id) && !IsLeader(other));

    public void MakeCoordinator(string id)
    {
        if (!IsCoordinator(id)) Coordinators.Add(id);
    }

    public void RevokeCoordinator(string id)
    {
        for (var i = Coordinators.Count - 1; i >= 0; i--)
            if ((string)Coordinators[i]! == id) Coordinators.RemoveAt(i);
    }

    /// <summary>One of the people pins up a word in the place of the last one. Where there is no room left, he doesn't.</summary>
    public void Pin(Person writer, long word, DateTimeOffset now)
    {
        var note = new JsonObject
        {
            ["clubId"] = Id, ["bulletinGuid"] = Dice.Id(Id, word), [Word] = word, ["requiredViewPrivilege"] = 3, ["requiredEditPrivilege"] = 2,
            ["userName"] = writer.Name, ["picId"] = writer.Portrait(now), ["creationUserId"] = writer.Id, ["creationTime"] = DateText(now),
            ["editUserId"] = "", ["editTime"] = "",
        };
        var last = Notes.ToList().FindIndex(static one => one.ContainsKey(Word));
        if (last >= 0) NoteList[last] = note;
        else if (NoteList.Count < MostNotes)
        {
            fields["clubBulletinIndexFromDisplayOrder"]!.AsArray().Add(NoteList.Count);
            NoteList.Add(note);
        }
    }

    /// <summary>The former owner stays a coordinator.</summary>
    public void HandTo(string id)
    {
        RevokeCoordinator(id);
        MakeCoordinator(Owner);
        Owner = id;
    }

    /// <summary>Who leaves gives back what he led. The club goes to whoever has coordinated it, or else been there, for longest.</summary>
    public void Dismiss(string id, IReadOnlyList<Member> left)
    {
        RevokeCoordinator(id);
        if (id != Owner || left.Count == 0) return;
        var heir = (left.Where(one => IsCoordinator(one.Id)).MinBy(static one => one.Since) ?? left.MinBy(static one => one.Since))!.Id;
        RevokeCoordinator(heir);
        Owner = heir;
    }

    public static string IdOf(int number) => Dice.Id("club id", number);

    private string Text(string field) => (string?)fields[field] ?? "";
}
