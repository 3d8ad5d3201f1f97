/// <summary>Lets booster slots open their dialog, or not.</summary>
[NotBuilt]
public partial class LorvaneUpsellPowerDialog : Dispatcher
{
    public static LorvaneUpsellPowerDialog? Inst { get; protected set; }

    public EventStates? upsellPowersEventstates;
    public string[] powerTitles = [];
    public string[] powerDescription = [];
    public int[] powerTokenPrices = [];
}
