using System.Collections;

/// <summary>Wild and volcano cards, and more cards for the stock.</summary>
[NotBuilt("wild and volcano cards")]
public partial class Lorvane
{
    public void OnClickRedStarBooster(Dispatcher sender)
    {
    }

    public bool UserCanUseWild() => false;

    public bool UserCanUseVolcano() => false;

    public bool HasWildCards() => false;

    public bool CanFlipWildCard() => false;

    public void FlipNextWildCard(PendingWildOrigin origin)
    {
    }

    public IEnumerator FlipWildCardWhenAble()
    {
        yield break;
    }

    public void FlipNextVolcanoCard()
    {
    }

    public void SendCardsLeftEvent(string source)
    {
    }

    public void WinWildCards(int amount, Vector3 position, string text)
    {
    }

    public void StartBuyWild()
    {
    }

    public bool AreMoreStockCardsComing() => false;

    public bool IsHelperCardsExperimentEnabled() => false;
}
