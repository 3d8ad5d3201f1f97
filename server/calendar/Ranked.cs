namespace Server;

/// <summary>A race against 99 others over a weekend, which counts something else each time. Three wins open it.</summary>
public sealed class Ranked : HubEvent
{
    internal const string KindName = "ranked";

    /// <summary>Below it players choose an event instead.</summary>
    internal const int FromLevel = 50;

    private const string Prizes = "weekend";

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
        new(occasion.Id + player, occasion.Start, occasion.End, Counted(occasion).PerGame / Demand.Wins.PerGame);

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'A' or 'D' ? [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var (id, counted) = (occasion.Id, Counted(occasion));
        Offer(occasion, sheet, "rankedEventOptInConfigs", new { priority = First });
        Invite(occasion, sheet, new
        {
            content = $"event_ranked_words_{counted.Name}", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerEventHubQuestFromLiveops(\"{id}\")",
        });
        TellInInbox(occasion, sheet, "news", $"event_ranked_words_{counted.Name}", "hub/flag");
        Quest(occasion, sheet, "rankedEventQuestConfigs", id, counted, OutOfReach, Bands[0].Reward,
            new { isRanked = true, questCategory = "greatRace", descStrId = $"event_ranked_task_{counted.Name}" },
            new { priority = First, qualifierImageUrl = "content:hub/flag" });
        Goal(occasion, sheet, id + "_qualifier", Demand.Wins, 3, "coins_200",
            new { descStrId = "event_ranked_start", infoBubbleTitle = "event_ranked_qualifier", infoBubbleDesc = $"event_ranked_{counted.Name}" });
        sheet.Add("rankedEventsConfig", "rankedEventsCalendar[id]", new { id, rewardId = Prizes });
        sheet.Add("rankedEventsConfig", "rankedEventsRewards[id]", Bands.Select(static band => KeyValuePair.Create(band.Column, band.Reward)).Append(new("id", Prizes)).ToDictionary());
    }

    /// <summary>Wins and red stars alternate with what is drawn. Coins would favour who has come far.</summary>
    private static Demand Counted(Occasion occasion)
    {
        var week = Week.Of(occasion.Start);
        return week.Letter == 'A' ? week.Turn([Demand.Wins, Demand.RedStars])
            : new[] { Demand.Drawn(week, 4), Demand.Drawn(week, 5) }.First(static one => one != Demand.Coins);
    }
}
