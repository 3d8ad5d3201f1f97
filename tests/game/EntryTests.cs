/*
 * Checks what it costs to enter a level and what a refused entry leaves behind. The first two
 * tests set the purse to a known amount, enter level 2 through the table and compare coins,
 * tickets and the game's flags. The last one swaps the service that decides whether the player can
 * pay, then asks the loader directly.
 */
namespace Tests.Game;

/// <summary>From the choice of a level to its first card, with what it costs.</summary>
public class EntryTests
{
    [Fact]
    public void CoinsPayForAnEntryOnce()
    {
        using var table = new DealtTable();
        // The call takes a difference, not a balance: with 2,500 coins it adds 7,500. The
        // assertions can then work with a fixed 10,000.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(10_000 - PlayerData.GetPlayerData().GetCoins(), false, false, false);

        table.Enter(DealtTable.Level(2));

        Assert.Equal(10_000 - DealtTable.Level(2).entryCost, PlayerData.GetPlayerData().GetCoins());
        Assert.True(table.Game.IsGameEntryCostPaid());
        Assert.Equal(1, table.Game.GetCurrentLSD()!.timesStarted);
        Assert.False(table.Game.IsStartingGame);
        table.AssertNoErrors();
    }

    [Fact]
    public void ATicketGoesBeforeCoins()
    {
        using var table = new DealtTable();
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(10_000 - PlayerData.GetPlayerData().GetCoins(), false, false, false);
        StoreInventory.Inst.ApplyEntryTicketDelta(1, "test", false);

        table.Enter(DealtTable.Level(2));

        // Both amounts are compared together, so paying twice, with the ticket and with coins,
        // would fail as well.
        Assert.Equal((10_000, 0),
            (PlayerData.GetPlayerData().GetCoins(), StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.ENTRY_TICKET)));
    }

    [Fact]
    public void TooFewCoinsChangeNothing()
    {
        // The purse is left as it is. The refusal comes from the replaced check alone, so the
        // balance has to equal the one read before the attempt.
        using var table = new DealtTable(static services => services.AddService<ILorvaneLevelEntryResourceCheck>(new EmptyPurse()));
        var coins = PlayerData.GetPlayerData().GetCoins();
        var entry = LorvaneLoadPlayfield.Inst!.LoadPlayfield(DealtTable.Level(2), LorvaneActiveGameInfo.LorvaneGameType.Normal, "", 0, 0)!;
        // A refused entry has to finish too, or this wait would not end well.
        table.StepUntil(() => entry.IsDone);

        Assert.Equal(coins, PlayerData.GetPlayerData().GetCoins());
        Assert.False(table.Game.isInGame || table.Game.IsStartingGame || table.Game.IsGameEntryCostPaid());
        Assert.Empty(table.Game.PlayfieldCards().GetAllCards());
    }

    private sealed class EmptyPurse : ILorvaneLevelEntryResourceCheck
    {
        public bool CanUserAffordToEnterLevel(LorvaneActiveGameInfo.LorvaneGameType gameType) => false;
    }
}
