/// <summary>The lessons about the boosters that clear hazards, one for each.</summary>
public class BoosterTutorialConfigDB : ValidatedScriptableObject
{
    public BoosterTutorialConfig[] boosterTutorialCfgs = [];

    public static BoosterTutorialConfigDB? Inst => LorvaneGlobals.Inst?.boosterTutorialConfigDB;

    public BoosterTutorialConfig? GetBoosterTutorialCfg(BoosterFtueState state) =>
        Array.Find(boosterTutorialCfgs, config => config.boosterFtueState == state);
}

[Serializable]
public class BoosterTutorialConfig
{
    public BoosterFtueState boosterFtueState;
    public BoosterFtueState nextBoosterFtueState;

    /// <summary>The lowest level in which the lesson is given.</summary>
    public int levelToTrigger;
    public PowerUp.PowerUpType powerUpType;

    /// <summary>The category of the guide's words.</summary>
    public string ftueCategory = "";

    /// <summary>Those of them that point at the booster's button.</summary>
    public string ftueCfgId = "";
    public string storeInventoryBoosterId = "";
}
