public partial class LorvaneFactory
{
    private static partial void AddPowerStreakFactories(IServiceFactory factory)
    {
        // Goes through Inst so that injected classes share the sync service with static code such
        // as PowerStreakCardController.IS_ELIGIBLE_FOR_DIPS_SHOW, which can't have it injected.
        factory.AddFactory<IPowerStreakEventSyncService>(static _ => PowerStreakEventSyncService.Inst);
        factory.Add<IPowerStreakAnalytics, PowerStreakAnalytics>();
        factory.Add<IPowerStreakProgressionController, PowerStreakProgressionController>();
        factory.Add<IActivePowerStreakBenefits, ActivePowerStreakBenefits>();
        factory.Add<IPowerStreakBenefitProvider, PowerStreakBenefitProvider>();
        factory.Add<PowerStreakDialogueController, PowerStreakDialogueController>();
    }
}
