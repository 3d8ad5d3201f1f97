using System.Collections;

/// <summary>Plays the bursts of which the <see cref="Objectbox"/> keeps a stock. They lie flat on the window, so places are in its pixels.</summary>
public class ParticleManager : Component
{
    public static ParticleManager? Inst { get; protected set; }

    public void StarBonusFXAt(Vector3 spawnPosition) => PlayAt("StarBonusFX", spawnPosition);

    public void UnlockBurstFXAt(Vector3 spawnPosition) => PlayAt("UnlockBurstFX", spawnPosition);

    protected override void OnCreated() => Inst = Inst.OrNull() ?? this;

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private static void PlayAt(string pool, Vector3 place)
    {
        if (!Objectbox.Inst.Exists() || Objectbox.Inst.GetPooledObjectFrom(pool) is not { } burst)
            return;
        (burst.Transform.Position, burst.Transform.Rotation) = (place, Quaternion.identity);
        burst.Transform.LocalScale = Vector3.one * (WindowPlace.IsFlat(burst.Transform) ? WindowPlace.UnitSize : 1);
        if (burst.GetComponent<ParticlePlayer>() is not { } player)
            return;
        burst.SetActive(true);
        player.Play();
    }
}

/// <summary>Lets animations and scenes set off bursts where their object is.</summary>
public class ParticleFXCaller : Component
{
    private Vector3 Place => WindowPlace.Of(Transform, Camera.Main);

    public void PlayStarBurstFX() => ParticleManager.Inst.OrNull()?.StarBonusFXAt(Place);

    public void PlayUnlockBurstFX() => ParticleManager.Inst.OrNull()?.UnlockBurstFXAt(Place);
}

/// <summary>Plays all effects of its object from the start, then puts the object back to sleep.</summary>
public class ParticlePlayer : Component
{
    public float lifetime = 1;

    private ParticleSystem[]? allParticles;

    public void Play() => StartRoutine(PlayAndRest());

    protected override void OnCreated() => allParticles ??= GetComponentsInChildren<ParticleSystem>();

    private IEnumerator PlayAndRest()
    {
        foreach (var particles in allParticles ??= GetComponentsInChildren<ParticleSystem>())
            particles.Restart(false);
        yield return new WaitForSeconds(lifetime);
        GameObject.SetActive(false);
        Transform.LocalPosition = Vector3.zero;
    }
}
