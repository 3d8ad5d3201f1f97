public partial class LorvaneFactory
{
    private static partial void AddDripOfferFactories(IServiceFactory factory)
    {
        factory.Add<IDripOfferConfigValidator, DripOfferConfigValidator>();
        factory.Add<IDripOfferConfigAccess, DripOfferConfigAccess>();
        factory.Add<IDripOfferMilestoneConfigAccess, DripOfferMilestoneConfigAccess>();
        factory.Add<IDripOfferConfigDB, DripOfferConfigDbWrapper>();
        // Goes through Inst instead of letting the factory build an object, so that users of the
        // interface and of the static property work on the same counts and times.
        factory.AddFactory<IDripOfferSyncNamespace>(static _ => DripOfferSyncNamespace.Inst);
        factory.Add<IDripOfferAnalytics, DripOfferAnalytics>();
        factory.Add<IDripOfferManager, DripOfferManager>();
    }
}
