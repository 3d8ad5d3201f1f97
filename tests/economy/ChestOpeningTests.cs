using Tests.Road;
using Tests.Ui;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

namespace Tests.Rewards;

/// <summary>A chest deals its cards and lets the player go, whatever he touches and whatever is broken.</summary>
public sealed class ChestOpeningTests
{
    private static readonly RewardShowCfg[] Eight =
        [.. Enumerable.Range(1, 8).Select(static amount => new RewardShowCfg(new GiftboxItemCfg { rewardType = Treasure.Wild }, amount))];

    [Fact]
    public void Cards_fill_their_places_and_the_exit_tells_who_waits()
    {
        using var stage = new DialogStage("rewards/chest");
        var news = Open(GiftBoxType.gold_box, Eight);
        stage.Step(60 * 8);
        // Eight rewards were given, and there is room for six.
        var cards = stage.Dialog.Transform.Find("panel/cards")!.GameObject.GetComponentsInChildren<GiftCardController>();
        Assert.Equal(["x1", "x2", "x3", "x4", "x5", "x6"], cards.Select(static card => card.amntTxt!.Text));

        stage.Tap("panel/exit", 120);
        Assert.Equal(["shown", "hiding", "hidden"], news);
        Assert.False(VexoApplication.Instance!.IsModal);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_touch_hurries_the_cards(bool isHurried)
    {
        using var stage = new DialogStage("rewards/chest");
        Open(GiftBoxType.wood_box, Eight);
        stage.Step(60 * 2);
        for (var i = 0; i < 8; i++)
            if (isHurried)
                stage.Tap("panel/cards", 8);
            else
                stage.Step(12);
        stage.Step(30);
        Assert.Equal(isHurried, stage.Dialog.Transform.Find("panel/exit")!.GameObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_chest_that_never_opens_keeps_nobody()
    {
        using var stage = new DialogStage("rewards/chest");
        GiftBoxRewardManager.Inst!.goldChest = stage.Dialog.AddComponent<Animator>();
        var news = Open(GiftBoxType.gold_box, Eight[..1]);
        stage.Step(60 * 6);
        stage.PressBack();
        stage.Step(60);
        Assert.Equal(["shown", "hiding", "hidden"], news);
    }

    [Fact]
    public void Won_stars_fly_into_their_chest_and_a_hasty_touch_opens_it_once()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-chest").FullName;
        using (var player = RoadPlayer.AtLevel(20, folder, 3))
        {
            StarBonusStatsSyncData.Inst.goldStarCount.ApplyDelta(18);
            StarBonusStatsSyncData.Inst.CollectGoldStarCount(3, 19, true);
            var flight = StarRewardsHudButtonController.Inst!.PlayStarAnimation()!;
            player.StepUntil("the stars have landed", () => flight.IsDone);
            var coins = RoadPlayer.Coins;

            player.Click("star chest/panel/button", 3);
            player.Click("panel/exit");
            player.StepUntil("the map is there again", () => player.IsUndisturbed && !GiftBoxRewardManager.Inst.Exists());

            Assert.False(BottomHudFtueUIController.IsShowing);
            Assert.Equal((1, 1), (StarBonusStatsSyncData.Inst.GoldStarCount, StarBonusStatsSyncData.Inst.nonEventChestConsumeCount.Data));
            Assert.InRange(RoadPlayer.Coins - coins, 300, 700);
            player.AssertContent();
        }
        TestFolder.Remove(folder);
    }

    /// <summary>Two answers may come in the same moment, after a bad line.</summary>
    [Theory]
    [InlineData("chest/panel/exit", RewardType.CHEST)]
    [InlineData("reward/panel/exit", RewardType.WILD)]
    [InlineData("Celebration/panel/collect/button", RewardType.WILD, RewardType.UNDO)]
    public void Who_wins_twice_at_once_sees_one_after_the_other(string way, params RewardType[] kinds)
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-chest").FullName;
        using (var player = RoadPlayer.AtLevel(20, folder, 3))
        {
            List<string> news = [];
            foreach (var name in new[] { "first", "second" })
                new RewardClaimCenterWrapper().ClaimAndShowRewardSequence([.. kinds.Select(static kind => new RewardItem
                {
                    rewardType = kind, rewardSubtype = kind == RewardType.CHEST ? "WoodBox" : "", amount = 1,
                })], "test", "", "", () => news.Add($"{name} seen"), () => news.Add($"{name} shown"));
            player.Click(way);
            player.StepUntil("the first has gone", () => news.Contains("first seen"));
            player.Click(way);
            player.StepUntil("both were seen", () => news.Count == 4);
            Assert.Equal(["first shown", "first seen", "second shown", "second seen"], news);
            player.AssertContent();
        }
        TestFolder.Remove(folder);
    }

    private static List<string> Open(GiftBoxType kind, RewardShowCfg[] rewards)
    {
        List<string> news = [];
        GiftBoxRewardManager.Inst!.InitializedAndShow(0, [.. rewards], kind, "test", showCfg: new GiftBoxRewardManager.ShowCfg { isBringbackInbox = false },
            onShowFinished: () => news.Add("shown"), onHideStarted: () => news.Add("hiding"), onHideFinished: () => news.Add("hidden"));
        return news;
    }
}
