namespace Engine;

/// <summary>Finds what lies under a pointer.</summary>
public abstract class Raycaster : Component
{
    internal static List<Raycaster> Active { get; } = [];

    /// <summary>Through which its objects are seen; none for what lies flat on the window.</summary>
    public abstract Camera? EventCamera { get; }

    /// <summary>A greater one comes first among the ray casters of one camera, whatever their sorting.</summary>
    public virtual int SortOrderPriority => int.MinValue;

    /// <summary>Appends its hits, in any order.</summary>
    public abstract void Raycast(PointerEvent data, List<RaycastResult> results);

    protected internal override void OnEnabled() => Active.Add(this);

    protected internal override void OnDisabled() => Active.Remove(this);
}

/// <summary>Lets the graphics of the canvas beside it take touches; a nested canvas needs one of its own.</summary>
public class GraphicRaycaster : Raycaster
{
    private readonly List<Graphic> hits = [];

    /// <summary>Graphics that show their back take no touches.</summary>
    [Stored("ignoreReversed")]
    public bool IgnoreReversed { get; set; } = true;

    /// <summary>Nobody hears the touches on its graphics. They end here all the same, as what lies below is covered.</summary>
    public bool IsDeaf { get; set; }

    public Canvas? Canvas => GetComponent<Canvas>();

    public override Camera? EventCamera => Canvas?.EventCamera;

    public override int SortOrderPriority => Canvas?.Tier.Layer ?? int.MinValue;

    public override void Raycast(PointerEvent data, List<RaycastResult> results)
    {
        if (Canvas is not { IsActiveAndEnabled: true } canvas || !new Rect(0, 0, Screen.Width, Screen.Height).Contains(data.Position))
            return;
        var camera = EventCamera;
        hits.Clear();
        Gather(canvas, data.Position, camera, hits);
        foreach (var graphic in hits)
            if (ResultFor(graphic, data.Position, camera, results.Count) is { } result)
                results.Add(result);
    }

    /// <summary>Adds the canvas' own graphics under a pixel that take touches.</summary>
    protected static void Gather(Canvas canvas, Vector2 pixel, Camera? camera, List<Graphic> hits)
    {
        var line = SightLine.Through(pixel, camera);
        var graphics = canvas.Graphics;
        for (var i = 0; i < graphics.Count; i++)
            if (graphics[i] is { RaycastTarget: true, Depth: >= 0, IsActiveAndEnabled: true } graphic
                && graphic.Raycast(line, pixel, camera))
                hits.Add(graphic);
    }

    /// <summary>What the order of covering needs to know of a hit; nothing if it shows its back, or if the camera leaves it out.</summary>
    protected RaycastResult? ResultFor(Graphic graphic, Vector2 pixel, Camera? camera, int index)
    {
        var tier = graphic.Canvas!.Tier;
        if (!tier.IsOnWindow && camera?.Shows(graphic.Canvas.GameObject.Layer) == false)
            return null;
        if (IgnoreReversed && Vector3.Dot(graphic.Transform.Forward, camera == null ? Vector3.forward : camera.Transform.Forward) <= 0)
            return null;
        // Whatever a graphic does, it is drawn as far away as its outermost canvas.
        SightLine.Through(pixel, camera).Meets(graphic.Canvas.Root.Transform.LocalToWorld, out _, out var distance);
        return new RaycastResult
        {
            GameObject = IsDeaf ? GameObject : graphic.GameObject,
            Raycaster = this,
            Camera = camera,
            Distance = camera == null ? 0 : distance,
            Index = index,
            Depth = graphic.Depth,
            Tier = tier,
        };
    }
}
