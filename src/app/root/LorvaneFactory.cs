/// <summary>
/// The composition root: registers how every service is made and builds none. Each group of services has a file of its own.
/// </summary>
[NotBuilt]
public partial class LorvaneFactory : ScriptableObjectServiceFactory
{
    public override void Install(IServiceFactory serviceFactory)
    {
        var factory = new SeamFactory(serviceFactory);
        AddNeverTearDownFactories(factory);
        AddSharedFactories(factory);
        AddNonEditorFactories(factory);
        factory.RegisterMissing();
    }

    /// <summary>Services that live as long as the process.</summary>
    public static void AddNeverTearDownFactories(IServiceFactory factory)
    {
    }

    public static void AddSharedFactories(IServiceFactory factory)
    {
    }

    public static void AddNonEditorFactories(IServiceFactory factory)
    {
    }

    public static void DisposeIfDisposable(object service) => (service as IDisposable)?.Dispose();
}
