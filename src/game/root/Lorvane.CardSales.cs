using System.Collections;

/// <summary>Wild cards and more cards, bought or won in the middle of a game.</summary>
[NotBuilt("card sales")]
public partial class Lorvane
{
    public IEnumerator DoBuyWild()
    {
        yield break;
    }

    public IEnumerator TryToBuyWild()
    {
        yield break;
    }

    public IEnumerator DoWinWildCard(int cardsWon, Vector3 position, string text)
    {
        yield break;
    }

    public IEnumerator DoWinMoreStockCards(int cardsWon)
    {
        yield break;
    }

    public void BuyMoreStockCards(MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount)
    {
    }

    public IEnumerator DoBuyMoreStockCards(int count, MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount)
    {
        yield break;
    }

    public IEnumerator DoDealMoreCards(int count, MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount, bool useMoreCardsBack)
    {
        yield break;
    }

    public void DoDealSplitCardAsMoreCardHelperCard(int position, MoreCardTypes cardType, int totalMoreCardsUseCount, bool useMoreCardsBack)
    {
    }

    public void SendHelperCardsDealtAnalytics(MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount)
    {
    }

    public void SendHelperCardFlippedAnalytic(int position, MoreCardTypes cardType, int totalMoreCardsUseCount)
    {
    }

    public void SendHelperCardUsed(int position, MoreCardTypes cardType, int totalMoreCardsUseCount)
    {
    }
}
