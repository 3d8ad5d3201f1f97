namespace Jorn.V1_1;

/// <summary>Destroys its object some time after the component was first enabled.</summary>
public class SelfDestruct : Component
{
    public float timeToLive = 5;

    private float timeElapsed;

    public void ActivateSelfDestruct() => Enabled = true;

    public void DestroyTarget() => Enabled = true;

    protected override void OnFirstStep() =>
        UpdateMgr.Inst.StartSequence(Countdown.Run(this, timeToLive, elapsed => timeElapsed = elapsed));
}
