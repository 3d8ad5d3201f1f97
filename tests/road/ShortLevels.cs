namespace Tests.Road;

/// <summary>Takes most cards from levels, for those to whom the ways between games matter. All tests of a process share the levels, so they come back.</summary>
internal sealed class ShortLevels : IDisposable
{
    private const int Cards = 4;

    private readonly Dictionary<PlayfieldData, PlayfieldData.CardData[]> whole = [];

    /// <summary>The one that can be begun now.</summary>
    public void ShortenNext()
    {
        var level = Lorvane.Inst!.GetCurrentPlayfieldData()!;
        if (level.cardData.Length <= Cards)
            return;
        whole.TryAdd(level, level.cardData);
        level.cardData = [.. level.cardData.Where(static slot => slot.cardType == Card.CardType.Normal).Take(Cards)];
        level.CalculateCoveringCards();
    }

    public void Dispose()
    {
        foreach (var (level, cards) in whole)
        {
            level.cardData = cards;
            level.CalculateCoveringCards();
        }
    }
}
