/// <summary>Decides which button may answer while dialogs lie over each other.</summary>
[NotBuilt]
public partial class UIEventModalStack : Component
{
    public static UIEventModalStack? Inst { get; protected set; }

    public void Push(Transform trans)
    {
    }

    public bool Pop(Transform trans) => false;

    public bool CanBtnRespond(Transform tran) => true;

    public void SetCurButton(Transform tran)
    {
    }

    public bool UnsetCurBtn(Transform tran) => false;

    public void ForceUnsetCurrentButton()
    {
    }
}

/// <summary>Lets a button answer even under an open dialog.</summary>
public class CanRespondWhileModal : Component;
