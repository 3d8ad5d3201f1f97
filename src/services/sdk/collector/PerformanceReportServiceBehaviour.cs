/*
 * Times the start and the installation on a clock from which pauses are subtracted, and sends the
 * durations as system events. A null start time means that a timer isn't running; calls out of
 * order log a warning and change nothing. The startup timer goes from StartStartupTimer through
 * any number of TrackStartupEvent calls to StopStartupTimer.
 */
namespace Brontal.Analytics;

/// <summary>Reports how long the start takes, phase by phase, and the first installation. Time that the program was minimised doesn't count.</summary>
public sealed class PerformanceReportServiceBehaviour(IEngineFacade engineFacade, AnalyticsEventApi events, IMirandelPlayerPrefs prefs)
    : AbstractServiceBehaviour(engineFacade)
{
    private const string InstallTimeKey = "ZB.Performance.InstallTime";

    private double pausedFor;
    private double pausedAt;
    private double? phaseStart;
    private double? totalStart;
    private double? installStart;

    public override int Priority => 20003;

    /// <summary>
    /// Paused at 100 and resumed at 130, the clock reads 110 when RealTime is 140, so a phase begun
    /// at 90 has taken 20.
    /// </summary>
    private double Now => Clock.RealTime - pausedFor;

    public override void OnPauseChanged(bool paused)
    {
        if (paused)
            pausedAt = Clock.RealTime;
        else
            pausedFor += Clock.RealTime - pausedAt;
    }

    public void StartupComplete() => events.TrackSystemEvent("startup_complete", Clock.Frame, (float)Clock.RealTime);

    /// <summary>
    /// The stored key, not the field, remembers a finished installation across starts. It is
    /// written only on stopping, so an interrupted one can be timed again.
    /// </summary>
    public void StartInstallTimer(bool forceReset = false)
    {
        if (installStart != null)
            ZBLogger.LogWarning("The Install Timer is already running.  Please call StopInstallTimer() before calling StartInstallTimer().");
        else if (prefs.HasKey(InstallTimeKey) && !forceReset)
            ZBLogger.LogWarning(
                "The Install time has already been recorded.  Please run StartInstallTimer(true) if you need to record a new install time.");
        else
            installStart = Now;
    }

    public void StopInstallTimer()
    {
        if (installStart == null)
        {
            ZBLogger.LogWarning("The Install Timer is not running, please call StartInstallTimer() before calling StopInstallTimer().");
            return;
        }
        events.TrackSystemEvent("sys.install_time", (float)(Now - installStart));
        // Only the presence of the key is tested, not its value.
        prefs.SetInt(InstallTimeKey, 1);
        installStart = null;
    }

    public void StartStartupTimer()
    {
        if (phaseStart != null)
        {
            ZBLogger.LogWarning("The Startup Timer is already running.  Please call StopStartupTimer() before calling StartStartupTimer().");
            return;
        }
        // Both are set and cleared together, so the test of phaseStart in IsStartupTimed also
        // covers totalStart.
        phaseStart = totalStart = Now;
        Report("START");
    }

    public void StopStartupTimer()
    {
        if (!IsStartupTimed(nameof(StopStartupTimer)))
            return;
        // Report reads both start times, so they are cleared after it.
        Report("END");
        phaseStart = totalStart = null;
    }

    /// <summary>Ends one phase and begins the next.</summary>
    public void TrackStartupEvent(string label)
    {
        if (!IsStartupTimed(nameof(TrackStartupEvent)))
            return;
        // Reported before the phase moves on. Started at 10, labels at 12 and 15 give phases of 2
        // and 3, and totals of 2 and 5.
        Report(label);
        phaseStart = Now;
    }

    private bool IsStartupTimed(string caller)
    {
        if (phaseStart == null)
            ZBLogger.LogWarning($"The Startup Timer is not running.  Please call StartStartupTimer() before calling {caller}().");
        return phaseStart != null;
    }

    private void Report(string phase) =>
        events.TrackSystemEvent("sys.startup_timing", phase, (float)(Now - phaseStart!), (float)(Now - totalStart!), installStart != null);
}
