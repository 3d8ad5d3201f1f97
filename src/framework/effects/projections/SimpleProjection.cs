/// <summary>Has a projector throw its picture on the renderer beside it, and on nothing else.</summary>
public class SimpleProjection : Component
{
    public Jorn.V1_1.BetterProjector? TheProjector;

    protected override void OnCreated()
    {
        if (TheProjector.Exists() && GetComponent<Renderer>() is { } target)
            TheProjector.specificTargets = [target];
    }
}
