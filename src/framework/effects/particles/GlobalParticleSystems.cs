/// <summary>The particle effects that any place may use.</summary>
[NotBuilt]
public partial class GlobalParticleSystems : Component
{
    public ParticleSystem? totemSmoke;
    public ParticleSystem? totemSparkle;
    public ParticleSystem? cardVanishSparkle;
    public ParticleSystem[] particleSystems = [];

    public static GlobalParticleSystems? Inst { get; protected set; }

    public void EmitAt(ParticleSystem? ps, Vector3 position, Quaternion rotation)
    {
    }

    public void EmitOnGO(ParticleSystem? ps, GameObject go)
    {
    }
}
