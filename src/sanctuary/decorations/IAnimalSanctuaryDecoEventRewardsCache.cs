/// <summary>Which decorations can be won at the events that run.</summary>
[GameService]
public interface IAnimalSanctuaryDecoEventRewardsCache
{
    /// <summary>Looks at all events anew.</summary>
    void CacheEventDataWithAnimalSanctuaryDecoRewards();

    IAnimalSanctuaryDecoEventData? GetDecoEventDataForDecoId(string? decoId);
}
