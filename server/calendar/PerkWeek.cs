namespace Server;

/// <summary>A week in which the members of each club fill perks together.</summary>
public sealed class PerkWeek : WholeWeek
{
    internal const string KindName = "perk";
    internal const double PointsPerCoin = 0.01;

    /// <summary>From this version on, the backend alone moves the volcano.</summary>
    internal const int VolcanoVersion = 4;

    private const int PerksAWeek = 7;

    private const string Last = "perk07";

    public override string Kind => KindName;
    public override int WeeksAhead => 3;

    internal static Occasion At(DateTimeOffset time) => At(KindName, time);

    /// <summary>What the perk of a place is called in a week: every other week has others, and the last one is never the same. Their points are.</summary>
    internal static string NameOf(string perk, Occasion week) => (Week.Of(week.Start).Letter, perk) switch
    {
        ('C', Last) => perk + "c",
        ('D', Last) => perk + "d",
        ('B' or 'D', _) => perk + "b",
        _ => perk,
    };

    internal static bool IsOther(string perk) => !char.IsAsciiDigit(perk[^1]);

    public override void Tell(Occasion occasion, Sheet sheet) => sheet.Add("clubEventsCfg", "events[eventId]", new
    {
        eventId = occasion.Id, eventGroupId = occasion.Id, startTime = occasion.StartText, endTime = occasion.EndText,
        perkIds = Enumerable.Range(1, PerksAWeek).Select(one => NameOf($"perk0{one}", occasion)), clubRankRewardVersion = 0,
        volcanoVersion = VolcanoVersion, volcanoMax = Volcano.Top, volcanoCoolDownMax = Volcano.Hunger, volcanoTributeDecrement = 1,
        volcanoIgnitePoint = Volcano.Stirring,
        volcanoSpeedInfo = Volcano.Slopes.Select(static one => new { seg = one.Height, speed = one.Speed }),
        coinToContribution = PointsPerCoin, tributeToContribution = Perks.PerTribute, winLevelTributeTimes = 3,
        topClubRewardTiers = ClubLeague.AllPrizes.Select(static one =>
            new { minRank = one.First, maxRank = one.Last, rewardId = $"rw_{(one.Prize.Kind == "GEM" ? "gem" : "coins")}_{one.Prize.Amount}", leagueId = one.League }),
        tributeCfg = new
        {
            maxProgressSections = 3, minLevelsPerSection = 10, incompleteRefreshTimerInMinutes = 24 * 60, completeReplenishTimerInMinutes = 4 * 60,
            tributeRefreshCoinCost = 1000, reducingCostInteval = 60, minTributeRefreshCoinCost = 400, reducingCost = 200, tributeCount = 3,
            unplayableTributeLevelRetries = 3,
        },
    });
}
