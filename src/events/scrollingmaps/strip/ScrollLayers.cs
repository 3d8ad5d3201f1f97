namespace GenericScrollableBackground;

/// <summary>A repeating picture that moves slower than the strip, and so seems farther away. It has a material of its own for that.</summary>
public abstract class ScrollLayer : Component
{
    /// <summary>What scrolls.</summary>
    public Transform? referenceFrame;

    private Material? origMat;
    private Material? newMat;

    /// <summary>What the layer is drawn with; null once it is gone.</summary>
    protected abstract Material? Drawn { get; set; }

    protected abstract void Move(Material material, Vector3 way);

    protected override void OnCreated()
    {
        newMat = (origMat = Drawn)?.Clone();
        newMat?.Effect = Effect.Scroll;
        Drawn = newMat;
    }

    protected override void OnStep()
    {
        if (newMat != null && referenceFrame.Exists())
            Move(newMat, referenceFrame.LocalPosition);
    }

    protected override void OnDestroyed()
    {
        if (Drawn != null)
            Drawn = origMat;
        Destroy(newMat);
        newMat = null;
    }
}

/// <summary>In the world.</summary>
public class ScrollCloud : ScrollLayer
{
    public Renderer? cloudRenderer;
    public float parallaxFactor = -0.05f;

    protected override Material? Drawn
    {
        get => cloudRenderer.OrNull()?.Material;
        set => cloudRenderer.OrNull()?.Material = value!;
    }

    protected override void Move(Material material, Vector3 way)
    {
        way *= parallaxFactor;
        material.SetVector("_Offset", new Vector4(way.x, way.y, way.z, 0));
    }
}

/// <summary>On the interface.</summary>
public class ScrollGraphic : ScrollLayer
{
    public Graphic? scrollGraphic;
    public float parallaxFactor = -0.0001f;

    protected override Material? Drawn
    {
        get => scrollGraphic.OrNull()?.Material;
        set => scrollGraphic.OrNull()?.Material = value!;
    }

    protected override void Move(Material material, Vector3 way)
    {
        var tiling = material.GetVector("_MainTex_ST");
        material.SetVector("_MainTex_ST", new Vector4(tiling.x, tiling.y, way.x * parallaxFactor, way.y * parallaxFactor));
    }
}
