/*
 * Plays the film that fits an event and fills its text, shield or meter beforehand. The public
 * Play methods go through PlayWithPoints, PlayWithShield or PlayWithMeter, which set the numbers
 * and then call Play. Play ends the film before it, finds the director in cutSceneMappings and
 * starts it. One film is active at a time, and its state lies in the fields whose names begin with
 * active. Its end is told through TellDone, reached by a delayed call after the film's length or
 * by a stop.
 */
using static ClubRaceCutscenePlayer.ClubRaceCutsceneInteractionResultType;

public interface IClubRaceCutscenePlayer
{
    void PlayHit(string hazardID, int travelPointsLost, Action? onDone);

    void PlayMiss(string hazardID, int travelPointsGained, Action? onDone);

    void PlayBlocked(string hazardID, int travelPointsGained, Action? onDone);

    void PlayTravel(int travelPointsGained, Action? onDone);

    void PlayDefend(int defensePointsGained, ClubRaceClubShield? shield, Action? onDone);

    bool IsPlaying { get; }

    float PlaybackSpeed { get; set; }

    /// <summary>Ends the film at once, as if it were over.</summary>
    void Skip();
}

/// <summary>Finds and plays the film of what a game did to the club's boat, with its numbers over it.</summary>
public sealed class ClubRaceCutscenePlayer : Component, IClubRaceCutscenePlayer
{
    /// <summary>Seconds until a film has come to where its meter fills.</summary>
    private const float DefendMeter = 1.5f, AttackMeter = 2.5f, RepairMeter = 1.5f, RepairedMeter = 4.7f;

    public CutSceneMappingEntry[] cutSceneMappings = [];
    public Label travelPointTxt = null!;
    public ClubRaceGameTypeProgressHUDShieldView shieldView = null!;
    public ClubRaceGameTypeProgressHUDView attackView = null!;
    public ClubRaceGameTypeProgressHUDView repairView = null!;

    /// <summary>
    /// Stays set after a film has run out; the next Play or Skip stops and clears it.
    /// </summary>
    private PlayableDirector? activeDirector;
    private double activeDirectorDoneTime;
    private CoroutineHandle? activeOnDoneCoro;
    private Action? activeOnDoneCallback;
    /// <summary>
    /// 0 while no film is set, 1 from the start of a film, then what PlaybackSpeed was last given.
    /// </summary>
    private float activePlaybackSpeed;

    public enum ClubRaceCutsceneInteractionResultType
    {
        Miss,
        Hit,
        Block,
        Travel,
        Travel_Fast,
        Defend,
        Defend_Ready,
        Attack_Points,
        Attack_Successful,
        Attack_Blocked,
        Repair_Points,
        Repair_Successful,
    }

    /// <summary>The film for what happened, and for the hazard where it was one.</summary>
    [Serializable]
    public sealed class CutSceneMappingEntry
    {
        /// <summary>
        /// Empty for films that aren't about a hazard, since those are looked up with an empty id.
        /// </summary>
        public string hazardID = "";
        public ClubRaceCutsceneInteractionResultType cutsceneInteraction;
        public PlayableDirector director = null!;
    }

    /// <summary>
    /// Goes by the end time that Play worked out: a film of 6 seconds begun at 10 counts as playing
    /// until 16. After a stop there is no director, so it is false at once.
    /// </summary>
    public bool IsPlaying => activeDirector.Exists() && Clock.Time < activeDirectorDoneTime;

    public float PlaybackSpeed
    {
        get => activePlaybackSpeed;
        set
        {
            // Without a playing director the value is dropped, so a speed can't be set ahead of a
            // film.
            if (value == activePlaybackSpeed || !activeDirector.Exists() || !activeDirector.IsPlaying)
                return;
            activeDirector.Speed = activePlaybackSpeed = value;
        }
    }

    public void PlayTravel(int travelPointsGained, Action? onDone) => PlayWithPoints("", Travel, travelPointsGained, onDone);

    public void PlayTravelFast(int travelPointsGained, Action? onDone) => PlayWithPoints("", Travel_Fast, travelPointsGained, onDone);

    /// <summary>
    /// The loss comes in as a positive number and is negated, which makes PlayWithPoints choose the
    /// setback text: 5 lost becomes -5 and is shown as 5.
    /// </summary>
    public void PlayHit(string hazardID, int travelPointsLost, Action? onDone) => PlayWithPoints(hazardID, Hit, -travelPointsLost, onDone);

    public void PlayMiss(string hazardID, int travelPointsGained, Action? onDone) => PlayWithPoints(hazardID, Miss, travelPointsGained, onDone);

    public void PlayBlocked(string hazardID, int travelPointsGained, Action? onDone) => PlayWithPoints(hazardID, Block, travelPointsGained, onDone);

    public void PlayDefend(int defensePointsGained, ClubRaceClubShield? shield, Action? onDone) => PlayWithShield(Defend, defensePointsGained, shield, onDone);

    public void PlayDefendReady(int defensePointsGained, ClubRaceClubShield? shield, Action? onDone) =>
        PlayWithShield(Defend_Ready, defensePointsGained, shield, onDone);

    public void PlayAttackPoints(int attackPointsEarned, int totalAttackPoints, int pointsTowardsNextAttack, Action? onDone) =>
        PlayWithMeter(Attack_Points, attackView, attackPointsEarned, totalAttackPoints, pointsTowardsNextAttack, AttackMeter, onDone);

    /// <summary>
    /// The points needed are passed as the total too, so the meter gets equal values, such as 20 of
    /// 20, whatever the club's points are now. The blocked attack and the finished repair do the
    /// same.
    /// </summary>
    public void PlayAttackSuccessful(int attackPointsEarned, int pointsTowardsNextAttack, Action? onDone) =>
        PlayWithMeter(Attack_Successful, attackView, attackPointsEarned, pointsTowardsNextAttack, pointsTowardsNextAttack, AttackMeter, onDone);

    public void PlayAttackBlocked(int attackPointsEarned, int pointsTowardsNextAttack, Action? onDone) =>
        PlayWithMeter(Attack_Blocked, attackView, attackPointsEarned, pointsTowardsNextAttack, pointsTowardsNextAttack, AttackMeter, onDone);

    public void PlayRepairPoints(int repairPointsEarned, int totalRepairPoints, int pointsTowardsNextRepair, Action? onDone) =>
        PlayWithMeter(Repair_Points, repairView, repairPointsEarned, totalRepairPoints, pointsTowardsNextRepair, RepairMeter, onDone);

    public void PlayRepairSuccessful(int repairPointsEarned, int pointsTowardsNextRepair, Action? onDone) =>
        PlayWithMeter(Repair_Successful, repairView, repairPointsEarned, pointsTowardsNextRepair, pointsTowardsNextRepair, RepairedMeter, onDone);

    /// <summary>
    /// A stop tells onDone as well, so the caller learns of a skip in the same way as of the film's
    /// end.
    /// </summary>
    public void Skip() => TryStopActiveDirector();

    private void PlayWithPoints(string hazardID, ClubRaceCutsceneInteractionResultType interaction, int points, Action? onDone)
    {
        travelPointTxt.Text = Text.Inst.Count(points < 0 ? "cr_travel_points_setback" : "cr_travel_points_earned_plus", Math.Abs(points));
        Play(hazardID, interaction, onDone);
    }

    private void PlayWithShield(ClubRaceCutsceneInteractionResultType interaction, int points, ClubRaceClubShield? shield, Action? onDone)
    {
        // Without a shield its view is left as it was, and the film plays all the same.
        if (shield != null)
        {
            shieldView.Init(null, shield, DefendMeter);
            shieldView.SetPointsEarned(points);
        }
        Play("", interaction, onDone);
    }

    private void PlayWithMeter(ClubRaceCutsceneInteractionResultType interaction, ClubRaceGameTypeProgressHUDView meter, int earned, int total, int needed,
        float delay, Action? onDone)
    {
        meter.Init(total, needed, delay);
        meter.SetPointsEarned(earned);
        Play("", interaction, onDone);
    }

    /// <summary>Without a film, nothing plays and nobody is called: the player taps on.</summary>
    private void Play(string hazardID, ClubRaceCutsceneInteractionResultType interaction, Action? onDone)
    {
        // Must come before the new film is stored: it clears the active fields and calls the old
        // film's onDone. Later on, it would stop the new film and call the new callback. It runs
        // even when no film is found below.
        TryStopActiveDirector();
        // The last match wins, so a later entry overrides an earlier one for the same hazard and
        // interaction. Both must match exactly; there is no general film for an unknown hazard.
        if (Array.FindLast(cutSceneMappings, one => one.hazardID == hazardID && one.cutsceneInteraction == interaction)?.director is not { } director)
            return;
        (activeDirector, activePlaybackSpeed, activeDirectorDoneTime, activeOnDoneCallback) = (director, 1, Clock.Time + director.Duration, onDone);
        if (onDone != null)
            activeOnDoneCoro = UpdateMgr.Inst.DelayedCall(director.Duration, TellDone);
        director.Play();
    }

    private void TryStopActiveDirector()
    {
        if (!activeDirector.Exists())
            return;
        // Play notes a speed of 1 without setting it on the director, so a film that was sped up
        // would otherwise start fast the next time.
        activeDirector.Speed = 1;
        activeDirector.Stop();
        (activeDirector, activePlaybackSpeed) = (null, 0);
        // The delayed call is stopped too, or it could come during a later film and use up that
        // film's callback.
        activeOnDoneCoro?.Stop();
        activeOnDoneCoro = null;
        // Last, with the fields already cleared, because the callback may start another film,
        // whose state would otherwise be wiped here.
        TellDone();
    }

    private void TellDone()
    {
        // Taken out before the call, so a callback that itself leads to Play or Skip finds nothing
        // left to tell and isn't run twice.
        var told = activeOnDoneCallback;
        activeOnDoneCallback = null;
        told?.Invoke();
    }
}
