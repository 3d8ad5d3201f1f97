/// <summary>The player's profile and the settings in one panel. Without the settings it can show anybody's profile.</summary>
public partial class VexoMenuUIController : UIBaseController, IVexoMenuUIController
{
    private const string AnalyticsAction = "player_profile";

    [OptionalReference]
    public GameObject? exitBtnGrp;
    public GameObject? soundOnGO;
    public GameObject? soundOffGO;
    public GameObject? languageBtnGO;

    /// <summary>Another save can't begin during a game.</summary>
    [OptionalReference]
    public GameObject? accountBtnGO;

    [OptionalReference]
    public GameObject? privacySettingsBtn;
    public GameObject? aboutMeGO;
    public Label? title;
    public GameObject? optionGrp;

    private IHardwareEventUtils? hardwareEventUtils;
    private LorvaneFtueView? guide;

    public PlayerProfileShowCfg? profileShowCfg { get; set; }

    public bool IsShowing => this.Exists() && panel is { ActiveInHierarchy: true } && panel.Exists();

    /// <summary>Who has a screen of his own needs none here.</summary>
    private static bool HasProfileScreen => Services.Of<IPlayerProfile_CfgDB_Wrapper>().V2FeatureEnabled();

    private static bool IsInGame => Lorvane.Inst is { IsPlayingGame: true } or { IsStartingGame: true };

    public static void LoadAndCall(Action<VexoMenuUIController?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<VexoMenuUIController>.Use(action, callOnFailure, activityIndicator);

    public CoroutineHandle? OnPlayerNameEditButtonClicked()
    {
        tmp_nameInputField!.Activate();
        return null;
    }

    public void OnClickAboutMe() => PlayerProfileView.LoadAndCall(profile =>
    {
        Hide();
        profile!.profileShowCfg = null;
        profile.Show();
    }, false, true);

    /// <summary>During a game the way out takes the place of the languages.</summary>
    public void RefreshButtons()
    {
        if (!this.Exists())
            return;
        var isMenu = profileShowCfg is not { playerProfileType: not PlayerProfileType.VEXO_MENU };
        optionGrp.OrNull()?.SetActive(isMenu);
        title!.Text = Text.Inst[isMenu ? "menu_title" : "profile_title"];
        socialGrp!.SetActive(!visit.IsOwn);
        aboutMeGO!.SetActive(visit.IsOwn && HasProfileScreen);
        editNameGO!.SetActive(visit.IsOwn);
        tmp_nameInputField!.Interactable = visit.IsOwn;
        if (visit.IsOwn)
            clubButton.DisableClubButton();
        else
            clubButton.UpdateClubButtons(PlayerData.GetPlayerData(), profileShowCfg);
        if (!isMenu || !soundOnGO.Exists())
            return;
        var isMute = Preferences.GetInt("mute") == 1;
        soundOnGO.SetActive(!isMute);
        soundOffGO.OrNull()?.SetActive(isMute);
        exitBtnGrp.OrNull()?.SetActive(IsInGame);
        accountBtnGO.OrNull()?.SetActive(!IsInGame);
        SupportCount.RequestUnreadMessageCount();
        languageBtnGO.OrNull()?.SetActive(!IsInGame && Services.Of<ILanguageSelectionDialogViewController>().ShouldBeActive());
    }

    public CoroutineHandle? OnClickHomeButton()
    {
        Report("quit_click");
        if (Lorvane.Inst is not { IsPlayingGame: true })
            return null;
        LorvaneVexoButtons.Inst.OrNull()?.QuitGame();
        return WaitHide();
    }

    public void OnClickSoundButton()
    {
        if (Preferences.GetInt("mute") == 1)
            LorvaneVexoButtons.Inst.OrNull()?.SoundOn();
        else
            LorvaneVexoButtons.Inst.OrNull()?.SoundOff();
        RefreshButtons();
        Report("sound_click", Preferences.GetInt("mute") == 1 ? "off" : "on");
    }

    public void OnClickLanguageButton() => LanguageSelectionDialogView.ShowDialog();

    public CoroutineHandle? OnClickAccountButton()
    {
        Services.Of<IAccountLoginDialogViewController>().Show();
        return WaitHide();
    }

    public CoroutineHandle? OnPrivacySettingsButtonClicked()
    {
        Report("privacy_click");
        Services.Of<IPrivacySettingsViewController>().Show();
        return WaitHide();
    }

    /// <summary>How the game works.</summary>
    public CoroutineHandle? OnRulesButtonClicked()
    {
        if (CallHelp.Inst.OrNull() is not { } help)
        {
            HOKU.Error("Help button clicked but CalHelp.Inst is not available", HOKU.Topic.SOLITAIRE_GAME);
            return null;
        }
        help.ShowPage("Help");
        return WaitHide();
    }

    public void HandleBackButtonPressedEvent() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<VexoMenuUIController>.Claim(this))
            return;
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        PrepareProfile();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        hardwareEventUtils?.UnregisterBackButtonEvent(nameof(VexoMenuUIController), HandleBackButtonPressedEvent);
        if (Sole<VexoMenuUIController>.Leave(this))
            LeaveProfile();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        CountSupportAnswers();
        RefreshUI();
        hardwareEventUtils!.RegisterBackButtonEvent(nameof(VexoMenuUIController), HandleBackButtonPressedEvent);
        // Questions that the menu asks don't wait until the guide has gone.
        guide = LorvaneFtueView.IsShowing() ? LorvaneFtueView.Inst : null;
        guide?.RetainAllowAlerts(this);
        Report("show", (visit.IsOwn ? PlayerData.GetPlayerData().userId : profileShowCfg!.userId) ?? "", $"{profileShowCfg?.source ?? PlayerProfileSource.None}");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        guide?.ReleaseAllowAlerts(this);
        guide = null;
        hardwareEventUtils!.UnregisterBackButtonEvent(nameof(VexoMenuUIController), HandleBackButtonPressedEvent);
        badgeUpdatesTimerHandle?.Stop();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Report("hide");
    }

    private static void Report(string what, string detail = "", string source = "") =>
        UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, what, detail, source);
}
