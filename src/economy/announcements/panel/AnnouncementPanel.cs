/// <summary>
/// The window of an announcement. Its record says what it shows; clicks go back to the controller that opened it. It stays transparent until
/// its background is there, so that nobody sees it blank.
/// <para>The animation calls <see cref="OnEnterHide"/> when it begins to hide and <see cref="OnFinishHide"/> when it has: without the second,
/// the announcement never ends.</para>
/// </summary>
public partial class AnnouncementPanel : Component, IAnnouncementPanelView
{
    public const string FREE_OFFER_ID = "special-offer-free";
    public const string DEFAULT_BUTTON_COLOR = "Green";

    /// <summary>
    /// Positions count: buttonColors holds its sprites in this order, so "Green" is index 1, and a
    /// name put in the middle shifts those after it.
    /// </summary>
    public static readonly string[] ButtonColorNames = ["Blue", "Green", "Gold", "Orange", "Purple", "Red", "Silver", "Grey"];

    /// <summary>Panels hide until their background is ready.</summary>
    public static bool WhiteTextureFix = true;

    /// <summary>Seconds for which a panel waits for its pictures.</summary>
    public static float WhiteTextureTimeout = 2;

    /// <summary>
    /// Lets InitializeImages go ahead although the record's imageDownloadCount isn't 0.
    /// </summary>
    public bool IgnoreImageDownloadCount;

    /// <summary>
    /// Without it the panel isn't hidden while it loads, and IsAnnouncementStillHidden is false, so
    /// no timeout alert comes.
    /// </summary>
    [OptionalReference]
    public CanvasGroup? CanvasGroup;

    [OptionalReference]
    public AnnouncementCharacterView? Character;

    /// <summary>Shown until the background is ready.</summary>
    [OptionalReference]
    public GameObject? NotInitializedInfo;

    [OptionalReference]
    public Animator? Animator;
    public Vector2 TimerPosOverride;
    public bool DisableDefaultButtonLayoutSettings;

    /// <summary>What shrinks into a button of the home screen.</summary>
    [OptionalReference]
    public RectTransform? MultipleOfferAnnouncementRect;

    [OptionalReference]
    public RectTransform? MultipleOfferAnnouncementChildRect;

    [OptionalReference]
    public Label? bannerTitleText;

    [OptionalReference]
    public Label? contentText;

    [OptionalReference]
    public Label? timerText_tmp;

    [OptionalReference]
    public Label? buttonText;

    [OptionalReference]
    public Label? buttonTwoText;

    [OptionalReference]
    public Label? buttonThreeText;

    [OptionalReference]
    public LayoutElement? buttonSpacingLayoutGroup;

    [OptionalReference]
    public GameObject? bannerTitleObj;

    [OptionalReference]
    public GameObject? timerObj;

    [OptionalReference]
    public GameObject? contentObj;

    /// <summary>The row of buttons.</summary>
    [OptionalReference]
    public GameObject? buttonObj;

    [OptionalReference]
    public GameObject? mokuObj;

    [OptionalReference]
    public GameObject? coinObj;

    [OptionalReference]
    public GameObject? starburstObj;

    /// <summary>
    /// OnBackgroundImageReady picks among the three exit buttons only while this object is active.
    /// </summary>
    [OptionalReference]
    public GameObject? exitBtnObj;

    [OptionalReference]
    public GameObject? buttonOneObj;

    [OptionalReference]
    public GameObject? buttonTwoObj;

    [OptionalReference]
    public GameObject? buttonThreeObj;

    /// <summary>The exit button for narrow, middling and wide backgrounds.</summary>
    [OptionalReference]
    public GameObject? exitBtnOneObj;

    [OptionalReference]
    public GameObject? exitBtnTwoObj;

    [OptionalReference]
    public GameObject? exitBtnThreeObj;

    [OptionalReference]
    public GameObject? moreInfoBtnObj;

    [OptionalReference]
    public GameObject? moreInfoObj;

    [OptionalReference]
    public UrlToUIImage? btnUrlToImg;

    [OptionalReference]
    public UrlToUIImage? titleUrlToImg;

    [OptionalReference]
    public UrlToUIImage? timerUrlToImg;

    /// <summary>
    /// Its finished download makes the panel visible. GetBgImgUrl supplies the address.
    /// </summary>
    [OptionalReference]
    public UrlToUIImage? bgUrlToImg;

    [OptionalReference]
    public UrlToUIImage? btnTwoUrlToImg;

    [OptionalReference]
    public UrlToUIImage? btnThreeUrlToImg;

    /// <summary>In the order of <see cref="ButtonColorNames"/>.</summary>
    public Sprite[] buttonColors = [];

    [OptionalReference]
    public Image? btnOneImage;

    [OptionalReference]
    public Image? btnTwoImage;

    [OptionalReference]
    public Image? btnThreeImage;

    [OptionalReference]
    public Image? timerBackgroundImage;

    [OptionalReference]
    public AnimationPlayer? mokuPlayer;
    public bool keepDefaultButtonSpacing;

    /// <summary>The panel sits on a card of the event hub, which has its own say about the buttons.</summary>
    public bool onEventCenterCard;
    public ThemeEntry[] Themes = [];
    public GameObject[] ButtonShineObjects = [];

    [OptionalReference]
    public Material? enabledTmproButtonFont;

    [OptionalReference]
    public Material? disabledTmproButtonFont;

    /// <summary>
    /// Goes back to false at each new pass and stays so while the panel waits for pictures;
    /// WaitForPreloadsNoLonger relies on this.
    /// </summary>
    [NotStored]
    public bool isInitializationDone;

    /// <summary>Which state shows the panel.</summary>
    [NotStored]
    public string animState = ShowWithoutCoins;

    /// <summary>
    /// Null until PanelController is first read. Code that reads this field instead, such as
    /// UpdateTimerText, doesn't create the controller.
    /// </summary>
    protected IAnnouncementPanelController? panelController;
    /// <summary>
    /// Handed over when the controller is made, so a new list assigned later doesn't reach it.
    /// </summary>
    protected List<IUrlToImgState>? requiredImagesToShow;
    protected DIPSCampaignInstanceData? dipsCampaign;
    protected string initialStateName = "idle";

    private const string ShowWithCoins = "show";
    private const string ShowWithoutCoins = "show_noCoins";

    /// <summary>
    /// Given by each call of TryInitializePanelWithRetry and cleared when a hide finishes or the
    /// panel is disabled or destroyed. Read it through Parent, which has a fallback.
    /// </summary>
    private IAnnouncementController? parentAnnouncementController;
    private IEventHubFeatureConfig? eventHub;
    /// <summary>
    /// May be null. Reading it directly avoids the lookup and the error log of the cfg property.
    /// </summary>
    private AnnouncementCfg? _cfg;
    /// <summary>
    /// Lets the cfg property find the record again when _cfg is null or has no id.
    /// </summary>
    private string announcementId = "";
    /// <summary>
    /// The template's own placement, read in OnCreated. PlaceMoreInfo measures from it in each
    /// pass.
    /// </summary>
    private Vector3 moreInfoObjDefaultLocalPosition;
    private Vector3 moreInfoObjDefaultLocalScale = Vector3.one;

    public event Action? AnnouncementFinishedHiding;

    /// <summary>
    /// Raised just before AnnouncementFinishedHiding, for finished and interrupted hides alike.
    /// </summary>
    public event Action? OnHideFinished;

    public DIPSCampaignInstanceData? GetDipsInstance => dipsCampaign;

    public AnnouncementCfg? cfg
    {
        get
        {
            // A record without an id counts as missing. What the lookup finds is stored, so
            // reading this property can change _cfg. The result can still be null, after an error
            // in the log.
            if (string.IsNullOrEmpty(_cfg?.id))
                _cfg = AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(announcementId);
            if (string.IsNullOrEmpty(_cfg?.id))
                HOKU.Error("Announcement cfg should not be null.", HOKU.Topic.ANNOUNCEMENT);
            return _cfg;
        }
        set => _cfg = value;
    }

    /// <summary>
    /// The interface asks for the type IAnnouncementCfg, and C# doesn't let a property of another
    /// type implement it, so this one passes the record on.
    /// </summary>
    IAnnouncementCfg? IAnnouncementPanelView.cfg => cfg;

    /// <summary>Made once, on first use.</summary>
    public virtual IAnnouncementPanelController PanelController => panelController ??= MakeController();

    public void SetActive(bool isActive) => GameObject.SetActive(isActive);

    public virtual void SetToInitialState()
    {
        if (Animator.Exists())
            AnimatorHelper.PlayAnimation(Animator, initialStateName);
        else
            HOKU.Error("No animator on announcement!", HOKU.Topic.ANNOUNCEMENT, $"TemplateId = {_cfg?.GetTemplateId()}");
    }

    /// <summary>
    /// Switches off the objects of each entry, the chosen theme's too, so the controller's Init
    /// calls it before TurnOnThemedObjects. An object shared by two themes then ends up on.
    /// </summary>
    public void TurnOffAllThemedObjects() => SwitchThemed(static _ => true, false);

    /// <summary>
    /// Case doesn't matter, so "winter" matches "Winter". An id without an entry switches nothing
    /// on.
    /// </summary>
    public void TurnOnThemedObjects(string themeId) =>
        SwitchThemed(theme => string.Equals(theme.ThemeID, themeId, StringComparison.OrdinalIgnoreCase), true);

    /// <summary>
    /// Closes the root by way of PanelController, whereas the template's button below goes to
    /// Parent.
    /// </summary>
    public void OnClickExit() => PanelController.Exit();

    public void OnClickExit_WiredToTemplateButton() => Parent?.OnClickExit();

    /// <param name="buttonIndex">1 to 3.</param>
    public void CallForActionButtonClicked_WiredToTemplateButton(int buttonIndex) => Parent?.CallForActionButtonClicked(buttonIndex);

    protected override void OnCreated()
    {
        // OnBackgroundImageReady turns these on again and hides the info. Both places test
        // NotInitializedInfo, so a panel without it keeps its timer text and buttons as they are.
        if (NotInitializedInfo.Exists())
        {
            timerText_tmp.OrNull()?.GameObject.SetActive(false);
            SetButtonObjActive(false);
        }
        // Done this early so that the states note the template's sprites before a download
        // replaces them.
        InitUrlToImgStatesSafelyOnce();
        RegisterForServicesAndEvents();
        if (moreInfoObj.Exists())
            (moreInfoObjDefaultLocalPosition, moreInfoObjDefaultLocalScale) = (moreInfoObj.Transform.LocalPosition, moreInfoObj.Transform.LocalScale);
    }

    protected virtual void RegisterForServicesAndEvents() => eventHub = Services.Of<IEventHubFeatureConfig>();

    protected override void OnDisabled()
    {
        // Puts the template's pictures back and ends a pending wait, as IsDownloading becomes
        // false. The finish callback isn't raised, so this doesn't reveal the panel.
        urlToImgStates?.ForEach(static state => state.SetDefault());
        parentAnnouncementController = null;
    }

    protected override void OnDestroyed()
    {
        bgUrlToImgState?.onFinishedImageDownload -= OnBackgroundImageReady;
        PanelController.ViewDestroyed();
        parentAnnouncementController = null;
    }

    /// <summary>What closes with the panel: the announcement, or the shop in which it lies.</summary>
    protected IAnnouncementRoot? Root => GetComponentInParent<MultipleOffers_AnnouncementInstanceCtrl>(true) ?? (IAnnouncementRoot?)AnnouncementController.Inst.OrNull();

    private IAnnouncementController? Parent
    {
        get
        {
            // A panel whose controller was never given or has been cleared still passes clicks to
            // the global controller, if there is one.
            if (parentAnnouncementController != null)
                return parentAnnouncementController;
            HOKU.Error("AnnouncementPanel does not have an injected controller", HOKU.Topic.ANNOUNCEMENT);
            return AnnouncementController.Inst.OrNull();
        }
    }

    private AnnouncementPanelController MakeController()
    {
        // Fills requiredImagesToShow, which the next statement passes on. Root is looked up once
        // here, so moving the panel under another parent later doesn't change what Exit closes.
        SetImagesRequiredToShowAnnouncement();
        return new AnnouncementPanelController(this, requiredImagesToShow, Locator.Inst.GetRequiredService<IGenericDialogManager>(),
            Root, new AnnouncementPanelAnalytics());
    }

    private void SwitchThemed(Predicate<ThemeEntry> which, bool isOn)
    {
        foreach (var theme in Array.FindAll(Themes, which))
            foreach (var themed in theme.GameObjectsToActivate)
                themed.SetActive(isOn);
    }
}
