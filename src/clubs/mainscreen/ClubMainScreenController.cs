using System.Collections;

public interface IClubMainScreenController
{
    void RegisterView(IClubMainScreenView view);

    /// <summary>Asks for the club and what it has filled. What is known comes at once.</summary>
    void Refresh();

    void OnInfoButtonClicked();

    void OnTributeButtonClicked();

    /// <param name="next">Leads on to a level as soon as the map shows.</param>
    void OnQuestPlayClicked(Action next);
}

/// <summary>Runs the club's home, in either of its forms: what it shows, the way out, and what happens when the player has no club any more.</summary>
public sealed class ClubMainScreenController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils, IClubFtueManager ftueManager,
    ClubsOperationManager clubs, IClubAnalytics analytics, IClubMainScreenService service, IFlagInventory flags, IPlayerDataService player,
    IGenericDialogManager dialogs, IClubIconData icons, ICallHelp help, IUpdateMgrService updateMgr, IClubsCfgWrapper clubsCfg,
    IGameStateMachine states)
    : FullScreenViewController<IClubMainScreenView>(fullScreenManager, hardwareUtils), IClubMainScreenController
{
    private const string HomeMusic = "Music_happyDays", MapMusic = "Music_mokuMenu";
    private const float HomeFade = 0.5f, MapFade = 1.2f;

    /// <summary>Seconds for a look around, before anything may lie over the village.</summary>
    private const float QuietTime = 2;

    private const float SecondsBeforeReminder = 0.5f;

    /// <summary>Seconds after which clouds open, whatever hasn't come.</summary>
    private const float Patience = 30;

    private bool isLeaving;

    /// <summary>The player has no club any more, and knows it.</summary>
    private bool isClubless;

    /// <summary>Whose village it is.</summary>
    private string? shownClubId;

    /// <summary>Whether the player comes back after a long time.</summary>
    private bool wasAway;

    public static bool IsShowing => ClubMainScreenView.Inst is { } home && home.IsShowing();

    /// <summary>The village still lies under a game that began on one of its screens. What happens meanwhile is told to who comes back to it.</summary>
    private bool IsBeneathGame => states.IsAtGame();

    /// <summary>Makes room for another screen; the home can come back.</summary>
    public static CoroutineHandle? SafeHide() => IsShowing ? ClubMainScreenView.Inst!.WaitHide() : null;

    public void Refresh() => clubs.GetClubByUserId(player.UserId ?? "", OnClub);

    public void OnInfoButtonClicked()
    {
        help.ShowPage(_view!.HelpPage);
        if (clubsCfg.ClubsVersion == ClubsVersion.V1)
            analytics.SendClubHelpButtonClickedEvent();
        else
            analytics.SendClubHomeInfoButtonClickEvent();
    }

    /// <summary>Leads to the next tribute on the map, or offers new ones.</summary>
    public void OnTributeButtonClicked()
    {
        analytics.SendClubHomeFindTributesButtonClickEvent();
        if (ClubPerkTributeManager.Inst.NextTributeLocation is { } tribute)
            GoHome(null, ClubPerkTributeManager.WayTo(tribute));
        else
            BuyTributeRefreshDialog.ShowBuyTributeRefreshButtonClick(isBought =>
            {
                if (isBought)
                    OnTributeButtonClicked();
            });
    }

    public void OnQuestPlayClicked(Action next)
    {
        analytics.SendClubHomeQuestGoButtonClickEvent();
        GoHome(next);
    }

    protected override void ViewRegistered()
    {
        _view!.ViewShowStarted += OnShowStarted;
        _view.ViewShowFinished += OnShowFinished;
        clubs.onSuccessfullyLeftClub += OnLeftClub;
        clubs.onSuccessfullyUpdatedPlayerClub += ShowClub;
        clubs.onClubPerksSynced += OnPerksSynced;
        ClubPerkVolcanoTimer.Inst?.onCurEventEnd += Refresh;
        ClubPerkVolcanoTimer.Inst?.onNextEventStart += Refresh;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewShowStarted -= OnShowStarted;
        _view.ViewShowFinished -= OnShowFinished;
        clubs.onSuccessfullyLeftClub -= OnLeftClub;
        clubs.onSuccessfullyUpdatedPlayerClub -= ShowClub;
        clubs.onClubPerksSynced -= OnPerksSynced;
        ClubPerkVolcanoTimer.Inst?.onCurEventEnd -= Refresh;
        ClubPerkVolcanoTimer.Inst?.onNextEventStart -= Refresh;
        _view = null;
    }

    protected override void OnExitClicked() => GoHome(null);

    private static bool IsHome() => Lorvane.Inst.OrNull()?.IsHomeScreenShowing() == true;

    private void OnShowStarted()
    {
        (isLeaving, isClubless, shownClubId) = (false, false, clubs.GetMyCachedClubIdWithoutNetworkCall());
        wasAway = service.IsReShowFTUEFeatureOn() && service.IsUserIsInactive();
        Refresh();
        Jukebox.InstNoCreate?.PlayMusic(HomeMusic, HomeFade);
        SeasonalController.Inst.OrNull()?.ClearFX();
        analytics.SendClubHomeScreenOpenCloseEvent("show");
    }

    private void OnShowFinished()
    {
        ContextSwitch.HideHome();
        TransitionManager.TransitionOut(0);
        flags.EverJoinedClub = true;
        var isTaught = ftueManager.TryShowFtueIfShould(wasAway);
        updateMgr.DelayedCall(SecondsBeforeReminder, () =>
        {
            if (IsShowing)
                Services.Make<ClubReminders>().Give(clubs.GetCurrentPerkWithoutNetworkCall());
        });
        if (!isTaught)
            updateMgr.DelayedCall(QuietTime, AllowPopups);
    }

    /// <summary>Who has just joined has seen his club by now.</summary>
    private void AllowPopups()
    {
        if (!IsShowing)
            return;
        if (!ftueManager.CanShowClubDips())
        {
            if (clubs.HasLeftMates)
                updateMgr.DelayedCall(QuietTime, AllowPopups);
            return;
        }
        clubs.SetOverlaysAndPopupsAllowed(true);
        if (clubs.HasLeftMates)
            InviteOldMates();
        else
            DIPSCfg.Inst?.Trigger(DIPSTriggerType.CLUB_MAIN, "", "", false, null);
    }

    private void InviteOldMates()
    {
        clubs.HasLeftMates = false;
        ClubInviteUIController.LoadAndCall(static invite => invite.OrNull()?.ShowOldClubMates(Services.Of<IClubRecommendationFlow>().PriorClub()), false, true);
    }

    private void OnClub(ClubModel? club, ClubsOperationError? error)
    {
        if (_view == null || IsBeneathGame)
            return;
        if (club == null && error!.code == ZOZNetworkError.NOT_FOUND)
        {
            if (!isLeaving)
                OnLeftClub(null);
            return;
        }
        if (club == null)
        {
            HOKU.Error($"Fetch club information for myself failed for userId = {player.UserId}, error = {error}", HOKU.Topic.CLUBS);
            dialogs.Alert(error!.alertTitle, error.alertMessage, "OK", () => GoHome(null));
            return;
        }
        ShowClub(club);
        analytics.SendUserInactiveShowEvent(club.clubId);
        clubs.GetCurrentPerk(club.clubId, OnPerks);
    }

    /// <summary>Perks that have come are told to all by <see cref="ClubsOperationManager.onClubPerksSynced"/>.</summary>
    private void OnPerks(ClubPerksModel? perks, ClubsOperationError? error)
    {
        if (error?.code == ClubsOperationError.CLUB_NO_EVENT_ERROR)
            OnPerksSynced(null);
        else if (error != null)
            HOKU.Error("GetCurrentPerk perkError = " + error, HOKU.Topic.PERKS);
    }

    private void ShowClub(ClubModel? club)
    {
        if (club == null)
            return;
        _view?.SetClubhouseIconSprite(icons.FindSprite(club.iconId));
        if (club.clubId == shownClubId)
            return;
        // The player has changed his club while he stood in its village.
        (isClubless, shownClubId) = (false, club.clubId);
        _view?.BuildAnew();
        updateMgr.DelayedCall(QuietTime, AllowPopups);
    }

    private void OnPerksSynced(ClubPerksModel? perks) => _view?.ToggleTributeFindButtonGO(perks?.IsVolcanoIgnited == true);

    /// <summary>Whom the club has let go hears of it first. More than one answer may tell it.</summary>
    private void OnLeftClub(ClubModel? club)
    {
        if (isClubless || IsBeneathGame)
            return;
        isClubless = true;
        if (club == null)
            dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.CLUB_KICK_NOTIFY, "OK", FindAnother);
        else
            FindAnother();
    }

    private void FindAnother() => GoHome(static () => ClubEntryControllerProvider.LoadAndCall(static entry => entry?.Show(), false, true));

    private void GoHome(Action? next, IslandController.ShowConfig? island = null)
    {
        if (_view == null || isLeaving)
            return;
        isLeaving = true;
        updateMgr.StartSequence(DoGoHome(next, island));
    }

    /// <summary>Behind clouds the village gives way to the map from which the player came.</summary>
    private IEnumerator DoGoHome(Action? next, IslandController.ShowConfig? island)
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        if (_view is { } home)
        {
            analytics.SendClubHomeScreenOpenCloseEvent("hide");
            Jukebox.InstNoCreate?.PlayMusic(MapMusic, MapFade);
            _uiPerformanceManager.FullScreenDidStartHide(home.ScreenKey, island);
            home.Leave();
        }
        clubs.SetOverlaysAndPopupsAllowed(true);
        for (var waited = 0f; (IsShowing || !IsHome()) && waited < Patience; waited += Clock.RealDelta)
            yield return null;
        // The way to the other islands had no place while the village stood.
        if (HomeMap.IsShowing)
            IslandBackButtonController.Inst.OrNull()?.TryShow();
        next?.Invoke();
        yield return TransitionManager.TransitionOut(0);
    }
}
