using System.Globalization;

/// <summary>How amounts are written wherever nothing else is asked for: "2,000". Labels put in the separator of the player's language.</summary>
public static class AmountText
{
    public static string Grouped(this int amount) => Grouped((long)amount);

    public static string Grouped(this long amount) => amount.ToString("n0", CultureInfo.InvariantCulture);
}
