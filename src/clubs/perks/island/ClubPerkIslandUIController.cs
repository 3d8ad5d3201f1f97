/// <summary>All perks of the week: what they give, how full they are, and which one the player helps.</summary>
[CanUnloadPrefabInstance]
public partial class ClubPerkIslandUIController : ClubMainScreenChildView
{
    public GameObject? scrollViewRootNode;
    public GameObject? rowTemplate;
    public GameObject? loadingGO;

    /// <summary>Until the perks end, or the next ones begin.</summary>
    public GameObject? curEventCountdownGo;
    public Label? curEventCountdownTextUI;

    /// <summary>Says when the next perks come, or what an eruption asks for.</summary>
    public GameObject? messageGO;
    public Label? messageText;
    public GameObject? tributeButtonLocGo;
    public VolcanoUI? volcanoUI;
    public VolcanoMeterUIController? volcanoMeter;

    private readonly List<ClubPerkListItem> perkListItems = [];
    private ClubPerksModel? curPerks;
    private ClubMemberModel[]? curMembers;
    private bool firstTimeLoading;
    private bool wasUnanswered;

    public static ClubPerkIslandUIController? Inst => Sole<ClubPerkIslandUIController>.Inst;

    public static bool IsShowing => Inst is { } island && island.panel.Exists() && island.panel.ActiveInHierarchy;

    protected override string BackButtonContext => "PopoutDialogMgr";

    protected override ClubMainScreenEntranceSource Source => ClubMainScreenEntranceSource.Perks;

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    private ClubMemberModel? Me => curMembers?.FirstOrDefault(static member => member.userId == UserId);

    public static void LoadAndCall(Action<ClubPerkIslandUIController?> action, bool callOnFailure = false, bool activityIndicator = true) =>
        Sole<ClubPerkIslandUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>For news about perks: to the club's home, and in it to the list.</summary>
    public static void ShowFromAnnouncement() => Clubs.GetClubByUserId(UserId, static (_, error) =>
    {
        if (error != null)
            Dialogs.Alert(error.alertTitle, error.alertMessage);
        else
            Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(ClubMainScreenEntranceSource.Perks, static () => LoadAndCall(static island => island.OrNull()?.Show()), null);
    }, true);

    /// <summary>Wired to the close button.</summary>
    public void OnExitButtonClicked() => Hide();

    /// <summary>Wired to the chest.</summary>
    public void OnChestsClicked() => TreasureRewardsOpenUIController.LoadAndCall(static chests => chests?.Show());

    /// <summary>Wired to the button that tells more.</summary>
    public void OnHelpButtonClicked()
    {
        UIAnalyticHelper.SendLegacyUIEvent("clubs_perk_ui", "show_me_clicked");
        Services.Of<ICallHelp>().ShowPage("Perks");
    }

    /// <summary>To the next tribute on the map. Where none is left, the player may buy new ones.</summary>
    public CoroutineHandle? OnTributeButtonClicked()
    {
        if (ClubPerkTributeManager.Inst.NextTributeLocation is not { } tribute)
            return BuyTributeRefreshDialog.ShowBuyTributeRefreshButtonClick(isBought =>
            {
                if (isBought && this.Exists())
                    OnTributeButtonClicked();
            });
        UIAnalyticHelper.SendLegacyUIEvent("tribute_find", "tribute_btn_clicked", "", ClubPerksCfgManager.Inst.CurrentEvent?.eventId, "club_perks",
            ClubPerkTributeManager.Inst.AvailableTributeCount, 0, $"{tribute.levelNum}");
        ClubMainScreenView.Inst?.OnTributeButtonClicked();
        Hide();
        return null;
    }

    /// <summary>The choice shows at once. If the server refuses it, the old one comes back.</summary>
    public void OnHelpPerkButtonClicked(string helpPerkId)
    {
        if (Me is not { } me || me.helpPerkId == helpPerkId)
            return;
        var before = me.helpPerkId;
        me.helpPerkId = helpPerkId;
        UIAnalyticHelper.SendLegacyUIEvent("clubs_perk_ui", "help_clicked", helpPerkId, curPerks?.eventId, "", 0, curPerks?.HoursIntoEvent ?? 0);
        UpdatePerkInfo();
        Clubs.UpdateHelpPerkId(me.clubId, helpPerkId, (_, error) =>
        {
            if (error == null || !this.Exists())
                return;
            me.helpPerkId = before;
            UpdatePerkInfo();
            Tell(error, ZOZNetworkError.AUTH_FAIL);
        });
    }

    protected override void OnCreated()
    {
        if (!Sole<ClubPerkIslandUIController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        Clubs.onClubPerksSynced += OnPerkSynced;
        if (ClubPerkVolcanoTimer.Inst is not { } timer)
            return;
        timer.onCurEventEnd += RefreshFromServer;
        timer.onNextEventStart += RefreshFromServer;
        timer.onCurEventOngoing += ShowTimeLeft;
        timer.onNextEventPlanned += ShowTimeLeft;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!Sole<ClubPerkIslandUIController>.Leave(this))
            return;
        Clubs.onClubPerksSynced -= OnPerkSynced;
        if (ClubPerkVolcanoTimer.Inst is not { } timer)
            return;
        timer.onCurEventEnd -= RefreshFromServer;
        timer.onNextEventStart -= RefreshFromServer;
        timer.onCurEventOngoing -= ShowTimeLeft;
        timer.onNextEventPlanned -= ShowTimeLeft;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        (firstTimeLoading, wasUnanswered) = (true, false);
        (lesson, ftueFakeData) = (null, null);
        ClubPerkVolcanoTimer.Inst?.UpdateEventTimer();
        RefreshFromServer();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        UIAnalyticHelper.SendLegacyUIEvent("clubs_perk_ui", "show", curPerks?.eventId);
        curPerks?.PerksAnalyticsReport();
        PointAtNextPerk();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (IsPerkReorderActive)
            OnCancelPerkReorderButtonClicked();
    }

    /// <summary>Whoever has chosen nothing, or a perk that is full by now, helps the first that is open.</summary>
    private static string? HelpPerkIdOf(ClubMemberModel member, ClubPerksModel perks) =>
        perks.GetPerkModelById(member.helpPerkId) is { IsComplete: false } chosen ? chosen.perkId : perks.GetNextHelpPerkId();

    private void RefreshFromServer()
    {
        if (!IsShowing)
            return;
        loadingGO!.SetActive(true);
        Clubs.GetMember(UserId, true, true, (member, error) =>
        {
            if (member == null)
                Stop(error, ZOZNetworkError.NOT_FOUND);
            else
                Clubs.GetCurrentPerk(member.clubId, (perks, refusal) => OnPerks(member, perks, refusal));
        }, true);
    }

    private void OnPerks(ClubMemberModel me, ClubPerksModel? perks, ClubsOperationError? error)
    {
        curPerks = perks;
        if (perks == null)
            Stop(error?.code == ClubsOperationError.CLUB_NO_EVENT_ERROR ? null : error);
        else
            Clubs.GetMemberList(me.clubId, (members, refusal) =>
            {
                curMembers = members;
                Stop(refusal);
            });
    }

    /// <summary>All has come, or nothing more will.</summary>
    private void Stop(ClubsOperationError? error, string? kicked = null)
    {
        if (!this.Exists())
            return;
        var isUnanswered = error != null && error.code != kicked;
        loadingGO!.SetActive(isUnanswered);
        UpdatePerkInfo();
        if (isUnanswered)
            AskAgainWhileShown(RefreshFromServer);
        if (error != null && !(isUnanswered && wasUnanswered))
            Tell(error, kicked);
        wasUnanswered = isUnanswered;
    }

    private void Tell(ClubsOperationError error, string? kicked)
    {
        if (error.code != kicked)
        {
            Dialogs.Alert(error.alertTitle, error.alertMessage);
            return;
        }
        // The club's home tells him, and leads to others.
        Hide();
        Clubs.TryTriggerOnSuccessfullyLeftClub();
    }

    private void OnPerkSynced(ClubPerksModel? perks)
    {
        if (!IsShowing || perks == null || IsPerkReorderActive)
            return;
        curPerks = perks;
        UpdatePerkInfo();
    }

    private void UpdatePerkInfo()
    {
        var isTaught = TryTeach();
        var isRunning = ClubPerksCfgManager.Inst.CurrentEvent != null;
        var perks = isTaught ? ftueFakeData!.ftueFakePerks : isRunning ? curPerks : null;
        var isErupted = perks?.IsVolcanoErupted() == true;
        curEventCountdownGo!.SetActive(!isTaught && (isRunning || ClubPerksCfgManager.Inst.NextEvent != null));
        messageGO!.SetActive(!isRunning || isErupted);
        messageText!.Text = isErupted
            ? Text.Inst.TranslateIfContains(ClubsText.PERK_VOLCANO_COUNTER, [$"{perks!.volcanoSetting.volcanoCoolDownMax}", $"{perks.volcanoCoolDownCounter}"])
            : Text.Inst.TranslateIfContains(ClubsText.PERK_WAIT_NEXT_EVENT);
        tributeButtonLocGo!.SetActive(!isTaught && !IsPerkReorderActive && perks?.IsVolcanoIgnited == true);
        ShowPerks(perks);
    }

    private void ShowPerks(ClubPerksModel? perks)
    {
        var isErupted = perks?.IsVolcanoErupted() == true;
        volcanoUI!.SetState(perks, ftueFakeData == null);
        volcanoMeter!.Setup(isErupted ? 1 : perks?.VolcanoProgressInPercentage ?? 0);
        ShowRows(perks, isErupted);
    }

    private void ShowRows(ClubPerksModel? perks, bool isErupted)
    {
        var count = perks != null && curMembers != null ? perks.perksInfo?.Length ?? 0 : 0;
        while (perkListItems.Count < count)
            perkListItems.Add(Instantiate(rowTemplate!, scrollViewRootNode!.Transform).GetComponent<ClubPerkListItem>()!);
        for (var i = 0; i < perkListItems.Count; i++)
            perkListItems[i].GameObject.SetActive(i < count);
        UpdatePerksPanelReorderUIButtons(count > 0);
        if (count == 0)
            return;
        perks!.ResizeAndInitPerkIndexFromDisplayOrder();
        perks.ResizeAndInitIsPerkAtIndexSpecial();
        var members = perks == ftueFakeData?.ftueFakePerks ? [new ClubMemberModel { userId = UserId }] : curMembers!;
        var helpers = members.Select(member => HelpPerkIdOf(member, perks!)).CountBy(static perk => perk ?? "").ToDictionary();
        var mine = members.FirstOrDefault(static member => member.userId == UserId) is { } me ? HelpPerkIdOf(me, perks!) : null;
        for (var i = 0; i < count; i++)
        {
            var perk = perks.perksInfo![perks.GetPerkIndexFromDisplayOrder(i)];
            perkListItems[i].Setup(perks, perk, helpers.GetValueOrDefault(perk.perkId), perk.perkId == mine, isErupted, firstTimeLoading && !isErupted && ftueFakeData == null);
            perkListItems[i].ShowReorderPerksUI(IsPerkReorderActive, i == 0, i == count - 1, i == perks.GetLastPerkMovedDisplayIndex());
        }
        firstTimeLoading = false;
    }

    private void ShowTimeLeft(TimeSpan left) => curEventCountdownTextUI!.Text = TimeUtils.GetTimeString(left);
}
