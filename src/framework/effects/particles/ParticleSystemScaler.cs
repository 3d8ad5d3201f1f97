using System.Collections;

/// <summary>Keeps the pull on the particles in proportion to the size of their object.</summary>
public class ParticleSystemScaler : Component
{
    private const float minScale = 0.00001f;

    public float updateCheckIntervalSeconds = 4;

    private ParticleSystem? particleSystem;
    private Vector3 lastAppliedScale;
    private float appliedGravityFactor = 1;
    private Vector3 appliedForceFactor = Vector3.one;

    protected override void OnCreated()
    {
        particleSystem = GetComponent<ParticleSystem>();
        UpdateMgr.Inst.StartSequence(GameObject, Watch());
    }

    private IEnumerator Watch()
    {
        while (particleSystem.Exists())
        {
            ApplyScale(particleSystem);
            yield return updateCheckIntervalSeconds <= 1f / Clock.TargetFrameRate ? null : updateCheckIntervalSeconds;
        }
    }

    private void ApplyScale(ParticleSystem system)
    {
        var scale = Transform.LossyScale;
        // What lives in the object's own space is scaled with all of it.
        if (!system.Effect.InWorld || scale == lastAppliedScale)
            return;
        lastAppliedScale = scale;
        scale = new Vector3(AtLeast(scale.x), AtLeast(scale.y), AtLeast(scale.z));
        if (system.Effect.Gravity != 0)
        {
            system.Effect.Gravity *= scale.y / appliedGravityFactor;
            appliedGravityFactor = scale.y;
        }
        if (system.Effect.Force != Vector3.zero)
        {
            system.Effect.Force = Vector3.Scale(system.Effect.Force, MathUtil.DivideXYZ(scale, appliedForceFactor));
            appliedForceFactor = scale;
        }
    }

    /// <summary>Never so small that the way back would be lost.</summary>
    private static float AtLeast(float value) => MathF.Abs(value) >= minScale ? value : value < 0 ? -minScale : minScale;
}
