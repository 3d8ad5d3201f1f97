/*
 * Sends two requests about club activities and answers each through a handler that receives either
 * the found array or an error. Get first waits in a real-time sequence until the first sync is
 * complete, while AssignPlayerToActivity sends at once. Both end in Send, which adds the retry
 * policy and turns the answer into the handler's arguments.
 */
using System.Collections;

public interface IClubActivitiesNetworkService
{
    void Get(Action<ClubActivity[]?, ZOZNetworkError?>? handler);

    void AssignPlayerToActivity(string activityId, string playerMetricType, Action<ClubActivityMember[]?, ZOZNetworkError?>? handler);
}

/// <summary>Asks for the tasks that some of a club's members share, and takes part in one.</summary>
public sealed class ClubActivitiesNetworkService(IIntegratedNetwork network, IGAENetworkUtil startUp, IUpdateMgrService updateMgr) : IClubActivitiesNetworkService
{
    private static readonly float[] Timeouts = [5, 10, 15];

    public void Get(Action<ClubActivity[]?, ZOZNetworkError?>? handler) => updateMgr.StartSequence(DoGet(handler), SequenceType.RealTime);

    public void AssignPlayerToActivity(string activityId, string playerMetricType, Action<ClubActivityMember[]?, ZOZNetworkError?>? handler) =>
        Send(network.Api<lorvane.clubs.activitiesAssignPlayer>().Post(activityId, playerMetricType), handler);

    private IEnumerator DoGet(Action<ClubActivity[]?, ZOZNetworkError?>? handler)
    {
        // Checked before the first yield, so once the sync is complete the request goes out
        // without this loop costing a frame.
        while (!startUp.FirstSyncComplete)
            yield return null;
        Send(network.Api<lorvane.clubs.activities>().Get(), handler);
    }

    private static void Send<T>(IEndpointExecutor<T[]> request, Action<T[]?, ZOZNetworkError?>? handler) => request.Call(answer =>
    {
        try
        {
            // Success alone is not enough: a successful answer whose response is null falls
            // through to the error below.
            if (answer is { Success: true, response: { } found })
            {
                handler?.Invoke(found, null);
                return;
            }
        }
        catch (Exception exception)
        {
            HOKU.Error("ClubActivitiesNetworkService handler exception", HOKU.Topic.CLUBS, exception);
        }
        // The caller gets the same general error whatever went wrong, so it cannot learn the cause
        // from it.
        handler?.Invoke(null, new ZOZNetworkError("Network Error", ""));
    }, new RetryPolicy(Timeouts));
}
