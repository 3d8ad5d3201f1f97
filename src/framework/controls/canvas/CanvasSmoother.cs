/// <summary>Draws the pictures of the whole canvas a little finer while it is enabled.</summary>
public class CanvasSmoother : Component
{
    private const float DefaultPixelsPerUnit = 100;

    public float smoothing = 0.15f;

    public void Apply(float smoothing)
    {
        if (SceneHelper.SearchUpwardsForHighest<Canvas>(Transform) is not { } canvas)
            return;
        var scaler = SceneHelper.SearchUpwardsForHighest<CanvasScaler>(Transform);
        canvas.ReferencePixelsPerUnit = (smoothing + 1) * (scaler?.ReferencePixelsPerUnit ?? DefaultPixelsPerUnit);
    }

    protected override void OnEnabled() => Apply(smoothing);

    protected override void OnDisabled() => Apply(0);
}
