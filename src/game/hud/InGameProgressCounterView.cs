/// <summary>The figure of the running event's progress.</summary>
[NotBuilt]
public partial class InGameProgressCounterView : Component
{
    public void Init(InGameProgressCounterType type)
    {
    }

    public void Hide()
    {
    }

    public void StopListeningForUpdates()
    {
    }
}
