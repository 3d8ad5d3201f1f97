/*
 * Takes an activity, shows its film and then moves the game on to the race's main state. Once the
 * screen is up, OnDidFinishShow starts the tap timer and then StartPlayingCutscene, which settles
 * the activity, shield icons and water before Play chooses the film. The film's end and a tap both
 * lead to Hide, whose hooks report to analytics and change the game state. skipCheckSequence is
 * also the sign that the screen still waits for its end: OnCutSceneDone acts only while it is set.
 */
using System.Collections;
using static ClubRaceActivityType;

/// <summary>
/// Shows after a game in a short film what came of it on the sea, and leads back to the race. From two seconds on, a tap ends it.
/// </summary>
[CanUnloadPrefabInstance]
public sealed class ClubRaceCutsceneView : AwaitedScreenView
{
    /// <summary>
    /// Has the leading underscore that StartPlayingCutscene puts before a hazard id.
    /// </summary>
    private const string HAZARD_JELLYFISH = "_hazard_jellyfish";

    /// <summary>So many points let the boat fly.</summary>
    private const int FastTravel = 10;

    private const float SecondsBeforeSkipping = 2;

    public ClubRaceCutscenePlayer cutscenePlayer = null!;

    /// <summary>Tells that a tap goes on.</summary>
    public GameObject tapToSkip = null!;

    /// <summary>Each shows the shield that the film is about.</summary>
    public Image[] shieldIcons = [];

    /// <summary>Closed water, and water through which one sees what swims below.</summary>
    public GameObject water = null!;
    public GameObject clearWater = null!;
    public GameObject islandDeco_Original = null!;
    public GameObject islandDeco_Night = null!;
    public Transform container_Original = null!;
    public Transform container_Night = null!;

    /// <summary>What takes another light by night.</summary>
    public CanvasGroup[] moonlit = [];
    public Color moonlight = Color.white;

    private IClubRaceActivity? _activity;
    private CoroutineHandle? skipCheckSequence;

    protected override GameStateMachine.State GameState => GameStateMachine.State.ClubRaceCutscene;

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    private static IClubRaceAnalytics Analytics => Services.Of<IClubRaceAnalytics>();

    private static string EventId => Race.GetClubRace()?.eventId ?? "";

    public static void LoadAndCall(Action<ClubRaceCutsceneView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubRaceCutsceneView>.Use(action, callOnFailure, activityIndicator);

    /// <param name="activity">What the film is about; without it, the last thing that the player did.</param>
    public void Show(Action? finishedShowingCallback, IClubRaceActivity? activity)
    {
        // Stored before the base Show, because StartPlayingCutscene reads it once the screen is
        // up.
        _activity = activity;
        Show(finishedShowingCallback);
    }

    protected override void OnCreated()
    {
        // A screen that fails to claim the place stops here, before the base set-up and the
        // scenery.
        if (!Sole<ClubRaceCutsceneView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        // Any other theme, or no race at all, gets the original scenery; only one of the two is
        // instantiated.
        var isNight = Race.GetClubRace()?.themeId == nameof(IClubRaceThemeManager.ThemeType.Night);
        Instantiate(isNight ? islandDeco_Night : islandDeco_Original, isNight ? container_Night : container_Original, false);
        if (isNight)
            foreach (var part in moonlit)
                part.Tint = moonlight;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Gives back the place claimed in OnCreated.
        Sole<ClubRaceCutsceneView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        tapToSkip.SetActive(false);
    }

    protected override void OnDidFinishShow()
    {
        RunShowFinishedCallbackOnce();
        // Started before the film, because StartPlayingCutscene may call Hide at once. The hide
        // hook then finds the sequence and can stop it; started afterwards, it would run on behind
        // a closing screen.
        UpdateMgr.Inst.StartSequence(ref skipCheckSequence, GameObject, WaitForSkip());
        StartPlayingCutscene();
        base.OnDidFinishShow();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        TransitionManager.TransitionIn(TransType.IRIS, 0);
        skipCheckSequence?.Stop();
        // Null tells a later OnCutSceneDone that the screen is already closing.
        skipCheckSequence = null;
        tapToSkip.SetActive(false);
        // Needs _activity for the film's name, which is why that is cleared only in
        // OnDidFinishHide.
        Analytics.CloseCutScene(EventId, $"{_activity?.ActivityType}_{_activity?.HazardId}");
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Services.Of<IGameStateMachine>().TransitionState(GameStateMachine.State.ClubRaceCutscene, GameStateMachine.State.ClubRaceMain,
            static () => TransitionManager.TransitionOut(0));
        // A later show through the base Show sets no activity, and would play this one again
        // instead of looking up the latest.
        _activity = null;
    }

    /// <summary>The film goes on behind a screen that was tapped away.</summary>
    private void OnCutSceneDone()
    {
        // After a tap the film's callback can still come, when the screen is closing or gone; a
        // second Hide is avoided here.
        if (this.Exists() && skipCheckSequence != null)
            Hide();
    }

    private void StartPlayingCutscene()
    {
        // An activity given to Show wins; the lookup is only for a show without one.
        _activity ??= Race.TryGetMostRecentRaceActivityOfCurrentParticipant();
        if (_activity == null)
        {
            Hide();
            return;
        }
        var shield = Race.GetShieldOfActivity(_activity);
        SetShieldIcons(shield?.shieldId);
        // The id hazard_jellyfish becomes _hazard_jellyfish, which opens the clear water below and
        // gives analytics a name such as HAZARD_HIT_hazard_jellyfish. Without a hazard nothing is
        // added.
        var hazard = string.IsNullOrEmpty(_activity.HazardId) ? "" : "_" + _activity.HazardId;
        clearWater.SetActive(hazard == HAZARD_JELLYFISH);
        water.SetActive(hazard != HAZARD_JELLYFISH);
        Play(_activity, shield);
        Analytics.ShowCutScene(EventId, $"{_activity.ActivityType}{hazard}{(string.IsNullOrEmpty(_activity.ShieldId) ? "" : "_" + _activity.ShieldId)}");
    }

    private void Play(IClubRaceActivity activity, ClubRaceClubShield? shield)
    {
        var (travel, defense, attack, repair) = ((int)activity.TravelPoints, (int)activity.DefensePoints, (int)activity.AttackPoints, (int)activity.RepairPoints);
        var track = Race.GetClubRace()?.clubRaceTrack;
        // Without a race, track or info the need is 0, and the meter is given that.
        var attackNeeds = (int)(track?.attackInfo?.attackPointsRequiredToDamageABoat ?? 0);
        var repairNeeds = (int)(track?.repairInfo?.repairPointsRequiredToRepairABoat ?? 0);
        switch (activity.ActivityType)
        {
            // The guarded case is tried first: 10 points take the fast film, 9 the plain one.
            case BOAT_MOVEMENT when travel >= FastTravel:
                cutscenePlayer.PlayTravelFast(travel, OnCutSceneDone);
                break;
            case BOAT_MOVEMENT:
                cutscenePlayer.PlayTravel(travel, OnCutSceneDone);
                break;
            case HAZARD_HIT:
                // The loss is read from the hazard's node, not from the activity's travel points,
                // and is 0 if the node isn't found.
                cutscenePlayer.PlayHit(activity.HazardId, Race.GetHazardNodeOfActivity(activity)?.setbackTravelPoints ?? 0, OnCutSceneDone);
                break;
            case HAZARD_CLEARED:
                cutscenePlayer.PlayBlocked(activity.HazardId, travel, OnCutSceneDone);
                break;
            case HAZARD_MISSED:
                cutscenePlayer.PlayMiss(activity.HazardId, travel, OnCutSceneDone);
                break;
            // The pattern also fails on null, so a missing shield gets the plain film below, just
            // like one out of stock.
            case SHIELD_REMEDIES when shield is { IsOutOfStock: false }:
                cutscenePlayer.PlayDefendReady(defense, shield, OnCutSceneDone);
                break;
            case SHIELD_REMEDIES:
                cutscenePlayer.PlayDefend(defense, shield, OnCutSceneDone);
                break;
            case BOAT_ATTACKING:
                // The points earned come from the activity, but the meter's total is what the club
                // has now. The repair film does likewise.
                cutscenePlayer.PlayAttackPoints(attack, (int)(Race.GetMyClub()?.attackPoints ?? 0), attackNeeds, OnCutSceneDone);
                break;
            case ATTACK_SENT_SUCCESS:
                cutscenePlayer.PlayAttackSuccessful(attack, attackNeeds, OnCutSceneDone);
                break;
            case ATTACK_SENT_BLOCKED:
                cutscenePlayer.PlayAttackBlocked(attack, attackNeeds, OnCutSceneDone);
                break;
            case BOAT_REPAIRING:
                cutscenePlayer.PlayRepairPoints(repair, (int)(Race.GetMyClub()?.repairPoints ?? 0), repairNeeds, OnCutSceneDone);
                break;
            case BOAT_REPAIRED:
                cutscenePlayer.PlayRepairSuccessful(repair, repairNeeds, OnCutSceneDone);
                break;
            default:
                // A type without a case here has no film to call OnCutSceneDone, so the screen
                // closes by itself.
                Hide();
                break;
        }
    }

    private void SetShieldIcons(string? shieldId)
    {
        // Without an id the icons stay as they are.
        if (string.IsNullOrEmpty(shieldId))
            return;
        var sprite = Services.Of<IClubRace_CfgDB_Wrapper>().GetShieldSprite(shieldId)?.sprite;
        foreach (var icon in shieldIcons)
            icon.ShowIfAny(sprite);
    }

    private IEnumerator WaitForSkip()
    {
        yield return SecondsBeforeSkipping;
        tapToSkip.SetActive(true);
        // Looks once a frame, and only from here on, so a press during the first two seconds is
        // not remembered.
        while (!Input.AnyDown)
            yield return null;
        Hide();
    }
}
