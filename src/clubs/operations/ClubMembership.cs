/// <summary>Who belongs to which club, and how a club is run.</summary>
internal sealed class ClubMembership(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    private const string Social = "clubs_social";

    /// <summary>
    /// False while the island, its level or the config isn't known, because comparing with a
    /// missing number gives false. So a player counts as a beginner until all of them are there.
    /// </summary>
    public static bool IsClubFeatureAvailable() =>
        IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum >= ClubsCfg.Inst?.LevelRequiredToHaveClubFeature;

    /// <summary>Says which level is to be won first.</summary>
    public static ClubsOperationError CreateFeatureUnavailableError() => new(ClubsText.CLUB_HOUSE_LEVEL_REQ_TITLE,
        string.Format(Text.Inst.TranslateIfContains(ClubsText.CLUB_HOUSE_LEVEL_REQ_MSG), (ClubsCfg.Inst?.LevelRequiredToHaveClubFeature ?? 1) - 1));

    /// <summary>
    /// Checks the level, asks the server, enters the club and calls the handler last, which
    /// therefore finds Clubs already changed. A missing club, not the error, marks a refusal, and
    /// ExplainRefusal then takes over the duty to call the handler.
    /// </summary>
    public void JoinClub(string clubId, string? invitationId, Action<ClubModel?, ClubsOperationError?>? handler)
    {
        if (RefuseBeginner(handler))
            return;
        Network.JoinClub(UserId, Progress, clubId, invitationId, (club, error) =>
        {
            if (club == null)
            {
                ExplainRefusal(clubId, error, handler);
                return;
            }
            // He is shown around before anything else may speak to him.
            Clubs.SetOverlaysAndPopupsAllowed(false);
            Clubs.Enter(club);
            handler?.Invoke(club, null);
        });
    }

    public void RequestJoinClub(string username, string clubId, string? msgId, string source, Action<InboxMessageModel?, ClubsOperationError?>? handler)
    {
        if (RefuseBeginner(handler))
            return;
        UIAnalyticHelper.SendLegacyUIEvent(Social, "send_request_to_join", "", source, clubId);
        Network.RequestJoin(UserId, username, clubId, msgId, Progress, (message, error) =>
        {
            // Errors are handled here and not by Answer, because what the player is told is built
            // from the club he asked for, and that has to be looked up first. After AUTH_FAIL his
            // own club is looked up as well, with nobody waiting for it.
            if (error != null)
            {
                if (error.code == ZOZNetworkError.AUTH_FAIL)
                    Clubs.GetClubByUserId(UserId, null, true);
                Clubs.GetClubByClubId(clubId, (club, _) => handler?.Invoke(null, ErrorHandler.CreateClubsOperationError(error, club)));
                return;
            }
            // Only a message of the pending type is remembered as an open request. After any
            // message without an error, a lookup of the player's own club is started before the
            // handler hears.
            if (message?.type == InboxMessageModel.TYPE_PENDING_REQ)
                Cache.AddRequest(clubId);
            Answer(handler, _ => Clubs.GetClubByUserId(UserId, null, true))(message, error);
        });
    }

    public void LeaveClub(Action<ClubModel?, ClubsOperationError?>? handler) => Network.LeaveClub(UserId, Answer<ClubModel>(handler, Clubs.Leave));

    public void CreateClub(string clubName, string motto, string iconId, int requiredIslandId, ClubType membership,
        Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.CreateClub(UserId, clubName, iconId, motto, requiredIslandId, TextOf(membership), (club, error) =>
        {
            // The club may have been founded although the answer got lost. If the player's club is
            // one he owns and has the wanted name, it counts as the result and the handler hears
            // no error. Otherwise the first error is passed on, not that of the lookup.
            if (error?.code == ZOZNetworkError.AUTH_FAIL)
                LookForHome(home => home.IsOwner(UserId) && home.name == clubName, handler, _ => handler?.Invoke(null, new ClubsOperationError(error)));
            else
                Answer<ClubModel>(handler, founded => Clubs.Enter(founded, true))(club, error);
        });

    public void ManageClub(string clubId, string motto, string iconId, int requiredIslandId, ClubType membership,
        Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.ManageClub(clubId, UserId, motto, iconId, requiredIslandId, TextOf(membership), Answer(handler, SyncRemoteClub));

    public void AssignAbTest(string clubId, string abTestName, string cohortName, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.AssignClubAbTest(clubId, abTestName, cohortName, Answer(handler, SyncRemoteClub));

    public void PromoteMember(string promoteId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.PromoteMember(UserId, promoteId, Answer(handler, Cache.AddOrUpdateClub));

    public void PromoteCoordinator(string promoteId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.PromoteCoordinator(UserId, promoteId, Answer(handler, Cache.AddOrUpdateClub));

    public void RevokeCoordinator(string revokeId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.RevokeCoordinator(UserId, revokeId, Answer(handler, Cache.AddOrUpdateClub));

    /// <summary>A club without members is no answer.</summary>
    public void KickMember(string kickId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler) =>
        Network.KickMember(UserId, kickId, Calendar.CurrentEvent?.eventId, (members, error) => Answer(handler, static left =>
        {
            // Reading left[0] needs at least one member. That holds because an empty list is
            // passed to Answer as null, which takes the error path even when the error itself is
            // null.
            Cache.AddOrUpdateMemberListAndMembers(left[0].clubId, left);
            // The count is set as well, so that club and list agree: with three members left it
            // becomes 3. If the player's own club isn't cached, nothing is set.
            Cache.MyClub?.memberCount = left.Length;
        })(members is { Length: > 0 } ? members : null, error));

    public void InviteMembers(string userId, string clubId, string[]? inviteeIds, string source, string inviteesClubId, Action<ClubsOperationError?>? handler)
    {
        // An empty list is a mistake of the caller, so it is logged and answered with an error,
        // and no request is sent.
        if (inviteeIds is not { Length: > 0 })
        {
            HOKU.Error("ClubsOperationManager.InviteMembers called without any inivteIds", HOKU.Topic.CLUBS);
            handler?.Invoke(new ClubsOperationError());
            return;
        }
        Network.InviteMembers(userId, clubId, inviteeIds, Outcome<ZOZMetaDataModel[]>(handler, () =>
        {
            Cache.AddInvitations(clubId, inviteeIds);
            Array.ForEach(inviteeIds, id => UIAnalyticHelper.SendLegacyUIEvent(Social, "send_invite", id, source, inviteesClubId));
        }));
    }

    public void RecommendClub(string userId, string clubId, string[]? inviteeIds, Action<ClubsOperationError?>? handler)
    {
        // The ids travel as one text: "a" and "b" become "a_b".
        if (inviteeIds is { Length: > 0 })
            Network.RecommendClub(userId, clubId, string.Join('_', inviteeIds), Outcome<ZOZMetaDataModel>(handler, () =>
            {
                Cache.AddInvitations(clubId, inviteeIds);
                Array.ForEach(inviteeIds, static id => UIAnalyticHelper.SendLegacyUIEvent(Social, "send_recommendation", id, "club_invite"));
            }));
    }

    /// <summary>
    /// The caller wants just the error, but the reply is a club to be stored, so Answer is used and
    /// not Outcome. A reply with neither club nor error thus counts as a failure.
    /// </summary>
    public void RequestResponse(string clubId, string reqMsgId, string response, Action<ClubsOperationError?>? handler) =>
        Network.RequestResponse(UserId, clubId, reqMsgId, response, Answer<ClubModel>((_, error) => handler?.Invoke(error), SyncRemoteClub));

    private static ClubsErrorHandler ErrorHandler => new(new LorvaneLoggerWrapper());

    /// <summary>
    /// Any other type gives null, which is sent on as it is.
    /// </summary>
    private static string? TextOf(ClubType membership) => membership switch
    {
        ClubType.public_club => ClubModel.Membership_Public,
        ClubType.invite_only => ClubModel.Membership_Invite,
        _ => null,
    };

    /// <summary>
    /// When this returns true the handler has already heard, so the caller must return without
    /// calling it again.
    /// </summary>
    private static bool RefuseBeginner<T>(Action<T?, ClubsOperationError?>? handler) where T : class
    {
        var isRefused = !IsClubFeatureAvailable();
        if (isRefused)
            handler?.Invoke(null, CreateFeatureUnavailableError());
        return isRefused;
    }

    /// <summary>Whoever is refused as a member already may have missed the answer that made him one.</summary>
    private void LookForHome(Predicate<ClubModel> isWanted, Action<ClubModel?, ClubsOperationError?>? handler, Action<ClubModel?> refuse) =>
        Clubs.GetClubByUserId(UserId, (home, _) =>
        {
            // The error of the lookup isn't looked at: a missing home counts as not wanted, and
            // refuse then gets null.
            if (home != null && isWanted(home))
                handler?.Invoke(home, null);
            else
                refuse(home);
        }, true);

    /// <summary>The club itself knows what it asks for.</summary>
    private void ExplainRefusal(string clubId, ZOZNetworkError? error, Action<ClubModel?, ClubsOperationError?>? handler)
    {
        // HandleJoinError gets a different club in each case: none if the server gave no error,
        // the player's own for AUTH_FAIL, and the one he wanted for other errors. If AUTH_FAIL
        // turns out to mean that he is in the wanted club already, the refusal becomes a success.
        var callback = new JoinClubCallback(handler);
        if (error == null)
            ErrorHandler.HandleJoinError(callback, null, null);
        else if (error.code == ZOZNetworkError.AUTH_FAIL)
            LookForHome(home => home.clubId == clubId, handler, home => ErrorHandler.HandleJoinError(callback, error, home));
        else
            Clubs.GetClubByClubId(clubId, (club, _) => ErrorHandler.HandleJoinError(callback, error, club));
    }
}
