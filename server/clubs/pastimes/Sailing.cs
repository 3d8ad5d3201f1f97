namespace Server;

/// <summary>The boat race as the club hears of it: when it begins, and how it has ended.</summary>
internal sealed class Sailing : Pastime
{
    public const string CastOff = "cast off", Landed = "landed";

    /// <summary>What players ask about boats, and the same while one sails.</summary>
    public const string Question = "boat?", Answered = "boat out?";

    private const string Next = "next sailing";

    public override DateTimeOffset Due(Club club)
    {
        if (club[Next] == 0) Plan(club);
        return Club.Time(club[Next]);
    }

    public override void Happen(Club club)
    {
        var race = Race.Of(club);
        if (race.Own.Rank > 0) club.Note(Landed, "", race.Own.Rank);
        else club.Note(CastOff);
        race.Keep(club);
        Plan(club);
    }

    public static bool IsOut(Club club) => new BoatRace().In(Week.Of(club.Now)).Concat(new BoatRace().In(Week.Of(club.Now).After(-1)))
        .Any(one => club.Now >= BoatRace.SailingStart(one) && club.Now < one.End);

    private static void Plan(Club club)
    {
        var week = Week.Of(club.Now);
        club[Next] = Enumerable.Range(-1, 6).SelectMany(distance => new BoatRace().In(week.After(distance)))
            .SelectMany(static one => new[] { BoatRace.SailingStart(one), one.End }).First(time => time > club.Now).ToUnixTimeSeconds();
    }
}
