namespace Jorn.V1_1;

/// <summary>
/// Draws fewer frames the longer the player does nothing. Whatever moves on its own wakes it up. It outlives restarts of the game, and the
/// scheduler doesn't, so it watches by itself.
/// </summary>
public class BatteryOptimizer : Component
{
    public static BatteryOptimizer? Inst;

    private static bool mFeatureEnabled = true;

    /// <summary>From the most to the least active.</summary>
    public Level[] levels = [];

    /// <summary>A device that turns faster than this is in somebody's hands.</summary>
    public float tiltWakeDegreesPerSecond = 180;

    public int minFramesAfterBarrierToUnderclock = 100;

    private Level? curLevel;
    private double lastActiveTime;
    private Vector3 lastAcceleration;
    private double timeSinceLastAccelerationChange;

    public static bool FEATURE_ENABLED
    {
        get => mFeatureEnabled;
        set
        {
            if (mFeatureEnabled == value)
                return;
            mFeatureEnabled = value;
            if (!Inst.Exists())
                return;
            if (value)
                Inst.StartFeature();
            else
                Inst.ApplyLevelFor(0);
        }
    }

    /// <summary>Counts as activity of the player, now and for so many more seconds.</summary>
    public static void WakeUp(float extraAlertDuration = 0)
    {
        if (mFeatureEnabled && Inst.Exists())
            Inst.OnActiveNow(extraAlertDuration);
    }

    public static bool HasBeenIdleFor(float minSeconds, bool returnValueIfUnknown) =>
        mFeatureEnabled && Inst.Exists() ? minSeconds <= Clock.Time - Inst.lastActiveTime : returnValueIfUnknown;

    protected override void OnCreated()
    {
        if (Inst.Exists())
        {
            HOKU.Error("Too many BatteryOptimizer instances", HOKU.Topic.MISC);
            Destroy(this);
            return;
        }
        Inst = this;
        if (mFeatureEnabled)
            StartFeature();
    }

    protected override void OnStep()
    {
        if (!mFeatureEnabled || curLevel == null)
            return;
        if (Input.AnyHeld || TurningSpeed() > tiltWakeDegreesPerSecond)
        {
            OnActiveNow(0);
            return;
        }
        var idle = Clock.Time - lastActiveTime;
        if (idle > curLevel.maxIdleSeconds)
            ApplyLevelFor(idle);
    }

    protected override void OnDestroyed()
    {
        if (Inst != this)
            return;
        if (mFeatureEnabled)
            ApplyLevelFor(0);
        Inst = null;
    }

    private void StartFeature()
    {
        if (levels.Length == 0)
            return;
        curLevel = levels[0];
        OnActiveNow(0);
    }

    private void OnActiveNow(float extraAlertDuration)
    {
        lastActiveTime = Math.Max(lastActiveTime, Clock.Time + extraAlertDuration);
        ApplyLevelFor(0);
    }

    private void ApplyLevelFor(double idleSeconds)
    {
        var level = Array.Find(levels, level => level.maxIdleSeconds > idleSeconds);
        if (level == null || level == curLevel)
            return;
        curLevel = level;
        TryApply(level);
    }

    private void TryApply(Level level)
    {
        if (level.onlyIfUnplugged && Device.BatteryStatus != BatteryStatus.Discharging)
            return;
        (Clock.TargetFrameRate, Clock.FollowsDisplay) = (level.targetFrameRate, !mFeatureEnabled);
        AndroidSustainedPerformanceMode.Enabled = level.preferUnderclockCpu && (IsWellPastBarrier() || Lorvane.Inst.Exists() && Lorvane.Inst.isInGame);
    }

    private bool IsWellPastBarrier() =>
        Locator.Inst.GetService<IBarrierService>() is { } barrier && barrier.FramesAfterBarrier >= minFramesAfterBarrierToUnderclock;

    /// <summary>In degrees a second.</summary>
    private double TurningSpeed()
    {
        var acceleration = Input.Acceleration;
        if (acceleration == lastAcceleration)
            return 0;
        var speed = Vector3.Angle(lastAcceleration, acceleration) / (Clock.Time - timeSinceLastAccelerationChange);
        (lastAcceleration, timeSinceLastAccelerationChange) = (acceleration, Clock.Time);
        return speed;
    }

    [Serializable]
    public class Level
    {
        public int targetFrameRate = 60;

        /// <summary>The level holds until the player has done nothing for so long.</summary>
        public float maxIdleSeconds;

        /// <summary>Has the processor run slower, but evenly.</summary>
        public bool preferUnderclockCpu;

        public bool onlyIfUnplugged;
    }
}
