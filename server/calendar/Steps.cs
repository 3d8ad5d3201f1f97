namespace Server;

/// <summary>Three tasks, one after the other, with a chest behind the last.</summary>
public sealed class Steps : HubEvent
{
    public override string Kind => "steps";

    public override IEnumerable<Occasion> In(Week week) => [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var id = occasion.Id;
        Offer(occasion, sheet, "sequentialEventConfigs", new
        {
            goals = new[] { id + "a", id + "b", id + "c" }, layoutKey = "right_current", iconImageUrl = "content:hub/steps-3",
            firstHalfChallengeImageUrl = "content:hub/steps-1", secondHalfChallengeImageUrl = "content:hub/steps-2", finalChallengeImageUrl = "content:hub/steps-3",
        });
        Invite(occasion, sheet, new
        {
            title = "event_steps_title", content = "event_steps_words", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerEventHubQuestFromLiveops(\"{id}a\")",
        });
        Step("a", "wins", "WIN_GAMES", 3, "coins_200");
        Step("b", "cards", "CLEAR_CARD", 120, "MagicEye");
        Step("c", "wins", "WIN_GAMES", 5, "WoodBox");

        void Step(string which, string what, string progress, int target, string reward) =>
            Quest(occasion, sheet, "sequentialEventQuestConfigs", id + which, "steps-1", what, progress, target, reward);
    }
}
