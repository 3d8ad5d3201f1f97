/// <summary>Lets a gleam lie over a picture, as if light fell on it from somewhere.</summary>
public class BetterProjectorSimulation : Component
{
    /// <summary>
    /// Turns percent into parts of 1, so 50 becomes 0.5.
    /// </summary>
    private const float Percent = 0.01f;

    [OptionalReference]
    public Material? originalMat;
    public Image? image;

    [OptionalReference]
    public Texture? EffectTexture;

    /// <summary>In percent of the picture.</summary>
    public Vector2 HighlightPos = new(50, 50);

    /// <summary>In degrees.</summary>
    public float RotationAngle;

    private Material? cloneMat;

    public void Initialize(Sprite? MainSprite)
    {
        // Works only once: while a clone exists a further call returns at once, so another sprite
        // has no effect.
        if (!MainSprite.Exists() || cloneMat != null || !image.Exists())
            return;
        // The values set below and in each step belong to this picture alone. On a clone they
        // don't spread to others that use originalMat.
        cloneMat = originalMat?.Clone() ?? new Material(Effect.Shine);
        cloneMat.SetTexture("_MainTex", MainSprite.Texture);
        cloneMat.SetTexture("_DiagonalTex", EffectTexture);
        image.Material = cloneMat;
    }

    /// <summary>
    /// Gives the distance from the middle with its sign turned: (50, 50) becomes (0, 0) and (75,
    /// 50) becomes (-0.25, 0).
    /// </summary>
    public static Vector4 NormalizePosRange(Vector2 pos) => new((50 - pos.x) * Percent, (50 - pos.y) * Percent, 0, 0);

    protected override void OnStep()
    {
        if (cloneMat == null)
            return;
        cloneMat.SetFloat("_RotationAngle", RotationAngle / Maths.Degrees);
        cloneMat.SetVector("_ScrollPos", NormalizePosRange(HighlightPos));
        cloneMat.SetFloat("_Shine", HighlightPos.x * Percent);
    }

    protected override void OnDestroyed()
    {
        // The image gets its former material back before the clone is destroyed, so that it isn't
        // left holding a dead one.
        if (cloneMat != null)
            image.OrNull()?.Material = originalMat;
        Destroy(cloneMat);
    }
}
