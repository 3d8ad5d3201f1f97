/// <summary>Whose menu it is, or whose profile: name, picture, club, and how far he is.</summary>
public partial class VexoMenuUIController : IPlayerProfileClubButtonView
{
    private const string GOLD_STAR_INFO_BUBBLE_KEY = "gold_star";
    private const string RED_STAR_INFO_BUBBLE_KEY = "red_star";
    private const string ZUDIZAZ_STAR_INFO_BUBBLE_KEY = "zudizaz_star";

    public InputField? tmp_nameInputField;
    public GameObject? editNameGO;

    /// <summary>Holds the portrait.</summary>
    public GameObject? protraitBtnRoot;
    public GameObject? portraitNotifyGO;
    public GameObject? clubBtnRoot;
    public Image? clubImgUI;
    public Label? clubNameTextUI;
    public Label? progressTextUI;
    public GameObject? goldStarOn;
    public Label? starCountTextUI;
    public GameObject? redStarCountBoard;
    public Label? redStarCountTextUI;
    public GameObject? zudizazStarsObj;
    public Label? zudizazsStarText;
    public InfoBubbleUICaller? goldStarsInfoBubble;
    public InfoBubbleUICaller? redStarsInfoBubble;
    public InfoBubbleUICaller? zudizazStarsInfoBubble;

    /// <summary>What one can do with somebody else.</summary>
    public GameObject? socialGrp;
    public BetterButton? socialBtn;
    public Label? socialBtnTextUI;
    public FriendCenterProfileButtonView? FriendCenterButtonView;

    private ProfileVisit visit = null!;
    private PlayerProfileClubButtonController clubButton = null!;
    private ClubModel? m_Club;

    public void OnClickPortraitButton()
    {
        portraitNotifyGO!.SetActive(false);
        PlayerProfilePortraitSpawner.SpawnPortrait(
            protraitBtnRoot!.GetComponentInChildren<UserPortraitUIController>(), profileShowCfg, visit.PicId, PlayerProfilePortraitLaunceSource.VexoMenu);
    }

    public void OnClickGoldStarsButton()
    {
        if (Services.Of<IPlayerInfoUtil>().GetGoldStarCount() != 0)
            goldStarsInfoBubble!.ShowBubbleInfoWithText(GOLD_STAR_INFO_BUBBLE_KEY);
    }

    public void OnClickRedStarsButton() => redStarsInfoBubble!.ShowBubbleInfoWithText(RED_STAR_INFO_BUBBLE_KEY);

    public void OnClickZudizazStarsButton() => zudizazStarsInfoBubble!.ShowBubbleInfoWithText(ZUDIZAZ_STAR_INFO_BUBBLE_KEY);

    public void OnClubInspectionButtonClicked()
    {
        if (m_Club is not { } club)
        {
            Services.Of<IGenericDialogManager>().Alert("general_club_error_title_label", "club_not_found_label");
            return;
        }
        ClubInfoUIController.LoadAndCall(info =>
        {
            (info!.m_Club, info.m_Perk, info.m_Rank, info.infoCfg) = (club, null, -1, new ClubInfoUIController.ShowCfg { source = "vexo-menu" });
            info.Show();
        }, false, true);
        Hide();
    }

    public void OnClickSocialButton() => clubButton.OnClickClubButton(profileShowCfg!);

    public void ShowClubButton(string text)
    {
        socialBtnTextUI!.Text = text;
        socialBtn!.GameObject.SetActive(true);
    }

    public void HideClubButton() => socialBtn!.GameObject.SetActive(false);

    public void SetClubButtonInteractable(bool state) => socialBtn!.Interactable = state;

    public void InitFriendCenterButton() => visit.ShowFriendButton(FriendCenterButtonView!.GameObject, FriendCenterButtonView, tmp_nameInputField);

    public bool ViewStillActive() => this.Exists();

    private void PrepareProfile()
    {
        visit = new ProfileVisit(this);
        clubButton = new PlayerProfileClubButtonController(this, Services.Of<IGenericDialogManager>(), Services.Of<IFacebookService>());
        tmp_nameInputField!.EditEnded += (_, end) => new PlayerProfileNameChangeHandler(Services.Of<IGenericDialogManager>(), PlayerData.GetPlayerData())
            .EditPlayerName(tmp_nameInputField, end == EditEnd.Escape);
        PortraitCollectionTracker.OnSetPortrait += ShowNewPortrait;
        Services.Of<IFacebookService>().LoggedIn += RefreshUI;
    }

    private void LeaveProfile()
    {
        PortraitCollectionTracker.OnSetPortrait -= ShowNewPortrait;
        Services.Of<IFacebookService>().LoggedIn -= RefreshUI;
    }

    private void ShowNewPortrait(string picId)
    {
        if (IsShowing && visit.IsOwn)
            visit.ShowPortrait(protraitBtnRoot!);
    }

    private void RefreshUI()
    {
        if (!IsShowing)
            return;
        visit.Begin(profileShowCfg);
        ClearProfile();
        if (profileShowCfg is { sortingLayerName: { Length: > 0 } layer } && GetComponent<Canvas>() is { } canvas)
            (canvas.SortingLayer, canvas.SortingOrder) = (layer, profileShowCfg.sortingOrder);
        visit.ShowPortrait(protraitBtnRoot!);
        visit.ShowName(tmp_nameInputField);
        visit.FindClub(ShowClub);
        if (visit.IsOwn)
            ShowOwnProgress(PlayerData.GetPlayerData());
        else
            visit.FindRecord(ShowProgressOf);
        RefreshButtons();
    }

    private void ClearProfile()
    {
        m_Club = null;
        foreach (var part in new[] { clubBtnRoot, redStarCountBoard, zudizazStarsObj, portraitNotifyGO, protraitBtnRoot })
            part!.SetActive(false);
        progressTextUI!.Text = "";
        ShowGoldStars("");
        tmp_nameInputField!.SetTextWithoutNotice(visit.IsOwn ? "" : Text.Inst.TranslateIfContains("socialui_loading"));
        FriendCenterButtonView!.GameObject.SetActive(false);
    }

    private void ShowOwnProgress(PlayerData player)
    {
        var progress = Services.Make<PlayerProfilePlayerProgressController>();
        ShowGoldStars(progress.GetGoldStarProgress());
        ShowCount(redStarCountBoard!, redStarCountTextUI!, progress.GetRedStarProgress());
        progressTextUI!.Text = progress.IslandProgress(player);
        ShowCount(zudizazStarsObj!, zudizazsStarText!, progress.ZudizazsStarProgress());
        portraitNotifyGO!.SetActive(PortraitCollectionData.Inst.OrNull()?.ShouldShowNotificationBadge() == true);
    }

    private void ShowProgressOf(PlayerModel player)
    {
        var progress = Services.Make<PlayerProfileOtherPlayerProgressController>();
        ShowGoldStars(progress.GetGoldStarProgress(player));
        progress.GetRedStarProgressAsync(player, visit.Current<string>(stars => ShowCount(redStarCountBoard!, redStarCountTextUI!, stars)));
        progressTextUI!.Text = progress.IslandProgress(player);
        ShowCount(zudizazStarsObj!, zudizazsStarText!, progress.ZudizazsStarProgress(player));
    }

    private void ShowClub(ClubModel club)
    {
        m_Club = club;
        clubNameTextUI!.Text = club.name;
        clubImgUI!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        clubBtnRoot!.SetActive(ClubInfoUIController.Inst.OrNull() is not { IsShowing: true });
    }

    private void ShowGoldStars(string text) => ShowCount(goldStarOn!, starCountTextUI!, text);

    private static void ShowCount(GameObject board, Label count, string text)
    {
        count.Text = text;
        board.SetActive(text != "");
    }
}
