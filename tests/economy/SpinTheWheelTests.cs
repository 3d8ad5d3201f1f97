namespace Tests.Rewards;

public sealed class SpinTheWheelTests
{
    /// <summary>A wheel turns only if each slice brings the same sure coins and some of its own.</summary>
    [Theory]
    [InlineData("sure+500 sure+100 sure+500 sure+1000", "25% 50% 25%")]
    [InlineData("sure+500 sure+100 sure+500", "")]
    [InlineData("sure+500 sure+100 Sure+500 sure+1000", "")]
    [InlineData("sure+500 sure+100 sure sure+1000", "")]
    [InlineData("sure+500 sure+wild sure+500 sure+1000", "")]
    [InlineData("sure+500 sure+0 sure+500 sure+1000", "")]
    public void OnlySoundWheelsTurn(string slices, string odds)
    {
        var manager = new SpinTheWheelRewardManager();
        manager.Init(new SpinTheWheelConfig { id = "a", rewardIds = slices.Split(' ') }, new Rewards(), 4);
        Assert.Equal((odds != "", odds != ""), (manager.AreAllRewardsValid, manager.ChosenReward != null));
        Assert.Equal(odds, string.Join(' ', manager.OddsText.Split(' ', '\n').Where(static word => word.EndsWith('%'))));
    }

    /// <summary>What was bought is kept; what no longer fits is drawn anew.</summary>
    [Theory]
    [InlineData(1, "sure+100", true)]
    [InlineData(2, "sure+100", false)]
    [InlineData(-1, "sure+100", false)]
    [InlineData(1, "", false)]
    public void AWheelTurnsToWhatWasBought(int index, string id, bool isKept)
    {
        var manager = new SpinTheWheelRewardManager();
        manager.Init(new SpinTheWheelConfig { id = "a", rewardIds = ["sure+500", "sure+100"] }, new Rewards(), 2);
        List<IRewardItem> bought = [new RewardItem { rewardType = RewardType.COIN, amount = 7 }];
        manager.ChooseNewReward(index, id, bought);
        Assert.Equal(isKept, manager.ChosenReward!.RewardItems == bought);
    }

    [Theory]
    [InlineData("12500", "<size=9>125\n<size=8>0\n<size=7>0", 9, 8, 7)]
    [InlineData("75", "<size=9>7\n<size=8>5", 9, 8, 7, 6, 5)]
    [InlineData("75", "75")]
    public void AnAmountFitsItsSlice(string amount, string text, params int[] sizes) =>
        Assert.Equal(text, new SpinTheWheelSliceTextFormatter().FormatCoinAmountText(amount, sizes));

    /// <summary>Ids say what they hold: "sure+100" is a collection of two.</summary>
    private sealed class Rewards : IRewardCfgDB
    {
        public string[] GetCollectionChildIds(string rewardId) => rewardId.Split('+') is { Length: > 1 } children ? children : [];

        public List<IRewardItem> GetIRewards(string rewardId, bool unwrapRandomItems = true) => [.. rewardId.Split('+').Select(static id => new RewardItem
        {
            rewardType = id == "wild" ? RewardType.WILD : RewardType.COIN, amount = int.TryParse(id, out var amount) ? amount : 5000,
        })];

        public IRewardItem? GetSingleReward(string rewardId) => GetIRewards(rewardId)[0];

        public bool IsNormalReward(string rewardId) => true;

        public bool IsPrizeMatchReward(string rewardId) => false;

        public bool DoesRewardHaveHelpInfo(string nonPrefixedRewardId) => false;

        public string GetHelpInfoForReward(string nonPrefixedRewardId) => "";

        public RewardItemsForServer GetRewardItemsForServer(string rewardId) => new();
    }
}
