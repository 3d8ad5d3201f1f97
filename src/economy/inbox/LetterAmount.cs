using System.Globalization;

/// <summary>How much of something a letter brings.</summary>
public static class LetterAmount
{
    /// <summary>0 for what nobody can have meant: less than one, more than fits, or no number.</summary>
    public static int Of(object? written) =>
        double.TryParse(Convert.ToString(written, CultureInfo.InvariantCulture), NumberStyles.Float, CultureInfo.InvariantCulture, out var amount)
        && amount is >= 1 and <= int.MaxValue ? (int)amount : 0;
}
