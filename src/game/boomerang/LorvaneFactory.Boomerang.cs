public partial class LorvaneFactory
{
    /// <summary>
    /// Lets BoomerangCardView and InGameCardButton get the controller by its class.
    /// </summary>
    static partial void AddBoomerangMechanicFactories(IServiceFactory factory) => factory.Add<BoomerangCardCtrl>();
}
