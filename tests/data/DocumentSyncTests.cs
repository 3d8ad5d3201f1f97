/*
 * Checks that the player's documents, such as goods, flags and timers, stay exact across lost
 * requests, lost replies, kills and restarts. The usual course is to change a document, settle,
 * wipe the local copy, fetch again and compare, so that the final value must have come from the
 * server. DataHost supplies the line and the clock; replies arrive while it steps. Since a restart
 * replaces the host, the tests fetch documents through Inst again instead of keeping a reference
 * across it.
 */
using System.Reflection;
using Tests.Framework;

namespace Tests.Data;

public sealed class DocumentSyncTests : IDisposable
{
    private readonly DataHost game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Goods won and spent while requests and replies get lost and the program is killed: in the end the count is exact.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Goods_survive_lost_posts_lost_replies_and_kills(int seed)
    {
        // A fixed seed repeats the same run, so a failing round can be replayed.
        var random = new Random(seed);
        var (wilds, hooks) = (0, 0);
        for (var round = 0; round < 25; round++)
        {
            var goods = StoreInventory.Inst;
            var (won, hook) = (random.Next(1, 9), random.Next(2));
            goods.ApplyWildDelta(won, "test", false);
            goods.ApplyBoosterDelta("Hook", hook, "test", false);
            (wilds, hooks) = (wilds + won, hooks + hook);
            // Settled before the trouble is set: the goods are on disk by then, and the trouble is
            // kept for the flush below.
            game.Settle();
            game.Trouble = (Trouble)random.Next(4);
            // Noted now, because sending sets Trouble back to None.
            var isKilled = game.Trouble == Trouble.KilledBeforeReply;
            goods.Flush();
            game.StepUntilSent();
            if (isKilled)
                game.KillAndRestart();
            else
                game.Settle();
            // Whatever the server heard in this round, the local count must already be right, also
            // when it was just loaded from disk.
            Assert.Equal((wilds, hooks), (StoreInventory.Inst.wildCount.Data, StoreInventory.Inst.GetBoosterCount("Hook")));
        }
        // As the next start does: fetch all, then post what was left behind.
        game.Trouble = Trouble.None;
        // Recovery waits for the fetch to end, so the leftover changes are posted against what the
        // server holds by now.
        LorvaneSyncNamespaces.SyncAll(static (_, _) => SyncDataRecovery.Inst.RecoverLocalChange());
        game.Settle();
        game.Settle();
        // Wiping the local goods first leaves the server as the source of the final count. A post
        // counted twice or not at all shows up here.
        StoreInventory.Inst.ClearData();
        LorvaneSyncNamespaces.SyncName(StoreInventory.Inst, null);
        game.Settle();
        Assert.Equal((wilds, hooks), (StoreInventory.Inst.wildCount.Data, StoreInventory.Inst.GetBoosterCount("Hook")));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Who_waits_for_goods_hears_that_they_did_not_come_unless_another_plays_now(bool isReplaced, int alerts)
    {
        var dialogs = DispatchProxy.Create<IGenericDialogManager, PlatformGuardTests.Dialogs>();
        var services = Locator.Inst.GetRequiredService<IServiceContainer>();
        services.AddService(dialogs);
        services.AddService(DataAsset.Create<Text>());
        game.Trouble = Trouble.RequestLost;
        bool? isThere = null;
        StoreInventory.Inst.SyncInventoryAndHandleErrorDialog("test", success => isThere = success);
        // The reset comes while the request is still on its way. The waiting caller must hear
        // false all the same, but the player who plays now gets no alert.
        if (isReplaced)
            SyncDataNetwork.Inst.Reset();
        game.Settle();
        Assert.Equal((false, alerts), (isThere, ((PlatformGuardTests.Dialogs)(object)dialogs).Alerts));
    }

    /// <summary>Many posts on their way at once, through a line that cuts every third request or reply: each step still counts once.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Goods_count_once_while_posts_cross_each_other(int seed)
    {
        var random = new Random(seed);
        var won = new int[2];
        // One request in three is cut, its number 1 or 2 meaning a lost request or a lost reply.
        // Delays run from 0.1 to 1.1 seconds, so a later reply can overtake an earlier one.
        game.Weather = () => ((Trouble)(random.Next(3) == 0 ? random.Next(1, 3) : 0), random.Next(1, 12) / 10f);
        for (var round = 0; round < 250; round++)
        {
            for (var one = 0; one < 2; one++)
                if (random.Next(3) > 0)
                {
                    Chest(one).shells.ApplyDelta(1);
                    won[one]++;
                }
            if (random.Next(2) == 0)
                Chest(0).QueueFlush();
            // Sent without waiting for earlier posts, so several for the same chest can be under
            // way together.
            Chest(random.Next(2)).Flush();
            // From 0 to 7 frames pass, so some rounds send again before anything has moved.
            for (var frames = random.Next(8); frames > 0; frames--)
            {
                game.Step();
                // The line is slower than the disk.
                GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();
            }
        }
        game.Weather = null;
        game.Settle();
        // As the next start does.
        SyncDataNetwork.Inst.Get([Chest(0), Chest(1)], null, static (_, _) => Array.ForEach([Chest(0), Chest(1)], static one => one.Flush()));
        game.Settle();
        game.Settle();
        // Compares the last value known from the server, not the local one, which would look right
        // even if the server had counted a step twice.
        Assert.Equal((won[0], won[1]), (Chest(0).shells.lastServerValue, Chest(1).shells.lastServerValue));

        static ShellChest Chest(int number) => number == 0 ? LeftChest.Inst : RightChest.Inst;
    }

    [Fact]
    public void Flags_values_and_records_come_back_from_the_server()
    {
        var flags = FlagInventory.Inst;
        flags.SetInt("level", 7, false);
        flags.SetString("name", "Zoé", false);
        flags.EnableBoolData("seen", false);
        flags.RecordDailyAnalytics("a,,b", false, 2, false);
        flags.World2Unlock = true;
        TimerSyncData.Inst.freePlayTimer.AddMinute(30, true);
        // Keeps the identity of this run, to show later that the same run came back and not a new
        // one of equal length.
        var run = TimerSyncData.Inst.freePlayTimer.guid.Data;
        TimerSyncData.Inst.Flush();
        game.Settle();
        LorvaneSyncNamespaces.ClearAll();
        // Proves that the local copy is really empty; otherwise the checks after the fetch would
        // show nothing.
        Assert.False(flags.IsTrackUnlocked(4) || TimerSyncData.Inst.HasFreeplayTimedReward());

        // Starts as a text, so finding null later proves both that the callback ran and that it
        // brought no error.
        string? failure = "never";
        LorvaneSyncNamespaces.SyncAll((_, error) => failure = error);
        game.Settle();
        Assert.Null(failure);
        Assert.Equal((7, "Zoé", true, true), (flags.GetInt("level", 0), flags.GetString("name", ""), flags.GetMergedBoolean("seen"), flags.IsTrackUnlocked(4)));
        // The empty name between the commas does not disturb "b": its two events are counted, the
        // latest on day 0.
        Assert.Equal((2, 0), (flags.GetTotalNumEvents("b", 0, 7), flags.GetMostRecentDayWithEvent("b")));
        Assert.Equal(run, TimerSyncData.Inst.freePlayTimer.guid.Data);
        // The clock has not moved since the timer began, so the full 30 minutes must be left.
        Assert.Equal(30, TimerSyncData.Inst.freePlayTimer.TimeRemaining.TotalMinutes);
    }

    [Fact]
    public void A_running_timer_is_extended_or_left_alone()
    {
        var timers = TimerSyncData.Inst;
        var timer = timers.redStarBoosterTimer;
        (string? Run, double Minutes) Add(bool toRunning)
        {
            timers.AddTime(30, timer, toRunning);
            return (timer.guid.Data, timer.TimeRemaining.TotalMinutes);
        }
        var (run, _) = Add(true);
        // The first call adds 30 minutes to the running 30; the second, with toRunning false,
        // changes nothing. Both keep the same run.
        Assert.Equal([(run, 60), (run, 60)], [Add(true), Add(false)]);

        // Exactly at its end it still counts.
        game.Clock.Now += TimeSpan.FromHours(1);
        // The 60 minutes are used up to the tick; a single tick more ends the timer.
        Assert.False(timer.IsExpired);
        game.Clock.Now += TimeSpan.FromTicks(1);
        // The old run is over, so this starts a new one with its own identity and 30 minutes, not
        // 30 on top of something.
        var next = Add(true);
        Assert.Equal(30, next.Minutes);
        Assert.NotEqual(run, next.Run);
    }

    /// <summary>Whichever of the two clocks was wrong.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_timer_runs_as_long_as_it_should_when_the_clock_jumps(int years)
    {
        var timer = TimerSyncData.Inst.freePlayTimer;
        timer.AddMinute(30, true);
        game.Clock.Now += TimeSpan.FromMinutes(10);
        // Back by a year with 20 minutes left. The remaining time must not grow to a year: it is
        // held at the timer's full 30 minutes.
        game.Clock.Now = game.Clock.Now.AddYears(-1);
        Assert.Equal(30, timer.TimeRemaining.TotalMinutes);
        // With 1 the clock returns to where it was, so the 20 minutes from before count again;
        // with -1 it stays in the earlier year and the 30 run on from there.
        if (years > 0)
            game.Clock.Now = game.Clock.Now.AddYears(1);
        game.Clock.Now += TimeSpan.FromMinutes(10);
        // Ten minutes later 20 has become 10, or 30 has become 20.
        Assert.Equal(years > 0 ? 10 : 20, timer.TimeRemaining.TotalMinutes);
        // Longer than what is left in either case.
        game.Clock.Now += TimeSpan.FromMinutes(21);
        Assert.True(timer.IsExpired);
    }

    [Fact]
    public void Documents_survive_a_restart_and_keep_saving_what_the_server_added()
    {
        StoreInventory.Inst.ApplyBoosterDelta("Hook", 1, "test", true);
        game.Settle();
        StoreInventory.Inst.ClearData();
        LorvaneSyncNamespaces.SyncName(StoreInventory.Inst, null);
        game.Settle();
        // Added on top of the 1 that came from the server. After the restart the disk must hold
        // the sum, 1 + 4 = 5, not just the local part.
        StoreInventory.Inst.ApplyBoosterDelta("Hook", 4, "test", false);
        game.Settle();
        game.KillAndRestart();
        Assert.Equal(5, StoreInventory.Inst.GetBoosterCount("Hook"));
        // A pass that was not set reads as -1, also after loading.
        Assert.Equal(-1, StoreInventory.Inst.GetVIPPassesCount("gold"));
    }

    [Fact]
    public void A_replaced_value_reaches_the_server_even_if_it_says_nothing()
    {
        var flags = FlagInventory.Inst;
        flags.SetInt("lantern", 7, true);
        game.Settle();
        // False looks like a value that is not there. If it were left out of the post, the server
        // would keep the 7 and the next fetch would bring it back.
        flags.SetBool("lantern", false, true);
        game.Settle();
        LorvaneSyncNamespaces.ClearAll();
        LorvaneSyncNamespaces.SyncAll(static (_, _) => { });
        game.Settle();
        // The fallback of GetBool is true, so getting false shows that the value was stored and
        // not merely absent.
        Assert.Equal((0, false), (flags.GetInt("lantern", 0), flags.GetBool("lantern", true)));
    }

    [Fact]
    public void A_boost_that_ends_during_a_fetch_does_not_come_back_with_it()
    {
        var quests = QuestNamespace.Inst;
        quests.SetBoostState("slot", true, 2);
        game.Settle();
        LorvaneSyncNamespaces.SyncAll(static (_, _) => { });
        // The fetch has not been answered yet. Its reply may still carry the boost, and must not
        // overwrite this newer change.
        quests.SetBoostState("slot", false, 1);
        game.Settle();
        Assert.Equal((false, 1), (quests.IsBoosted("slot"), quests.BoostedMultiplier("slot")));
    }

    [Fact]
    public void The_list_keeps_its_order_and_passes_over_what_is_missing()
    {
        var names = LorvaneSyncNamespaces.GetAllNamespaces().ConvertAll(static document => document.Namespace);
        string[] expected = ["AnalyticsNamespace", "ChestNamespace", "FlagInventory", "FreeCoinTimerSyncData", "QuestNamespace", "StoreInventory", "TimerSyncData"];
        // Filtering by the expected names leaves other documents, such as the chests below, out of
        // the comparison. One of the seven missing or out of place still fails.
        Assert.Equal(expected, names.Where(expected.Contains));
    }
}

/// <summary>
/// Gives the crossing-posts test two documents of the same shape, so a step credited to the wrong
/// one shows up.
/// </summary>
public abstract class ShellChest : SyncDataPlayerNamespace
{
    public SyncIntData shells = new();
}

public sealed class LeftChest : ShellChest
{
    /// <summary>
    /// Declared in each chest and not in ShellChest, where both would share one static field and so
    /// one document.
    /// </summary>
    private static LeftChest? inst;

    public static LeftChest Inst => Loaded(ref inst);
}

public sealed class RightChest : ShellChest
{
    private static RightChest? inst;

    public static RightChest Inst => Loaded(ref inst);
}
