public partial class LorvaneFactory
{
    static partial void AddPlayerProfileServices(IServiceFactory factory)
    {
        factory.AddFactory<IProfilePageNetwork>(static _ => ProfilePageNetwork.Inst);
        factory.Add<IPlayerProfileStats, PlayerProfileStats>();
    }
}
