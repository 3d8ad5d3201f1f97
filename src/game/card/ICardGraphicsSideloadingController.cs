using static CardGlobals;

/// <summary>Fetches the card looks that aren't part of the installed game.</summary>
[GameService]
public interface ICardGraphicsSideloadingController
{
    void TryLoadAllSideloadableCardGraphicsConfigs(bool showIndicator);

    void TryLoadAllCardGraphicsConfigsBySideloadConditionType(CardTypeData.SideloadConditionType sideloadConditionType, bool showIndicator);

    void TryLoadAllCardGraphicsConfigsByExCardType(ExCardType cardType, bool showIndicator);

    void TryLoadAllCardGraphicsConfigsByCardTypeData(CardTypeData cardData, bool showIndicator);

    [WhenAbsent(true)]
    bool IsCardGraphicsLoadedForCardType(ExCardType cardType);

    [WhenAbsent(true)]
    bool IsCardGraphicsLoadedForSideloadConditionType(CardTypeData.SideloadConditionType sideloadConditionType);
}
