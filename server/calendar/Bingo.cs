namespace Server;

/// <summary>The last card of each new level stamps a bingo card; a line pays a prize.</summary>
public sealed class Bingo : NewLevelsEvent
{
    public override string Kind => "bingo";

    protected override int LowestLevel => 40;

    public override IEnumerable<Occasion> In(Week week) => [Days(week, DayOfWeek.Thursday, DayOfWeek.Sunday)];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        Offer(occasion, sheet, "bingoEventConfigs", new
        {
            numRows = 5, numColumns = 5, numFreeStamps = 3, freeSlotCoordinates = Cells((1, 1), (1, 3), (2, 2), (3, 1), (3, 3)),
            rewardIds = new[] { "coins_400", "wild_1", "WoodBox" }, durationHours = 0, iconImageUrl = "content:bingo/card", backgroundImageUrl = "content:bingo/card",
        });
        Invite(occasion, sheet, new
        {
            content = "event_bingo_words", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerBingoEventFromLiveOps(\"{occasion.Id}\")",
        });
    }

    /// <summary>Where cards of the second kind are played, they are for experienced players.</summary>
    protected override int HighestLevel(Occasion occasion) => Week.Of(occasion.Start).Letter == BingoDuo.Letter ? BingoDuo.FirstLevel - 1 : 0;

    protected override string MayJoin(string id) => $"BingoEventManager.IS_ELIGIBLE_FOR_DIPS_SHOW(\"{id}\")";

    internal static object[] Cells(params (int Row, int Column)[] cells) => [.. cells.Select(static cell => new { row = cell.Row, column = cell.Column })];
}

/// <summary>Two smaller cards at once, and patterns in place of some lines.</summary>
public sealed class BingoDuo : NewLevelsEvent
{
    internal const char Letter = 'A';
    internal const int FirstLevel = 88;

    public override string Kind => "bingoduo";

    protected override int LowestLevel => FirstLevel;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == Letter ? [Days(week, DayOfWeek.Thursday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        Offer(occasion, sheet, "bingoV2EventConfigs", new
        {
            numRows = 4, numColumns = 4, numCards = 2, numFreeStamps = 3, freeSlotCoordinates = Bingo.Cells((1, 1), (2, 2)), moreCardsSku = "bingocards1",
            formations = new[] { "classic-bingo-4x4", "middle", "classic-bingo-4x4", "corners" }, rewardIds = new[] { "coins_300", "MagicEye", "wild_1", "GoldBox" },
            durationHours = 0, iconImageUrl = "content:bingo/card", backgroundImageUrl = "content:bingo/card",
        });
        Invite(occasion, sheet, new
        {
            content = "event_bingoduo_words", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerBingoEventFromLiveOps(\"{occasion.Id}\")",
        });
    }

    protected override string MayJoin(string id) => $"BingoV2EventManager.IS_ELIGIBLE_FOR_DIPS_SHOW(\"{id}\")";
}
