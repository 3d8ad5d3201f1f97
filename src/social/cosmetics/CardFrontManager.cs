using ExCardType = CardGlobals.ExCardType;

/// <summary>Some events have fronts of their own; seasons have none.</summary>
public sealed class CardFrontManager(ICurrentLevelOverrideConfiguration currentLevelOverrideConfig) : ICardFrontManager
{
    private ExCardType _currentCardFrontTextureType;

    public ExCardType GetCurrentCardFrontTextureType(CardGlobals cardGlobals, ISeasonalEventConfig? eventCfg) => currentLevelOverrideConfig.GameModeKey switch
    {
        GameModeKeys.SeasonalEvent => cardGlobals.GetSeasonalEventCardBackThemeType(eventCfg, false) is var theme and not ExCardType.None
            ? theme
            : ExCardType.SeasonalEvent,
        GameModeKeys.DadideZevuz => ExCardType.DadideZevuz,
        GameModeKeys.MokuBar => ExCardType.MokuBar,
        _ => _currentCardFrontTextureType,
    };

    public void SetCardFrontFromSeason(string season, bool save)
    {
        _currentCardFrontTextureType = ExCardType.Normal;
        if (Lorvane.Inst.Exists())
            Lorvane.Inst.myDeckOfCards.OrNull()?.SetCardFrontTexture();
    }
}
