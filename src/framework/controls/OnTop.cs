/// <summary>For a window without a <see cref="UIBaseController"/>: while this is switched on, its canvas is open and lies above what was open before.</summary>
public sealed class OnTop : Component
{
    private Canvas? canvas;

    protected override void OnEnabled()
    {
        canvas = GameObject.GetComponentInParent<Canvas>(true);
        if (canvas.Exists())
            WindowOrder.Enter(canvas);
    }

    protected override void OnDisabled()
    {
        if (canvas != null)
            WindowOrder.Leave(canvas);
    }
}
