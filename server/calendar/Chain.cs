namespace Server;

/// <summary>Five events of a week that count together: each one done is a flower of a garland, and two and four of them bring a prize.</summary>
public sealed class Chain : HubEvent
{
    internal const int FromLevel = 100;
    internal const char Letter = 'C';

    /// <summary>Of the last two each player gets one: who has played long collects stars and digs no more.</summary>
    private static readonly (string Kind, DayOfWeek Day, string Type, string Title)[] Links =
    [
        ("choice", DayOfWeek.Monday, "PYR", "event_choice_title"), ("coconuts", DayOfWeek.Tuesday, "Dozoduvez", "event_coconuts_title"),
        ("steps", DayOfWeek.Wednesday, "Sequential", "event_steps_title"), ("bingo", DayOfWeek.Thursday, "Bingo", "event_bingo_title"),
        (Treasures.KindName, DayOfWeek.Friday, "Zuvday", "event_dog_title"), ("starbash", DayOfWeek.Friday, "Starbonus", "star_bonus_bash_main_title"),
    ];

    /// <summary>What the inbox says at the beginning, while both prizes can be won, and when only one still can.</summary>
    private static readonly (string Text, string Condition)[] News = [("begins", "ONE()"), ("grows", "TWO() == 1"), ("shrinks", "TWO() == 2")];

    public override string Kind => "chain";

    protected override int LowestLevel => FromLevel;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == Letter ? [Days(week, DayOfWeek.Monday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var week = Week.Of(occasion.Start);
        Offer(occasion, sheet, "chainedEventConfigs", new
        {
            eventsData = Array.ConvertAll(Links, link => new
            {
                eventId = EventCalendar.Running(link.Kind, week.At(link.Day))!.Id, eventType = link.Type, title = link.Title,
            }),
            eventCompleteRewardIndexes = new[] { 2, 4 }, eventCompleteRewardIds = new[] { "wild_2", "AncientBox" }, mainTitleKey = "event_chain_title",
            backgroundImageUrl = "content:chain/garland", backgroundSlot5ImageUrl = "content:chain/vine-5", backgroundSlot7ImageUrl = "content:chain/vine-7",
            badgeIconImageUrl = "content:chain/badge", collectionBadgeSeedImageUrl = "content:chain/seed",
            collectionBadgeImageUrls = Array.ConvertAll([1, 2, 3, 4, 5], static flower => $"content:chain/flower-{flower}"),
        });
        Invite(occasion, sheet, new { content = "event_chain_words" });
        foreach (var (text, condition) in News)
            TellInInbox(occasion, sheet, text, $"event_chain_{text}", "chain/badge", $"ChainedEventsCardController.ELIGIBLE_FOR_INBOX_MESSAGE_{condition}");
    }
}

/// <summary>The dog's treasures count, and close the garland. While they do no other quest runs.</summary>
public sealed class Treasures : HubEvent
{
    internal const string KindName = "dog";

    public override string Kind => KindName;

    protected override int LowestLevel => Chain.FromLevel;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == Chain.Letter ? [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var questId = occasion.Id + "treasures";
        Offer(occasion, sheet, "pickYourEventConfigs", new { });
        Invite(occasion, sheet, new
        {
            content = "event_dog_words", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerEventHubQuestFromLiveops(\"{questId}\")",
        });
        Quest(occasion, sheet, "eventQuestHubConfigs", questId, Demand.Treasures, Demand.Treasures.In(Games), "WoodBox");
    }
}
