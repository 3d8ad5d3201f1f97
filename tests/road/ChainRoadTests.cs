namespace Tests.Road;

/// <summary>Events that count together: the chain begins by itself, and two of them bring its first chest.</summary>
public sealed class ChainRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-chain").FullName;
    private readonly Watch clock = new(2027, 1, 11);

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>Whenever the program ends after the click, the chest is there once.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(400)]
    public void Two_events_bring_a_chest_once(int frames)
    {
        RoadPlayer.Reach(104, folder, 3, clock: clock);
        int wilds;
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.FindHub();
            player.FindBoat<ChainedEventsCardView>();
            player.FindBoat<HubEventQuestDisplayView>();
            player.Click("panel/buttons/one");
            player.Step(60);
            player.CloseHub();
            GoalSpecialEventData.ReportProgress(GoalSpecialEventData.ProgressType.WIN_GAMES, 8);
            var coconuts = DozodUVezEventSyncService.Inst;
            coconuts.InitializeNewHammerEvent(Chain.GetEventProgressData()!.eventsProgressMap.GetAt(1).Key, "", 5, 3, 0);
            coconuts.CheckAndAddCurrentEventToCompletedList();
            coconuts.ResetEventData();
            player.Click("event hub button/panel/button");
            player.FindBoat<ChainedEventsCardView>();
            wilds = Wilds;
            player.Click("buttons/collect");
            player.Step(frames);
            player.AssertContent();
        }
        using var later = RoadPlayer.Return(folder, clock);
        later.Click("event hub button/panel/button");
        later.FindBoat<ChainedEventsCardView>();
        later.Step(120);
        Assert.False(SceneManager.FindComponents<ChainedEventsCardView>().Single().HasPrize);
        Assert.Equal((wilds + 2, 1, "2 / 5"), (Wilds, Chain.GetRewardIndex, Chain.GetCurrToTargetProgressionStatus()));
        later.AssertContent();
    }

    /// <summary>The garland blooms first. Then one prize after the other comes to the middle by itself.</summary>
    [Fact]
    public void Who_takes_what_lies_in_the_middle_gets_all()
    {
        RoadPlayer.Reach(104, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        player.FindBoat<DozodUVezCardView>();
        player.Click("panel/buttons/one");
        player.FindBoat<HubEventQuestDisplayView>();
        player.Click("panel/buttons/one");
        player.StepUntil("both have begun", () => player.Find("buttons/go") != null);
        player.CloseHub();
        GoalSpecialEventData.ReportProgress(GoalSpecialEventData.ProgressType.WIN_GAMES, 8);
        for (var win = 0; win < 5; win++)
            Services.Of<IDozodUVezProgressionController>().UpdateStreakSyncAndMeterProgressionState(true, true);
        player.OpenHub();
        player.FetchPrizes();
        Assert.DoesNotContain(SceneManager.FindComponents<HubOptInCardView>(), static card => card.HasPrize);
        Assert.Equal((1, false), (Chain.GetRewardIndex, DozodUVezEventSyncService.Inst.HasUnclaimedRewards()));
        player.AssertContent();
    }

    /// <summary>Nothing is left to win after the second, so the chain ends with it.</summary>
    [Fact]
    public void Two_chests_are_fetched_one_after_the_other()
    {
        RoadPlayer.Reach(104, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        player.FindBoat<ChainedEventsCardView>();
        var progress = Chain.GetEventProgressData()!;
        foreach (var one in progress.eventsProgressMap.Values.Take(4))
            one.eventState = EventState.COMPLETED;
        Chain.SaveEventProgressData(progress);
        player.LeaveEvents();
        player.OpenHub();
        player.FindBoat<ChainedEventsCardView>();
        var wilds = Wilds;
        for (var chest = 1; chest <= 2; chest++)
        {
            player.Click("buttons/collect", 2);
            player.StepUntil("it is opened", () => player.Find("buttons/collect") == null && player.Find("panel/exit") != null);
            player.PressBack();
        }
        player.Click("buttons/dismiss");
        Assert.True(Wilds >= wilds + 2);
        Assert.False(Chain.HasCurrentActiveEvent());
        player.AssertContent();
    }

    /// <summary>He closes the program on his results, and comes back when that event is over.</summary>
    [Fact]
    public void What_was_done_in_time_counts_though_he_looks_later()
    {
        RoadPlayer.Reach(104, folder, 3, clock: clock);
        string coconuts;
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.FindHub();
            player.FindBoat<ChainedEventsCardView>();
            coconuts = Chain.GetEventProgressData()!.eventsProgressMap.GetAt(1).Key;
            DozodUVezEventSyncService.Inst.InitializeNewHammerEvent(coconuts, "2027-01-14 00:00:00 P", 5, 3, 0);
            for (var win = 0; win < 5; win++)
                Services.Of<IDozodUVezProgressionController>().UpdateStreakSyncAndMeterProgressionState(true, true);
        }
        clock.Ahead += TimeSpan.FromDays(6);
        using var later = RoadPlayer.Return(folder, clock);
        later.OpenHub();
        later.FindBoat<ChainedEventsCardView>();
        Assert.Equal(EventState.COMPLETED, Chain.GetEventStateDataForChainedEventId(coconuts)!.eventState);
        later.AssertContent();
    }

    [Fact]
    public void Who_has_played_long_collects_stars_on_the_last_day()
    {
        RoadPlayer.Reach(185, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.FindHub();
        player.FindBoat<ChainedEventsCardView>();
        Assert.Equal([ChainedEventType.PYR, ChainedEventType.Dozoduvez, ChainedEventType.Sequential, ChainedEventType.Bingo, ChainedEventType.Starbonus],
            Chain.GetEventTypes());
        var steps = Chain.GetEventProgressData()!.eventsProgressMap.GetAt(2).Key;
        var task = Services.Of<IEventHubFeatureConfig>().GetSequentialEventConfigForId(steps)!.Goals[0];
        Assert.Equal((Chain.GetCurrentEventId, steps), (QuestAnalytics.GetChainIdForGoal(task), QuestAnalytics.GetSequentialIdForGoal(task)));
        player.AssertContent();
    }

    /// <summary>Once the chain has begun the inbox tells of it, in other words when an event is missed, and leads to it.</summary>
    [Fact]
    public void The_inbox_has_news_of_the_garland()
    {
        RoadPlayer.Reach(104, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.FindHub();
            player.FindBoat<ChainedEventsCardView>();
            player.AssertContent();
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            Assert.Equal("event_chain_begins", ReadNews(player));
            player.Click("news/ok");
            player.FindBoat<ChainedEventsCardView>();
            player.AssertContent();
        }
        clock.Ahead += TimeSpan.FromDays(3);
        using var later = RoadPlayer.Return(folder, clock);
        later.Click("event hub button/panel/button");
        later.FindBoat<ChainedEventsCardView>();
        later.CloseHub();
        Assert.Equal("event_chain_shrinks", ReadNews(later));
        later.AssertContent();
    }

    private static string ReadNews(RoadPlayer player)
    {
        player.Click("inbox button/panel/button");
        player.StepUntil("the inbox has looked", () => player.Find("news-tab") != null);
        player.Click("news-tab");
        player.StepUntil("there is news", static () => InboxManager.Inst.NewsItems.Length > 0);
        return Assert.Single(InboxManager.Inst.NewsItems).msg;
    }

    private static ChainedEventsSyncService Chain => ChainedEventsSyncService.Inst;

    private static int Wilds => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.WILD);
}
