/*
 * Decides whether the inbox advises the player to change clubs or to ask old mates along, and
 * publishes each piece of advice as a list of one or none. For a new perk event the server is
 * asked first and its answer stored; otherwise CheckToShowMessage works from what is already
 * known. The cool-down object holds the pending state and is shared by the publishing class and
 * the deciding one. The invitation needs no server call here: it follows the config, the player's
 * club and the recommendation flow.
 */
using State = GameStateMachine.State;

/// <summary>Publishes the advice to change the club, when it is time for it.</summary>
public class InboxClubRecommendationMsgMgr
{
    private readonly IClubRecommendationFlow clubRecommendationFlow = Services.Of<IClubRecommendationFlow>();
    private readonly IInboxClubRecommendationCoolDown inboxClubRecommendationCoolDown = Services.Of<IInboxClubRecommendationCoolDown>();
    private readonly InboxClubRecommendationMgr inboxClubRecommendationMgr;

    /// <summary>
    /// Built in the constructor because a field initializer can't refer to another instance field,
    /// here the shared cool-down.
    /// </summary>
    public InboxClubRecommendationMsgMgr() => inboxClubRecommendationMgr = new InboxClubRecommendationMgr(Services.Of<IGameStateMachine>(),
        inboxClubRecommendationCoolDown, Services.Of<IClubRecommendationAnalytics>());

    public event Action<InboxClubRecommendationModel[]>? OnClubRecommendationUpdated;

    public InboxClubRecommendationModel[] RecommendMsg { get; private set; } = [];

    /// <summary>After each event of perks the server is asked anew.</summary>
    public void PerkCelebrationWillShowInInbox()
    {
        var eventId = ClubPerksCfgManager.Inst.PreviousEvent?.eventId ?? "";
        // An event already dealt with causes no new request; the last answer and the pending state
        // decide.
        if (!inboxClubRecommendationCoolDown.IsNewPerkCelebration(eventId))
        {
            CheckToShowMessage();
            return;
        }
        // The check waits for the callback, since before it ShowInboxItem would still judge by the
        // previous answer.
        inboxClubRecommendationMgr.UpdateRecommendedClubChangeFlag(isAnswered =>
        {
            // Whom the server didn't answer asks again.
            if (isAnswered)
                clubRecommendationFlow.NewPerkCelebrationWillShowInInbox(eventId);
            CheckToShowMessage();
        });
    }

    public void CheckToShowMessage()
    {
        RecommendMsg = inboxClubRecommendationMgr.ShowInboxItem() ? [inboxClubRecommendationMgr.CachedRecommendation] : [];
        // Reported on each check that shows the row, not only on the first.
        if (RecommendMsg.Length > 0)
            clubRecommendationFlow.ClubChangeWasRecommended();
        // Raised for an empty list as well, so that a row which no longer applies disappears.
        OnClubRecommendationUpdated?.Invoke(RecommendMsg);
    }

    public void DeleteRecommendMsg(Action? callback)
    {
        // Raises no event, so the caller learns of it only through the callback. The next check
        // lists the row again if ShowInboxItem still allows it.
        RecommendMsg = [];
        callback?.Invoke();
    }
}

/// <summary>Whether the player is advised to look for another club.</summary>
public class InboxClubRecommendationMgr(IGameStateMachine gameStateMachine, IInboxClubRecommendationCoolDown inboxClubRecommendationCoolDown,
    IClubRecommendationAnalytics clubRecommendationAnalytics)
{
    public InboxClubRecommendationModel CachedRecommendation { get; } = new();

    /// <param name="postFlagUpdate">Told whether the server has answered.</param>
    public void UpdateRecommendedClubChangeFlag(Action<bool>? postFlagUpdate) => ClubsOperationManager.Inst.CheckForRecommendedClubChange((answer, error) =>
    {
        // An error leaves both the earlier advice and the pending state as they were.
        if (answer != null && error == null)
        {
            CachedRecommendation.recommendNewClub = answer.recommendClubChange;
            if (answer.recommendClubChange)
            {
                // Pending keeps the row showing in any game state until it is cleared or a
                // cool-down begins.
                inboxClubRecommendationCoolDown.SetRecommendationToPendingInviteOrDismiss();
                clubRecommendationAnalytics.PlayerQualifies();
            }
            else if (inboxClubRecommendationCoolDown.IsRecommendationPendingInviteOrDismiss())
                inboxClubRecommendationCoolDown.ClearRecommendationToPendingInviteOrDismiss();
        }
        // A refusal counts as an answer, so the event is marked as handled and not asked about
        // again. Other errors without an answer give false, and the event stays new.
        postFlagUpdate?.Invoke(answer != null || ZOZNetworkError.IsRefusal(error?.code));
    }, true);

    /// <summary>
    /// Cool-down beats everything, even a pending recommendation. Otherwise pending is enough by
    /// itself, and only without it do the server's advice and the game state count. As the game
    /// state is tested last, its warning is logged only when the advice is positive.
    /// </summary>
    public bool ShowInboxItem() => !inboxClubRecommendationCoolDown.InCoolDown()
        && (inboxClubRecommendationCoolDown.IsRecommendationPendingInviteOrDismiss()
            || CachedRecommendation.recommendNewClub && SupportedGameState(gameStateMachine.GetState()));

    /// <summary>
    /// Only the states listed here pass; a new one is refused, with a warning, until it is added.
    /// </summary>
    public static bool SupportedGameState(State state)
    {
        var isSupported = state is State.Island or State.Club or State.Island0a or State.Island0b or State.EndOfWorldMain;
        if (!isSupported)
            HOKU.Warn($"InboxClubRecommendationMgr.SupportedGameState false, state:{state} not supported", HOKU.Topic.NONE);
        return isSupported;
    }
}

/// <summary>Publishes the advice to ask old club mates along.</summary>
public class InboxClubRecommendationInviteMsgMgr
{
    private readonly InboxClubRecommendationInviteMgr inboxClubRecommendationInviteMgr = new(Services.Of<IClubRecommendationFlow>());

    public event Action<InboxClubRecommendationInviteModel[]>? OnClubRecommendationInviteUpdated;

    public InboxClubRecommendationInviteModel[] InviteMsg { get; private set; } = [];

    /// <summary>
    /// Publishes an empty list too, which takes an earlier invitation out of the inbox.
    /// </summary>
    public void CheckForInvite()
    {
        InviteMsg = inboxClubRecommendationInviteMgr.ShowInboxItem() ? [inboxClubRecommendationInviteMgr.CachedRecommendationInvite] : [];
        OnClubRecommendationInviteUpdated?.Invoke(InviteMsg);
    }

    public void DeleteInviteMsg(Action? callback)
    {
        InviteMsg = [];
        callback?.Invoke();
    }
}

/// <summary>
/// Judges whether old mates may be invited, and keeps the one model that is reused for it.
/// </summary>
public class InboxClubRecommendationInviteMgr(IClubRecommendationFlow clubRecommendationFlow)
{
    public InboxClubRecommendationInviteModel CachedRecommendationInvite { get; } = new();

    public bool ShowInboxItem()
    {
        // A missing config fails the pattern, so it hides the row as a switch that is off does. A
        // player without a club has nowhere to invite anybody to.
        if (ClubsCfg.Inst is not { inboxRecommendNewClubFeatureOn: true, inboxInviteOldClubMatesClubFeatureOn: true }
            || string.IsNullOrEmpty(ClubsCachedDataCenter.Inst.MyClubId))
            return false;
        // Has to run before the flag is read, which otherwise would be left from the previous
        // check.
        UpdateCache();
        return CachedRecommendationInvite.showInvites;
    }

    public void UpdateCache() => CachedRecommendationInvite.showInvites = clubRecommendationFlow.InNewClubMode();
}
