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
}
