using HomeScreenFlow;
using HomeScreenFlow.Steps;

public partial class LorvaneFactory
{
    static partial void AddHomeScreenFlowFactories(IServiceFactory factory)
    {
        factory.AddFactory(static _ => new FeatureUnlockMoment());
        factory.AddFactory(static _ => new LoginStreak());
        factory.AddFactory(static _ => new NewOnboardingIslandShowFtue());
        factory.AddFactory(static _ => new HomeScreenFlow.Steps.DripOffer());
        factory.AddFactory(static _ => new ExpertTrackUnlockedMessage());
        factory.AddFactory(static _ => new AfterLevelDips());
        factory.AddFactory(static _ => new EndOfWorldRevokedMessage());
        factory.AddFactory(static _ => new MiscSyncSteps());
        factory.AddFactory(static _ => new DailyBonusMessage());
        factory.AddFactory(static _ => new MapLoadedDips());
        factory.AddFactory(static _ => new PushNotifOptInDialog());
        factory.AddFactory(static _ => new BoomerangFtue());
        factory.AddFactory(static _ => new FeatureFtues());
        factory.AddFactory(static services => new FeatureTips(services.GetRequiredService<IFtueDataMgr>()));
        factory.AddFactory(static _ => new InterruptingSteps());
        factory.AddFactory(static services => new NonInterruptingSteps(services.GetRequiredService<HomeScreenFlow.Steps.DripOffer>(),
            services.GetRequiredService<ExpertTrackUnlockedMessage>(), services.GetRequiredService<EndOfWorldRevokedMessage>()));
        factory.AddFactory(static _ => new StarRewardAnimation());
        factory.AddFactory(static services => new PredeterminedGameFlow(services.GetRequiredService<IPredeterminedGameWinRateController>()));
        factory.AddFactory(static services => new UpdateFriendReferralSelfData(services.GetRequiredService<IFriendReferralManager>()));
        factory.AddFactory<IFlowManager>(static services => new FlowManager(
            services.GetRequiredService<FeatureUnlockMoment>(), services.GetRequiredService<LoginStreak>(),
            services.GetRequiredService<NewOnboardingIslandShowFtue>(), services.GetRequiredService<FeatureFtues>(),
            services.GetRequiredService<AfterLevelDips>(), services.GetRequiredService<MiscSyncSteps>(),
            services.GetRequiredService<DailyBonusMessage>(), services.GetRequiredService<MapLoadedDips>(),
            services.GetRequiredService<PushNotifOptInDialog>(), services.GetRequiredService<NonInterruptingSteps>(),
            services.GetRequiredService<InterruptingSteps>(), services.GetRequiredService<StarRewardAnimation>(),
            services.GetRequiredService<PredeterminedGameFlow>(), services.GetRequiredService<UpdateFriendReferralSelfData>(),
            services.GetRequiredService<FeatureTips>()));
    }
}
