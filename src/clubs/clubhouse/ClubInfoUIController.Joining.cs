/// <summary>The ways into a club.</summary>
public partial class ClubInfoUIController
{
    private const string Discovery = "discovery_v4";

    private static bool IsLooking => Services.Of<IClubRecommendationFlow>().InDiscoveryMode();

    /// <summary>Wired to its button.</summary>
    public void OnJoinButtonClicked()
    {
        var (club, mine) = (m_Club!, ClubsCachedDataCenter.Inst.MyClub);
        if (isBusy)
            return;
        UIAnalyticHelper.SendLegacyUIEvent("club_info", "join_clicked", club.clubId, infoCfg.source, "", m_Rank, club.memberCount);
        if (club.membership != ClubModel.Membership_Public)
        {
            Report("request");
            AskToJoin(club);
        }
        else if (club.HasMaxMembers())
            Dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.CLUB_TO_JOIN_FULL);
        else if (mine == null)
        {
            Report("request");
            Join(club);
        }
        else
        {
            var isOwner = mine.IsOwner(UserId) && mine.memberCount > 1;
            Dialogs.Confirm(isOwner ? ClubsText.CLUB_OWNER_LEAVE_TITLE : ClubsText.CLUB_LEAVE_JOIN_TITLE,
                string.Format(Translate(Services.Of<ClubsText>().GetClubLeaveToJoinMessageKey(isOwner)), club.name), "Yes", "No", isSure =>
                {
                    if (!isSure)
                        return;
                    Report("join_yes");
                    Join(club);
                });
        }
    }

    /// <summary>Who has asked to be let in waits for the answer.</summary>
    private void ShowJoinButton(ClubModel club) => joinBtn!.SetActive(infoCfg.isShowJoinBtn && club.clubId != ClubsCachedDataCenter.Inst.MyClubId
        && !ClubsCachedDataCenter.Inst.IsThinkingAboutRequest(club.clubId));

    private void Join(ClubModel club)
    {
        isBusy = true;
        var (prior, wasLooking) = (ClubsCachedDataCenter.Inst.MyClub, IsLooking);
        Clubs.JoinClub(club.clubId, null, (joined, error) =>
        {
            isBusy = false;
            if (joined == null)
                Dialogs.Alert(error!.alertTitle, error.alertMessage);
            else
                Enter(joined, prior, wasLooking);
        });
    }

    private void AskToJoin(ClubModel club)
    {
        isBusy = true;
        var wasLooking = IsLooking;
        Clubs.RequestJoinClub(PlayerData.GetPlayerData().playerName ?? "", club.clubId, null, "club_infoUI", (message, error) =>
        {
            isBusy = false;
            if (error != null)
                Dialogs.Alert(error.alertTitle, error.alertMessage);
            else if (message?.type != InboxMessageModel.TYPE_REQ_CONFIRM)
            {
                if (this.Exists() && m_Club == club)
                    ShowJoinButton(club);
                Dialogs.Alert(ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, string.Format(Translate(ClubsText.CLUB_INBOX_RECOMMEND_SUCCESS), club.name));
            }
            else
            {
                if (message.msgId is { Length: > 0 } letter)
                    InboxNetwork.Inst?.DeleteMsg(UserId, letter, null);
                Enter(club, null, wasLooking);
            }
        });
    }

    private void Enter(ClubModel club, ClubModel? prior, bool wasLooking)
    {
        if (prior != null)
            UIAnalyticHelper.SendLegacyUIEvent("clubs_main_ui", "leave_success", UserId, wasLooking ? Discovery : "", prior.clubId, prior.memberCount);
        Services.Of<IClubAnalytics>().ClubEntry("join_success", club.clubId, infoCfg.source, wasLooking ? Discovery : infoCfg.sub_source, club.memberCount);
        if (this.Exists())
            Hide();
        infoCfg.clubJoinedAndNowHiddingCallback?.Invoke();
        ClubArrival.Lead(ClubMainScreenEntranceSource.ClubEntry);
    }
}
