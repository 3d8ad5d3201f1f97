namespace Jorn.V1_1;

/// <summary>A grid of flat pieces, such as a badge with its stars. A <see cref="Jorn.V1_1.QuadRenderer"/> above draws it.</summary>
public class QuadNode : QuadGrid<QuadNodeQuad>
{
    /// <summary>Cells that a piece is cut into along both sides.</summary>
    public float subdivX = 1;
    public float subdivY = 1;
    public Vector2 boneBase = new(0.5f, 0.5f);
    public Vector2 boneTip = new(1, 0.5f);
    public Transform[] vertexBones = [];

    private QuadRenderer? quadRenderer;

    public QuadRenderer? QuadRenderer
    {
        get => quadRenderer.OrNull() ?? (quadRenderer = SceneHelper.SearchUpwardsFor<QuadRenderer>(Transform));
        set => quadRenderer = value;
    }

    public override bool dirty
    {
        get => QuadRenderer is { dirty: true };
        set => QuadRenderer?.dirty = value;
    }

    public override void GetTesselationStep(out float du, out float dv) => (du, dv) = (1 / subdivX, 1 / subdivY);

    /// <summary>Brings back all pieces.</summary>
    public void Enable(Dispatcher sender)
    {
        var hidden = quads.Where(static quad => quad is { disabled: true }).ToArray();
        foreach (var quad in hidden)
            quad!.disabled = false;
        if (hidden.Length == 0 && IsActiveAndEnabled)
            return;
        GameObject.SetActive(true);
        Enabled = true;
        dirty = true;
    }

    public void Disable(Dispatcher sender) => Enabled = false;

    protected override void OnEnabled() => dirty = true;

    protected override void OnDisabled() => dirty = true;
}
