/// <summary>The ways into a club and out of it.</summary>
public partial class ClubInfoUIController
{
    /// <summary>Wired to its button.</summary>
    public void OnJoinButtonClicked()
    {
        var (club, mine) = (m_Club!, ClubsCachedDataCenter.Inst.MyClub);
        if (isBusy)
            return;
        Report("join_clicked");
        if (club.membership != ClubModel.Membership_Public)
            AskToJoin(club);
        else if (club.HasMaxMembers())
            Dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.CLUB_TO_JOIN_FULL);
        else if (mine == null)
            Join(club);
        else
        {
            var isOwner = mine.IsOwner(UserId);
            Dialogs.Confirm(isOwner ? ClubsText.CLUB_OWNER_LEAVE_TITLE : ClubsText.CLUB_LEAVE_JOIN_TITLE,
                string.Format(Translate(Services.Of<ClubsText>().GetClubLeaveToJoinMessageKey(isOwner)), club.name), "Yes", "No", isSure =>
                {
                    if (isSure)
                        Join(club);
                });
        }
    }

    /// <summary>Wired to its button. Whoever has left finds the clubs that he could join.</summary>
    public void OnLeaveButtonClicked()
    {
        var club = m_Club!;
        var isOwner = club.IsOwner(UserId);
        Dialogs.Confirm(isOwner && club.memberCount > 1 ? ClubsText.CLUB_OWNER_LEAVE_TITLE : ClubsText.LEAVE_TITLE,
            Services.Of<ClubsText>().GetClubLeaveMessageKey(isOwner, club), "Yes", "No", isSure =>
            {
                if (!isSure || isBusy)
                    return;
                isBusy = true;
                Clubs.LeaveClub((_, error) =>
                {
                    isBusy = false;
                    if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
                        Dialogs.Alert(error.alertTitle, error.alertMessage);
                    else if (this.Exists())
                        Hide();
                });
            });
    }

    /// <summary>Wired to its button.</summary>
    public void OnManageButtonClicked() => ClubCreateController.LoadAndCall(dialog => dialog.OrNull()?.Manage(m_Club!, club =>
    {
        if (this.Exists() && IsShowing)
            UpdateClub(club);
    }), false, true);

    private void Join(ClubModel club)
    {
        isBusy = true;
        Clubs.JoinClub(club.clubId, null, (joined, error) =>
        {
            isBusy = false;
            if (joined == null)
                Dialogs.Alert(error!.alertTitle, error.alertMessage);
            else
                Enter();
        });
    }

    private void AskToJoin(ClubModel club)
    {
        isBusy = true;
        Clubs.RequestJoinClub(PlayerData.GetPlayerData().playerName ?? "", club.clubId, null, "club_infoUI", (message, error) =>
        {
            isBusy = false;
            if (error != null)
                Dialogs.Alert(error.alertTitle, error.alertMessage);
            else if (message?.type == "request_confirm")
                Enter();
            else
                Dialogs.Alert(ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, string.Format(Translate(ClubsText.CLUB_INBOX_RECOMMEND_SUCCESS), club.name));
        });
    }

    private void Enter()
    {
        Services.Of<IClubRecommendationFlow>().JoinedClub();
        if (this.Exists())
            Hide();
        if (infoCfg.clubJoinedAndNowHiddingCallback is { } lead)
            lead();
        else if (ClubMainScreenController.IsShowing)
            ClubMainScreenView.Inst!.DoRefreshClubUI();
        else if (Lorvane.Inst.OrNull()?.IsHomeScreenShowing() == true)
            Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(ClubMainScreenEntranceSource.ClubEntry, null, null);
    }
}
