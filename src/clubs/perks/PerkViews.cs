[NotBuilt]
public partial class ZivoCharacterAnimator : Component
{
    public void PlayAnimation(string name)
    {
    }
}
