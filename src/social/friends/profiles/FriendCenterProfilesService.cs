/*
 * Keeps the profiles that the friends' screens read and reloads them as a whole. Refresh runs a
 * coroutine that collects ids from friendships, former friends and relays, fetches them, and
 * replaces the visible list only on success. The flags loading and loadingQueued let one load run
 * and one wait behind it. Readers get the last good list meanwhile, and GetProfile answers with a
 * substitute for ids it doesn't find.
 */
using System.Collections;

/// <summary>The profiles of all players whom the friends' screens show, fetched in one request.</summary>
public interface IFriendCenterProfilesService
{
    /// <summary>The callback comes in any case, after a failure too.</summary>
    void Refresh(Action? callback);

    bool ProfilesAreLoaded();

    FastList<DatastoreFriendProfileModel> Profiles();

    IFriendCenterProfileModel GetProfileForFriendshipModel(ILorvaneFriendshipModel model);

    /// <summary>Who isn't known yet has no id.</summary>
    IFriendCenterProfileModel GetProfile(string userId);

    void AddProfile(IFriendCenterProfileModel profile);

    void AddNonFriendTuidToProfilesToLoad(string? userId);

    /// <summary>The partners of the player's relays.</summary>
    void SetRelayTuids(List<string> relayFriendTuids);
}

public sealed class FriendCenterProfilesService(IIntegratedNetwork network, IUpdateMgrService updateMgrService,
    IFriendCenterFriendshipsUpdater friendCenterFriendshipUpdaterService, IPlayerDataService playerDataService) : IFriendCenterProfilesService
{
    private const int UsualFriends = 64;
    private const float SecondsBetweenLooks = 0.2f;

    /// <summary>
    /// Grows through AddNonFriendTuidToProfilesToLoad and is never emptied here, so these players
    /// stay in each later request.
    /// </summary>
    private readonly List<string> formerFriendTuids = [];
    private readonly List<string> relayFriendTuids = [];
    private List<string> friendTuids = [];
    private FastList<DatastoreFriendProfileModel> friendProfiles = new(UsualFriends);
    /// <summary>
    /// Collects the answer of a load. After a success friendProfiles refers to this same list,
    /// until the next good answer puts a fresh one here.
    /// </summary>
    private FastList<DatastoreFriendProfileModel> friendProfilesBeingLoaded = new(UsualFriends);
    private bool profilesLoaded;
    private bool errorsDuringLoad;
    private bool loading;
    private bool loadingQueued;

    /// <summary>
    /// Built anew at each reading, without duplicates: friends a and b, former friend b, relay
    /// partners c and a give a, b, c.
    /// </summary>
    private string[] TuidsToLoad => [.. friendTuids.Union(formerFriendTuids).Union(relayFriendTuids)];

    public void Refresh(Action? callback) => updateMgrService.StartSequence(DoRefresh(callback));

    public bool ProfilesAreLoaded() => profilesLoaded;

    public FastList<DatastoreFriendProfileModel> Profiles() => friendProfiles;

    public IFriendCenterProfileModel GetProfileForFriendshipModel(ILorvaneFriendshipModel model) => GetProfile(model.GetOtherUserId(playerDataService.UserId));

    public IFriendCenterProfileModel GetProfile(string userId) =>
        friendProfiles.FirstOrDefault(profile => profile.playerId == userId) ?? new DatastoreFriendProfileModel { displayName = Text.Inst.TranslateIfContains("fc_unknown") };

    public void AddProfile(IFriendCenterProfileModel profile)
    {
        // The substitute that GetProfile hands out has an empty id and is turned away here.
        // Anything else must be a DatastoreFriendProfileModel, or the cast throws. After a
        // successful load the added profile is visible in Profiles() at once, as both fields share
        // one list.
        if (profile.GetId() != "" && !friendProfilesBeingLoaded.Contains((DatastoreFriendProfileModel)profile))
            friendProfilesBeingLoaded.Add((DatastoreFriendProfileModel)profile);
    }

    public void AddNonFriendTuidToProfilesToLoad(string? userId)
    {
        // The word "null" is refused like a missing id. An id already on the list causes no new
        // request.
        if (userId is null or "" or "null" || formerFriendTuids.Contains(userId))
            return;
        formerFriendTuids.Add(userId);
        Refresh(null);
    }

    public void SetRelayTuids(List<string> relayFriendTuids)
    {
        // Compared as sets, so neither order nor repetition counts: a, b and b, a, a are equal and
        // cause no request. The parameter hides the field of the same name, hence "this".
        if (this.relayFriendTuids.ToHashSet().SetEquals(relayFriendTuids))
            return;
        this.relayFriendTuids.Clear();
        this.relayFriendTuids.AddRange(relayFriendTuids);
        Refresh(null);
    }

    private IEnumerator DoRefresh(Action? callback)
    {
        // The refresh that waits already will bring what this one wants.
        if (!loading || !loadingQueued)
        {
            // True only if a load is running, which makes this call the one that waits. With three
            // quick calls the first loads, the second waits, and the third skips the block, its
            // callback coming at once, before the waiting load has run.
            loadingQueued = loading;
            while (loading)
                yield return SecondsBetweenLooks;
            yield return DoLoadData();
        }
        callback?.Invoke();
    }

    private IEnumerator DoLoadData()
    {
        (errorsDuringLoad, loading, loadingQueued) = (false, true, false);
        // Registered before any work so that the flag also falls on the early exit after an error.
        // If it stayed up, the waiting refresh would loop forever.
        yield return new RunAfterCurrentCoroutine(_ => loading = false);
        // Read when the load begins, not when Refresh was called, so a refresh that had to wait
        // picks up friendships made meanwhile.
        friendTuids = friendCenterFriendshipUpdaterService.GetLatestFriendshipEntries().ConvertAll(friendship => friendship.GetOtherUserId(playerDataService.UserId));
        yield return DoFetchProfiles();
        // After a failure the previous profiles stay visible, and profilesLoaded keeps whatever
        // value it had.
        if (errorsDuringLoad)
            yield break;
        profilesLoaded = true;
        friendProfiles = friendProfilesBeingLoaded;
    }

    private IEnumerator DoFetchProfiles()
    {
        // Fetch throws on an empty list, so with no ids the request is left out. The load then
        // counts as a success and the list stays as it is.
        var done = TuidsToLoad.Length == 0;
        if (!done)
            new FriendProfilesModel(network, new LorvaneLoggerWrapper()).Fetch(TuidsToLoad, answer =>
            {
                Keep(answer);
                done = true;
            });
        while (!done)
            yield return null;
    }

    private void Keep(IFriendCenterProfilesUpdateResponse answer)
    {
        errorsDuringLoad = answer.Error != "";
        if (errorsDuringLoad)
        {
            HOKU.Warn($"FriendCenterProfilesService.DoFetchProfiles Fetch FriendProfilesModel error:{answer.Error}");
            return;
        }
        // A fresh list, so that screens reading the present one don't see it half filled.
        friendProfilesBeingLoaded = new FastList<DatastoreFriendProfileModel>(UsualFriends);
        foreach (var profile in answer.FetchedProfiles)
            friendProfilesBeingLoaded.Add((DatastoreFriendProfileModel)profile);
    }
}
