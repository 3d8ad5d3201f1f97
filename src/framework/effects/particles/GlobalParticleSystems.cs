/*
 * Plays one-time effects from throwaway copies, so several bursts of the same effect can overlap.
 * EmitAt places a copy in the scene and EmitOnGO hangs it on an object; both give it to PlayOnce,
 * which UpdateMgr runs until the copy has finished and is destroyed.
 */
using System.Collections;

/// <summary>The particle effects that any place may use; a copy lives as long as it plays.</summary>
public class GlobalParticleSystems : ValidatedMonoBehaviourWithAssetRefs
{
    public ParticleSystem? totemSmoke;
    public ParticleSystem? totemSparkle;
    public ParticleSystem? cardVanishSparkle;
    public ParticleSystem[] particleSystems = [];

    public static GlobalParticleSystems? Inst { get; protected set; }

    public ParticleSystem?[] GetParticleSytemArray() => [totemSmoke, totemSparkle, cardVanishSparkle];

    public void EmitAt(ParticleSystem? ps, Vector3 position, Quaternion rotation) =>
        UpdateMgr.Inst.StartSequence(PlayOnce(SceneHelper.Duplicate(ps, position, rotation)));

    public void EmitOnGO(ParticleSystem? ps, GameObject go)
    {
        var copy = SceneHelper.Duplicate(ps, go.Transform);
        // Only place and turn are reset to those of the object; the scale is left as Duplicate
        // made it.
        if (copy.Exists())
            (copy.Transform.LocalPosition, copy.Transform.LocalRotation) = (Vector3.zero, Quaternion.identity);
        UpdateMgr.Inst.StartSequence(PlayOnce(copy));
    }

    protected override void OnCreated() => Inst = this;

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private static IEnumerator PlayOnce(ParticleSystem? copy)
    {
        if (!copy.Exists())
            yield break;
        copy.Play();
        // The copy can vanish while it plays, for instance together with the object it hangs on,
        // so it is checked again each frame.
        while (copy.Exists() && copy.IsPlaying)
            yield return null;
        if (copy.Exists())
            Destroy(copy.GameObject);
    }
}
