/*
 * Plays the event hub through in the whole program, from joining an event to its reward, its
 * expiry or the loss of the line. Most tests let RoadPlayer.Reach bring a save in the folder to a
 * level, then open it again with RoadPlayer.Return and the same clock, and wait with StepUntil for
 * what the screen or the game's data shows. Progress is reported straight to GoalSpecialEventData
 * or to a quest slot, so no level has to be won for it. Trouble on the line is set through the
 * static RoadPlayer.OnTheWay, after the player has come back.
 */
namespace Tests.Road;

/// <summary>An event from its invitation to its reward, and one that the player lets pass.</summary>
public sealed class HubRoadTests : IDisposable
{
    private const int Level = 20;

    /// <summary>
    /// xUnit makes a new instance for each test, so folder and clock are shared by the runs within
    /// one test, but not between tests.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-hub").FullName;
    /// <summary>
    /// A fixed day, because which events and quests are open depends on the date. Tests move it on
    /// to let an event pass or a new day begin.
    /// </summary>
    private readonly Watch clock = new(2026, 12, 28);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AnEventIsJoinedWonAndPaidOnce()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.JoinEvent();
        // Eight wins at once fill the step without a game being played. The event is joined first,
        // so that there is a goal to receive them.
        GoalSpecialEventData.ReportProgress(GoalSpecialEventData.ProgressType.WIN_GAMES, 8);
        player.OpenHub();
        player.StepUntil("the guide greets", static () => InfoBubbleUIController.Inst is { ShowingPanelInfoBubble: true });
        player.Click("panel/bag/open");
        player.Step(30);
        // Closes the bag alone.
        player.PressBack();
        player.Step(60);
        // Read only now, directly before collecting, so that the difference of 600 is the reward
        // and nothing that came earlier.
        var coins = RoadPlayer.Coins;
        player.Click("buttons/collect");
        player.StepUntil("the reward is paid", () => RoadPlayer.Coins == coins + 600);
        // Long enough for the button to come back if the reward could be collected a second time.
        player.Step(300);
        Assert.Null(player.Find("buttons/collect"));
        player.AssertContent();
    }

    /// <summary>Whatever else lies in the harbour.</summary>
    [Fact]
    public void TheNewsOfAnEventLeadsToItsBoat()
    {
        // Takes its own watch, because the hunt is on at this date and not at that of the other
        // tests.
        var friday = new Watch(2027, 1, 8);
        RoadPlayer.Reach(60, folder, 3, clock: friday);
        using var player = RoadPlayer.Return(folder, friday);
        player.Click("inbox button/panel/button");
        player.Click("tabs/news-tab");
        player.Click("news/ok");
        player.Click("window/content/ok");
        // The title and the middle place must belong to the same card. A hunt that merely lies
        // somewhere in the harbour, or another event in the middle, doesn't end the wait.
        player.StepUntil("the hunt lies in the middle", static () => SceneManager.FindComponents<HubCardBaseView>()
            .Any(static card => card.listItemCtrl is { IsCentered: true } && card.GetComponentsInChildren<Label>().Any(static label => label.Text == Text.Inst["event_hunt_title"])));
        player.AssertContent();
    }

    [Fact]
    public void WhoHasDoneAllQuestsGetsTheNextOnesAtMidnight()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        var slot = GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DEFAULT)!;
        // One below the day's cap, so that the quest finished next is the last. With a cap of 3
        // the count is set to 2, and the completion makes it 3.
        slot.dailyGoalsCompleted.ChangeTo(GoalDataDB.Inst!.dailyGoalCapPerSlot - 1);
        // Adding the whole target completes the quest whatever progress it had before.
        slot.CurrentGoal!.AddProgress(slot.CurrentGoal.Target, true, false);
        player.Click("notes/row(Clone)/button");
        player.StepUntil("all is done for today", () => slot.CurrentGoal == null);
        // A full day crosses midnight at whatever hour the clock stands, and it passes while the
        // program runs, so the new quest has to come without a restart.
        clock.Pass(TimeSpan.FromDays(1));
        player.StepUntil("there is something to do", () => slot.CurrentGoal != null);
        player.AssertContent();
    }

    [Fact]
    public void AnEventIsJoinedWithoutABackend()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        // Cut only after the return, so the save is loaded as usual and the joining is what has to
        // do without answers.
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        player.FindHub();
        player.Click("panel/buttons/one", 2);
        player.StepUntil("its level can be begun", () => player.Find("buttons/go") != null);
        player.CloseWindow();
        player.StepUntil("the map comes again", static () => RoadPlayer.IsOnMap);
        player.OpenHub();
        player.StepUntil("its level can still be begun", () => player.Find("buttons/go") != null);
    }

    /// <summary>He comes back to the events when the game knows that the line is gone.</summary>
    [Fact]
    public void WhoHasNoClubHearsNothingOfItsQuest()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        player.FindHub();
        // The game has its own notion of the connection, which lags behind the first failed
        // request. Reopening the hub earlier would test a game that still believes in its line.
        player.StepUntil("the connection is lost", static () => !CQV2Network.IsInternetConnected());
        player.CloseHub();
        player.OpenHub();
        player.StepUntil("his quests hang there", static () => EventHubMainView.Inst!.questPanel!.HasContent());
        player.Step(60);
        Assert.True(player.IsUndisturbed, player.Describe());
    }

    [Fact]
    public void WhatWasMissedMakesRoomForWhatComes()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.FindHub();
            player.Click("panel/buttons/one");
            player.Click("Event Hub/panel/close");
            player.Step(60);
        }
        // The first player is disposed by now, so the joined event runs out while no program is
        // open, and the next start finds it missed.
        clock.Ahead += TimeSpan.FromDays(2);
        using var later = RoadPlayer.Return(folder, clock);
        later.OpenHub();
        later.Frame = 1f / 8;
        later.Click("buttons/dismiss");
        later.Step(30);
        // IsCentered is only what the list itself believes. The boat's bounds are therefore
        // brought into the viewport's space and the two middles compared, with a tolerance of 2.
        var row = SceneManager.FindComponents<CenterSnappedScrollCtrl>().Single().Scroller.Viewport;
        var boat = SceneManager.FindComponents<EventHubListItemCtrl>().Single(static place => place.IsCentered);
        Assert.Equal(row.Rect.center.x, ScrollRectUIExtensions.TransformBoundsTo(boat.rectTransform, row).Center.x, 2f);
        later.Click("panel/buttons/one");
        later.StepUntil("the first step can be taken", () => later.Find("buttons/go") != null);
        later.AssertContent();
    }

    /// <summary>Where a level has brought nothing new, the events go by themselves, also while Escape closes them.</summary>
    [Fact]
    public void TheEventsBehindALevelLeadOnOnce()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        // The new sink counts the message and hands each entry on to the former one, so that
        // whatever listened before still hears it.
        var (sink, maps) = (Log.Sink, 0);
        Log.Sink = entry =>
        {
            maps += entry.Message.Contains("loading the island screen instead") ? 1 : 0;
            sink(entry);
        };
        // The waits are 7, 10, 13 and so on up to 28 frames, so that Escape meets the events at
        // eight different moments of their own leaving.
        for (var wait = 7; wait < 30; wait += 3)
        {
            player.Step(60);
            // Set back only after 60 frames, so that a late message of the round before isn't
            // counted in this one.
            maps = 0;
            Services.Of<IGameStateMachine>().SetState(GameStateMachine.State.EventHubProgressScreen,
                new GameStateEventHubProgressScreenParams { lastPlayedLevel = Level - 1, levelIdForIslandToShow = Level }, null, false);
            player.StepUntil("the events stand", static () => EventHubProgressView.Inst.OrNull() is { IsAlreadyIdle: true });
            player.Step(wait);
            player.PressBack();
            player.LeaveEvents();
            Assert.True(maps < 2, $"After {wait} frames the map came twice");
        }
        player.AssertContent();
    }

    [Fact]
    public void TheFirstEventStandsAloneUntilItIsDone()
    {
        RoadPlayer.Reach(15, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        player.StepUntil("the first step can be taken", () => player.Find("buttons/go") != null);
        Assert.Null(player.Find("panel/buttons/one"));
        // The three steps of the first event in their order. Each is reported from the map and
        // collected in the hub before the next one begins.
        foreach (var (progress, amount) in new[] { (GoalSpecialEventData.ProgressType.CLEAR_CARD, 20), (GoalSpecialEventData.ProgressType.WIN_GAMES, 2),
                     (GoalSpecialEventData.ProgressType.CLEAR_CARD, 40) })
        {
            player.CloseWindow();
            player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
            GoalSpecialEventData.ReportProgress(progress, amount);
            player.OpenHub();
            player.Click("buttons/collect");
            player.StepUntil("the reward was seen", () =>
            {
                // The filter runs lazily: whether the chest stands open is asked only after the
                // reward's exit has been clicked. The whole wait repeats this each time its
                // condition is asked, so windows that open late are closed too.
                foreach (var exit in new[] { "reward/panel/exit", "chest/panel/exit" }.Where(exit => player.Find(exit) != null))
                    player.Click(exit);
                return player.Find("buttons/collect") == null && player.Find("Event Hub/panel/close") != null;
            });
        }
        player.CloseWindow();
        player.StepUntil("the map comes again", static () => RoadPlayer.IsOnMap);
        player.OpenHub();
        player.StepUntil("the other events invite", () => player.Find("panel/buttons/one") != null);
        player.AssertContent();
    }
}
