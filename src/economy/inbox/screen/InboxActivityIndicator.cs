/*
 * Shows a waiting sign while some work lasts. InitializeClickActivity has to come before
 * StartAndStopActivityIndicator, whose loop ends at once if nothing is waiting;
 * MarkClickActivityFinished lets the loop end and take the sign away.
 */
using System.Collections;

/// <summary>The sign to wait, for work that no row has begun.</summary>
public class InboxActivityIndicator
{
    private const float timeout = 30;
    private const float waitTime = 2;

    private double _startTime;
    private bool _isWaiting;
    private GameObject? _activityIndicator;

    public void InitializeClickActivity() => (_startTime, _isWaiting) = (Clock.Time, true);

    public void MarkClickActivityFinished() => _isWaiting = false;

    public void StartAndStopActivityIndicator() => UpdateMgr.Inst.StartSequence(DoStartAndStopActivityIndicator());

    public void StartActivityIndicator()
    {
        _startTime = Clock.Time;
        _activityIndicator = EngineObject.Instantiate(Resources.Load<GameObject>("ActivityIndicator")!);
    }

    public void StopActivityIndicator()
    {
        if (_activityIndicator.Exists())
            EngineObject.Destroy(_activityIndicator);
        _activityIndicator = null;
    }

    private IEnumerator DoStartAndStopActivityIndicator()
    {
        while (_isWaiting && Clock.Time <= _startTime + timeout)
        {
            // StartActivityIndicator sets _startTime anew, so the timeout counts from the sign:
            // begun at 0, it appears just after 2 and goes just after 32 at the latest.
            if (Clock.Time > _startTime + waitTime && !_activityIndicator.Exists())
                StartActivityIndicator();
            yield return null;
        }
        StopActivityIndicator();
    }
}
