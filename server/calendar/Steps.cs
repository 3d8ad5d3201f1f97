namespace Server;

/// <summary>Three tasks, one after the other, with a chest behind the last. The first two change each time.</summary>
public class Steps : HubEvent
{
    protected const string PlainKind = "steps";

    public override string Kind => PlainKind;

    protected override string Name => PlainKind;

    public override IEnumerable<Occasion> In(Week week) => [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var id = occasion.Id;
        var (first, second) = (Demand.Drawn(Week.Of(occasion.Start), 2), Second(occasion));
        Offer(occasion, sheet, "sequentialEventConfigs", new
        {
            goals = new[] { id + "a", id + "b", id + "c" }, layoutKey = "right_current", iconImageUrl = "content:hub/steps-3",
            firstHalfChallengeImageUrl = first.Picture, secondHalfChallengeImageUrl = second.Picture, finalChallengeImageUrl = "content:hub/steps-3",
        });
        Invite(occasion, sheet, new
        {
            content = "event_steps_words", callForActionText = "event_join", bgImgUrl = first.Picture, titleImgUrl = second.Picture,
            btnCommand = $"EventHubMessenger.TriggerEventHubQuestFromLiveops(\"{id}a\")",
        });
        // For a voyage, only the last one counts.
        Step("a", first, 4, "coins_200", new { questChain = "" });
        Step("b", second, 5, "MagicEye", second == Demand.Feathers ? Hunt.Places : new { questChain = "" });
        Step("c", Demand.Wins, 6, "WoodBox", new { });

        void Step(string which, Demand task, int games, string reward, object more) =>
            Quest(occasion, sheet, "sequentialEventQuestConfigs", id + which, task, task.In(games), reward, more);
    }

    protected virtual Demand Second(Occasion occasion) => Demand.Drawn(Week.Of(occasion.Start), 3);
}

/// <summary>Once in four weeks the steps lead over the marked levels of a hunt.</summary>
public sealed class Trail : Steps
{
    public override string Kind => "trail";

    protected override int LowestLevel => Hunt.FromLevel;

    protected override string InsteadOf => PlainKind;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override Demand Second(Occasion occasion) => Demand.Feathers;
}
