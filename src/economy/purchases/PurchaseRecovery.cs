/// <summary>Goods bought for a level that was interrupted before they were used.</summary>
[NotBuilt]
public static partial class PurchaseRecovery
{
    public static PowerUp.PowerUpType powerup;

    public static void Initialize()
    {
    }

    public static void ClearPowerUp(PowerUp.PowerUpType type)
    {
    }

    public static bool CheckAndClearRsb() => false;
}
