/*
 * Plays the real game through RoadPlayer and checks daily quests against what is seen at the
 * table, on the map and in the quest window. A test takes a player at a chosen level over a
 * temporary folder, puts quests into the default slot with Offer or Begin or lets the game draw
 * them, and then steps frames until a condition holds. The quests live behind static instances
 * such as GoalSyncNamespace.Inst, so the helpers need a running player before they are called.
 * Some tests also change the loaded tables, which outlive the player.
 */
using Tests.Road;

namespace Tests.Events;

/// <summary>Daily quests in the real game.</summary>
public sealed class QuestRoadTests(Xunit.Abstractions.ITestOutputHelper output) : IDisposable
{
    private const int Level = 20;
    private const int Games = 3;
    /// <summary>
    /// Used as a quest's target it cannot be reached in a few games, so the quest goes on counting.
    /// Used as a level requirement it lies far above the player's level 20.
    /// </summary>
    private const int Endless = 1_000_000;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-quests").FullName;

    /// <summary>The next test finds the tables as they are.</summary>
    public void Dispose()
    {
        // OpenFrom and Begin write into the loaded GoalDataDB itself. Without unloading, its
        // raised targets and its changed level requirement would reach the next test.
        Resources.UnloadAll();
        TestFolder.Remove(folder);
    }

    /// <summary>One quest of each kind, and beside them a plain count of what happens at the table.</summary>
    [Fact]
    public void Each_quest_counts_what_the_games_held()
    {
        // QUEST_GAMES sets the length of the run. If it is missing or not a number, three games
        // are played.
        var games = int.TryParse(Environment.GetEnvironmentVariable("QUEST_GAMES"), out var wanted) ? wanted : Games;
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        OpenFrom(Endless);
        // Takes the last goal of each kind that has any. The list has to be made at once: it is
        // walked at each cleared card and again at the end, and a lazy query would begin new
        // quests each time.
        var quests = GoalDataDB.Inst!.GetGoalCollectionByType().Where(static kind => kind.Length > 0).Select(static kind => Begin(kind[^1])).ToList();
        var count = new Dictionary<Type, int>();
        Services.Of<ICardsCleared>().OnCardCleared += card =>
        {
            // Which face or suit counts was drawn when the quest began, so it is read from the
            // quest and not from the table. One card may serve two quests: a seven of hearts
            // counts for a quest for sevens and for one for hearts.
            foreach (var quest in quests)
                if (quest is GoalClearCardNumberSyncData cards && card.FaceValues().Contains((Card.FaceValue)cards.faceValue.Data)
                    || quest is GoalClearSuitSyncData suit && card.Suits().Contains((Card.Suit)suit.suit.Data))
                    Add(quest.GetStaticDataType(), 1);
        };
        for (var game = 0; game < games; game++)
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            player.ChooseLevel();
            player.HearGuideOut();
            // Has to be read before the level begins, because a win marks it as completed and a
            // first win could no longer be told from a repeated one.
            var isNew = !IsLevelWon;
            player.BeginLevel();
            player.WaitForTable();
            // Taken only once the table is there, so that coins spent or gained on the way to it
            // stay out of the difference below.
            var coins = RoadPlayer.Coins;
            var stock = 0;
            // Games 2, 5, 8 and so on waste their stock before the first move, so a run of three
            // has one such game, its last.
            if (game % 3 == 2)
                player.WasteStock();
            while (Lorvane.Inst!.isPlayingGame && !Lorvane.Inst.showResults)
            {
                // Read anew before each move, so what remains after the loop is the stock as it
                // was just before the move that ended the game.
                stock = Lorvane.Inst.coreGame.StockCards().NumberOfCardsLeft();
                // The end of the game must also end this wait, for it can come while no card is
                // playable. Then neither branch below runs and the loop stops.
                player.StepUntil("a card can be played", static () => RoadPlayer.CanPlay || RoadPlayer.IsGuideSpeaking || !Lorvane.Inst.isPlayingGame);
                if (RoadPlayer.IsGuideSpeaking)
                    player.FollowGuide();
                else if (RoadPlayer.CanPlay)
                    player.PlayCard();
            }
            player.StepUntil("the results come", static () => Lorvane.Inst!.showResults);
            var isWon = LorvaneResults.Inst!.wonLastGame;
            Add(typeof(GoalPlayGamesData), 1);
            Add(typeof(GoalCollectCoinsData), (int)(RoadPlayer.Coins - coins));
            // The streak is the one count that can fall. Two wins and then a loss leave two games
            // won but a streak of 0.
            if (isWon)
            {
                Add(typeof(GoalWinGamesData), 1);
                Add(typeof(GoalCompleteGamesData), isNew ? 1 : 0);
                Add(typeof(GoalWinStreakData), 1);
                Add(typeof(GoalSurplusStockCardsData), stock);
                // Any level will do for these.
                Add(typeof(GoalSanctuaryTimeStarData), Lorvane.Inst.GetCurrentLSD()!.speeded ? 1 : 0);
                Add(typeof(GoalSanctuaryStreakStarData), Lorvane.Inst.GetCurrentLSD()!.streaked ? 1 : 0);
            }
            else
                count[typeof(GoalWinStreakData)] = 0;
            player.ReturnToMap();
        }
        // A kind the loop never added to is expected at 0, so a quest of a kind not counted above
        // fails here as soon as it makes progress.
        Assert.Equal(quests.Select(quest => (quest.Id, count.GetValueOrDefault(quest.GetStaticDataType()))), quests.Select(static quest => (quest.Id, quest.Current)));

        void Add(Type kind, int amount) => count[kind] = count.GetValueOrDefault(kind) + amount;
    }

    [Fact]
    public void A_new_portrait_earns_another_one()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        Offer("daily-portrait");
        GoalChangePortraitData.ReportProgress();
        player.Click("event hub button/panel/button");
        player.Click("window/content/ok");
        player.Click("notes/row(Clone)/button");
        // The same id names the quest in Offer and the entry in the album. Waiting for the entry
        // shows that the claim got as far as the collection.
        player.StepUntil("it is in the album", static () => CollectionSyncNamespace.Inst.GetOrCreateSyncData("daily-portrait", false)!.IsComplete());
        player.AssertContent();
    }

    [Fact]
    public void A_finished_quest_waits_for_who_stays_away()
    {
        var clock = new SetClock(new DateTimeOffset(2027, 1, 7, 20, 0, 0, TimeSpan.Zero));
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        // The first visit is closed before the clock moves, so the finished quest has to come back
        // from the folder and not from memory.
        using (RoadPlayer.Return(folder, clock))
        {
            Offer("daily-portrait");
            QuestSyncController.ActivateTimers();
            GoalChangePortraitData.ReportProgress();
        }
        // No game is running meanwhile: the next visit begins on 21 January and meets the fourteen
        // days all at once.
        clock.Now += TimeSpan.FromDays(14);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        player.Click("notes/row(Clone)/button");
        player.StepUntil("it is paid", static () => GoalSyncNamespace.Inst.GetGoalForId("daily-portrait")!.isRewarded.Data);
        player.AssertContent();
    }

    [Fact]
    public void A_week_brings_no_two_equal_days()
    {
        const int Days = 7;
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        // With frames this long, the four steps after each claim set the beginnings of two quests
        // more than a second apart.
        player.Frame = 1.1f;
        OpenFrom(1);
        var quests = GoalSyncNamespace.Inst;
        var days = new List<string>();
        var kinds = new HashSet<Type>();
        for (var day = 0; day < Days; day++)
        {
            quests.GoalChecks();
            var titles = new List<string>();
            // Each pass finishes the quest in the slot, and the day is over when the slot has none
            // left to show.
            while (QuestDisplaySnapshot.GetSnapshot(GoalSlotKeys.DEFAULT, false) is { } quest)
            {
                titles.Add(quest.questTitle);
                kinds.Add(quest.GetExclusiveGoalData()!.GetType());
                // A placeholder left in the title would mean that its number or name was not
                // filled in.
                Assert.DoesNotContain("{0}", quest.questTitle);
                quests.GetGoalForId(quest.goalId)!.AddProgress(quest.target, false, false);
                // The next quest is drawn before the reward is collected. The snapshot was taken
                // earlier and still stands for the finished quest.
                quests.TriggerNewQuestInSlot(GoalSlotKeys.DEFAULT, true);
                quest.CollectReward(true, null);
                // Quests that begin in the same second count as equally old.
                player.Step(4);
            }
            Assert.Equal(5, titles.Count);
            days.Add(string.Join(", ", titles));
            output.WriteLine(days[^1]);
            // Ends the day without moving the clock. The count of five on the next pass shows that
            // new quests have come.
            quests.ResetQuestTimer(1);
        }
        // Days are compared by their joined titles, so the same five quests in another order make
        // a different day.
        Assert.Equal(Days, days.Distinct().Count());
        // Seven days of five quests are 35 draws, and the range leaves room for which kinds they
        // hit.
        Assert.InRange(kinds.Count, 10, 13);
        // Beside them lies another one, as long as there are no animals.
        Assert.Equal("bonus", QuestDisplaySnapshot.GetSnapshot(GoalSlotKeys.DIPS, false)?.rewardId);
    }

    [Fact]
    public void Quests_lead_to_the_profile_and_into_a_club()
    {
        using var player = RoadPlayer.AtLevel(27, folder, 3);
        Follow("daily-portrait", true);
        player.StepUntil("the profile opens", static () => VexoMenuUIController.Inst is { IsShowing: true });
        player.ComeHome();
        Follow("daily-club", false);
        player.Click("banner(Clone)/join");
        player.StepUntil("the quest is done", static () => GoalSyncNamespace.Inst.GetGoalForId("daily-club")!.IsComplete());
        player.AssertContent();

        // Opens the hub, presses the quest's note and follows its play button. The window with the
        // ok button has to be closed on the first opening only, and the hub button must be within
        // reach, hence ComeHome between the two calls.
        void Follow(string quest, bool isFirst)
        {
            Offer(quest);
            player.Click("event hub button/panel/button");
            if (isFirst)
                player.Click("window/content/ok");
            player.Click("notes/row(Clone)/press");
            player.Click("notes/row(Clone)/bubble/play");
        }
    }

    /// <summary>Behind the last island, too, where most levels have none.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(Server.Islands.LevelBehindAll)]
    public void Quests_for_special_cards_lead_to_some(int level)
    {
        using var player = RoadPlayer.AtLevel(level, folder, 3);
        Offer("daily-split-cards");
        player.FindHub();
        player.StepUntil("the quests hang there", static () => EventHubMainView.Inst!.questPanel!.HasContent());
        player.Step(60);
        // A position of 1 is the right-hand end of the row. It can be set only when the quests
        // hang there, since an empty row has nothing to scroll.
        EventHubMainView.Inst!.questPanel!.GetComponentInChildren<ScrollView>(true)!.HorizontalNormalizedPosition = 1;
        player.Click("notes/row(Clone)/press");
        player.Click("notes/row(Clone)/bubble/play");
        player.StepUntil("a level can be begun", static () => RoadPlayer.IsBeforeLevel);
        player.LeaveForLevel();
        // The cards are looked at only after the dealing, when all of them are on the table.
        player.StepUntil("the cards lie", static () => Lorvane.Inst is { isPlayingGame: true, dealing: false });
        Assert.Contains(Lorvane.Inst!.PlayfieldCards().GetAllCards(), static card => card.cardType == Card.CardType.SplitCard);
    }

    /// <summary>At this table he also has a word on a crystal.</summary>
    [Fact]
    public void The_lesson_on_the_stock_waits_until_the_guide_has_finished()
    {
        var clock = new Watch(2027, 2, 10);
        RoadPlayer.Reach(60, folder, 3, clock: clock, live: static _ => BeachRoad.Remember(1));
        using var player = RoadPlayer.Return(folder, clock);
        player.JoinEvent();
        Services.Of<ILorvaneFtueController>().FinishCategory("VOLCANO_CARD");
        player.LeaveForLevel();
        var isTaught = false;
        // Waits at most 1800 frames and looks at both views in each of them, so an overlap of a
        // single frame is enough to fail.
        for (var frame = 0; frame < 1800 && !isTaught; frame++)
        {
            player.Step();
            isTaught = LorvaneFtueView.IsShowing() && LorvaneFtueView.Inst!.cfg?.id == "goal_surplus_stock";
            Assert.False(LorvaneFtueView.IsShowing() && LorvaneFtueSequenceController.Inst!.IsVisible, "The guide says two things at once");
        }
        Assert.True(isTaught, player.Describe());
        // The guide must also stay silent after the lesson has come, not only before it.
        player.Step(600);
        Assert.False(LorvaneFtueSequenceController.Inst!.IsVisible);
    }

    private static bool IsLevelWon => Lorvane.savedData!.GetOrCreateLevelStatus(0, Lorvane.Inst!.GetCurrentLevelId()).completed;

    private static void Offer(string quest)
    {
        var slot = GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DEFAULT)!;
        if (slot.CurrentGoalId == quest)
            return;
        // The slot is emptied first, so the wanted quest takes a free place. A quest that is
        // already there is left alone with its progress.
        slot.CurrentGoalId = null;
        GoalSyncNamespace.Inst.ActivateSpecificGoal(quest, slot);
    }

    /// <summary>
    /// Unlike Offer it does not make the quest the slot's current one, which lets one quest of each
    /// kind count side by side. The target is raised on the shared table entry, after the quest has
    /// been created from it.
    /// </summary>
    private static GoalSyncBaseData Begin(GoalBaseData goal)
    {
        var quest = GoalSyncNamespace.Inst.CreateGoalSyncData(goal, GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DEFAULT)!, true)!;
        goal.target = Endless;
        return quest;
    }

    private static void OpenFrom(int level) => GoalDataDB.Inst!.featureLevelRequirement = level;
}
