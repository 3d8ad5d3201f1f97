/// <summary>One slot for a booster, before and during a game.</summary>
[NotBuilt]
public partial class PowerUp : Component
{
    /// <summary>The boosters; sets of them are stored as bits.</summary>
    [Flags]
    public enum PowerUpType
    {
        None = 0,
        MoreTime = 4,
        MagicEye = 8,
        SunShine = 64,
        TouristMap = 128,
        Hook = 256,
        DynamiteDiffuser = 512,
        WaveBreaker = 1024,
        ASongOfIceAndFire = 2048,
    }

    public enum BoosterLockState
    {
        locked = 0,
        unlocked = 1,
    }

    /// <summary>The slot's booster was bought.</summary>
    public event Action? onPowerUpPurchased;

    public PowerUpType type;
    public bool powerUpActive;
    public GameObject? checkButtonGO;
    public float checkSignShowTime;
    public BetterButton? boosterButton;
    public BoosterLockState currLockState = BoosterLockState.unlocked;
    public PowerUpType lockedBoosterType;

    [NotStored]
    public Action<bool>? onPowerUpCounterUpdate;

    [NotStored]
    public BoosterPulseAnimationView? pulseView;

    public static int GetPowerUpIndex(PowerUpType type) => 0;

    public static string? GetProductID(PowerUpType type) => null;

    public static PowerUpType GetTypeFromProductId(string productId) => default!;

    public static string GetBoosterTypeString(PowerUpType type) => "";

    public void SetPowerUpType(PowerUpType powerUpType, bool setpurchaseIcon)
    {
    }

    public void SetBoosterLockedState(PowerUpType powerUpType)
    {
    }

    public void SetPowerUpPurchasedShow(bool purchased, bool forceSyncActiveState = false)
    {
    }

    public void SetPowerUpPurchasedShow(PowerUpType powerUpType, bool forceSyncActiveState = false)
    {
    }

    public void ResetOnPowerUpPurchased() => onPowerUpPurchased = null;

    public void SetPowerUpActive(bool active) => powerUpActive = active;

    public void SetPowerUpActive(PowerUpType currentType, bool isCoinPurchase)
    {
    }

    public void RunShowCheckButton()
    {
    }

    public void OnClickPowerUpButton(Dispatcher? sender)
    {
    }

    public void UpdateBoosterCounter()
    {
    }
}
