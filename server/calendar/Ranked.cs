namespace Server;

/// <summary>A race against 99 others over a weekend, by wins and by hearts in turn. Three wins open it.</summary>
public sealed class Ranked : HubEvent
{
    internal const string KindName = "ranked";

    /// <summary>Below it players choose an event instead.</summary>
    internal const int FromLevel = 50;

    private const string Prizes = "weekend";
    private const int HeartsPerWin = 8;

    /// <summary>Its boat lies in front, for the prize waits there, too.</summary>
    private const int First = 5;

    /// <summary>A score has no end.</summary>
    private const int OutOfReach = 1_000_000;

    /// <summary>Up to which place, in which column of the game's table, what is paid.</summary>
    private static readonly (int Last, string Column, string Reward)[] Bands =
    [
        (5, "ranks_1_to_5", "coins_5000"), (20, "ranks_6_to_20", "wild_2"), (30, "ranks_21_to_30", "coins_1000"), (50, "ranks_31_to_50", "wild_1"),
        (65, "ranks_51_to_65", "coins_300"), (75, "ranks_66_to_75", "coins_300"), (int.MaxValue, "ranks_76_to_100", "coins_300"),
    ];

    public override string Kind => KindName;

    protected override int LowestLevel => FromLevel;

    internal static string RewardFor(int rank) => Bands.First(band => rank <= band.Last).Reward;

    /// <summary>Everybody meets others.</summary>
    internal static Contest ContestOf(Occasion occasion, string player) =>
        new(occasion.Id + player, occasion.Start, occasion.End, CountsHearts(occasion) ? HeartsPerWin : 1);

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'A' or 'D' ? [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var (id, counted) = (occasion.Id, CountsHearts(occasion) ? "hearts" : "wins");
        Offer(occasion, sheet, "rankedEventOptInConfigs", new { priority = First });
        Invite(occasion, sheet, new
        {
            title = "event_ranked_title", content = $"event_ranked_words_{counted}", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerEventHubQuestFromLiveops(\"{id}\")",
        });
        TellInInbox(occasion, sheet, "news", "event_ranked_title", $"event_ranked_words_{counted}", "hub/flag");
        Quest(occasion, sheet, "rankedEventQuestConfigs", id, counted, counted, CountsHearts(occasion) ? "COLLECT_HEARTS" : "WIN_GAMES", OutOfReach, Bands[0].Reward,
            new { isRanked = true, questCategory = "greatRace", descStrId = $"event_ranked_task_{counted}" }, new { priority = First, qualifierImageUrl = "content:hub/flag" });
        Goal(occasion, sheet, id + "_qualifier", "wins", "WIN_GAMES", 3, "coins_200", new { descStrId = "event_ranked_start", infoBubbleTitle = "event_ranked_qualifier", infoBubbleDesc = $"event_ranked_{counted}" });
        sheet.Add("rankedEventsConfig", "rankedEventsCalendar[id]", new { id, rewardId = Prizes });
        sheet.Add("rankedEventsConfig", "rankedEventsRewards[id]", Bands.Select(static band => KeyValuePair.Create(band.Column, band.Reward)).Append(new("id", Prizes)).ToDictionary());
    }

    private static bool CountsHearts(Occasion occasion) => Week.Of(occasion.Start).Letter == 'D';
}
