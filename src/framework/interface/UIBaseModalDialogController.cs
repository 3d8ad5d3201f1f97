/// <summary>A dialog as its queue sees it.</summary>
public interface IPopoutDialogController
{
    void HideDialog();

    bool IsShowing { get; }
}

/// <summary>A dialog that queues with the others and holds the game while it shows.</summary>
[NotBuilt]
public abstract partial class UIBaseModalDialogController : UIBaseController, IPopoutDialogController
{
    public UIModalDialogShowConfig dialogShowCfg = new();
    public string hardbackContext = "";
    public DialogType defaultDialogType;

    public virtual DialogType ModalDialogType
    {
        get => defaultDialogType;
        set => defaultDialogType = value;
    }

    public virtual void HideDialog() => Hide();

    public virtual bool IsShowing => false;

    public void QueueShow() => WaitQueueShow();

    public CoroutineHandle? WaitQueueShow() => WaitShow();

    [Serializable]
    public class UIModalDialogShowConfig
    {
        public bool pauseHardwareBackBtnWhenShowing;
    }
}
