namespace Server;

/// <summary>The player chooses one of three tasks. It fills all days on which no other quest runs.</summary>
public sealed class Choice : HubEvent
{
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
        Offer(occasion, sheet, "pickYourEventConfigs", new { });
        Invite(occasion, sheet, new
        {
            title = "event_choice_title", content = "event_choice_words",
            button_one_id = "choice-wins", button_one_param = id + "wins", button_two_id = "choice-cards", button_two_param = id + "cards",
            button_three_id = "choice-hearts", button_three_param = id + "hearts",
        });
        Task("wins", "winnerWInner", "WIN_GAMES", 8, "coins_600");
        Task("cards", "grabAndGo", "CLEAR_CARD", 250, "wild_1");
        Task("hearts", "hooray4Hearts", "COLLECT_HEARTS", 60, "WoodBox");

        void Task(string what, string category, string progress, int target, string reward) =>
            Quest(occasion, sheet, "eventQuestHubConfigs", id + what, what, what, progress, target, reward, new { questCategory = category });
    }
}
