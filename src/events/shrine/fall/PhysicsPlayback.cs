/*
 * Replays a recorded fall by moving the Transform from keyframe to keyframe. PlayTrack starts
 * DoPlay, which advances playbackTime each frame, places the medallion through SetState and raises
 * the two events. The clock is the one the obstacles use, wrapped to their round, so choosing the
 * track whose first keyframe is nearest in time makes the obstacles stand where the fall expects
 * them.
 */
using System.Collections;
using static PhysicsRecordingData;

/// <summary>Moves the medallion along a fall that was worked out ahead.</summary>
public class PhysicsPlayback : Component
{
    public PhysicsRecordingData? data;
    public int playOnStart = -1;

    private float playbackTime;
    private float playbackEndTime;

    public event Action<int>? onPlaybackKeyframe;

    public event Action<float>? onResultKnown;

    public float lastZAngle { get; set; }

    /// <summary>
    /// False before the first fall, as both times are 0, and false again once DoPlay sets them
    /// equal at its end.
    /// </summary>
    public bool IsPlaying => playbackTime < playbackEndTime;

    public float synchedTime => MathUtil.Wrap0N(SynchronizedMover.defaultTimeSource?.time ?? (float)Clock.Time, Cycle);

    /// <summary>Turns the medallion while it lies still.</summary>
    public Vector3 extraRotation
    {
        get => Vector3.zero;
        set
        {
            if (!IsPlaying)
                Transform.Rotation = Quaternion.Euler(0, 0, lastZAngle) * Quaternion.Euler(Wrap(value.x), Wrap(value.y), Wrap(value.z));
        }
    }

    private float Cycle => data.Exists() ? data.startCycleTime : float.MaxValue;

    public bool PlayTrack(int trackIndex)
    {
        if (trackIndex < 0 || !data.Exists())
            return false;
        UpdateMgr.Inst.StartSequence(GameObject, DoPlay(data.tracks[trackIndex]));
        return true;
    }

    /// <summary>
    /// With no fitting track the index is -1, which PlayTrack refuses, so the result is null.
    /// </summary>
    public Track? PlayTrackStartingNearCurrentTime(Func<Track, bool>? validator) =>
        GetIndexOfTrackStartingNearTime(validator, synchedTime) is var index && PlayTrack(index) ? data!.tracks[index] : null;

    /// <summary>-1 if none will do.</summary>
    public int GetIndexOfTrackStartingNearTime(Func<Track, bool>? validator, float baseTime) => !data.Exists() ? -1
        : Enumerable.Range(0, data.tracks.Length).Where(index => validator?.Invoke(data.tracks[index]) ?? true)
            .OrderBy(index => MathUtil.DistWrapped0N(data.tracks[index].keyframes[0].time, baseTime, Cycle)).DefaultIfEmpty(-1).First();

    public void SetState(Keyframe a, Keyframe b, float time)
    {
        // Equal times leave no span to divide by, hence 0.5. For a at 2, b at 4 and time 3, f is
        // 0.5 and a quarter of a's arc is added to the midpoint.
        var place = Keyframe.GetInterpolated(a, b, a.time == b.time ? 0.5f : MathUtil.InverseLerpClamped(a.time, b.time, time));
        Transform.LocalPosition = new Vector3(place.x, place.y, Transform.LocalPosition.z);
        Transform.Rotation = Quaternion.Euler(0, 0, lastZAngle = place.z);
    }

    protected override void OnFirstStep()
    {
        // Without data the comparison with null is false. The default -1 passes it but is refused
        // by PlayTrack.
        if (playOnStart < data.OrNull()?.tracks.Length)
            PlayTrack(playOnStart);
    }

    private static float Wrap(float degrees) => MathUtil.Wrap0N(degrees, 360);

    private IEnumerator DoPlay(Track track)
    {
        var (isPending, hasWaited) = (true, false);
        var keys = track.keyframes;
        if (keys.Count > 0)
        {
            // At the seam of the round, the clock may be on the other side than the fall's beginning.
            var late = synchedTime - keys[0].time;
            // With a round of 10, a first keyframe at 9.8 and a clock at 0.1, late is -9.7, so
            // playback starts at 10.1, just after the keyframe and not far before it.
            playbackTime = synchedTime - (late > Cycle / 2 ? Cycle : late < -Cycle / 2 ? -Cycle : 0);
            playbackEndTime = keys[^1].time;
            // The fall begins from wherever the medallion is now, so it glides to the first
            // keyframe. This start counts as keyframe -1 in the event.
            var from = new Keyframe { time = playbackTime, pos = Transform.LocalPosition with { z = Transform.LocalEulerAngles.z } };
            for (var i = -1; i < keys.Count - 1 && Enabled; i++)
            {
                onPlaybackKeyframe?.Invoke(i);
                var to = keys[i + 1];
                while (playbackTime <= to.time && Enabled)
                {
                    SetState(from, to, playbackTime);
                    playbackTime += Clock.Delta;
                    // The result waits until the sequence has yielded once, so a caller that
                    // subscribes right after PlayTrack still hears it.
                    if (isPending && playbackTime >= track.resultKnownTime && hasWaited)
                    {
                        isPending = false;
                        onResultKnown?.Invoke(track.resultKnownTime);
                    }
                    hasWaited = true;
                    yield return null;
                }
                from = to;
            }
            if (Enabled)
                SetState(keys[^1], keys[^1], 0);
        }
        if (!hasWaited)
            yield return null;
        if (Enabled)
            onPlaybackKeyframe?.Invoke(keys.Count - 1);
        // Reached with the result still pending if the track is empty, its result time lies past
        // the last step, or the component was disabled on the way.
        if (isPending)
            onResultKnown?.Invoke(track.resultKnownTime);
        playbackTime = playbackEndTime;
    }
}
