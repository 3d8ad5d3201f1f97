using System.Collections;

public interface IInstrumentationServiceFPS
{
    void UpdateEveryNSeconds();

    /// <summary>Measures for a moment, if measuring is on, and then calls back.</summary>
    void Update(string reason, string source, string subSource, Action? uponCompletion);
}

/// <summary>Samples how many frames a second the game reaches. It is off until a script sets the switches, by their names.</summary>
public sealed class InstrumentationServiceFPS(IUpdateMgrService updateMgr, IInstrumentationAnalytics analytics, IEngineTimeWrapper time)
    : IInstrumentationServiceFPS
{
    public static bool enabled;
    public static bool pollingEnabled;
    public static bool onDemandEnabled;
    public static float pollingSampleSizeInSeconds = 30;
    public static float onDemandSampleSizeInSeconds = 1;

    private static bool IsOn => Locator.Inst.GetRequiredService<IInstrumentationService>().StartedAndFeatureOn() && enabled;

    public void UpdateEveryNSeconds()
    {
        if (IsOn && pollingEnabled)
            Calculate(pollingSampleSizeInSeconds, int.MaxValue, InstrumentationService.REASON_POLLING, "", "", null);
    }

    public void Update(string reason, string source, string subSource, Action? uponCompletion)
    {
        if (IsOn)
            Calculate(onDemandSampleSizeInSeconds, 1, reason, source, subSource, uponCompletion);
        else
            uponCompletion?.Invoke();
    }

    private void Calculate(float sampleInSeconds, int numberOfRuns, string reason, string source, string subSource, Action? uponCompletion) =>
        updateMgr.StartCoroutine(DoCalculate(sampleInSeconds, numberOfRuns,
            (fromMedian, mean) => Instrumentation.Guard("SendAnalytic", () => analytics.SendFPSAnalytic(reason, source, subSource, fromMedian, mean)),
            uponCompletion));

    private IEnumerator DoCalculate(float sampleInSeconds, int numberOfRuns, Action<float, float> uponRunResult, Action? uponCompletion)
    {
        for (var run = 0; run < numberOfRuns; run++)
        {
            var firstFrame = time.FrameCount();
            var frameTimes = new FastList<float>(64);
            var elapsed = 0f;
            while (elapsed <= sampleInSeconds)
            {
                yield return null;
                var frameTime = time.DeltaTime_FromRealTime();
                frameTimes.Add(frameTime);
                elapsed += frameTime;
            }
            uponRunResult(1 / Median.Calculate(frameTimes, out _), (time.FrameCount() - firstFrame) / elapsed);
        }
        uponCompletion?.Invoke();
    }
}
