/*
 * Sends the race's requests to the server and hands each answer to a callback. The public methods
 * only pick an endpoint and its arguments, and Ask does the rest: it sends the request with the
 * shared retry policy, logs failures and turns the reply into a response and a flag. An exception
 * while the request is built or sent becomes null and false, so callers hear of it through the
 * callback and need no try of their own.
 */
using System.Runtime.CompilerServices;

/// <summary>The requests of the race. Each callback runs once: with the answer, or with false. An answer may still name an error.</summary>
public interface IClubRaceNetworkService
{
    void Get(Action<ClubRaceNetworkResponse?, bool>? callback);

    /// <summary>For debugging; the game never asks.</summary>
    void ProtoTypePost(string action, string data, Action<ClubRace?, bool>? callback, string clubId);

    void PostQualification(string eventId, Action<ClubRaceNetworkResponse?, bool>? callback);

    void PostPlayUsed(string eventId, ClubRaceGameType gameType, Action<ClubRaceNetworkResponse?, bool>? callback);

    void PostGoldStarsEarnedQualification(string eventId, int starsEarned, Action<ClubRaceNetworkResponse?, bool>? callback);

    /// <param name="encounterBonus">A part of the points: 0.15 for 15 per cent.</param>
    void PostStarsEarnedTowardsTravel(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback);

    void PostStarsEarnedTowardsAttack(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback);

    void PostStarsEarnedTowardsRepair(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback);

    /// <summary>
    /// Unlike the other stars requests, this one needs the id of the shield that the stars go to.
    /// </summary>
    void PostStarsEarnedTowardsShieldProgress(string eventId, string shieldId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback);

    void CollectReward(string eventId, Action<ClubRaceNetworkRewardResponse?, bool>? callback);
}

public sealed class ClubRaceNetworkService(IIntegratedNetwork network) : IClubRaceNetworkService
{
    /// <summary>A single try.</summary>
    private static readonly float[] DEFAULT_TIME_OUT = [30];

    /// <summary>
    /// Shared by all requests of this service, so a change of the time-out reaches every one of
    /// them.
    /// </summary>
    private readonly RetryPolicy defaultRetryPolicy = new(DEFAULT_TIME_OUT);

    public void Get(Action<ClubRaceNetworkResponse?, bool>? callback) => Ask(() => network.Api<lorvane.clubs.race.get>().Get(), callback);

    /// <summary>
    /// Answers with a ClubRace itself, not with a ClubRaceNetworkResponse, and hands on clubId as
    /// the third argument though it comes last here.
    /// </summary>
    public void ProtoTypePost(string action, string data, Action<ClubRace?, bool>? callback, string clubId) =>
        Ask(() => network.Api<lorvane.clubs.race_deprecated.prototype>().Post(action, data, clubId), callback);

    public void PostQualification(string eventId, Action<ClubRaceNetworkResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.post_qualification>().Post(eventId), callback);

    public void PostPlayUsed(string eventId, ClubRaceGameType gameType, Action<ClubRaceNetworkResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.post_play_used>().Post(eventId, gameType), callback);

    public void PostGoldStarsEarnedQualification(string eventId, int starsEarned, Action<ClubRaceNetworkResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.post_stars_earned_qualification>().Post(eventId, starsEarned), callback);

    public void PostStarsEarnedTowardsTravel(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.post_stars_earned_towards_travel>().Post(eventId, starsEarned, encounterGame, encounterBonus), callback);

    public void PostStarsEarnedTowardsAttack(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.post_stars_earned_towards_attack>().Post(eventId, starsEarned, encounterGame, encounterBonus), callback);

    public void PostStarsEarnedTowardsRepair(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.post_stars_earned_towards_repair>().Post(eventId, starsEarned, encounterGame, encounterBonus), callback);

    public void PostStarsEarnedTowardsShieldProgress(string eventId, string shieldId, int starsEarned, bool encounterGame, float encounterBonus,
        Action<ClubRaceNetworkResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.post_stars_earned_towards_shield_progress>().Post(eventId, shieldId, starsEarned, encounterGame, encounterBonus),
            callback);

    /// <summary>
    /// Names what it waits for, because Ask's default text speaks of a ClubRace, which this
    /// endpoint doesn't return.
    /// </summary>
    public void CollectReward(string eventId, Action<ClubRaceNetworkRewardResponse?, bool>? callback) =>
        Ask(() => network.Api<lorvane.clubs.race.collect_reward>().CollectReward(eventId), callback, "an updated participant record");

    /// <summary>
    /// CallerMemberName fills operation with the name of the calling method, so the log for
    /// PostPlayUsed begins with ClubRaceNetworkService.PostPlayUsed. A helper put between the two
    /// would log its own name instead.
    /// </summary>
    private void Ask<T>(Func<IEndpointExecutor<T>> request, Action<T?, bool>? callback, string wanted = "a ClubRace",
        [CallerMemberName] string operation = "") where T : class
    {
        try
        {
            // The endpoint is looked up inside the lambda, not before Ask is called, so that an
            // exception there lands in this catch too.
            request().Call(reply =>
            {
                if (reply is not { Success: true })
                    HOKU.Error($"{nameof(ClubRaceNetworkService)}.{operation} did not recieve back {wanted}", HOKU.Topic.CLUB_RACE);
                // The response of a failed reply is withheld. That of a successful one is passed
                // on as it is, so null together with true is possible.
                Answer(reply is { Success: true } ? reply.response : null, reply is { Success: true });
            }, defaultRetryPolicy);
        }
        catch (Exception error)
        {
            HOKU.Error($"{nameof(ClubRaceNetworkService)}.{operation}", HOKU.Topic.CLUB_RACE, error);
            Answer(null, false);
        }

        void Answer(T? reply, bool success)
        {
            // The callback is cleared before it runs, not after: if it throws while Call is still
            // running, the catch calls Answer again, finds null and doesn't run it a second time.
            // A second reply is dropped in the same way.
            var once = callback;
            callback = null;
            once?.Invoke(reply, success);
        }
    }
}
