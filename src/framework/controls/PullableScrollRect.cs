namespace Jorn.V1_1;

/// <summary>A scroll view that tells when it is pulled past an end.</summary>
[NotBuilt]
public partial class PullableScrollRect : ScrollView
{
    public event Action? onPullBottom;

    public event Action? onPullTop;

    public event Action? onBeginDrag;

    public void SetDraggable(bool isDraggable)
    {
    }
}
