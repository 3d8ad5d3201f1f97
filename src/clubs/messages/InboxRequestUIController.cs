/// <summary>Somebody wants to join the player's club.</summary>
public class InboxRequestUIController : InboxClubLetterItem
{
    private string requesterName = "";

    /// <summary>Shows who it is.</summary>
    public override void OnClickClubInfo() =>
        PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(_msg.GetUserFbId(), _msg.GetRequesterId(), PlayerProfileSource.ClubInbox));

    protected override void SetText()
    {
        var letter = _msg;
        requesterName = Told("requesterName") ?? "";
        var isRecommended = Told("referUserId") != null;
        if (isRecommended)
            SetTitle(Told("refererName"), Told("referFacebookId"), Told("referUserId"));
        else
            SetTitle(requesterName, letter.GetUserFbId(), letter.GetRequesterId());
        Clubs.GetClubByUserId(UserId, (club, error) =>
        {
            if (error != null)
                Dialogs.Alert(error.alertTitle, error.alertMessage);
            else if (this.Exists() && _msg == letter)
                InlinePicText.DrawLocalizedText(text, isRecommended ? Fill(ClubsText.CLUB_INBOX_REQUEST_JOIN_WITH_REF_V2, requesterName, club?.name)
                    : Fill(ClubsText.CLUB_INBOX_REQUEST_JOIN_V2, club?.name));
        });
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        var letter = _msg;
        if ((ClubInbox == null && !DemandClubLevel()) || !TryBegin(letter))
            return;
        Clubs.GetClubByUserId(letter.GetRequesterId() ?? "", (club, _) =>
        {
            if (club != null && club.clubId == Clubs.GetMyCachedClubIdWithoutNetworkCall())
                Delete(letter);
            else
                Respond(letter, "yes");
        });
    }

    protected override void Reject(InboxMessageModel letter) => Respond(letter, "no");

    private void Respond(InboxMessageModel letter, string response)
    {
        var (isAccepted, name) = (response == "yes", requesterName);
        Clubs.RequestResponse(letter.GetClubId() ?? "", letter.msgId ?? "", response, error =>
        {
            End(letter);
            var club = this.Exists() ? ClubInbox : null;
            if (isAccepted && error != null)
                Dialogs.Alert(error.alertTitle, club != null && error.code == ZOZNetworkError.SERVER_BUSY ? error.alertMessage : Explain(error.code, name));
            else
                UIAnalyticHelper.SendLegacyUIEvent("clubs_social", isAccepted ? "accept_request" : "reject_request", letter.GetRequesterId(), club != null ? "club_inbox" : "inbox");
            if (!isAccepted || error?.code is not (ZOZNetworkError.AUTH_FAIL or ZOZNetworkError.SERVER_BUSY))
                club?.DeleteMessage(letter, true);
            InboxManager.Inst.Refresh();
        });
    }

    private static string Explain(string? code, string name) => code switch
    {
        ZOZNetworkError.NOT_QUALIFIED => Fill("club_mgmt_req_error3", name),
        ZOZNetworkError.AUTH_FAIL => "club_mgmt_manager_error",
        ZOZNetworkError.NOT_FOUND => "club_mgmt_exists_error",
        ZOZNetworkError.CLUB_FULL => "club_mgmt_club_full_error2",
        ZOZNetworkError.INVALID_TARGET => "Sorry, the club you want to join is invite only.",
        _ => ClubsText.UNKNOWN_ERROR_MSG,
    };

    private string? Told(string field) => _msg.GetCSMsgData(field) as string;
}
