/*
 * Plays changes of account and opened links through the game's own screens: a RoadPlayer starts
 * the game on a temporary folder and clicks, and the tests compare coins, levels and stored
 * records before and after. LogIn, Agree, MoveIn and TakeTurn come from Household. TakePrize
 * serves the club test, while Marks, MarkFor, Marked and Stored serve the test that plants values
 * in records and looks for them afterwards. The folder is what one start hands to the next, so a
 * second player opened on it finds the same device. The start link, the weather and the event
 * handlers are static and outlast a player.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using static Tests.Road.Household;

namespace Tests.Road;

/// <summary>Two people at one computer, and links that bring a player something.</summary>
public sealed class AccountRoadTests : IDisposable
{
    private const int Level = 30;

    /// <summary>In the club's home.</summary>
    private const string Prize = "board/shown/notes/club-row(Clone)/button";

    /// <summary>Parts of the names under which the device, the program and the packages beside it keep something.</summary>
    private static readonly string[] DeviceNotes =
    [
        "_message", "AdId", "evice", "DEVICE_INFO", "Brontal", "ZB.", "Mirandel", "SparePhone", "CACHED_NET_CONFIG", "LiveOps3", "SPLASH_SCREEN", "linkedIdentifiers", "cdi_", "cids_",
        "club_ab_analytics", "com.vexogames", "firebaseservice", "syncdata-id", "push_opt_in", "mute",
    ];

    /// <summary>What belongs to the device, or tells players apart itself.</summary>
    private static readonly Type[] KeptRecords =
    [
        typeof(PlayerAnalytics), typeof(FTUESavedData), typeof(FTUESavedDataV2), typeof(ClaimBook), typeof(ClubPerkRecovery),
        // Emptied by whoever holds them.
        typeof(PlayerData), typeof(SavedData), typeof(CrashRecovery), typeof(PaidEntry),
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-accounts").FullName;

    public void Dispose()
    {
        // The start link is static, so without this the next test's game would open it too.
        Application.StartLink = "";
        TestFolder.Remove(folder);
    }

    [Fact]
    public void Each_comes_back_to_the_own_save_and_nobody_reads_what_opens_it()
    {
        // Begins with the two passphrases; NoteSecrets adds what the game itself holds. The set is
        // searched for in the log and in the files once the game is closed.
        HashSet<string> secrets = ["six shells", "other shells"];
        List<string> log = [];
        Action<LogEntry> listen = entry => log.Add($"{entry.Message} {entry.StackTrace}");
        Log.Written += listen;
        using (var player = RoadPlayer.AtLevel(Level, folder, 3))
        {
            LogIn(player, "Marlu", "six shells", "new");
            player.Click("buttons/ok");
            // Coins, tutorial state and event score are moved away from a beginner's values, so
            // that a save carried over to Runa by mistake would show in the comparison below.
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(77, true, false, false);
            var coins = RoadPlayer.Coins;
            LorvaneFtueSequenceController.Inst!.tutorialState = LorvaneFtueType.NoTutorial;
            Services.Of<ILocalSeasonalEventDataManager>().SetScore(500, "summer");
            NoteSecrets(secrets);

            // Who closes the dialog before it has answered stays who he is, and may try again.
            RoadPlayer.OnTheWay = static _ => new Server.Trouble { Delay = TimeSpan.FromSeconds(1.5) };
            LogIn(player, "Runa", "other shells", "new");
            player.Click("panel/window/close");
            player.Step(240);
            Assert.Null(player.Find("buttons/yes"));
            RoadPlayer.OnTheWay = null;
            LogIn(player, "Runa", "other shells", "new");
            Agree(player);
            player.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
            // A beginner's state: the onboarding track, level 0 and 2500 coins, although Marlu had
            // level 30 and 77 coins more on the same device a moment ago.
            Assert.Equal((PlayfieldDataDB.ONBOARDING_TRACK_ID, 0, 2500), (Lorvane.trackId, Lorvane.Inst!.GetUnlockedLevel(0), RoadPlayer.Coins));
            Assert.Equal(0, Services.Of<ILocalSeasonalEventDataManager>().GetScore("summer"));

            // The name in small letters must still find Marlu's account. The passphrase with a "z"
            // must not, so the dialog is closed and tried again with the right one.
            LogIn(player, "marlu", "six shellz", "go");
            player.Click("panel/window/close");
            player.Step(60);
            LogIn(player, "marlu", "six shells", "go");
            Agree(player);
            player.StepUntil("Marlu is back", static () => RoadPlayer.IsOnMap);
            // The first round's values stay in the set, so the search covers what opened the save
            // on both of Marlu's visits.
            NoteSecrets(secrets);
            Assert.Equal((Level, coins), (Lorvane.Inst!.GetUnlockedLevel(0), RoadPlayer.Coins));
            player.ChooseLevel();
            player.BeginLevel();
            player.AssertContent();
        }
        Log.Written -= listen;
        // Two passphrases are there from the start, so more than 4 means that NoteSecrets found at
        // least three further, different values. Without this check the search below could succeed
        // merely because there was little to look for.
        Assert.True(secrets.Count > 4);
        Assert.DoesNotContain(log, told => secrets.Any(told.Contains));
        // While the game runs, its files come and go. The backend's own keys lie in a file that nobody else may open.
        var files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(static file => Path.GetFileName(file) != "keys.json");
        Assert.DoesNotContain(files, file => IsReadable(file, secrets));
    }

    /// <summary>The new login counts, whatever becomes of the program before it restarts.</summary>
    [Theory]
    [InlineData("quits")]
    [InlineData("crashes")]
    [InlineData("looks elsewhere")]
    public void Who_has_signed_in_stays_so(string andThen)
    {
        RoadPlayer.Reach(Level, folder, 3);
        string runa;
        using (var player = RoadPlayer.Return(folder))
        {
            LogIn(player, "Marlu", "six shells", "new");
            player.Click("buttons/ok");
            LogIn(player, "Runa", "other shells", "new");
            player.Click("buttons/yes");
            player.StepUntil("he reads that the game restarts", () => player.Find("buttons/ok") != null);
            // Read while the notice of the restart still stands, so this is the login as it was
            // before any of the three endings.
            runa = Services.Of<IAuthenticationService>().HashedUUID;
            // "quits" has no branch of its own: the player is simply disposed of with the notice
            // open. "crashes" calls Crash before that. "looks elsewhere" synchronises and lets 300
            // frames pass before the restart is confirmed, so that something else gets a chance to
            // disturb the new login.
            if (andThen == "looks elsewhere")
            {
                ZOZNetworkUtil.Inst.Sync();
                player.Step(300);
                player.Click("buttons/ok");
                player.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
            }
            else if (andThen == "crashes")
                player.Crash();
        }
        using var next = new RoadPlayer(folder, 3);
        next.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
        var accounts = Services.Of<IAuthenticationService>();
        // The same hash as before the ending, one linked identifier, and level 0 although the
        // device had come to level 30 as Marlu.
        Assert.Equal((runa, 1, 0), (accounts.HashedUUID, accounts.LinkedIdentifiers.Count, Lorvane.Inst!.GetUnlockedLevel(0)));
        next.AssertContent();
    }

    [Fact]
    public void Who_comes_next_finds_nothing_of_the_one_before()
    {
        // The way through club, animals and a played level lets many parts of the game write
        // something of Marlu's before Runa comes.
        RoadPlayer.Reach(60, folder, 3);
        using var player = RoadPlayer.Return(folder);
        ClubMember.Join(player);
        Keeper.Settle(player, 1);
        player.Click(Keeper.Door);
        player.StepUntil("he is with the animals", () => player.Find("hud/close") != null && Keeper.IsInSanctuary);
        player.Click("hud/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.ChooseLevel();
        player.BeginLevel();
        player.PlayLevel();
        player.ComeHome();
        LogIn(player, "Marlu", "six shells", "new");
        player.Click("buttons/ok");
        // Kept now, because after the restart the game knows only Runa's id, and the preferences
        // below are sorted by both.
        var his = PlayerData.GetPlayerData().userId!;
        Services.Of<ILNManager>().SendNotification(1, "reminder_free_coins_title", "reminder_free_coins_1", CurrentTime.NowUTC());
        LogIn(player, "Runa", "other shells", "new");
        player.Click("buttons/yes");
        player.Step(60);
        // Found by reflection, so a new kind of record is tested without being named here. If it
        // may outlive a change of player, it has to be added to KeptRecords. Abstract types can't
        // be created, and SyncDataNamespace types are left out.
        var records = typeof(PlayerData).Assembly.GetTypes().Where(static type => type.IsAssignableTo(typeof(IStorableRoot)) && !type.IsAbstract
            && !type.IsAssignableTo(typeof(SyncDataNamespace)) && !KeptRecords.Contains(type)).ToArray();
        // Planted after Runa has been agreed to and before the restart is confirmed, the latest
        // moment at which Marlu's game can still write. An int field then holds 7654321; if it
        // still does once Runa has begun, her game has inherited the record and the test fails.
        foreach (var record in records)
            GamePrefs.Inst.Save(Marked(record), true);
        player.Click("buttons/ok");
        player.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
        Assert.NotEqual(his, PlayerData.GetPlayerData().userId);
        Assert.DoesNotContain(records, static record => Marks(record).Any(mark => Equals(mark.GetValue(Stored(record)), MarkFor(mark))));
        // Writes the preferences out, since the check reads the file. Each key must begin with one
        // of the two user ids and a slash, or contain one of DeviceNotes: "mute" passes as the
        // device's, while a key with neither is a stray.
        Preferences.Save();
        // Whoever writes more of them needs IOwnPrefsService, or belongs to the device.
        var strays = JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "preferences.json")))!.AsObject().Select(static note => note.Key)
            .Where(note => !note.StartsWith($"{his}/") && !note.StartsWith($"{PlayerData.GetPlayerData().userId}/") && !DeviceNotes.Any(note.Contains)).ToArray();
        // The message lists the stray keys one to a line, so a failure tells at once which
        // preference needs an owner.
        Assert.True(strays.Length == 0, string.Join('\n', strays));
    }

    /// <summary>Whoever looks first puts it away for the whole club.</summary>
    [Fact]
    public void Two_of_one_club_each_get_the_prize_of_its_quest()
    {
        // The one clock goes through all starts, so moving it ahead moves the game's days.
        var clock = new Watch(2027, 1, 7);
        var (club, collected) = ((string?)null, new Dictionary<string, string?>());
        foreach (var name in new[] { "Marlu", "Runa" })
        {
            // The first call gets null, and what it returns is given to the second, which puts
            // Runa into Marlu's club.
            club = MoveIn(folder, clock, name, 60, club);
            using (RoadPlayer.Return(folder, clock))
                collected[PlayerData.GetPlayerData().userId!] = null;
        }
        // A null value means that this player has no prize yet. Each round is a new start 22 hours
        // later, and the loop ends when both have a quest's id.
        for (var day = 0; collected.Values.Contains(null); day++, clock.Ahead += TimeSpan.FromHours(22))
        {
            // Seven starts, day 0 to 6, are the limit; without it a quest that never completes
            // would keep the loop going for ever.
            Assert.True(day < 7, "No quest is ever done");
            using var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true };
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            // Whoever is signed in goes first, which saves one change of account. OrderBy reads
            // the user id once, as the loop begins, so TakeTurn can't change the order halfway.
            // Pairing names with ids relies on the keys coming back in the order in which they
            // were added.
            foreach (var (name, id) in new[] { "Marlu", "Runa" }.Zip(collected.Keys.ToArray()).OrderBy(static one => one.Second == PlayerData.GetPlayerData().userId ? 0 : 1))
            {
                player.ComeHome();
                if (PlayerData.GetPlayerData().userId != id)
                    TakeTurn(player, name, id);
                if (TakePrize(player) is { } quest)
                    collected[id] = quest;
            }
            // Checked after every start, so both must get the prize on the same day and from the
            // same quest. Two nulls count as one value and pass; one id beside one null makes two
            // values and fails, as do two different ids.
            Assert.Single(collected.Values.Distinct());
        }
    }

    /// <summary>Leaving would lose what the backend doesn't take. Without a name on this device, the same passphrase leads back.</summary>
    [Fact]
    public void Nobody_leaves_what_is_not_saved_and_whoever_signs_out_can_come_back()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        LogIn(player, "Marlu", "six shells", "new");
        player.Click("buttons/ok");
        player.Step(60);
        // Only the posts that save the player are lost. The login itself still gets through, so
        // the game has to notice for itself that the save never arrived.
        RoadPlayer.OnTheWay = static request => request.Method == "POST" && (request.Path.EndsWith("player/v1", StringComparison.Ordinal)
            || request.Path.Contains("syncdatastore", StringComparison.Ordinal)) ? Server.Trouble.NoConnection : null;
        // Changed after the connection for saves is gone, so these coins and wilds exist on this
        // device alone.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(777, true, false, false);
        StoreInventory.Inst.ApplyWildDelta(5, "test", true);
        var (coins, wilds) = (RoadPlayer.Coins, StoreInventory.Inst.wildCount.Data);
        LogIn(player, "Runa", "other shells", "new");
        player.Click("buttons/yes");
        player.StepUntil("he reads why he stays", () => player.Find("buttons/ok") != null);
        player.Click("buttons/ok");
        player.Step(60);
        // Runa's login was agreed to, yet he is still Marlu with everything he had, the unsaved
        // part included.
        Assert.Equal((coins, wilds, "Marlu"), (RoadPlayer.Coins, StoreInventory.Inst.wildCount.Data, Services.Of<IBrontalService>().Name));
        // Saves get through again before he signs out.
        RoadPlayer.OnTheWay = null;

        player.Click("content/out");
        Assert.False(Services.Of<IBrontalService>().IsLoggedIn);
        Assert.Null(player.Find("content/out"));
        (Sole<AccountLoginDialogView>.Inst!.nameField!.Text, Sole<AccountLoginDialogView>.Inst.passphraseField!.Text) = ("Marlu", "six shells");
        // No question has to be agreed to this time, and the coins are those from before he signed
        // out.
        player.Click("content/go");
        player.StepUntil("he is known again", static () => Services.Of<IBrontalService>().IsLoggedIn);
        Assert.Equal(coins, RoadPlayer.Coins);
    }

    [Fact]
    public void A_guest_is_asked_twice_before_leaving_a_save_without_a_name()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        LogIn(player, "Marlu", "six shells", "new");
        player.Click("buttons/ok");
        // Somebody else's islands, which have no name yet.
        LogIn(player, "Runa", "other shells", "new");
        Agree(player);
        player.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
        var accounts = Services.Of<IAuthenticationService>();
        var known = accounts.HashedUUID;
        // Turns Runa into a guest: the reset takes the login away, and the hash read before it is
        // put back, so her save stays in use with no name attached.
        accounts.ResetWithoutRestart();
        accounts.CachePlayerHashedUUID(known, false);

        LogIn(player, "Marlu", "six shells", "go");
        // A refusal leaves the account dialog open with no question over it; the back button then
        // closes the dialog.
        player.Click("buttons/no");
        player.Step(60);
        Assert.Null(player.Find("buttons/yes"));
        player.PressBack();
        player.Step(60);
        Assert.True(player.Find("panel/window/close") == null && player.Find("buttons/yes") == null);
        LogIn(player, "Marlu", "six shells", "go");
        // The first of the two questions is answered here and the second in Agree. Only then does
        // Marlu's save come.
        player.Click("buttons/yes");
        player.Step(60);
        Agree(player);
        player.StepUntil("Marlu is back", static () => RoadPlayer.IsOnMap);
    }

    [Fact]
    public void A_quest_link_fills_the_place_for_its_quest()
    {
        RoadPlayer.Reach(Level, folder, 3);
        // Has to be set before the player is made, because the game takes the link from its start.
        Application.StartLink = "lorvane://open?cid=quest-beach";
        using var player = new RoadPlayer(folder, 3);
        player.Click("buttons/yes");
        player.StepUntil("the quest has begun", static () => GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DEEPLINK)?.CurrentGoalId == "quest-beach");
        player.AssertContent();
    }

    [Fact]
    public void A_gift_comes_once_by_its_link()
    {
        RoadPlayer.Reach(Level, folder, 3);
        Application.StartLink = "lorvane://open?cid=gift-beach&from=mail";
        // The number is what the link must bring at each start. The same link is still set the
        // second time, and it is answered with a dialog again, but it adds 0 coins instead of 500.
        foreach (var gift in (int[])[500, 0])
        {
            using var player = new RoadPlayer(folder, 3);
            player.StepUntil("the gift is offered", () => player.Find("buttons/ok") != null);
            // Read while the offer is open and nothing has been taken, so the difference is the
            // gift alone.
            var coins = RoadPlayer.Coins;
            player.Click("buttons/ok");
            player.Step(180);
            player.Click("buttons/ok");
            player.ExpectCoins(coins + gift);
        }
    }

    /// <summary>The second start hands its link to the first, which still loads.</summary>
    [Fact]
    public void A_link_that_comes_while_the_game_starts_is_opened()
    {
        RoadPlayer.Reach(Level, folder, 3);
        using var player = new RoadPlayer(folder, 3);
        // No frame is stepped between the start and the link.
        Application.OpenLink("lorvane://open?cid=gift-beach");
        player.StepUntil("the gift is offered", () => player.Find("buttons/ok") != null);
    }

    [Fact]
    public void A_gift_that_got_stuck_comes_when_its_link_is_opened_again()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        var coins = RoadPlayer.Coins;
        // One answer to a claim gets lost on its way back, so backend and game disagree about
        // whether the gift was given.
        RoadPlayer.LoseAnAnswer("reward/claim");
        for (var visit = 0; visit < 2; visit++)
        {
            Application.OpenLink("lorvane://open?cid=gift-beach");
            player.Step(10);
            // Somebody impatient is offered it once all the same.
            Application.OpenLink("lorvane://open?cid=gift-beach");
            player.Step(60);
            player.Click("buttons/ok");
            player.Step(180);
            player.Click("buttons/ok");
            player.Step(180);
            // Two taps on "ok" must be enough on each visit. A third dialog would mean that the
            // link opened twice had been queued as two offers.
            Assert.Null(player.Find("buttons/ok"));
        }
        // Counted from before the first visit: both visits together bring 500, neither 0 nor 1000.
        player.ExpectCoins(coins + 500);
    }

    /// <summary>
    /// The second value says whether a dialog with "ok" must appear. The game's own links are
    /// answered even when their cid brings nothing; addresses of another kind are passed over in
    /// silence.
    /// </summary>
    [Theory]
    [InlineData("lorvane://open?cid=nothing-like-it", true)]
    [InlineData("lorvane://open?cid=<script>DeepLink.Inst.Dispose()</script>", true)]
    [InlineData("lorvane://open?cid=gift-refill", true)]
    [InlineData("https://elsewhere.example/?gift=1", false)]
    [InlineData("not a link : at all", false)]
    public void Other_links_bring_nothing(string link, bool isAnswered)
    {
        RoadPlayer.Reach(Level, folder, 3);
        Application.StartLink = link;
        using var player = RoadPlayer.Return(folder);
        var (frames, answers) = (0, 0);
        // Ends at the first button seen, or at the 601st look without one. Silence can only be
        // shown by waiting, and the limit keeps that from being a failed StepUntil.
        player.StepUntil("he has looked around", () => (answers += player.Find("buttons/ok") != null ? 1 : 0) > 0 || ++frames > 600);
        Assert.Equal(isAnswered, answers > 0);
    }

    /// <summary>From the board in the club's home, or else he helps.</summary>
    private static string? TakePrize(RoadPlayer player)
    {
        var isSynced = false;
        CQV2Manager.Inst.SyncClubQuest((_, _) => isSynced = true);
        player.StepUntil("the quest is known", () => isSynced);
        if (CQV2Manager.Inst.GetClubQuestModel() is not { } quest)
            return null;
        // An unfinished quest is filled up with 9999 at once and null is returned, so the prize
        // has to be fetched on a later call. The wait makes sure that the progress has left this
        // device before the next player takes over.
        if (!quest.IsComplete())
        {
            CQV2Manager.Inst.AddClubQuestProgress(quest.goalId, 9999, false);
            player.StepUntil("his part is done", static () => !CQV2Manager.Inst.HasOfflineProgress());
            return null;
        }
        var paid = 0;
        // Counts only payments to whoever is signed in, so a prize paid to the other member
        // doesn't end the wait. It listens before the tap, or a quick payment could be missed.
        Action<string, Server.RewardItem> count = (who, _) => paid += who == PlayerData.GetPlayerData().userId ? 1 : 0;
        Server.RewardRecords.Paid += count;
        try
        {
            // The volcano's news may come at any time, and take the tap.
            for (var taps = 0; taps < 5 && !ClubMainScreenController.IsShowing; taps++)
            {
                player.Click("club button/panel/button");
                player.Step(180);
            }
            // Introduction and guide can stand before the board, so each look clears them away
            // first and then asks for the button.
            player.StepUntil("the board shows the quest", () =>
            {
                if (player.Find("Introduction/panel/window/content/ok") is { } known)
                    player.Click(known);
                player.FollowGuideOn();
                return player.Find(Prize) != null;
            });
            player.Click(Prize);
            player.StepUntil("he has his prize", () => paid == 1);
            return quest.questInstanceId;
        }
        finally
        {
            // The event is static; a counter left behind would go on counting in later turns, even
            // after a failed assertion.
            Server.RewardRecords.Paid -= count;
        }
    }

    /// <summary>
    /// Only public instance fields that MarkFor has a value for. A record without an int or bool
    /// has no marks and so can't fail the check.
    /// </summary>
    private static IEnumerable<FieldInfo> Marks(Type record) =>
        record.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(static field => MarkFor(field) != null);

    /// <summary>
    /// The bool is marked with true, because false is also what an emptied field holds. Other types
    /// give null, which leaves them out of Marks.
    /// </summary>
    private static object? MarkFor(FieldInfo field) => field.FieldType == typeof(int) ? 7_654_321 : field.FieldType == typeof(bool) ? true : null;

    private static IStorableRoot Stored(Type record)
    {
        ((IStorableRoot)Activator.CreateInstance(record)!).GetInfo(out var key);
        // The key comes from a fresh instance, made only to be asked for it. What the game now
        // holds under that key is returned.
        return ((GamePrefs)GamePrefs.Inst).Get<IStorableRoot>(key, null)!;
    }

    /// <summary>
    /// Needs a constructor without parameters, as Stored does; otherwise CreateInstance throws.
    /// </summary>
    private static IStorableRoot Marked(Type record)
    {
        var marked = (IStorableRoot)Activator.CreateInstance(record)!;
        foreach (var field in Marks(record))
            field.SetValue(marked, MarkFor(field));
        return marked;
    }

    /// <summary>
    /// Reads the player who is signed in at this moment, so it has to be called once for each login
    /// that matters. Values already known are added only once.
    /// </summary>
    private static void NoteSecrets(HashSet<string> secrets)
    {
        secrets.Add(PlayerData.GetPlayerData().lorvaneAccessToken);
        secrets.Add(DeploymentSettings.Inst.requestSigningKey);
        secrets.UnionWith(Services.Of<IAuthenticationService>().LinkedIdentifiers.Select(static one => one.IdentifierValue));
    }

    private static bool IsReadable(string file, IEnumerable<string> secrets)
    {
        // Shared for writing too, so a file that is still held open elsewhere can be read.
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        // Latin1 turns each byte into one character, so binary files can be searched as well and
        // plain ASCII text in them is found unchanged.
        using var reader = new StreamReader(stream, System.Text.Encoding.Latin1);
        return secrets.Any(reader.ReadToEnd().Contains);
    }
}
