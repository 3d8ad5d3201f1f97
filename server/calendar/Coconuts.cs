namespace Server;

/// <summary>Whack-a-win: one, three and five new levels won in a row open a prize each.</summary>
public sealed class Coconuts : NewLevelsEvent
{
    /// <summary>Every other week a decoration for the animals' homes lies in one of the nuts: by turns in the second and in the last.</summary>
    private static readonly string[] SecondDecorations = ["deco_butterfly", "deco_parrot", "deco_octopus"], LastDecorations = ["deco_frog", "deco_giraffe", "deco_crab"];

    public override string Kind => "coconuts";

    protected override int LowestLevel => 40;

    public override IEnumerable<Occasion> In(Week week) => [Days(week, DayOfWeek.Monday, DayOfWeek.Wednesday)];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var week = Week.Of(occasion.Start);
        Offer(occasion, sheet, "dozodUVezEventConfigs", new
        {
            streaks = new[] { 1, 3, 5 }, durationHours = 0,
            rewards = new[] { "coins_300", week.Letter == 'C' ? week.Turn(SecondDecorations) : "MagicEye", week.Letter == 'A' ? week.Turn(LastDecorations) : "WoodBox" },
            iconImageUrl = "content:hub/whack", backgroundImageUrl = "content:hub/whack",
        });
        Invite(occasion, sheet, new
        {
            content = "event_coconuts_words", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerDozodUVezEventFromLiveOps(\"{occasion.Id}\")",
        });
    }

    /// <summary>Where the power streak runs, it is for experienced players.</summary>
    protected override int HighestLevel(Occasion occasion) => Powers.RunsIn(Week.Of(occasion.Start)) ? Powers.FromLevel - 1 : 0;

    protected override string MayJoin(string id) => $"DozodUVezCardController.IS_ELIGIBLE_FOR_DIPS_SHOW(\"{id}\")";
}
