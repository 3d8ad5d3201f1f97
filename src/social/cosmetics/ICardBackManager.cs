/// <summary>The looks of cards that the player has chosen.</summary>
[GameService]
public interface ICardBackManager
{
    void SetSeasonalEventCardBackType(CardGlobals.ExCardType type);

    CardGlobals.ExCardType GetCurrentCardBackTextureType();

    void SetCardBackFromSeason(string season, bool save);

    void CheckToResetTemporaryCardBack();
}

[GameService]
public interface ICardFrontManager
{
    CardGlobals.ExCardType GetCurrentCardFrontTextureType(CardGlobals cardGlobals, ISeasonalEventConfig? eventCfg);

    void SetCardFrontFromSeason(string season, bool save);
}

public interface ICosmeticsSyncNamespace;

[NotBuilt]
public partial class CosmeticsSyncNamespace : SyncDataPlayerNamespace, ICosmeticsSyncNamespace
{
    private static CosmeticsSyncNamespace? inst;

    public static CosmeticsSyncNamespace Inst => Loaded(ref inst);
}
