namespace Tests.Game;

/// <summary>From a level to a table that can be played.</summary>
public class DealTests
{
    [Fact]
    public void AStockOfTwelveGivesElevenTurns()
    {
        using var table = new DealtTable();
        var level = DealtTable.Level(1);
        level.stockCardCount = 12;
        table.Deal(level);

        Assert.Empty(table.Errors);
        Assert.Equal((1, 11), (table.Game.WastePileCards().NumberOfCardsLeft(), table.Game.StockCards().NumberOfCardsLeft()));
        Assert.True(table.Game.ShouldCheckInput());
    }
}
