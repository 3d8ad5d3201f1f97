namespace Engine;

/// <summary>
/// Where something lies in the order of covering: on the window, before all that cameras show, or not; then the greater layer, then the greater order.
/// </summary>
public readonly record struct Tier(bool IsOnWindow, int Layer, int Order) : IComparable<Tier>
{
    public int CompareTo(Tier other) => (IsOnWindow, Layer, Order).CompareTo((other.IsOnWindow, other.Layer, other.Order));
}
