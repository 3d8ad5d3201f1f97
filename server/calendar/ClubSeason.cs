namespace Server;

/// <summary>A fortnight in which the members of a club dig together: twelve finds, each of which wants points of the player and of the club.</summary>
public sealed class ClubSeason : Happening
{
    internal const string KindName = "clubseason";

    /// <summary>So many on one day bring their club something.</summary>
    internal const int Needed = 5, Bonus = 20;

    /// <summary>Looks, rules and levels of this season have this id.</summary>
    private const string Style = "dig";

    private const int WeeksBetween = 4;

    /// <summary>The game's table of these seasons has the same.</summary>
    internal const int FromLevel = 80;

    /// <summary>In their order, each with the points that it wants after the one before. A club of average diligence reaches the last on the last days.</summary>
    private static readonly (string Reward, int Own, int Club)[] Finds =
    [
        ("coins_300", 5, 60), ("cse_plays_2", 8, 90), ("MagicEye", 10, 120), ("coins_500", 15, 150), ("cse_doubler_1", 20, 180), ("wild_1", 25, 200),
        ("WoodBox", 30, 220), ("coins_700", 30, 240), ("wild_2", 35, 260), ("coins_1000", 35, 270), ("GoldBox", 40, 290), ("AncientBox", 47, 320),
    ];

    public override string Kind => KindName;

    public override IEnumerable<Occasion> In(Week week) =>
        week.Letter == 'D' ? [new Occasion(Kind, week.At(DayOfWeek.Monday, 10), week.At(DayOfWeek.Monday, 10, 2))] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        const string Table = "clubseasonalEventConfigDB";
        sheet.Add(Table, "pointConfigs[id]", new
        {
            id = Style, pointsPerStreakSegment = 2, pointsFromNoStreakWin = 1, pointsMultiplierFromWin = 2, clubPointsPerScorePoint = 2,
            dailyContributionBonusMembersRequired = Needed, dailyContributionBonusPoints = Bonus,
        });
        foreach (var (place, find) in Finds.Index())
            sheet.Add(Table, "milestoneConfigs[id]", new
            {
                id = $"{occasion.Id}-{place}", trackId = occasion.Id, rewardId = find.Reward, personalRequirement = find.Own, clubRequirement = find.Club,
            });
        sheet.Add(Table, "events[id]", new
        {
            id = occasion.Id, previousId = In(Week.Of(occasion.Start).After(-WeeksBetween)).Single().Id, startTimePST = occasion.StartText,
            endTimePST = occasion.EndText, themeId = Style, generalConfigId = Style, pointsConfigId = Style, levelConfigId = Style,
            rewardTrackId = occasion.Id, leaderboardConfigId = Style, isCseShopEnabled = true,
        });
        new News("cse_title", "news_dig", "hud/dig", FromLevel, "ClubSeasonalEventHudButtonView.OpenMainScreenFromLiveOps()", News.InClub).Tell(occasion, sheet);
    }
}
