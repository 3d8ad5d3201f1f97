/// <summary>The player's own club: who is in it, and for who may, changing it. Everybody can leave.</summary>
public partial class ClubhouseUIV2Controller
{
    public ClubHeadView? head;
    public ClubMemberList? members;
    public GameObject? leaveButtonGO;
    public GameObject? manageButtonGO;

    /// <summary>The column that tells who has given all to the quest.</summary>
    public GameObject? maxedClubQuestHeaderColumn;

    private bool isLeaving;

    /// <summary>Wired to its button.</summary>
    public void OnManageButtonClicked()
    {
        Report("manage_clicked");
        ClubCreateController.LoadAndCall(dialog => dialog.OrNull()?.Manage(ClubsCachedDataCenter.Inst.MyClub!, OnSuccessfullyUpdatedClub), false, true);
    }

    /// <summary>Wired to its button. The club may have changed hands, or let the player go, since it was shown.</summary>
    public void OnLeaveButtonClicked()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        Clubs.GetClubByUserId(UserId, (club, error) =>
        {
            isLeaving = false;
            if (club != null)
                AskToLeave(club);
            else if (error!.code != ZOZNetworkError.NOT_FOUND)
            {
                ReportFault(error);
                Dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.UNKNOWN_ERROR_MSG);
            }
        }, true);
    }

    /// <summary>The player may have another name or picture now.</summary>
    public void RefreshPlayerProfile() => members!.RefreshPlayerProfile();

    private void SwitchToMyClub()
    {
        var known = ClubsCachedDataCenter.Inst.MyClub;
        if (known != null)
            ShowMyClub(known);
        Clubs.GetClubByUserId(UserId, (club, error) =>
        {
            if (!this.Exists() || !IsShowing)
                return;
            if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
            {
                ReportFault(error);
                // Where a club is shown already, the list of its members says so.
                if (known == null)
                    Dialogs.Alert(error.alertTitle, error.alertMessage);
            }
            else if (known == null && club != null)
                ShowMyClub(club);
        }, true);
    }

    private void ShowMyClub(ClubModel club)
    {
        var perks = Clubs.GetCurrentPerkWithoutNetworkCall();
        head!.Show(club, perks, -1, found =>
        {
            members!.UpdatePerkInfo(found.perk);
            UIAnalyticHelper.SendLegacyUIEvent(MainUi, "show", found.bucketId, "", club.clubId, club.memberCount, found.bucketRank);
        });
        members!.Load(club, perks);
        ShowLeadersParts(club);
    }

    private void ShowLeadersParts(ClubModel? club)
    {
        var isLeader = club?.IsLeader(UserId) == true;
        manageButtonGO!.SetActive(isLeader);
        TabOf(Section.Inbox).SetActive(isLeader);
        if (isLeader)
            clubInboxDelegate!.RefreshMessages(club!.clubId);
    }

    private void OnSuccessfullyUpdatedClub(ClubModel? club)
    {
        if (!this.Exists() || !IsShowing || club == null || shown != Section.MyClub)
            return;
        head!.Show(club, Clubs.GetCurrentPerkWithoutNetworkCall(), -1);
        ShowLeadersParts(club);
    }

    private void OnLeftClub(ClubModel? club)
    {
        if (IsShowing)
            Hide();
    }

    private void AskToLeave(ClubModel club)
    {
        var isOwner = club.IsOwner(UserId);
        Report("leave_clicked", club);
        if (isOwner && club.memberCount > 1)
            Report("leave_owner_dialog", club);
        Dialogs.Confirm(isOwner && club.memberCount > 1 ? ClubsText.CLUB_OWNER_LEAVE_TITLE : ClubsText.LEAVE_TITLE,
            Services.Of<ClubsText>().GetClubLeaveMessageKey(isOwner, club), ClubsText.LEAVE_LABEL, "cancel", isSure =>
            {
                Report(isSure ? "leave_yes" : isOwner ? "leave_owner_promote_cancel" : "leave_no", club);
                if (isSure && !isLeaving)
                    Leave(club, isOwner);
            });
    }

    private void Leave(ClubModel club, bool isOwner)
    {
        isLeaving = true;
        Clubs.LeaveClub((_, error) =>
        {
            isLeaving = false;
            if (error == null || error.code == ZOZNetworkError.NOT_FOUND)
            {
                Report(isOwner ? "leave_owner_promote_auto" : "leave_success", club, !isOwner && Services.Of<IClubRecommendationFlow>().InDiscoveryMode() ? "discovery_v4" : "");
                if (error != null)
                    Clubs.TryTriggerOnSuccessfullyLeftClub();
                InboxManager.Inst.Refresh();
                return;
            }
            HOKU.Error("Leave club: clubId, userId, error", HOKU.Topic.CLUBS, club.clubId, UserId, error.message);
            Report("leave_failed", club, error.code);
            Dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, error.code == ZOZNetworkError.SERVER_BUSY ? ClubsText.SERVER_BUSY_MSG : ClubsText.UNKNOWN_ERROR_MSG);
        });
    }

    /// <summary>Once, as soon as there is a mark to explain.</summary>
    private void ExplainQuestMarks()
    {
        var guide = Services.Of<IClubFtueManager>();
        if (IsShowing && shown == Section.MyClub && guide.CanTriggerClubMaxedQuestFtue())
            guide.TryTriggerClubHouseMaxedQuestFtue(maxedClubQuestHeaderColumn!);
    }

    private static void ReportFault(ClubsOperationError error) =>
        HOKU.Error("Fetch club information for myself failed...", HOKU.Topic.CLUBS, UserId, error.ToString());

    private static void Report(string what) => UIAnalyticHelper.SendLegacyUIEvent(MainUi, what, "", "", MyClubId);

    private static void Report(string what, ClubModel club, string? how = "") => UIAnalyticHelper.SendLegacyUIEvent(MainUi, what, UserId, how, club.clubId, club.memberCount);
}
