/// <summary>The sign on the card that carries the boomerang.</summary>
public partial class BoomerangIcon : Component
{
    public GameObject? hitParticleFx;

    public void PlayHitParticleEffect(Transform pos) => SceneHelper.PlayEffect(hitParticleFx, pos);
}
