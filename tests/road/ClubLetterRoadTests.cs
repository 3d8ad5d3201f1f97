using Server;

namespace Tests.Road;

/// <summary>What clubs write, answered in each way that it offers.</summary>
public sealed class ClubLetterRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-letters").FullName;

    private static string? Mine => ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheClubsGiftOfTheDayIsPaidOnce()
    {
        var tuesday = new Watch(2027, 1, 5);
        RoadPlayer.Reach(40, folder, 3, clock: tuesday);
        using var player = new RoadPlayer(folder, 3, clock: tuesday);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        ClubMember.Join(player);
        Open(player, "rewards-tab");
        var coins = RoadPlayer.Coins;
        player.StepUntil("the gift is ready", () => player.Find("daily-perks-rewards/ok") != null);
        player.Click("daily-perks-rewards/ok", 2);
        player.StepUntil("it is paid", () => RoadPlayer.Coins > coins);
        player.Step(600);
        Assert.Equal(coins + 100, RoadPlayer.Coins);
        Assert.False(InboxManager.Inst.DailyRewardMgr.CachedDailyPerk.isPerkReady);
    }

    [Theory]
    [InlineData("invite", "invitation/ok", true)]
    [InlineData("invite", "invitation/cancel", false)]
    [InlineData("recommend", "recommend/ok", true)]
    [InlineData("request_confirm", "req-confirm/ok", true)]
    [InlineData("request_confirm", "req-confirm/cancel", false)]
    [InlineData("reject", "reject/ok", false)]
    [InlineData("pending_request", "pending-request/ok", false)]
    [InlineData("club_kicked", "kick-msg/ok", false)]
    public void EveryLetterIsAnsweredOnce(string type, string answer, bool joins)
    {
        RoadPlayer.Reach(40, folder, 3);
        var club = ClubGame.OpenClub;
        Write(type, $$"""{"clubId":"{{club}}","clubName":"Seven Palms","senderId":"7","senderName":"Ann","userId":"7","picId":""}""");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        var requests = 0;
        RoadPlayer.OnTheWay = request =>
        {
            if (request.Method == "POST" && (request.Path.EndsWith("clubs/members") || request.Path.EndsWith("clubs/reqjoin")))
                requests++;
            return null;
        };
        Open(player, "letters-tab");
        player.Click(answer, 2);
        player.Step(400);
        RoadPlayer.OnTheWay = null;
        Assert.Equal((joins ? club : null, joins ? 1 : 0), (Mine, requests));
        player.StepUntil("the letter is gone", () => !InboxManager.Inst.MsgMgr.CommonMsgs.Any(letter => letter.type == type));
    }

    [Theory]
    [InlineData("gift", "club-gift-box/ok", 300)]
    [InlineData("gift_thank", "thanks-msg/ok", 50)]
    public void GiftsAndThanksPayOnce(string type, string answer, int coins)
    {
        RoadPlayer.Reach(40, folder, 3);
        Write(type, """{"userId":"7","userName":"Ann","picId":"","facebookId":"","iapId":"bundle-2-shell","thankId":"12","receiptId":""}""");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        Open(player, "rewards-tab");
        var before = RoadPlayer.Coins;
        player.Click(answer, 2);
        player.StepUntil("it is paid", () => RoadPlayer.Coins > before);
        player.Step(600);
        Assert.Equal(before + coins, RoadPlayer.Coins);
        Assert.Empty(InboxManager.Inst.GiftMgr.CachedClubGifts);
        Assert.False(InboxManager.Inst.GiftMgr.CachedThankGifts.isReady);
    }

    private static void Open(RoadPlayer player, string tab)
    {
        player.Click("inbox button/panel/button");
        player.StepUntil("the inbox has looked", () => player.Find(tab) != null);
        player.Click(tab);
        player.Step(60);
    }

    private void Write(string type, string data)
    {
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        backend.Transact(store =>
        {
            var owner = store.One<string>($"select uuid from player");
            store.Run($"insert into inbox values ({Guid.NewGuid().ToString("N")}, {owner}, {type}, {DateTimeOffset.UtcNow.ToUnixTimeSeconds()}, {data}, {null}, 0, 0)");
            return 0;
        });
    }
}
