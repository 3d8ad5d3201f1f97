/// <summary>The scene's dialogs: one for everyday use, and a larger one for long texts.</summary>
public class GenericDialogManager : Component, IGenericDialogViewManager
{
    /// <summary>
    /// Has to be assigned, since requests that aren't Large, the image position and the confirm
    /// click all go to it without a check.
    /// </summary>
    public GenericDialogInstanceBase? LegacyDialog;
    /// <summary>
    /// May be absent as long as nobody asks for the Large type. The state queries and
    /// HideSpecificDialog test for it first.
    /// </summary>
    public GenericDialogInstanceBase? LargeDialog;

    [OptionalReference]
    public TokenFlyOver? genericDialogFlyover;

    /// <summary>
    /// True as soon as one of the two dialogs says so; a dialog that doesn't exist counts as false.
    /// </summary>
    public bool IsGoingIdle => Any(static dialog => dialog.IsGoingIdle);

    public bool IsShowing => Any(static dialog => dialog.IsShowingInScene);

    public bool IsShowingDialog => Any(static dialog => dialog.IsShowingDialog);

    /// <summary>
    /// Concerns the everyday dialog only, so setting it leaves the large one as it is.
    /// </summary>
    public Vector2 imgOriginPos { get => LegacyDialog!.imgOriginPos; set => LegacyDialog!.imgOriginPos = value; }

    public TokenFlyOver? GenericDialogFlyover => genericDialogFlyover;

    public CoroutineHandle? OnClickConfirmButton(bool isYES = false) => LegacyDialog!.OnClickConfirmButton(isYES);

    public void HideSpecificDialog(CoroutineHandle? dialogCoroHandle)
    {
        // A handle doesn't tell which dialog gave it out, so the large one is asked. Whatever it
        // doesn't know goes to the everyday dialog, even a handle unknown to both.
        var owner = LargeDialog.Exists() && LargeDialog.HasRequest(dialogCoroHandle) ? LargeDialog : LegacyDialog!;
        owner.HideSpecificDialog(dialogCoroHandle);
    }

    public void Destroy() => Destroy(GameObject);

    public string AdGroupChoice(GenericDialogChoiceState choice) => GenericDialogInstanceBase.AdGroupChoice(choice);

    public CoroutineHandle? Alert(string title_, string body, string btnText_ = "OK", Action? callback_ = null,
        DialogType type = DialogType.ALERT, Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null,
        Func<string>? callbackTimer_ = null, bool isMessageTranslated = false,
        GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy) =>
        GetPrefabFromType(prefabType).Alert(title_, body, btnText_, callback_, type, sprite_, scaleFactor_, posYDelta_, mat_, callbackTimer_,
            isMessageTranslated);

    public CoroutineHandle? Confirm(string title_, string message_, string btnYesText_ = "Yes", string btnNoText_ = "No",
        Action<bool>? callback_ = null, bool showExitBtn_ = false, DialogType type_ = DialogType.DIALOG, Sprite? sprite_ = null,
        float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy) =>
        GetPrefabFromType(prefabType).Confirm(title_, message_, btnYesText_, btnNoText_, callback_, showExitBtn_, type_, sprite_, scaleFactor_,
            posYDelta_, mat_, callbackTimer_, isMessageTranslated);

    public CoroutineHandle? AdChoice(string title_, string message_, string btnAdText_ = "WATCH", string btnCoinText_ = "3,000",
        Action<GenericDialogChoiceState>? callback_ = null, bool showExitBtn_ = true, DialogType type_ = DialogType.DIALOG,
        Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy) =>
        GetPrefabFromType(prefabType).AdChoice(title_, message_, btnAdText_, btnCoinText_, callback_, showExitBtn_, type_, sprite_, scaleFactor_,
            posYDelta_, mat_, callbackTimer_, isMessageTranslated);

    /// <summary>
    /// Picks the dialog that Alert, Confirm and AdChoice pass their request to. It is virtual, so a
    /// subclass can route types differently.
    /// </summary>
    protected virtual GenericDialogInstanceBase GetPrefabFromType(GenericDialogPrefabType prefabType)
    {
        if (prefabType == GenericDialogPrefabType.Large)
            return LargeDialog!;
        // An unknown value is logged but still answered: a cast 2, for example, reports an error
        // and then shows in the everyday dialog.
        if (prefabType != GenericDialogPrefabType.Legacy)
            HOKU.Error("Unhandled generic dialog type", HOKU.Topic.GENERIC_DIALOG, prefabType.ToString());
        return LegacyDialog!;
    }

    protected override void OnCreated()
    {
        var service = Locator.Inst.GetRequiredService<IGenericDialogManager>();
        if (service.IsViewAvailable)
        {
            Log.Warning("Replacing generic dialog manager object - probably should not be happening.");
            // Must come before the registration below, because the service destroys whichever view
            // it holds at that moment. In the other order this new object would destroy itself.
            service.DestroyOldView();
        }
        service.SetGenericDialogView(this);
    }

    /// <summary>
    /// The existence check comes before each test, so a missing or destroyed dialog is never asked.
    /// The large one is only asked when the everyday one is missing or answers false.
    /// </summary>
    private bool Any(Func<GenericDialogInstanceBase, bool> test) =>
        LegacyDialog.Exists() && test(LegacyDialog) || LargeDialog.Exists() && test(LargeDialog);
}
