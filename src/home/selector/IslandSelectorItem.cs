[NotBuilt]
public partial class IslandSelectorItem : Component
{
    public void SetLockObjActive()
    {
    }

    public CoroutineHandle? PlayUnlockAnim() => null;

    public void OnClickProgrammatically(int level)
    {
    }
}
