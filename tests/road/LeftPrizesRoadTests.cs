/*
 * Wins a prize on a given day, moves the clock past the end of the event and checks in later
 * visits that the goods change once and then stay. The table Prizes gives the day, the days away,
 * the way to win and, where the map doesn't pay by itself, the way to fetch. ItWaits plays the
 * rows for both prepared players, TheMapGivesItOnce plays those without a way to fetch, and two
 * more tests look at the star chest and the beach bar. A test first copies a prepared folder and
 * sets the clock, and only then calls Visit, which hands both to the player.
 */
using static GoalSpecialEventData;

namespace Tests.Road;

/// <summary>
/// What is won is fetched: the event ends, the player stays away for days, and then finds his prize, on an island or behind the last one.
/// Each row is one thing that can be won in an event.
/// </summary>
public sealed class LeftPrizesRoadTests : IDisposable
{
    /// <summary>
    /// The level of the known player on an island; the other one stands at LevelBehindAll.
    /// </summary>
    private const int Experienced = 110;

    /// <summary>Whatever was chosen, he presses at least once too often.</summary>
    private const int Presses = 3;

    /// <summary>
    /// Goods adds these up to one number. A booster that is missing here could be paid without any
    /// test noticing it.
    /// </summary>
    private static readonly string[] Boosters = ["MagicEye", "SunShine", "TouristMap", "Hook", "DynamiteDiffuser", "WaveBreaker", "ASongOfIceAndFire"];
    /// <summary>
    /// The order counts: TakeWhatIsShown answers the first one it finds. Visit also takes any of
    /// them as a sign that the game has come as far as the map.
    /// </summary>
    private static readonly string[] Shown = ["standard/panel/window/content/buttons/ok", "reward/panel/exit", "chest/panel/exit", "Introduction/panel/window/content/ok", "panel/collect/button"];

    /// <summary>The map itself gives what nothing leads to.</summary>
    private static readonly Dictionary<string, Prize> Prizes = new()
    {
        ["a chosen task"] = new("2026-12-28", 9, static _ => Quest("choice261228wins"), InHub),
        ["the first of three steps"] = new("2026-12-30", 9, static _ => Quest("steps261230a"), InHub),
        ["feathers"] = new("2027-01-08", 9, static _ => Quest("hunt270108feathers"), InHub),
        ["the dog's treasures"] = new("2027-01-15", 9, static _ => Quest("dog270115treasures"), InHub),
        ["a race"] = new("2027-01-01", 9, static player => Race(player, "ranked270101", ProgressType.WIN_GAMES, true), InHub),
        ["a race whose last game opened it"] = new("2027-01-22", 9, static player => Race(player, "ranked270122", ProgressType.COLLECT_HEARTS, false), InHub),
        ["coconuts"] = new("2026-12-28", 42, static _ => Coconuts(), InHub),
        ["a bingo"] = new("2027-01-15", 42, static player => Bingo(player), InHub),
        ["the garland"] = new("2027-01-11", 42, static player => Garland(player), InHub),
        ["reef pearls"] = new("2027-01-05", 42, static _ => Services.Of<ISeasonalEventProgress>().AddToProgress(20), OnReef),
        ["reef pearls, when the next reef has begun"] = new("2027-01-05", 28, static _ => Services.Of<ISeasonalEventProgress>().AddToProgress(20)),
        ["streak mania"] = new("2027-01-08", 42, static _ => Mania(), OnStage),
        ["a boss's chest"] = new("2027-01-21", 42, static _ => Bosses()),
        ["a guest whose fruit is there"] = new("2026-12-31", 42, static _ => Bar()),
        ["the balloon"] = new("2027-01-22", 42, static _ => Balloon()),
        ["the great star chest"] = new("2026-12-31", 9, static _ => StarBash()),
        ["the great star chest, when stars fall again"] = new("2026-12-31", 14, static _ => StarBash()),
    };

    /// <summary>Players who know the harbour: one on an island, one behind the last.</summary>
    private static readonly Lazy<string>[] Known = [new(static () => Prepare(Experienced)), new(static () => Prepare(Server.Islands.LevelBehindAll))];

    /// <summary>
    /// One clock serves all visits of a test. It has no useful time until the test sets it, which
    /// must happen before the first Visit.
    /// </summary>
    private readonly SetClock clock = new(default);
    private string folder = "";
    /// <summary>
    /// Kept by the first Visit together with its old threshold, so that Dispose can put it back. It
    /// stays null if no visit came that far, and then there is nothing to restore.
    /// </summary>
    private LoginStreakCfgDB? dailyGifts;
    private int dailyGiftsFrom;

    /// <summary>
    /// Two rows for each prize: false is the player on an island, true the one behind the last.
    /// </summary>
    public static TheoryData<string, bool> All
    {
        get
        {
            var all = new TheoryData<string, bool>();
            foreach (var name in Prizes.Keys)
            {
                all.Add(name, false);
                all.Add(name, true);
            }
            return all;
        }
    }

    /// <summary>
    /// The rows without a way to fetch: "the balloon" is among them, "coconuts" with its InHub
    /// isn't.
    /// </summary>
    public static TheoryData<string> GivenByTheMap => new(Prizes.Where(static prize => prize.Value.Fetch == null).Select(static prize => prize.Key));

    /// <summary>
    /// Everything a prize may consist of, as one text, so that a single comparison shows a change.
    /// It is read from the running game, hence within a visit.
    /// </summary>
    private static string Goods
    {
        get
        {
            var store = StoreInventory.Inst;
            return $"{RoadPlayer.Coins} coins, {store.wildCount.Data} wild cards, {store.entryTicketCount.Data} tickets, {store.undoItemCount.Data} undos, "
                + $"{store.moreCardsCount.Data} cards, {Boosters.Sum(store.GetBoosterCount)} boosters, "
                + $"{Services.Of<IAnimalSanctuaryManager>().GetInventory("kibbles")} kibbles";
        }
    }

    /// <summary>All tests of a process share the table.</summary>
    public void Dispose()
    {
        dailyGifts?.minLevelToShowLoginStreak = dailyGiftsFrom;
        TestFolder.Remove(folder);
    }

    /// <summary>
    /// The first visit wins, the second one fetches after the days away, and the third must find
    /// the same goods as the second left: nothing is paid again and nothing gets lost.
    /// </summary>
    [Theory, MemberData(nameof(All))]
    public void ItWaits(string name, bool isBehindLastIsland)
    {
        // A known player is prepared when he is first needed and then shared, so each test works
        // on a copy and leaves him as he was.
        folder = TestFolder.Copy(Known[isBehindLastIsland ? 1 : 0].Value);
        var (day, away, win, fetch) = Prizes[name];
        clock.Now = DateTimeOffset.Parse(day + "T20:00:00Z");
        string before;
        using (var player = Visit())
        {
            win(player);
            player.Step(60);
            // Taken after winning, so that goods which come with the winning itself don't pass for
            // the prize.
            before = Goods;
            player.AssertContent();
        }
        // The first visit is closed by now, so the game doesn't see the time pass. A race won on
        // 2027-01-01 is looked for on 2027-01-10, again at 20:00 UTC.
        clock.Now += TimeSpan.FromDays(away);
        string after;
        using (var player = Visit())
        {
            fetch?.Invoke(player);
            // The condition acts, too: each check answers one window and then compares the goods,
            // because a prize may lie behind several windows.
            player.StepUntil($"{name} is paid", () =>
            {
                // On an island he answers with the back button, behind the last one with a click,
                // so the two rows of a prize cover both ways.
                TakeWhatIsShown(player, !isBehindLastIsland);
                return Goods != before;
            });
            // The first change needn't be the whole prize. He goes on answering for 20 rounds of
            // 15, and only then are the goods noted; a late part would otherwise look like a
            // second payment in the third visit.
            for (var quiet = 0; quiet < 20; quiet++, player.Step(15))
                TakeWhatIsShown(player, !isBehindLastIsland);
            after = Goods;
            player.AssertContent();
        }
        using (var player = Visit())
        {
            player.Step(120);
            Assert.Equal(after, Goods);
        }
    }

    /// <summary>By a clock that is ahead the event seems over, and goes on when it is right.</summary>
    [Theory, MemberData(nameof(GivenByTheMap))]
    public void TheMapGivesItOnce(string name)
    {
        folder = TestFolder.Copy(Known[0].Value);
        var (day, away, win, _) = Prizes[name];
        // The evening is kept apart because the clock moves on, and all later times are counted
        // from it.
        var evening = clock.Now = DateTimeOffset.Parse(day + "T20:00:00Z");
        using (var player = Visit())
        {
            win(player);
            player.Step(60);
        }
        List<string> goods = [];
        // Past the end, ten minutes after the evening, and past the end again. For the balloon
        // these are 5 March, 22 January at 20:10 and 5 March.
        foreach (var time in new[] { evening.AddDays(away), evening.AddMinutes(10), evening.AddDays(away) })
        {
            clock.Now = time;
            using var player = Visit();
            for (var quiet = 0; quiet < 20; quiet++, player.Step(15))
                TakeWhatIsShown(player, false);
            goods.Add(Goods);
        }
        // One distinct text is left only if the first of the three visits got everything and
        // neither of the others added or took anything.
        Assert.Single(goods.Distinct());
    }

    [Fact]
    public void TheGreatStarChestLiesInTheMiddle()
    {
        folder = TestFolder.Copy(Known[0].Value);
        clock.Now = new DateTimeOffset(2026, 12, 31, 20, 0, 0, TimeSpan.Zero);
        using var player = Visit();
        StarBash();
        player.OpenHub();
        // Nobody looks for the boat here, as InHub does with FindBoat, so the card has to be in
        // the middle from the opening of the hub.
        player.StepUntil("it can be fetched", () =>
            SceneManager.FindComponents<StarBonusBashCardView>().Any(static card => card.IsCentered) && player.Find("buttons/collect") != null);
        player.AssertContent();
    }

    [Fact]
    public void TheNextBarOpensAsSoonAsTheLastOneHasPaid()
    {
        folder = TestFolder.Copy(Known[0].Value);
        clock.Now = new DateTimeOffset(2026, 12, 31, 20, 0, 0, TimeSpan.Zero);
        using (var guest = Visit())
        {
            Bar();
            guest.Step(60);
        }
        // From 31 December to 14 January, when the last guest still owes his coins and other
        // guests can already come.
        clock.Now += TimeSpan.FromDays(14);
        using var player = Visit();
        var before = Goods;
        // Both must be true at the same check: the goods have changed and the button of the bar is
        // there. Windows are answered on the way, as they may hold the payment.
        player.StepUntil("the last guest has paid, and the next ones wait", () =>
        {
            TakeWhatIsShown(player, false);
            return Goods != before && player.Find("bar button/panel/button") != null;
        });
        player.AssertContent();
    }

    /// <summary>
    /// Plays up to the level, then comes back once to open and close the hub, so that its first
    /// opening is over before any test. The date lies before all days in Prizes, so time only moves
    /// forward from here to a test's first visit. The player is disposed before the caller gets the
    /// folder and copies it.
    /// </summary>
    private static string Prepare(int level)
    {
        var (folder, clock) = (Directory.CreateTempSubdirectory("lorvane-known").FullName, new SetClock(new DateTimeOffset(2026, 12, 9, 20, 0, 0, TimeSpan.Zero)));
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        player.CloseHub();
        player.Step(60);
        return folder;
    }

    /// <summary>Escape is a way to answer, too.</summary>
    private static void TakeWhatIsShown(RoadPlayer player, bool presses)
    {
        if (Shown.Select(player.Find).FirstOrDefault(static button => button != null) is not { } way)
            return;
        // Back is pressed only when one of the windows was found, so the press isn't spent on the
        // bare map.
        if (presses)
            player.PressBack();
        else
            player.Click(way);
    }

    /// <summary>The day's gift would come between.</summary>
    private RoadPlayer Visit()
    {
        // The threshold is raised after the tables have come and before the map does; later, the
        // gift might already be showing.
        var player = new RoadPlayer(folder, 3, clock: clock) { Frame = 0.04f };
        player.StepUntil("the tables come", static () => LoginStreakCfgDB.Inst != null);
        // Only the first visit keeps the old threshold. At the second one it may already be
        // int.MaxValue, and Dispose would then restore that.
        if (dailyGifts == null)
            (dailyGifts, dailyGiftsFrom) = (LoginStreakCfgDB.Inst!, LoginStreakCfgDB.Inst!.minLevelToShowLoginStreak);
        LoginStreakCfgDB.Inst!.minLevelToShowLoginStreak = int.MaxValue;
        // A prize may cover the map at once, so a window counts as arrival, too.
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap || Shown.Any(way => player.Find(way) != null));
        return player;
    }

    /// <summary>
    /// Goes from boat to boat and takes the first prize that can be collected. It fails if no boat
    /// has one, so a lost prize is reported here and not as an endless wait.
    /// </summary>
    private static void InHub(RoadPlayer player)
    {
        player.OpenHub();
        player.Step(30);
        // The garland blooms, and then a prize comes to the middle. Meanwhile a touch would miss it.
        player.StepUntil("the garland has bloomed", static () => !SceneManager.FindComponents<HubOptInCardView>().Any(static card => card.IsCelebrating));
        player.Step(60);
        // The array fixes the boats before the loop lets the game run on, which may change what is
        // on the screen.
        foreach (var boat in SceneManager.FindComponents<HubCardBaseView>().ToArray())
        {
            player.FindBoat(() => boat);
            player.Step(30);
            if (player.Find("buttons/collect") is not { } collect)
                continue;
            player.Click(collect, Presses);
            return;
        }
        Assert.Fail($"No boat has a prize: {player.Describe()}");
    }

    /// <summary>
    /// The steps between the two waits give the guide time to begin. Without them the second wait
    /// could end before he has said a word.
    /// </summary>
    private static void OnReef(RoadPlayer player)
    {
        player.Click("season button/panel/button");
        player.StepUntil("the reef can be touched", () => player.Find("buttons/collect") != null);
        player.Step(60);
        player.StepUntil("the guide has explained it", static () => !RoadPlayer.IsGuideExplaining);
        player.Click("buttons/collect", Presses);
    }

    private static void OnStage(RoadPlayer player)
    {
        player.Click("streak mania button/panel/button");
        player.Click("Streak Mania/panel/play", Presses);
    }

    /// <summary>
    /// Joins the event and adds its whole target at once, so the goal is reached whatever its
    /// number is. An unknown id throws in First.
    /// </summary>
    private static void Quest(string id)
    {
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal(id);
        var goal = GoalDataDB.Inst!.specialEventGoals.First(goal => goal.id == id);
        AddToProgressForGoal(goal, goal.target);
    }

    /// <param name="isOpen">Whether it was open before its first points.</param>
    private static void Race(RoadPlayer player, string id, ProgressType counted, bool isOpen)
    {
        // The race and its qualifier are joined separately, and before any progress is reported,
        // so that it can count for both.
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal(id);
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal(id + RankedEventLocalPlayerData.QUALIFIER_SUFFIX);
        // The third win opens the race. If it is to be open, three wins come before the 8 points;
        // if not, two wins, 8 hearts and then the last win, so that the game which opens it comes
        // after the points.
        ReportProgress(ProgressType.WIN_GAMES, isOpen ? 3 : 2);
        ReportProgress(counted, 8);
        if (!isOpen)
            ReportProgress(ProgressType.WIN_GAMES, 1);
        // The place comes only after the points were reported, and the visit mustn't end before it
        // is known.
        player.StepUntil("the place is known", static () => PlayerData.GetPlayerData().rankedEventLocalPlayerData.LastUpdatedRanked > 0);
    }

    /// <summary>
    /// The event must be set up first, as both increments count within it.
    /// </summary>
    private static void Coconuts()
    {
        var streak = DozodUVezEventSyncService.Inst;
        streak.InitializeNewHammerEvent("coconuts261228", "2026-12-31 00:00:00 P", 5, 3, 0);
        streak.IncrementEventStreak();
        streak.IncrementCurrProgressNodeIndex();
    }

    /// <summary>
    /// He joins through the hub first, because the cells are there only for a bingo that has begun.
    /// Five daubed cells make the bingo, and saving hands them back to the game.
    /// </summary>
    private static void Bingo(RoadPlayer player)
    {
        player.OpenHub();
        player.FindBoat<BingoEventCardView>();
        player.Click("panel/buttons/one");
        player.Click("window/content/ok");
        var bingo = Services.Of<IBingoProgressionController>();
        var cells = bingo.TryLoadBingoCellSyncData()!;
        cells[..5].ForEach(static cell => cell.bingoCellDaubStatus = BingoCellDaubStatus.Daubed);
        bingo.SaveBingoCellSyncData(cells);
    }

    /// <summary>
    /// Opening the hub comes first, as the progress of the chain is read from it afterwards. The
    /// quest is one link; the event at index 1 is set up and entered as completed. That has to
    /// happen before ResetEventData, which clears the current event.
    /// </summary>
    private static void Garland(RoadPlayer player)
    {
        player.OpenHub();
        player.FindBoat<ChainedEventsCardView>();
        Quest("choice270111wins");
        var coconuts = DozodUVezEventSyncService.Inst;
        coconuts.InitializeNewHammerEvent(ChainedEventsSyncService.Inst.GetEventProgressData()!.eventsProgressMap.GetAt(1).Key, "", 5, 3, 0);
        coconuts.CheckAndAddCurrentEventToCompletedList();
        coconuts.ResetEventData();
    }

    /// <summary>
    /// The tutorial is marked as shown, so that it doesn't stand between OnStage and the button.
    /// </summary>
    private static void Mania()
    {
        DadideZevuzSyncData.Inst.SetTutorialShownForCurrentEvent();
        DadideZevuzSyncData.Inst.UpdatePoints(300);
        DadideZevuzSyncData.Inst.IncrementRewardTier();
    }

    private static void Bosses()
    {
        for (var level = 0; level < 5; level++)
        {
            Services.Of<IVidoruvurevManager>().ReportLevelStarted();
            Services.Of<IVidoruvurevManager>().ReportLevelPlayed(true, true, true);
        }
    }

    /// <summary>
    /// The guests must be seated before the first one's recipe can be read. A recipe may name a
    /// fruit twice, and ToDictionary throws on a double key, so the counts are added by type: 2 and
    /// 1 of the same become 3.
    /// </summary>
    private static void Bar()
    {
        var (config, guests) = (Services.Of<IMokuBarConfigWrapper>(), Services.Of<IMokuBarCustomerSyncService>());
        Services.Of<IMokuBarMainController>().SeatFirstCustomers();
        Services.Of<IMokuBarInventorySyncService>().UpdateInventoryStorageFromIngredientMap(config
            .GetIngredientsConfigForRecipe(guests.GetActiveCustomersConfigForEvent()[0].recipeId).GroupBy(static fruit => fruit.ingredientType)
            .ToDictionary(static fruit => fruit.Key, static fruit => fruit.Sum(static one => one.count)));
    }

    /// <summary>
    /// He has to opt in before the points are applied to the event.
    /// </summary>
    private static void Balloon()
    {
        Services.Of<IBetUpService>().GetBetUpV2()!.OptInCurEvent();
        BetUpV2SyncNamespace.Inst.ApplyPoints(100);
    }

    /// <summary>
    /// The data is first reset for the event of the day, since a reset after the loop would lose
    /// the counted chests. The flush at the end stores them for the next visit.
    /// </summary>
    private static void StarBash()
    {
        var stars = StarBonusStatsSyncData.Inst;
        stars.nonEventChestConsumeCount.ApplyDelta(2);
        stars.bashEventData.ResetDataForNonMatchingEvent(Services.Of<IStarRewardsSpecialEventConfig>().GetEventId());
        for (var chest = 0; chest < StarBonusBashEventSyncData.NUM_CHESTS_REQUIRED; chest++)
            stars.bashEventData.IncrementChestCount();
        stars.DataFlush();
    }

    /// <param name="Away">In days, past the end of the event.</param>
    private sealed record Prize(string Day, int Away, Action<RoadPlayer> Win, Action<RoadPlayer>? Fetch = null);
}
