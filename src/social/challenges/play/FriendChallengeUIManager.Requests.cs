using static FriendChallengeStatus;

/// <summary>With whom a relay may be begun, and what becomes of one.</summary>
public partial class FriendChallengeUIManager
{
    public void CreateChallenge(string friendTuid, Action<bool, string>? callback)
    {
        Tell("request_challenge", "", friendTuid);
        cache.CreateChallenge(MyTuid(), friendTuid, callback);
    }

    public CanRequestChallengeState CanRequestANewChallenge(string friendTuid)
    {
        if (config.MustUpgradeToStartOrAcceptChallenges())
            return CanRequestChallengeState.MustUpgradeToStartOrAccept;
        if (!GetActiveChallenges().Where(challenge => ChallengeIsWithFriend(challenge, MyTuid(), friendTuid)).All(AllowsAnother))
            return CanRequestChallengeState.AlreadyInRelay;
        if (GetProfile(friendTuid) is not { inChallengeExperiment: true } profile)
            return CanRequestChallengeState.NotInExeriment;
        return profile.numActiveChallenges < NumberOfChallengeSlots() ? CanRequestChallengeState.Available : CanRequestChallengeState.NoRelaySlotsAvailable;
    }

    public void AcceptChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback) =>
        Change(challenge, challenge.CanBeAccepted, challenge.Accept, "accept_challenge", challenge.GetCreatorTuid(), callback);

    public void RejectChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback) =>
        Change(challenge, challenge.CanBeRejected, challenge.Reject, "reject_challenge", challenge.GetCreatorTuid(), callback);

    public void CancelChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback) =>
        Change(challenge, challenge.CanBeCancelled, challenge.Cancel, "cancel_challenge", "", callback);

    public void RejectDismissedChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback) =>
        Change(challenge, challenge.CanBeRejectDismissed, challenge.RejectDismissed, "dismiss_rejected", "", callback);

    public void ExpiredDismissedChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback) =>
        Change(challenge, challenge.CanBeExpiredDismissed, challenge.ExpiredDismissed, null, "", callback);

    public void CompleteDismissedChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback) =>
        Change(challenge, challenge.CanBeCompleteDismissed, challenge.CompleteDismissed, null, "", callback);

    private static bool ChallengeIsWithFriend(IFriendChallengeModel challenge, string myTuid, string friendTuid) =>
        (challenge.GetCreatorTuid(), challenge.GetFriendTuid()) is var (creator, friend) && (creator == myTuid && friend == friendTuid || creator == friendTuid && friend == myTuid);

    /// <summary>Who was refused first takes note of it.</summary>
    private bool AllowsAnother(IFriendChallengeModel challenge) => challenge.GetStatus() is var status
        && (status == CANCELED || status == (challenge.GetCreatorTuid() == MyTuid() ? REJECT_DISMISSED : REJECTED));

    private DatastoreFriendProfileModel? GetProfile(string friendTuid) => profiles.Profiles().FirstOrDefault(profile => profile.playerId == friendTuid);

    private void Change(IFriendChallengeModel challenge, Func<string, bool> isAllowed, Action<string> apply, string? name, string told,
        Action<FriendChallengeStatusChangeReponse>? callback)
    {
        if (!isAllowed(MyTuid()))
            return;
        var (id, before) = (challenge.GetChallengeId(), challenge.GetStatus());
        if (name != null)
            Tell(name, id, told);
        apply(MyTuid());
        cache.StatusUpdate(challenge, MyTuid(), (success, error) =>
        {
            var isAccepted = success && error == "";
            if (!isAccepted)
            {
                HOKU.Error("Rolling back status change form challenge back network call failure or network error response", HOKU.Topic.FRIEND_CHALLENGE, id, before.ToString());
                challenge.ForceStatus(before);
            }
            if (name != null)
                Tell(name + (isAccepted ? "_success" : "_error"), id, isAccepted ? "" : error);
            callback?.Invoke(new FriendChallengeStatusChangeReponse(success, error));
        });
    }

    private void Tell(string what, string? challengeId, string detail) => analytics.SendUIEvent("fc_challenges_client", what, challengeId, detail);
}
