/// <summary>
/// The dialogs that every feature uses. Texts may be keys. The handle ends when the dialog is closed; there is none while no view exists.
/// </summary>
public interface IGenericDialogManager
{
    /// <summary>
    /// Keep the handle if the alert may have to be withdrawn, since HideSpecificDialog needs it.
    /// The callback carries no answer, as there is only one button.
    /// </summary>
    CoroutineHandle? Alert(string title_, string body, string btnText_ = "OK", Action? callback_ = null,
        DialogType type = DialogType.ALERT, Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null,
        Func<string>? callbackTimer_ = null, bool isMessageTranslated = false,
        GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy);

    /// <summary>
    /// The exit button is off unless asked for, unlike in AdChoice.
    /// </summary>
    CoroutineHandle? Confirm(string title_, string message_, string btnYesText_ = "Yes", string btnNoText_ = "No",
        Action<bool>? callback_ = null, bool showExitBtn_ = false, DialogType type_ = DialogType.DIALOG, Sprite? sprite_ = null,
        float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy);

    /// <summary>
    /// The callback gets LEFT for the ad, RIGHT for the coins, or CLOSE, so handle all three; the
    /// exit button is on by default.
    /// </summary>
    CoroutineHandle? AdChoice(string title_, string message_, string btnAdText_ = "WATCH", string btnCoinText_ = "3,000",
        Action<GenericDialogChoiceState>? callback_ = null, bool showExitBtn_ = true, DialogType type_ = DialogType.DIALOG,
        Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy);

    /// <summary>
    /// Takes a handle that Alert, Confirm or AdChoice returned, and finds the dialog it belongs to.
    /// </summary>
    void HideSpecificDialog(CoroutineHandle? dialogCoroHandle);

    bool IsShowing { get; }

    bool IsShowingDialog { get; }

    bool IsGoingIdle { get; }

    Vector2 imgOriginPos { get; set; }

    CoroutineHandle? OnClickConfirmButton(bool isYES = false);

    string AdGroupChoice(GenericDialogChoiceState choice);

    /// <summary>
    /// Does nothing but log an error when the scene has no view or its view has no flyover.
    /// </summary>
    void ShowTokenFlyOverToBalance(bool updateVexoHud = false, bool withAnim = true);

    /// <summary>
    /// Asking this logs nothing, unlike the other state queries, so it suits a check beforehand.
    /// </summary>
    bool IsViewAvailable { get; }

    /// <summary>
    /// A new view calls this when it is created, after DestroyOldView if an older one is still
    /// available.
    /// </summary>
    void SetGenericDialogView(IGenericDialogViewManager view);

    /// <summary>
    /// Valid only once a view has been set.
    /// </summary>
    void DestroyOldView();
}
