namespace Jorn.V1_0;

/// <summary>The touch router of the older interface.</summary>
[NotBuilt]
public partial class euInput : Component
{
    /// <summary>No touch counts while set.</summary>
    public static bool ignoreAllInputs;

    public static euInput? Inst { get; protected set; }

    public bool IsModalCanvasActive() => false;

    /// <summary>Whether one of its canvases lies under a pixel, on this sorting layer or above it.</summary>
    public bool IsOverCanvas(Vector3 position, int sortingLayerValue) => false;
}
