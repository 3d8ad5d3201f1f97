/*
 * Keeps one size per row, NaN while unmeasured, and a running sum and count of the measured ones
 * for the average. Changes only mark the starts as stale; the next StartOf rebuilds them in one
 * pass, and At goes through it before searching. Reset or Resize must make a row before it is
 * measured or removed.
 */
namespace Engine;

/// <summary>
/// Where the rows of a list begin and how long they are. Rows that were never built count as long as the others are on average.
/// </summary>
internal sealed class LoopRows
{
    private const float FirstGuess = 100;

    private readonly List<float> sizes = [];
    private readonly List<float> starts = [];
    private bool isStale = true;
    private float known;
    private int knownCount;

    public int Count => sizes.Count;

    public float Spacing { get; set => (field, isStale) = (value, true); }

    public float Edge { get; set => (field, isStale) = (value, true); }

    /// <summary>
    /// The last start already holds the leading edge: Edge 10, Spacing 5 and two rows of 50 give 65
    /// + 50 + 10 = 125.
    /// </summary>
    public float Length => Count == 0 ? 0 : StartOf(Count - 1) + SizeOf(Count - 1) + Edge;

    private float Guess => knownCount == 0 ? FirstGuess : known / knownCount;

    public void Reset(int count, ILoopScrollRectSizes? source)
    {
        sizes.Clear();
        (known, knownCount) = (0, 0);
        Resize(count, source);
    }

    public void Resize(int count, ILoopScrollRectSizes? source)
    {
        isStale = true;
        while (sizes.Count > count)
            Remove(sizes.Count - 1);
        while (sizes.Count < count)
            sizes.Add(float.NaN);
        if (source == null)
            return;
        for (var i = 0; i < count; i++)
            Measured(i, source.SizeOfRow(i));
    }

    public void Remove(int row)
    {
        Forget(row);
        sizes.RemoveAt(row);
        isStale = true;
    }

    public float SizeOf(int row) => float.IsNaN(sizes[row]) ? Guess : sizes[row];

    public float StartOf(int row)
    {
        if (isStale)
        {
            isStale = false;
            starts.Clear();
            var at = Edge;
            for (var i = 0; i < sizes.Count; i++)
            {
                starts.Add(at);
                at += SizeOf(i) + Spacing;
            }
        }
        return row < starts.Count ? starts[row] : Edge;
    }

    /// <summary>The row at a distance from the start, or the nearest one.</summary>
    public int At(float distance)
    {
        if (Count == 0)
            return 0;
        StartOf(0);
        var index = starts.BinarySearch(distance);
        // A miss gives the complement of the next larger start's index, so the row wanted is one
        // less: starts 0, 110, 220 and distance 150 give 2 - 1 = 1.
        return Math.Clamp(index >= 0 ? index : ~index - 1, 0, Count - 1);
    }

    /// <summary>Returns what a row is longer than was thought.</summary>
    public float Measured(int row, float size)
    {
        var before = SizeOf(row);
        // NaN equals nothing, so a first measurement is recorded even if it matches the guess.
        if (size == sizes[row])
            return 0;
        Forget(row);
        sizes[row] = size;
        (known, knownCount) = (known + size, knownCount + 1);
        isStale = true;
        return size - before;
    }

    /// <summary>
    /// Leaves the size in place; the caller must overwrite or remove it at once, or it could be
    /// subtracted twice.
    /// </summary>
    private void Forget(int row)
    {
        if (!float.IsNaN(sizes[row]))
            (known, knownCount) = (known - sizes[row], knownCount - 1);
    }
}
