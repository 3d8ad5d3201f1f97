/*
 * Gives the rows of the inbox their common parts, click handling, waiting sign and picture
 * download. OnCreated finds the parts, connects the buttons and saves the look of the template; a
 * derived class draws its entry over that in Init, and ResetListItem brings the saved look back
 * before the next entry. Clicks come in through OnClickAccept and OnClickReject and reach the
 * overridable methods only while no block is set. An override should call its base method, which
 * sets that block.
 */
using System.Collections;

/// <summary>
/// What a row shows of one kind of entry. It remembers how the template looked, for a row serves one entry after another. A click blocks the
/// buttons of all rows for a moment.
/// </summary>
public abstract partial class InboxListItemChildUi : Component
{
    private const float ClickPause = 2;
    private const float NoticeableWait = 2;
    private const float LongestWait = 30;

    /// <summary>What a template leaves open is found by its name.</summary>
    [OptionalReference]
    public Label? title;

    [OptionalReference]
    public Label? text;

    [OptionalReference]
    public Image? image;

    [OptionalReference]
    public GameObject? portraitObj;

    [OptionalReference]
    public BetterButton? okBtn;

    [OptionalReference]
    public Label? okBtnText;

    [OptionalReference]
    public BetterButton? cancelBtn;

    /// <summary>The server works on what a click asked for.</summary>
    protected bool isWaiting;

    /// <summary>
    /// Static, so that a click in one row holds back the others too.
    /// </summary>
    private static bool _isBlockClick;

    /// <summary>
    /// Starts as an empty state, so that reading it before OnCreated gives null texts and no
    /// exception.
    /// </summary>
    private ListItemPropertyState _origState = new();
    private CoroutineHandle? _blockButtonCoro;
    private CoroutineHandle? _imageDownloadCoro;
    private UrlToUIImage? _imgDownloader;
    private GameObject? activityIndicator;
    private double startTime;

    static InboxListItemChildUi() => Locator.AddReset(static () => _isBlockClick = false);

    /// <summary>No row takes a click.</summary>
    public static bool IsBlockClick
    {
        get
        {
            // Each read during a block writes a warning, so this is not a property to poll.
            if (_isBlockClick)
                HOKU.Warn("Blocking player input.", HOKU.Topic.NONE);
            return _isBlockClick;
        }
        set => _isBlockClick = value;
    }

    /// <summary>The title as the template has it.</summary>
    public string? TitleTxt => _origState.titleTxt;

    public abstract void Init(IInboxMsgModel data);

    public virtual void ResetData()
    {
    }

    /// <summary>
    /// Makes the row ready for another entry. What still runs is stopped first, so that it cannot
    /// write into the restored template.
    /// </summary>
    public virtual void ResetListItem()
    {
        isWaiting = false;
        _blockButtonCoro?.Stop();
        _imageDownloadCoro?.Stop();
        // A download that ends later compares its address with this one, finds them different and
        // drops its picture.
        _imgDownloader.OrNull()?.url = "";
        // Stopping the block sequence in its pause skips the line that would lift the block.
        // Without this, all rows would stay dead to clicks.
        IsBlockClick = false;
        Restore();
        ShowTemplateTexts();
    }

    public virtual void SetLocalizedTitle() => Write(title, _origState.titleTxt);

    public virtual void SetLocalizedContent() => Write(text, _origState.descTxt);

    public void OnClickAccept()
    {
        if (!IsBlockClick)
            OnClickAcceptSubCtrl();
    }

    public void OnClickReject()
    {
        if (!IsBlockClick)
            OnClickRejectSubCtrl();
    }

    protected static string Translate(string? key) => Text.Inst.TranslateIfContains(key ?? "");

    protected static void Write(Label? label, string? key) => InlinePicText.DrawLocalizedText(label, Translate(key));

    protected virtual void OnClickAcceptSubCtrl()
    {
        // A row without this button sets no block.
        if (okBtn.Exists())
            BlockClicks();
    }

    protected virtual void OnClickRejectSubCtrl()
    {
        if (!IsBlockClick && cancelBtn.Exists())
            BlockClicks();
    }

    protected override void OnCreated()
    {
        // Only a field that is still null is looked up, so a reference set in the template wins.
        // The portrait has no such search and stays null if unset.
        title ??= Part<Label>("title");
        text ??= Part<Label>("text");
        image ??= Part<Image>("niche/picture");
        okBtn ??= Part<BetterButton>("ok");
        okBtnText ??= Part<Label>("ok/label");
        cancelBtn ??= Part<BetterButton>("cancel");
        okBtn.OrNull()?.onClicked.Add(OnClickAccept);
        cancelBtn.OrNull()?.onClicked.Add(OnClickReject);
        // The texts have to be saved before ShowTemplateTexts writes translations over them, for
        // each later reset translates the saved ones again.
        _origState = new ListItemPropertyState
        {
            titleTxt = title.OrNull()?.Text, titleEnabled = IsOn(title), descTxt = text.OrNull()?.Text, descEnabled = IsOn(text),
            sprite = image.OrNull()?.Sprite, material = image.OrNull()?.Material, imageEnabled = IsOn(image), portraitEnabled = portraitObj is { ActiveSelf: true },
            okBtnEnabled = IsOn(okBtn), okBtnTxt = okBtnText.OrNull()?.Text, cancelBtnEnabled = IsOn(cancelBtn),
        };
        ShowTemplateTexts();
    }

    /// <summary>
    /// Gives null both when the path leads nowhere and when the object there has no such component.
    /// </summary>
    protected T? Part<T>(string path) where T : Component => Transform.Find(path)?.GetComponent<T>();

    /// <summary>
    /// Asks for the part's own switch and not its visibility, so a part below a hidden parent is
    /// still saved as on.
    /// </summary>
    protected static bool IsOn(Component? part) => part.Exists() && part.GameObject.ActiveSelf;

    /// <summary>A letter that was deleted slides out, and the inbox looks what is left.</summary>
    protected static void RemoveRow(InboxMessageModel letter)
    {
        if (InboxUIController.Inst.OrNull()?.MsgTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(letter), InboxManager.Inst.Refresh);
    }

    protected static void Switch(Component? part, bool on) => part.OrNull()?.GameObject.SetActive(on);

    /// <summary>For work that the player may have to wait for.</summary>
    protected void InitializeClickActivity()
    {
        (startTime, isWaiting) = (Clock.Time, true);
        // The flag and the time are set before the start, because the loop ends at once when
        // isWaiting is false.
        UpdateMgr.Inst.StartSequence(StartAndStopActivityIndicator());
    }

    protected void MarkClickActivityFinished() => isWaiting = false;

    /// <summary>A picture that comes when the row shows something else is dropped.</summary>
    protected void GetSpriteByUrlFromMsg(IInboxMsgModel msg)
    {
        // Without an image part or an address the template's picture stays.
        if (!image.Exists() || msg.GetImageUrl() is not { Length: > 0 } url)
            return;
        _imgDownloader = image.GameObject.GetOrAddComponent<UrlToUIImage>();
        (_imgDownloader.url, _imgDownloader.autoDownload) = (url, false);
        _imageDownloadCoro = _imgDownloader.GetSprite(url, sprite =>
        {
            // The row may be gone, or reset for another entry, when the picture arrives.
            if (!this.Exists() || !image.Exists() || _imgDownloader.url != url)
                return;
            (image.Sprite, image.Material) = (sprite, null);
            Switch(image, true);
        }, null, this);
    }

    private void BlockClicks()
    {
        // An earlier pause of this row would otherwise run out first and lift the new block too
        // soon.
        _blockButtonCoro?.Stop();
        _blockButtonCoro = UpdateMgr.Inst.StartSequence(DoDisableButton());
    }

    private static IEnumerator DoDisableButton()
    {
        IsBlockClick = true;
        yield return ClickPause;
        IsBlockClick = false;
    }

    private void Restore()
    {
        var state = _origState;
        Switch(title, state.titleEnabled);
        Switch(text, state.descEnabled);
        Switch(image, state.imageEnabled);
        if (image.Exists())
            (image.Sprite, image.Material) = (state.sprite, state.material);
        portraitObj.OrNull()?.SetActive(state.portraitEnabled);
        Switch(okBtn, state.okBtnEnabled);
        Switch(cancelBtn, state.cancelBtnEnabled);
        // Both buttons are made usable whatever they were before, because a derived class may have
        // disabled one while it waited for an answer.
        okBtn.OrNull()?.Interactable = true;
        cancelBtn.OrNull()?.Interactable = true;
    }

    private void ShowTemplateTexts()
    {
        // Goes through the overridable methods, so a derived class can decide what its title and
        // text show after a reset.
        SetLocalizedTitle();
        SetLocalizedContent();
        Write(okBtnText, _origState.okBtnTxt);
    }

    private IEnumerator StartAndStopActivityIndicator()
    {
        // The clean-up is handed over before the loop begins, which is why no call to
        // StopActivityIndicator follows the loop.
        yield return new RunAfterCurrentCoroutine(_ => StopActivityIndicator());
        // The limit is measured from startTime, which moves when the sign appears: work begun at 0
        // shows the sign just after 2, and the wait is given up just after 32. Work that ends
        // before the sign is due shows none.
        while (isWaiting && Clock.Time <= startTime + LongestWait)
        {
            if (Clock.Time > startTime + NoticeableWait && !activityIndicator.Exists())
                StartActivityIndicator();
            yield return null;
        }
    }

    /// <summary>The patience of the wait counts from here.</summary>
    private void StartActivityIndicator()
    {
        startTime = Clock.Time;
        activityIndicator = Instantiate(Resources.Load<GameObject>("ActivityIndicator")!);
    }

    private void StopActivityIndicator()
    {
        // Quick work never made a sign, so there may be nothing to destroy.
        if (activityIndicator.Exists())
            Destroy(activityIndicator);
        activityIndicator = null;
    }

    /// <summary>How the parts looked in the template.</summary>
    private sealed class ListItemPropertyState
    {
        /// <summary>
        /// Texts are kept as the template has them, before translation.
        /// </summary>
        public string? titleTxt;
        public bool titleEnabled;
        public string? descTxt;
        public bool descEnabled;
        public Sprite? sprite;
        public Material? material;
        public bool imageEnabled;
        public bool portraitEnabled;
        public bool okBtnEnabled;
        public string? okBtnTxt;
        public bool cancelBtnEnabled;
    }
}
