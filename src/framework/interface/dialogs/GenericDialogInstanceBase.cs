/*
 * Queues requests for a single panel and gives the caller a coroutine handle for each. Alert,
 * Confirm and AdChoice fill a config and pass it to Enqueue, which starts a sequence that waits
 * for the dialog's turn and then until it no longer shows. The panel serves the request at index
 * 0. The click handlers store the choice in confirmState or choiceValue before they start the
 * hide, whose first step reads them for the callback. Taking the head out of genericCfgs while it
 * shows would therefore send its answer to the next request.
 */
using System.Collections;

/// <summary>
/// One look for many requests. They queue here, each waits for its turn among all dialogs, and the first one shows. Its answer goes to the
/// callback when the dialog starts to hide.
/// </summary>
public abstract partial class GenericDialogInstanceBase : UIBaseModalDialogController
{
    public Label? btnTextUI;
    public Label? btnYesTextUI;
    public Label? btnNoTextUI;
    public Label? btnAdTextUI;
    public Label? btnCoinTextUI;
    public GameObject? btnOKObj;
    public GameObject? btnYesObj;
    public GameObject? btnNoObj;

    /// <summary>How "yes" looks where it takes leave, which nobody should do by habit.</summary>
    [OptionalReference]
    public Sprite? farewellSprite;
    public Color farewellOutline;

    /// <summary>The cross in the corner.</summary>
    public GameObject? btnNoExitObj;
    public GameObject? btnAdGroup;
    public GameObject? titleWoodBlock;

    [OptionalReference]
    public GameObject? timerObj;
    public Image? imgUI;
    public Vector2 btnYesPosDefault;
    public Vector2 btnYesPosWhenCentered;

    /// <summary>Where the message lies, across, and how wide it is.</summary>
    public Vector2 contentSizeWhenImgActive;
    public Vector2 contentSizeWhenImgInactive;
    public Vector2 imgOriginPos;

    [OptionalReference]
    public TokenFlyOver? genericDialogFlyover;

    /// <summary>
    /// Found anywhere in a text, whatever the case: "Failed to load" counts because of "fail".
    /// </summary>
    private static readonly string[] ErrorWords = ["error", "fail", "sorry"];

    /// <summary>
    /// New requests join at the end; index 0 is the one that shows or shows next.
    /// </summary>
    private readonly List<GenericDialogShowCfg> genericCfgs = [];
    /// <summary>
    /// This and choiceValue belong to the request now showing. The layout resets both, the click
    /// handlers set them, and Answer reads them.
    /// </summary>
    private GenericDialogConfirmState confirmState = GenericDialogConfirmState.NO;
    private GenericDialogChoiceState choiceValue;

    public override DialogType ModalDialogType
    {
        // Follows the request at the head, so one panel can be an alert now and a dialog next.
        // What is set here is the fallback for an empty queue.
        get => PeekCfg()?.dialogType ?? base.ModalDialogType;
        set => base.ModalDialogType = value;
    }

    /// <summary>The panel can be seen.</summary>
    public bool IsShowingInScene => panel.Exists() && panel.ActiveInHierarchy;

    /// <summary>The panel itself is switched on.</summary>
    public bool IsShowingDialog => panel.Exists() && panel.ActiveSelf;

    /// <summary>
    /// These words end up in the analytics result, as in "confirmed_coins".
    /// </summary>
    public static string AdGroupChoice(GenericDialogChoiceState choice) => choice switch
    {
        GenericDialogChoiceState.LEFT => "ad",
        GenericDialogChoiceState.RIGHT => "coins",
        _ => "none",
    };

    /// <summary>
    /// Null counts as no error. The result decides whether Enqueue logs a warning and which number
    /// Answer reports.
    /// </summary>
    public static bool IsErrorString(string? s) =>
        s != null && ErrorWords.Any(word => s.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// A derived dialog can give its alerts another type. LayOutButtons has to know that type as an
    /// alert, or it is laid out as a choice.
    /// </summary>
    protected virtual GenericDialogType AlertType => GenericDialogType.Alert;

    /// <summary>
    /// The handle runs until the dialog has shown and gone, so a caller can wait on it, or pass it
    /// to HideSpecificDialog to take the request back. Title and captions may be text keys, which
    /// are translated when the dialog is laid out; isMessageTranslated exempts the message.
    /// </summary>
    public CoroutineHandle Alert(string title_, string message_, string btnText_ = "OK", Action? callback_ = null,
        DialogType type = DialogType.ALERT, Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null,
        Func<string>? callbackTimer_ = null, bool isMessageTranslated = false) =>
        Enqueue(new GenericDialogShowCfg
        {
            genericType = AlertType, title = title_, message = message_, btnText = btnText_, callback = callback_, dialogType = type,
            img = sprite_, imgScaleFactor = scaleFactor_, imgPosYDelta = posYDelta_, mat = mat_, callbackTimer = callbackTimer_,
            isMessageTranslated = isMessageTranslated,
        });

    /// <summary>
    /// The callback gets true after "yes" and false however else the dialog ends. An empty "yes"
    /// caption leaves "no" as the sole answer, and showExitBtn_ puts the cross in place of "no".
    /// </summary>
    public CoroutineHandle Confirm(string title_, string message_, string btnYesText_ = "Yes", string btnNoText_ = "No",
        Action<bool>? callback_ = null, bool showExitBtn_ = false, DialogType type_ = DialogType.DIALOG, Sprite? sprite_ = null,
        float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null, bool isMessageTranslated = false) =>
        Enqueue(new GenericDialogShowCfg
        {
            genericType = GenericDialogType.Confirmation, title = title_, message = message_, btnYesText = btnYesText_, btnNoText = btnNoText_,
            callbackBool = callback_, showExitButton = showExitBtn_, dialogType = type_, img = sprite_, imgScaleFactor = scaleFactor_,
            imgPosYDelta = posYDelta_, mat = mat_, callbackTimer = callbackTimer_, isMessageTranslated = isMessageTranslated,
        });

    /// <summary>
    /// The two captions travel in the fields for "yes" and "no". The callback gets LEFT for the ad,
    /// RIGHT for the coins, and CLOSE if the player picks neither.
    /// </summary>
    public CoroutineHandle AdChoice(string title_, string message_, string btnAdText_ = "WATCH", string btnCoinText_ = "3,000",
        Action<GenericDialogChoiceState>? callback_ = null, bool showExitBtn_ = true, DialogType type_ = DialogType.DIALOG,
        Sprite? sprite_ = null, float scaleFactor_ = 1, float posYDelta_ = 0, Material? mat_ = null, Func<string>? callbackTimer_ = null,
        bool isMessageTranslated = false) =>
        Enqueue(new GenericDialogShowCfg
        {
            genericType = GenericDialogType.AdGroup, title = title_, message = message_, btnYesText = btnAdText_, btnNoText = btnCoinText_,
            callbackChoice = callback_, showExitButton = showExitBtn_, dialogType = type_, img = sprite_, imgScaleFactor = scaleFactor_,
            imgPosYDelta = posYDelta_, mat = mat_, callbackTimer = callbackTimer_, isMessageTranslated = isMessageTranslated,
        });

    /// <summary>Takes a request back: hides it if it shows, otherwise it never will.</summary>
    public void HideSpecificDialog(CoroutineHandle? dialogCoroHandle)
    {
        if (dialogCoroHandle == null)
            return;
        // A request that has started must stay in the queue until its hide is over: the hide
        // answers it and then removes the head. Removing it here would let the next request get
        // that answer.
        if (PeekCfg() is { startedShowing: true } current && current.handle == dialogCoroHandle)
        {
            Hide();
            return;
        }
        // A request that still waits is dropped without a callback.
        genericCfgs.RemoveAll(request => request.handle == dialogCoroHandle);
        // Its sequence has to stop along with the waits nested in it, or it would go on waiting
        // for a turn with no request behind it.
        dialogCoroHandle.StopIncludingAllWaitHandles();
    }

    /// <summary>
    /// False for null, and as soon as the request was taken back or its hide has finished.
    /// </summary>
    public bool HasRequest(CoroutineHandle? handle) => handle != null && genericCfgs.Exists(request => request.handle == handle);

    public GenericDialogShowCfg? PeekCfg() => genericCfgs.Count > 0 ? genericCfgs[0] : null;

    public bool TryGetGenericDialogCfg([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out GenericDialogShowCfg? cfg)
    {
        // An empty queue is logged as an error here; callers for whom it is normal use PeekCfg.
        cfg = PeekCfg();
        if (cfg == null)
            HOKU.Error("Show generic config is null for generic dialog!", HOKU.Topic.GENERIC_DIALOG);
        return cfg != null;
    }

    /// <summary>
    /// An alert has one answer, so no choice is stored before the hide.
    /// </summary>
    public CoroutineHandle? OnClickOKButton() => HideAfterClick();

    public CoroutineHandle? OnClickConfirmButton(bool isYES)
    {
        // Stored before the hide starts, because the answer is given as the hide begins.
        confirmState = isYES ? GenericDialogConfirmState.YES : GenericDialogConfirmState.NO;
        return HideAfterClick();
    }

    public CoroutineHandle? OnClickLeftButton() => Choose(GenericDialogChoiceState.LEFT);

    public CoroutineHandle? OnClickRightButton() => Choose(GenericDialogChoiceState.RIGHT);

    /// <summary>The player has answered, too, unless he had done so before and the dialog is about to go.</summary>
    protected override void LeaveWithoutButton()
    {
        // Leaves the stored choice alone: after the layout that is NO or CLOSE, so the request is
        // dismissed, but by the player and not by the system.
        PeekCfg()?.playerClickedButton = true;
        Hide();
    }

    /// <summary>Refreshes the countdown, as often as the scene's heartbeat says.</summary>
    public void OnHeartBeat()
    {
        // Asks the request for its text anew each time. Without a request or a timer nothing
        // happens.
        if (PeekCfg()?.callbackTimer is { } timer)
            SetTimerText(timer());
    }

    /// <summary>
    /// A question gives, for example, "Confirmation.DIALOG." followed by the title as the caller
    /// passed it, so the name doesn't change with the language.
    /// </summary>
    protected override string GetUIScreenNameForAnalytics() =>
        TryGetGenericDialogCfg(out var cfg) ? $"{cfg.genericType}.{cfg.dialogType}.{cfg.title}" : base.GetUIScreenNameForAnalytics();

    private CoroutineHandle Enqueue(GenericDialogShowCfg request)
    {
        // Queued before the sequence starts, so that the request can be found even if the sequence
        // takes its first step at once.
        genericCfgs.Add(request);
        if (IsErrorString(request.message) || IsErrorString(request.title))
            HOKU.Warn($"{request.title}: {request.message}", HOKU.Topic.POPUP);
        return request.handle = UpdateMgr.Inst.StartSequence(WaitForTurnAndAnswer());
    }

    private IEnumerator WaitForTurnAndAnswer()
    {
        yield return WaitQueueShow();
        // Keeps the handle alive while the dialog is up. The check for existence ends the wait if
        // the dialog is destroyed, for example along with its scene.
        while (this.Exists() && IsShowing)
            yield return null;
    }

    private CoroutineHandle? Choose(GenericDialogChoiceState choice)
    {
        choiceValue = choice;
        return HideAfterClick();
    }

    private CoroutineHandle? HideAfterClick()
    {
        // Makes the answer count as the player's in the analytics. The hide goes ahead even if the
        // queue is empty.
        if (TryGetGenericDialogCfg(out var cfg))
            cfg.playerClickedButton = true;
        return WaitHide();
    }

    /// <summary>One request.</summary>
    public class GenericDialogShowCfg
    {
        public string title = "";
        public string message = "";
        public string btnText = "";

        /// <summary>Also the caption for the ad.</summary>
        public string btnYesText = "";

        /// <summary>Also the caption for the coins.</summary>
        public string btnNoText = "";

        /// <summary>A cross in the corner instead of the no button.</summary>
        public bool showExitButton;
        public bool isMessageTranslated;
        public Sprite? img;
        public Material? mat;
        /// <summary>
        /// Multiplies the sprite's pixel size: 200 by 100 at 0.5 is drawn as 100 by 50.
        /// </summary>
        public float imgScaleFactor = 1;
        /// <summary>
        /// Added to the height of imgOriginPos; a positive value moves the picture up.
        /// </summary>
        public float imgPosYDelta;
        public Action? callback;
        public Action<bool>? callbackBool;
        public Action<GenericDialogChoiceState>? callbackChoice;
        /// <summary>
        /// Gives the text of the countdown. Null switches the timer object off.
        /// </summary>
        public Func<string>? callbackTimer;
        public GenericDialogType genericType;
        public DialogType dialogType;
        /// <summary>
        /// Identifies the request when the caller takes it back or asks for it. Enqueue sets it
        /// once the sequence has been started.
        /// </summary>
        public CoroutineHandle? handle;
        /// <summary>
        /// Tells a request that has had its turn, and is owed an answer, from one that still waits
        /// and can be dropped.
        /// </summary>
        public bool startedShowing;
        public bool playerClickedButton;
    }
}
