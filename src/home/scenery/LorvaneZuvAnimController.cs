/*
 * Puts the pet at a spot of the current scenery and sends its event states a named state, some of
 * them with a bark. Ready and the play methods hand state, spot and bark to Do, a few only after
 * checking the game type or the scenery's switches. LorvaneZuvLevelSettings holds those spots and
 * switches; without one the pet stays where it is and the switches count as allowed. A run blocks
 * further runs through alreadyRan until a run-around has been played. Both classes publish one
 * instance through Inst.
 */
using static LorvaneActiveGameInfo;

/// <summary>The guide's pet at the table: it barks, runs and jumps where the scenery has room for it.</summary>
public class LorvaneZuvAnimController : Dispatcher
{
    private const string BarkSound = "SFX_dogBarkSlow";

    public EventStates ZuvEventStates = null!;
    public Transform zuvRoot = null!;

    /// <summary>It runs once, until it has run around.</summary>
    [NotStored]
    public bool alreadyRan;

    public static LorvaneZuvAnimController? Inst { get; private set; }

    /// <summary>
    /// OrNull comes first because the ?. and pattern checks that use this test only for a null
    /// reference.
    /// </summary>
    private static LorvaneZuvLevelSettings? Settings => LorvaneZuvLevelSettings.Inst.OrNull();

    /// <summary>
    /// With no game this is false, so the pet may move. Only the run, the run-around, the vertical
    /// jump and the jump across the screen ask it; the other states play in these game types too.
    /// </summary>
    private static bool ShouldNotAnimateZuv =>
        Lorvane.Inst.OrNull()?.ActiveGameType is LorvaneGameType.Vidoruvurev or LorvaneGameType.EndOfWorld;

    private static bool ShouldDisableZuvRunAroundAnim => ShouldNotAnimateZuv || Settings is { allowRunAround: false };

    public void playZuvIdle(Dispatcher? sender = null) => Do("idle_event", Settings?.zuvPosIdle, false);

    public void Ready(Dispatcher? sender = null) => Do("ready", Settings?.zuvPos, false);

    public void playZuvRun(Dispatcher? sender = null)
    {
        // A refused run leaves alreadyRan as it was, so a run refused by the scenery or game type
        // can still come later.
        if (ShouldNotAnimateZuv || alreadyRan || Settings is { allowRun: false })
            return;
        Do("run_event", Settings?.zuvRunPos, true);
        alreadyRan = true;
    }

    public void playZuvRunReady(Dispatcher? sender = null) => Do("run_ready", Settings?.zuvRunPos, false);

    public void playZuvRunRtoL(Dispatcher? sender = null) => Do("runRtoL", Settings?.zuvPos, true);

    public void playZuvJump(Dispatcher? sender = null) => Do("jump_event", Settings?.zuvPos, true);

    public void playZuvJumpVert(Dispatcher? sender = null)
    {
        if (!ShouldNotAnimateZuv)
            Do("jumpvert_event", Settings?.zuvPosJumpVert, true);
    }

    public void playZuvJumpAcrossScreen(Dispatcher? sender = null)
    {
        if (!ShouldNotAnimateZuv)
            Do("jumpacross_event", Settings?.zuvPosJumpAcross, true);
    }

    public void playZuvRunAround(Dispatcher? sender = null)
    {
        // Leaving here also skips the reset below, so a run-around that was not played does not
        // free the next run.
        if (ShouldDisableZuvRunAroundAnim)
            return;
        Do("runaround_event", Settings?.zuvPosRunAround, false);
        alreadyRan = false;
    }

    public void playZuvCelebration(Dispatcher? sender = null) => Do("celebration_event", Settings?.zuvPos, true);

    protected override void OnCreated()
    {
        base.OnCreated();
        // The first instance keeps the place while it exists; a later one does not push it out.
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnFirstStep()
    {
        alreadyRan = false;
        // Idle both places the pet and changes its state. Otherwise it is only placed, and no
        // state is sent.
        if (Settings is { startInIdle: true })
            playZuvIdle();
        else
            MoveTo(Settings?.zuvPos);
    }

    protected override void OnDestroyed()
    {
        // A second instance that ends must not clear the entry of the first.
        if (Inst == this)
            Inst = null;
    }

    /// <summary>
    /// A missing place does not cancel the call: the pet barks and plays the state where it stands.
    /// </summary>
    private void Do(string state, Transform? place, bool barks)
    {
        MoveTo(place);
        if (barks)
            Jukebox.InstNoCreate?.PlaySFX(BarkSound);
        // It may do the same again.
        ZuvEventStates.ChangeStateTo("ready");
        ZuvEventStates.ChangeStateTo(state);
    }

    private void MoveTo(Transform? place)
    {
        // Only the position is taken; rotation and scale of the spot have no effect.
        if (place.Exists())
            zuvRoot.Position = place.Position;
    }
}

/// <summary>Where in a scenery the guide's pet shows itself.</summary>
public sealed class LorvaneZuvLevelSettings : Dispatcher
{
    /// <summary>
    /// Shared by ready, the right-to-left run, the plain jump and the celebration, and the starting
    /// spot unless startInIdle is set.
    /// </summary>
    public Transform? zuvPos;
    public Transform? zuvPosJumpAcross;
    public Transform? zuvPosRunAround;
    public Transform? zuvPosIdle;
    public Transform? zuvRunPos;
    public Transform? zuvPosJumpVert;
    /// <summary>
    /// Asked only by playZuvRun; playZuvRunReady and playZuvRunRtoL play regardless.
    /// </summary>
    public bool allowRun = true;
    public bool allowRunAround = true;
    public bool startInIdle;

    public static LorvaneZuvLevelSettings? Inst { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }
}
