/// <summary>What boosters are called and cost, and the gate that lets one offer through at a time.</summary>
public class LorvaneUpsellPowerDialog : Dispatcher
{
    private const int Boosters = 12;
    private const int UsualPrice = 6000;

    public EventStates? upsellPowersEventstates;

    // By the booster's index.
    public string[] powerTitles = [];
    public string[] powerDescription = [];
    public int[] powerTokenPrices = UsualPrices();

    public static LorvaneUpsellPowerDialog? Inst { get; protected set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (powerTokenPrices.Length == 0)
            powerTokenPrices = UsualPrices();
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
        base.OnDestroyed();
    }

    private static int[] UsualPrices() => [.. Enumerable.Repeat(UsualPrice, Boosters)];
}
