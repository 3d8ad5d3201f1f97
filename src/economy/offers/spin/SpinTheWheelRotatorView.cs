/*
 * Plans a whole spin in advance and then plays it in steps, partly driven by the wheel's
 * animation. Spin draws the curves and works out the angles of all five turns, then plays the
 * first animation state, which calls back to start the wind-up. Each turn runs as a sequence that
 * sets the angle frame by frame, raises its event, waits and starts what follows. The blurred turn
 * has no follower: the animation itself starts the slowing down, and later the centering. A shared
 * step counter lets a newer turn end an older one. InitWheelSlices must come before Spin, which
 * needs the slice width and the blur's length.
 */
using System.Collections;

public interface ISpinTheWheelRotatorView
{
    /// <summary>Which slice is below the pointer now.</summary>
    event Action<int>? OnEnteredSlice;

    event Action? OnWindUpFinished;

    event Action? OnAccelerateToSpinFinished;

    event Action? OnBlurredSpinFinished;

    event Action? OnStoppedOnChosenSlice;

    event Action? OnSnappedToCenter;

    event Action? OnFinished;

    int WheelSlicesCount { get; }

    void InitWheelSlices(IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings);

    void Spin(int chosenSliceIndex);
}

/// <summary>
/// Turns the wheel to the slice that was drawn: it winds up, speeds up, is too fast to be seen, slows down and glides to the slice's middle.
/// Some of the steps are called by the wheel's animation, which must have them all.
/// </summary>
public class SpinTheWheelRotatorView : Component, ISpinTheWheelRotatorView
{
    public SpinTheWheelView? WheelView;
    public Animator? WheelSpinAnimator;

    /// <summary>Played when a spin has ended.</summary>
    public string InitialWheelStateName = "";

    /// <summary>Played when a spin begins. It calls <see cref="StartWindUpAnimCurve"/>.</summary>
    public string PreWindUpStateName = "";

    /// <summary>One is drawn for each spin; without any, the wheel doesn't wind up.</summary>
    public Engine.Curve[] WindUpAnimCurves = [Engine.Curve.EaseInOut(0, 0, 0.4f, 1)];
    /// <summary>
    /// Winding up adds these degrees, while speeding up subtracts its own, so the wheel first
    /// swings back against its spin.
    /// </summary>
    public float MinDegreesForWindUp;
    public float MaxDegreesForWindUp;
    public float DelaySecondsAfterWindUp;

    /// <inheritdoc cref="WindUpAnimCurves"/>
    public Engine.Curve[] AccelerateToSpinAnimCurves = [new(new CurveKey(0, 0), new CurveKey(0.5f, 1, 6))];
    public float MinDegreesForAccelerateToSpin;
    public float MaxDegreesForAccelerateToSpin;
    public float DelaySecondsAfterAccelerateToSpin;

    /// <summary>Calls <see cref="StartSlowToStopAnimCurve"/> at its end.</summary>
    public string BlurredWheelSpinStateName = "";

    /// <summary>As long as it, the wheel is too fast to be seen.</summary>
    public string BlurredWheelSpinAnimationName = "";

    /// <summary>Degrees a second.</summary>
    public float SpinBonusUpdateSpeed;
    public Engine.Curve[] SlowToStopAnimCurves = [new(new CurveKey(0, 0, 0, 1), new CurveKey(3, 1))];
    /// <summary>
    /// How far before its final angle the wheel begins to slow down.
    /// </summary>
    public float MinDegreesForSlowToStop;
    public float MaxDegreesForSlowToStop;

    /// <summary>Played when the wheel has stopped. It calls <see cref="StartCenterOnChosenSlice"/>.</summary>
    public string HitChosenSliceStateName = "";
    public float DelaySecondsAfterSlowToStop;

    /// <inheritdoc cref="SpinBonusUpdateSpeed"/>
    public float CenterOnSliceSpeed;
    public float DelaySecondsAfterCenterOnSlice;

    private const float ResetDelay = 1.5f;

    /// <summary>
    /// Rises from 0 to 1 in one unit of time; a turn's TimeScale then sets how long it really
    /// takes.
    /// </summary>
    private readonly Engine.Curve normalizedLinearCurve = Engine.Curve.Linear(0, 0, 1, 1);
    private IUpdateMgrService? updateMgr;
    private float degreesPerSlice;
    private float spinBlurredWheelAnimLength;
    private int curSliceIndex;

    /// <summary>The steps of the present spin.</summary>
    private Turn windUp;
    private Turn accelerateToSpin;
    private Turn spinBonusUpdate;
    private Turn slowToStop;
    private Turn centerOnSlice;

    /// <summary>Counts them: a new one ends the one before.</summary>
    private int step;

    public event Action<int>? OnEnteredSlice;

    public event Action? OnWindUpFinished;

    public event Action? OnAccelerateToSpinFinished;

    public event Action? OnBlurredSpinFinished;

    public event Action? OnStoppedOnChosenSlice;

    public event Action? OnSnappedToCenter;

    public event Action? OnFinished;

    public int WheelSlicesCount => WheelView!.WheelSlicesCount;

    public void InitWheelSlices(IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings)
    {
        WheelView!.InitWheelSlices(rewardItems, sliceHighlightSettings);
        // With 8 slices this is 45 degrees, and slice 2 has its middle at 90.
        degreesPerSlice = 360f / WheelSlicesCount;
        if (WheelSpinAnimator!.LengthOf(BlurredWheelSpinAnimationName) is > 0 and var length)
            spinBlurredWheelAnimLength = length;
    }

    public void Spin(int chosenSliceIndex)
    {
        // No slice has this index, so the first angle set is reported as an entered slice, even if
        // the wheel hasn't left it since the last spin.
        curSliceIndex = -1;
        var (windUpCurve, accelerateCurve, slowCurve) = (Draw(WindUpAnimCurves), Draw(AccelerateToSpinAnimCurves), Draw(SlowToStopAnimCurves));
        var start = WheelView!.CurrentRotationZ;
        // Without a curve the turn ends where it starts, so the next one still joins on. From 0, a
        // wind-up of 20 ends at 20, and speeding up by 380 then ends at -360.
        windUp = new Turn(windUpCurve, start, start + (windUpCurve == null ? 0 : Chance.Range(MinDegreesForWindUp, MaxDegreesForWindUp)));
        accelerateToSpin = new Turn(accelerateCurve, windUp.To,
            windUp.To - (accelerateCurve == null ? 0 : Chance.Range(MinDegreesForAccelerateToSpin, MaxDegreesForAccelerateToSpin)));
        // At 720 degrees a second and a length of 0.5 seconds, this turns 360 degrees with a
        // TimeScale of 2, which makes the linear curve last half a second.
        spinBonusUpdate = new Turn(normalizedLinearCurve, accelerateToSpin.To, accelerateToSpin.To - SpinBonusUpdateSpeed * spinBlurredWheelAnimLength,
            1 / spinBlurredWheelAnimLength);
        // The stop is drawn inside the slice, clear of its edges. With 45 degrees a slice and a
        // buffer of 5 the reach is 17.5, so slice 2 stops between 72.5 and 107.5.
        var (center, reach) = (degreesPerSlice * chosenSliceIndex, degreesPerSlice / 2 - WheelView.EdgeBufferDegrees);
        var end = Chance.Range(center - reach, center + reach);
        // Reckoned back from the stop, not on from where the blurred turn ended: an end of 80 and
        // a draw of 400 turn from 480 to 80. The angle may jump here, while the wheel is too fast
        // to be seen.
        slowToStop = new Turn(slowCurve, end + Chance.Range(MinDegreesForSlowToStop, MaxDegreesForSlowToStop), end);
        // Speed divided by distance: from 80 to 90 at 20 degrees a second the scale is 2, so it
        // takes half a second.
        centerOnSlice = new Turn(normalizedLinearCurve, end, center, CenterOnSliceSpeed / Math.Abs(center - end));
        WheelSpinAnimator!.Play(PreWindUpStateName);
    }

    /// <summary>Called by the animation.</summary>
    public void StartWindUpAnimCurve() =>
        Run(windUp, () => OnWindUpFinished?.Invoke(), DelaySecondsAfterWindUp, StartAccelerateToSpinAnimCurve);

    /// <inheritdoc cref="StartWindUpAnimCurve"/>
    public void StartSlowToStopAnimCurve() => Run(slowToStop, () => OnStoppedOnChosenSlice?.Invoke(), DelaySecondsAfterSlowToStop,
        () => WheelSpinAnimator!.Play(HitChosenSliceStateName));

    /// <inheritdoc cref="StartWindUpAnimCurve"/>
    public void StartCenterOnChosenSlice() => Run(centerOnSlice, () => OnSnappedToCenter?.Invoke(), DelaySecondsAfterCenterOnSlice, FinishSpin);

    protected override void OnCreated() => updateMgr = Locator.Inst.GetRequiredService<IUpdateMgrService>();

    private static Engine.Curve? Draw(Engine.Curve[] curves) => curves.Length == 0 ? null : curves[Chance.Range(0, curves.Length)];

    private void StartAccelerateToSpinAnimCurve() =>
        Run(accelerateToSpin, () => OnAccelerateToSpinFinished?.Invoke(), DelaySecondsAfterAccelerateToSpin, StartBlurredWheelSpin);

    private void StartBlurredWheelSpin()
    {
        WheelSpinAnimator!.Play(BlurredWheelSpinStateName);
        // Nothing follows by itself. If the animation starts the slowing down before this turn is
        // through, the turn is ended and OnBlurredSpinFinished isn't raised.
        Run(spinBonusUpdate, () => OnBlurredSpinFinished?.Invoke(), 0, null);
    }

    private void FinishSpin()
    {
        OnFinished?.Invoke();
        WheelSpinAnimator!.Play(InitialWheelStateName);
        updateMgr!.StartSequence(GameObject, DoReset());
    }

    private IEnumerator DoReset()
    {
        yield return ResetDelay;
        WheelView!.SetWheelRotationZ(0);
    }

    /// <summary>A step without a curve is left out.</summary>
    private void Run(Turn turn, Action onEnded, float delay, Action? next)
    {
        // Leaves out the event and the delay as well, so listeners can't count on hearing from
        // every step.
        if (turn.Curve == null)
            next?.Invoke();
        else
            updateMgr!.StartSequence(DoRun(turn, ++step, onEnded, delay, next));
    }

    private IEnumerator DoRun(Turn turn, int own, Action onEnded, float delay, Action? next)
    {
        // Runs from the curve's first key to its end, one angle a frame.
        for (var time = turn.Curve!.Keys[0].Time; time < turn.Curve.Duration; time += Clock.Delta * turn.TimeScale)
        {
            Apply(turn.At(time));
            yield return null;
            if (IsOver(own))
                yield break;
        }
        // The loop ends before the last value is shown, so the exact end is set here; the next
        // turn starts from it.
        Apply(turn.To);
        yield return null;
        if (IsOver(own))
            yield break;
        onEnded();
        yield return delay;
        // Asked again because a new step may have begun, or the wheel may have gone, during the
        // delay.
        if (!IsOver(own))
            next?.Invoke();
    }

    private bool IsOver(int own) => own != step || !this.Exists();

    private void Apply(float degrees)
    {
        WheelView!.SetWheelRotationZ(degrees);
        // Half a slice is added so that borders lie midway between middles. With 45 degrees, 20 is
        // still slice 0 and 22.5 is slice 1; 350 gives 8, which the remainder brings back to 0.
        var slice = (int)((WheelView.CurrentRotationZ + degreesPerSlice / 2) / degreesPerSlice) % WheelSlicesCount;
        // One report at most for each angle set, so slices passed within a single frame go
        // unreported.
        if (slice == curSliceIndex)
            return;
        curSliceIndex = slice;
        OnEnteredSlice?.Invoke(slice);
    }

    /// <summary>One step of a spin, in degrees.</summary>
    private readonly record struct Turn(Engine.Curve? Curve, float From, float To, float TimeScale = 1)
    {
        /// <summary>
        /// At a curve value of 0.25, a turn from 480 to 80 stands at 380. Clamping keeps a curve
        /// that overshoots from carrying the wheel past either end.
        /// </summary>
        public float At(float time) => From + (To - From) * Math.Clamp(Curve!.Evaluate(time), 0, 1);
    }
}
