/// <summary>
/// Chooses the card front from the globals and a seasonal event that may be null.
/// </summary>
[GameService]
public interface ICardFrontManager
{
    CardGlobals.ExCardType GetCurrentCardFrontTextureType(CardGlobals cardGlobals, ISeasonalEventConfig? eventCfg);
}
