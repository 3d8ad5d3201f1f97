using System.Text.Json.Nodes;

namespace Server;

/// <summary>Every game helps the stones of the perk island, one after the other. On Monday the best three are named.</summary>
internal sealed class Perks : Pastime
{
    public const string Played = "played", Lucky = "lucky", Unlucky = "unlucky", Filled = "filled", Reached = "reached", Won = "won";

    private const string End = "perk week", Stone = "stone", Points = "stone points";
    public const int PerGame = 24;

    /// <summary>In fewer games nobody speaks of luck, and from so many on of anything else.</summary>
    private const int Few = 5, Many = 25;

    /// <summary>Most games are not worth a word.</summary>
    private const double Telling = 0.3;

    /// <summary>One in so many has a prize, three at most.</summary>
    private const int PerPrize = 5, Prizes = 3;

    private static readonly int[] Sizes = [6000, 12000, 20000, 30000, 40000, 50000, 60000];

    /// <summary>Points in a week that others notice.</summary>
    private static readonly int[] Milestones = [1000, 3000, 10000];

    public override DateTimeOffset Due(Club club)
    {
        if (club[End] == 0) Plan(club);
        return Club.Time(club[End]);
    }

    public override void Happen(Club club)
    {
        var prizes = Math.Min(Prizes, club.Members.Count / PerPrize);
        var best = club.Members.Where(static one => one.Points > 0).OrderByDescending(static one => one.Points).Take(prizes).ToList();
        for (var place = best.Count; place > 0; place--) club.Note(Won, best[place - 1].Id, place);
        foreach (var member in club.Members) member.Points = 0;
        club[Stone] = club[Points] = 0;
        Plan(club);
    }

    public override void Share(Club club, Member who, int games) => Play(club, who, games, PointsOf(who.Person!, games, club.Now));

    /// <summary>What somebody has done this week in a club that nobody has looked into.</summary>
    public static void Recall(Member who, DateTimeOffset now)
    {
        var (start, longAgo) = (PerkWeek.At(now).Start, now.AddDays(-8));
        who.LastSeen = longAgo;
        who.Person!.TellVisits(longAgo, now, (end, games) =>
        {
            if (end > who.LastSeen) who.LastSeen = end;
            if (end > start) who.Points += PointsOf(who.Person, games, Club.Time(end.ToUnixTimeSeconds()));
        });
    }

    /// <summary>How far so many points fill the perks, one after the other.</summary>
    public static JsonArray Tell(long points)
    {
        var perks = new JsonArray();
        foreach (var size in Sizes)
        {
            var progress = Math.Min(points, size);
            points -= progress;
            perks.Add(new JsonObject { ["perkId"] = $"perk0{perks.Count + 1}", ["progress"] = progress, ["max"] = size, ["speedModifier"] = 0.1 });
        }
        return perks;
    }

    private static int PointsOf(Person who, int games, DateTimeOffset end) =>
        (int)(games * PerGame * Dice.Between(0.4, 1.6, "luck", who.Number, end.ToUnixTimeSeconds()));

    /// <summary>Somebody has won points, perhaps the player.</summary>
    public static void Play(Club club, Member who, int games, int points)
    {
        var luck = games < Few ? 1 : (double)points / games / PerGame;
        if (luck is < 0.6 or > 1.4) club.Note(luck < 1 ? Unlucky : Lucky, who.Id, games);
        else if (games >= Many || club.Roll("tells", who) < Telling) club.Note(Played, who.Id, games);
        if (Milestones.LastOrDefault(one => one > who.Points && one <= who.Points + points) is > 0 and var milestone) club.Note(Reached, who.Id, milestone);
        who.Points += points;
        club[Points] += points;
        while (club[Stone] < Sizes.Length && club[Points] >= Sizes[club[Stone]])
        {
            club[Points] -= Sizes[club[Stone]++];
            club.Note(Filled, who.Id, (int)club[Stone]);
        }
    }

    private static void Plan(Club club) => club[End] = PerkWeek.At(club.Now).End.ToUnixTimeSeconds();
}
