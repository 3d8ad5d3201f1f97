using System.Collections;

/// <summary>The way to the club, with all that may lie on it.</summary>
public partial class ClubHudButtonController
{
    /// <summary>Seconds after which an answer is not waited for any longer.</summary>
    private const float Patience = 10;

    private static (string? Id, string? ClubName) KickMessage =>
        (Notes.GetString(InboxMsgMgr.KICK_MSG_KEY), Notes.GetString(InboxMsgMgr.KICK_CLUB_NAME));

    public CoroutineHandle? OnClicked() => OnClicked(null);

    public void RemotelyCalledOnClicked() => OnClicked(null);

    /// <param name="callBack">Called once, when the way is over.</param>
    public CoroutineHandle? OnClicked(Action? callBack)
    {
        ClubPerkRecovery.Inst.TryRecoverPerkProgress();
        return UpdateMgr.Inst.StartSequence(DoClick(callBack));
    }

    public static void ShowClubKickMessage(string kickMsgId, string clubName)
    {
        Alert("club_leave_title", string.Format(Text.Inst.TranslateIfContains("club_kick_notify_clubname"), clubName),
            ClubsOperationManager.Inst.TryTriggerOnSuccessfullyLeftClub);
        DeleteClubKickMessage(kickMsgId);
    }

    public static void DeleteClubKickMessage(string kickMsgId)
    {
        InboxManager.Inst.MsgMgr.DeleteMsgById(kickMsgId, null);
        Notes.DeleteKey(InboxMsgMgr.KICK_MSG_KEY);
        Notes.DeleteKey(InboxMsgMgr.KICK_CLUB_NAME);
    }

    /// <summary>Where who has no club goes: to the clubs that he could join, or first to the news that his own has let him go.</summary>
    public static IEnumerator GoToClubEntry()
    {
        var (kickMsgId, clubName) = KickMessage;
        if (!string.IsNullOrEmpty(kickMsgId))
        {
            ShowClubKickMessage(kickMsgId, clubName ?? "");
            yield break;
        }
        var isLoaded = false;
        ClubEntryControllerProvider.LoadAndCall(entry =>
        {
            entry?.Show();
            isLoaded = true;
        }, false, true);
        yield return WaitFor(() => isLoaded);
    }

    /// <summary>The club stays unknown if the server gives no clear answer.</summary>
    public static IEnumerator AskForClub(Action<ClubModel?> onKnown)
    {
        var isAnswered = false;
        ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", (club, error) =>
        {
            isAnswered = true;
            if (error == null || error.code == ZOZNetworkError.NOT_FOUND)
                onKnown(error == null ? club : null);
            else
                Alert(error.alertTitle, error.alertMessage);
        }, true);
        yield return WaitFor(() => isAnswered);
    }

    public static IEnumerator GoToClub(ClubMainScreenEntranceSource source)
    {
        if (KickMessage.Id is { Length: > 0 } kickMsgId)
            DeleteClubKickMessage(kickMsgId);
        var isOver = false;
        Locator.Inst.GetRequiredService<IClubMainScreenEntranceFlow>().EnterClubMainScreen(source, End, End);
        yield return WaitFor(() => isOver);

        void End() => isOver = true;
    }

    private static IEnumerator WaitFor(Func<bool> isDone)
    {
        for (var waited = 0f; !isDone() && waited < Patience; waited += Clock.RealDelta)
            yield return null;
    }

    private static void ShowIntroduction()
    {
        UIAnalyticHelper.SendLegacyUIEvent("clubs_island", "hud_clicked", "", "locked");
        BottomHudFtueUIController.LoadAndCall(static view => view.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_CLUBS, true, null), true, true);
    }

    private IEnumerator DoClick(Action? callBack)
    {
        yield return new RunAfterCurrentCoroutine(_ => callBack?.Invoke());
        if (BottomHudFtueUIController.ShowShowHudFtue(FtueType.FTUE_CLUBS))
        {
            ShowIntroduction();
            yield break;
        }
        if (!CheckClubLevelLimit())
        {
            ShowClubLevelLimitDialog();
            yield break;
        }
        BottomHudController.Inst.OrNull()?.TryLoadClubRaceHudButtonView();
        EverClicked = true;
        if (!club.IsKnown)
        {
            var states = Services.Of<IGameStateMachine>();
            var wasAtGame = states.IsAtGame();
            yield return AskForClub(club.Learn);
            Locator.Inst.GetRequiredService<IClubCompetitionUIManager>().RefreshData();
            // Who has gone on to a level meanwhile isn't called back.
            if (!club.IsKnown || states.IsAtGame() && !wasAtGame)
                yield break;
        }
        if (club.Club != null)
        {
            yield return GoToClub(ClubMainScreenEntranceSource.HUD);
            yield break;
        }
        var hasReturned = false;
        yield return CheckForLapsedClubMemberReturn(shown => hasReturned = shown);
        if (!hasReturned)
            yield return GoToClubEntry();
    }

    /// <summary>Whom his club has let go for staying away is welcomed back first.</summary>
    private IEnumerator CheckForLapsedClubMemberReturn(Action<bool> callback)
    {
        if (!inboxReady)
        {
            InboxManager.Inst.Refresh();
            yield return WaitFor(() => inboxReady);
        }
        if (!ClubLapsedMemberReturnedController.IsReturnedLapsedClubMember(club.Club, out var clubId, out var lapsedMsgId))
        {
            callback(false);
            yield break;
        }
        bool? success = null;
        ClubLapsedMemberReturnedController.ShowDialog(clubId, lapsedMsgId, shown => success = shown);
        while (success == null)
            yield return null;
        callback(success.Value);
    }
}
