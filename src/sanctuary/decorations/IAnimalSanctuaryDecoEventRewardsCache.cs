/// <summary>Which decorations can be won at the events that run.</summary>
public interface IAnimalSanctuaryDecoEventRewardsCache
{
    /// <summary>Looks at all events anew.</summary>
    void CacheEventDataWithAnimalSanctuaryDecoRewards();

    IAnimalSanctuaryDecoEventData? GetDecoEventDataForDecoId(string? decoId);
}
