/// <summary>Prices in few letters.</summary>
public static partial class PriceHelper
{
    /// <summary>Whole numbers up to 9,999; then rounded half up to thousands, millions or billions.</summary>
    public static string AbbreviatePrice(long amount) => amount switch
    {
        <= 9_999 => $"{amount:n0}",
        <= 9_999_999 => $"{(amount + 500) / 1_000:n0}K",
        <= 9_999_999_999 => $"{(amount + 500_000) / 1_000_000:n0}M",
        _ => $"{(amount + 500_000_000) / 1_000_000_000:n0}B",
    };

    /// <summary>Cut, not rounded, to one decimal, which is left out when it is 0.</summary>
    public static string AbbreviatePriceToOneDecimalPlace(long input, bool includeThousand)
    {
        var (unit, letter) = input switch
        {
            < 10_000 when !includeThousand => (1L, ""),
            < 1_000 => (1L, ""),
            < 1_000_000 => (1_000L, "K"),
            < 1_000_000_000 => (1_000_000L, "M"),
            _ => (1_000_000_000L, "B"),
        };
        if (unit == 1)
            return $"{input:n0}";
        var tenths = input / (unit / 10);
        return tenths % 10 == 0 ? $"{tenths / 10:n0}{letter}" : $"{tenths / 10m:n1}{letter}";
    }
}
