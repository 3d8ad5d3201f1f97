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

    private static IHardwareEventUtils HardwareEvents => Locator.Inst.GetRequiredService<IHardwareEventUtils>();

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
