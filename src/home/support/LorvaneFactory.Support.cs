public partial class LorvaneFactory
{
    private static partial void AddHelpshiftFactories(IServiceFactory factory)
    {
        // Its constructor takes the two services registered next, so the three belong together.
        factory.Add<ILorvaneHelpshift, LorvaneHelpshift>();
        factory.Add<ILorvaneHelpshiftUser, LorvaneHelpshiftUserDetails>();
        factory.Add<ILorvaneHelpshiftConversationConfigs, LorvaneHelpshiftConversationConfigs>();
        // Built by hand because the configuration comes from a static Inst that may still be null;
        // the service then looks for it again on use.
        factory.AddFactory<IHelpshiftPrivacyService>(static services =>
            new HelpshiftPrivacyService(services.GetRequiredService<ILorvaneHelpshift>(), LorvanePrivacyServiceConfig.Inst));
    }

    private static partial void AddWufooFactories(IServiceFactory factory)
    {
        factory.Add<ILorvaneWufooDataService, LorvaneWufooDataService>();
        factory.Add<IPlayerServices, LorvaneWufooFeedback.PlayerServices>();
    }
}
