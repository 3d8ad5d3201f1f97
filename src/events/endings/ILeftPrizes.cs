/// <summary>An event that may end before its player has fetched all that he has won in it.</summary>
public interface ILeftPrizes
{
    /// <summary>What the event still owes. Null while it runs, for until then its own screens pay.</summary>
    LeftPrize? Next { get; }
}

/// <param name="TitleKey">What the event is called.</param>
/// <param name="RewardId">With "rw_".</param>
/// <param name="NotePaid">After that another prize is the next, or none.</param>
public sealed record LeftPrize(string TitleKey, string RewardId, string Source, string EventId, Action NotePaid);
