/// <summary>The player's profile and the settings in one panel. Where profiles have no screen of their own, it shows those of others, too.</summary>
public partial class VexoMenuUIController : UIBaseController, IVexoMenuUIController
{
    private const string AnalyticsAction = "player_profile";
    private const string MenuBackContext = nameof(VexoMenuUIController);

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
    public GameObject? optionGrp;

    private IHardwareEventUtils? hardwareEventUtils;
    private readonly FtueDialog ftueDialog = new();

    public static VexoMenuUIController? Inst => Sole<VexoMenuUIController>.Inst;

    public PlayerProfileShowCfg? profileShowCfg { get; set; }

    public bool IsShowing => this.Exists() && panel is { ActiveInHierarchy: true } && panel.Exists();

    /// <summary>
    /// A game that is still starting counts as well, so the account and language buttons are
    /// already hidden then.
    /// </summary>
    private static bool IsInGame => Lorvane.Inst is { IsPlayingGame: true } or { IsStartingGame: true };

    /// <summary>
    /// True without a config, too, so a plain opening gives the settings.
    /// </summary>
    private bool IsMenu => profileShowCfg is not { playerProfileType: not PlayerProfileType.VEXO_MENU };

    public static void LoadAndCall(Action<VexoMenuUIController?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<VexoMenuUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>During a game the way out takes the place of the languages.</summary>
    public void RefreshButtons()
    {
        // A caller may still hold a menu that has been destroyed; for that one the refresh ends
        // here.
        if (!this.Exists())
            return;
        optionGrp.OrNull()?.SetActive(IsMenu);
        RefreshProfileButtons();
        // A profile without the settings needs nothing from here on: optionGrp was switched off
        // above, and no unread count is requested for it.
        if (!IsMenu || !soundOnGO.Exists())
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
        // Only a running game can be quit. While one is still starting, the click is reported, but
        // the answer is null and the menu stays open.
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
        // The preference is read again after the switch, so the report tells the state that came
        // of it: if SoundOn has turned a 1 into a 0, "on" is sent.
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
        var isInEU = PlayerData.GetPlayerData().gdprData is { IsInEU: true };
        Log.Warning($"Privacy Settings Button Clicked - IsInEU = {isInEU}");
        // Outside the EU the privacy settings open. Inside it the support conversation takes their
        // place if it is enabled for that; otherwise the click withdraws the consent directly.
        // Each way ends with hiding the menu.
        if (!isInEU)
        {
            Services.Of<IPrivacySettingsViewController>().Show();
        }
        else if (Services.Of<ILorvaneHelpshift>() is { IsEnabledForPrivacyOptions: true } support)
        {
            support.ShowConversation();
        }
        else
        {
            Services.Of<IPlayerServices>().WithdrawGDPRConsent();
            Report("gdpr_withdraw_click");
        }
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
        // An instance that can't claim the place stays without reader, club button and
        // hardwareEventUtils, which showing it would need.
        if (!Sole<VexoMenuUIController>.Claim(this))
            return;
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        PrepareProfile();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Covers a menu that is destroyed while it is shown, without a hide before. The field is
        // null in an instance that claimed nothing.
        hardwareEventUtils?.UnregisterBackButtonEvent(MenuBackContext, HandleBackButtonPressedEvent);
        // Only the claimed instance has subscribed in PrepareProfile, so only that one has
        // something to undo.
        if (Sole<VexoMenuUIController>.Leave(this))
            ForgetProfile();
    }

    /// <summary>
    /// The caller must set profileShowCfg before Show, because the refresh and the report read it
    /// here. The back button and the alerts are taken here and given back in OnDidStartHide, so the
    /// two methods have to be changed together.
    /// </summary>
    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        CountSupportAnswers();
        if (PlayerData.GetPlayerData().gdprData is { IsInEU: true } && Services.Of<IHelpshiftPrivacyService>().ShouldRemovePrivacySettingsForGDPR())
            privacySettingsBtn.OrNull()?.SetActive(false);
        RefreshUI();
        hardwareEventUtils!.RegisterBackButtonEvent(MenuBackContext, HandleBackButtonPressedEvent);
        ftueDialog.RetainAllowAlerts();
        // An absent config makes IsOwn true, so the user id is taken from the config only when
        // there is one.
        Report("show", (IsOwn ? PlayerData.GetPlayerData().userId : profileShowCfg!.userId) ?? "", $"{profileShowCfg?.source ?? PlayerProfileSource.None}");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        ftueDialog.RestoreAllowAlerts();
        hardwareEventUtils!.UnregisterBackButtonEvent(MenuBackContext, HandleBackButtonPressedEvent);
        badgeUpdatesTimerHandle?.Stop();
    }

    /// <summary>
    /// Portraits are compared once per visit and not per change: going from "a" over "b" to "c"
    /// reports just "a" and "c".
    /// </summary>
    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Report("hide");
        ReportNewPortrait();
        ClubhouseUIV2Controller.Inst?.RefreshPlayerProfile();
    }

    private static void Report(string what, string detail = "", string source = "") =>
        UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, what, detail, source);
}
