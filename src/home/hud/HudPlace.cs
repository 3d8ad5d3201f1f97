/// <summary>Where a button of the home screen can stand.</summary>
public enum HomeEdge
{
    /// <summary>Above, right of the island's name.</summary>
    Top,

    /// <summary>At the right, from above: what can be taken.</summary>
    Take,

    /// <summary>At the left, from above: what ends soon.</summary>
    EndsSoon,

    /// <summary>Below, in the middle: where one can go.</summary>
    Go,
}

/// <summary>Brings a button to its edge of the home screen, whichever file it comes from.</summary>
public sealed class HudPlace : Component
{
    public HomeEdge edge;

    /// <summary>The lowest stands first.</summary>
    public int order;

    protected override void OnCreated() => HudEdge.Of(edge)?.Take(this);
}
