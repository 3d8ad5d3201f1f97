/*
 * Runs the track controller against a view that keeps a list of the calls it gets, so that the
 * order and distances of a playback can be compared as text. Show builds a race of two boats,
 * starts the playback once Init calls back, and steps the host until the end is reported. The view
 * finishes moves and pans at once, so the controller alone decides the order. Part answers chosen
 * methods of an interface and hands the others to a neutral object; the test of the main screen
 * uses it too, to hold back the answer to a load.
 */
using System.Reflection;
using static ClubRaceActivityType;

namespace Tests.Clubs;

/// <summary>What the sea of the race shows, told step by step by a track that only writes down what it is asked for.</summary>
public sealed class ClubRaceSeaTests : IDisposable
{
    private const string Own = "own", Rival = "rival";

    private readonly ClubHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>First the others sail, then the own boat goes through what happened to it.</summary>
    [Fact]
    public void ThePastIsShownStepByStep()
    {
        List<ClubRaceActivity> log =
        [
            Move(BOAT_MOVEMENT, 0, 40), Move(HAZARD_MISSED, 40, 60), Move(HAZARD_HIT, 60, 50), Move(HAZARD_CLEARED, 50, 90),
            new() { activityType = ATTACK_SENT_SUCCESS }, new() { activityType = ATTACK_RECEIVED_SUCCESS, otherClubId = Rival },
            new() { activityType = BOAT_REPAIRED },
        ];
        var sea = Show(log, static () => false);
        // The race already calls the rival DAMAGED, yet it is shown INTACT until the successful
        // attack is played. At a hazard the interaction comes before the move that follows from
        // it, so the hit is told first and then the way back from 60 to 50. The closing lines set
        // both boats to the state and distance the race holds, which is why the own boat goes from
        // REPAIRED to INTACT.
        Assert.Equal(
        [
            "Spawn own 0", "Spawn rival 0", "Hide", "Pan own", "Move rival 0-30", "rival INTACT",
            "Move own 0-40", "HAZARD_MISSED", "Move own 40-60", "HAZARD_HIT", "Move own 60-50", "HAZARD_CLEARED", "Move own 50-90",
            "ATTACK_SENT_SUCCESS own", "ATTACK_RECEIVED_SUCCESS rival", "rival DAMAGED", "BOAT_REPAIRED own", "own REPAIRED",
            "own INTACT", "rival DAMAGED", "Move own 90-90", "Show",
        ], sea);
    }

    /// <summary>
    /// The first move is still asked for, but the second, 40-90, is not. In its place come the
    /// final states and a move from 90 to 90, which puts the boat at its end.
    /// </summary>
    [Fact]
    public void WhoeverSkipsSeesTheEndAtOnce() => Assert.Equal(
        ["Spawn own 0", "Spawn rival 0", "Hide", "Pan own", "Move rival 0-30", "Move own 0-40", "own INTACT", "rival DAMAGED", "Move own 90-90", "Show"],
        Show([Move(BOAT_MOVEMENT, 0, 40), Move(BOAT_MOVEMENT, 40, 90)], static () => true));

    /// <summary>
    /// The offset is 7 long and at right angles to the heading, with angles running
    /// counterclockwise: at 90 the boat heads up, so its right is +x. Headings in between are
    /// snapped to an axis, 45 to that of 0 and 135 to that of 180.
    /// </summary>
    [Theory]
    [InlineData(0, "0 -7", "0 7")]
    [InlineData(45, "0 -7", "0 7")]
    [InlineData(90, "7 0", "-7 0")]
    [InlineData(135, "0 7", "0 -7")]
    [InlineData(-90, "-7 0", "7 0")]
    public void BoatsGiveWayToTheirSide(double angle, string right, string left)
    {
        var track = Controller([], new Sea());
        Assert.Equal([right, left], new[] { true, false }.Select(side => track.CalculateOffSet(angle, side)).Select(static step => $"{step.x} {step.y}"));
    }

    private static ClubRaceActivity Move(ClubRaceActivityType type, float from, float to) =>
        new() { activityType = type, priorBoatDistance = from, newBoatDistance = to, hazardKey = "hazard" };

    private List<string> Show(List<ClubRaceActivity> log, Func<bool> isSkipped)
    {
        var sea = new Sea();
        var track = Controller(log, sea);
        var isOver = false;
        // The playback may start only when Init has called back, as the boats are spawned by then.
        track.Init(() => track.ShowPlayBack(() => isOver = true, isSkipped));
        for (var frame = 0; frame < 100 && !isOver; frame++)
            host.Step(1);
        // The loop gives up after 100 frames, so a playback that stalls fails here instead of
        // hanging.
        Assert.True(isOver);
        return sea.Told;
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void ALookThatFailsDisturbsNobodyWhoHasLeft(bool hasLeft, int complaints)
    {
        var heard = 0;
        // Filled when the screen asks for the race. Holding the callback back lets the test decide
        // whether the screen is left before the failure arrives.
        Action<bool>? look = null;
        var race = Part.Of<IClubRaceSolitaireGameUIManager>(("GetClubMemberAsync", static asked => { ((Action<bool>)asked[1]!)(true); return null; }),
            ("LoadExistingRace", asked => look = (Action<bool>?)asked[0]), ("GetClubRace", static _ => null));
        var screen = new ClubRaceMainController(Part.Of<IClubRace_CfgDB_Wrapper>(("get_SpriteCollection", static _ => new ClubRaceSpriteCollection())), race,
            Neutral.Of<IClubsOperationManager>(), Neutral.Of<IClubRaceFeatureController>(), Neutral.Of<IClubRaceAnalytics>(), Neutral.Of<IPreGameBackgroundController>(),
            Neutral.Of<IGameStateMachine>(), Neutral.Of<IClubsCfgWrapper>(), Neutral.Of<IClubMainScreenEntranceFlow>(),
            Part.Of<IGenericDialogManager>(("Alert", _ => ++heard)), Neutral.Of<ITextWrapper>(), Neutral.Of<IUiFullScreenManager>(), Neutral.Of<IHardwareEventUtils>());
        var (timer, next) = (Neutral.Of<IClubRaceTimerController>(), Neutral.Of<IClubRaceNextRaceCountdownController>());
        screen.RegisterView(Neutral.Of<IClubRaceMainView>());
        screen.OnDidStartShow(timer, next);
        screen.OnDidFinishShow();
        if (hasLeft)
            screen.OnDidStartHide(timer, next);
        // This throws if the screen has not asked for the race by now, so the case of no complaint
        // cannot pass merely because nothing was loaded.
        look!(false);
        // The steps leave time for an alert that is raised later, which matters most where none is
        // expected.
        host.Step(5);
        Assert.Equal(complaints, heard);
    }

    private static ClubRaceTrackController Controller(List<ClubRaceActivity> log, Sea sea)
    {
        // These distances are where the boats end up; they start from the last seen position,
        // which is 0 here.
        ClubRaceClub own = new() { clubId = Own, progressDistance = 90 }, rival = new() { clubId = Rival, progressDistance = 30, boatState = ClubRaceBoatState.DAMAGED };
        var race = new ClubRace { eventId = "race", clubs = [own, rival], clubRaceTrack = new ClubRaceTrack { totalDistance = 100 } };
        // Takes the place of the device storage, by club id. A club not yet stored gets a new
        // position.
        var seen = new Dictionary<string, ClubRaceBoatPosition>();
        var data = Part.Of<IClubRaceDataService>(("DataLoaded", _ => true), ("GetClubs", _ => race.clubs), ("GetExistingClubRace", _ => race),
            ("LastSeenBoatPosition", asked => seen.GetValueOrDefault((string)asked[1]!) ?? new()),
            ("StoreLastSeenBoatPosition", asked => seen[(string)asked[1]!] = (ClubRaceBoatPosition)asked[2]!));
        var rules = Part.Of<IClubRaceSolitaireGameUIManager>(("ThereIsACurrentRace", _ => true), ("GetClubRace", _ => race), ("GetMyClub", _ => own),
            ("GetClubsMostRecentRaceActivity", _ => new ClubRaceActivity { number = log.Count }));
        // The playback service returns the log as given, without merging or splitting, so the
        // expected texts follow the entries one by one.
        var track = new ClubRaceTrackController(data, Part.Of<IClubsCachedDataCenter>(("GetMyClub", _ => new ClubModel { clubId = Own })), UpdateMgr.Inst, rules,
            Part.Of<IClubRacePlayBackService>(("ActivitiesForPlayback", _ => log)), Neutral.Of<IClubRaceFeatureController>(), Neutral.Of<IClubRaceAnalytics>(),
            Part.Of<IDIPSCfg>(("Trigger", _ => null)));
        // With no other splines on offer, the track gets this straight default from 0 to 100, as
        // long as its total distance.
        var straight = new GameObject().AddComponent<CatmullRomSplineBehaviour2d>();
        straight.spline.points = [new(0, 0), new(50, 0), new(100, 0)];
        track.RegisterView(sea, Part.Of<IClubRaceIslandView>(("get_Splines", _ => Array.Empty<CatmullRomSplineBehaviour2d>()), ("get_DefaultSpline", _ => straight)));
        return track;
    }

    /// <summary>A service of which a test answers a part.</summary>
    public class Part : DispatchProxy
    {
        /// <summary>
        /// Handles the methods without an answer of their own. DispatchProxy derives from this
        /// class at run time, so the class must stay unsealed and keep a constructor without
        /// parameters.
        /// </summary>
        private object neutral = null!;
        private Dictionary<string, Func<object?[], object?>> answers = [];

        public static T Of<T>(params (string Method, Func<object?[], object?> Answer)[] answers) where T : class
        {
            // The result is both a T and a Part, but the compiler cannot know that, hence the cast
            // through object.
            var made = Create<T, Part>();
            var part = (Part)(object)made;
            (part.neutral, part.answers) = (Neutral.Of<T>(), answers.ToDictionary(static one => one.Method, static one => one.Answer));
            return made;
        }

        /// <summary>
        /// Answers are found by method name alone: overloads share one, a property needs its get_
        /// name, and a misspelled name goes unnoticed because the neutral object replies.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            answers.TryGetValue(method!.Name, out var answer) ? answer(arguments!) : method.Invoke(neutral, arguments);
    }

    private sealed class Sea : IClubRaceTrackView
    {
        public List<string> Told { get; } = [];

        public GameObject GameObject { get; } = new();

        public float CurveLengthScale { get; set; }

        public void HideAllHazardPopupWithException(ClubRaceHazardView? excluded)
        {
        }

        /// <summary>
        /// Fails the test if the controller shows the track before giving it a curve.
        /// </summary>
        public void ShowTrack(ClubRaceTrack? track) => Assert.NotNull(track!.curve);

        public void SpawnBoatAtDistance(ClubRaceTrack track, float distance, bool isPlayersBoat, ClubRaceClub club) => Told.Add($"Spawn {club.clubId} {distance}");

        /// <summary>
        /// Reports the end within the call itself, so the next step follows without any time
        /// passing.
        /// </summary>
        public void MoveBoatAsync(ClubRaceTrack track, float startingDistance, float stoppingDistance, string clubId, bool isPlayersBoat, float duration,
            Action? uponFinished, Func<bool>? interruptedFn)
        {
            Told.Add($"Move {clubId} {startingDistance}-{stoppingDistance}");
            uponFinished?.Invoke();
        }

        public CoroutineHandle DoPanToBoatAysnc(string boatId)
        {
            // The handle returned next is already complete, so waiting for the pan does not hold
            // up the playback.
            Told.Add($"Pan {boatId}");
            return CoroutineHandle.COMPLETEDCOROUTINE;
        }

        public void HideBoatRanks() => Told.Add("Hide");

        public void ShowBoatRanks() => Told.Add("Show");

        /// <summary>
        /// Hazard nodes leave no trace in the list; only the interaction with them does.
        /// </summary>
        public void ShowHazard(ClubRaceTrack track, ClubRaceTrackHazardNode? hazardNode)
        {
        }

        public void CreateHazard(ClubRaceTrack track, ClubRaceTrackHazardNode? hazardNode)
        {
        }

        public void ShowHazardInteraction(ClubRaceActivityType activityType, ClubRaceTrackHazardNode? hazardNode) => Told.Add($"{activityType}");

        public void ShowBoatInteraction(ClubRaceActivityType activityType, string clubId, string? shieldId) => Told.Add($"{activityType} {clubId}");

        public void SetBoatState(ClubRaceBoatState boatState, string clubId) => Told.Add($"{clubId} {boatState}");
    }
}
