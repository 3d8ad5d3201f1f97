public static class PlayerNetworkExtensions
{
    /// <summary>Fetches coins and goods after the server has paid something. Done means that both answers are there, whatever they are.</summary>
    public static void FetchWhatServerGave(this IPlayerNetwork network, IStoreInventory inventory, string source, Action done)
    {
        var waiting = 2;
        network.GetAndHandleErrorDialog(source, _ => Arrived(), false);
        inventory.SyncInventoryAndHandleErrorDialog(source, _ => Arrived());

        void Arrived()
        {
            if (--waiting == 0)
                done();
        }
    }
}
