using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// One task for all at a time. It lasts a day, and what became of it waits until a player has looked. Nobody can do it alone: each may add a fifth.
/// </summary>
internal sealed class Quests : Pastime
{
    public const string Done = "quest done";
    public const int MostADay = 3, FewestMembers = 3;

    private const string Number = "quest", Start = "quest start", Target = "quest target", Progress = "quest progress", By = "quest by ",
        Today = "quests today", Day = "quest day", Hunting = "quest for tributes", Points = "clubpoints",
        Called = "quest call";
    private const int Parts = 5, Least = 10;

    /// <summary>What of a day's games the members need for one.</summary>
    private const double Share18Hours = 0.75, Winning = 0.62;

    /// <summary>From such a part of the time on people see that a task is late, and who is less shy than that calls for help.</summary>
    private const double Seen = 0.6, Shy = 0.7;

    /// <summary>What a call makes of a game's share, and how many answer it.</summary>
    private const double Zeal = 1.5;
    private const int Answers = 2;

    private static readonly TimeSpan Lasting = TimeSpan.FromDays(1), CallPause = TimeSpan.FromHours(8);

    /// <summary>The game's goals.</summary>
    private static readonly (string Goal, string Title)[] Kinds = [("clubwins", "cq_wins"), ("clubgames", "cq_games"), (Points, "cq_points")];

    /// <summary>What a task may pay, and how often it does in so many tasks.</summary>
    private static readonly string[] Rewards =
    [
        .. Often("rw_undo_1", 12), .. Often("rw_coins_300", 8), .. Often("rw_coins_500", 6), .. Often("rw_gem_1", 5), .. Often("rw_clubpointbooster", 5),
        .. Often("rw_tributedoubler", 4), .. Often("rw_wild_1", 3), .. Often("rw_WoodBox", 2), "rw_ticket_1", "rw_SunShine", "rw_Hook", "rw_morecards_1",
        "rw_medallion_1", "rw_redstar_1", "rw_volcano_1",
    ];

    /// <summary>Tributes lie on the map only while the volcano is awake.</summary>
    private static readonly (string Goal, string Title, string Reward)[] Hunts =
    [
        ("club_tribute_collect", "cq_tributes", "rw_tributedoubler"), ("club_tribute_trek", "cq_tributes", "rw_wild_1"), ("club_tribute_trials", "cq_tributes", "rw_coins_500"),
    ];

    public override void Share(Club club, Member who, int games)
    {
        Add(club, who, (int)(BroughtBy(club, games) * (IsCalled(club) ? Zeal : 1)));
        var (part, time) = ((double)club[Progress] / Math.Max(1, club[Target]), (club.Now - Club.Time(club[Start])) / Lasting);
        if (IsRunning(club) && time > Seen && part < time && who.Person!.Trait("calls") > Shy) Call(club, who.Id, Kind(club).Goal);
    }

    /// <summary>Somebody asks all for help, which works once in a while. They do more for some hours, and say so.</summary>
    public static void Call(Club club, string who, string goal)
    {
        var fields = club.Record.Fields;
        if (DateTimeOffset.TryParse(((string?)fields["ctaTime"])?.Replace(" UTC", "Z"), CultureInfo.InvariantCulture, out var last)
            && last <= club.Now && last + CallPause > club.Now) return;
        (fields["ctaId"], fields["ctaTime"]) = (goal, ClubRecord.DateText(club.Now) + " UTC");
        club[Called] = club.Now.ToUnixTimeSeconds();
        Talking.Expect(club, club.Note(ClubNews.Called, who), Answers);
    }

    /// <summary>What somebody adds counts while the task runs, up to his part.</summary>
    public static void Add(Club club, Member who, int progress)
    {
        if (progress <= 0 || !IsRunning(club)) return;
        var part = (int)Math.Min(Math.Min(progress, MostOf(club) - club[By + who.Id]), club[Target] - club[Progress]);
        if (part <= 0) return;
        club[By + who.Id] += part;
        club[Progress] += part;
        if (IsComplete(club)) club.Note(Done, who.Id, (int)club[Number]);
    }

    /// <summary>Three a day; the next day brings new ones.</summary>
    public static void Begin(Club club)
    {
        var day = club.Now.ToUnixTimeSeconds() / 86400;
        if (club[Day] != day) (club[Day], club[Today]) = (day, 0);
        if (club[Start] > 0 || club[Today] >= MostADay) return;
        club.Forget(By);
        club[Number]++;
        (club[Start], club[Progress]) = (club.Now.ToUnixTimeSeconds(), 0);
        club[Hunting] = Volcano.IsStirring(club) && club[Number] % 2 == 0 ? 1 + club[Number] / 2 % Hunts.Length : 0;
        club[Target] = Math.Max(Least, (long)(club.Members.Sum(one => BroughtBy(club, one.Person?.Pace ?? 0)) * Share18Hours));
    }

    /// <summary>
    /// Puts the task away. Who helped with one that is complete has earned something, which for other players waits until they look themselves.
    /// </summary>
    public static string? Resolve(Club club, string who, string id)
    {
        if (club[Start] == 0 || id != IdOf(club) || IsRunning(club)) return null;
        var reward = IsComplete(club) && club[By + who] > 0 ? Kind(club).Reward : null;
        if (IsComplete(club))
        {
            club[Today]++;
            foreach (var other in club.Members.Where(one => one.Person == null && one.Id != who && club[By + one.Id] > 0))
                club.Store.Run($"insert or ignore into club_quest_prize values ({other.Id}, {id}, {Kind(club).Reward}, {Reply.Write(Tell(club, other.Id))})");
        }
        club[Start] = 0;
        return reward;
    }

    public static JsonObject Tell(Club club, string reader)
    {
        var told = new JsonObject { ["dailyQuestsCompleted"] = club[Today], ["nextQuestTimeStamp"] = (club[Day] + 1) * 86400, ["boostMultiplier"] = 1 };
        if (club[Start] == 0) return told;
        var kind = Kind(club);
        (told["questInstanceId"], told["goalId"], told["title"], told["rewardId"]) = (IdOf(club), kind.Goal, kind.Title, kind.Reward);
        (told["currentProgress"], told["targetProgress"], told["playerContribution"], told["playerMax"]) = (club[Progress], club[Target], club[By + reader],
            MostOf(club));
        (told["minReqMembers"], told["difficulty"], told["endTime"]) = (FewestMembers, 1 + (int)(club[Number] % Kinds.Length),
            club[Start] + (long)Lasting.TotalSeconds);
        return told;
    }

    public static IEnumerable<string> Maxed(Club club) => club.Members.Where(one => club[By + one.Id] >= MostOf(club)).Select(static one => one.Id);

    /// <summary>The clock was ahead. Its tasks were today's.</summary>
    public static void SetBack(Store store, DateTimeOffset now) => store.Run($"""
        update club_count set value = min(value, {now.ToUnixTimeSeconds()}) where name = {Start} or name = {Called};
        update club_count set value = min(value, {now.ToUnixTimeSeconds() / 86400}) where name = {Day};
        """);

    public static string IdOf(Club club) => Dice.Id(club.Id, club[Number]);

    private static bool IsCalled(Club club) => club[Called] >= club[Start] && club.Now < Club.Time(club[Called]) + CallPause;

    private static bool IsComplete(Club club) => club[Progress] >= club[Target];

    private static bool IsRunning(Club club) => club[Start] > 0 && !IsComplete(club) && club.Now < Club.Time(club[Start]) + Lasting;

    /// <summary>What so many games add to the running task.</summary>
    private static double BroughtBy(Club club, double games) =>
        club[Hunting] > 0 ? Volcano.TributesIn((int)games) : games * (Kind(club).Goal == Points ? Perks.PerGame : Winning);

    private static long MostOf(Club club) => Math.Max(1, club[Target] / Parts);

    private static (string Goal, string Title, string Reward) Kind(Club club)
    {
        if (club[Hunting] > 0) return Hunts[club[Hunting] - 1];
        var (goal, title) = Kinds[club[Number] % Kinds.Length];
        return (goal, title, Dice.Pick(Rewards, "quest reward" + club.Id, club[Number]));
    }

    private static IEnumerable<string> Often(string reward, int times) => Enumerable.Repeat(reward, times);
}
