/// <summary>
/// Cuts renderers of the world to a rectangle of the interface, as a scrolling list does with what belongs to the interface itself.
/// </summary>
public abstract class RectangleClip : Component
{
    /// <summary>The rectangle changes its size while it shows.</summary>
    public bool UpdateRect;

    /// <summary>Its own rectangle unless another is named.</summary>
    [OptionalReference]
    public RectTransform? content;

    private SpriteMask? window;

    protected abstract IEnumerable<Renderer?> Clipped { get; }

    protected override void OnCreated()
    {
        content = content.OrNull() ?? GameObject.RectTransform;
        window = new GameObject("window").AddComponent<SpriteMask>();
        window.Transform.SetParent(content, false);
        window.Sprite = Resources.Load<Sprite>("kit/white");
        Apply();
    }

    protected override void OnStep()
    {
        if (UpdateRect)
            Apply();
    }

    private void Apply()
    {
        if (!window.Exists())
            return;
        Rect area = content!.Rect, picture = window.Sprite!.Place;
        window.Transform.LocalPosition = area.center;
        window.Transform.LocalScale = new Vector3(area.width / picture.width, area.height / picture.height, 1);
        foreach (var renderer in Clipped)
            renderer.OrNull()?.Mask = window;
    }
}

/// <summary>Keeps the particles below it within its rectangle.</summary>
public class ParticleShaderMask : RectangleClip
{
    protected override IEnumerable<Renderer?> Clipped => GetComponentsInChildren<ParticleSystem>(true);
}

public class MeshObjUIMask : RectangleClip
{
    public Renderer?[] Renderers = [];

    protected override IEnumerable<Renderer?> Clipped => Renderers;
}
