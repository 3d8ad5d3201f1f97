/// <summary>Lets the player leave a cut-scene that was seen before.</summary>
public class CutsceneSkipButtonController : UIBaseController
{
    public static CutsceneSkipButtonController? Inst { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Inst.Exists())
            HOKU.Warn("There is already an instance of CutsceneSkipButtonController!", HOKU.Topic.HUD);
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst == this)
            Inst = null;
    }
}
