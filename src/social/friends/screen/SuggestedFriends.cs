/*
 * Gathers the ids of club members and league players, loads their profiles and gives out in pages
 * those who may be invited. Fetch fills _playerIds from both sources and then _candidates from the
 * profiles, so NextPage has nothing to give before that. Fetch adds to both lists without emptying
 * them and is meant to run once for each object. NextPage and BeginAgain share the position next.
 */
using System.Collections;

/// <summary>Finds people to know in the player's club and league. They are asked for once, and then leafed through.</summary>
public sealed class SuggestedFriends
{
    private readonly List<string> _playerIds = [];
    private readonly List<DatastoreFriendProfileModel> _candidates = [];
    private int next;

    /// <summary>
    /// Counts the candidates held, not those who may still be invited, so NextPage can come back
    /// empty while this is false.
    /// </summary>
    public bool IsEmpty => _candidates.Count == 0;

    private static IInviteUserClientCheck InviteCheck => Locator.Inst.GetRequiredService<IInviteUserClientCheck>();

    public void BeginAgain() => next = 0;

    public void Remove(string playerId) => _candidates.RemoveAll(profile => profile.playerId == playerId);

    /// <summary>A page ends with the list; the next one begins there anew. Who has become a friend meanwhile is passed over.</summary>
    public List<DatastoreFriendProfileModel> NextPage(int size)
    {
        var page = new List<DatastoreFriendProfileModel>();
        // With five candidates, all invitable, and a size of 3, the pages hold 0 to 2, then 3 and
        // 4, then 0 to 2 again. hasTurned allows one turn for an empty page; without it the loop
        // would never end if nobody could be invited.
        for (var hasTurned = false; page.Count < size && _candidates.Count > 0; next++)
        {
            // Remove can shorten the list to below next, hence not a mere test for equality.
            if (next >= _candidates.Count)
            {
                next = 0;
                if (page.Count > 0 || hasTurned)
                    break;
                hasTurned = true;
            }
            if (InviteCheck.CanSeeInviteButton(_candidates[next].playerId))
                page.Add(_candidates[next]);
        }
        return page;
    }

    public IEnumerator Fetch(int inactiveDays)
    {
        yield return FetchFromClub();
        yield return FetchFromLeague();
        yield return FetchProfiles(inactiveDays);
    }

    private IEnumerator FetchFromClub()
    {
        if (PlayerData.GetPlayerData().userId is not { Length: > 0 } me || !ClubHudButtonController.CheckClubLevelLimit())
            yield break;
        var done = false;
        // Each way through the callbacks must set done, or the wait below never ends.
        ClubsOperationManager.Inst.GetClubByUserId(me, (club, error) =>
        {
            if (error != null || club == null)
            {
                HOKU.Warn($"Fetch club information for myself failed, maybe I'm not in a club?{me} {error}");
                done = true;
                return;
            }
            ClubsOperationManager.Inst.GetMemberList(club.clubId ?? "", (members, _) =>
            {
                Gather((members ?? []).Select(static member => member.userId));
                done = true;
            }, null, true);
        });
        while (!done)
            yield return null;
    }

    private IEnumerator FetchFromLeague()
    {
        if (LeaderboardV2Manager.GetCurrentEvent() is not { } league)
        {
            HOKU.Warn("Fetch leaderboard information failed, maybe it's not unlocked yet?");
            yield break;
        }
        var done = false;
        LeaderboardV2Network.GetAllPlayerScores(league.eventGroupId, LeaderboardV2SyncData.Inst.CurLeagueId, (players, error) =>
        {
            if (error != null)
                HOKU.Warn($"[FC LB V2] Error getting GetAllPlayerScores. Message: {error.errorMsg}", HOKU.Topic.LEADERBOARD_V2);
            // After an error the list counts as empty, and the fetch goes on with the ids from the
            // club.
            Gather((players ?? []).Select(static player => player.playerId).Where(static id => id != PlayerData.GetPlayerData().userId));
            done = true;
        });
        while (!done)
            yield return null;
    }

    private IEnumerator FetchProfiles(int inactiveDays)
    {
        if (_playerIds.Count == 0)
            yield break;
        var done = false;
        new FriendProfilesModel(Locator.Inst.GetRequiredService<IIntegratedNetwork>(), new LorvaneLoggerWrapper()).Fetch([.. _playerIds], answer =>
        {
            if (answer.Error != "")
                HOKU.Warn($"[FC FB] Fetch FriendProfilesModel error: {answer.Error}");
            // With inactiveDays at 30, a profile updated 29.5 days ago stays and one of exactly 30
            // days is dropped.
            _candidates.AddRange(answer.FetchedProfiles.Cast<DatastoreFriendProfileModel>().Where(profile =>
                InviteCheck.CanSeeInviteButton(profile.playerId) && (CurrentTime.Now() - profile.GetLastUpdate()).TotalDays < inactiveDays));
            done = true;
        });
        while (!done)
            yield return null;
    }

    /// <summary>
    /// Except drops repeats within ids as well as known ones: with a and b held, the ids b, c, c
    /// and null add just c.
    /// </summary>
    private void Gather(IEnumerable<string?> ids) => _playerIds.AddRange(ids.OfType<string>().Except(_playerIds));
}
