using System.Collections.Concurrent;

namespace Server;

/// <summary>Where clubs dig: 36 places, some deeper than others. Each time they lie differently.</summary>
internal static class GoldField
{
    public const int Rows = 6, Columns = 6, Cells = Rows * Columns;

    /// <summary>How often there are places of a depth, what lies in them, and the games that one wins with it.</summary>
    private static readonly (int Count, GoldPlace Place)[] Kinds = [(12, new(2, 1, 0)), (10, new(3, 2, 0)), (7, new(4, 3, 0)), (4, new(6, 5, 0)),
        (2, new(8, 7, 1)), (1, new(12, 12, 2))];

    private static readonly GoldPlace[] All = [.. Kinds.SelectMany(static one => Enumerable.Repeat(one.Place, one.Count))];

    private static readonly ConcurrentDictionary<(long Digging, long Field), GoldPlace[]> Known = [];

    public static GoldPlace[] Of(long digging, long field) => Known.GetOrAdd((digging, field), static key =>
        [.. Enumerable.Range(0, All.Length).OrderBy(place => Dice.Number("gold", place, key.Digging + key.Field)).Select(static place => All[place])]);

    /// <summary>The game's table of places.</summary>
    public static IEnumerable<GoldPlace> Table => All;
}

/// <param name="Depth">So often somebody has to dig.</param>
internal sealed record GoldPlace(int Depth, int Gold, int Games);
