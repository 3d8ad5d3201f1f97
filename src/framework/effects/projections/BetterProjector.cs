/*
 * Draws a picture over other renderers and graphics, cut to their shape. OnLateStep gathers the
 * targets; Draw then lays the picture on the plane of each wanted one with Meets and has the
 * target drawn again into a MaskingList. That list turns each mesh it is given into a mask and
 * draws the picture within it. One decal shape and one MaskingList serve the targets in turn, so
 * the work on one has to end before the next begins.
 */
using System.Numerics;
using Vector2 = Engine.Vector2;
using Vector3 = Engine.Vector3;

namespace Jorn.V1_1;

/// <summary>
/// Throws the picture of its material on what stands before it, as a shadow or a decal. It shows only where its targets are opaque.
/// </summary>
public class BetterProjector : Renderer
{
    /// <summary>Otherwise it only looks for its targets.</summary>
    public bool DrawContent = true;
    public float nearClipPlane = 0.1f;
    public float farClipPlane = 100;

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float fieldOfView = 60;

    /// <summary>Width by height.</summary>
    public float aspectRatio = 1;
    public bool orthographic;
    public float orthographicSize = 10;

    /// <summary>One bit for each layer that it spares.</summary>
    public int ignoreLayers;

    /// <summary>All that is below it is a target. Without any, the projector chooses one.</summary>
    public ObjectByPath targetsRoot = new();

    /// <summary>Looks for targets in each frame.</summary>
    public bool findTargetsDynamically;
    public Renderer[] specificTargets = [];
    public Graphic[] specificUITargets = [];

    [OptionalReference]
    public Camera? cameraFilter;
    public bool projectOntoActiveRenderers = true;
    public bool projectOntoInactiveRenderers;

    /// <summary>And onto pictures and texts.</summary>
    public bool projectOntoSkinnedMeshes = true;

    /// <summary>Grows and shrinks with its object.</summary>
    public bool allowScaling;

    private readonly MaskingList masking = new();
    private readonly Shape decal = new();
    private Component[]? targets;

    public override Bounds Bounds => new(Transform.Position, Transform.Position);

    /// <summary>
    /// Its x and y widen the picture and its z stretches the clip distances. In perspective a
    /// larger z also narrows the picture.
    /// </summary>
    private Vector3 Size => allowScaling ? Transform.LossyScale : Vector3.one;

    protected override void OnLateStep()
    {
        // Null until the first search. Without findTargetsDynamically that result is kept, and
        // later changes to the lists or the root go unseen.
        if (findTargetsDynamically || targets == null)
            targets = FindTargets();
    }

    protected override void Draw(DrawList list)
    {
        if (!DrawContent || Material.Picture is not { } picture || cameraFilter.Exists() && list.Camera != cameraFilter)
            return;
        // IsWanted is asked at each drawing, because a target may have been switched or destroyed
        // since the search.
        foreach (var target in targets ?? [])
            if (IsWanted(target) && Meets(target.Transform, picture))
                masking.Begin(list, masked =>
                {
                    // A Graphic is drawn with the projector's own key, which the picture on it
                    // then follows.
                    if (target is Renderer renderer)
                        renderer.DrawAgain(masked);
                    else if (target is Graphic graphic)
                        graphic.Mesh.Draw(masked, KeyFor(list), graphic.DrawnMaterial, graphic.Transform.LocalToWorld, Color.white);
                }, key => list.Add(key, Material, picture.Texture, decal.Vertices, decal.Indices, Matrix4x4.Identity));
    }

    /// <summary>Lays the picture where its four edges meet the plane of a target.</summary>
    private bool Meets(Transform target, Sprite picture)
    {
        // The corners start out from -1 to 1 and are replaced by world positions, which is why
        // Draw adds the shape with the identity matrix.
        decal.Clear();
        decal.AddSprite(picture, new Rect(-1, -1, 2, 2), Vertex.Pack(Material.Color));
        foreach (ref var corner in decal.Vertices)
        {
            var ray = RayThrough((Vector3)corner.Position);
            var facing = Vector3.Dot(ray.Direction, target.Forward);
            var distance = Vector3.Dot(target.Position - ray.Origin, target.Forward) / facing;
            // Distances run along the ray: for a square picture at 60 degrees, a plane 10 ahead is
            // 12.9 away at the corners. One corner out of range drops the target. The negated form
            // also drops NaN, which a ray lying in the plane gives as 0 / 0.
            if (!(distance >= nearClipPlane * Size.z && distance <= farClipPlane * Size.z))
                return false;
            corner.Position = ray.At(distance);
        }
        return true;
    }

    private Ray RayThrough(Vector2 corner)
    {
        // Half the height of the picture: at any distance when orthographic, at distance 1 in
        // perspective.
        var half = orthographic ? orthographicSize : MathF.Tan(fieldOfView / Maths.Degrees / 2);
        var aside = Transform.Right * (corner.x * half * aspectRatio * Size.x) + Transform.Up * (corner.y * half * Size.y);
        // Orthographic rays run side by side from shifted origins, while perspective rays share
        // one origin and spread.
        return orthographic
            ? new Ray(Transform.Position + aside, Transform.Forward)
            : new Ray(Transform.Position, (Transform.Forward * Size.z + aside).normalized);
    }

    private Component[] FindTargets()
    {
        IEnumerable<Component> found = [.. specificTargets, .. specificUITargets];
        // A listed target counts here even if CanProjectOnto drops it below, so it still keeps
        // FindRoot from choosing.
        if (!targetsRoot.HasPath() && !targetsRoot.obj.Exists() && !found.Any())
            targetsRoot.Obj = FindRoot();
        if (targetsRoot.GetGameObject() is { } root && root.Exists())
            found = [.. Below<Renderer>(root), .. Below<Graphic>(root), .. found];
        // A target that is listed and also lies below the root would otherwise get the picture
        // twice.
        return [.. found.Distinct().Where(CanProjectOnto)];
    }

    private T[] Below<T>(GameObject root) where T : Component => root.GetComponentsInChildren<T>(projectOntoInactiveRenderers);

    /// <summary>
    /// The shift comes before the mask: with ignoreLayers at 8, layer 3 is spared, as 8 &gt;&gt; 3
    /// is 1.
    /// </summary>
    private bool CanProjectOnto(Component target) => target.Exists() && target != this && (ignoreLayers >> target.GameObject.Layer & 1) == 0
        && (projectOntoSkinnedMeshes || target is not (SkinnedMeshRenderer or Graphic));

    private bool IsWanted(Component target) =>
        target.Exists() && (target.IsActiveAndEnabled ? projectOntoActiveRenderers : projectOntoInactiveRenderers);

    /// <summary>What the projector hangs on; else what lies nearest to the middle of its way, with all that this hangs on.</summary>
    private GameObject FindRoot()
    {
        // Above climbs from the nearest object, so the first one is the closest carrier, while
        // LastOrDefault below takes the topmost.
        if (Above(Transform).FirstOrDefault() is { } carrier)
            return carrier;
        // With the preset 0.1 and 100 this lies 50.05 ahead; the object's scale isn't counted.
        var middle = Transform.Position + Transform.Forward * ((nearClipPlane + farClipPlane) / 2);
        IEnumerable<Component> all = [.. SceneManager.FindComponents<Renderer>(), .. SceneManager.FindComponents<Graphic>()];
        var nearest = all.Where(target => CanProjectOnto(target) && IsWanted(target))
            .MinBy(target => ((target is Renderer drawn ? drawn.Bounds.Center : target.Transform.Position) - middle).sqrMagnitude);
        // With nothing to choose from, the projector's own object becomes the root.
        return nearest == null ? GameObject : Above(nearest.Transform).LastOrDefault() ?? nearest.GameObject;
    }

    /// <summary>
    /// An object that doesn't qualify is passed over, but the climb goes on to the top.
    /// </summary>
    private IEnumerable<GameObject> Above(Transform from)
    {
        for (var at = from.Parent; at != null; at = at.Parent)
            if (at.GetComponent<Renderer>() is { } drawn && CanProjectOnto(drawn) && IsWanted(drawn))
                yield return at.GameObject;
    }

    /// <summary>Whatever is drawn into it becomes a mask for something else.</summary>
    private sealed class MaskingList : DrawList
    {
        /// <summary>
        /// Set by Begin together with draw, and both have to be there before anything is drawn into
        /// this list.
        /// </summary>
        private DrawList list = null!;
        private Action<SortKey> draw = null!;

        public override Camera? Camera => list.Camera;

        public void Begin(DrawList into, Action<DrawList> shape, Action<SortKey> masked)
        {
            (list, draw) = (into, masked);
            shape(this);
        }

        public override float DepthOf(Vector3 world) => list.DepthOf(world);

        /// <summary>
        /// A target that adds several meshes gets a mask and a picture for each. Its material goes
        /// unused, since the mask takes only texture and shape.
        /// </summary>
        public override void Add(
            SortKey key, Material material, Texture? texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 toWorld)
        {
            const float justBefore = 0.0001f;
            list.PushMask(texture, vertices, indices, toWorld);
            // The rest of the target's key stays, so the picture is sorted with the target and
            // only its depth differs.
            draw(key with { Depth = key.Depth - justBefore });
            list.PopMask();
        }

        /// <summary>
        /// Clips and masks that a target sets go on to the real list, so they limit the picture
        /// too.
        /// </summary>
        public override void PushClip(Rect area, in Matrix4x4 toWorld) => list.PushClip(area, toWorld);

        public override void PopClip() => list.PopClip();

        public override void PushMask(Texture? texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 toWorld) =>
            list.PushMask(texture, vertices, indices, toWorld);

        public override void PopMask() => list.PopMask();
    }
}
