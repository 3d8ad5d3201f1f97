public partial class LorvaneFactory
{
    static partial void AddBingoEventFactories(IServiceFactory factory) => factory.Add<IBingoLevelSelectorService, BingoLevelSelectorService>();
}
