/*
 * Runs one endless routine that sends heartbeats, begun when the configuration is loaded and
 * stopped during a pause. On return, OnPauseChanged fills a gap up to the threshold with backdated
 * beats, then starts the routine anew.
 */
using System.Collections;
using Brontal.RemoteConfig;

namespace Brontal.Analytics;

/// <summary>Reports from time to time that the game still runs, and after a short pause what was missed.</summary>
public sealed class HearBeatServiceBehaviour : AbstractServiceBehaviour
{
    private readonly AnalyticsEventApi events;
    private readonly AnalyticsRemoteConfig config;
    private Routine? beating;
    private DateTime pausedAt = DateTime.UtcNow;

    public HearBeatServiceBehaviour(IEngineFacade engineFacade, AnalyticsEventApi events, AnalyticsRemoteConfig config, RemoteConfigProvider provider)
        : base(engineFacade)
    {
        (this.events, this.config) = (events, config);
        provider.OnRemoteConfigLoaded += Begin;
    }

    public override int Priority => 20002;

    public override void OnPauseChanged(bool paused)
    {
        if (!config.HeartbeatPulseEnabled)
            return;
        if (paused)
        {
            EngineFacade.StopRoutine(beating);
            // Begin starts a routine only while this is null, so without it no beat would follow
            // the pause.
            beating = null;
            pausedAt = DateTime.UtcNow;
            return;
        }
        var gap = (DateTime.UtcNow - pausedAt).TotalSeconds;
        if (gap <= config.HeartbeatBackfillThreshold)
            Backfill(pausedAt, (int)gap);
        Begin();
    }

    internal void Backfill(DateTime from, int seconds)
    {
        var interval = config.HeartbeatPulseInterval;
        // The first beat bears the time of the pause itself. With an interval of 60, a gap of 150
        // gives two beats, at 0 and 60 seconds after it.
        for (var missed = (int)(seconds / interval); missed > 0; missed--, from = from.AddSeconds((int)interval))
            events.TrackSystemEvent("sys.heartbeat", "backfill_generic", from.ToFileTimeUtc());
    }

    private void Begin()
    {
        // Both loading and resuming lead here; ??= prevents a second loop beside the first.
        if (config.HeartbeatPulseEnabled)
            beating ??= EngineFacade.StartRoutine(Beat());
    }

    private IEnumerator Beat()
    {
        var interval = config.HeartbeatPulseInterval;
        while (true)
        {
            events.TrackSystemEvent("sys.heartbeat", null, null);
            yield return new WaitForSeconds(interval);
        }
    }
}
