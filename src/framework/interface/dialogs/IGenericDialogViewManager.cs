/// <summary>The dialogs of a scene, which register themselves with the service.</summary>
public interface IGenericDialogViewManager
{
    /// <summary>
    /// Covers both dialogs of the scene: one of them is enough for true.
    /// </summary>
    bool IsGoingIdle { get; }

    bool IsShowing { get; }

    /// <summary>
    /// Belongs to the everyday dialog, whichever one is showing.
    /// </summary>
    Vector2 imgOriginPos { get; set; }

    /// <summary>
    /// Null or already destroyed where the scene has none, so test it before use.
    /// </summary>
    TokenFlyOver? GenericDialogFlyover { get; }

    bool IsShowingDialog { get; }

    CoroutineHandle? OnClickConfirmButton(bool isYES = false);

    void HideSpecificDialog(CoroutineHandle? dialogCoroHandle);

    /// <summary>
    /// Removes the whole game object, not just this component. The service calls it to clear the
    /// old view before a new one registers.
    /// </summary>
    void Destroy();

    string AdGroupChoice(GenericDialogChoiceState choice);

    /// <summary>
    /// The prefab type is resolved here: the view picks a dialog by it and passes on the other
    /// arguments only.
    /// </summary>
    CoroutineHandle? Alert(string title_, string body, string btnText_ = "OK", Action? callback_ = null,
        DialogType type = DialogType.ALERT, Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null,
        Func<string>? callbackTimer_ = null, bool isMessageTranslated = false,
        GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy);

    CoroutineHandle? Confirm(string title_, string message_, string btnYesText_ = "Yes", string btnNoText_ = "No",
        Action<bool>? callback_ = null, bool showExitBtn_ = false, DialogType type_ = DialogType.DIALOG, Sprite? sprite_ = null,
        float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy);

    /// <summary>
    /// Behaves as Alert and Confirm do with the prefab type; an unknown type falls back to the
    /// everyday dialog.
    /// </summary>
    CoroutineHandle? AdChoice(string title_, string message_, string btnAdText_ = "WATCH", string btnCoinText_ = "3,000",
        Action<GenericDialogChoiceState>? callback_ = null, bool showExitBtn_ = true, DialogType type_ = DialogType.DIALOG,
        Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false, GenericDialogPrefabType prefabType = GenericDialogPrefabType.Legacy);
}
