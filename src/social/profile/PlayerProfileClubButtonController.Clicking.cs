/*
 * Carries out a press of the club button, going by the buttonState that Show set last.
 * OnClickClubButton picks a handler, locks the button and lets WithPlayer turn the profile's ids
 * into a user id. Invite then looks up the current player's club, RequestToJoin the other
 * player's, and both report by dialog. An answered request to join goes through TakeAnswer, whose
 * dialog callbacks close the profile through Leave. UpdateClubButtons must have chosen a state
 * before a press has any effect.
 */
using Halcyra.Utils.Json;

// What the club button does.
public partial class PlayerProfileClubButtonController
{
    private const string Source = "profile_page";

    public void OnClickClubButton(PlayerProfileShowCfg? profileShowCfg)
    {
        // Invite serves two states and tells them apart itself by reading buttonState again. None
        // has no handler, so the method ends before the button is locked.
        Action<string>? action = buttonState switch
        {
            PlayerProfileClubButtonState.Invite or PlayerProfileClubButtonState.Recommend => Invite,
            PlayerProfileClubButtonState.Join or PlayerProfileClubButtonState.Request => RequestToJoin,
            _ => null,
        };
        if (action == null)
            return;
        // Locked before the lookup, so that a second press can't start the same action again while
        // replies are awaited. In this method a lookup that finds nobody unlocks it.
        view.SetClubButtonInteractable(false);
        WithPlayer(profileShowCfg?.userId, profileShowCfg?.fbId, action, () => view.SetClubButtonInteractable(true));
    }

    /// <summary>
    /// A code listed here beats the caller's text: NOT_FOUND gives CLUB_NON_EXIST whatever was
    /// passed as otherwise.
    /// </summary>
    private static string Explain(ClubsOperationError error, string otherwise) => error.code switch
    {
        ZOZNetworkError.NOT_FOUND => ClubsText.CLUB_NON_EXIST,
        ZOZNetworkError.NO_INTERNET => ClubsText.NO_INTERNET_MSG,
        _ => otherwise,
    };

    private void Invite(string inviteeId)
    {
        // Kept in a local because the reply comes through a callback, and buttonState may have
        // been changed by UpdateClubButtons before that.
        var isInvitation = buttonState == PlayerProfileClubButtonState.Invite;
        var userId = PlayerData.GetPlayerData().userId ?? "";
        Clubs.GetClubByUserId(userId, (club, error) =>
        {
            // A missing club without an error lands here too; Alert accepts a null error and then
            // shows the fallback text.
            if (club == null || error != null)
                Alert(error, ClubsText.UNKNOWN_ERROR_MSG);
            else if (isInvitation)
                Clubs.InviteMembers(userId, club.clubId, [inviteeId], Source, "", failure => TellInvited(failure, ClubsText.CLUB_INBOX_INVITE_SENT_SUCCESS));
            else
                Clubs.RecommendClub(userId, club.clubId, [inviteeId], failure => TellInvited(failure, ClubsText.CLUB_INBOX_RECOMMEND_SENT_SUCCESS));
        }, true);
    }

    private void TellInvited(ClubsOperationError? failure, string success)
    {
        // Explain has no case for AUTH_FAIL, so its text is chosen here and passes through Explain
        // unchanged as the fallback.
        if (failure == null)
            dialogManager.Alert(ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, success);
        else
            Alert(failure, failure.code == ZOZNetworkError.AUTH_FAIL ? ClubsText.MEMBER_ALREADY_LEFT : ClubsText.UNKNOWN_ERROR_MSG);
    }

    /// <summary>
    /// The club comes from the other player's id, while the name sent with the request is looked up
    /// with the current player's ids.
    /// </summary>
    private void RequestToJoin(string otherPlayerUUID) => Clubs.GetClubByUserId(otherPlayerUUID, (club, error) =>
    {
        if (error != null)
        {
            HOKU.Warn($"Error getting club name for user : {otherPlayerUUID} {error.message}", HOKU.Topic.PROFILE_PAGE);
            Alert(error, error.alertMessage);
        }
        else if (club is { clubId.Length: > 0 })
            ProfilePageData.Inst?.GetPlayerName(name => Clubs.RequestJoinClub(name, club.clubId, null, Source, TakeAnswer), facebook.SafeUserId, PlayerData.GetPlayerData().userId);
    }, true);

    /// <summary>An open club takes one at once, another one has to think about it.</summary>
    private void TakeAnswer(InboxMessageModel? message, ClubsOperationError? error)
    {
        if (error != null || message == null)
        {
            dialogManager.Alert(error?.alertTitle ?? ClubsText.GENERAL_CLUB_ERROR_TITLE, error?.alertMessage ?? ClubsText.UNKNOWN_ERROR_MSG);
            return;
        }
        // Missing data is read as an empty object, and a clubName that is absent or no string
        // leaves null, which string.Format later writes as nothing.
        var club = JsonText.Parse(message.data ?? "{}") is IDictionary<string, object?> data && data.TryGetValue("clubName", out var name) ? name as string : null;
        if (message.type == InboxMessageModel.TYPE_PENDING_REQ)
            Tell(ClubsText.CLUB_INBOX_RECOMMEND_SUCCESS, club, () => Leave());
        else if (message.type == InboxMessageModel.TYPE_REQ_CONFIRM)
            Tell(ClubsText.CLUB_INBOX_JOIN_SUCCESS, club, () =>
            {
                // Runs from the dialog's callback. The confirmation is deleted from the inbox if
                // it has an id, as the player has just been told the same.
                if (message.msgId is { Length: > 0 } letter)
                    InboxNetwork.Inst?.DeleteMsg(PlayerData.GetPlayerData().userId ?? "", letter, null);
                // Leave closes the profile in either case; its result decides whether the club
                // button of the HUD is triggered as well.
                if (Leave())
                    ClubHudButtonController.Inst.OrNull()?.OnClicked(null);
            });
    }

    /// <summary>
    /// The key is translated here because the club's name has to be put into the finished sentence;
    /// the flag tells the dialog that this has been done.
    /// </summary>
    private void Tell(string key, string? club, Action callback) => dialogManager.Alert(
        ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, string.Format(Text.Inst.TranslateIfContains(key), club), callback_: callback, isMessageTranslated: true);

    private void Alert(ClubsOperationError? error, string otherwise) =>
        dialogManager.Alert(error?.alertTitle ?? ClubsText.GENERAL_CLUB_ERROR_TITLE, error == null ? otherwise : Explain(error, otherwise));

    /// <summary>True for who has come from the choice of clubs; that goes too.</summary>
    private bool Leave()
    {
        var (entry, info) = (Sole<ClubEntryScreen>.Inst.OrNull(), ClubInfoUIController.Inst.OrNull());
        // Needs the setting and both screens showing. The patterns also rule out null, which the
        // two Hide calls below rely on.
        var cameFromChoice = ClubsCfg.Inst is { useClubEntryV2: true } && entry is { IsShowing: true } && info is { IsShowing: true };
        if (cameFromChoice)
        {
            entry!.Hide();
            info!.Hide();
        }
        if (view.ViewStillActive())
            view.Hide();
        return cameFromChoice;
    }
}
