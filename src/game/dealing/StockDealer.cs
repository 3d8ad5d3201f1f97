/// <summary>Fills the stock of a deal.</summary>
[NotBuilt]
public partial class StockDealer
{
    /// <summary>Where in the stock an added card goes: the front is turned first.</summary>
    public enum CardToAddLocation
    {
        RANDOM = 0,
        FRONT = 1,
        BACK = 2,
        NOT_APPLICABLE = 3,
    }
}
