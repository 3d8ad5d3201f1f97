/// <summary>Any player's profile: who he is, how far he is, and what the two of them can do together.</summary>
[CanUnloadPrefabInstance]
public partial class PlayerProfileView : UIBaseController, IPlayerProfileClubButtonView, IProfileSheet
{
    private const string Nothing = "---";

    /// <summary>Holds the portrait.</summary>
    public GameObject? protraitBtnRoot;
    public GameObject? portraitNotifyGO;
    public Label? portraitBtnText;
    public InputField? nameInputField;
    public GameObject? editNameButtonGO;
    public GameObject? mvpSection;
    public GameObject? goldStarSection;
    public GameObject? redStarSection;
    public GameObject? zudizazStarSection;
    public Label? mvpCount;
    public Label? goldStarCount;
    public Label? redStarCount;
    public Label? zudizazStarCount;
    public Label? worldName;
    public Label? levelNumber;
    public Image? clubImage;
    public Label? clubName;
    public GameObject? clubBtnGO;
    public Label? clubBtnTextUI;
    public BetterButton? clubBtn;
    public GameObject? friendBtnGO;

    [OptionalReference]
    public FriendCenterProfileButtonView? FriendCenterButtonView;
    public PlayerProfileStatsView? playerProfileStatsView;

    [NotStored]
    public PlayerProfileShowCfg? profileShowCfg;

    private PlayerProfileClubButtonController? playerProfileClubButtonController;
    private ProfileReader reader = null!;

    public static PlayerProfileView? Inst => Sole<PlayerProfileView>.Inst;

    protected override string BackButtonContext => nameof(PlayerProfileView);

    private bool IsOwn => profileShowCfg is not { playerProfileType: PlayerProfileType.OTHER_PROFILE };

    public static void LoadAndCall(Action<PlayerProfileView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<PlayerProfileView>.Use(action, callOnFailure, activityIndicator);

    public override void Show()
    {
        base.Show();
        ClearView();
        portraitNotifyGO?.SetActive(IsOwn && PortraitCollectionData.Inst.OrNull()?.ShouldShowNotificationBadge() == true);
        portraitBtnText?.Text = Text.Inst.TranslateIfContains(IsOwn ? "CHANGE_PORTRAIT" : "VIEW_PORTRAITS");
        SetNameEditable(IsOwn);
        Fill();
    }

    public void Close() => WaitHide();

    public void RefreshButtons()
    {
        if (!this.Exists())
            return;
        if (IsOwn)
            playerProfileClubButtonController?.DisableClubButton();
        else
            playerProfileClubButtonController?.UpdateClubButtons(PlayerData.GetPlayerData(), profileShowCfg!);
    }

    /// <summary>Wired to the button.</summary>
    public void OnClickPortraitButton()
    {
        portraitNotifyGO?.SetActive(false);
        PlayerProfilePortraitSpawner.SpawnPortrait(
            protraitBtnRoot!.GetComponentInChildren<UserPortraitUIController>(), profileShowCfg, reader.PicId, PlayerProfilePortraitLaunceSource.PlayerProfileV2);
    }

    /// <inheritdoc cref="OnClickPortraitButton"/>
    public void OnPlayerNameEditButtonClicked() => nameInputField?.Activate();

    /// <inheritdoc cref="OnClickPortraitButton"/>
    public void OnClickSocialButton() => playerProfileClubButtonController?.OnClickClubButton(profileShowCfg!);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<PlayerProfileView>.Claim(this))
            return;
        reader = new ProfileReader(this, this, WaitForLine);
        PortraitCollectionTracker.OnSetPortrait += ChangePortrait;
        playerProfileClubButtonController = new(this, Services.Of<IGenericDialogManager>(), Services.Of<IFacebookService>());
        nameInputField?.EditEnded += (_, end) => DoEditPlayerName(end == EditEnd.Escape);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PortraitCollectionTracker.OnSetPortrait -= ChangePortrait;
        Sole<PlayerProfileView>.Leave(this);
    }

    private void DoEditPlayerName(bool wasCanceled) =>
        new PlayerProfileNameChangeHandler(Services.Of<IGenericDialogManager>(), PlayerData.GetPlayerData()).EditPlayerName(nameInputField!, wasCanceled);

    /// <summary>The album lies over the profile.</summary>
    private void ChangePortrait(string picId)
    {
        if (IsOwn)
            reader.ReadOwnPortrait(picId);
    }

    private void Fill()
    {
        reader.Read(profileShowCfg);
        playerProfileStatsView?.LoadEventStats(IsOwn ? PlayerData.GetPlayerData().userId : profileShowCfg!.userId);
        RefreshButtons();
    }

    private void WaitForLine()
    {
        worldName?.Text = Text.Inst.TranslateIfContains("login_error_title");
        AskAgainWhileShown(Fill);
    }

    private void ClearView()
    {
        foreach (var part in new[] { mvpSection, goldStarSection, redStarSection, zudizazStarSection, clubBtnGO, friendBtnGO, portraitNotifyGO })
            part?.SetActive(false);
        foreach (var number in new[] { goldStarCount, redStarCount, zudizazStarCount })
            number?.Text = "0";
        foreach (var text in new[] { worldName, levelNumber, clubName })
            text?.Text = "";
        clubImage?.GameObject.SetActive(false);
        clubInfoBubble?.GameObject.SetActive(false);
        nameInputField?.SetTextWithoutNotice("");
    }

    private void SetNameEditable(bool isEditable)
    {
        editNameButtonGO?.SetActive(isEditable);
        nameInputField?.Interactable = isEditable;
    }
}
