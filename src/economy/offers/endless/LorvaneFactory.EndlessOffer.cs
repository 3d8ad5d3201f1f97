public partial class LorvaneFactory
{
    private static partial void AddEndlessOfferFactories(IServiceFactory factory)
    {
        factory.Add<IEndlessOfferConfigValidator, EndlessOfferConfigValidator>();
        factory.Add<IEndlessOfferConfigAccess, EndlessOfferConfigAccess>();
        factory.Add<IEndlessOfferNodeConfigAccess, EndlessOfferNodeConfigAccess>();
        factory.Add<IEndlessOfferGoldenNodeConfigAccess, EndlessOfferGoldenNodeConfigAccess>();
        factory.Add<IEndlessOfferConfigDB, EndlessOfferConfigDbWrapper>();
        // Taken from Inst instead of built here, so that the manager and everyone else work on the
        // same progress. A second instance would hold counts of its own, and purchases made
        // through one would be missing in the other.
        factory.AddFactory<IEndlessOfferSyncNamespace>(static _ => EndlessOfferSyncNamespace.Inst);
        factory.Add<IEndlessOfferAnalytics, EndlessOfferAnalytics>();
        factory.Add<IEndlessOfferManager, EndlessOfferManager>();
    }
}
