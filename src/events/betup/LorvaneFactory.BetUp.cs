public partial class LorvaneFactory
{
    private static partial void AddBetUpFactories(IServiceFactory factory)
    {
        factory.Add<IBetUpV1CfgDBWrapper, BetUpV1V1CfgDBWrapper>();
        factory.Add<IBetUpV2CfgDBWrapper, BetUpV2CfgDBWrapper>();
        factory.Add<IBetUpService, BetUpServiceSelector>().With<IBetUpSyncNamespace>(static _ => BetUpSyncNamespace.Inst)
            .With<IBetUpV2SyncNamespace>(static _ => BetUpV2SyncNamespace.Inst);
        factory.Add<BetUpV2LeftPrizes>();
    }
}
