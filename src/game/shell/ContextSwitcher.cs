/// <summary>Hides the screen that is up and brings it back later.</summary>
[NotBuilt]
public partial class ContextSwitcher
{
    public void HideAndSaveContext()
    {
    }

    public void ReturnToContext()
    {
    }

    public void ResetContext()
    {
    }
}
