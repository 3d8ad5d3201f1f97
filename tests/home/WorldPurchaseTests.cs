namespace Tests.Home;

public class WorldPurchaseTests
{
    private const int World = PlayfieldDataDB.MOKUSKIES_TRACK_ID;

    [Theory]
    [InlineData(300_000, true)]
    [InlineData(100_000, true)]
    [InlineData(99_999, false)]
    public void A_world_for_coins_is_opened_once_by_who_can_pay(int purse, bool opens)
    {
        using var map = new IslandMap(3);
        Prepare(map, new LorvaneWorldPurchaseConfig { useTokenPrice = true, worldTokenPrice = 100_000 });
        var player = PlayerData.GetPlayerData();
        player.NO_ANALYTIC_ChangeCoins(purse - player.GetCoins(), false, false, false);

        LorvaneWorldPurchaseAnnouncementButtonController.GoToWorldPurchaseDialog(World);
        map.StepUntil(static () => LorvaneWorldPurchaseDialog.Inst is { IsShowing: true });
        LorvaneWorldPurchaseDialog.Inst!.BuyWorldClicked();
        LorvaneWorldPurchaseDialog.Inst!.BuyWorldClicked();
        map.Step(60);

        Assert.Equal((opens ? purse - 100_000 + 19_500 : purse, opens), (player.GetCoins(), FlagInventory.Inst.IsTrackUnlocked(World)));
        Assert.Equal((!opens, opens), (LorvaneWorldPurchaseDialog.Inst is { IsShowing: true }, LorvaneWorldUnlockEnterDialog.Inst is { IsShowing: true }));
    }

    [Fact]
    public void A_purchase_that_comes_again_pays_once()
    {
        using var map = new IslandMap(3);
        Prepare(map, new LorvaneWorldPurchaseConfig());
        var coins = PlayerData.GetPlayerData().GetCoins();
        var purchase = new PurchaseHandle("another") { fullProductId = "com.islands.World2price9", transactionId = "receipt" };

        LorvaneWorldPurchaseDialog.ProcessPendingPurchase(purchase);
        LorvaneWorldPurchaseDialog.ProcessPendingPurchase(purchase);

        Assert.Equal((coins + 19_500, true), (PlayerData.GetPlayerData().GetCoins(), FlagInventory.Inst.IsTrackUnlocked(World)));
    }

    [Theory]
    [InlineData(World, "a store that is closed")]
    [InlineData(PlayfieldDataDB.MOKUSEAS_TRACK_ID, "a world that nobody sells")]
    public void A_panel_that_cannot_show_gives_all_touches_back(int world, string why)
    {
        using var map = new IslandMap(3);
        Prepare(map, new LorvaneWorldPurchaseConfig());
        LorvaneIAPManager.iap = new EngineIAPEngine { cannotInitialize = true };

        LorvaneWorldPurchaseAnnouncementButtonController.GoToWorldPurchaseDialog(world);
        map.Step(30);

        Assert.True(LorvaneWorldPurchaseDialog.Inst is { IsShowing: false } && Lorvane.Inst!.ShouldCheckInput(), why);
    }

    private static void Prepare(IslandMap map, LorvaneWorldPurchaseConfig world)
    {
        new GameObject("Dialogs").AddComponent<PopoutDialogMgr>();
        LorvaneWorldPurchaseConfigDB.Inst!.worldPurchaseConfigs = [world];
        map.Show();
    }
}
