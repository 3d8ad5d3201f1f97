/// <summary>Draws particles on the layer of the canvas that they lie on.</summary>
public sealed class UpdateSortingLayer : Component
{
    protected override void OnFirstStep()
    {
        if (GetComponent<ParticleSystem>() is { } particles && GetComponentInParent<Canvas>(true) is { } canvas)
            particles.SortingLayer = canvas.SortingLayer;
    }
}

/// <summary>Gives the shared material of a renderer its own picture once more, at the start.</summary>
public sealed class TextureAssigner : Component
{
    public Renderer? targetRenderer;

    protected override void OnFirstStep()
    {
        if (targetRenderer.OrNull()?.Material is { } material)
            material.SetTexture("_MainTex", material.GetTexture("_MainTex"));
    }
}
