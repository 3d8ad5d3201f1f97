/*
 * Finds new particles by comparing the seeds in the system with those seen in the pass before.
 * While the component is enabled, UpdateMgr runs Process, which waits for the first particles and
 * then calls ProcessNew, once or each frame depending on MoreMayCome. Subclasses change particles
 * in ProcessNewParticle and can prepare shared values in BeforeProcess. The known seeds outlast
 * disabling, so a particle that is still alive isn't handed over twice.
 */
using System.Collections;

/// <summary>Hands over each particle of the effect on its object once, when it is new.</summary>
public abstract class ParticleProcessor : Component
{
    private readonly Dictionary<uint, bool> seedMap = [];
    private readonly List<uint> seedList = [];
    private ParticleSystem? particleSystem;
    private CoroutineHandle? coro;
    private bool frameToggle;
    /// <summary>
    /// Once set, a later enabling skips the wait and the check for further particles.
    /// </summary>
    private bool isWatching;

    protected abstract void ProcessNewParticle(ref Particle particle);

    protected virtual void BeforeProcess(ParticleSystem system)
    {
    }

    protected virtual void AfterProcess(ParticleSystem system)
    {
    }

    protected override void OnEnabled() => UpdateMgr.Inst.StartSequence(ref coro, GameObject, Process());

    protected override void OnDisabled()
    {
        coro?.StopIncludingAllWaitHandles();
        coro = null;
    }

    private IEnumerator Process()
    {
        particleSystem = GetComponent<ParticleSystem>();
        if (!isWatching)
        {
            while (particleSystem.Exists() && particleSystem.Count == 0)
                yield return null;
            if (!particleSystem.Exists())
                yield break;
            ProcessNew(particleSystem);
            if (!MoreMayCome(particleSystem))
                yield break;
            isWatching = true;
            yield return null;
        }
        while (particleSystem.Exists())
        {
            ProcessNew(particleSystem);
            yield return null;
        }
    }

    /// <summary>
    /// A full system still counts if it emits for longer than its particles live, as deaths then
    /// make room: a duration of 5 with a longest life of 2 goes on, a duration of 1 doesn't. With a
    /// rate of 0 a single pass is enough.
    /// </summary>
    private static bool MoreMayCome(ParticleSystem system)
    {
        var effect = system.Effect;
        var longestLife = MathUtil.Max(effect.Life.From, effect.Life.To) * effect.LifeFactor;
        return effect.Rate > 0 && (system.Count < effect.MaxParticles || effect.Duration > longestLife);
    }

    private void ProcessNew(ParticleSystem system)
    {
        // Flipping the mark makes two values enough: living seeds get the new one below, so those
        // that keep the old one have died.
        frameToggle = !frameToggle;
        BeforeProcess(system);
        foreach (ref var particle in system.Particles)
        {
            if (seedMap.TryAdd(particle.Seed, frameToggle))
            {
                seedList.Add(particle.Seed);
                ProcessNewParticle(ref particle);
            }
            seedMap[particle.Seed] = frameToggle;
        }
        ForgetDead();
        AfterProcess(system);
    }

    private void ForgetDead()
    {
        // Runs backwards so that RemoveAt shifts only entries that were already checked.
        for (var i = seedList.Count - 1; i >= 0; i--)
        {
            if (seedMap[seedList[i]] == frameToggle)
                continue;
            seedMap.Remove(seedList[i]);
            seedList.RemoveAt(i);
        }
    }
}

/// <summary>Has new particles swirl around the object's upward axis.</summary>
public class ParticleSystemTangentVelocity : ParticleProcessor
{
    public Vector3 tangentVelocity;

    private Vector3 up;
    private Quaternion bitangentRotation;
    private float invTangentSpeed;

    protected override void BeforeProcess(ParticleSystem system)
    {
        // Dividing by this length makes the three parts shares of the particle's own speed. With
        // (3, 0, 4) and a level speed of 10, normal has length 2, which gives 8 onwards and 6
        // sideways, together 10 again.
        invTangentSpeed = 1 / tangentVelocity.magnitude;
        up = Transform.Up;
        // A third of a turn around the diagonal of the axes moves each axis onto another, which
        // gives the second cross product a different direction to start from.
        bitangentRotation = Quaternion.AngleAxis(-120, Transform.Right + Transform.Up + Transform.Forward);
    }

    protected override void ProcessNewParticle(ref Particle particle)
    {
        var normal = particle.Velocity * invTangentSpeed;
        var tangent = Vector3.Cross(up, normal);
        var bitangent = Vector3.Cross(up, bitangentRotation * normal);
        particle.Velocity = normal * tangentVelocity.z + Sized(tangent, tangentVelocity.x) + Sized(bitangent, tangentVelocity.y);

        // What flies straight up has no side to swirl to.
        Vector3 Sized(Vector3 direction, float speed) =>
            direction.magnitude is var length && length > 0 ? direction * (speed * normal.magnitude / length) : Vector3.zero;
    }
}
