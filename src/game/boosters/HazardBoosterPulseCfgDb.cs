public class HazardBoosterPulseCfgDb : ValidatedScriptableObject
{
    public HazardBoosterPulseCfg[] boosterPulsesCfg = [];
    public bool BOOSTER_PULSE_ON;
    public float FREQUENCY_TRIGGER_DELAY;

    public static HazardBoosterPulseCfgDb? Inst => LorvaneGlobals.Inst?.hazardBoosterPulseCfg;
}

[Serializable]
public class HazardBoosterPulseCfg
{
    public PowerUp.PowerUpType boosterType;
    public float hazardOpenDelay;
    public float hazardRevealDelay;
}
