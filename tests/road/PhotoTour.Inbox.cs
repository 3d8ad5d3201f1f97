/*
 * Fills an inbox with messages, chests and timed rewards, then photographs its three tabs from top
 * to bottom. Messages and time locks are written into the folder between two players: the first
 * creates the progress, and the second starts with everything already delivered. Lock and Write
 * turn hours relative to RoadPlayer.Evening into the dates that the rewards carry.
 */
using Halcyra.Utils.Json;
using Server;

namespace Tests.Road;

/// <summary>A message of every kind, as it looks in the inbox.</summary>
public sealed partial class PhotoTour
{
    /// <summary>
    /// Shared by the purchase and most web messages, so that their pictures differ only by what the
    /// type does with the same content.
    /// </summary>
    private const string Rewards = """{"rewards":{"coin":300,"undo":1},"title":"Sunset sale"}""";

    /// <summary>
    /// Pairs of a message type and its JSON data. Types without any data are among them, as is
    /// "from_the_future", to show how the inbox copes with little to go by.
    /// </summary>
    private static readonly (string Type, string Data)[] Messages =
    [
        ("cs_msg", """{"title":"A word from the beach","message":"Thank you for the shell that you found","icon":"content:chests/gold","GoldBox":1}"""),
        ("cs_msg", """{"title":"We are sorry","message":"Something went wrong with your game","Coins":500,"gem":2,"buttonText":"Retry"}"""),
        ("generic", "{}"), ("from_the_future", "{}"), ("purchase", Rewards), ("web_bogo_purchase", Rewards), ("web_waterfall_sale", Rewards), ("web_animal_sanctuary_purchase", Rewards),
        ("offerwall_reward", """{"rewards":{"rw_coin":12500}}"""), ("web_gift", Rewards), ("web_daily_bonus", Rewards), ("web_first_login_reward", Rewards), ("web_dip_reward", Rewards),
        ("web_zuvs_bounty_reward", Rewards), ("web_club_gift_bonus", Rewards), ("invite", """{"clubId":"1","senderId":"2","senderName":"Anneliese","clubName":"Seven Palms"}"""), ("recommend", """{"clubId":"3","senderId":"4","senderName":"Bo","clubName":"Coconut Crew"}"""),
        ("request_confirm", """{"clubId":"5","clubName":"Lagoon Lounge"}"""), ("reject", """{"clubId":"6","clubName":"Seven Palms"}"""), ("pending_request", """{"clubId":"7","clubName":"Seven Palms"}"""),
        ("club_kicked", """{"clubName":"Seven Palms"}"""), ("gift_thank", """{"userId":"8","userName":"Ann","iapId":"bundle-3-coral"}"""), ("gift", """{"userId":"9","userName":"Bo","iapId":"bundle-2-shell","thankId":"1"}"""),
    ];

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "fr")]
    [View(2560, 1080, "en")]
    public void EveryMessage(int width, int height, string language)
    {
        using var album = OpenAlbum("inbox", width, height, language);
        // This player only creates the progress. WriteTimelocks needs it, because it reads the
        // player's uuid from the backend's store.
        RoadPlayer.Reach(20, folder, 3, album.Window);
        Postman.Bring(folder, Messages);
        WriteTimelocks();
        using var player = RoadPlayer.AtLevel(20, folder, 3, album.Window);
        foreach (var chest in new[] { "WoodBox", "GoldBox", "DiamondBox" })
            StoreInventory.Inst.ApplyGiftBoxDelta(chest, 1, "tour", true);
        player.Click("inbox button/panel/button");
        album.Photograph("opening");
        player.StepUntil("the inbox has looked", () => player.Find("rewards-tab") != null);
        // The daily coin and the reward video are forced to be available, whatever the inbox found
        // when it looked. This has to follow that look, and Refresh is needed for the tab to take
        // up the changed values.
        var daily = InboxManager.Inst.DailyRewardMgr;
        daily.CachedDailyCoin.isReady = daily.CachedInboxRewardVideo.isReady = true;
        daily.CachedInboxRewardVideo.isInCoolDown = daily.CachedInboxRewardVideo.isCapped = daily.CachedInboxRewardVideo.isDismissed = false;
        InboxUIController.Inst!.RewardTabCtrl!.Refresh();
        // The cast gives the three tuples a common element type, which the array needs.
        foreach (var (tab, name) in new[] { (InboxUIController.Inst.RewardTabCtrl, "rewards"), (InboxUIController.Inst.MsgTabCtrl, "letters"), ((InboxTabCtrl)InboxUIController.Inst.NewsTabCtrl!, "news") })
        {
            player.Click($"{name}-tab");
            // Jumps five rows at a time, so 12 items give pictures from rows 0, 5 and 10. Math.Max
            // makes an empty tab count as one row, so it is photographed too.
            for (var row = 0; row < Math.Max(tab!.NumOfItems(), 1); row += 5)
            {
                tab.loopScroll!.JumpToRow(row);
                player.Step(40);
                album.Photograph($"{name} {row}");
            }
        }
        player.AssertContent();
    }

    /// <summary>
    /// Puts five rewards straight into the backend's store while no player is open on the folder.
    /// The backend is disposed on leaving, before the next player starts.
    /// </summary>
    private void WriteTimelocks()
    {
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        backend.Transact(store =>
        {
            var owner = store.One<string>($"select uuid from player");
            // The cases in turn: opens in 66 minutes and has no end; open without end; open for
            // three more hours; ended an hour ago; opens in 80 hours and ends in 90.
            foreach (var model in new[] { Lock("coins_GoldBox", 1.1, null), Lock("wild", -1, null), Lock("MagicEye", -1, 3), Lock("ticket", -5, -1), Lock("undo", 80, 90) })
                store.Run($"insert into reward_timelocks (player, guid, model) values ({owner}, {model.timelockGuid!}, {JsonText.Write(model)})");
            // Transact wants a result from its function; this one is not used.
            return 0;
        });
    }

    /// <summary>
    /// Both times are hours from the evening, negative for the past. Only a positive opens marks
    /// the unlock as delayed. Without ends, hasExpiration is false and the expiration time is
    /// merely filled with the evening itself.
    /// </summary>
    private static RewardTimelockModel Lock(string item, double opens, double? ends) => new()
    {
        timelockGuid = item, id = item, childId = item, isUnlockDelayed = opens > 0, unlockTime = Write(opens), hasExpiration = ends != null, expirationTime = Write(ends ?? 0),
    };

    /// <summary>
    /// The invariant culture keeps the text the same whatever language the tour is in.
    /// </summary>
    private static string Write(double hours) => RoadPlayer.Evening.GetUtcNow().AddHours(hours).ToString(RewardTimelockModel.DATETIME_PATTERN, System.Globalization.CultureInfo.InvariantCulture);
}
