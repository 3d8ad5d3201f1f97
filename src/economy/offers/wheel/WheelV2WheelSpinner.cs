using System.Collections;

/// <summary>
/// Turns the wheel to the slice that was drawn. Its animation always ends at the same place; what the arrow hangs on is turned while it is too fast
/// to see, so that this place lies on the slice.
/// </summary>
public class WheelV2WheelSpinner : Component
{
    public const string SpinAnimationName = "spin";
    public const string SpinPaidAnimationName = "spin_premium";
    public const string SpinAnimationEndingParameter = "spin_ending";

    private const float ArrowSpeedUpDelay = 1.2f;
    private const float ArrowSlowingDownDelay = 2;
    private const float DelayBeforeClaimingRewards = 5;
    private const float RewardSliceAngleSize = 40;

    /// <summary>So the arrow never stops on an edge.</summary>
    private const float MostOffset = 19;
    private const float AwakeTime = 9.5f;
    private const int Ending = 3;

    /// <summary>Seconds after which a wheel counts as stopped, whatever its animation does.</summary>
    private const float Patience = 12;

    public Animator? wheelAnimator;
    public Transform? arrowParentT;
    public Transform? arrowT;
    public Transform? lightsParentT;
    [OptionalReference]
    public Transform? edgeGlowsParentT;
    public Transform? finalHighlightT;

    /// <summary>One for each slice.</summary>
    public Image[] edgesGlowsImages = [];
    public Image[] lightsImages = [];

    /// <summary>The edges of each slice, counted clockwise from the right with the top at 90.</summary>
    public Vector2[] rewardAngleRanges = [];

    private Action? _onSpinSequenceFinished;
    private Jukebox? _jukebox;
    private Vector2[] _rewardAngleRangesConvertedToEngine = [];
    private float _arrowOffset;
    private int _rewardId;
    private int _currentRangeId = -1;

    /// <summary>From the angles of the drawing to those of the engine, between 0 and 360.</summary>
    public static float ConvertToEngineAngle(float angle) => Wrap(angle - 450);

    /// <summary>A range whose first edge is the smaller one lies across 0.</summary>
    public static bool IsWithinRange(float angle, Vector2 range) =>
        range.x < range.y ? angle <= range.x || angle >= range.y : angle >= range.y && angle <= range.x;

    /// <param name="rewardId">The index of the slice.</param>
    /// <param name="onSpinSequenceFinished">Runs when the wheel has stopped and was cheered.</param>
    public void StartSpinning(int rewardId, Action? onSpinSequenceFinished)
    {
        (_rewardId, _onSpinSequenceFinished) = (rewardId, onSpinSequenceFinished);
        UpdateMgr.Inst.StartSequence(DoSpin());
    }

    protected override void OnFirstStep()
    {
        _rewardAngleRangesConvertedToEngine =
            Array.ConvertAll(rewardAngleRanges, static range => new Vector2(ConvertToEngineAngle(range.x), ConvertToEngineAngle(range.y)));
        _jukebox = Jukebox.InstNoCreate;
    }

    private static float Wrap(float angle) => Math.Clamp(angle - MathF.Floor(angle / 360) * 360, 0, 360);

    private static void Turn(Transform? what, float angle) => what.OrNull()?.LocalRotation = Quaternion.Euler(0, 0, angle);

    private IEnumerator DoSpin()
    {
        yield return Haste.UntilEnd();
        PlaySpinAnimation();
        yield return ArrowSpeedUpDelay;
        Aim();
        yield return ArrowSlowingDownDelay;
        var (state, end) = (wheelAnimator.OrNull()?.StateOn().Hash, Clock.Time + Patience);
        do
        {
            CheckRotationRange();
            yield return null;
        }
        while (wheelAnimator.Exists() && wheelAnimator.StateOn().Hash == state && Clock.Time < end);
        foreach (var glow in edgesGlowsImages)
            glow.OrNull()?.GameObject.SetActive(false);
        foreach (var light in lightsImages)
            light.OrNull()?.GameObject.SetActive(true);
        yield return DelayBeforeClaimingRewards;
        _onSpinSequenceFinished?.Invoke();
    }

    private void PlaySpinAnimation()
    {
        var isPaid = Locator.Inst.GetService<IWheelV2SyncDataService>()?.GetWheelV2ProgressionState() > WheelV2ProgressionState.FreeRewardsAvailable;
        wheelAnimator?.SetInt(SpinAnimationEndingParameter, Ending);
        wheelAnimator?.Play(isPaid ? SpinPaidAnimationName : SpinAnimationName);
        BatteryOptimizer.WakeUp(AwakeTime);
    }

    private void Aim()
    {
        _arrowOffset = Chance.Range(0, MostOffset) * (Chance.Value > 0.5f ? 1 : -1);
        var target = ConvertToEngineAngle(90 - RewardSliceAngleSize * _rewardId);
        Turn(arrowParentT, target + _arrowOffset);
        foreach (var ring in new[] { lightsParentT, edgeGlowsParentT, finalHighlightT })
            Turn(ring, target);
    }

    private void CheckRotationRange()
    {
        if (!arrowT.Exists())
            return;
        var angle = Wrap(arrowT.LocalEulerAngles.z + _arrowOffset - RewardSliceAngleSize * _rewardId);
        var range = Array.FindIndex(_rewardAngleRangesConvertedToEngine, range => IsWithinRange(angle, range));
        if (range < 0 || range == _currentRangeId)
            return;
        _currentRangeId = range;
        OnRangeChanged(range);
    }

    private void OnRangeChanged(int range)
    {
        for (var glow = 0; glow < edgesGlowsImages.Length; glow++)
            edgesGlowsImages[glow].GameObject.SetActive(glow == range);
        var count = lightsImages.Length;
        for (var light = 0; light < count; light++)
            lightsImages[light].GameObject.SetActive(light == ((range - _rewardId) % count + count) % count);
        _jukebox?.PlaySFX("wheel_singletick");
    }
}
