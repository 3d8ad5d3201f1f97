/// <summary>How fast the chest fills, in minutes and coins a minute.</summary>
public class FreeCoinTimerCfg : DataAsset
{
    public int initialDuration = 20;
    public int initialCoinsPerMin = 50;
    public int defaultCoinsPerMin = 25;
    public int minDurationForCollect = 20;
    public int maxDuration = 180;

    public static FreeCoinTimerCfg? Inst => LorvaneGlobals.Inst?.freeCoinTimerCfg;
}
