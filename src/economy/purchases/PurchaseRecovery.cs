/// <summary>Boosters that count as bought for the current game, also after it was interrupted.</summary>
public static class PurchaseRecovery
{
    private const string Key = "PurchaseRecovery_KEY";
    private const string RedStarBoosterKey = "PurchaseRecoveryRSB_KEY";

    public static PowerUp.PowerUpType powerup;

    private static bool hasRedStarBooster;

    private static IOwnPrefsService PlayerPrefs => Locator.Inst.GetRequiredService<IOwnPrefsService>();

    public static void Initialize()
    {
        powerup = (PowerUp.PowerUpType)PlayerPrefs.GetInt(Key);
        hasRedStarBooster = PlayerPrefs.GetInt(RedStarBoosterKey) != 0;
    }

    public static void ClearPowerUp(PowerUp.PowerUpType type)
    {
        if ((powerup & type) != type)
            return;
        powerup &= ~type;
        Save(Key, (int)powerup);
    }

    /// <summary>Whether a red-star booster was bought; it counts once.</summary>
    public static bool CheckAndClearRsb()
    {
        if (!hasRedStarBooster)
            return false;
        hasRedStarBooster = false;
        Save(RedStarBoosterKey, 0);
        return true;
    }

    private static void Save(string key, int value)
    {
        PlayerPrefs.SetInt(key, value);
        PlayerPrefs.Save();
    }
}
