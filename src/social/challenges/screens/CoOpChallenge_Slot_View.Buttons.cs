/*
 * Turns the touches on a relay's slot into requests to the challenge manager. The confirm handler
 * chooses by the status that Init stored, and the cancel handler asks the player first. Accepting,
 * rejecting, cancelling and dismissing carry a handler from HandlerFor, which ends in
 * HandleChallengeResponse: success runs the follow-up, failure syncs the list. Opening a relay
 * syncs first and then picks the view by model version. They share isBusy, and each path must
 * clear it, or the slot ignores touches until Init runs again.
 */
using System.Globalization;
using static FriendChallengeUIManager;
using Response = FriendChallengeStatusChangeReponse;

public partial class CoOpChallenge_Slot_View
{
    /// <summary>From a touch until its end, others don't count.</summary>
    private bool isBusy;

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    /// <summary>Wired to the main button, to the one that leads in, and to the empty place.</summary>
    public void OnConfirmButtonClicked()
    {
        if (isBusy)
            return;
        isBusy = true;
        // Null for an empty slot; the EMPTY case doesn't use it.
        var challenge = _challenge!;
        switch (_status)
        {
            case UIStatus.EMPTY:
                StartNew();
                break;
            // Both the game and this relay's version must allow it. If either check fails, the
            // invitation falls to the next case, which offers an upgrade.
            case UIStatus.PENDING_ACCEPTION when Manager.CanAcceptChallenges() && challenge.SupportedVersion():
                Manager.AcceptChallenge(challenge, HandlerFor(challenge, () => LoadTaskView(challenge)));
                break;
            case UIStatus.PENDING_ACCEPTION:
                AskForUpgrade();
                break;
            case UIStatus.IN_PROGRESS or UIStatus.COMPLETE or UIStatus.COMPLETE_EXPIRED:
                TryLoadTaskView(challenge);
                break;
            case UIStatus.EXPIRED:
                Manager.ExpiredDismissedChallenge(challenge, HandlerFor(challenge));
                break;
            case UIStatus.REJECTED:
                Manager.RejectDismissedChallenge(challenge, HandlerFor(challenge));
                break;
            default:
                // Nothing is sent for a status such as PENDING_RESPONSE, so no answer would come
                // to free the slot.
                isBusy = false;
                break;
        }
    }

    /// <summary>Wired to the red cross.</summary>
    public void OnCancelButtonClicked()
    {
        if (isBusy || _status is not (UIStatus.PENDING_RESPONSE or UIStatus.PENDING_ACCEPTION))
            return;
        // Held while the dialog is open. A no frees it here; after a yes the response handler
        // does.
        isBusy = true;
        // Both are read before the dialog opens, as Init may give this slot another relay while
        // the player decides. PENDING_RESPONSE means the player sent the invitation and takes it
        // back; otherwise he turns down the friend's.
        var (challenge, isMine) = (_challenge!, _status == UIStatus.PENDING_RESPONSE);
        Dialogs.Confirm(isMine ? "fc_cancel_challenge_title" : "fc_reject_challenge_title", "fc_dismiss_challenge_message", callback_: yes =>
        {
            if (!yes)
                isBusy = false;
            else if (isMine)
                Manager.CancelChallenge(challenge, HandlerFor(challenge));
            else
                Manager.RejectChallenge(challenge, HandlerFor(challenge));
        });
    }

    private void StartNew()
    {
        if (Manager.CanRequestNewChallenges())
        {
            Locator.Inst.GetRequiredService<ILorvaneAnalyticsV2Service>().SendUIEvent("fc_challenges_client", "tap_new_relay_btn");
            CoOpChallenge_AddPlayer_View.LoadAndCall(static view => view.OrNull()?.Show(), false, true);
            // No server answer is awaited on this path, so the slot is free at once.
            isBusy = false;
        }
        else
            AskForUpgrade();
    }

    private void AskForUpgrade()
    {
        Locator.Inst.GetRequiredService<IForcedUpgradePopupService>().ShowSuggestedForcedUpgradeDialogNonDIPS();
        isBusy = false;
    }

    /// <summary>The list is made anew before the answer is heard: by then this place may show another relay, or none.</summary>
    private Action<Response> HandlerFor(IFriendChallengeModel challenge, Action? onSuccess = null)
    {
        // The name is looked up when the request is made, so the message names the right friend
        // even if the slot has changed by the time of the answer.
        var friend = Profiles.GetProfile(challenge.GetOtherPlayerTuid(Manager.MyTuid())).GetName();
        return response => HandleChallengeResponse(response, friend, onSuccess);
    }

    private void HandleChallengeResponse(Response response, string friend, Action? onSuccess)
    {
        isBusy = false;
        // Both must hold: a success that carries an error text is handled as a failure.
        if (response is { success: true, errorMessage: "" })
        {
            onSuccess?.Invoke();
            return;
        }
        switch (response.errorMessage)
        {
            case Response.ERROR_CHALLENGE_CANCELED:
                // The friend's name is put into the translated text, so the dialog is told not to
                // translate it again.
                Dialogs.Alert("fc_tab_relay",
                    string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_already_canceld_msg"), friend), isMessageTranslated: true);
                break;
            case Response.NETWORK_ERROR:
                Dialogs.Alert("error", "fc_network_error");
                break;
            case Response.ERROR_UNKNOWN:
                Dialogs.Alert("error", "unknown_error_msg_label");
                break;
        }
        // Reached after each failure, also one that has no alert above, to bring the list back in
        // line with the server.
        Manager.SyncChallengesFromServer(null);
    }

    /// <summary>The relay may have gone on since the list was made.</summary>
    private void TryLoadTaskView(IFriendChallengeModel challenge) => Manager.SyncChallengesFromServer((success, error) =>
    {
        // Freed before the outcome is known, so it covers all three ways below. The relay opens
        // only if this slot still exists and the game is in one of the two friend center states;
        // if there is no state machine, the pattern fails and only a warning is logged.
        isBusy = false;
        if (!success)
        {
            Dialogs.Alert("error", "unknown_error_msg_label");
            HOKU.Error("SyncChallengesFromServer error", HOKU.Topic.FRIEND_CENTER, error);
        }
        else if (this.Exists() && Locator.Inst.GetService<IGameStateMachine>()?.GetState() is GameStateMachine.State.FriendCenterChallenge or GameStateMachine.State.FriendCenter)
            LoadTaskView(challenge);
        else
            HOKU.Warn("SyncChallengesFromServer returned after view was closed, noop-ing");
    });

    private static void LoadTaskView(IFriendChallengeModel challenge)
    {
        // The two versions have separate views. Any other number, such as 3, opens nothing and is
        // logged, so a new version needs its own case here.
        switch (challenge.GetModelVersion())
        {
            case 2:
                CoOpChallenge_Challenge_View_V2.LoadAndCall(view => view!.Open(challenge), false, true);
                break;
            case 1:
                CoOpChallenge_Challenge_View.LoadAndCall(view => view!.Open(challenge), false, true);
                break;
            case var version:
                HOKU.Error("Cannot load task view for challenge version", HOKU.Topic.FRIEND_CENTER, version.ToString(CultureInfo.InvariantCulture));
                break;
        }
    }
}
