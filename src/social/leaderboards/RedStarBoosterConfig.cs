/// <summary>The booster that multiplies red stars for a while.</summary>
public partial class RedStarBoosterConfig : DataAsset
{
    public bool rsbEnabled;
    public int rsbMultiplier = 2;
    public int rsbDuration = 30;
    public string rsbProductId = "redstar";
    public int cents = 99;
    public bool enableRsbIndicatorOnPregame;
    public bool setRsbStatusOnLevelStart;
}
