public partial class LorvaneFactory
{
    static partial void AddBetUpFactories(IServiceFactory factory)
    {
        factory.Add<IBetUpV1CfgDBWrapper, BetUpV1V1CfgDBWrapper>();
        factory.Add<IBetUpService, BetUpServiceSelector>().With<IBetUpSyncNamespace>(static _ => BetUpSyncNamespace.Inst);
    }
}
