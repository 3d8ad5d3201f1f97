/// <summary>The looks of cards that the player has chosen.</summary>
public interface ICardBackManager
{
    string CurrentCardBackKey { get; }

    void OnSyncDataSyncComplete();

    void SetSeasonalEventCardBackType(CardGlobals.ExCardType type);

    CardGlobals.ExCardType GetCurrentCardBackTextureType();

    void SetCardBackFromSeason(string season, bool save);

    void CheckToResetTemporaryCardBack();
}

public interface ICardFrontManager
{
    CardGlobals.ExCardType GetCurrentCardFrontTextureType(CardGlobals cardGlobals, ISeasonalEventConfig? eventCfg);

    void SetCardFrontFromSeason(string season, bool save);
}
