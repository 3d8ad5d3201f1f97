/// <summary>When the boosters at the edge of the table draw attention to the hazards that they clear.</summary>
public class HazardBoosterPulseCfgDb : ValidatedScriptableObject
{
    private const float UsualDelay = 1;

    public BoosterPulseCfg[] boosterPulsesCfg = [];
    public bool BOOSTER_PULSE_ON;

    /// <summary>Seconds between two pulses of a hazard that stays.</summary>
    public float FREQUENCY_TRIGGER_DELAY = 5;

    public static HazardBoosterPulseCfgDb? Inst => LorvaneGlobals.Inst?.hazardBoosterPulseCfg;

    public static bool IsOn => Inst is { BOOSTER_PULSE_ON: true };

    public float GetDelayForHazardOpenAtStartOfLevel(PowerUp slot) => Find(slot)?.hazardOpenDelay ?? UsualDelay;

    public float GetDelayForHazardRevealDuringGame(PowerUp slot) => Find(slot)?.hazardRevealDelay ?? UsualDelay;

    private BoosterPulseCfg? Find(PowerUp slot) => Array.Find(boosterPulsesCfg, pulse => pulse.powerUpType == slot.type);
}

[Serializable]
public class BoosterPulseCfg
{
    public PowerUp.PowerUpType powerUpType;

    /// <summary>For a hazard that lies open when the level begins.</summary>
    public float hazardOpenDelay;
    public float hazardRevealDelay;
}
