/// <summary>A particle system that is made when its object first wakes.</summary>
public class LazyParticleSystem : Component
{
    public ParticleSystem? particleSystemPrefab;
    public bool destroyPrefabOnDisable;

    /// <summary>The copy stays, this component goes.</summary>
    public bool destroySelfOnSpawn;

    private ParticleSystem? instance;

    public ParticleSystem? Value => GetOrCreateParticleSystem();

    public ParticleSystem? GetOrCreateParticleSystem() =>
        instance.Exists() ? instance : instance = SceneHelper.Duplicate(particleSystemPrefab, Transform);

    protected override void OnEnabled()
    {
        GetOrCreateParticleSystem();
        if (destroySelfOnSpawn)
            Destroy(this);
    }

    protected override void OnDisabled()
    {
        if (!destroyPrefabOnDisable || !instance.Exists())
            return;
        Destroy(instance.GameObject);
        instance = null;
    }
}
