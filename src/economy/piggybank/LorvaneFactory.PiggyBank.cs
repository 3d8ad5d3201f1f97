public partial class LorvaneFactory
{
    private static partial void AddPiggyBankFactories(IServiceFactory factory)
    {
        factory.AddFactory<IPiggyBankFeatureConfig>(static _ => new PiggyBankFeatureConfigWrapper());
        factory.AddFactory<IPiggyBankActivation>(static services => new PiggyBankActivation(
        [
            new PiggyBankLevelRequirementCheck(services.GetRequiredService<ILorvaneApp>()), new PiggyBankCooldownCheck(),
            new PiggyBankPayerStatusCheck(PlayerPurchaseInfo.Inst), new PiggyBankRemainingViewsCheck(),
        ]));
    }
}
