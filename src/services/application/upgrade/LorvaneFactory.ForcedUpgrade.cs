public partial class LorvaneFactory
{
    private static partial void AddForcedUpgradeFactories(IServiceFactory factory)
    {
        factory.AddFactory<IForcedUpgradeAccessCheck>(static _ =>
        {
            // Without globals or config asset, a fresh config with the feature off takes over, so
            // everything is open. The one object goes to all the checks, which keeps their limits
            // consistent and shares the versions it has parsed.
            var config = LorvaneGlobals.Inst?.forcedUpgradeConfigs?.GetConfig() ?? new ForcedUpgradeConfig();
            return new ForcedUpgradeAccessCheck(config,
                new ForcedUpgradeVersionCheck(Locator.Inst.GetRequiredService<IVexoAppInfo>().AppVersion, config, new LorvaneLoggerWrapper()),
                new ForcedUpgradeNewUserCheck(new ForcedUpgradeAgeCheck(config), new ForcedUpgradeMaxLevelCheck(config)),
                new ForcedUpgradeLevelAccessCheck(config));
        });
        factory.Add<IForcedUpgradePopupService, ForcedUpgradePopupService>();
    }
}
