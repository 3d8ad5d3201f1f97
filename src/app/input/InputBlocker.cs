public interface IInputBlocker
{
    void BlockInput();

    void AllowInput();
}

/// <summary>Lies over the whole screen and takes all touches. If nobody takes it away in time, it goes by itself.</summary>
public sealed class InputBlocker : Component, IInputBlocker
{
    public string FailsafeOffAnalyticsKey = "";

    /// <summary>In seconds; 0 for none.</summary>
    public float FailsafeOffTime;

    private float failsafeTimeRemaining;

    /// <summary>The one of the stage. It waits unseen.</summary>
    public static InputBlocker? Inst { get; private set; }

    private static IHardwareEventUtils HardwareEvents => Locator.Inst.GetRequiredService<IHardwareEventUtils>();

    /// <summary>Yielded by a routine that leads somewhere: until it ends, whatever its end, no tap leads elsewhere.</summary>
    public static RunAfterCurrentCoroutine Hold()
    {
        var blocker = Inst.OrNull();
        blocker?.BlockInput();
        return new RunAfterCurrentCoroutine(_ => blocker.OrNull()?.AllowInput());
    }

    public void BlockInput()
    {
        if (FailsafeOffTime > 0)
            failsafeTimeRemaining = FailsafeOffTime;
        GameObject.SetActive(true);
        HardwareEvents.PauseBackButton();
    }

    public void AllowInput()
    {
        GameObject.SetActive(false);
        HardwareEvents.ResumeBackButton();
    }

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
        GameObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    protected override void OnStep()
    {
        if (failsafeTimeRemaining <= 0)
            return;
        failsafeTimeRemaining -= Clock.Delta;
        if (failsafeTimeRemaining > 0)
            return;
        AllowInput();
        UIAnalyticHelper.SendLegacyUIEvent("input_blocker", "failsafe_off", FailsafeOffAnalyticsKey);
        HOKU.Warn($"input blocker failsafe remal triggering: {FailsafeOffAnalyticsKey}");
    }
}
