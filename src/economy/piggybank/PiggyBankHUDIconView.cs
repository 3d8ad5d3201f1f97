using System.Collections;
using System.Globalization;

/// <summary>The bank on the home screen. What a level has put in rolls up when the player is back.</summary>
public class PiggyBankHUDIconView : PiggyBankTimedView
{
    private const string BackContext = "PiggyBankHudIcon";
    private const float BubbleTime = 1;
    private const float RollupTime = 0.5f;
    private const float RestTime = 0.2f;
    private const float HintTime = 8;

    public PiggyBankRewardsView? PiggyBankRewards;
    public Label? RollupValue;
    public GameObject? bubbleObj;
    public GameObject? fullTextObject;

    /// <summary>Calls for a tap.</summary>
    public GameObject? FtueGroup;
    public BetterButton? BankButton;
    public Animator? PiggyAnimator;
    public Animator? DepositAnimator;

    private readonly PiggyBankAnalytics _analytics = new();
    private IPiggyBankFeatureConfig? _config;
    private BackButtonGuard? backButton;
    private CoroutineHandle? rollup;
    private CoroutineHandle? hint;
    private bool _hudStateAllowsShow;
    private int _oldValue;

    public static PiggyBankHUDIconView? Inst { get; private set; }

    public bool IsShowing => panel is { ActiveSelf: true };

    public bool IsPlayingDepositAnim => rollup is { IsDone: false };

    protected override bool TrackUIScreenAnalytics => false;

    private static IHUDButtonEventManager HudEvents => Locator.Inst.GetRequiredService<IHUDButtonEventManager>();

    public void EnableButton() => BankButton.OrNull()?.Interactable = true;

    public void DisableButton() => BankButton.OrNull()?.Interactable = false;

    public void HideView() => Hide();

    public bool WillShowFtue()
    {
        if (_config != null)
            return ShouldShowFtue();
        HOKU.Error("Can't trigger pb ftue, no controller", HOKU.Topic.PIGGY_BANK);
        return false;
    }

    public void IconClicked()
    {
        backButton!.StopListening();
        if (!_config!.IsFtueEnabled() || Bank.HasSeenThreePanelFtue)
            Services.Of<IPiggyBankViewSpawner>().SpawnMainUI();
        else
        {
            BottomHudFtueUIController.LoadAndCall(static guide => guide!.InitializeFtueAndShow(FtueType.FTUE_PIGGY_BANK, false, static () =>
            {
                Bank.SetThreePanelFtueSeen();
                Services.Of<IPiggyBankViewSpawner>().SpawnMainUI();
            }), false, true);
        }
        _config.SetCanShowHudFtueOnIsland(false);
        ShowFtue();
        _analytics.SendHudClickedEvent(Bank.PlayerData, _config);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Inst.Exists())
        {
            Destroy(GameObject);
            return;
        }
        Inst = this;
        this.RunAfterBarrier(SetUp);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst != this)
            return;
        Inst = null;
        backButton?.Release();
        if (_config == null)
            return;
        HudEvents.OnEvent -= OnHudEvent;
        var bank = Bank.PlayerData;
        bank.OnBankReset -= OnBankReset;
        bank.OnBankDeposit -= OnBankDeposit;
        bank.fillThresholdHitEvent -= OnFillThresholdHit;
        bank.fillThresholdMissedEvent -= OnFillThresholdMissed;
    }

    protected override void OnStep()
    {
        if (_config != null && IsShowing)
            UpdateTimer();
    }

    private void SetUp()
    {
        _config = Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>();
        backButton = new BackButtonGuard(Services.Of<IHardwareEventUtils>(), BackContext);
        HudEvents.OnEvent += OnHudEvent;
        var bank = Bank.PlayerData;
        bank.OnBankReset += OnBankReset;
        bank.OnBankDeposit += OnBankDeposit;
        bank.fillThresholdHitEvent += OnFillThresholdHit;
        bank.fillThresholdMissedEvent += OnFillThresholdMissed;
        _hudStateAllowsShow = HudEvents.IsButtonAllowedToShow("PiggyBank");
        UpdateVisibility();
    }

    private void OnHudEvent(HUDButtonEvent hudEvent)
    {
        if (hudEvent is not (HUDButtonEvent.PiggyBankMustHide or HUDButtonEvent.PiggyBankAllowedToShow))
            return;
        _hudStateAllowsShow = hudEvent == HUDButtonEvent.PiggyBankAllowedToShow;
        UpdateVisibility();
    }

    private void OnBankReset()
    {
        // The next bank begins anew.
        _oldValue = 0;
        UpdateVisibility();
    }

    private void OnBankDeposit(int newValue, int oldValue)
    {
        if (IsShowing)
            UpdateCoins();
    }

    private void OnFillThresholdHit() => _analytics.SendFillThresholdHitEvent(Bank.PlayerData, _config!);

    private void OnFillThresholdMissed() => _analytics.SendFillThresholdMissedEvent(Bank.PlayerData, _config!);

    private void UpdateVisibility()
    {
        if (!_hudStateAllowsShow || !_config!.IsPiggyBankActiveOrTryStartingANewOne()
            || Services.Of<IGameModeManager>().GetGameTypeFromGameMode()
                is LorvaneActiveGameInfo.LorvaneGameType.BetupV2 or LorvaneActiveGameInfo.LorvaneGameType.BetupV2_AnimalSanctuary)
        {
            backButton?.StopListening();
            Hide();
            return;
        }
        Show();
        fullTextObject.OrNull()?.SetActive(Bank.IsPiggyBankFull());
        PiggyBankRewards.OrNull()?.SetExtraReward(_config.GetExtraRewardId());
        UpdateTimer();
        ShowFtue();
        EnableButton();
        UpdateCoins();
        var look = _config.GetAnimState();
        AnimatorHelper.PlayAnimation(PiggyAnimator, look, waitToEnableAnimator: true);
        Bank.PlayerData.ViewedCurrentPiggyBank(look);
        Bank.CheckAndActivateFillThresholdNotHitTimer();
    }

    private void UpdateCoins()
    {
        var (old, now) = (_oldValue, Bank.CurrentValue);
        _oldValue = now;
        if (now > old)
            UpdateMgr.Inst.StartSequence(ref rollup, GameObject, DoPiggyBankDeposit(now, old));
        else
            PiggyBankRewards.OrNull()?.SetCoinReward(now);
    }

    private IEnumerator DoPiggyBankDeposit(int newValue, int oldValue)
    {
        PiggyBankRewards.OrNull()?.SetCoinReward(oldValue);
        bubbleObj.OrNull()?.SetActive(true);
        RollupValue.OrNull()?.Text = "+" + (newValue - oldValue).ToString(CultureInfo.InvariantCulture);
        AnimatorHelper.PlayAnimation(DepositAnimator, "deposit", waitToEnableAnimator: true);
        yield return BubbleTime;
        Jukebox.InstNoCreate?.PlaySFX("SFX_tokenLoop");
        for (var time = 0f; time < RollupTime; time += Clock.RealDelta)
        {
            PiggyBankRewards.OrNull()?.SetCoinReward((int)(oldValue + (newValue - oldValue) * MathUtil.Clamp01(time / RollupTime)));
            yield return null;
        }
        Jukebox.InstNoCreate?.FadeOutSFX("SFX_tokenLoop", 0);
        Jukebox.InstNoCreate?.PlaySFX("SFX_tokenLoopEnd");
        PiggyBankRewards.OrNull()?.SetCoinReward(newValue);
        bubbleObj.OrNull()?.SetActive(false);
        yield return RestTime;
    }

    private bool ShouldShowFtue() => _config!.CanShowHudFtueOnIsland()
        && (_config.IsFtueEnabled() && !Bank.HasSeenThreePanelFtue || _config.IsPiggyBankFree()) && !PlayfieldDataDB.IsBriefcaseTrack(Lorvane.trackId);

    private void ShowFtue()
    {
        var isWanted = ShouldShowFtue();
        hint?.Stop();
        if (isWanted)
        {
            // What lies over the map already keeps the back button.
            if (VexoApplication.Instance is not { IsModalOrSpinner: true })
                backButton!.Listen(IconClicked);
            hint = UpdateMgr.Inst.StartSequence(GameObject, EndFtue());
        }
        FtueGroup.OrNull()?.SetActive(isWanted);
    }

    /// <summary>Who has seen the call and goes on needs no bubble over his map.</summary>
    private IEnumerator EndFtue()
    {
        yield return HintTime;
        backButton!.StopListening();
        _config!.SetCanShowHudFtueOnIsland(false);
        FtueGroup.OrNull()?.SetActive(false);
    }
}
