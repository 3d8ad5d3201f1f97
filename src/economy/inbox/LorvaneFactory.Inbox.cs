public partial class LorvaneFactory
{
    private static partial void AddInboxServices(IServiceFactory factory)
    {
        // Service and implementation are the same class, so callers ask for the class itself.
        factory.Add<InboxNetwork, InboxNetwork>();
        factory.Add<InboxManager, InboxManager>();
    }
}
