/// <summary>Doubles the red stars for a while.</summary>
public class RedStarBoosterConfig : DataAsset
{
    public bool rsbEnabled;
    public int rsbMultiplier = 2;

    /// <summary>In minutes.</summary>
    public int rsbDuration = 30;
    public string rsbProductId = "redstar";
    public int cents = 99;
    public bool enableRsbIndicatorOnPregame;

    /// <summary>A booster that runs out during a level still counts for it.</summary>
    public bool setRsbStatusOnLevelStart;

    public static RedStarBoosterConfig? Inst => LorvaneGlobals.Inst?.redstarCfg;
}
