using Tests.Data;

namespace Tests.Rewards;

/// <summary>What a link brings comes from the server, once, whatever the link says and whatever happens on the way.</summary>
public sealed class LinkGiftTests : IDisposable
{
    private const string Claim = "reward/claim";

    private readonly string tables = Directory.CreateTempSubdirectory("lorvane-gifts").FullName;
    private readonly SessionHost program;
    private readonly Screen screen = new();

    public LinkGiftTests()
    {
        Write("dipsCfg", """
            { "campaigns": [{ "campaignId": "summer", "triggers": ["DEEPLINK"], "popupId": "basket" }, { "campaignId": "level", "triggers": ["AFTER_LEVEL"], "popupId": "basket" }] }
            """);
        Write("genericDialogCfg", """{ "genericDialogCfgs": [{ "popupId": "basket", "coinReward": 500, "wildReward": 2 }] }""");
        Write("rewardCfg", """{ "rewardBases": [] }""");
        program = new SessionHost(null, tables);
        program.StepUntil(static () => SessionHost.IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the game is played");
    }

    public void Dispose()
    {
        program.Dispose();
        TestFolder.Remove(tables);
    }

    [Fact]
    public void A_gift_is_given_once()
    {
        var (coins, wilds) = (SessionHost.Mine.GetCoins(), SessionHost.Wilds);
        Ask("summer", 500, "gift COIN 500, WILD 2", "coins fly");
        Ask("summer", 500, "deeplink_server_already_claimed_title");
        program.KillAndRestart();
        program.StepUntil(static () => SessionHost.IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the game is played again");
        Assert.Equal((coins + 500, wilds + 2), (SessionHost.Mine.GetCoins(), SessionHost.Wilds));
    }

    [Fact]
    public void A_gift_whose_answer_is_lost_comes_with_the_next_start_and_not_again()
    {
        var (coins, wilds) = (SessionHost.Mine.GetCoins(), SessionHost.Wilds);
        program.Weather = static request => request.Path.EndsWith(Claim, StringComparison.Ordinal) ? Server.Trouble.LostReply : null;
        Ask("summer", 500, "deeplink_server_error_title");
        program.Weather = null;
        Ask("summer", 500, "deeplink_server_already_claimed_title");
        program.KillAndRestart();
        program.StepUntil(() => SessionHost.IsPlaying && SessionHost.Mine.GetCoins() == coins + 500 && SessionHost.Wilds == wilds + 2, "the gift is there");
    }

    [Theory]
    [InlineData("summer", 50_000)]
    [InlineData("level", 500)]
    [InlineData("winter", 500)]
    public void A_link_invents_nothing(string campaign, int coins)
    {
        var before = program.CoinsAtServer;
        Ask(campaign, coins, "deeplink_server_error_title");
        Assert.Equal(before, program.CoinsAtServer);
    }

    private void Write(string table, string json) => File.WriteAllText(Path.Combine(tables, table + ".json"), json);

    private void Ask(string campaign, int coins, params string[] shown)
    {
        screen.Shown.Clear();
        new DeeplinkServerRewardClaimProcess(new DeeplinkServerRewardClaimPOST(), Services.Of<IPlayerNetwork>(), StoreInventory.Inst, Services.Of<IRewardCfgDB>(),
            screen, screen, new DeeplinkServerAnalytics(), new PlayerDataWrapper()).DoClaimReward(campaign, "", coins, 2);
        program.StepUntil(() => screen.Shown.Count >= shown.Length + 2, "there is an answer");
        Assert.Equal(["wait", "go on", .. shown], screen.Shown);
    }

    private sealed class Screen : IActivityIndicator, IGenericDialogCfg
    {
        public List<string> Shown { get; } = [];

        public void ShowIndicator() => Shown.Add("wait");

        public void HideIndicator() => Shown.Add("go on");

        public void ShowAlert(string title, string message) => Shown.Add(title);

        public void ShowFinalResultDialogForReward(IEnumerable<IRewardItem> rewards) =>
            Shown.Add($"gift {string.Join(", ", rewards.Select(static reward => $"{reward.GetRewardType()} {reward.GetAmount()}"))}");

        public void TriggerCoinAnim() => Shown.Add("coins fly");
    }
}
