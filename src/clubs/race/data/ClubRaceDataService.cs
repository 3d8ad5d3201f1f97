/// <summary>Holds the race of the player's club. Each request that succeeds brings it anew.</summary>
public sealed partial class ClubRaceDataService : IClubRaceDataService
{
    /// <summary>So often in one session the stars of one kind of game are sent again.</summary>
    private const int MostResends = 5;

    private readonly IClubRaceNetworkService network;
    private readonly IClubRaceClubService club;
    private readonly IPlayerDataService player;
    private readonly IClubRaceDeviceStorageDataService storage;
    private readonly IClubRace_CfgDB_Wrapper config;

    /// <summary>
    /// Callbacks of requests not yet settled. A request overtaken by a newer one leaves its
    /// callback here, to be called with the newer one's result.
    /// </summary>
    private readonly Queue<Action<bool>> networkResponseCallbackQueue = new();
    private readonly Dictionary<ClubRaceGameType, int> resendPendingStarsEarnedCountDictionary = [];
    private ClubRace? clubRace;
    private bool loading;

    /// <summary>The number of the newest request, whose answer counts.</summary>
    private int loadingCount;

    /// <summary>The club whose race has been asked for; empty for none.</summary>
    private string sailsFor = "";

    /// <summary>The request that the stored stars went with.</summary>
    private int starsRequest;
    private Action<ClubRace?>? onDataChanged;

    public ClubRaceDataService(IClubRaceNetworkService network, IClubRaceClubService club, IPlayerDataService player,
        IClubRaceDeviceStorageDataService storage, IClubRace_CfgDB_Wrapper config)
    {
        (this.network, this.club, this.player, this.storage, this.config) = (network, club, player, storage, config);
        club.OnDataUpdated += FollowClub;
    }

    public event Action<ClubRace?>? OnDataChanged
    {
        add
        {
            // Who subscribes late gets the race that is already here, and needn't wait for the
            // next answer.
            onDataChanged += value;
            if (clubRace != null)
                value?.Invoke(clubRace);
        }
        remove => onDataChanged -= value;
    }

    /// <summary>
    /// Stars are looked up by the event of the current race, so without a race this is null even if
    /// the device holds some. A stored count of 0 also gives null.
    /// </summary>
    private ClubRaceStarsEarnedStorage? UnsentStars => clubRace != null && config.ResendPendingStars()
        && storage.GetStarsEarnedStorage(clubRace.eventId) is { starsEarned: > 0 } stars ? stars : null;

    public bool V1_1Enable() => config.FeatureEnabledV1_1();

    public string GetMinVersionForV1_1() => config.MinVersionForV1_1();

    public ClubRace? GetExistingClubRace() => clubRace;

    public bool ThereIsACurrentRace() => clubRace != null;

    public ClubRaceState RaceState() => clubRace?.state ?? ClubRaceState.NONE;

    /// <summary>
    /// Counts requests sent, not answers: it turns true with the first request and stays so.
    /// </summary>
    public bool DataLoaded() => loadingCount > 0;

    public bool DataIsLoading() => loading;

    public bool IsAttackConfigAvailable() => clubRace?.clubRaceTrack?.attackInfo != null;

    public bool IsRepairConfigAvailable() => clubRace?.clubRaceTrack?.repairInfo != null;

    /// <summary>
    /// Attack and repair go together: a track that has only one of the two configurations enables
    /// neither.
    /// </summary>
    public bool AttackAndRepairFeaturesEnabled() => IsAttackConfigAvailable() && IsRepairConfigAvailable() && config.AttackFeatureEnabled();

    /// <summary>Stars that the server may not know yet go first: its answer to them is the race, too.</summary>
    public void LoadExistingRace(Action<bool>? done, bool skipPendingTravelStarsResending)
    {
        // Resend loads this way after its stars were turned down; otherwise that load would find
        // the same stars and send them once more.
        if (skipPendingTravelStarsResending)
            Request<ClubRaceNetworkResponse>(network.Get, done);
        else if (UnsentStars is { } stars)
            Resend(stars, done);
        else
            Request<ClubRaceNetworkResponse>(network.Get, isLoaded =>
            {
                // After a start, only this answer tells whether there are any.
                if (isLoaded && UnsentStars is { } left)
                    Resend(left, done);
                else
                    done?.Invoke(isLoaded);
            });
    }

    public void PostQualification(Action<bool>? callback)
    {
        // When there is no race, DemandRace has already logged it and told the callback false, so
        // nothing is left to do.
        if (DemandRace(callback))
            Request<ClubRaceNetworkResponse>(answer => network.PostQualification(clubRace!.eventId, answer), callback);
    }

    public void PostPlayUsed(ClubRaceGameType gameType, Action<bool>? callback)
    {
        if (DemandRace(callback))
            Request<ClubRaceNetworkResponse>(answer => network.PostPlayUsed(clubRace!.eventId, gameType, answer), callback);
    }

    /// <summary>The stars stay on the device until the server has answered to them.</summary>
    public void PostStarsEarned(ClubRaceGameType clubRaceGameType, int starsEarned, bool encounterGame, float encounterBonus, string shieldId,
        Action<bool>? callback)
    {
        if (!DemandRace(callback))
            return;
        // Both the storage entry and the request use this event id, so that UnsentStars finds the
        // stars again under the same race.
        var id = clubRace!.eventId;
        Action<Action<ClubRaceNetworkResponse?, bool>>? post = clubRaceGameType switch
        {
            ClubRaceGameType.QUALIFICATION => answer => network.PostGoldStarsEarnedQualification(id, starsEarned, answer),
            ClubRaceGameType.TRAVEL => answer => network.PostStarsEarnedTowardsTravel(id, starsEarned, encounterGame, encounterBonus, answer),
            ClubRaceGameType.DEFENSE => answer => network.PostStarsEarnedTowardsShieldProgress(id, shieldId, starsEarned, encounterGame, encounterBonus, answer),
            ClubRaceGameType.ATTACK => answer => network.PostStarsEarnedTowardsAttack(id, starsEarned, encounterGame, encounterBonus, answer),
            ClubRaceGameType.REPAIR => answer => network.PostStarsEarnedTowardsRepair(id, starsEarned, encounterGame, encounterBonus, answer),
            _ => null,
        };
        if (post == null)
        {
            HOKU.Error($"ClubRaceDataService.PostStarsEarned Unsopported ClubRaceGameType == {clubRaceGameType}", HOKU.Topic.CLUB_RACE);
            return;
        }
        // Stored before sending, so that stars whose answer never comes can be sent again by
        // LoadExistingRace. A resend passes here too and stores the same values once more.
        storage.SetStarsEarnedInStorage(clubRaceGameType, id, starsEarned, shieldId, encounterGame, encounterBonus);
        GetParticipant()?.ForgetLastGame();
        // Foretells the number that Request is about to take, so no other request may start
        // between this line and that call. With loadingCount at 6, both get 7.
        var number = starsRequest = loadingCount + 1;
        Request(post, success =>
        {
            callback?.Invoke(success);
            if (!success)
                HOKU.Error("ClubRaceDataService.PostStarsEarned was not successful", HOKU.Topic.CLUB_RACE, $"{starsEarned}");
        }, () =>
        {
            // Later stars overwrite the stored ones. If request 8 brought new stars before 7 was
            // answered, the answer to 7 finds starsRequest at 8 and leaves the store to 8.
            if (number == starsRequest)
                storage.ClearAllStarsEarned();
        });
    }

    public void CollectReward(Action<bool, ClubRaceNetworkRewardResponse?>? callback)
    {
        // The callback here takes two values, so it is wrapped to fit DemandRace; a failure passes
        // null for the answer.
        if (!DemandRace(_ => callback?.Invoke(false, null)))
            return;
        // Goes past Request: it takes no number, doesn't set loading and leaves a race request
        // that is under way valid.
        network.CollectReward(clubRace!.eventId, (answer, success) =>
        {
            // The first reason that applies is logged. The race is looked at again because another
            // answer may have replaced it in the meantime; comparing with true also catches a race
            // that is null.
            var problem = !success ? "received a network error"
                : !string.IsNullOrEmpty(answer?.error) ? "received an error, data was not processed"
                : answer?.participant == null ? "did not receive a participant"
                : clubRace?.participants.ContainsKey(answer.participant.tuid) != true ? "no race or participant was not found"
                : null;
            if (problem != null)
            {
                HOKU.Error($"ClubRaceDataService {problem}", HOKU.Topic.CLUB_RACE, answer?.error);
                callback?.Invoke(false, null);
                return;
            }
            // Only this participant is exchanged and the rest of the race stays, so the
            // subscribers are told here rather than by Request.
            clubRace!.participants[answer!.participant!.tuid] = answer.participant;
            callback?.Invoke(true, answer);
            onDataChanged?.Invoke(clubRace);
        });
    }

    /// <summary>
    /// The answer is the race itself, not a response that wraps one, which is why Request is
    /// generic. It needs no current race.
    /// </summary>
    public void ProtoTypeAction(string action, string data, string clubId) => Request<ClubRace>(answer => network.ProtoTypePost(action, data, answer, clubId), null);

    /// <summary>The map tells of the race before anybody has visited the club.</summary>
    private void FollowClub()
    {
        // Club updates also come when only member data has changed; comparing the ids keeps those
        // from loading the race again.
        if (club.GetClubId() == sailsFor)
            return;
        sailsFor = club.GetClubId();
        // Set before the load, so that updates arriving meanwhile don't start another. If the load
        // fails it is emptied, and the next club update tries again.
        if (sailsFor != "")
            LoadExistingRace(isLoaded => sailsFor = isLoaded ? sailsFor : "", false);
    }

    /// <summary>
    /// The caller's name is filled in by the compiler for the log. On true, clubRace isn't null,
    /// which the callers' use of it relies on.
    /// </summary>
    private bool DemandRace(Action<bool>? callback, [System.Runtime.CompilerServices.CallerMemberName] string operation = "")
    {
        if (clubRace != null)
            return true;
        HOKU.Error($"ClubRaceDataService.{operation} cannot post play as a race does not exist", HOKU.Topic.CLUB_RACE);
        callback?.Invoke(false);
        return false;
    }

    private void Resend(ClubRaceStarsEarnedStorage stars, Action<bool>? done)
    {
        var type = stars.clubRaceGameType;
        // Counted before sending, by kind of game. The first five tries are sent; the sixth gives
        // the stars up, empties the store and sets the count back to 0.
        var tries = resendPendingStarsEarnedCountDictionary[type] = resendPendingStarsEarnedCountDictionary.GetValueOrDefault(type) + 1;
        if (tries <= MostResends)
        {
            PostStarsEarned(type, stars.starsEarned, stars.encounterGame, stars.encounterBonus, stars.shieldId, success =>
            {
                // Success has already brought the race, so no further load is needed. After a
                // failure a plain load follows, and its result decides whether the try counts:
                // from 2 it rises to 3, and falls back to 2 if the server can't be reached either.
                if (success)
                    done?.Invoke(true);
                else
                    LoadExistingRace(isLoaded =>
                    {
                        // A server that can't be reached has refused nothing.
                        if (!isLoaded)
                            resendPendingStarsEarnedCountDictionary[type]--;
                        done?.Invoke(isLoaded);
                    }, true);
            });
            return;
        }
        HOKU.Error("ClubRaceDataService.ResendPendingStarsEarned_ThenGet aborted resending pending stars due to too many tries", HOKU.Topic.CLUB_RACE,
            $"{stars.starsEarned}");
        // The count and the stored stars are cleared before loading, since LoadExistingRace would
        // otherwise find the stars and come back here.
        resendPendingStarsEarnedCountDictionary[type] = 0;
        storage.ClearAllStarsEarned();
        LoadExistingRace(done, false);
    }

    /// <summary>Only the newest answer counts, and all who wait hear of it.</summary>
    /// <param name="taken">What follows once the server has taken this very request, whatever came after it.</param>
    private void Request<T>(Action<Action<T?, bool>> send, Action<bool>? callback, Action? taken = null) where T : ZOZMetaDataModel
    {
        // Numbers tell old answers from new. If request 2 goes out before 1 is answered, the
        // answer to 1 leaves race and queue alone, and the answer to 2 serves both callbacks.
        var number = ++loadingCount;
        loading = true;
        if (callback != null)
            networkResponseCallbackQueue.Enqueue(callback);
        send((answer, success) =>
        {
            // Only a ClubRaceNetworkResponse carries an error text. For other answers this is
            // null, and success alone decides.
            var error = (answer as ClubRaceNetworkResponse)?.error;
            var isGood = success && string.IsNullOrEmpty(error);
            // Comes before the check of the number, since the server has taken this request even
            // if a newer one is out. It also comes before the callbacks, which may load again and
            // look for stored stars.
            if (isGood)
                taken?.Invoke();
            if (number != loadingCount)
                return;
            // Cleared before the callbacks run, so that a request started by one of them can set
            // it again and have it stay set.
            loading = false;
            // The race is in place before any callback runs, as LoadExistingRace looks for unsent
            // stars in its own. A good response without a race sets it to null; a failure leaves
            // the old one.
            if (isGood)
                clubRace = answer as ClubRace ?? (answer as ClubRaceNetworkResponse)?.clubRace;
            else
                HOKU.Error(success ? "ClubRaceDataService received an error, data was not processed" : "ClubRaceDataService received a network error",
                    HOKU.Topic.CLUB_RACE, error);
            // Who asks again while he is answered waits for the next answer.
            for (var waiting = networkResponseCallbackQueue.Count; waiting > 0; waiting--)
                networkResponseCallbackQueue.Dequeue()(isGood);
            // Subscribers come after the waiting callbacks, and hear of good answers only.
            if (isGood)
                onDataChanged?.Invoke(clubRace);
        });
    }
}
