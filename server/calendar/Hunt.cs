namespace Server;

/// <summary>The parrot's feathers lie under the cards of a few levels, which change as they are played. While it runs no other quest does.</summary>
public sealed class Hunt : HubEvent
{
    internal const string KindName = "hunt";
    internal const int FromLevel = 54;

    /// <summary>What its quest needs besides: what lies under the cards, and how many.</summary>
    internal static readonly object Places = new
    {
        isScavengerHunt = true, scavengerHuntTarget = "feather", scavengerHuntTargetMinPerLevel = 1, scavengerHuntTargetMaxPerLevel = 3,
        infoBubbleDesc = Demand.Feathers.Title,
    };

    public override string Kind => KindName;

    protected override int LowestLevel => FromLevel;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'B' ? [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var questId = occasion.Id + "feathers";
        Offer(occasion, sheet, "pickYourEventConfigs", new { scavengerHuntV2 = true });
        Invite(occasion, sheet, new
        {
            content = "event_hunt_words", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerEventHubQuestFromLiveops(\"{questId}\")",
        });
        TellInInbox(occasion, sheet, "news", "event_hunt_words", "hub/feathers");
        Quest(occasion, sheet, "eventQuestHubConfigs", questId, Demand.Feathers, Demand.Feathers.In(Games), "GoldBox", Places);
    }
}
