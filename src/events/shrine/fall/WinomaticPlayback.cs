/// <summary>A peg with a head that lights up when the medallion touches it.</summary>
public sealed record BumperHead(Transform xfm, Image r);

/// <summary>Draws the prize of a drop, finds a fall that leads there, and adds what one hears and sees of the bounces.</summary>
public class WinomaticPlayback : Component
{
    private const float SlowdownRate = 0.9f;
    /// <summary>
    /// Compared with the squared length of the speed, so it stands for a speed of 0.001.
    /// </summary>
    private const float Standstill = 0.000001f;

    public PhysicsPlayback? ball;
    public bool playOnStart;

    /// <summary>From 0 on, the prize of every drop.</summary>
    public int rigged = -1;
    public Chance[] chances = [];
    public float spinSpeed = 202.5f;

    /// <summary>How a bumper looks until the next drop once it was hit.</summary>
    public Sprite? litBumper;

    /// <summary>Between the middles of medallion and bumper.</summary>
    public float lightBumperDistSq = 0.07f;

    /// <summary>
    /// The sprite each lit bumper had before. Being a key here also marks a bumper as lit, so its
    /// own sprite isn't overwritten by the lit one on a second touch.
    /// </summary>
    private readonly Dictionary<BumperHead, Sprite?> unlit = [];
    private float lastKeyframeTime;
    private int curResultIndex = -1;
    private Vector3 extraAngleSpeed;
    private bool slowingDown;

    public event Action<int, float>? onResultIndexHit;

    public List<BumperHead> bumperHeads { get; set; } = [];

    /// <summary>Draws by the chances. Null if nothing can be won.</summary>
    public PhysicsRecordingData.Track? Play()
    {
        if (rigged >= 0)
            return PlayPredetermined(rigged);
        return Draw(Engine.Chance.Value) is { } drawn ? PlayWithSelectedChance(drawn) : null;
    }

    /// <param name="roll">From 0 up to 1.</param>
    public Chance? Draw(float roll)
    {
        // The chances are weights and needn't add up to 1. With weights 1 and 3, a roll of 0.5
        // gives 2; taking off 1 leaves 1, taking off 3 leaves -2, so the second wins. A weight of
        // 0 can't bring the rest below zero and is never drawn.
        var left = roll * chances.Sum(static chance => chance.chance);
        foreach (var chance in chances)
            if ((left -= chance.chance) < 0)
                return chance;
        return null;
    }

    public PhysicsRecordingData.Track? PlayPredetermined(int rewardIndex)
    {
        // A rigged prize outranks the one asked for. If no chance has that index, the nearest is
        // taken: for 5 among 1 and 4, it is 4.
        var target = rigged >= 0 ? rigged : rewardIndex;
        return chances.MinBy(chance => Math.Abs(chance.rewardIndex - target)) is { } nearest ? PlayWithSelectedChance(nearest) : null;
    }

    public PhysicsRecordingData.Track? PlayWithSelectedChance(Chance chance)
    {
        if (!ball.Exists())
            return null;
        // Stop disables the ball, and DoPlay leaves its loops while it is disabled, so this must
        // come before the track starts.
        ball.Enabled = true;
        ResetExtraRotationSpeed();
        ResetPegColors();
        if (ball.PlayTrackStartingNearCurrentTime(track => track.resultIndex == chance.rewardIndex) is not { } found)
            return null;
        (curResultIndex, lastKeyframeTime) = (chance.rewardIndex, ball.synchedTime);
        // An earlier fall may not have reached its result yet; removing the handlers first keeps
        // them attached just once.
        StopListening();
        ball.onPlaybackKeyframe += OnKeyframe;
        ball.onResultKnown += OnResult;
        return found;
    }

    public void Stop()
    {
        if (!ball.Exists())
            return;
        ball.Enabled = false;
        ResetExtraRotationSpeed();
        ResetPegColors();
    }

    /// <summary>
    /// Values are looked up by rewardIndex, not by position in chances, and an index past the end
    /// gets 0. A sum of zero or less is ignored and the old weights stay.
    /// </summary>
    public void SetChances(float[] newChances)
    {
        if (newChances.Sum() <= 0)
            return;
        foreach (var chance in chances)
            chance.chance = newChances.ElementAtOrDefault(chance.rewardIndex);
    }

    public void ResetExtraRotationSpeed()
    {
        extraAngleSpeed = new Vector3(0, -spinSpeed, 0);
        slowingDown = false;
        ball.OrNull()?.lastZAngle = 0;
    }

    public void ResetPegColors()
    {
        foreach (var (bumper, sprite) in unlit)
            bumper.r.Sprite = sprite;
        unlit.Clear();
    }

    protected override void OnFirstStep()
    {
        ResetExtraRotationSpeed();
        if (playOnStart)
            Play();
    }

    protected override void OnStep()
    {
        // The spin keeps its pace until OnResult sets slowingDown, then eases out down to the
        // standstill limit.
        if (slowingDown && Vector3.Dot(extraAngleSpeed, extraAngleSpeed) > Standstill)
            extraAngleSpeed = Ease.Towards(extraAngleSpeed, Vector3.zero, SlowdownRate);
        ball.OrNull()?.extraRotation = extraAngleSpeed * Clock.Delta;
    }

    private void StopListening()
    {
        ball!.onPlaybackKeyframe -= OnKeyframe;
        ball.onResultKnown -= OnResult;
    }

    /// <summary>Keyframes that follow each other at once are no bounces: there, the medallion rolls.</summary>
    private void OnKeyframe(int index)
    {
        if (!ball.Exists() || !ball.data.Exists())
            return;
        var now = ball.synchedTime;
        // Index -1 is the start and 0 the first recorded point, so neither bounces. With a
        // simulation step of 0.02, keyframes must be more than 0.03 seconds apart to count.
        if (index > 0 && now > lastKeyframeTime + 1.5f * ball.data.simulationDeltaTime)
            Bounce();
        lastKeyframeTime = now;
    }

    private void Bounce()
    {
        Jukebox.InstNoCreate?.PlaySFX("sfx_tShrine_ball_bounce", 1.45f + 0.05f * Engine.Chance.Value);
        var slower = Engine.Chance.Value;
        // Squaring the roll favours fast spins: a roll of 0.5 still leaves 0.75 of spinSpeed. The
        // direction is drawn separately.
        extraAngleSpeed = new Vector3(0, spinSpeed * (1 - slower * slower) * (Engine.Chance.Range(0, 2) == 0 ? 1 : -1), 0);
        foreach (var bumper in bumperHeads)
            if (!unlit.ContainsKey(bumper) && IsTouched(bumper))
            {
                unlit[bumper] = bumper.r.Sprite;
                bumper.r.Sprite = litBumper;
            }
    }

    private bool IsTouched(BumperHead bumper)
    {
        // Both points are taken into this component's own space, so its scale on screen doesn't
        // change the limit. Depth is left out, and 0.07 squared means a distance of about 0.26.
        var way = Transform.InverseTransformPoint(bumper.xfm.Position) - Transform.InverseTransformPoint(ball!.Transform.Position);
        return way.x * way.x + way.y * way.y <= lightBumperDistSq;
    }

    private void OnResult(float time)
    {
        // Done before the event, so a listener that starts the next drop at once doesn't have its
        // new handlers removed or its fresh spin slowed.
        StopListening();
        slowingDown = true;
        onResultIndexHit?.Invoke(curResultIndex, time);
    }

    public class Chance
    {
        public float chance;
        public int rewardIndex;
    }
}
