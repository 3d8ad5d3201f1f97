/// <summary>When volcano cards come into play.</summary>
public class VolcanoCardCfg : ValidatedScriptableObject
{
    public bool MASTER_SWITCH = true;
    public bool volcanoCardFeatureEnabled;
    public int availableTrackId;
    public int availableLevelId = 12;
    public string productId = "volcanocard2";
    public int alohaPoints = 90;

    public static VolcanoCardCfg? Inst => LorvaneGlobals.Inst?.volcanoCardCfg;

    public bool IsVolcanoCardEnabled() => MASTER_SWITCH
        && (FlagInventory.Inst.VolcanoCardTutorialSeen || volcanoCardFeatureEnabled && Lorvane.Inst is { } game && game.GetUnlockedLevel(0) >= availableLevelId);
}
