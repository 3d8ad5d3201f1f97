/// <summary>A slot for a booster, before and during a game: which it is, how many the player owns, whether it is switched on.</summary>
public partial class PowerUp : Component
{
    public PowerUpType type;
    public bool powerUpActive;

    // The older look of a slot.
    [OptionalReference]
    public GameObject? oldSelectionGrp;

    [OptionalReference]
    public GameObject? questionButtonGO;

    [OptionalReference]
    public GameObject? checkButtonGO;

    [OptionalReference]
    public GameObject? counterBadgeGO;

    [OptionalReference]
    public Label? counterText;

    // The newer look, whose choice can be taken back before the game.
    [OptionalReference]
    public GameObject? newSelectionGrp;

    [OptionalReference]
    public GameObject? glowGo;

    [OptionalReference]
    public GameObject? plusGo;

    [OptionalReference]
    public GameObject? checkButtonGONew;

    [OptionalReference]
    public GameObject? counterBadgeGONew;

    [OptionalReference]
    public Label? counterTextNew;

    /// <summary>What one costs, where the player owns none.</summary>
    [OptionalReference]
    public Label? priceText;

    [OptionalReference]
    public Label? titleText;

    /// <summary>Shown while the slot is locked.</summary>
    [OptionalReference]
    public GameObject? lockGO;

    /// <summary>Instead of the lock, when this very level brings the booster.</summary>
    public GameObject? giftGO;

    /// <summary>Seconds that the check mark stays once the game has used up more time.</summary>
    public float checkSignShowTime = 2;

    [OptionalReference]
    public Image? powerUpIcon;

    /// <summary>By the booster's index.</summary>
    public Sprite?[] icons = [];

    [OptionalReference]
    public Animator? animator;

    [OptionalReference]
    public BetterButton? boosterButton;

    [OptionalReference]
    public InfoBubbleUICaller? infoBubbleForLockedBooster;

    public BoosterLockState currLockState = BoosterLockState.unlocked;
    public PowerUpType lockedBoosterType;

    /// <summary>Hears of every new count.</summary>
    [NotStored]
    public Action<bool>? onPowerUpCounterUpdate;

    [NotStored]
    public BoosterPulseAnimationView? pulseView;

    private CoroutineHandle? waitToTurnOffCoroutine;

    /// <summary>The slot's booster was switched on.</summary>
    public event Action? onPowerUpPurchased;

    public BoosterPulseAnimationView? PulseAnimView
    {
        get => pulseView;
        set => pulseView = value;
    }

    public void ResetOnPowerUpPurchased() => onPowerUpPurchased = null;

    public void SetPowerUpType(PowerUpType powerUpType, bool setpurchaseIcon)
    {
        type = powerUpType;
        currLockState = BoosterLockState.unlocked;
        lockedBoosterType = PowerUpType.None;
        lockGO?.SetActive(false);
        giftGO?.SetActive(false);
        foreach (var grid in GameObject.GetComponentsInChildren<BezierPatchGrid>(false))
        {
            grid.dirty = true;
            foreach (var quad in grid.quads)
                quad?.disabled = false;
        }
        ShowIcon(type);
        if (!setpurchaseIcon)
            return;
        powerUpActive = Lorvane.Inst is { } game && game.Exists() && game.IsPowerUpActive(type);
        SetQuestionButtonToPurchased(powerUpActive);
        UpdateBoosterCounter();
    }

    public void SetBoosterLockedState(PowerUpType powerUpType)
    {
        currLockState = BoosterLockState.locked;
        lockedBoosterType = powerUpType;
        type = PowerUpType.None;
        lockGO?.SetActive(!IsComingNow);
        giftGO?.SetActive(IsComingNow);
    }

    public void SetPowerUpPurchasedShow(bool purchased, bool forceSyncActiveState = false)
    {
        SetQuestionButtonToPurchased(purchased);
        if (forceSyncActiveState)
            powerUpActive = purchased;
        UpdateBoosterCounter();
    }

    public void SetPowerUpPurchasedShow(PowerUpType powerUpType, bool forceSyncActiveState = false) =>
        SetPowerUpPurchasedShow(powerUpType == type, forceSyncActiveState);

    public void SetPowerUpInactive(Dispatcher? sender) => powerUpActive = false;

    public void SetPowerUpActive(bool active) => powerUpActive = active;

    /// <summary>Books that the booster was switched on, and tells the game.</summary>
    public void SetPowerUpActive(PowerUpType currentType, bool isCoinPurchase)
    {
        type = currentType;
        powerUpActive = true;
        PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.USE_BOOSTER, 1);
        HazardBoosterPulseActivation.Inst.StopActiveBoosterPulse(type);
        if (Locator.Inst.GetService<ILevelAutoTunerLocalCache>() is { } cache)
            cache.GetLevelAutoTunerGameResultsModel().sinks.boostersUsed++;
        UIAnalyticHelper.SendLegacyUIEvent("booster_activation", "activate", GetBoosterTypeString(type), PulseState,
            isCoinPurchase ? "purchased" : "inventory");
        onPowerUpPurchased?.Invoke();
    }

    public enum BoosterLockState
    {
        locked = 0,
        unlocked = 1,
    }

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
}
