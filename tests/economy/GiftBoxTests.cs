using Tests.Data;

namespace Tests.Rewards;

/// <summary>Chests hold what their tables state, and what is in one reaches the player once.</summary>
public sealed class GiftBoxTests : IDisposable
{
    private const int Chests = 10_000;

    private readonly DataHost host = new();
    private readonly GiftBoxRewardData data;

    public GiftBoxTests()
    {
        var owner = new GameObject();
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.giftBoxDBCfg = Resources.Load<GiftBoxDBCfg>("tables/giftBoxDBCfg");
        data = new GameObject().AddComponent<GiftBoxRewardData>();
        Chance.Seed(5);
    }

    private static GiftBoxDBCfg Boxes => LorvaneGlobals.Inst!.giftBoxDBCfg!;

    public static TheoryData<string> Kinds =>
        ["WoodBox", "StarBox", "GoldBox", "AncientBox", "DiamondBox", "DoubleDiamondBox", "TripleDiamondBox", "StarBashBox"];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Ten_thousand_chests_keep_to_their_chances(string id)
    {
        var box = Boxes.GetGiftBoxById(id)!;
        var cards = box.cardIds.Select(static card => Boxes.GetCardById(card)!).ToArray();
        var weights = (float)cards.Where(static card => card.weight > 0).Sum(static card => card.weight);
        Dictionary<string, int> found = [];
        for (var i = 0; i < Chests; i++)
            foreach (var item in data.GetGiftboxItemIds(id)!)
                found[item] = found.GetValueOrDefault(item) + 1;

        Assert.Equal(Chests * (cards.Count(static card => card.weight < 0) + box.amountMin), found.Values.Sum());
        Assert.All(cards, card => Assert.Equal(card.weight < 0 ? 1 : card.weight / weights,
            found.GetValueOrDefault(card.itemIds[0]) / (float)Chests / (card.weight < 0 ? 1 : box.amountMin), 0.015f));
    }

    [Fact]
    public void The_rarest_card_comes_last()
    {
        for (var i = 0; i < 100; i++)
        {
            var weights = data.GetGiftboxItemIds("TripleDiamondBox")!.Select(static item => Boxes.GetCardById(item)!.weight).Skip(1).ToArray();
            Assert.Equal(weights.OrderDescending(), weights);
        }
    }

    /// <summary>Whatever comes after the last place is won unseen.</summary>
    [Fact]
    public void All_that_is_in_a_chest_has_its_place_when_it_opens()
    {
        const int Places = 6;
        Assert.All(Boxes.giftboxes, box => Assert.InRange(box.amountMax
            + box.cardIds.Select(static card => Boxes.GetCardById(card)!).Where(static card => card.weight < 0).Sum(static card => card.itemIds.Length), 1, Places));
    }

    [Theory]
    [InlineData(1250, 1299, 1200)]
    [InlineData(10, 90, 1500)]
    public void Coins_come_in_whole_hundreds(int least, int most, int coins)
    {
        Boxes.items = [.. Boxes.items, new GiftboxItemCfg { itemId = "test", amountMin = least, amountMax = most }];
        Assert.Equal(coins, data.GetRewardShowCfgListFromRewardIds(["test", "", "nothing"]).Single().amnt);
    }

    [Fact]
    public void An_opened_chest_pays_once_and_is_gone()
    {
        var before = PlayerData.GetPlayerData().GetCoins();
        StoreInventory.Inst.ApplyGiftBoxDelta("DiamondBox", 1, "test", true);
        var shown = data.ApplyRewards("DiamondBox", "test", null, true);
        host.Settle();
        host.KillAndRestart();

        Assert.Equal(5, shown.Count);
        Assert.Equal(before + shown[0].amnt, PlayerData.GetPlayerData().GetCoins());
        Assert.Equal(0, StoreInventory.Inst.GetGiftboxCount("DiamondBox"));
    }

    public void Dispose()
    {
        LorvaneGlobals.Inst = null;
        Resources.Unload<GiftBoxDBCfg>("tables/giftBoxDBCfg");
        host.Dispose();
    }
}
