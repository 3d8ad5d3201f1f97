/// <summary>Which card back the player shows.</summary>
[GameService]
public interface ICardBackManager
{
    void SetSeasonalEventCardBackType(CardGlobals.ExCardType type);

    CardGlobals.ExCardType GetCurrentCardBackTextureType();
}
