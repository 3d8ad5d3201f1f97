namespace Server;

/// <summary>
/// In every second fortnight clubs dig for gold. Who qualifies on the Monday has eight games for shovels. Nobody digs twice running at the same place, so
/// what one begins another ends.
/// </summary>
internal sealed class Digging : Pastime
{
    public const string Began = "began", Dug = "dug";
    public const int MostShovels = 3;

    /// <summary>A club that brings fewer together doesn't dig.</summary>
    public const int FewestMembers = 5;

    private const string Event = "digging", From = "digging from", Until = "digging until", Next = "next digging", Field = "field", Gold = "gold",
        Games = "games won", Holes = "holes";
    private const string Digs = "digs ", Last = "last at ", First = "first at ", Hole = "hole ", Coming = "digs with ", Earned = "shovels of ",
        Used = "used by ", Played = "played by ", Results = "results of ";
    private const string HelpTime = "help time", HelpPlace = "help place";
    private const int GamesADay = 4, MostAtOnce = 2;
    private const double Taking = 0.6;

    public override DateTimeOffset Due(Club club)
    {
        if (club[Next] == 0) Begin(club);
        return Club.Time(club[HelpTime] > 0 ? Math.Min(club[HelpTime], club[Next]) : club[Next]);
    }

    public override void Happen(Club club)
    {
        if (club[HelpTime] == 0 || club[HelpTime] > club.Now.ToUnixTimeSeconds()) Begin(club);
        else Help(club);
    }

    /// <summary>Members qualify on the first day, play for shovels on the others, and dig at once.</summary>
    public override void Share(Club club, Member who, int games)
    {
        var state = StateOf(club);
        if (state == DiggingState.Over || Dice.Roll("digs", who.Person!.Number, club[Event]) >= Taking) return;
        if (state == DiggingState.Qualifying) Qualify(club, who, 1 + (int)(MostShovels * club.Roll("shovels", who)));
        if (state == DiggingState.Qualifying || !IsIn(club, who.Id) || !IsEnough(club)) return;
        for (var game = Math.Min(Math.Min(games, MostAtOnce), GamesLeft(club, who.Id)); game > 0; game--)
        {
            club[Played + who.Id]++;
            End(club, who, 1 + (int)(MostShovels * club.Roll("shovels" + game, who)));
        }
        while (ShovelsOf(club, who.Id) > 0 && Choose(club, who) is >= 0 and var place) Dig(club, who, place);
    }

    public static Occasion Of(Club club) => EventCalendar.Find(GoldDigging.KindName + Week.Day(Club.Time(club[Event])))!;

    public static DiggingState StateOf(Club club) => club.Now.ToUnixTimeSeconds() is var now && now >= club[Until] ? DiggingState.Over
        : now >= club[From] ? DiggingState.Active : DiggingState.Qualifying;

    public static bool IsIn(Club club, string who) => club[Coming + who] == 1;

    public static int MembersIn(Club club) => club.Members.Count(one => IsIn(club, one.Id));

    public static bool IsEnough(Club club) => MembersIn(club) >= FewestMembers;

    /// <summary>The first game counts once, however often one hears of it.</summary>
    public static void Qualify(Club club, Member who, int shovels)
    {
        club[Coming + who.Id] = 1;
        if (club[Played + who.Id] == 0) club[Earned + who.Id] = Math.Max(club[Earned + who.Id], Math.Clamp(shovels, 0, MostShovels));
    }

    public static int GamesOf(Club club) => StateOf(club) == DiggingState.Qualifying ? 0
        : (club.Now.ToUnixTimeSeconds() < club[From] + 86400 ? GamesADay : 2 * GamesADay) + (int)club[Games];

    public static int GamesLeft(Club club, string who) => GamesOf(club) - (int)club[Played + who];

    public static void Play(Club club, string who, int games) => club[Played + who] = Math.Max(club[Results + who], club[Played + who] + games);

    /// <summary>Each game that was begun brings its shovels once. The first may have been begun while members still qualified.</summary>
    public static void End(Club club, Member member, int shovels)
    {
        var who = member.Id;
        if (club[Played + who] == 0 && IsIn(club, who)) Qualify(club, member, shovels);
        if (club[Results + who] >= club[Played + who]) return;
        club[Results + who]++;
        club[Earned + who] += Math.Clamp(shovels, 0, MostShovels);
    }

    public static int ShovelsOf(Club club, string who) => EarnedBy(club, who) - UsedBy(club, who);

    public static int EarnedBy(Club club, string who) => (int)club[Earned + who];

    public static int UsedBy(Club club, string who) => (int)club[Used + who];

    public static int PlayedBy(Club club, string who) => (int)club[Played + who];

    public static long GoldOf(Club club) => club[Gold];

    public static int GamesWon(Club club) => (int)club[Games];

    public static GoldPlace[] Places(Club club) => GoldField.Of(club[Event], club[Field]);

    public static int DigsAt(Club club, int place) => (int)club[Digs + place];

    public static string LastAt(Club club, int place) => WhoIs(club, club[Last + place]);

    /// <summary>A player digs, and somebody soon goes on where he stopped.</summary>
    public static void DigAsPlayer(Club club, Member who, int place)
    {
        Dig(club, who, place);
        if (DigsAt(club, place) >= Places(club)[place].Depth) return;
        (club[HelpTime], club[HelpPlace]) = (club.Now.ToUnixTimeSeconds() + 120 + (int)(400 * club.Roll("helps")), place);
    }

    private static void Dig(Club club, Member who, int place)
    {
        var spot = Places(club)[place];
        club[Used + who.Id]++;
        club[Last + place] = CodeOf(who);
        if (club[Digs + place]++ == 0)
        {
            (club[First + place], club[Hole + place]) = (CodeOf(who), ++club[Holes]);
            club.Note(Began, who.Id, (int)club[Holes]);
        }
        if (club[Digs + place] < spot.Depth) return;
        club[Gold] += spot.Gold;
        club[Games] += spot.Games;
        var first = WhoIs(club, club[First + place]);
        club.Note(Dug, who.Id, (int)club[Hole + place], first == who.Id ? "" : first);
        if (Enumerable.Range(0, GoldField.Cells).All(one => club[Digs + one] >= Places(club)[one].Depth)) ClearField(club, club[Field] + 1);
    }

    /// <summary>Where others have begun, or else where nobody has.</summary>
    private static int Choose(Club club, Member who)
    {
        var (places, self) = (Places(club), CodeOf(who));
        var open = Enumerable.Range(0, GoldField.Cells).Where(one => club[Digs + one] < places[one].Depth && club[Last + one] != self).ToList();
        return open.Count == 0 ? -1 : open.MaxBy(one => (club[Digs + one] > 0 ? 1 : 0) + club.Roll("place " + one, who));
    }

    private static void Help(Club club)
    {
        var place = (int)club[HelpPlace];
        club[HelpTime] = 0;
        if (StateOf(club) != DiggingState.Active || DigsAt(club, place) >= Places(club)[place].Depth) return;
        if (club.Members.Where(one => one.Person != null && IsIn(club, one.Id)).OrderByDescending(one => one.Person!.IsAbout(club.Now))
            .ThenBy(one => club.Roll("helper", one)).FirstOrDefault() is not { } helper) return;
        club[Earned + helper.Id]++;
        Dig(club, helper, place);
    }

    /// <summary>What the last one brought can be seen until the next begins.</summary>
    private static void Begin(Club club)
    {
        if (club[Event] > 0) ClubCompetitions.Settle(club);
        var week = Week.Of(club.Now);
        var all = Enumerable.Range(-4, 9).SelectMany(distance => new GoldDigging().In(week.After(distance))).ToList();
        (club[Event], club[Next]) = (all.Last(one => one.Start <= club.Now).Start.ToUnixTimeSeconds(),
            all.First(one => one.Start > club.Now).Start.ToUnixTimeSeconds());
        (club[From], club[Until]) = (GoldDigging.DiggingStart(Of(club)).ToUnixTimeSeconds(), Of(club).End.ToUnixTimeSeconds());
        foreach (var count in new[] { Coming, Earned, Used, Played, Results }) club.Forget(count);
        club[Gold] = club[Games] = club[Holes] = club[HelpTime] = 0;
        ClearField(club, 0);
    }

    private static void ClearField(Club club, long field)
    {
        club[Field] = field;
        for (var place = 0; place < GoldField.Cells; place++) club[Digs + place] = club[Last + place] = club[First + place] = club[Hole + place] = 0;
    }

    /// <summary>Counts hold numbers alone.</summary>
    private static long CodeOf(Member who) => who.Person is { } person ? person.Number + 1 : -(long)(Dice.Number(who.Id) >> 2) - 1;

    private static string WhoIs(Club club, long code) => code == 0 ? "" : club.Members.Find(one => CodeOf(one) == code)?.Id ?? "";
}

internal enum DiggingState
{
    Qualifying, Active, Over,
}
