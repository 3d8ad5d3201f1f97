public partial class LorvaneFactory
{
    static partial void AddBoomerangMechanicFactories(IServiceFactory factory) => factory.AddFactory(static _ => new BoomerangCardCtrl());
}
