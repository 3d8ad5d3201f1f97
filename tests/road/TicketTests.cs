namespace Tests.Road;

public sealed class TicketTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-tickets").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void A_ticket_pays_and_the_screen_shows_how_many_are_left()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3);
        StoreInventory.Inst.ApplyEntryTicketDelta(2, "test", false);
        TimerSyncData.Inst.goldenMokuTimer.AddMinute(30, true);
        var coins = RoadPlayer.Coins;
        player.ChooseLevel();
        player.StepUntil("the screen before the level", static () => LorvanePreGame.Inst.OrNull()?.IsAlreadyIdle == true);
        var group = LorvanePreGame.Inst!.preGameEntryCostAndTimedRewardsGroupView!;
        var ticket = group.singleItemDisplays[0];
        Assert.Equal((true, "x2", false, true), (ticket.GameObject.ActiveInHierarchy, ticket.itemNumTextUI.Text,
            group.timedRewardsFreePlayTimer.GameObject.ActiveInHierarchy, group.preGameTimedGroupView.GameObject.ActiveInHierarchy));

        player.BeginLevel();
        Assert.Equal((1, coins), (StoreInventory.Inst.entryTicketCount.Data, RoadPlayer.Coins));
        player.AssertContent();
    }

    /// <summary>Else the rest of the game would be played as if nobody had bet on it.</summary>
    [Fact]
    public void What_is_paid_stays_paid_when_a_gift_runs_out_on_the_way_to_the_table()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3);
        TimerSyncData.Inst.goldenMokuTimer.AddMinute(30, true);
        player.ChooseLevel();
        player.StepUntil("the screen before the level", static () => LorvanePreGame.Inst.OrNull()?.IsAlreadyIdle == true);
        LorvanePreGame.Inst!.levelText!.Text = "";
        LookAtLeague(player);
        Assert.NotEmpty(LorvanePreGame.Inst.levelText.Text);
        player.Click("play/button");
        player.StepUntil("the entry is paid", static () => Lorvane.Inst!.isGameEntryCostPaid);
        TimerSyncData.Inst.goldenMokuTimer.Reset();
        player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay);
        Assert.True(Lorvane.Inst!.isGameEntryCostPaid);
        LookAtLeague(player);
        Assert.True(Lorvane.Inst.isGameEntryCostPaid);
    }

    /// <summary>The window is closed after "Play": once with a ticket in hand, once without. What was paid comes back, and only once.</summary>
    [Fact]
    public void AGameThatNeverBeganCostsNothing()
    {
        RoadPlayer.Reach(7, folder, 3);
        foreach (var tickets in new[] { 1, 0 })
        {
            string purse;
            using (var player = RoadPlayer.Return(folder))
            {
                StoreInventory.Inst.ApplyEntryTicketDelta(tickets - StoreInventory.Inst.entryTicketCount.Data, "test", true);
                purse = Purse;
                player.ChooseLevel();
                player.Click("play/button");
                player.StepUntil("the entry is paid", () => Purse != purse);
            }
            for (var visit = 0; visit < 2; visit++)
                using (var player = RoadPlayer.Return(folder))
                {
                    player.Step(60);
                    Assert.Equal(purse, Purse);
                }
        }
    }

    /// <summary>Who is quick gets there from the screen before the level, and comes back at the table.</summary>
    private static void LookAtLeague(RoadPlayer player)
    {
        LeaderboardV2UIController.LoadAndCall(static league => league!.Show(), false, false);
        player.StepUntil("the league is there", static () => LeaderboardV2UIController.Inst.OrNull()?.IsAlreadyIdle == true);
        LeaderboardV2UIController.Inst!.Hide();
        player.StepUntil("the league is left", static () => LeaderboardV2UIController.Inst.OrNull()?.IsAlreadyIdle != true);
        player.Step(60);
    }

    private static string Purse => $"{RoadPlayer.Coins} coins, {StoreInventory.Inst.entryTicketCount.Data} tickets";
}
