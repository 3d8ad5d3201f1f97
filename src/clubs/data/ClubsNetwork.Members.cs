public partial class ClubsNetwork
{
    /// <summary>
    /// A null invitationId is allowed and means a join without an invitation. The app version and
    /// language are added here, so callers don't pass them.
    /// </summary>
    public void JoinClub(string userId, int progress, string clubId, string? invitationId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.members>().JoinClub(userId, progress, clubId, invitationId, appInfo.AppVersion, langId, Now), handler);

    /// <summary>
    /// The reply is an inbox message and not a club, as asking to join doesn't yet make the player
    /// a member.
    /// </summary>
    public void RequestJoin(string userId, string username, string clubId, string? recMsgId, int progress,
        Action<InboxMessageModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.reqjoin>().RequestJoin(userId, username, clubId, recMsgId, progress, appInfo.AppVersion, langId, Now), handler);

    /// <summary>
    /// The answer is a plain string that goes on as given, so its spelling is up to the caller.
    /// </summary>
    public void RequestResponse(string userId, string clubId, string reqMsgId, string response, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.reqresponse>().RequestResponse(userId, clubId, reqMsgId, response, Now), handler);

    /// <summary>
    /// Takes no club id: the request names just the player and the time.
    /// </summary>
    public void LeaveClub(string userId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.members>().LeaveClub(userId, Now), handler);

    /// <summary>
    /// The reply is a list of members, where the other changes of rank answer with the club.
    /// </summary>
    public void KickMember(string userId, string kickUserId, string? eventId, Action<ClubMemberModel[]?, ZOZNetworkError?>? handler) =>
        RequestList(Api<lorvane.clubs.members>().KickMember(userId, kickUserId, eventId, Now), handler);

    /// <summary>
    /// The first id is the player who acts, the second the one promoted. Both are strings, so a
    /// swap compiles.
    /// </summary>
    public void PromoteMember(string userId, string promoteUserId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.members>().PromoteMember(userId, promoteUserId, Now), handler);

    /// <summary>
    /// Takes its ids in the same order as PromoteMember, but calls another method of the same
    /// endpoint.
    /// </summary>
    public void PromoteCoordinator(string userId, string promoteUserId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.members>().PromoteCoordinator(userId, promoteUserId, Now), handler);

    public void RevokeCoordinator(string userId, string revokeUserId, Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.members>().RevokeCoordinator(userId, revokeUserId, Now), handler);

    /// <summary>
    /// Null inviteeIds ends here, without a request or a call of the handler. An empty array is
    /// still sent.
    /// </summary>
    public void InviteMembers(string userId, string clubId, string[]? inviteeIds, Action<ZOZMetaDataModel[]?, ZOZNetworkError?>? handler)
    {
        if (inviteeIds != null)
            RequestList(Api<lorvane.clubs.invite>().InviteMembers(userId, clubId, inviteeIds, Now), handler);
    }

    /// <summary>
    /// Uses the same endpoint class as InviteMembers, but its handler gets the inbox messages.
    /// </summary>
    public void InviteMember(string userId, string clubId, string inviteeId, Action<InboxMessageModel[]?, ZOZNetworkError?>? handler) =>
        RequestList(Api<lorvane.clubs.invite>().InviteMember(userId, clubId, inviteeId, Now), handler);

    /// <param name="inviteeIds">With "_" between them.</param>
    public void RecommendClub(string userId, string clubId, string inviteeIds, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.recclub>().RecommendClub(userId, clubId, inviteeIds, Now), handler);

    /// <summary>
    /// eventId may be null; the two flags tell the endpoint how much to return.
    /// </summary>
    public void GetMember(string userId, string? eventId, bool needLastUpdate, bool needDetails, Action<ClubMemberModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.member>().GetMember(userId, eventId, needLastUpdate, needDetails), handler);

    /// <summary>
    /// Unwraps the page itself, because RequestList goes through Request and this has to go through
    /// Ask: one try, and an answer at once when offline.
    /// </summary>
    public void GetMemberList(string clubId, string? eventGroupId, Action<ClubMemberModel[]?, ZOZNetworkError?>? handler,
        int limit = ClubModel.MAX_NUM_CLUB_MEMBER) =>
        Ask(Api<lorvane.clubs.members>().GetMemberList(clubId, eventGroupId, limit), (page, error) => handler?.Invoke(page?.array, error));

    /// <summary>
    /// No player id is passed here, unlike in SnoozeLapsedMember.
    /// </summary>
    public void ReactivateLapsedMember(Action<ClubMemberModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.members.reactivateLapsedMember>().Post(), handler);

    public void SnoozeLapsedMember(string userId, Action<ClubMemberModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.members.snoozeLapsedMemberRemoval>().Post(userId), handler);
}
