/// <summary>How soon the booster against a hazard draws attention to itself.</summary>
public class HazardBoosterPulseCfgDb : ValidatedScriptableObject
{
    private const float UsualDelay = 1;

    public BoosterPulseCfg[] boosterPulsesCfg = [];
    public bool BOOSTER_PULSE_ON;

    /// <summary>Boosters whose hazard stays pulse together after so many seconds.</summary>
    public float FREQUENCY_TRIGGER_DELAY = 5;

    public static HazardBoosterPulseCfgDb? Inst => LorvaneGlobals.Inst?.hazardBoosterPulseCfg;

    public float GetDelayForHazardOpenAtStartOfLevel(PowerUp booster) => Of(booster)?.hazardOpenDelay ?? UsualDelay;

    public float GetDelayForHazardRevealDuringGame(PowerUp booster) => Of(booster)?.hazardRevealDelay ?? UsualDelay;

    private BoosterPulseCfg? Of(PowerUp booster) => Array.Find(boosterPulsesCfg, entry => entry.powerUpType == booster.type);
}

[Serializable]
public class BoosterPulseCfg
{
    public PowerUp.PowerUpType powerUpType;
    public float hazardOpenDelay;
    public float hazardRevealDelay;
}
