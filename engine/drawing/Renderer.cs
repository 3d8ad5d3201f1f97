namespace Engine;

/// <summary>
/// A component that draws in the world. What lies in a nearer sorting layer covers; then the higher order; then what is
/// nearer to the camera, measured at the sorting pivot where there is one; then what was added later.
/// </summary>
public abstract class Renderer : Component
{
    public Material Material = Material.Default;
    public string SortingLayer = "Default";
    public int SortingOrder;

    /// <summary>Decides the depth instead of the object's own place.</summary>
    public Transform? SortingPivot;

    /// <summary>In world space.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>Adds its shapes; called for each camera that sees its layer.</summary>
    protected internal abstract void Draw(DrawList list);
}
