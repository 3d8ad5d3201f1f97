/// <summary>Hands every request to the dialogs of the current scene. Before there are any, a request is lost and only logged.</summary>
public sealed class GenericDialogWrapper : IGenericDialogManager
{
    /// <summary>
    /// Stays set after its scene is gone, because nothing here clears it. A check for null alone is
    /// therefore not enough, and readers go through Exists().
    /// </summary>
    private IGenericDialogViewManager? view;

    /// <summary>
    /// Without a view this answers false and logs an error at each read. Code that polls should ask
    /// IsViewAvailable first, which logs nothing.
    /// </summary>
    public bool IsGoingIdle => View("IsGoingIdle")?.IsGoingIdle ?? false;

    public bool IsShowing => View("IsShowing")?.IsShowing ?? false;

    public bool IsShowingDialog => View("IsShowingDialog")?.IsShowingDialog ?? false;

    /// <summary>The dialogs of a scene that is gone don't count.</summary>
    public bool IsViewAvailable => view.Exists();

    public Vector2 imgOriginPos
    {
        get => View("get imgOriginPos")?.imgOriginPos ?? Vector2.zero;
        // Without a view the value is dropped, not kept for the next one; the getter then answers
        // Vector2.zero.
        set => View("set imgOriginPos")?.imgOriginPos = value;
    }

    public CoroutineHandle? OnClickConfirmButton(bool isYES = false) => View("OnClickConfirmButton")?.OnClickConfirmButton(isYES);

    public void HideSpecificDialog(CoroutineHandle? dialogCoroHandle) => View("HideSpecificDialog")?.HideSpecificDialog(dialogCoroHandle);

    /// <summary>
    /// Needs a view even though the answer depends on the choice alone; without one it is an empty
    /// string.
    /// </summary>
    public string AdGroupChoice(GenericDialogChoiceState choice) => View("AdGroupChoice")?.AdGroupChoice(choice) ?? "";

    /// <summary>
    /// Only swaps the reference. A previous view that still exists stays in its scene unless
    /// DestroyOldView was called before.
    /// </summary>
    public void SetGenericDialogView(IGenericDialogViewManager view) => this.view = view;

    /// <summary>
    /// Requires that a view was set, so check IsViewAvailable first. The field goes on pointing to
    /// the destroyed view until the next SetGenericDialogView.
    /// </summary>
    public void DestroyOldView() => view!.Destroy();

    /// <summary>
    /// The title goes into the log when there is no view, so the lost request can be recognised.
    /// The result is then null and callback_ is not called.
    /// </summary>
    public CoroutineHandle? Alert(string title_, string body, string btnText_ = "OK", Action? callback_ = null,
        DialogType type = DialogType.ALERT, Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null,
        Func<string>? callbackTimer_ = null, bool isMessageTranslated = false,
        GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy) =>
        View("alert", title_)?.Alert(title_, body, btnText_, callback_, type, sprite_, scaleFactor_, posYDelta_, mat_, callbackTimer_,
            isMessageTranslated, prefabType);

    public void ShowTokenFlyOverToBalance(bool updateVexoHud = false, bool withAnim = true)
    {
        // Checks the view itself instead of using View(), because the flyover is optional and may
        // be missing from a view that exists. Both cases end in the same logged error.
        if (view.Exists() && view.GenericDialogFlyover is { } flyOver && flyOver.Exists())
            flyOver.Fly(VexoHud.Inst.OrNull()?.coinImg.OrNull()?.Transform, VexoHud.Inst.OrNull()?.tokenBalanceText, withAnim, null, updateVexoHud,
                false, null, null, null);
        else
            Complain("ShowTokenFlyOverToBalance");
    }

    public CoroutineHandle? Confirm(string title_, string message_, string btnYesText_ = "Yes", string btnNoText_ = "No",
        Action<bool>? callback_ = null, bool showExitBtn_ = false, DialogType type_ = DialogType.DIALOG, Sprite? sprite_ = null,
        float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy) =>
        View("Confirm", title_)?.Confirm(title_, message_, btnYesText_, btnNoText_, callback_, showExitBtn_, type_, sprite_, scaleFactor_,
            posYDelta_, mat_, callbackTimer_, isMessageTranslated, prefabType);

    public CoroutineHandle? AdChoice(string title_, string message_, string btnAdText_ = "WATCH", string btnCoinText_ = "3,000",
        Action<GenericDialogChoiceState>? callback_ = null, bool showExitBtn_ = true, DialogType type_ = DialogType.DIALOG,
        Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy) =>
        View("AdChoice")?.AdChoice(title_, message_, btnAdText_, btnCoinText_, callback_, showExitBtn_, type_, sprite_, scaleFactor_,
            posYDelta_, mat_, callbackTimer_, isMessageTranslated, prefabType);

    private static void Complain(string purpose, string? info = null) =>
        HOKU.Error($"Trying to use generic dialog {purpose} when generic dialog view is null", HOKU.Topic.GENERIC_DIALOG, info);

    /// <summary>
    /// The gate for nearly all forwarded calls: it returns the view only while that exists,
    /// otherwise logs and returns null. Callers chain with ?. and supply their own default.
    /// </summary>
    private IGenericDialogViewManager? View(string purpose, string? info = null)
    {
        if (view.Exists())
            return view;
        Complain(purpose, info);
        return null;
    }
}
