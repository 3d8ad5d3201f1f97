using System.Globalization;

namespace Server;

/// <summary>The endless way behind the last island begins anew every four weeks, without a gap: who has won all islands plays nowhere else.</summary>
public sealed class WorldSeason : Happening
{
    public const string KindName = "world";

    /// <summary>The season's board, by the game's name.</summary>
    internal const string BoardId = "season";

    private const int Weeks = 4;

    /// <summary>The way has so many pieces of five levels, and a milestone behind each second one.</summary>
    private const int Pieces = 100;

    /// <summary>With so many levels left on the islands one hears what comes after them.</summary>
    private const int Near = 40;

    /// <summary>What the milestones pay in turn, ten levels apart. The best wheel stands behind the hundredth level.</summary>
    private static readonly string[] Rewards = ["wood", "wheel_1", "wood", "wheel_2", "gold", "wood", "wheel_1", "wood", "gold", "wheel_3"];

    public override string Kind => KindName;

    /// <summary>Long enough for the last winner and for prizes that somebody left behind.</summary>
    public override TimeSpan Stays => TimeSpan.FromDays(3 * 7 * Weeks);

    public override IEnumerable<Occasion> In(Week week) =>
        week.Letter == 'A' ? [new Occasion(Kind, week.At(DayOfWeek.Monday), week.At(DayOfWeek.Monday, 0, Weeks))] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var week = Week.Of(occasion.Start);
        sheet.Add("EndOfWorldCfg", "seasonConfigs[id]", new
        {
            id = occasion.Id, startTime = occasion.StartText, endTime = occasion.EndText, seasonName = week.Round.ToString(CultureInfo.InvariantCulture),
            previousSeasonId = In(week.After(-Weeks)).Single().Id, sequencerSeed = int.Parse(occasion.Id[Kind.Length..], CultureInfo.InvariantCulture),
            trackConfigIds = new[] { "islands", "skies" }, objectConfigIds = new[] { "far", "middle", "near" },
            milestoneConfigIds = Enumerable.Range(0, Pieces / 2).Select(static place => Rewards[place % Rewards.Length]),
            minLevelSeqRepeatGap = 30, minObjectSeqRepeatGap = 2, scrollListItemCount = Pieces, theme = "tropic_night", leaderboardId = BoardId,
        });
        TellWhoIsNear(occasion, sheet);
    }

    /// <summary>Who has bought the last world may come there long before the end.</summary>
    private static object[] LastLevels() =>
    [
        .. Islands.Worlds.SkipLast(1).Select(static world => new { trackId = world.Track, minLevel = world.Levels + 1 }),
        new { trackId = Islands.Last.Track, minLevel = Islands.Last.Levels - Near + 1, maxLevel = Islands.Last.Levels },
    ];

    /// <summary>Once in each season, who plays the last islands hears of the board behind them.</summary>
    private static void TellWhoIsNear(Occasion occasion, Sheet sheet)
    {
        var id = "near-" + occasion.Id;
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, goal = "season", triggers = new[] { "ISLAND_MAP_LOAD" }, priority = 80, maxNumActivations = 1, validFrom = occasion.StartText,
            validTo = occasion.EndText, levelTriggerConditions = LastLevels(), popupType = "ANNOUNCEMENT", popupId = id,
        });
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id, templateId = "EOW_LEADERBOARD_TEASER", title = "eoc_lb_teaser_title", content = "eoc_lb_teaser_text", callForActionText = "tip_ok", btnCommand = "true",
            isShowTitle = true, isShowContent = true, isShowButton = true, isShowTimer = true,
        });
    }
}
