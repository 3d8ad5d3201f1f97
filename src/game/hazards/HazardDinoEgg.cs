/// <summary>The dino egg: two hits of the wanted suit hatch it.</summary>
[NotBuilt]
public partial class HazardDinoEgg : Component
{
    public enum DinoEggState
    {
        NotSet = 0,
        Whole = 1,
        Cracked = 2,
        Hatched = 3,
    }

    public DinoEggState dinoEggState;
    public Card.Suit suitNeeded;

    public DinoEggState GetDinoEggState() => dinoEggState;

    public Card.Suit GetSuitNeeded() => suitNeeded;

    public void SetDinoEggHazard(bool isTutorial)
    {
    }

    public void EnableDinoEggGOs(bool enable)
    {
    }

    public void PlayDinoEggHazardDisplay()
    {
    }

    public void PlayDinoEggHazardVanish()
    {
    }

    public void PlayClearDinoEggHazardOnce(Card.Suit suit, bool clearWithPowerUp, Card hazardDinoEggCard, WastePileCards wastePileCards,
        Vector3 wastePilePosition, bool isDoubleWastePile)
    {
    }

    public void CleanUpDinoEgg()
    {
    }
}
