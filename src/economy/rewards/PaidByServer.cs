/// <summary>Reads again what the player owns, after the server has paid him. What fails shows its own dialog.</summary>
public static class PaidByServer
{
    public const string Coins = "coin", Inventory = "inventory";

    /// <param name="arrived">Hears of each of the two, and whether it came.</param>
    public static void Fetch(IPlayerNetwork playerNetwork, IStoreInventory inventory, string source, Action<string, bool>? arrived, Action finished)
    {
        var waiting = 2;
        playerNetwork.GetAndHandleErrorDialog(source, success =>
        {
            PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(false, true);
            Arrive(Coins, success);
        }, false);
        inventory.SyncInventoryAndHandleErrorDialog(source, success => Arrive(Inventory, success));

        void Arrive(string what, bool success)
        {
            arrived?.Invoke(what, success);
            if (--waiting == 0)
                finished();
        }
    }
}
