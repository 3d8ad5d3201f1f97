/// <summary>Somebody who stands on the map, and passes his time in one way or another.</summary>
public sealed class MokuGuyOnMap : AutoUnparentOnPrefabInstanceUnload
{
    public string[] idleAnimationNames = [];

    private Rig? rig;

    protected override void OnCreated()
    {
        base.OnCreated();
        rig = GetComponent<Rig>();
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        rig.OrNull()?.Player.OrNull()?.BlendTo(idleAnimationNames is { Length: > 0 } names ? names[Chance.Range(0, names.Length)] : "idle");
    }
}
