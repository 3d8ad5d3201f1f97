namespace Jorn.V1_0;

/// <summary>Destroys its object some time after the component was first enabled.</summary>
public class SelfDestruct : Component
{
    public float timeToLive = 5;

    private float timeElapsed;

    public void ActivateSelfDestruct(Dispatcher sender) => Enabled = true;

    protected override void OnFirstStep() =>
        UpdateMgr.Inst.StartSequence(Countdown.Run(this, timeToLive, elapsed => timeElapsed = elapsed));
}
