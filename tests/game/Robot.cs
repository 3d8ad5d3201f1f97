using static Card;

namespace Tests.Game;

/// <summary>Plays by what a player sees: clears an open card that fits, else turns the stock, until the game is won or nothing is left to do.</summary>
internal sealed class Robot(DealtTable table)
{
    private readonly Lorvane game = table.Game;
    private CoroutineHandle? lastShow;

    /// <summary>The kinds of cards that it has cleared, each by the kind on which it was played.</summary>
    public HashSet<(CardType Waste, CardType Card)> Clears { get; } = [];

    /// <summary>Answers whether the game was won.</summary>
    public bool Play(PlayfieldData level, long bet = 3000)
    {
        table.Deal(level, bet);
        var coins = PlayerData.GetPlayerData().GetCoins();
        while (!game.IsGameOver(true) && (ClearOne() || Turn()) || WaitForShow())
        {
        }
        table.StepUntil(() => game.ShouldCheckInput());
        Assert.Equal(game.streakBonus, PlayerData.GetPlayerData().GetCoins() - coins);
        Assert.True(game.IsGameOver(false), "The robot stopped although the game goes on.");
        return game.IsGameOver(true);
    }

    private bool ClearOne()
    {
        // A hazard may take its time to react.
        table.StepUntil(() => game.ShouldCheckInput());
        var playable = game.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < playable.Count && game.WastePileCards().AreNotEmpty(); i++)
        {
            var (card, waste) = (playable[i], game.WastePileCards().TopWasteCard()!);
            var kinds = (waste.cardType, card.cardType);
            if (!game.CheckCardClearable(card, true, false, false))
                continue;
            Clears.Add(kinds);
            return true;
        }
        return false;
    }

    /// <summary>A moku card may bring new moves, and leaves the table a frame after its show. Answers whether there was one.</summary>
    private bool WaitForShow()
    {
        if (game.mokuCardCoro == lastShow)
            return false;
        lastShow = game.mokuCardCoro;
        table.StepUntil(() => lastShow is not { IsDone: false });
        table.Step();
        return true;
    }

    private bool Turn()
    {
        if (game.StockCards().AreEmpty())
            return false;
        table.StepUntil(() => !game.IsCardInMotion() && game.ShouldCheckInput());
        // Meanwhile a wave may have taken the last one.
        var left = game.StockCards().NumberOfCardsLeft();
        if (left == 0)
            return true;
        game.FlipNextStockCard(true, true);
        Assert.Equal(left - 1, game.StockCards().NumberOfCardsLeft());
        return true;
    }
}
