public partial class LorvaneFactory
{
    private static partial void AddCosmeticFactories(IServiceFactory factory)
    {
        factory.Add<ICardBackManager, CardBackManager>().With<ICosmeticsSyncNamespace>(static _ => CosmeticsSyncNamespace.Inst);
        factory.Add<ICardFrontManager, CardFrontManager>();
    }
}
