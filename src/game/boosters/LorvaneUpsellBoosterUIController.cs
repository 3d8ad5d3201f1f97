/// <summary>Sells a booster for coins, or an item of the club's gem store.</summary>
[NotBuilt]
public partial class LorvaneUpsellBoosterUIController : UIBaseController
{
    public static LorvaneUpsellBoosterUIController? Inst { get; protected set; }

    public static bool IsPowerUpDialogOpen() => false;

    public void DoSetupPowerDialog(PowerUp.PowerUpType pt, PowerUp powerUp)
    {
    }

    public void BuyPowerUp()
    {
    }

    public static void LoadAndCall(Action<LorvaneUpsellBoosterUIController?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }
}
