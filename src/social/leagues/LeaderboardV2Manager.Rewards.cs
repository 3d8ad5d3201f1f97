/*
 * Turns a final place into a stored reward and later pays it out. SaveRewardData starts a
 * coroutine that waits for the tables, looks up coins and chest, and moves State from
 * shouldSaveRewards to shouldGiveReward. GiveRewards then applies chest and coins, clears the
 * stored reward and plays the show, either at once or, through unseenShow, when
 * TryShowUnseenRewards is called. The payment doesn't depend on the show, which only presents
 * amounts captured beforehand.
 */
using System.Collections;
using System.Globalization;

// What an ended event pays, once, when the player fetches it.
public partial class LeaderboardV2Manager
{
    private const string Source = "leaderboard";

    private static bool isSavingRewards;

    /// <summary>Of a prize that was paid before anybody fetched it.</summary>
    private static Func<IEnumerator>? unseenShow;

    /// <summary>The places of a week that has ended are final.</summary>
    public static bool IsRewardWaiting => State.shouldGiveReward.Data;

    /// <summary>Works out the reward as soon as the tables are there.</summary>
    public static void SaveRewardData(string? prevLeagueId, int myPrevRank, string? prevEventGroupId)
    {
        // The flag in State tells whether a reward is still to be worked out; isSavingRewards
        // keeps a repeated call from starting a second coroutine while the first waits.
        if (!State.shouldSaveRewards.Data || isSavingRewards)
            return;
        isSavingRewards = true;
        UpdateMgr.Inst.StartSequence(DoSaveRewardData(prevLeagueId, myPrevRank, prevEventGroupId));
    }

    /// <summary>Shows what has been paid meanwhile. False if the player knows of everything.</summary>
    public static bool TryShowUnseenRewards()
    {
        if (unseenShow is not { } show)
            return false;
        // Cleared before the start, so that the same prize is shown once.
        unseenShow = null;
        UpdateMgr.Inst.StartSequence(show());
        return true;
    }

    /// <summary>False when there is nothing to give.</summary>
    /// <param name="isShown">Whether the player has asked for it. Otherwise the map shows him what he got.</param>
    public static bool GiveRewards(bool isShown = true)
    {
        if (!State.shouldGiveReward.Data)
            return false;
        var chestId = State.chestId.Data;
        // A reward without event or chest can't be paid, so it is forgotten as well; otherwise
        // IsRewardWaiting would stay true and each call would fail again.
        if (string.IsNullOrEmpty(State.prevEventGroupId.Data) || string.IsNullOrEmpty(chestId) || GiftBoxDBCfg.Inst?.GetGiftBoxById(chestId) is not { } chest)
        {
            HOKU.Error("[LB V2]Cannot give rewards: there is no event or chest", HOKU.Topic.LEADERBOARD_V2, $"{State.prevEventGroupId.Data} {chestId}");
            Forget();
            return false;
        }
        // Copied now because Forget resets the stored reward while the show may still be running.
        var (player, coins, rank, score) = (PlayerData.GetPlayerData(), State.coinRewardAmnt.Data, State.myPrevRank.Data, (int)State.prevScore.Data);
        var (before, change) = (player.GetCoins(), (State.prevLeagueId.Data, State.CurLeagueId));
        // Adds one chest, which ApplyRewards is then told to take off the inventory again. Without
        // GiftBoxRewardData the list of items is empty, and the coins are still paid.
        StoreInventory.Inst.ApplyGiftBoxDelta(chestId, 1, Source, true);
        var items = GiftBoxRewardData.Inst.OrNull()?.ApplyRewards(chestId, Source, null, decrementInventory: true) ?? [];
        Report("leaderboard_reward", "reward_given", chestId, coins, instance: State.prevEventGroupId.Data, league: "");
        if (isShown)
            UpdateMgr.Inst.StartSequence(Show(before));
        player.ChangeCoins(new LeaderboardRankRewardTokenAdjustment(coins, "leaderboard_reward", rank.ToString(CultureInfo.InvariantCulture), State.prevBucketId.Data ?? "", score),
            true, true, true, false, false);
        // Measured from the balance, so it also holds coins that came out of the chest. For a late
        // show it is taken off the balance of that moment: 500 won and 1800 held then give a start
        // of 1300, whatever was earned or spent in between.
        var won = player.GetCoins() - before;
        if (!isShown)
            unseenShow = () => Show(player.GetCoins() - won);
        Forget();
        return true;

        IEnumerator Show(long coinsBefore) => DoGiveChestRewards(player, coinsBefore, coins, rank, score, items, chest.giftboxType, change);

        static void Forget()
        {
            State.ResetRewardData();
            State.Flush(null);
        }
    }

    private static IEnumerator DoSaveRewardData(string? prevLeagueId, int myPrevRank, string? prevEventGroupId)
    {
        yield return new RunAfterCurrentCoroutine(static _ => isSavingRewards = false);
        // The tables may load long after the call, which is why place and ids are passed as
        // arguments.
        while (!IsAfterBarrier || LeaderboardV2EventDB.Inst is not { IsIntact: true })
            yield return null;
        if (CheckAndSaveReward(prevEventGroupId, prevLeagueId, myPrevRank))
            yield break;
        // What can't be worked out is given up: with both flags off, TryResolveOrCopyRewards
        // doesn't start it again.
        State.shouldSaveRewards.Data = State.shouldGiveReward.Data = false;
        State.Flush(null);
    }

    /// <summary>
    /// The league row of that event names the coin table, and the league info names the chest. Both
    /// must be found, or nothing is stored and the caller clears the flags.
    /// </summary>
    private static bool CheckAndSaveReward(string? prevEventGroupId, string? prevLeagueId, int myPrevRank)
    {
        var config = LeaderboardV2EventDB.Inst!;
        if (config.GetLeague(prevEventGroupId, prevLeagueId) is not { } league || league.GetLeagueInfo() is not { } info)
            return false;
        var coins = config.GetCoinReward(league.coinRewardId, myPrevRank);
        // Less than 1 also covers a rank that no band holds, for which GetCoinReward gives 0.
        if (coins < 1 || GiftBoxDBCfg.Inst?.GetGiftBoxById(info.chestId) == null)
        {
            HOKU.Error(coins < 1 ? $"[LB V2] coinAmnt is: {league.coinRewardId}  for rank:{myPrevRank}" : "[LB V2] cannot find chest id: " + info.chestId, HOKU.Topic.LEADERBOARD_V2);
            return false;
        }
        (State.chestId.Data, State.coinRewardAmnt.Data, State.shouldSaveRewards.Data, State.shouldGiveReward.Data) = (info.chestId, coins, false, true);
        // Saved with both flags already switched, so that a restart finds a reward to give and not
        // one to work out again.
        State.Flush(null);
        return true;
    }

    /// <summary>The coins on the home screen wait until the show has counted them.</summary>
    private static IEnumerator DoGiveChestRewards(PlayerData playerData, long prevCoins, long coinReward, int rank, int score, List<RewardShowCfg> items,
        GiftBoxType chestType, (string? From, string To) change)
    {
        playerData.PauseCoinAnim();
        yield return new RunAfterCurrentCoroutine(_ => playerData.ResumeCoinAnim());
        // The callback sets both: isOver ends the wait below even when no view could be loaded,
        // and isShown tells whether there is one.
        var (isOver, isShown) = (false, false);
        LeaderboardV2EndShowUIController.LoadAndCall(show =>
        {
            (isOver, isShown) = (true, show.Exists());
            show.OrNull()?.Initialize(prevCoins, coinReward, items, chestType, rank, score, change);
        }, true, true);
        while (!isOver)
            yield return null;
        // Holds the coroutine, and with it the paused coin animation, for 2 more seconds after the
        // show has been set up. Without a view it ends at once.
        if (isShown)
            yield return 2f;
    }
}
