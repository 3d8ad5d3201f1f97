public partial class LorvaneFactory
{
    static partial void AddProfileFactories(IServiceFactory factory)
    {
        factory.AddFactory<ILanguageSelectionAnalytics>(static _ => new LanguageSelectionAnalytics());
        factory.AddFactory<ILanguageSelectionConfigWrapper>(static _ => new LanguageSelectionConfigWrapper());
        factory.AddFactory<ILanguageSelectionDialogViewController>(static services => new LanguageSelectionDialogViewController(
            PlayerData.GetPlayerData().languageSelectionPlayerData, services.GetRequiredService<ILanguageSelectionAnalytics>(),
            services.GetRequiredService<ILanguageSelectionConfigWrapper>(), services.GetRequiredService<IHardwareEventUtils>(),
            new ActivityIndicatorHelper()));
    }
}
