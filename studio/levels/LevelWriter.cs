/*
 * Builds the text of a level file by hand, so that it stays short and readable. Write puts the
 * members that differ from a blank level first, then the stock, then the cards; Value turns a
 * member into text and calls itself for arrays and nested objects.
 */
using System.Globalization;
using System.Text;

namespace Studio.Levels;

/// <summary>Writes a level as an author would: only what differs from a new level, and the cards of a layer side by side.</summary>
internal static class LevelWriter
{
    public static string Write(PlayfieldData level)
    {
        var blank = new PlayfieldData();
        // Comparing texts rather than values lets arrays with equal content count as unchanged.
        var values = StoredMembers.Of(typeof(PlayfieldData)).Where(static member => !IsCards(member))
            .Select(member => (member.Name, Text: Value(member.Get(level)), Usual: Value(member.Get(blank))))
            .Where(static value => value.Text != value.Usual).Select(static value => $"  \"{value.Name}\": {value.Text},\n");
        // Each member can end in a comma because cardData, which is written in any case, comes
        // last.
        var text = new StringBuilder("{\n").AppendJoin("", values);
        if (level.stockData.Length > 0)
            text.Append($"  \"stockData\": [{string.Join(", ", level.stockData.Select(Quoted))}],\n");
        // Groups by exactly equal z, in order of first appearance.
        var layers = level.cardData.GroupBy(static slot => slot.z).Select(static layer => "    " + string.Join(", ", layer.Select(Quoted)));
        return text.Append($"  \"cardData\": [\n{string.Join(",\n", layers)}\n  ]\n}}\n").ToString();
    }

    private static bool IsCards(StoredMember member) => member.Type == typeof(PlayfieldData.CardData[]);

    /// <summary>
    /// The invariant culture keeps the decimal mark a point on every machine.
    /// </summary>
    private static string Value(object? value) => value switch
    {
        null => "null",
        bool flag => flag ? "true" : "false",
        string or Enum => Quoted(value),
        IFormattable number and ValueType when value.GetType().IsPrimitive => number.ToString(null, CultureInfo.InvariantCulture),
        // The only records that levels refer to.
        ScoringTable payouts => Quoted($"scoring/{payouts.Name}"),
        Array items => $"[{string.Join(", ", items.Cast<object?>().Select(Value))}]",
        _ => $"{{ {string.Join(", ", StoredMembers.Of(value.GetType()).Select(member => $"\"{member.Name}\": {Value(member.Get(value))}"))} }}",
    };

    private static string Quoted<T>(T value) => $"\"{value}\"";
}
