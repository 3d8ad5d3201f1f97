using System.Collections;

/// <summary>Boosters, wild and volcano cards, and more cards for the stock.</summary>
[NotBuilt("boosters")]
public partial class Lorvane
{
    public void ActivatePowerUps()
    {
    }

    public bool IsPowerUpPurchased(PowerUp.PowerUpType type) => false;

    public void ShowInGameBoosters(PlayfieldData levelData)
    {
    }

    public void SetupPreGameBoosterButtonActivateCallbacks(PowerUp slotPowerUpPrefab)
    {
    }

    public void CheckInGameBooster(PowerUp.PowerUpType type)
    {
    }

    public void BoosterCheck(PowerUp slot)
    {
    }

    public void ResumeMagicEyeIfActive()
    {
    }

    public IClearHazardLogicManager? GetClearHazardLogicManager() => null;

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

    public void WinMoreCards(int amount, Vector3 position, string text)
    {
    }

    public void StartBuyWild()
    {
    }

    public int GetMoreCardsBuyCount() => 0;

    public void DealMoreCards()
    {
    }

    public void DealMoreCardsWithHelperCards(MoreCardTypes[] cardTypes, int totalUseCountCurrentGame)
    {
    }

    public bool AreMoreStockCardsComing() => false;

    public bool IsHelperCardsExperimentEnabled() => false;
}
