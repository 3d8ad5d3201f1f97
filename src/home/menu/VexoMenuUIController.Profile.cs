/// <summary>Who is shown: face, name, club, how far he is, and the stars that he has won.</summary>
public partial class VexoMenuUIController : IProfileSheet
{
    private const string GOLD_STAR_INFO_BUBBLE_KEY = "gold_star";
    private const string RED_STAR_INFO_BUBBLE_KEY = "red_star";
    private const string ZUDIZAZ_STAR_INFO_BUBBLE_KEY = "zudizaz_star";

    public Label? titleText;
    public InputField? tmp_nameInputField;
    public GameObject? editNameGO;
    public Label? progressTextUI;
    public Label? starCountTextUI;
    public GameObject? redStarCountBoard;
    public Label? redStarCountTextUI;
    public GameObject? zudizazStarsObj;
    public Label? zudizazsStarText;

    /// <summary>Holds the portrait.</summary>
    public GameObject? protraitBtnRoot;
    public Label? portraitBtnText;

    /// <summary>Tells of a portrait that the player has just won.</summary>
    public GameObject? portraitNotifyGO;

    /// <summary>Leads to the club.</summary>
    public GameObject? clubBtnRoot;
    public Image? clubImgUI;
    public Label? clubNameTextUI;

    /// <summary>Terms and privacy notes.</summary>
    public OpenHyperlinks? legalLinks;
    public InfoBubbleUICaller? goldStarsInfoBubble;
    public InfoBubbleUICaller? redStarsInfoBubble;
    public InfoBubbleUICaller? zudizazStarsInfoBubble;

    private ProfileReader reader = null!;
    /// <summary>
    /// Filled by ShowClub and emptied at each RefreshUI, so that the club of the profile shown
    /// before can't be opened from the next one.
    /// </summary>
    private ClubModel? m_Club;

    /// <summary>The last one that was reported.</summary>
    private string? knownPicId;

    /// <summary>
    /// Without a config, or with any type but OTHER_PROFILE, the profile counts as the player's
    /// own.
    /// </summary>
    private bool IsOwn => profileShowCfg is not { playerProfileType: PlayerProfileType.OTHER_PROFILE };

    public void ShowPortrait(string? picId, Sprite? sprite, bool isMvp)
    {
        protraitBtnRoot!.SetActive(true);
        UserPortraitUIController.SetSpriteWithGO(protraitBtnRoot, sprite, picId, true, false, false, isMvp);
    }

    public void ShowName(string name) => tmp_nameInputField!.SetTextUnlessFocused(name);

    public void ShowClub(ClubModel club)
    {
        m_Club = club;
        clubNameTextUI!.Text = club.name;
        clubImgUI!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        // While the club's own panel is open, the button that leads there stays hidden.
        clubBtnRoot!.SetActive(ClubInfoUIController.Inst is not { IsShowing: true });
    }

    /// <summary>
    /// An empty gold count still reads as "0", while empty trail stars take their whole board away.
    /// </summary>
    public void ShowProgress(ProfileProgress progress)
    {
        starCountTextUI!.Text = progress.GoldStars is { Length: > 0 } stars ? stars : "0";
        progressTextUI!.Text = progress.Island();
        zudizazStarsObj!.SetActive(progress.TrailStars != "");
        zudizazsStarText!.Text = progress.TrailStars;
    }

    public void ShowRedStars(string stars)
    {
        redStarCountBoard!.SetActive(stars != "");
        redStarCountTextUI!.Text = stars;
    }

    // All of these are wired to their buttons.

    public CoroutineHandle? OnPlayerNameEditButtonClicked()
    {
        tmp_nameInputField!.Activate();
        return null;
    }

    public void OnClickPortraitButton()
    {
        // Opening the portraits is enough to clear the badge. RefreshUI asks the collection again
        // the next time.
        portraitNotifyGO!.SetActive(false);
        PlayerProfilePortraitSpawner.SpawnPortrait(
            protraitBtnRoot!.GetComponentInChildren<UserPortraitUIController>(), profileShowCfg, reader.PicId, PlayerProfilePortraitLaunceSource.VexoMenu);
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
        // The callback may run later, when the panel has loaded, and by then a RefreshUI may have
        // emptied m_Club. The local keeps the club that was clicked.
        var club = m_Club;
        ClubInfoUIController.LoadAndCall(info =>
        {
            (info!.m_Club, info.m_Perk, info.m_Rank, info.infoCfg) = (club, null, -1, new ClubInfoUIController.ShowCfg { source = "vexo-menu" });
            info.Show();
        }, false, true);
        Hide();
    }

    /// <summary>
    /// Runs for the instance that OnCreated has claimed. The portrait tracker and the Facebook
    /// service can outlive the menu, so ForgetProfile undoes these two subscriptions; another one
    /// of that sort needs its counterpart there.
    /// </summary>
    private void PrepareProfile()
    {
        reader = new ProfileReader(this, this);
        clubButton = new(this, Services.Of<IGenericDialogManager>(), Services.Of<IFacebookService>());
        // A handler is made for each edit, so it works with the PlayerData of that moment. Escape
        // is passed on as true, another end as false.
        tmp_nameInputField!.EditEnded += (_, end) => new PlayerProfileNameChangeHandler(Services.Of<IGenericDialogManager>(), PlayerData.GetPlayerData())
            .EditPlayerName(tmp_nameInputField, end == EditEnd.Escape);
        PortraitCollectionTracker.OnSetPortrait += OnSetPortrait;
        legalLinks!.OnUrlClicked += static url => Report(OpenHyperlinks.IsTerms(url) ? "tos_click" : "privacy_click");
        Services.Of<IFacebookService>().LoggedIn += RefreshIfShown;
    }

    private void ForgetProfile()
    {
        PortraitCollectionTracker.OnSetPortrait -= OnSetPortrait;
        Services.Of<IFacebookService>().LoggedIn -= RefreshIfShown;
    }

    private void OnSetPortrait(string picId)
    {
        // While the menu is closed or shows somebody else, nothing is read here; the next show
        // reads the whole profile afresh.
        if (IsShowing && IsOwn)
            reader.ReadOwnPortrait(picId);
    }

    private void RefreshIfShown()
    {
        if (IsShowing)
            RefreshUI();
    }

    /// <summary>
    /// Empties the sheet and then lets the reader fill it through the Show methods. Read must come
    /// after the clearing, or parts that it fills at once would be blanked and hidden again.
    /// </summary>
    private void RefreshUI()
    {
        m_Club = null;
        foreach (var part in new[] { redStarCountBoard, zudizazStarsObj, clubBtnRoot, protraitBtnRoot })
            part!.SetActive(false);
        (starCountTextUI!.Text, progressTextUI!.Text) = ("", "");
        tmp_nameInputField!.SetTextWithoutNotice(IsOwn ? PlayerData.GetPlayerData().playerName ?? "" : Text.Inst.TranslateIfContains("socialui_loading"));
        portraitNotifyGO!.SetActive(IsOwn && PortraitCollectionData.Inst.OrNull()?.ShouldShowNotificationBadge() == true);
        reader.Read(profileShowCfg);
        // Without a layer name the canvas keeps the sorting it has.
        if (profileShowCfg is { sortingLayerName.Length: > 0 } wish && MainCanvas is { } canvas)
            (canvas.SortingLayer, canvas.SortingOrder) = (wish.sortingLayerName, wish.sortingOrder);
        // Set at the first refresh only. Later ReportNewPortrait moves it on, so a portrait that
        // changes while the menu is closed is still reported at the next hide.
        knownPicId ??= PlayerData.GetPlayerData().picId ?? "";
        RefreshButtons();
    }

    /// <summary>
    /// IsMenu and IsOwn are asked separately: a config whose type is neither VEXO_MENU nor
    /// OTHER_PROFILE gives the profile title without the legal links, yet the name can be edited.
    /// </summary>
    private void RefreshProfileButtons()
    {
        titleText!.Text = Text.Inst.TranslateIfContains(IsMenu ? "menu_title" : "profile_title");
        portraitBtnText!.Text = Text.Inst.TranslateIfContains(IsOwn ? "CHANGE_PORTRAIT" : "VIEW_PORTRAITS");
        legalLinks!.GameObject.SetActive(IsMenu);
        editNameGO!.SetActive(IsOwn);
        tmp_nameInputField!.Interactable = IsOwn;
        RefreshOthersButtons();
    }

    /// <summary>
    /// With "a" known and "b" set by now, it sends change_pic with both and remembers "b", so the
    /// next hide sends nothing. A player without a portrait counts as "".
    /// </summary>
    private void ReportNewPortrait()
    {
        var picId = PlayerData.GetPlayerData().picId ?? "";
        if (picId == knownPicId)
            return;
        Report("change_pic", knownPicId ?? "", picId);
        knownPicId = picId;
    }
}
