using System.Collections;
using static CardGlobals;
using static CardGlobals.CardTypeData;

/// <summary>Fetches looks that aren't part of the installed game, and puts them where cards look when they are next drawn.</summary>
public class CardGraphicsSideloadingController(Func<CardGlobals> cardGlobals, IUpdateMgrService updateMgr, IActivityIndicator activityIndicator)
    : ICardGraphicsSideloadingController
{
    /// <summary>In seconds of the game's time.</summary>
    public const float DOWNLOAD_TIMEOUT = 20;

    public List<CardTypeData> CardTypeData => cardGlobals().cardTypeData;

    public void TryLoadAllSideloadableCardGraphicsConfigs(bool showIndicator) =>
        Fetch(CardTypeData.FindAll(data =>
            data.ShouldBeSideloaded() && ShouldSideloadCardGraphic(data.sideloadConditionType, data.sideloadConditionTheme)), showIndicator);

    public void TryLoadAllCardGraphicsConfigsBySideloadConditionType(SideloadConditionType sideloadConditionType, bool showIndicator) =>
        Fetch(CardTypeData.FindAll(data => data.sideloadConditionType == sideloadConditionType), showIndicator);

    public void TryLoadAllCardGraphicsConfigsByExCardType(ExCardType cardType, bool showIndicator)
    {
        if (FirstOf(cardType) is { } data)
            TryLoadAllCardGraphicsConfigsByCardTypeData(data, showIndicator);
    }

    public void TryLoadAllCardGraphicsConfigsByCardTypeData(CardTypeData cardData, bool showIndicator) => Fetch([cardData], showIndicator);

    public bool IsCardGraphicsLoadedForCardType(ExCardType cardType) => FirstOf(cardType)?.HasMaterialsLoaded() ?? false;

    public bool IsCardGraphicsLoadedForSideloadConditionType(SideloadConditionType sideloadConditionType) =>
        IsCardGraphicsLoaded(CardTypeData.FindAll(data => data.sideloadConditionType == sideloadConditionType));

    public bool IsCardGraphicsLoaded(List<CardTypeData> cardData) => cardData.TrueForAll(static data => data.HasMaterialsLoaded());

    /// <summary>One look at the asset, whose load begins with the first.</summary>
    public CardGraphicsConfig? TryGetCardGraphicsConfig(LazyAsset? bundleRef) =>
        bundleRef.Exists() && bundleRef.GetAssetAsync<CardGraphicsConfig>(out var config) ? config : null;

    public bool ShouldSideloadCardGraphic(SideloadConditionType sideloadConditionType, string themeId) => sideloadConditionType switch
    {
        SideloadConditionType.ClubSeasonalEvent => Services.Of<IClubSeasonalEventDB>().IsFeatureEnabled(),
        SideloadConditionType.DadideZevuz => Services.Of<IDadideZevuzConfigWrapper>().IsFeatureFlagEnabled(),
        SideloadConditionType.MokuBar => Services.Of<IMokuBarConfigWrapper>().IsFeatureFlagEnabled(),
        SideloadConditionType.Vidoruvurev => Services.Of<IVidoruvurevDbWrapper>().IsFeatureEnabled(),
        SideloadConditionType.PowerStreak => Services.Of<IEventHubFeatureConfig>().IsPowerStreakEventEnabled(),
        SideloadConditionType.SeasonalEvent => Services.Of<ISeasonalEventConfig>() is var season && season.IsEventActive()
            && (themeId.Length == 0 || season.GetCurrentThemeIDs().Contains(themeId)),
        SideloadConditionType.AnimalSanctuary => Services.Of<IAnimalSanctuaryCfgDbWrapper>().FeatureEnabled(),
        _ => true,
    };

    private CardTypeData? FirstOf(ExCardType cardType) => CardTypeData.Find(data => data.cardType == cardType);

    private void Fetch(List<CardTypeData> cardData, bool showIndicator) => updateMgr.StartSequence(DoFetch(cardData, showIndicator));

    private IEnumerator DoFetch(List<CardTypeData> cardData, bool showIndicator)
    {
        if (showIndicator)
            activityIndicator.ShowIndicator();
        for (float elapsed = 0; elapsed < DOWNLOAD_TIMEOUT && !IsCardGraphicsLoaded(cardData); elapsed += Clock.Delta)
        {
            foreach (var data in cardData)
                if (!data.HasMaterialsLoaded() && TryGetCardGraphicsConfig(data.bundleRef) is { } config)
                    data.Init(config);
            yield return null;
        }
        if (showIndicator)
            activityIndicator.HideIndicator();
        if (!IsCardGraphicsLoaded(cardData))
            HOKU.Error("CardGlobals.TrySideloadCardGraphicsConfigs() - Failed to sideload card graphics assets", HOKU.Topic.MISC);
    }
}
