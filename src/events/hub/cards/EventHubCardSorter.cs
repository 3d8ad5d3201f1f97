/// <summary>
/// Puts the hub's cards in order, changing the given list and returning the same one. The cards are
/// first sorted by a chain of comparisons, and then the card of the current progression ride, if
/// there is one, is moved to the front whatever its priority.
/// </summary>
public interface IEventHubCardSorter
{
    /// <summary>Sorts the list itself.</summary>
    List<CardCreationEntry> Sort(List<CardCreationEntry> cardsToCreate);
}

/// <summary>What the player is playing for comes first, then by importance.</summary>
public sealed class EventHubCardSorter(IProgressionRide progressionRide) : IEventHubCardSorter
{
    public List<CardCreationEntry> Sort(List<CardCreationEntry> cardsToCreate)
    {
        // List.Sort does not keep equal elements in place, so the comparison ends with the goal id
        // to give a repeatable order.
        cardsToCreate.Sort(Compare);
        if (!progressionRide.IsOnRide())
            return cardsToCreate;
        var ride = progressionRide.CurrentRideId();
        if (cardsToCreate.Find(entry => entry.GoalId == ride) is { } current)
        {
            cardsToCreate.Remove(current);
            cardsToCreate.Insert(0, current);
        }
        return cardsToCreate;
    }

    /// <summary>
    /// Each step counts only when those before it are equal. Lower priority numbers come first,
    /// then the lower zone, more progress (0.8 before 0.5), less time left, and joined before not
    /// joined.
    /// </summary>
    private static int Compare(CardCreationEntry x, CardCreationEntry y) =>
        x.Priority != y.Priority ? x.Priority.CompareTo(y.Priority)
        : Zone(x) != Zone(y) ? Zone(x).CompareTo(Zone(y))
        : x.Progress != y.Progress ? y.Progress.CompareTo(x.Progress)
        : x.MsRemaining != y.MsRemaining ? x.MsRemaining.CompareTo(y.MsRemaining)
        : x.IsOptedIn != y.IsOptedIn ? y.IsOptedIn.CompareTo(x.IsOptedIn)
        : string.CompareOrdinal(x.GoalId, y.GoalId);

    /// <summary>
    /// The two SORT_TO values divide the enum into head, middle and tail, so the position of a new
    /// card type in the enum decides its zone.
    /// </summary>
    private static int Zone(CardCreationEntry entry) =>
        entry.CardType < EventHubCardType.SORT_TO_HEAD ? 0 : entry.CardType < EventHubCardType.SORT_TO_TAIL ? 1 : 2;
}
