/*
 * Carries the data of one hub card from the creators, which fill it through the static factory
 * methods, to the sorter and the views. Readers get it through a read-only interface, while the
 * class itself can still be changed after it is made; the factories use that to correct single
 * values of a more general entry. The order in the hub rests on the priority, card type, progress,
 * time left, participation and goal id. Questions about the kind of card are answered from
 * CardType alone, so a new type has to be considered in each of those switches.
 */
using static EventHubCardType;

/// <summary>What one card of the hub is made from.</summary>
public interface ICardCreationEntry
{
    int Priority { get; }

    string GoalId { get; }

    IOptInConfig? OptInConfig { get; }

    IDIPSCampaign? DipsCampaign { get; }

    IDIPSCampaignInstanceData? DipsCampaignInstanceData { get; }

    string? LayoutKey { get; }

    IEventQuestHubConfig? ProgressConfig { get; }

    EventHubCardType CardType { get; }

    int CurrentScore { get; }

    int TargetScore { get; }

    double MsRemaining { get; }

    bool IsOptedIn { get; }

    bool CanCollectMidEventReward { get; }

    EventCardVersion EventCardVersion { get; }

    IHubOptInCardView? CurrentCardView { get; }

    float Progress { get; }

    bool HasOptInConfig();

    bool UsesQuestSnapshot();

    bool CanCardTypeExpire();
}

public partial class CardCreationEntry : ICardCreationEntry
{
    public CardCreationEntry()
    {
    }

    /// <summary>
    /// Sets only these three values. Priority, scores and CardType keep their defaults, so they say
    /// nothing about the card until the caller sets them.
    /// </summary>
    public CardCreationEntry(IOptInConfig config, IHubOptInCardView cardView, string goalId) =>
        (OptInConfig, CurrentCardView, GoalId) = (config, cardView, goalId);

    public int Priority { get; set; }

    public EventCardVersion EventCardVersion { get; set; }

    public string GoalId { get; set; } = "";

    public IOptInConfig? OptInConfig { get; set; }

    public IDIPSCampaign? DipsCampaign { get; set; }

    public IDIPSCampaignInstanceData? DipsCampaignInstanceData { get; set; }

    public string? LayoutKey { get; set; }

    public IEventQuestHubConfig? ProgressConfig { get; set; }

    public EventHubCardType CardType { get; set; }

    public int CurrentScore { get; set; }

    public int TargetScore { get; set; }

    /// <summary>When the entry was made.</summary>
    public double MsRemaining { get; set; }

    public bool IsOptedIn { get; set; }

    public bool CanCollectMidEventReward { get; set; }

    public IHubOptInCardView? CurrentCardView { get; set; }

    /// <summary>The player takes part, and only the event itself knows how far he has come.</summary>
    public bool KeepsOwnScore { get; set; }

    /// <summary>
    /// The cast comes before the division, so 1 of 4 gives 0.25 and not 0. A target below 1 gives 0
    /// instead of dividing by zero, and there is no upper limit: 6 of 4 gives 1.5.
    /// </summary>
    public float Progress => TargetScore >= 1 ? (float)CurrentScore / TargetScore : 0;

    public bool HasOptInConfig() => OptInConfig != null;

    /// <summary>
    /// A type in neither list is logged as an error and answered with false.
    /// </summary>
    public bool UsesQuestSnapshot() => CardType switch
    {
        SimpleQuest_Progress or ScavengerHuntV2_Progress or RankedEvent_Progress or SequentialEvent_Progress => true,
        NonEvent_Island or NonEvent_Tribute or PickYourEvent_OptIn or RankedEvent_OptIn or SequentialEvent_OptIn or MultiplierEvent or LuckyZuv
            or StarBonus or CardBackSelector or EndOfWorldLeaderboard => false,
        _ => Complain(nameof(UsesQuestSnapshot)),
    };

    /// <summary>
    /// Expiry is the default here, so a new type counts as able to expire without any change.
    /// </summary>
    public bool CanCardTypeExpire() => CardType switch
    {
        NonEvent_Island or NonEvent_Tribute => false,
        SORT_TO_HEAD or Offer or SORT_TO_TAIL => Complain(nameof(CanCardTypeExpire)),
        _ => true,
    };

    /// <summary>
    /// Returns false so that it can stand as an arm of the switches: the mistake is logged and the
    /// caller goes on.
    /// </summary>
    private bool Complain(string question)
    {
        HOKU.Error($"{question} does not support CardType = (info1)", HOKU.Topic.EVENT_HUB, $"CardType = {CardType}");
        return false;
    }
}
