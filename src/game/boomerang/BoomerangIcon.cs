[NotBuilt]
public partial class BoomerangIcon : Component
{
    public void PlayHitParticleEffect(Transform pos)
    {
    }
}
