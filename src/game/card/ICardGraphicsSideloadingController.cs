using static CardGlobals;

/// <summary>Fetches the card looks that aren't part of the installed game.</summary>
public interface ICardGraphicsSideloadingController
{
    void TryLoadAllSideloadableCardGraphicsConfigs(bool showIndicator);

    void TryLoadAllCardGraphicsConfigsBySideloadConditionType(CardTypeData.SideloadConditionType sideloadConditionType, bool showIndicator);

    void TryLoadAllCardGraphicsConfigsByExCardType(ExCardType cardType, bool showIndicator);

    void TryLoadAllCardGraphicsConfigsByCardTypeData(CardTypeData cardData, bool showIndicator);

    bool IsCardGraphicsLoadedForCardType(ExCardType cardType);

    bool IsCardGraphicsLoadedForSideloadConditionType(CardTypeData.SideloadConditionType sideloadConditionType);
}
