/// <summary>Water that takes the colour of a season: around an island the sea itself, and at the table a veil over it, which is seen only then.</summary>
public sealed class SeasonalWater : Component
{
    public bool isMap;

    private Graphic? graphic;

    internal void Take(Color? color)
    {
        graphic ??= GetComponent<Graphic>()!;
        (graphic.Color, graphic.Enabled) = (color ?? Color.white, isMap || color != null);
    }

    protected override void OnFirstStep() => SeasonalController.Inst.OrNull()?.AddWater(this);

    protected override void OnDestroyed() => SeasonalController.Inst.OrNull()?.RemoveWater(this);
}
