/// <summary>In which order a list is shown whose entries keep their places: the k-th number is the place of what is shown k-th.</summary>
public sealed class DisplayOrder
{
    public int[]? Current { get; set; }

    /// <summary>As it was before somebody began to rearrange.</summary>
    public int[]? Previous { get; private set; }

    /// <summary>Where the last moved entry landed.</summary>
    public int LastMoved { get; set; }

    public int this[int position] => position < Current?.Length ? Current[position] : position;

    /// <summary>Cuts an order, or goes on with the places that it lacks.</summary>
    public static int[] Fit(int[]? order, int length)
    {
        var known = order?.Length ?? 0;
        return [.. (order ?? []).Take(length), .. Enumerable.Range(known, Math.Max(0, length - known))];
    }

    public void Fit(int length) => Current = Fit(Current, length);

    public void Remember() => Previous = Previous == null ? [.. Current ?? []] : Fit(Previous, Current?.Length ?? 0);

    public void Move(int place, bool up)
    {
        if (Current == null)
            return;
        var from = Array.LastIndexOf(Current, place);
        var to = up ? from - 1 : from + 1;
        if (from < 0 || to < 0 || to >= Current.Length)
            return;
        (Current[from], Current[to]) = (Current[to], Current[from]);
        LastMoved = to;
    }

    public void Cancel()
    {
        if (Previous != null && Previous.Length == Current?.Length)
            Current = [.. Previous];
    }

    public void CopyFrom(DisplayOrder other)
    {
        (Current, Previous) = ([.. other.Current ?? []], [.. other.Previous ?? []]);
        LastMoved = other.LastMoved;
    }
}
