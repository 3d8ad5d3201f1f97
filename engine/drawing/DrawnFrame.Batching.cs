namespace Engine;

public sealed partial class DrawnFrame
{
    /// <summary>How many earlier batches a drawing may be moved past to join its like.</summary>
    private const int Reach = 24;

    private const int LooksAtBatch = 64;

    /// <summary>Finer differences of depth come from rounding, not from the scene.</summary>
    private const float DepthSteps = 8192;

    /// <summary>
    /// Joins the earliest batch of the same state that nothing separates it from. So the backs of forty buttons and then their forty labels take
    /// two calls, not eighty, and the later batches stay small enough for others to get past.
    /// </summary>
    private void PutIntoBatch(int number)
    {
        ref var piece = ref pieces[number];
        piece.Next = -1;
        var footprint = Footprint.Of(piece.Box, Width, Height);
        var found = -1;
        for (var i = batchCount - 1; i >= 0 && i >= batchCount - Reach; i--)
        {
            if (batches[i].State.Equals(piece.State))
                found = i;
            if (footprints[i].Touches(footprint) && MayOverlap(i, piece.Box))
                break;
        }
        if (found >= 0)
        {
            pieces[chains[found].Last].Next = number;
            (chains[found].Last, footprints[found]) = (number, footprints[found].With(footprint));
            return;
        }
        Grow(ref batches, batchCount);
        Grow(ref footprints, batchCount);
        Grow(ref chains, batchCount);
        batches[batchCount] = new Batch(piece.State, 0, 0);
        footprints[batchCount] = footprint;
        chains[batchCount++] = (number, number);
    }

    /// <summary>Looks closer where the footprints touch, but not for long.</summary>
    private bool MayOverlap(int batch, PixelBox box)
    {
        var at = chains[batch].First;
        for (var looks = 0; at >= 0 && looks < LooksAtBatch; looks++, at = pieces[at].Next)
            if (!pieces[at].Box.Intersect(box).IsEmpty)
                return true;
        return at >= 0;
    }

    private struct Piece
    {
        public DrawState State;
        public Material Material;
        public Component? Source;
        public PixelBox Box;
        public int FirstIndex;
        public int IndexCount;
        public int Next;
    }

    /// <summary>Sorting layer, order, render queue, depth with the farthest first, and the order of adding, in 128 bits.</summary>
    private readonly struct SortEntry(SortKey key, int queue, int number) : IComparable<SortEntry>
    {
        private readonly ulong high = (ulong)(ushort)(Math.Clamp(key.Layer, short.MinValue, short.MaxValue) ^ short.MinValue) << 48
            | (ulong)(uint)(key.Order ^ int.MinValue) << 16
            | (ushort)(Math.Clamp(queue, short.MinValue, short.MaxValue) ^ short.MinValue);

        public readonly ulong Low = (ulong)~((uint)(int)Math.Clamp(key.Depth * DepthSteps, int.MinValue, int.MaxValue) ^ 0x80000000) << 32 | (uint)number;

        public int CompareTo(SortEntry other) => high != other.high ? high.CompareTo(other.high) : Low.CompareTo(other.Low);
    }
}
