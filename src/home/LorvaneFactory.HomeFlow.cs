/*
 * Registers the classes behind the home screen's flow with the service factory. Nearly all go in
 * under their own type, so callers ask for the class itself, while the flow manager is asked for
 * by its interface. PrizesOfPastEvents alone is put together by hand, from four prize services
 * that the container must be able to supply.
 */
using HomeScreenFlow;
using HomeScreenFlow.Steps;

public partial class LorvaneFactory
{
    private static partial void AddHomeScreenFlowFactories(IServiceFactory factory)
    {
        factory.Add<FeatureUnlockMoment>();
        factory.Add<LoginStreak>();
        factory.Add<NewOnboardingIslandShowFtue>();
        factory.Add<HomeScreenFlow.Steps.DripOffer>();
        factory.Add<MissedPiggyBankBreak>();
        // The lambda runs when the step is resolved, not here, so the four services may be
        // registered later than this; GetRequiredService throws if one is still missing then.
        factory.AddFactory(static services => new PrizesOfPastEvents([
            services.GetRequiredService<VidoruvurevLeftPrizes>(), services.GetRequiredService<MokuBarLeftPrizes>(),
            services.GetRequiredService<BetUpV2LeftPrizes>(), services.GetRequiredService<StarBashLeftPrizes>(),
        ]));
        factory.Add<ExpertTrackUnlockedMessage>();
        factory.Add<AfterLevelDips>();
        factory.Add<EndOfWorldRevokedMessage>();
        factory.Add<MiscSyncSteps>();
        factory.Add<DailyBonusMessage>();
        factory.Add<MapLoadedDips>();
        factory.Add<PushNotifOptInDialog>();
        factory.Add<BoomerangFtue>();
        factory.Add<FeatureFtues>();
        factory.Add<InterruptingSteps>();
        factory.Add<NonInterruptingSteps>();
        factory.Add<StarRewardAnimation>();
        factory.Add<PredeterminedGameFlow>();
        factory.Add<UpdateFriendReferralSelfData>();
        factory.Add<TreasureIntroduction>();
        factory.Add<FeatureTips>();
        factory.Add<IFlowManager, FlowManager>();
        factory.Add<NewDay>();
    }
}
