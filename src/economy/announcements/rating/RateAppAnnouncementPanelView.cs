/*
 * Draws the rating, gift and store screens on one panel by swapping texts, button and tile groups,
 * and holds no rule about which screen comes next. Button handlers lock what was pressed and raise
 * an event; the controller made in PanelController hears it and calls back one of the Show or
 * Animate methods. Two animations report back: the stars through the callback they are given, the
 * gift through OnGiftScreenAnimationFinished. Each Show method sets up the parts its screen needs,
 * since the same objects serve the others too.
 */
using System.Collections;

public class RateAppAnnouncementPanelView : AnnouncementPanel, IRateAppAnnouncementPanelView
{
    public Label? captionText;
    public Label? captionBotText;
    public PullObjectsToTarget? rewardItemCelebrationView;
    public GameObject? rewardItemGroup;
    public GameObject? rewardItemTemplate;
    public int maxRewards = 3;
    public GameObject? ratingButtonGroup;

    /// <summary>Each with a button and an animator.</summary>
    public GameObject[] ratingButtonStars = [];
    /// <summary>
    /// The wait after each star has started to show, yielded to the sequence before the next one.
    /// </summary>
    public float starAnimTiming = 0.3f;
    /// <summary>
    /// The wait between the start of the hiding animations and the callback that brings the next
    /// screen.
    /// </summary>
    public float starFullDelay = 0.5f;

    [OptionalReference]
    public GameObject? confettiSystem;

    /// <summary>Lies behind the last screen as soon as it is there.</summary>
    public UrlToUIImage? rateAppScreenBackground;
    public string havefun_title = "rate_fun_title";
    public string havefun_caption = "rate_fun_caption";
    public string gift_title = "rate_gift_title";
    public string gift_caption = "rate_gift_caption";
    public string gift_button = "collect_text";
    public string rateapp_title = "rate_app_title";
    public string rateapp_captionBot = "rate_app_caption";
    public string rateapp_button = "rate_app_button";

    private readonly List<GameObject> _rewardItemObjects = [];
    private UrlToImgState? _rateAppScreenBackgroundState;
    /// <summary>
    /// Set by the download callback of the background image. Until then the last screen appears
    /// without that image, so a slow download does not hold the flow up.
    /// </summary>
    private bool _changeBackgroundImage;

    public event Action<int>? RatingClicked;

    public event Action? CallForActionClicked;

    public event Action? ExitButtonClicked;

    public event Action? OnGiftScreenAnimationFinished;

    public int MaxRewards => maxRewards;

    public override IAnnouncementPanelController PanelController
    {
        get
        {
            if (panelController != null)
                return panelController;
            // Has to come before the constructor call, which passes on requiredImagesToShow as it
            // stands at that moment.
            SetImagesRequiredToShowAnnouncement();
            var services = Locator.Inst;
            return panelController = new RateAppAnnouncementPanelController(this, requiredImagesToShow, services.GetRequiredService<IGenericDialogManager>(),
                Root, new AnnouncementPanelAnalytics(), services.GetRequiredService<ICustomLogger>(),
                services.GetRequiredService<IRewardCfgDB>(), services.GetRequiredService<IHardwareEventUtils>());
        }
    }

    /// <summary>Only what was shown before is put back.</summary>
    public void Init() => confettiSystem.OrNull()?.SetActive(false);

    public string GetAppStoreURL() => Locator.Inst.GetRequiredService<ILorvaneUrls>().AndroidAppPage;

    /// <param name="rating">1 to 5.</param>
    public void OnRatingClicked(int rating)
    {
        // Exit button and stars are locked before the event goes out. The controller claims the
        // gift for each valid rating it receives, so a second tap during the animation must not
        // get through.
        exitBtnObj!.SetActive(false);
        SwitchStars(false);
        RatingClicked?.Invoke(rating);
    }

    public void OnCallForActionClicked()
    {
        // Locked before the event, not after: a handler may bring up the next screen at once, and
        // UpdateScreenText must have the last word in unlocking the button.
        SetButtonInteractableState(0, false);
        CallForActionClicked?.Invoke();
    }

    public void OnExitClicked() => ExitButtonClicked?.Invoke();

    public void SetupRewards(List<IRewardItem> rewardItems)
    {
        // Tiles of an earlier setup go first, or the new ones would be added beside them.
        ClearRewards();
        foreach (var reward in rewardItems)
        {
            var tile = Instantiate(rewardItemTemplate!, rewardItemGroup!.Transform);
            tile.GetComponent<SingleRewardView>()!.SetReward(reward, RewardMaterialSetting.Normal);
            _rewardItemObjects.Add(tile);
        }
    }

    public void ShowHaveFunScreen()
    {
        // The panel may have been left at its last screen, so the background is hidden and the
        // exit button and stars, locked by a rating, are given back.
        rateAppScreenBackground!.GameObject.SetActive(false);
        exitBtnObj!.SetActive(true);
        SwitchStars(true);
        PlayStars("rate_app_star_empty", 0, ratingButtonStars.Length);
        UpdateScreenText(havefun_title, havefun_caption, "", "");
        ShowPart(ratingButtonGroup);
    }

    public void AnimateHaveFunScreen(int rating, Action callback) => UpdateMgr.Inst.StartSequence(GameObject, DoAnimateStars(rating, callback));

    public void ShowGiftScreen()
    {
        // The exit button stays hidden here, as OnRatingClicked left it, so the collect button is
        // the way on.
        UpdateScreenText(gift_title, gift_caption, "", gift_button);
        ShowPart(rewardItemGroup);
    }

    public void AnimateGiftScreen()
    {
        // The tiles fly to the coin image of the HUD. Without a HUD or its image there is no
        // target, and the gift counts as arrived at once; otherwise the controller would wait for
        // an event that does not come.
        if (VexoHud.Inst.OrNull()?.coinImg.OrNull() is { } coins)
            rewardItemCelebrationView!.StartAnimationSequence(_rewardItemObjects, coins.GameObject, OnGiftArrived);
        else
            OnGiftArrived();
    }

    public void ShowRateAppScreen()
    {
        rateAppScreenBackground!.GameObject.SetActive(_changeBackgroundImage);
        // Hidden since the rating; from here on the player may leave without going to the store.
        exitBtnObj!.SetActive(true);
        UpdateScreenText(rateapp_title, "", rateapp_captionBot, rateapp_button);
        ShowPart(null);
    }

    public void AnimateRateAppScreen(bool turnConfettiOn) => confettiSystem.OrNull()?.SetActive(turnConfettiOn);

    protected override void InitUrlToImgStatesSafelyOnce()
    {
        base.InitUrlToImgStatesSafelyOnce();
        // Made once and kept, so later calls do not replace a state whose download may still be
        // running.
        _rateAppScreenBackgroundState ??= new UrlToImgState(rateAppScreenBackground) { onFinishedImageDownload = _ => _changeBackgroundImage = true };
    }

    protected override void DownloadImages()
    {
        base.DownloadImages();
        // With no config or an empty address nothing is downloaded, _changeBackgroundImage stays
        // false and the last screen does without the image.
        if (RateAppConfig.Inst is { dipRateAppScreenImgUrl: { Length: > 0 } url })
            _rateAppScreenBackgroundState!.DownloadOrSetDefault(url);
    }

    private void OnGiftArrived()
    {
        // The controller moves on first, and the tiles are destroyed only after its handlers have
        // returned.
        OnGiftScreenAnimationFinished?.Invoke();
        ClearRewards();
    }

    private void ClearRewards()
    {
        _rewardItemObjects.ForEach(static tile => Destroy(tile));
        _rewardItemObjects.Clear();
    }

    /// <summary>
    /// Shows one group and hides the other; null matches neither and hides both, as the store
    /// screen needs.
    /// </summary>
    private void ShowPart(GameObject? part)
    {
        ratingButtonGroup!.SetActive(part == ratingButtonGroup);
        rewardItemGroup!.SetActive(part == rewardItemGroup);
    }

    private void SwitchStars(bool isOn)
    {
        foreach (var star in ratingButtonStars)
            star.GetComponent<BetterButton>()!.Interactable = isOn;
    }

    private void PlayStars(string state, int from, int to)
    {
        // The end is not included: from 3 to 5 plays stars 3 and 4, and equal bounds play none. A
        // bound beyond the array throws, so there must be at least as many stars as the highest
        // rating sent.
        foreach (var star in ratingButtonStars[from..to])
            AnimatorHelper.PlayAnimation(star.GetComponent<Animator>(), state);
    }

    private IEnumerator DoAnimateStars(int rating, Action callback)
    {
        // With 3 of 5 stars, stars 0, 1 and 2 show one after another, then those three play their
        // hiding and stars 3 and 4 the hiding of empty ones. The callback comes last, so a
        // sequence that is stopped early does not reach the next screen.
        for (var i = 0; i < rating; i++)
        {
            PlayStars("rate_app_star_show", i, i + 1);
            yield return starAnimTiming;
        }
        PlayStars("rate_app_star_hide", 0, rating);
        PlayStars("rate_app_star_empty_hide", rating, ratingButtonStars.Length);
        yield return starFullDelay;
        callback();
    }

    private void UpdateScreenText(string title, string caption, string captionBot, string button)
    {
        bannerTitleText!.Text = Text.Inst.TranslateIfContains(title);
        captionText!.Text = Text.Inst.TranslateIfContains(caption);
        captionBotText!.Text = Text.Inst.TranslateIfContains(captionBot);
        buttonText!.Text = Text.Inst.TranslateIfContains(button);
        // An empty button text means the screen has no button, as on the rating screen, where the
        // stars take its place.
        buttonObj!.SetActive(button != "");
        buttonOneObj!.SetActive(button != "");
        // Undoes the lock that OnCallForActionClicked set on the previous screen.
        SetButtonInteractableState(0, true);
    }
}
