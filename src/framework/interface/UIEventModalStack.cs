/// <summary>
/// The open dialogs of a scene, and the one button that is being pressed or still works. Only buttons in the topmost dialog answer, or in a
/// screen that covers it, and only one at a time.
/// </summary>
public class UIEventModalStack : Component
{
    private readonly List<Transform> modalStack = [];
    private Transform? curRespondingBtnTran;

    public static UIEventModalStack? Inst { get; protected set; }

    public bool HasDialog => modalStack.Count > 0 && modalStack[^1].Exists();

    public IPopoutDialogController? TopDialog => modalStack.LastOrDefault().OrNull()?.GameObject.GetComponent<IPopoutDialogController>();

    public void Push(Transform trans) => modalStack.Add(trans);

    /// <summary>Takes a dialog out wherever it is; the others keep their order.</summary>
    public bool Pop(Transform trans)
    {
        var place = modalStack.LastIndexOf(trans);
        if (place >= 0)
            modalStack.RemoveAt(place);
        return place >= 0;
    }

    /// <summary>Nobody answers while a button works, not even that button: a double tap must not buy twice.</summary>
    public bool CanBtnRespond(Transform tran) => curRespondingBtnTran == null && !IsHeldByDialog(tran);

    public bool IsHeldByDialog(Transform button) => HasDialog && !button.IsChildOf(modalStack[^1])
        && button.GameObject.GetComponent<CanRespondWhileModal>() == null && !Covers(button, modalStack[^1]);

    public void SetCurButton(Transform tran) => curRespondingBtnTran = tran;

    public bool UnsetCurBtn(Transform tran)
    {
        if (tran != curRespondingBtnTran)
            return false;
        curRespondingBtnTran = null;
        return true;
    }

    /// <summary>Frees buttons that got stuck.</summary>
    public void ForceUnsetCurrentButton() => curRespondingBtnTran = null;

    private static bool Covers(Transform place, Transform dialog) =>
        CanvasOf(place) is { } over && CanvasOf(dialog) is { } under && over.Tier.CompareTo(under.Tier) > 0;

    private static Canvas? CanvasOf(Transform place) => place.GameObject.GetComponentInParent<Canvas>(true);

    protected override void OnCreated()
    {
        SingleInstance.Replace(Inst, this);
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }
}

/// <summary>Lets a button answer even under an open dialog.</summary>
public class CanRespondWhileModal : Component;
