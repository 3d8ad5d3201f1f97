namespace Server;

/// <summary>The player chooses one of three tasks: to win, or one of two that change from week to week. It fills all days on which no other quest runs.</summary>
public sealed class Choice : HubEvent
{
    /// <summary>For the weeks A to D: the second task, and the third, which is the hardest.</summary>
    private static readonly (Demand Second, Demand Third)[] Demands =
    [
        (new("cards", "grabAndGo", "CLEAR_CARD", 250), new("hearts", "hooray4Hearts", "COLLECT_HEARTS", 60)),
        (new("aces", "amazingAces", "CLEAR_ACE", 20), new("spades", "sweepingSpades", "COLLECT_SPADES", 60)),
        (new("kings", "krazyKings", "CLEAR_KING", 20), new("diamonds", "diamondDash", "COLLECT_DIAMONDS", 60)),
        (new("jacks", "jumpingJacks", "CLEAR_JACK", 20), new("queens", "catchingQueens", "CLEAR_QUEEN", 25)),
    ];

    public override string Kind => "choice";

    /// <summary>Who can race, hunt or dig has no choice on those weekends.</summary>
    protected override int HighestLevel(Occasion occasion) => EventCalendar.Running(Ranked.KindName, occasion.Start) != null ? Ranked.FromLevel - 1
        : EventCalendar.Running(Hunt.KindName, occasion.Start) != null ? Hunt.FromLevel - 1
        : EventCalendar.Running(Treasures.KindName, occasion.Start) != null ? Chain.FromLevel - 1
        : 0;

    public override IEnumerable<Occasion> In(Week week) => [Days(week, DayOfWeek.Monday, DayOfWeek.Tuesday), Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var id = occasion.Id;
        var (second, third) = Demands[Week.Of(occasion.Start).Letter - 'A'];
        Offer(occasion, sheet, "pickYourEventConfigs", new { });
        Invite(occasion, sheet, new
        {
            title = "event_choice_title", content = "event_choice_words",
            button_one_id = "choice-wins", button_one_param = id + "wins", button_two_id = "choice-" + second.What, button_two_param = id + second.What,
            button_three_id = "choice-" + third.What, button_three_param = id + third.What,
        });
        if (HighestLevel(occasion) > 0) TellInInbox(occasion, sheet, "news", "event_choice_title", "event_choice_words", "hub/choice");
        Task(new("wins", "winnerWInner", "WIN_GAMES", 8), "coins_600");
        Task(second, "wild_1");
        Task(third, "WoodBox");

        void Task(Demand task, string reward) => Quest(occasion, sheet, "eventQuestHubConfigs", id + task.What, task.What, task.What, task.Progress, task.Target, reward,
            new { questCategory = task.Category });
    }

    /// <param name="What">Names its picture, its texts and its button.</param>
    private sealed record Demand(string What, string Category, string Progress, int Target);
}
