/*
 * Reads clubs and members, from Cache if the caller does not force a fetch and the data is known,
 * otherwise from Network. Answers about a user's club all pass through AnswerAbout, which also
 * keeps the player's own membership up to date and repeats a question that was overtaken by a
 * change of club. GetCurrentMembersClub wraps the same read in a promise.
 */
using System.Collections;
using Promises;

/// <summary>Clubs and their members.</summary>
internal sealed class ClubReads(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    public void GetClubByUserId(string userId, Action<ClubModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        // Only the player's own club can be found in the cache this way, because no club id is at
        // hand for another user.
        if (forceFetch || userId != UserId || !TellIfKnown(Cache.GetClub(Cache.MyExpirableClubId), handler))
            Network.GetClubByUserId(userId, AnswerAbout(userId, handler));
    }

    public void CheckClubFeatureAndGetClubByUserId(string userId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.CheckClubFeatureAndGetClubByUserId(userId, AnswerAbout(userId, handler));

    public void GetClubByClubId(string clubId, Action<ClubModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (forceFetch || !TellIfKnown(Cache.GetClub(clubId), handler))
            Network.GetClubByClubId(clubId, (club, error) =>
            {
                // The stale copy is dropped before the handler hears the error, so later reads do
                // not find a club that no longer exists.
                if (error?.code == ZOZNetworkError.NOT_FOUND)
                    Cache.RemoveClub(clubId);
                Answer(handler, Cache.AddOrUpdateClub)(club, error);
            });
    }

    public void GetMember(string userId, bool needLastUpdate, bool needDetails, Action<ClubMemberModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (forceFetch || !TellIfKnown(Cache.GetMember(userId), handler))
            Network.GetMember(userId, Calendar.CurrentEvent?.eventId, needLastUpdate, needDetails, Answer(handler, Cache.AddOrUpdateMember));
    }

    /// <summary>What the members gave in an event belongs to that event, so only a list without one is kept.</summary>
    public void GetMemberList(string clubId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler, string? eventGroupId, bool forceFetch)
    {
        // A null eventGroupId allows the cache, even while an event is running.
        if (!forceFetch && eventGroupId == null && TellIfKnown(KnownMembers(clubId), handler))
            return;
        // With an event in group "g5" and a null eventGroupId, a cache miss asks for "g5" and the
        // list is not stored. With no event running the group stays null, and the list is stored.
        var group = eventGroupId ?? Calendar.CurrentEventGroupId;
        Network.GetMemberList(clubId, group, Answer(handler, members =>
        {
            if (group == null)
                Cache.AddOrUpdateMemberListAndMembers(clubId, members);
        }));
    }

    /// <summary>
    /// Asks without an event group and leaves the cache alone. On an error the handler gets null
    /// members.
    /// </summary>
    public void GetOtherClubMemberList(string clubId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler) =>
        Network.GetMemberList(clubId, null, (members, error) => handler?.Invoke(error == null ? members : null, error == null ? null : new ClubsOperationError(error)));

    /// <summary>The player's club, a frame later at the earliest.</summary>
    public IPromise GetCurrentMembersClub(bool forceFetch)
    {
        var promise = new Promise();
        UpdateMgr.Inst.StartSequence(Fetch());
        return promise;

        IEnumerator Fetch()
        {
            // Even a cached club is thus delivered after the caller has received the promise and
            // could attach to it.
            yield return null;
            GetClubByUserId(UserId, (club, error) =>
            {
                if (error != null)
                    promise.Reject(error);
                else if (string.IsNullOrEmpty(club?.clubId))
                    promise.Reject(new ClubsOperationError(club == null ? "null club model" : "Club without a ClubId", null, null));
                else
                    promise.Resolve(club);
            }, forceFetch);
        }
    }

    /// <summary>All or none.</summary>
    private static ClubMemberModel[]? KnownMembers(string clubId)
    {
        // With 5 ids and 4 known members the result is null and the server is asked. An empty id
        // list gives an empty array, which counts as known, while a missing list gives null
        // because 0 does not equal null.
        var ids = Cache.GetMemberList(clubId);
        ClubMemberModel[] members = [.. (ids ?? []).Select(Cache.GetMember).OfType<ClubMemberModel>()];
        return members.Length == ids?.Length ? members : null;
    }

    /// <summary>The answer also says whether somebody is in a club at all.</summary>
    private Action<ClubModel?, ZOZNetworkError?> AnswerAbout(string userId, Action<ClubModel?, ClubsOperationError?>? handler)
    {
        // The club id is noted when the request is made, so the answer can tell whether membership
        // changed meanwhile.
        var (isPlayer, before) = (userId == UserId, Cache.MyClubId);
        return (club, error) =>
        {
            var isNowhere = error?.code == ZOZNetworkError.NOT_FOUND;
            // Who has joined or left a club while the answer was on its way asks again.
            if (isPlayer && (isNowhere || error == null) && Cache.MyClubId != before && Cache.MyClubId != club?.clubId)
            {
                // Say the request left in club A and the player is now in B. An answer of A or
                // NOT_FOUND is outdated and is asked again, while an answer of B is accepted. The
                // repeat is forced to get past the cache and notes the club id afresh.
                GetClubByUserId(userId, handler, true);
                return;
            }
            if (isNowhere)
            {
                Cache.RemoveMember(userId);
                if (isPlayer)
                    Clubs.Hear(null);
            }
            Answer(handler, found =>
            {
                // News about the player's own club goes to the manager through Hear, while another
                // user's club is only cached.
                if (isPlayer)
                    Clubs.Hear(found);
                else
                    Cache.AddOrUpdateClub(found);
            })(club, error);
        };
    }
}
