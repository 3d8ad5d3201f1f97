/// <summary>
/// Runs a short series of screens: the player gives stars, gets a gift and, with four stars or
/// more, is asked to the store's page. The view raises clicks and the end of the gift animation as
/// events, and the controller answers by moving _currentScreen on, reporting it and telling the
/// view what to show. HasValidConfig vouches for the reward ids that Init keeps, Init subscribes,
/// and AfterAnnouncementInited opens the first screen. End undoes the subscriptions and a pending
/// wait for the gift, both when the announcement has hidden and when the view is destroyed.
/// </summary>
public interface IRateAppAnnouncementPanelView
{
    event Action<int>? RatingClicked;

    event Action? CallForActionClicked;

    event Action? ExitButtonClicked;

    event Action? OnGiftScreenAnimationFinished;

    void Init();

    void ShowHaveFunScreen();

    void AnimateHaveFunScreen(int rating, Action callback);

    void ShowGiftScreen();

    void AnimateGiftScreen();

    void ShowRateAppScreen();

    void AnimateRateAppScreen(bool turnConfettiOn);

    string GetAppStoreURL();

    void SetupRewards(List<IRewardItem> rewardItems);

    int MaxRewards { get; }
}

/// <summary>Asks how the player likes the game, thanks him with a gift, and leads those who like it to the store's page.</summary>
public class RateAppAnnouncementPanelController(RateAppAnnouncementPanelView panel, List<IUrlToImgState>? requiredImagesToShow,
    IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, ICustomLogger logger,
    IRewardCfgDB rewardDB, IHardwareEventUtils hardwareEventUtils)
    : AnnouncementPanelController(panel, requiredImagesToShow, genericDialog, announcementRoot, analytics)
{
    private const string RATE_APP = "Rate App V2";
    private const string BackContext = "RateAppAnnouncementPanel";
    /// <summary>
    /// The lowest rating that can lead to the store screen: 3 stars end the announcement after the
    /// gift, 4 go on.
    /// </summary>
    private const int LikesIt = 4;

    private readonly IRateAppAnnouncementPanelView rating = panel;
    private List<string> _rewardIds = [];
    private RateAppScreen _currentScreen;
    private int _playerRating;
    private bool _inited;
    /// <summary>
    /// True from a valid rating until the gift arrives, the player exits or End runs. AwaitGift
    /// alone writes it, which keeps pauses and resumes of the back button in pairs.
    /// </summary>
    private bool isAwaitingGift;

    private enum RateAppScreen
    {
        HaveFunScreen = 0,
        GiftScreen = 1,
        RateAppScreen = 2,
    }

    /// <summary>
    /// Joins the ids with commas, so ids "a" and "b" are reported as "a,b" and a single id as
    /// itself.
    /// </summary>
    public string GetGiftId() => string.Join(',', _rewardIds);

    public override bool HasValidConfig(IAnnouncementCfg cfg)
    {
        var ids = cfg.GetOfferRewardIds();
        // The checks run in this order and only the first problem is logged. Init and
        // OnRatingClicked read the first id without looking, so an empty list has to be turned
        // away here.
        var problem = ids.Count == 0 ? "RateApp Announcement must have at least one reward."
            : ids.Count > rating.MaxRewards ? $"RateApp Announcement cannot have more than {rating.MaxRewards} rewards maximum."
            : ids.Find(id => rewardDB.GetIRewards(id).Count == 0) is { } missing ? $"Announcement {cfg.Id} has missing rewards for {missing}"
            : null;
        if (problem != null)
            logger.ErrorLog(problem);
        return problem == null;
    }

    public override void Init(IAnnouncementCfg cfg)
    {
        // A second Init before End would subscribe the handlers twice, and one tap on a star would
        // then claim the gift twice.
        if (_inited)
            return;
        base.Init(cfg);
        (_inited, _playerRating, _rewardIds) = (true, 0, cfg.GetOfferRewardIds());
        _view.AnnouncementFinishedHiding += End;
        rating.RatingClicked += OnRatingClicked;
        rating.CallForActionClicked += OnCallForActionClicked;
        rating.ExitButtonClicked += OnExitClicked;
        rating.OnGiftScreenAnimationFinished += OnGiftScreenAnimationFinished;
        rating.Init();
        rating.SetupRewards(rewardDB.GetIRewards(_rewardIds[0]));
    }

    /// <summary>The panel has written the record's own texts by then.</summary>
    public override void AfterAnnouncementInited(IAnnouncementCfg cfg) => ShowHaveFunScreen();

    public override void ViewDestroyed()
    {
        base.ViewDestroyed();
        End();
    }

    public void OnRatingClicked(int stars)
    {
        if (stars is < 1 or > 5)
        {
            logger.ErrorLog("RateAppAnnouncementPanelController - Rating must be within 1 to 5 range.");
            return;
        }
        // Goes before the claim, so that the HUD is handed the coin balance without the gift and
        // can count up from there once it arrives.
        AwaitGift(true);
        Report("have_fun", "rate", count: stars);
        _playerRating = stars;
        // He isn't asked again, so the gift is his before it is shown.
        RewardClaimCenter.ClaimRewards(_rewardIds[0], RATE_APP, RATE_APP);
        rating.AnimateHaveFunScreen(stars, ShowGiftScreen);
    }

    public void OnCallForActionClicked()
    {
        // AnimateGiftScreen can finish at once and move _currentScreen on to the store screen; the
        // else keeps that same click from opening the store as well.
        if (_currentScreen == RateAppScreen.GiftScreen)
        {
            rating.AnimateGiftScreen();
            Report("gift", "collect", GetGiftId());
        }
        else if (_currentScreen == RateAppScreen.RateAppScreen)
        {
            Report("rate_app", "yes");
            WebPages.Open(rating.GetAppStoreURL());
            Exit();
        }
    }

    public void OnExitClicked()
    {
        AwaitGift(false);
        if (_currentScreen == RateAppScreen.RateAppScreen)
            rating.AnimateRateAppScreen(false);
        if (_currentScreen != RateAppScreen.GiftScreen)
            Report(_currentScreen == RateAppScreen.RateAppScreen ? "rate_app" : "have_fun", "exit");
        Exit();
    }

    private void ShowHaveFunScreen()
    {
        _currentScreen = RateAppScreen.HaveFunScreen;
        Report("have_fun", "show");
        rating.ShowHaveFunScreen();
    }

    private void ShowGiftScreen()
    {
        _currentScreen = RateAppScreen.GiftScreen;
        Report("gift", "show", GetGiftId());
        rating.ShowGiftScreen();
    }

    private void OnGiftScreenAnimationFinished()
    {
        AwaitGift(false);
        // A player with 3 stars or fewer leaves here with his gift, and so does a happier one
        // whose device cannot open the page, since the last screen would have nothing to offer
        // him.
        if (_playerRating < LikesIt || !WebPages.CanOpen(rating.GetAppStoreURL()))
        {
            Exit();
            return;
        }
        _currentScreen = RateAppScreen.RateAppScreen;
        Report("rate_app", "show");
        rating.ShowRateAppScreen();
        rating.AnimateRateAppScreen(true);
    }

    /// <summary>
    /// Can run twice, on hiding and on destruction: removing a handler that is already gone does
    /// nothing, and AwaitGift returns when no gift is awaited. Clearing _inited lets the next Init
    /// through.
    /// </summary>
    private void End()
    {
        _inited = false;
        AwaitGift(false);
        _view.AnnouncementFinishedHiding -= End;
        rating.RatingClicked -= OnRatingClicked;
        rating.CallForActionClicked -= OnCallForActionClicked;
        rating.ExitButtonClicked -= OnExitClicked;
        rating.OnGiftScreenAnimationFinished -= OnGiftScreenAnimationFinished;
    }

    /// <summary>From the first star on, there is no way back before the gift, and its coins count up when they arrive.</summary>
    private void AwaitGift(bool isAwaited)
    {
        // Without this check, closing before a star was given would resume a back button that was
        // not paused here and roll up the coins for no gift.
        if (isAwaited == isAwaitingGift)
            return;
        isAwaitingGift = isAwaited;
        if (isAwaited)
        {
            hardwareEventUtils.PauseBackButton(BackContext);
            VexoHud.WaitFor(panel, PlayerData.GetPlayerData().GetCoins());
        }
        else
        {
            hardwareEventUtils.ResumeBackButton(BackContext);
            VexoHud.CountFor(panel);
            PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(withSFX: true, setPrevCoinsToCurrentlyDisplayedCoins: true);
        }
    }

    private static void Report(string screen, string what, string gift = "", int count = 0) =>
        UIAnalyticHelper.SendLegacyUIEvent("app_review2", screen, what, gift, value_int: count);
}
