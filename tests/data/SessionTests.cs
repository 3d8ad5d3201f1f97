/*
 * Plays whole sessions against a real backend and checks that coins, goods and progress count
 * exactly once when the line, the disk, the process or the backend's store fails. Most tests call
 * Begin for a synced new player with 2500 coins, cause trouble through SessionHost, and let Settle
 * push what is left before they compare the server with the game. Prepare sets up one mishap and
 * returns the condition that tells when it has happened. BreaksOnce and ReplacedOnce stand in for
 * services of the game and fail on their first call.
 */
using System.Net;
using System.Reflection;
using Jorn.V1_1.Networking;
using static Tests.Data.SessionHost;

namespace Tests.Data;

/// <summary>What a player has, from the first start to the last, whatever becomes of the line to the backend.</summary>
public sealed class SessionTests : IDisposable
{
    private static readonly Server.Trouble OutOfReach = Server.Trouble.NoConnection;

    /// <summary>
    /// Null until a test builds its session, since some need their own weather or services from the
    /// first frame on; hence the question mark in Dispose.
    /// </summary>
    private SessionHost? session;

    /// <summary>
    /// Prepare turns these into trouble for the first player post, a faster device or an obstructed
    /// file; the kill and the damaged file also need a step in the test itself.
    /// </summary>
    public enum Mishap
    {
        None,
        RequestIsLost,
        ReplyIsLost,
        KillBeforeTheReply,
        ReplyComesAfterTheNextPost,
        OtherDeviceWasFaster,
        DiskIsFull,
        FileIsDamaged,
    }

    public void Dispose() => session?.Dispose();

    [Fact]
    public void A_new_player_gets_an_account_and_finds_it_at_the_next_start()
    {
        Begin();
        Earn(300);
        Settle();

        // Folder and backend stay, so the second start has to find its account; a new one would
        // make PlayersAtServer 2.
        session!.KillAndRestart();
        session.StepUntil(() => IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the second start leads into a game");

        Assert.Equal((1, 2800, 2800, 1), (session.PlayersAtServer, session.CoinsAtServer, Mine.GetCoins(), Wilds));
    }

    /// <summary>As after a change of the language. The second post waits for the first.</summary>
    [Fact]
    public void A_game_that_begins_anew_while_goods_are_on_their_way_is_in_step_again()
    {
        Begin();
        Earn(300);
        Earn(300);
        // A single frame, so that the game is ended while the coins are not yet settled.
        session!.Step();
        Lorvane.RestartApp();
        // Without this wait the next one could end at once, as the old game is still playing and
        // in step.
        session.StepUntil(static () => !Lorvane.Inst.Exists(), "the old game ends");
        session.StepUntil(static () => IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the new one is in step");
        Settle();

        Assert.Equal((3100, 3100, 2), (session.CoinsAtServer, Mine.GetCoins(), Wilds));
    }

    [Fact]
    public void What_a_player_has_bought_so_far_outlives_a_restart_and_goes_with_him()
    {
        Begin();
        LorvaneAnalyticsV2.savedData.totalAmountTokensPurchased = 500;
        Lorvane.RestartApp();
        session!.StepUntil(static () => !Lorvane.Inst.Exists(), "the old game ends");
        session.StepUntil(static () => IsPlaying, "the new one stands");
        Assert.Equal(500, LorvaneAnalyticsV2.savedData.totalAmountTokensPurchased);

        // A restart keeps the amount, but removing the player's data must take it along, or it
        // would pass to the next player.
        PlayerNetwork.Inst.RemoveLocalData();
        Assert.Equal(0, LorvaneAnalyticsV2.savedData.totalAmountTokensPurchased);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_without_a_backend_can_be_played_and_follows_later(bool isKnown)
    {
        if (isKnown)
        {
            Begin();
            session!.Weather = _ => OutOfReach;
            session.KillAndRestart();
        }
        else
        {
            // Here the line is dead from the first frame, so the game has to begin without an
            // account; in the other case the account exists and only the restart is cut off.
            session = new SessionHost(_ => OutOfReach);
        }
        session.StepUntil(static () => IsPlaying, "a game begins without a backend");
        Assert.True(Mine.GetHighestLevelReached(out _, out _, true));
        Assert.Equal(2500, Mine.GetCoins());
        Earn(300);
        Mine.UpdateLevelProgress(0, 0, true, true, false, true);
        // 300 frames are 30 seconds of game time in which no post gets through; the 300 coins must
        // stay in the balance meanwhile.
        session.Step(300);
        Assert.Equal(2800, Mine.GetCoins());

        session.Weather = null;
        session.StepUntil(static () => ZOZNetworkUtil.Inst.IsSynced && IsSettled, "the backend has what was gathered");

        Assert.Equal((1, 2800, 2800, 1), (session.PlayersAtServer, session.CoinsAtServer, Mine.GetCoins(), Wilds));
        Assert.True(Mine.GetLevelData(0, 0)!.speed);
    }

    [Theory]
    [InlineData(Mishap.None, 2750)]
    [InlineData(Mishap.RequestIsLost, 2750)]
    [InlineData(Mishap.ReplyIsLost, 2750)]
    [InlineData(Mishap.KillBeforeTheReply, 2750)]
    [InlineData(Mishap.ReplyComesAfterTheNextPost, 2750)]
    [InlineData(Mishap.OtherDeviceWasFaster, 2850)]
    [InlineData(Mishap.DiskIsFull, 2750)]
    [InlineData(Mishap.FileIsDamaged, 2750)]
    public void Coins_and_goods_count_once_whatever_happens_on_the_way(Mishap mishap, long coins)
    {
        Begin();
        // Must come before Earn, because the weather has to be in place when the first post
        // leaves.
        var hasMet = Prepare(mishap);
        Earn(300);
        session!.StepUntil(hasMet, "the post has met its fate");
        // Only these two end the game here. The damaged file gets three bytes that are no record,
        // and the next start has to manage with them in the folder.
        if (mishap is Mishap.KillBeforeTheReply or Mishap.FileIsDamaged)
        {
            session.Weather = null;
            if (mishap == Mishap.FileIsDamaged)
                File.WriteAllBytes(session.FileOf(PlayerData.STORABLEROOT_KEY, "_new"), [1, 2, 3]);
            session.KillAndRestart();
            session.StepUntil(static () => ZOZNetworkUtil.Inst.IsSynced, "the next start is in step");
        }
        // A second change makes the game post again after the mishap. 2500 + 300 - 50 is 2750; had
        // the first post been lost it would be 2450, counted twice 3050. The other device adds its
        // own 100.
        Earn(-50);
        Settle();

        Assert.Equal((coins, coins, 2), (session.CoinsAtServer, Mine.GetCoins(), Wilds));
    }

    [Fact]
    public void Who_was_replaced_by_another_device_begins_with_what_the_server_has()
    {
        Begin();
        session!.Weather = _ => OutOfReach;
        // Earned without a line, so the server does not hear of it. Once the game is told that it
        // was replaced, these 300 are dropped and 2500 remain.
        Earn(300);
        session.Step(100);
        session.Weather = null;
        session.KillAndRestart();
        // Wrapped after the restart, which sets up the game anew, and before its first frame, so
        // that the first request already meets the refusal.
        var replaced = new ReplacedOnce(Locator.Inst.GetRequiredService<PlayerNetwork.IGetRequest>());
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService<PlayerNetwork.IGetRequest>(replaced);
        session.StepUntil(static () => IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the game begins all the same");

        Assert.Equal((2, 2500, 2500), (replaced.Requests, session.CoinsAtServer, Mine.GetCoins()));
    }

    [Fact]
    public void A_sync_that_breaks_off_half_way_is_tried_again()
    {
        // Not through Begin, which returns only after a sync and would leave nothing to break.
        session = new SessionHost();
        var configuration = DispatchProxy.Create<INetConfigMgr, BreaksOnce>();
        ((BreaksOnce)(object)configuration).Real = Services.Of<INetConfigMgr>();
        Services.Of<IServiceContainer>().AddService(configuration);
        session.StepUntil(static () => IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the next attempt has brought everything");

        Assert.True(((BreaksOnce)(object)configuration).HasBroken);
    }

    [Fact]
    public void Who_is_replaced_while_playing_can_only_leave()
    {
        Begin();
        Earn(300);
        var filter = (IHalcyraNetworkRequestFilter)MultiDeviceMgr.Filter;
        // The status is OK; the refusal is in the header's value alone, so the filter has to look
        // there.
        var answer = EndpointResponse<string>.Success("", "", [new("x-vexo-lorvaneaccesstoken", MultiDeviceMgr.INVALID_ACCESS_TOKEN)], HttpStatusCode.OK, 0, 0, 0);

        // True means that the filter has dealt with the answer itself, and the callback must not
        // run.
        Assert.True(filter.TryFilterResponse(answer, static _ => Assert.Fail("Nobody is to hear of it")));

        Assert.True(filter.ShouldBlockRequests());
        // The local purse is empty as soon as the filter returns, while the dialog needs further
        // frames.
        Assert.Equal((0, 0), (Mine.GetCoins(), Wilds));
        session!.StepUntil(static () => Locator.Inst.GetRequiredService<IGenericDialogManager>().IsShowingDialog, "the way out is shown");
    }

    [Fact]
    public void A_backend_that_has_lost_its_store_gets_everything_back()
    {
        Begin();
        Earn(300);
        Mine.UpdateLevelProgress(0, 0, true, true, false, true);
        Mine.SavePlayerName("Robinson");
        FlagInventory.Inst.SetString("key", "value", true);
        Settle();
        session!.LoseBackendStore();
        // Switched on before the restart, so that the new start sees it, and off again in finally,
        // so that a failed wait does not leave it on for other tests.
        DeploymentSettings.Inst.hasOwnBackend = true;
        try
        {
            session.KillAndRestart();
            session.StepUntil(static () => ZOZNetworkUtil.Inst.IsSynced, "the backend knows the player again");
            Earn(10);
            Settle();
        }
        finally
        {
            DeploymentSettings.Inst.hasOwnBackend = false;
        }

        // 2500 + 300 before the loss and 10 after it, with one wild from each Earn.
        Assert.Equal((2810, 2810, 2, "Robinson"), (session.CoinsAtServer, Mine.GetCoins(), Wilds, Mine.playerName));
        Assert.Equal("value", FlagInventory.Inst.GetString("key", ""));
        Assert.True(Mine.GetLevelData(0, 0)!.speed);
    }

    [Fact]
    public void A_backend_that_falls_back_takes_nothing_away()
    {
        Begin();
        Earn(100);
        FlagInventory.Inst.SetString("key", "old", true);
        Settle();
        // The copy knows 2600 coins, one wild and the value "old". What follows brings the player
        // to 2850, three wilds and "new", and this must win over the older store.
        var copy = session!.CopyOfBackend();
        Earn(300);
        Earn(-50);
        StoreInventory.Inst.ApplyBoosterDelta("Hook", 4, "test", true);
        FlagInventory.Inst.SetString("key", "new", true);
        Mine.UpdateLevelProgress(0, 0, true, true, false, true);
        Mine.SavePlayerName("Robinson");
        Settle();

        // The second time nothing is left to mend.
        for (var start = 0; start < 2; start++)
        {
            session.RestartWithBackend(copy);
            session.StepUntil(static () => ZOZNetworkUtil.Inst.IsSynced, "the next start is in step");
            Settle();
            Assert.Equal((2850, 2850, 3, "Robinson"), (session.CoinsAtServer, Mine.GetCoins(), Wilds, Mine.playerName));
            Assert.Equal((4, "new"), (StoreInventory.Inst.GetBoosterCount("Hook"), FlagInventory.Inst.GetString("key", "")));
            Assert.True(Mine.GetLevelData(0, 0)!.speed);
        }
    }

    [Fact]
    public void A_language_chosen_while_coins_are_posted_is_there_after_the_restart()
    {
        Begin();
        // Null means that no answer has come yet, which keeps it apart from a refusal.
        bool? isKept = null;
        Earn(10);
        session!.Step();
        Mine.languageSelectionPlayerData.SetCurrentLanguage(Language.German, kept => isKept = kept);
        session.StepUntil(() => isKept != null, "the server has the language");
        session.KillAndRestart();
        session.StepUntil(static () => IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the next start is in step");

        Assert.Equal((true, Language.German), (isKept, Text.Inst.currentLanguage));
    }

    [Fact]
    public void A_machine_that_wakes_up_without_its_line_is_in_step_once_it_has_it()
    {
        Begin();
        // The start-up asks until it is in step, and looks a last time.
        session!.Step(100);
        session.Weather = _ => OutOfReach;
        session.WakeUp();
        // Waiting for the failure first shows that the sync was tried again; otherwise the last
        // wait might be met by the state from before the sleep.
        session.StepUntil(static () => ZOZNetworkUtil.Inst.SyncFailed, "nobody answers");
        session.Weather = null;
        session.StepUntil(static () => ZOZNetworkUtil.Inst.IsSynced, "the game is in step");
    }

    /// <summary>The answer to the coins was made before the server heard of the star.</summary>
    [Fact]
    public void A_star_won_while_coins_are_on_their_way_is_there_after_the_restart()
    {
        Begin();
        var posts = 0;
        // Only the first player post is held for two seconds; the one with the star is not
        // delayed.
        session!.Weather = request => request.Path.EndsWith("player/v1") && posts++ == 0 ? new Server.Trouble { Delay = TimeSpan.FromSeconds(2) } : null;
        Earn(10);
        session.StepUntil(() => posts > 0, "the coins are on their way");
        // Changed while the coins' answer is still out. That answer does not know the star and
        // must not overwrite it when it arrives.
        Mine.clubSeasonalEventMvpPlayerData!.TryIncrementLifetimeMvpCount("season", "club", 1);
        PlayerNetwork.Result? result = null;
        Mine.SaveAndSyncToServer(how => result = how);
        session.StepUntil(() => result != null, "the server has the star");
        session.KillAndRestart();
        session.StepUntil(static () => IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the next start is in step");

        Assert.Equal((PlayerNetwork.Result.SUCCESS, "season"), (result, Mine.clubSeasonalEventMvpPlayerData!.LastEventId));
    }

    private void Begin()
    {
        session = new SessionHost();
        // The listener is added before the first frame. If the user's id were announced before the
        // access token is set, access would differ from the token below.
        var access = "";
        // Who hears of a new player may speak for him at once.
        Mine.NotifyOnUserId += _ => access = Mine.lorvaneAccessToken;
        session.StepUntil(static () => IsPlaying && ZOZNetworkUtil.Inst.IsSynced, "the first game begins");
        Assert.Equal(Mine.lorvaneAccessToken, access);
        Settle();
        // The starting point for the sums in the tests: one account, 2500 coins on both sides.
        Assert.Equal((1, 2500, 2500), (session.PlayersAtServer, session.CoinsAtServer, Mine.GetCoins()));
    }

    /// <summary>Later posts bring what an earlier one left.</summary>
    private void Settle() => session!.StepUntil(() =>
    {
        // Asks again only in frames divisible by 100, about every 10 seconds of game time, which
        // leaves posts under way time to be answered and still gives a failed one another try.
        if (!IsSettled && Clock.Frame % 100 == 0)
        {
            Mine.SaveAndSyncToServer();
            StoreInventory.Inst.Flush(null);
        }
        return IsSettled;
    }, "everything is settled");

    /// <summary>Returns how to tell that it has happened.</summary>
    private Func<bool> Prepare(Mishap mishap)
    {
        // Shared by the weather and the returned condition, so the condition sees when the first
        // post has left.
        var posts = 0;
        var fate = mishap switch
        {
            Mishap.RequestIsLost => OutOfReach,
            Mishap.ReplyIsLost => Server.Trouble.LostReply,
            Mishap.KillBeforeTheReply => new Server.Trouble { Delay = TimeSpan.FromMinutes(1) },
            Mishap.ReplyComesAfterTheNextPost => new Server.Trouble { Delay = TimeSpan.FromSeconds(2) },
            _ => null,
        };
        // Requests with other paths stop at the first test and do not raise the count, so the fate
        // falls on the first player post and later ones pass.
        session!.Weather = request => request.Path.EndsWith("player/v1") && posts++ == 0 ? fate : null;
        // Done before the game posts, so the server's version is already ahead of the one the game
        // knows.
        if (mishap == Mishap.OtherDeviceWasFaster)
            session.EarnElsewhere(100);
        if (mishap != Mishap.DiskIsFull)
            return () => posts > 0;
        // Where a folder stands, no file can be made.
        var place = session.FileOf(PlayerData.STORABLEROOT_KEY, "_temp");
        // CreateDirectory throws an IOException while a file of that name exists, so it is tried
        // once a frame until the place is free.
        session.StepUntil(() => TryObstruct(place), "nothing is being written");
        return () =>
        {
            // Looks for the log entry and not for a post, because coins that could not be written
            // must not be sent; the server still has 2500. Removing the folder lets writing work
            // again. StepUntil stops at the first true, so this happens once.
            if (!session.Entries.Any(static entry => entry.Contains("its coins stay here")))
                return false;
            Assert.Equal(2500, session.CoinsAtServer);
            Directory.Delete(place);
            return true;
        };
    }

    /// <summary>Somebody may begin to write there in the same moment.</summary>
    private static bool TryObstruct(string place)
    {
        try
        {
            return Directory.CreateDirectory(place).Exists;
        }
        catch (IOException)
        {
            return false;
        }
    }

    /// <summary>
    /// DispatchProxy.Create derives a class from this one at run time, so it cannot be sealed or
    /// take constructor arguments, and Real is set afterwards.
    /// </summary>
    public class BreaksOnce : DispatchProxy
    {
        public INetConfigMgr Real { get; set; } = null!;

        public bool HasBroken { get; private set; }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // Calls go on to the real service, except the first
            // ConditionallyRefreshIfUserIDChanged. DoNotWrapExceptions lets the service's own
            // exceptions through as they are, not inside a TargetInvocationException.
            if (HasBroken || method!.Name != nameof(INetConfigMgr.ConditionallyRefreshIfUserIDChanged))
                return method!.Invoke(Real, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            // Set before the throw, so that the next attempt gets through.
            HasBroken = true;
            throw new InvalidOperationException("broken");
        }
    }

    private sealed class ReplacedOnce(PlayerNetwork.IGetRequest real) : PlayerNetwork.IGetRequest
    {
        public int Requests { get; private set; }

        /// <summary>
        /// The first request is refused without asking the real service; later ones are passed on.
        /// A count of 2 therefore means one refusal and one real answer.
        /// </summary>
        public Task<PlayerNetwork.GetRequest.Result> Get(string? hashedUUID, string? legacyFacebookId) => ++Requests == 1
            ? Task.FromResult(new PlayerNetwork.GetRequest.Result(PlayerNetwork.GetRequest.EStatus.INVALID_ACCESS_TOKEN))
            : real.Get(hashedUUID, legacyFacebookId);
    }
}
