/// <summary>Lays out an amount on a narrow slice.</summary>
public interface ISpinTheWheelSliceTextFormatter
{
    string FormatCoinAmountText(string coinAmountStr, int[] textSizes);
}

/// <summary>One digit below the other, each line in its own size. What has no line of its own stands in the first one.</summary>
public sealed class SpinTheWheelSliceTextFormatter : ISpinTheWheelSliceTextFormatter
{
    public string FormatCoinAmountText(string coinAmountStr, int[] textSizes)
    {
        if (textSizes.Length == 0)
            return coinAmountStr;
        var first = Math.Max(coinAmountStr.Length - textSizes.Length + 1, 1);
        var lines = coinAmountStr.Skip(first).Select(static digit => $"{digit}").Prepend(coinAmountStr[..first]);
        return string.Join('\n', lines.Select((line, index) => $"<size={textSizes[index]}>{line}"));
    }
}
