public partial class LorvaneFactory
{
    private static partial void AddProfileFactories(IServiceFactory factory)
    {
        factory.Add<IPortraitCollectionData, PortraitCollectionDataWrapper>();
        factory.Add<ILanguageSelectionAnalytics, LanguageSelectionAnalytics>();
        factory.Add<ILanguageSelectionConfigWrapper, LanguageSelectionConfigWrapper>();
        factory.Add<ILanguageSelectionDialogViewController, LanguageSelectionDialogViewController>()
            .With(static _ => PlayerData.GetPlayerData().languageSelectionPlayerData).With(static _ => new ActivityIndicatorHelper());
    }
}
