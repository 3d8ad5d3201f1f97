/// <summary>A scroll view that two fingers zoom.</summary>
[NotBuilt]
public partial class ZoomableScrollRect : ScrollView
{
    public bool isOnDragging => false;

    public void RestoreDefault()
    {
    }
}
