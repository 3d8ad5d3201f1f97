/// <summary>The undo button with its price.</summary>
[NotBuilt]
public partial class UndoGrpController : Component, IUndoFeatureView
{
    public UndoCostUI undoCostUI = null!;

    public bool IsShowing => false;

    public bool IsHiding => false;

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void EnableClick()
    {
    }

    public void DisableClick()
    {
    }

    public void OnClickUndoButton()
    {
    }

    public void SetCountVisibility(bool visible)
    {
    }

    public void SetCountText(string text)
    {
    }

    public void UpdateViewController()
    {
    }
}
