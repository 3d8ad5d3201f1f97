/// <summary>Fades one graphic, from 0 for gone to 1 for there.</summary>
public abstract class TransitionEffect
{
    public abstract void SetAlpha(float alpha);

    /// <summary>A wipe where the graphic's material can do one, else a plain fade.</summary>
    public static TransitionEffect Create(Graphic graphic) =>
        graphic.Material.Exists() && graphic.Material.Effect == Effect.Wipe ? new AlphaWipeEffect(graphic.Material) : new FadeOutEffect(graphic);

    private sealed class AlphaWipeEffect(Material material) : TransitionEffect
    {
        public override void SetAlpha(float alpha) => material.SetFloat("_AlphaThreshold", 1 - alpha);
    }

    private sealed class FadeOutEffect(Graphic graphic) : TransitionEffect
    {
        private readonly Color baseColor = graphic.Color;

        public override void SetAlpha(float alpha) => graphic.Color = baseColor.WithAlpha(alpha);
    }
}
