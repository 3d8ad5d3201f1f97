/// <summary>A score that flies from a star to the event's counter.</summary>
[NotBuilt]
public partial class HideNSeekResultsUIAnim : Component
{
    public void SetTarget(Transform target)
    {
    }

    public void SetPosition(int index)
    {
    }

    public void PlaySFX()
    {
    }

    public void AnimateToHUD(float delay, Action completed, Action nearCompletion)
    {
        nearCompletion();
        completed();
    }
}
