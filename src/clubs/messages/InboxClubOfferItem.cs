/// <summary>A letter that leads into a club. Whoever has another one is asked first whether he wants to leave it.</summary>
public abstract class InboxClubOfferItem : InboxClubLetterItem
{
    /// <summary>Begins only if the player means it.</summary>
    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        // The row may be filled with another letter while the question is open; the answer must
        // count for the one that was clicked.
        var letter = _msg;
        if (!DemandClubLevel())
            return;
        // The letter is marked as under way only in Begin, after the player has agreed, so a
        // refusal leaves nothing to undo.
        AskToLeaveFor(letter.GetClubId(), () => Begin(letter));
    }

    /// <summary>
    /// OnClickRejectSubCtrl has already marked the letter as under way; Delete frees it again.
    /// </summary>
    protected override void Reject(InboxMessageModel letter) =>
        Delete(letter, () => UIAnalyticHelper.SendLegacyUIEvent("clubs_social", "reject", null, "reject_request", letter.GetClubId() ?? ""));

    /// <summary>
    /// Called with the letter already under way. An implementation must reach End or Delete on
    /// every path, success or failure, or the letter's buttons stay off.
    /// </summary>
    protected abstract void DoJoinClub(InboxMessageModel letter);

    /// <summary>Several invitations into one club are told in one row.</summary>
    protected string GetTitle(string sender) => InboxManager.Inst.MsgMgr.MsgDependency.GetValueOrDefault(_msg.msgId ?? "") is { Count: > 0 and var others }
        ? Fill(others == 1 ? ClubsText.CLUB_INBOX_COMBINED_MSG : ClubsText.CLUB_INBOX_COMBINED_B_MSG, sender, others) : sender;

    /// <summary>
    /// GetTitle is handed on as a function, so it also shapes a name that has to be looked up
    /// first. With three further letters in MsgDependency, the title is CLUB_INBOX_COMBINED_B_MSG
    /// filled with the sender and 3; with none it is the bare name.
    /// </summary>
    protected void SignBySender() => SetTitle(_msg.GetCSMsgData("senderName") as string, _msg.GetUserFbId(), _msg.SenderId, GetTitle);

    /// <summary>
    /// The caller's joined step runs first, while nothing has been closed or deleted yet. Without a
    /// club an error is taken for granted, and Refuse decides whether the letter stays.
    /// </summary>
    protected void Join(InboxMessageModel letter, Action<ClubModel> joined) => Clubs.JoinClub(letter.GetClubId() ?? "", letter.msgId, (club, error) =>
    {
        if (club != null)
        {
            joined(club);
            EnterClub();
            Delete(letter);
            return;
        }
        Refuse(letter, error!);
    });

    /// <summary>A letter that leads nowhere any more goes; all else may be tried again.</summary>
    protected void Refuse(InboxMessageModel letter, ClubsOperationError error)
    {
        Dialogs.Alert(error.alertTitle, error.alertMessage);
        if (error.code is ZOZNetworkError.INVITE_NOT_AUTHORIZED or ZOZNetworkError.NOT_FOUND)
            Delete(letter);
        else
            End(letter);
    }

    private void Begin(InboxMessageModel letter)
    {
        // Two questions about the same letter can both be answered with yes; only the first gets
        // past TryBegin.
        if (TryBegin(letter))
            DoJoinClub(letter);
    }
}

/// <summary>A member invites the player into his club.</summary>
public class InboxInvitationUIController : InboxClubOfferItem
{
    protected override void SetText()
    {
        SignBySender();
        InlinePicText.DrawLocalizedText(text, Fill(ClubsText.CLUB_INBOX_INVITE_V2, _msg.GetClubName()));
    }

    protected override void DoJoinClub(InboxMessageModel letter) => Join(letter, static club =>
    {
        UIAnalyticHelper.SendLegacyUIEvent("clubs_entry", "join_success", club.clubId, "InboxInvitation");
        UIAnalyticHelper.SendLegacyUIEvent("clubs_social", "accept_invite", null, "inbox");
    });
}

/// <summary>A member thinks that his club would suit the player, who can ask to be let in.</summary>
public class InboxRecommendUIController : InboxClubOfferItem
{
    private const string Social = "clubs_social", Accept = "accept_recommendation";

    protected override void SetText()
    {
        SignBySender();
        InlinePicText.DrawLocalizedText(text, Fill(ClubsText.CLUB_INBOX_RECTOCLUB_V2, _msg.GetClubName()));
    }

    /// <summary>
    /// Success here need not mean membership: the answer is itself a letter, whose type says
    /// whether the request waits or the player is already in.
    /// </summary>
    protected override void DoJoinClub(InboxMessageModel letter) =>
        Clubs.RequestJoinClub(PlayerData.GetPlayerData().playerName ?? "", letter.GetClubId() ?? "", letter.msgId, "club_recommended", (answer, error) =>
        {
            if (error != null)
            {
                Refuse(letter, error);
                return;
            }
            Tell(answer);
            Delete(letter);
        });

    private static void Tell(InboxMessageModel? answer)
    {
        // Any other type, or no answer at all, shows no dialog; the caller deletes the letter all
        // the same.
        switch (answer?.type)
        {
            case InboxMessageModel.TYPE_PENDING_REQ:
                Dialogs.Alert(ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, Fill(ClubsText.CLUB_INBOX_RECOMMEND_SUCCESS, answer.GetClubName()));
                UIAnalyticHelper.SendLegacyUIEvent(Social, Accept, "request_sent", "inbox", answer.msgId ?? "");
                break;
            case InboxMessageModel.TYPE_REQ_CONFIRM:
                Dialogs.Alert(ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, Fill(ClubsText.CLUB_INBOX_JOIN_SUCCESS, answer.GetClubName()), "ok", EnterClub);
                UIAnalyticHelper.SendLegacyUIEvent(Social, Accept, "joined_immediate", "inbox");
                break;
        }
    }
}

/// <summary>The club that the player asked lets him in.</summary>
public class InboxReqConfirmUIController : InboxClubOfferItem
{
    private const string Discovery = "discovery_v4";

    /// <summary>
    /// Asked anew at each use, so the same letter can turn from an offer into a mere confirmation
    /// once the player is in the club. A letter without a club id counts as an offer.
    /// </summary>
    private bool IsMember => _msg.GetClubId() is { } club && club == Clubs.GetMyCachedClubIdWithoutNetworkCall();

    protected override void SetText()
    {
        var letter = _msg;
        title.OrNull()?.Text = letter.GetClubName() ?? "";
        InlinePicText.DrawLocalizedText(text, Fill(IsMember ? ClubsText.CLUB_INBOX_JOIN_SUCCESS : ClubsText.CLUB_INBOX_RECCONFIRM, letter.GetClubName()));
        // A member has nothing left to refuse.
        Switch(cancelBtn, !IsMember);
        Clubs.GetClubByClubId(letter.GetClubId() ?? "", (club, _) =>
        {
            // The club may arrive after the row was destroyed or given another letter, which must
            // not get this icon.
            if (club != null && this.Exists() && _msg == letter)
                image.OrNull()?.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        });
    }

    protected override void OnClickAcceptSubCtrl()
    {
        // A member skips the level check and the question about leaving, since he is not joining
        // anything; his click clears the letter and leads into the club.
        if (!IsMember)
            base.OnClickAcceptSubCtrl();
        else if (TryBegin(_msg))
            Delete(_msg, EnterClub);
    }

    protected override void DoJoinClub(InboxMessageModel letter)
    {
        // Both are read before the join, which may change the cached club and the mode. The events
        // below must report the club that was left, with its member count from before.
        var (prior, mode) = (ClubsCachedDataCenter.Inst.MyClub, Services.Of<IClubRecommendationFlow>().InDiscoveryMode() ? Discovery : "");
        Join(letter, club =>
        {
            if (prior != null)
                UIAnalyticHelper.SendLegacyUIEvent("clubs_main_ui", "leave_success", UserId, mode, prior.clubId, prior.memberCount);
            UIAnalyticHelper.SendLegacyUIEvent("clubs_entry", "join_success", club.clubId, "InboxInvitation", mode);
        });
    }
}
