/// <summary>
/// Shows a single reward on a full-screen card and tells the caller how far showing and hiding have
/// come. The controller first has the view take in the data and the three callbacks and then shows
/// it; after that the hooks of the base screen run the callbacks, switch the music and clean up.
/// Those hooks read the fields set by InitSingleRewardSequence, so it must come before Show. The
/// reward and the loaded background are kept because both need releasing: the background after
/// hiding, the decoration icons on destruction.
/// </summary>
public interface ISingleRewardSequenceView
{
    void InitSingleRewardSequence(SingleRewardSequenceData rewardData, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback);

    void Show();
}

/// <summary>
/// Knows the view by its interface and keeps nothing else, so it can drive another view just as
/// well.
/// </summary>
public class SingleRewardSequenceController(ISingleRewardSequenceView singleRewardSequenceView)
{
    public void ShowSingleRewardSequence(SingleRewardSequenceData rewardData, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback)
    {
        singleRewardSequenceView.InitSingleRewardSequence(rewardData, didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
        singleRewardSequenceView.Show();
    }
}

/// <summary>One reward on a card over the whole screen.</summary>
[CanUnloadPrefabInstance]
public class SingleRewardSequence : UIBaseController, ISingleRewardSequenceView
{
    private const float MusicBlend = 0.25f;

    [OptionalReference]
    public PrefabInstance? betupV2DayBgPrefabInstance;

    [OptionalReference]
    public PrefabInstance? betupV2NightBgPrefabInstance;
    public Label? rewardText;
    public Label? rewardCount;
    public Label? rewardDescripiton;
    public GameObject? rewardDescripitonGO;
    public Image? rewardImage;
    public BetterButton? exitButton;
    public GameObject? defaultBg;
    public GameObject? fccBg;
    public Image? cardFrontImg;
    public Image? cardBackImg;
    public Sprite? defaultCardFront;
    public Sprite? defaultCardBack;
    public Sprite? fccCardFront;
    public Sprite? fccCardBack;

    [OptionalReference]
    public Material? defaultCardMat;

    [OptionalReference]
    public Material? fccCardMat;

    [NotStored]
    public SingleRewardSequenceController? controller;

    /// <summary>
    /// Kept until destruction, when its decoration icons are unloaded. It may be null, and then
    /// there is nothing to unload.
    /// </summary>
    private IRewardItem? shown;
    /// <summary>
    /// The placeholder whose background was loaded, so that it can be taken down after hiding.
    /// </summary>
    private PrefabInstance? background;
    private Action? onDidStartHideCallback;
    private Action? onDidFinishHideCallback;
    private Action? onDidFinishShowCallback;

    public static SingleRewardSequence? Inst => Sole<SingleRewardSequence>.Inst;

    protected override string BackButtonContext => "single_reward_sequence";

    public void InitSingleRewardSequence(SingleRewardSequenceData rewardData, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback)
    {
        (onDidStartHideCallback, onDidFinishHideCallback, onDidFinishShowCallback) = (didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
        shown = rewardData.rewardItem;
        var (isChallenge, hasDescription) = (rewardData.showFccBg, rewardData.rewardDescription.Length > 0);
        // Names are written as they stand within a sentence; this one is a title.
        rewardText.OrNull()?.Text = rewardData.rewardText.AsHeading();
        rewardCount.OrNull()?.Text = rewardData.rewardCount;
        // A null sprite or material is assigned too, so nothing of an earlier reward stays behind.
        if (rewardImage.Exists())
            (rewardImage.Sprite, rewardImage.Material) = (rewardData.rewardImage, rewardData.mat);
        exitButton.OrNull()?.GameObject.SetActive(true);
        defaultBg.OrNull()?.SetActive(!isChallenge);
        fccBg.OrNull()?.SetActive(isChallenge);
        // Comes in addition to the choice between defaultBg and fccBg; with neither flag set
        // nothing is loaded.
        if (rewardData.showBetupV2Day)
            LoadBackground(betupV2DayBgPrefabInstance);
        if (rewardData.showBetupV2Night)
            LoadBackground(betupV2NightBgPrefabInstance);
        rewardDescripiton.OrNull()?.Text = rewardData.rewardDescription;
        rewardDescripitonGO.OrNull()?.SetActive(hasDescription);
        Services.Of<ILorvaneAnalyticsV2Service>().SendUIEvent("single_item_reward_desc", hasDescription ? "shown" : "not_shown", rewardData.rewardText,
            rewardData.rewardItemForAnalytic);
        Dress(cardFrontImg, isChallenge ? fccCardFront : defaultCardFront, isChallenge ? fccCardMat : defaultCardMat);
        Dress(cardBackImg, isChallenge ? fccCardBack : defaultCardBack, isChallenge ? fccCardMat : defaultCardMat);
    }

    /// <summary>
    /// The hide runs the hooks below, and with them the caller's two hide callbacks.
    /// </summary>
    public void OnClickExitButton() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<SingleRewardSequence>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Given up before the unloading, so the place doesn't depend on how that ends.
        Sole<SingleRewardSequence>.Leave(this);
        // The services are fetched inside the block as well, so a failure there is logged too and
        // doesn't leave this method.
        try
        {
            shown?.UnloadDecorationIcons(Services.Of<IGameStateMachine>(), Services.Of<IAnimalSanctuaryUtils>(), Services.Of<IAnimalSanctuaryManager>());
        }
        catch (Exception exception)
        {
            HOKU.Error("SingleRewardSequence.UnloadAllBundlesForNonSanctuaryState() - exception thrown", HOKU.Topic.ANIMAL_SANCTUARY, exception);
        }
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Jukebox.InstNoCreate?.PlayMusic("Music_chestCollect", MusicBlend);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        onDidFinishShowCallback?.Invoke();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        onDidStartHideCallback?.Invoke();
        Jukebox.InstNoCreate?.PlayMusic("Music_mokuMenu", MusicBlend);
        Services.Of<IShopV3Manager>().TryUpdateHudItemTotals();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        // The field is emptied before the call: the callback may set up this screen again, and
        // clearing afterwards would wipe out the new one. It also keeps a second hide from running
        // the old callback again.
        var finished = onDidFinishHideCallback;
        onDidFinishHideCallback = null;
        finished?.Invoke();
        if (background.Exists())
            background.UnInstantiate();
        background = null;
        Services.Of<IRewardViewDipsService>().TriggerRewardCollected();
    }

    /// <summary>
    /// Tolerates a missing card image. A null picture or material is still assigned, so the
    /// optional card materials may stay unset.
    /// </summary>
    private static void Dress(Image? card, Sprite? picture, Material? material)
    {
        if (card.Exists())
            (card.Sprite, card.Material) = (picture, material);
    }

    private void LoadBackground(PrefabInstance? placeholder)
    {
        if (!placeholder.Exists())
            return;
        // Set before loading starts, so OnDidFinishHide finds it even while the load is under way.
        background = placeholder;
        GiftBoxRewardBackgroundView.LoadAndCall(placeholder, null, callOnFailure: false, activityIndicator: true);
    }
}
