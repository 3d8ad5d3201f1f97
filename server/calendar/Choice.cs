namespace Server;

/// <summary>The player chooses one of three tasks: to win, or one of two that change each time. It fills all days on which no other quest runs.</summary>
public class Choice : HubEvent
{
    protected const string PlainKind = "choice";

    public override string Kind => PlainKind;

    protected override string Name => PlainKind;

    /// <summary>Who can race, hunt or dig has no choice on those weekends.</summary>
    protected override int HighestLevel(Occasion occasion) =>
        EventCalendar.Running(Ranked.KindName, occasion.Start) != null ? Ranked.FromLevel - 1
        : EventCalendar.Running(Hunt.KindName, occasion.Start) != null ? Hunt.FromLevel - 1
        : EventCalendar.Running(Treasures.KindName, occasion.Start) != null ? Chain.FromLevel - 1
        : 0;

    public override IEnumerable<Occasion> In(Week week) => [Days(week, DayOfWeek.Monday, DayOfWeek.Tuesday), Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var id = occasion.Id;
        var (second, third) = Others(occasion);
        Offer(occasion, sheet, "pickYourEventConfigs", new { });
        Invite(occasion, sheet, new
        {
            content = "event_choice_words",
            button_one_id = "begin_quest", button_one_param = id + Demand.Wins.Name, button_two_id = "begin_quest", button_two_param = id + second.Name,
            button_three_id = "begin_quest", button_three_param = id + third.Name,
        });
        if (LastLevel(occasion) > 0) TellInInbox(occasion, sheet, "news", "event_choice_words", "hub/choice");
        Task(Demand.Wins, "coins_600");
        Task(second, "wild_1");
        Task(third, "WoodBox");

        void Task(Demand task, string reward) => Quest(occasion, sheet, "eventQuestHubConfigs", id + task.Name, task, task.In(Games), reward);
    }

    /// <summary>The second task, and the third, which pays best. On weekends it may be the dog's treasures: he digs wherever this event is offered then.</summary>
    protected virtual (Demand Second, Demand Third) Others(Occasion occasion)
    {
        var week = Week.Of(occasion.Start);
        return occasion.Start == week.At(DayOfWeek.Monday) ? (Demand.Drawn(week, 0), Demand.Drawn(week, 1))
            : (Demand.Drawn(week, 4), week.Count % 2 == 0 ? Demand.Treasures : Demand.Drawn(week, 5));
    }
}

/// <summary>
/// Twice in four weeks a task is that of people who play together: red stars for the league, and tributes for the club. Those wait for a weekend, as at the
/// beginning of a week the volcano still sleeps.
/// </summary>
public sealed class ClubChoice : Choice
{
    public override string Kind => "together";

    /// <summary>Leagues open with it, and clubs before.</summary>
    protected override int LowestLevel => 30;

    protected override string InsteadOf => PlainKind;

    public override IEnumerable<Occasion> In(Week week) => week.Letter switch
    {
        'C' => [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)],
        'D' => [Days(week, DayOfWeek.Monday, DayOfWeek.Tuesday)],
        _ => [],
    };

    protected override (Demand Second, Demand Third) Others(Occasion occasion) => Week.Of(occasion.Start) is { Letter: 'D' } week
        ? (Demand.RedStars, Demand.Drawn(week, 1))
        : (base.Others(occasion).Second, Demand.Tributes);
}
