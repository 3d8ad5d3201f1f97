/// <summary>The wild card's and the undo button's place on the screen.</summary>
[NotBuilt]
public partial class LorvaneWildUI : Component
{
    public static LorvaneWildUI? Inst { get; protected set; }

    public Vector3 uiAnchorPosition;
    public float camAngleDiffBeforeUpdate = 0.25f;

    public Vector3 GetUndoButtonPosition() => default;

    public CoroutineHandle? Hide() => null;

    public void ShowUndoUI()
    {
    }

    public void HideUndoUI()
    {
    }
}
