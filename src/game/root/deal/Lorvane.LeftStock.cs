using System.Collections;

/// <summary>A won game pays for each card that is left in the stock, from the one that would have come last.</summary>
public partial class Lorvane
{
    private const int CardThatTheDogGreets = 8;

    private long[]? leftStockCoins;

    public IEnumerator DoCalculateAndClearMyStockCardsForWonGame(bool allGameScoringDisabled)
    {
        var stock = coreGame.StockCards().GetCards();
        if (stock.Count == 0)
            yield break;
        var coins = allGameScoringDisabled ? null : PayForLeftStock();
        var delay = 2f / stock.Count;
        var away = myPlayField.stockPilePosition + new Vector3(-5, 5, 0);
        for (var n = 0; n < stock.Count; n++)
        {
            var card = stock[n];
            if (coins != null)
            {
                onSurplusStockCardFanfare?.Invoke(card);
                var text = Text.Inst.TranslateIfContains("surplus", [(n + 1).ToString()]) + CoinsText;
                ShowWin(coins[n], card.root.Position + new Vector3(0, 0.5f, -0.2f) * UIScale, text, n + 1 < stock.Count ? delay * 2.5f : 1.5f);
            }
            if (n == CardThatTheDogGreets)
                PlaySound("SFX_dogBarkSlow");
            card.root.LocalPosition = away;
            card.SetVisible(false);
            var pitch = 0.8375f + n * 0.015625f;
            PlaySound("SFX_stockBonus", pitch > 0.99375f ? 1 : pitch);
            for (var waited = 0f; waited < delay && !ShouldSkipWinSequence(); waited += Clock.Delta)
                yield return null;
        }
    }

    public void CalculateAndClearMyStockCardsForWonGameNoAnim(bool allGameScoringDisabled)
    {
        if (!allGameScoringDisabled)
            PayForLeftStock();
        foreach (var card in coreGame.StockCards().GetCards())
            card.SetVisible(false);
    }

    /// <summary>Pays once, and tells how much for each card.</summary>
    private long[] PayForLeftStock()
    {
        if (leftStockCoins != null)
            return leftStockCoins;
        var multiplier = GetBetupMultiplier();
        leftStockCoins = new long[coreGame.StockCards().NumberOfCardsLeft()];
        for (var place = 0; place < leftStockCoins.Length; place++)
        {
            var coins = leftStockCoins[place] = EarnTokens((GetScoringTable()?.GetStockBonus(place, this) ?? 0) * multiplier);
            stockBonus += coins;
            Services.Of<IFriendChallengeGameScoreService>().InGameCoinProgress_CompletionBonus(coins);
        }
        return leftStockCoins;
    }
}
