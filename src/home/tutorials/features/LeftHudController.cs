/// <summary>The buttons at the left edge of the home screen.</summary>
public class LeftHudController : Component
{
    public static LeftHudController? Inst { get; protected set; }

    protected override void OnCreated()
    {
        Inst = this;
        GetComponent<Canvas>()?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }
}
