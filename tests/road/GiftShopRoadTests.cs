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
        ReachWithMoney();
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

    /// <summary>Paid on the weekend on which gifts are doubled, and delivered some days later.</summary>
    [Fact]
    public void A_doubled_gift_stays_doubled_however_late_it_comes()
    {
        ReachWithMoney();
        clock.Ahead += TimeSpan.FromDays(23);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            OpenShop(player);
            player.Click("bundles/bundle(Clone)/price");
            player.StepUntil("the sheet shows", static () => StoreSheet.Inst.Exists() && StoreSheet.Inst.IsAlreadyIdle);
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("syncdatastore", StringComparison.Ordinal) && request.Method == "GET" ? Trouble.NoConnection : null;
            StoreSheet.Inst!.OnClickBuy();
            player.StepUntil("the store has the money", static () => PurchaseHandleRegistry.allPurchaseHandles[^1].TransactionId.Length > 0);
            player.Step(60);
        }
        clock.Ahead += TimeSpan.FromDays(4);
        using var later = new RoadPlayer(folder, 3, clock: clock);
        later.StepUntil("the gift is there", static () => GiftShopPurchaseData.Inst.purchases.Keys.Count == 1);
        Assert.Equal((0, 1), (Boxes, StoreInventory.Inst.GetGiftboxCount("GiftShellTwice")));
    }

    /// <summary>From the village into the shop, by both its ways, and out again before anything has come.</summary>
    [Fact]
    public void Whoever_goes_in_and_out_in_haste_finds_the_village_again()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        EnterVillage(player);
        player.StepUntil("the guide has a gift", () =>
        {
            HearGuide(player);
            return player.Find("panel/collect/button") != null;
        });
        player.Click("panel/collect/button");
        foreach (var (way, frames) in new[] { ("shop/panel/button", 1), ("village/gifts", 40), ("shop/panel/button", 200) })
        {
            player.StepUntil("the way is open", () => player.Find(way) != null);
            player.Click(way, 2);
            player.StepUntil("the shop shows", () => player.Find("Gift Shop/panel/close") != null);
            player.Step(frames);
            player.Click("Gift Shop/panel/close", 2);
            player.StepUntil("the village is there again", () =>
            {
                player.FollowGuideOn();
                return !GiftShopUIController.Inst.Exists() && player.Find("village/gifts") != null;
            });
        }
        player.AssertContent();
    }

    /// <summary>Two taps in a row are one.</summary>
    [Fact]
    public void The_free_gift_takes_one_tap_of_each()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using (var newcomer = new RoadPlayer(folder, 3, clock: clock))
        {
            newcomer.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            ClubMember.Join(newcomer);
        }
        using (var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") }))
            backend.Transact(static store => store.Run($"delete from club_count where name = 'gift start'"));
        using var player = RoadPlayer.Return(folder, clock);
        OpenShop(player);
        player.Click("gifts/free/tap", 2);
        player.StepUntil("he sits beside the gift", static () => GiftShopManager.Inst.CurrentState is FreeItemState.UNLOCK_CLICKED or FreeItemState.READY_TO_CLAIM);
        ClubFreeGiftModel? box = null;
        GiftShopManager.Inst.CheckClubFreeGift((gift, _) => box = gift);
        player.StepUntil("the club has answered", () => box != null);
        Assert.Single(box!.clickedUserIds, PlayerData.GetPlayerData().userId);
        Assert.Null(player.Find("gifts/free/tap"));
    }

    private void ReachWithMoney()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":1000,"filledUntil":"2027-01-07"}""");
    }

    private static void OpenShop(RoadPlayer player)
    {
        EnterVillage(player);
        player.StepUntil("the gifts are laid out", () =>
        {
            HearGuide(player);
            if ((player.Find("panel/collect/button") ?? player.Find("village/gifts")) is { } way)
                player.Click(way);
            return player.Find("bundles/bundle(Clone)/price") != null;
        });
    }

    private static void EnterVillage(RoadPlayer player) =>
        Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(ClubMainScreenEntranceSource.Clubhouse, null, null);

    private static void HearGuide(RoadPlayer player)
    {
        if (player.Find("Introduction/panel/window/content/ok") is { } known)
            player.Click(known);
        player.FollowGuideOn();
    }
}
