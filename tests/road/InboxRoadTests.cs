/*
 * Opens letters, gifts and stuck purchases in the inbox while answers get lost, come late or are
 * refused, and checks that each is paid once and then goes. A test brings a save to its level with
 * RoadPlayer.Reach, comes back through Return and opens a tab with Open. Trouble is chosen by the
 * path of a request in the static RoadPlayer.OnTheWay, where null lets a request pass. Where a
 * restart matters, the player is disposed and another one opened over the same folder, so that
 * only what was saved or what the backend knows survives.
 */
using Server;

namespace Tests.Road;

/// <summary>Letters and gifts in the whole program, over a line that loses answers.</summary>
public sealed class InboxRoadTests : IDisposable
{
    private const int FirstWithInbox = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-inbox").FullName;
    /// <summary>
    /// Noon on a Sunday. One day more makes it the Monday on which the backend's gift comes, and
    /// noon keeps the date away from midnight.
    /// </summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 2, 28, 12, 0, 0, TimeSpan.Zero));

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AGiftIsPaidOnceWhateverGetsLost()
    {
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        var coins = 0L;
        using (var player = Return())
        {
            coins = RoadPlayer.Coins;
            Open(player, "letters-tab");
            // A list in which the letter still stands comes after the question.
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("inbox/delete") ? Trouble.LostReply
                : request.Path.EndsWith("/inbox") ? new() { Delay = TimeSpan.FromSeconds(1) } : null;
            // The list is asked for before the letter is opened, and its answer is held back for a
            // second. So it arrives after the lost reply and still contains the letter.
            var isListed = false;
            InboxManager.Inst.MsgMgr.GetInboxMsg(() => isListed = true, 100);
            player.Click("cs-msg/ok");
            // Waits for the late list too, and takes any sign of trouble, since it may be a
            // question, a button or a window.
            player.StepUntil("he hears of the trouble", () => isListed && (player.Find("yes") != null || player.Find("ok/button") != null || !player.IsUndisturbed));
            // The answer to the opening was lost, so the game mustn't have paid yet. The next run
            // asks again and gets the 1000.
            Assert.Equal(coins, RoadPlayer.Coins);
        }
        using (var player = Return())
        {
            Open(player, "letters-tab");
            player.Click("cs-msg/ok");
            player.StepUntil("the gift is there", () => RoadPlayer.Coins == coins + 1000);
        }
        // A Monday brings a gift that the backend pays.
        clock.Now = clock.Now.AddDays(1);
        using (var player = Return())
        {
            // Neither the restart nor the new day may pay the letter again.
            Assert.Equal(coins + 1000, RoadPlayer.Coins);
            Open(player, "rewards-tab");
            Lose("inbox/claim");
            player.Click("web-store-daily-gift/ok");
            // 1300 are the letter's 1000 and the 300 of Monday's gift. The backend has paid
            // although its answer was lost, and the game has to find that out by itself.
            player.ExpectCoins(coins + 1300, 600);
            Assert.Null(player.Find("web-store-daily-gift/ok"));
        }
    }

    [Fact]
    public void WithoutABackendALetterStaysAndCanBeOpenedLater()
    {
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        using var player = Return();
        var coins = RoadPlayer.Coins;
        Open(player, "letters-tab");
        RoadPlayer.OnTheWay = static _ => Trouble.NoConnection;
        // Twice, so that the first failure is shown to leave the letter in a state in which it can
        // be clicked again.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            player.Click("cs-msg/ok", 2);
            player.Click("buttons/ok", 2);
        }
        Assert.Equal(coins, RoadPlayer.Coins);
        RoadPlayer.OnTheWay = null;
        // The game has to notice first that the line is back. A click before that could still be
        // refused as offline.
        player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        player.Click("cs-msg/ok", 2);
        player.StepUntil("the gift is there", () => RoadPlayer.Coins == coins + 1000);
        // Time for a second payment or a returning letter to show itself before both are counted.
        player.Step(600);
        Assert.Equal((coins + 1000, 0), (RoadPlayer.Coins, InboxManager.Inst.MsgCount));
    }

    [Fact]
    public void NothingIsSaidToWaitOnlyWhenTheBackendSaysSo()
    {
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        // Doesn't use Return, which plays on until the guide is done. Here the refusal must be in
        // place before the first frame, so that no list has ever arrived.
        using var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true };
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("/inbox") ? new() { Instead = Reply.Refusal("server busy", "", 500) } : null;
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed && !RoadPlayer.IsGuideExplaining);
        player.Step(60);
        Open(player, "letters-tab");
        player.Step(120);
        var letters = InboxUIController.Inst!.MsgTabCtrl!;
        // While the backend refuses, the tab must go on loading. An empty list is something other
        // than an unknown one.
        Assert.Equal((false, true), (letters.noMsgTxt!.GameObject.ActiveInHierarchy, letters.loadingObj!.ActiveInHierarchy));
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the letter is there", () => player.Find("cs-msg/ok") != null);
        Assert.False(letters.loadingObj.ActiveInHierarchy);
    }

    /// <summary>What he has bought is sold no more, and nobody can deliver it.</summary>
    [Fact]
    public void APurchaseThatStaysStuckLeadsToTheSupport()
    {
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        using var player = Return();
        // Puts a failed purchase into the save by hand. Its product is unknown to the store, so no
        // retry can deliver it.
        var record = new IAPPendingTransactionSyncData { StatusData = TransactionStatus.FailedToAward };
        record.productId.Data = "gone";
        LorvaneIAPSyncNamespace.Inst.transactions2.Add("stuck", record);
        Open(player, "letters-tab");
        // The label is checked before each click: the first retry fails and leads to the support,
        // and after the support the row offers a retry again.
        foreach (var step in new[] { "Retry", "contact_support_title", "Retry" })
        {
            // What the row says while it leaves doesn't count.
            player.Step(200);
            Assert.Equal(Text.Inst.TranslateIfContains(step), Row()!.okBtnText!.Text);
            player.Click(Row()!.okBtn!);
        }

        // Looks the row up anew at each call, because a click may replace it. After a failure it
        // can bear the title of an error instead of that of a delayed purchase.
        InboxCSMsgUIController? Row() => SceneManager.FindComponents<InboxCSMsgUIController>().FirstOrDefault(static row => row.title!.Text == Text.Inst.TranslateIfContains("purchase_delayed_tag")
            || row.title.Text == "Error");
    }

    /// <summary>The same player has two programs before him.</summary>
    [Fact]
    public void ALetterThatWasOpenedElsewherePaysNothingAndGoes()
    {
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        using var player = Return();
        var (coins, isOpened) = (RoadPlayer.Coins, false);
        Open(player, "letters-tab");
        // Deletes the letter past the inbox, straight over the network and under another name for
        // the device. The game's own list isn't told and goes on showing it.
        InboxNetwork.Inst!.DeleteMsg(PlayerData.GetPlayerData().userId!, InboxManager.Inst.MsgItems.OfType<InboxMessageModel>().First().msgId!, (_, error) => isOpened = error == null, "elsewhere");
        player.StepUntil("it is opened elsewhere", () => isOpened);
        player.Click("cs-msg/ok", 2);
        player.Click("buttons/ok");
        player.StepUntil("the letter is gone", () => player.Find("cs-msg/ok") == null && InboxManager.Inst.MsgCount == 0, 5);
        Assert.Equal(coins, RoadPlayer.Coins);
    }

    /// <summary>While the answer is on its way, the inbox looks again, and the letter still lies there.</summary>
    [Fact]
    public void AnOpenedLetterGoesThoughTheListIsNew()
    {
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        using var player = Return();
        var coins = RoadPlayer.Coins;
        Open(player, "letters-tab");
        // The first look must be over, so that the refresh below is a new one and brings a fresh
        // list.
        player.StepUntil("the inbox has looked", static () => !InboxManager.Inst.IsLoading);
        // Only the deletion is slow. The refreshed list overtakes it and puts the letter back
        // before the answer to the opening arrives.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("inbox/delete") ? new() { Delay = TimeSpan.FromSeconds(4) } : null;
        player.Click("cs-msg/ok");
        InboxManager.Inst.Refresh();
        player.StepUntil("the gift is there", () => RoadPlayer.Coins == coins + 1000);
        player.StepUntil("the letter is gone", () => player.Find("cs-msg/ok") == null && InboxManager.Inst.MsgCount == 0, 10);
    }

    /// <summary>A row serves one message after another, and the answers take their time.</summary>
    [Fact]
    public void OnlyTheGiftThatWasPaidIsThrownAway()
    {
        clock.Now = clock.Now.AddDays(1);
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        using var player = Return();
        Open(player, "rewards-tab");
        var gift = InboxManager.Inst.WebStoreDailyGiftMsgMgr.Messages.Single();
        // Gathers the bodies of the deletions only to read them. The handler returns null, so the
        // requests go on unharmed.
        var deleted = "";
        RoadPlayer.OnTheWay = request =>
        {
            if (request.Path.EndsWith("inbox/delete"))
                deleted += System.Text.Encoding.UTF8.GetString(request.Body);
            return null;
        };
        var row = SceneManager.FindComponents<InboxWebStoreDailyGiftUIController>().Single(static row => row.GameObject.ActiveInHierarchy);
        // No frame passes between the click and the new message. When the answer comes, the row
        // already holds "unclaimed", and the deletion must still name the gift that was accepted.
        row.OnClickAccept();
        row.Init(new InboxWebStoreDailyGiftModel { msgId = "unclaimed", data = gift.data });
        player.StepUntil("the gift is thrown away", () => deleted != "");
        Assert.Equal((true, false), (deleted.Contains(gift.msgId), deleted.Contains("unclaimed")));
    }

    /// <summary>The backend notes it as taken, and pays nothing: that is up to the game, once it has heard so.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACardThatOpensTomorrowIsPaidOnceWhateverGetsLost(bool restarts)
    {
        const string Row = "reward-timelock/ok";
        RoadPlayer.Reach(20, folder, 3, clock: clock);
        using (var player = Return())
        {
            RewardCfgDB.Inst.GetRewards("wild_tomorrow", true);
            player.Step(60);
        }
        clock.Now = clock.Now.AddDays(1);
        int wilds;
        using (var player = Return())
        {
            // The count before the card is opened. It outlives this run, so that the next one can
            // tell one payment from two.
            wilds = StoreInventory.Inst.wildCount.Data;
            Open(player, "rewards-tab");
            Lose("timelock/resolve");
            player.Click(Row);
            player.Click("buttons/ok");
            RoadPlayer.OnTheWay = null;
            // Without a restart the second try happens here, and the next run only checks that
            // nothing is paid again. With one, the next run makes the second try itself.
            if (!restarts)
            {
                player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
                player.Click(Row, 3);
                player.StepUntil("the card is there", () => StoreInventory.Inst.wildCount.Data > wilds);
            }
        }
        using (var player = Return())
        {
            Open(player, "rewards-tab");
            if (restarts)
                player.Click(Row, 3);
            player.StepUntil("the card is paid", () => StoreInventory.Inst.wildCount.Data > wilds);
            // Leaves time for a second card. The wait above is content with more than before, but
            // the assertion wants exactly one more.
            player.Step(300);
            Assert.Equal((wilds + 1, null), (StoreInventory.Inst.wildCount.Data, player.Find(Row)));
        }
    }

    /// <summary>Those the game pays too, where the streak of days hasn't taken their place.</summary>
    [Fact]
    public void TheCoinsOfADaySurviveALostAnswerAndARestart()
    {
        const string Row = "daily-bonus-coins/ok";
        RoadPlayer.Reach(FirstWithInbox, folder, 3, clock: clock);
        long coins;
        using (var player = Return())
        using (new DailyCoins())
        {
            coins = RoadPlayer.Coins;
            Open(player, "rewards-tab");
            Lose("dailybonus/claim");
            player.Click(Row);
            player.Click("buttons/ok");
        }
        using (var player = Return())
        using (new DailyCoins())
        {
            Assert.Equal(coins, RoadPlayer.Coins);
            Open(player, "rewards-tab");
            player.Click(Row, 2);
            player.ExpectCoins(coins + DailyBonusNetwork.Inst.rewardAmt, 600);
            Assert.Null(player.Find(Row));
        }
    }

    /// <summary>
    /// Takes the place of whatever stood in OnTheWay, so one path at a time loses its answers. It
    /// lasts until something else is set.
    /// </summary>
    private static void Lose(string path) => RoadPlayer.OnTheWay = request => request.Path.EndsWith(path) ? Trouble.LostReply : null;

    /// <summary>
    /// The tabs exist only once the inbox is open, so the wait comes before the click on one. The
    /// 30 frames let its rows appear.
    /// </summary>
    private static void Open(RoadPlayer player, string tab)
    {
        player.Click("inbox button/panel/button");
        player.StepUntil("the inbox has looked", () => player.Find(tab) != null);
        player.Click(tab);
        player.Step(30);
    }

    /// <summary>
    /// Waits until the guide has finished, since his explanations would stand between the player
    /// and the inbox button. The caller disposes the player.
    /// </summary>
    private RoadPlayer Return()
    {
        var player = RoadPlayer.Return(folder, clock);
        player.Step(60);
        player.StepUntil("the guide has shown what is new there", static () => !RoadPlayer.IsGuideExplaining);
        return player;
    }

    /// <summary>The next test reads the same configuration.</summary>
    private sealed class DailyCoins : IDisposable
    {
        /// <summary>
        /// Made after the player, because the configuration must be there to be changed, and
        /// disposed before him, as the inner of two usings.
        /// </summary>
        public DailyCoins() => LoginStreakCfgDB.Inst!.dailyBonusConsolidationOn = false;

        public void Dispose() => LoginStreakCfgDB.Inst!.dailyBonusConsolidationOn = true;
    }
}
