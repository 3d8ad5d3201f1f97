using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// Where clubs dig: 36 places, some deeper than others. Each time they lie differently. The game's help shows every sixth by depth, so those differ.
/// </summary>
internal static class GoldField
{
    public const int Rows = 6, Columns = 6, Cells = Rows * Columns;

    private static readonly GoldPlace[] All =
    [
        .. Enumerable.Repeat(new GoldPlace(2, 1, 0), 11), .. Enumerable.Repeat(new GoldPlace(3, 2, 0), 6), .. Enumerable.Repeat(new GoldPlace(4, 3, 0), 6),
        .. Enumerable.Repeat(new GoldPlace(6, 5, 0), 6), .. Enumerable.Repeat(new GoldPlace(8, 7, 0), 4), .. Enumerable.Repeat(new GoldPlace(8, 7, 1), 2),
        new GoldPlace(12, 12, 2),
    ];

    private static readonly ConcurrentDictionary<(long Digging, long Field), GoldPlace[]> Known = [];

    public static GoldPlace[] Of(long digging, long field) => Known.GetOrAdd((digging, field), static key =>
        Array.ConvertAll(Dice.Shuffle(All.Length, "gold", key.Digging + key.Field), static place => All[place]));

    /// <summary>The game's table of places.</summary>
    public static IEnumerable<GoldPlace> Table => All;
}

/// <param name="Depth">So often somebody has to dig.</param>
/// <param name="Games">What one wins with the gold.</param>
internal sealed record GoldPlace(int Depth, int Gold, int Games);
