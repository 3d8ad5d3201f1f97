/// <summary>The booster slots during a game.</summary>
[NotBuilt]
public partial class BoosterHUD : Component
{
    public static BoosterHUD? Inst { get; protected set; }

    public PowerUp[] boosterButtons = [];
    public GameObject[] boosterButtonsLayoutGrpObjects = [];

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public bool IsPowerUpActive(PowerUp.PowerUpType type) => false;

    public void MoreTime_SetPowerUpPurchasedShow()
    {
    }

    public void EmulateMoreTimePowerUpClicked()
    {
    }
}
