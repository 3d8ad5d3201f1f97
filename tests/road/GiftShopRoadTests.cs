using Server;

namespace Tests.Road;

/// <summary>What a member buys for all, and the gift that opens when enough of them tap it.</summary>
public sealed class GiftShopRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-gifts").FullName;
    private readonly Watch clock = new(2027, 1, 7);

    private static int Boxes => StoreInventory.Inst.GetGiftboxCount("GiftShell");

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>The frames from the payment to the gift are few; the program ends after each of them, or goes on.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(9)]
    [InlineData(40)]
    public void A_gift_reaches_everybody_once(int? framesToTheEnd)
    {
        RoadPlayer.Reach(40, folder, 3, clock: clock);
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":1000,"filledUntil":"2027-01-07"}""");
        var player = new RoadPlayer(folder, 3, clock: clock);
        try
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            ClubMember.Join(player);
            var purse = new LocalStore().PurseCents;
            OpenShop(player);
            player.Click("bundles/bundle(Clone)/price");
            player.StepUntil("the sheet shows", static () => StoreSheet.Inst.Exists() && StoreSheet.Inst.IsAlreadyIdle);
            StoreSheet.Inst!.OnClickBuy();
            if (framesToTheEnd is { } frames)
            {
                player.StepUntil("the store has the money", static () => PurchaseHandleRegistry.allPurchaseHandles[^1].TransactionId.Length > 0);
                player.Step(frames);
                player.Dispose();
                player = new RoadPlayer(folder, 3, clock: clock);
            }
            player.StepUntil("the backend has heard of it", static () => GiftShopPurchaseData.Inst.purchases.Keys.Count == 1 && !GiftShopPurchaseData.Inst.Owed.Any());
            player.Step(200);
            Assert.Equal((1, purse - 199), (Boxes, new LocalStore().PurseCents));
        }
        finally
        {
            player.Dispose();
        }
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        Assert.Equal(1, backend.Transact(static store => store.One<long>($"select count(*) from club_deed where kind = 'gave' and who = (select uuid from player)")));
    }

    private static void OpenShop(RoadPlayer player)
    {
        UpdateMgr.Inst.StartSequence(GiftShopUIController.DoOpen());
        player.StepUntil("the gifts are laid out", () => player.Find("bundles/bundle(Clone)/price") != null);
    }
}
