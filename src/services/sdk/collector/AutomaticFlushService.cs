using System.Collections;

namespace Brontal.Analytics;

/// <summary>Sends what waits from time to time.</summary>
public sealed class AutomaticFlushService(IEngineFacade engineFacade, BatchBuilderService builder, AnalyticsRemoteConfig config)
{
    private readonly int flushTime = config.FlushTime;
    private Routine? routine;

    public void Start() => routine ??= engineFacade.StartRoutine(Run());

    public void Stop()
    {
        engineFacade.StopRoutine(routine);
        routine = null;
    }

    private IEnumerator Run()
    {
        while (true)
        {
            yield return new WaitForSeconds(flushTime);
            builder.Flush();
        }
    }
}
