/*
 * Drives the real race data service against a fake network that answers only on demand, so that
 * late, lost and overtaken answers come in a fixed order. The fake puts each request's name into
 * Asked and its callback into a list at the same index, and a test calls Answer or Lose with that
 * index. The constructor uses up request 0 for the first load, so a test's own requests begin at
 * 1. Services made by Start find each other's stored stars, which is how a restart is played.
 * Playback, attack targets and ranks are checked here too.
 */
using static ClubRaceActivityType;

namespace Tests.Clubs;

/// <summary>The race as the client holds it, with a server whose answers come when a test says.</summary>
public sealed class ClubRaceDataTests : IDisposable
{
    private const string Race = "boatrace1";

    private readonly ClubHost host = new();
    private readonly Server server = new();
    private readonly ClubRaceDataService data;

    public ClubRaceDataTests()
    {
        LorvaneGlobals.Inst!.clubRaceCfgDB = new ClubRace_CfgDB { featureEnabled = true, attackFeatureEnabled = true };
        data = Start();
        data.LoadExistingRace(null, false);
        server.Answer(0);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A lost post tells its own caller False, but the stars are kept. As long as they wait, a load
    /// sends the same post again where it would otherwise send a get, and its caller hears the
    /// outcome of that. Once the posts are answered, the next load is a plain get.
    /// </summary>
    [Fact]
    public void StarsWhoseAnswerWasLostGoFirstAtTheNextLook()
    {
        var heard = new List<string>();
        // The last total starts at 5, so the 0 found below comes from the post, although its
        // answer was lost.
        data.GetExistingClubRace()!.participants[new PlayerDataService().UserId ?? ""] = new() { lastGameTravelPointsTotal = 5 };
        data.PostStarsEarned(ClubRaceGameType.TRAVEL, 3, true, 0.15f, "", success => heard.Add($"stars {success}"));
        server.Lose(1);
        Assert.Equal(0, data.GetParticipant()!.LastGameTotal);
        foreach (var _ in new[] { 1, 2 })
            data.LoadExistingRace(success => heard.Add($"load {success}"), false);
        Assert.Equal(["get", "travel 3 True 0.15", "travel 3 True 0.15", "travel 3 True 0.15"], server.Asked);
        server.Answer(2);
        server.Answer(3);
        data.LoadExistingRace(null, false);
        Assert.Equal("get", server.Asked[^1]);
        Assert.Equal(["stars False", "load True", "load True"], heard);
    }

    [Fact]
    public void StarsOutliveTheProgramAndAnyNumberOfVisitsWithoutALine()
    {
        data.PostStarsEarned(ClubRaceGameType.ATTACK, 2, false, 0, "", null);
        server.Lose(1);
        var later = Start();
        var heard = new List<bool>();
        later.LoadExistingRace(null, false);
        // Stars are stored under the id of their race, so the new service has to learn the race
        // from this get first. The answer itself then sets off the attack post, which the loop
        // expects as the newest request.
        server.Answer(2);
        for (var visit = 0; visit < 8; visit++)
        {
            Assert.Equal("attack", server.Asked[^1]);
            // The index is worked out again for each loss, so the second one strikes whatever
            // request is newest by then. The two together give the waiting load a single false.
            server.Lose(server.Asked.Count - 1);
            server.Lose(server.Asked.Count - 1);
            later.LoadExistingRace(heard.Add, false);
        }
        server.Answer(server.Asked.Count - 1);
        // The losses of the first visit end the load made before the loop, which had no callback.
        // Of the eight loads inside the loop, seven therefore hear false and the last hears true
        // from the answer given after it.
        Assert.Equal([.. Enumerable.Repeat(false, 7), true], heard);
        later.LoadExistingRace(null, false);
        Assert.Equal("get", server.Asked[^1]);
    }

    [Fact]
    public void OnlyTheNewestAnswerCountsAndAllHearOfIt()
    {
        var heard = new List<string>();
        data.PostPlayUsed(ClubRaceGameType.ATTACK, success => heard.Add($"play {success}"));
        data.LoadExistingRace(success => heard.Add($"load {success}"), false);
        // Request 1 is the play and request 2 the load. The answer to 1 has been overtaken, so it
        // changes neither the race nor the loading state and calls nobody. The answer to 2 then
        // serves both callers in the order they asked.
        server.Answer(1, new ClubRace { eventId = "old" });
        Assert.Equal((Race, true), (data.GetExistingClubRace()!.eventId, data.DataIsLoading()));
        Assert.Empty(heard);
        server.Answer(2, new ClubRace { eventId = "new" });
        Assert.Equal(("new", false), (data.GetExistingClubRace()!.eventId, data.DataIsLoading()));
        Assert.Equal(["play True", "load True"], heard);
    }

    [Fact]
    public void WhatWasKeptOfOneRaceDoesNotCountInTheNext()
    {
        var storage = new ClubRaceDeviceStorageDataService(new OwnPrefsService());
        storage.SetStarsEarnedInStorage(ClubRaceGameType.TRAVEL, Race, 3, "", false, 0);
        storage.StoreLastSeenBoatPosition(Race, "palms", new() { distance = 40 }, 6);
        Assert.Equal((3, 40f), (storage.GetStarsEarnedStorage(Race).starsEarned, storage.LastSeenBoatPosition(Race, "palms").distance));
        // The records are bound to the race id, so another race reads zeros instead of the 3
        // stars, the distance 40 and the activity 6.
        Assert.Equal((0, 0f, 0), (storage.GetStarsEarnedStorage("next").starsEarned, storage.LastSeenBoatPosition("next", "palms").distance, storage.LastActivitySeen("next", "palms")));
    }

    [Fact]
    public void WhatHappenedAtSeaIsToldStepByStep()
    {
        data.GetExistingClubRace()!.clubRaceTrack = new ClubRaceTrack { attackInfo = new(), repairInfo = new() };
        List<ClubRaceActivity> log =
        [
            Move(1, 0, 10), Move(2, 10, 20), Move(3, 20, 30), Move(4, 30, 30), new() { number = 5, activityType = SHIELD_REMEDIES }, Move(6, 30, 40),
            new() { number = 7, activityType = HAZARD_HIT, priorBoatDistance = 40, hazardDistance = 48, newBoatDistance = 28 },
            new() { number = 8, activityType = ATTACK_RECEIVED_BLOCKED, otherClubId = "B" },
            new() { number = 9, activityType = ATTACK_SENT_SUCCESS, otherClubId = "C" },
        ];
        // Entry 1 counts as seen and is left out. Moves 2 to 6 become one from 10 to 40, since
        // neither the standing move nor the shield entry between them breaks the run. The hit is
        // split into sailing on to the hazard, 40-48, and being thrown back, 48-28. Each attack
        // turns into a sent and a received half, where the other club's half carries its id and
        // the own half an empty one.
        Assert.Equal(["BOAT_MOVEMENT 10-40 ", "BOAT_MOVEMENT 40-48 ", "HAZARD_HIT 48-28 ", "ATTACK_SENT_BLOCKED 0-0 B", "ATTACK_RECEIVED_BLOCKED 0-0 ",
            "ATTACK_SENT_SUCCESS 0-0 ", "ATTACK_RECEIVED_SUCCESS 0-0 C"], new ClubRacePlayBackService(data).ActivitiesForPlayback(log, 1, Race)
            .Select(static one => $"{one.activityType} {one.priorBoatDistance}-{one.newBoatDistance} {one.otherClubId}"));
        // The log tells the names afterwards, too.
        Assert.Equal(["B", "C"], log.Select(static one => one.otherClubId).Where(static club => !string.IsNullOrEmpty(club)));

        static ClubRaceActivity Move(int number, float from, float to) =>
            new() { number = number, activityType = BOAT_MOVEMENT, priorBoatDistance = from, newBoatDistance = to };
    }

    [Theory]
    [InlineData(2, ClubRaceBoatState.REPAIRED, false)]
    [InlineData(2, ClubRaceBoatState.INTACT, true)]
    [InlineData(2, ClubRaceBoatState.DAMAGED, false)]
    [InlineData(0, ClubRaceBoatState.INTACT, false)]
    public void AnAttackNeedsATarget(int rank, ClubRaceBoatState boat, bool isThere)
    {
        var race = data.GetExistingClubRace()!;
        // Ranks count from one, so rank 2 takes the second weight and can be chosen, while rank 0
        // has none. Even with a weight, a damaged or repaired boat is no target.
        race.clubRaceTrack = new ClubRaceTrack { totalDistance = 100, attackInfo = new() { rankAttackChanceWeight = [0, 2], prevAttackedWeightFactor = 0.4f } };
        race.clubs = [new() { clubId = "other", rank = rank, boatState = boat }];
        Assert.Equal(isThere, data.IsTargetAvailableForAnAttack());
    }

    [Fact]
    public void ClubsWithTheSamePointsShareAPlace()
    {
        ClubRaceClub[] clubs = [At("home", 500, 1), At("a", 9.2f), At("b", 30), At("c", 9.9f), At("d", 1)];
        // Points are compared as whole numbers: 9.2 and 9.9 both count as 9 and share place 3. The
        // next club is fifth, as place 4 is used up by the tie.
        Assert.Equal([1, 3, 2, 3, 5], clubs.Select(one => ClubRaceClubRankView.RanksOf(clubs)[one.clubId]));

        static ClubRaceClub At(string club, float points, int rank = 0) => new() { clubId = club, travelPoints = points, rank = rank };
    }

    /// <summary>
    /// Each call makes new service and storage objects over the same fake server, so whatever a
    /// second service knows of the first must have come through the stored preferences.
    /// </summary>
    private ClubRaceDataService Start() => new(server, Neutral.Of<IClubRaceClubService>(), new PlayerDataService(),
        new ClubRaceDeviceStorageDataService(new OwnPrefsService()), new ClubRace_CfgDB_Wrapper());

    private sealed class Server : IClubRaceNetworkService
    {
        private readonly List<Action<ClubRaceNetworkResponse?, bool>> answers = [];

        public List<string> Asked { get; } = [];

        /// <summary>
        /// Without a race of its own, the answer carries one with the id the tests start from.
        /// </summary>
        public void Answer(int request, ClubRace? race = null) => answers[request](new ClubRaceNetworkResponse { clubRace = race ?? new() { eventId = Race } }, true);

        public void Lose(int request) => answers[request](null, false);

        public void Get(Action<ClubRaceNetworkResponse?, bool>? callback) => Ask("get", callback);

        public void ProtoTypePost(string action, string data, Action<ClubRace?, bool>? callback, string clubId) => throw new NotSupportedException();

        public void PostQualification(string eventId, Action<ClubRaceNetworkResponse?, bool>? callback) => Ask("qualification", callback);

        public void PostPlayUsed(string eventId, ClubRaceGameType gameType, Action<ClubRaceNetworkResponse?, bool>? callback) => Ask("play", callback);

        public void PostGoldStarsEarnedQualification(string eventId, int starsEarned, Action<ClubRaceNetworkResponse?, bool>? callback) => Ask("qualify", callback);

        /// <summary>
        /// Only this request notes its arguments, so that a test can see the repeated post carry
        /// the same stars and bonus as the first.
        /// </summary>
        public void PostStarsEarnedTowardsTravel(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
            Action<ClubRaceNetworkResponse?, bool>? callback) => Ask($"travel {starsEarned} {encounterGame} {encounterBonus}", callback);

        public void PostStarsEarnedTowardsAttack(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
            Action<ClubRaceNetworkResponse?, bool>? callback) => Ask("attack", callback);

        public void PostStarsEarnedTowardsRepair(string eventId, int starsEarned, bool encounterGame, float encounterBonus,
            Action<ClubRaceNetworkResponse?, bool>? callback) => Ask("repair", callback);

        public void PostStarsEarnedTowardsShieldProgress(string eventId, string shieldId, int starsEarned, bool encounterGame, float encounterBonus,
            Action<ClubRaceNetworkResponse?, bool>? callback) => Ask("shield", callback);

        public void CollectReward(string eventId, Action<ClubRaceNetworkRewardResponse?, bool>? callback) => throw new NotSupportedException();

        private void Ask(string what, Action<ClubRaceNetworkResponse?, bool>? callback)
        {
            Asked.Add(what);
            // A missing callback is stored as it is and would fail only when the request is
            // answered or lost. Adding to both lists here keeps their indexes equal.
            answers.Add(callback!);
        }
    }
}
