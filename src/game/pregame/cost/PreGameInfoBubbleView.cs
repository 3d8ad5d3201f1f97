/// <summary>A touch on what it stands on explains it.</summary>
public sealed class PreGameInfoBubbleView : Component
{
    public string title = "";
    public string desc = "";
    public Vector3 transformOffset = new(-5, 80, 0);

    public void ShowInfoBubble() => InfoBubbleUIController.Inst.OrNull()?.DisplayPreGameInfoBubble(Transform, title, desc, transformOffset);
}
