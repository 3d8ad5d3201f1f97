using System.Collections;

/// <summary>
/// Posts the consents of one law, one after the other. A post that never answers holds up the next one for a while only.
/// </summary>
public abstract class ConsentNetworkLayer<TConsent>
{
    protected const int SERVER_RETRIES = 5;

    private const float LongestWait = 10;
    private const float CheckInterval = 0.1f;

    private bool isInProgress;

    /// <summary>In the order of the results of each law.</summary>
    protected enum Outcome
    {
        Success,
        Failure,
        Cancel,
    }

    /// <summary>How often this layer posts by itself before it gives up, the tries of the network not counted.</summary>
    protected virtual int Posts => 1;

    protected static IIntegratedNetwork Network => Locator.Inst.GetRequiredService<IIntegratedNetwork>();

    protected static string PlayerTuid => PlayerData.GetPlayerData().userId ?? "";

    protected abstract void Send(TConsent consent, Action<IEndpointResponse> answer);

    protected abstract void LogFailure(IEndpointResponse response);

    protected void Post(TConsent consent, Action<Outcome> handler) => UpdateMgr.Inst.StartSequence(DoPost(consent, handler));

    private IEnumerator DoPost(TConsent consent, Action<Outcome> handler)
    {
        var unlessSent = new RunAfterCurrentCoroutine(failure => handler(failure == null ? Outcome.Cancel : Outcome.Failure));
        yield return unlessSent;
        for (var end = Clock.Time + LongestWait; isInProgress && Clock.Time <= end;)
            yield return CheckInterval;
        isInProgress = true;
        unlessSent.Cancel();
        Send(consent, 1, handler);
    }

    private void Send(TConsent consent, int post, Action<Outcome> handler)
    {
        try
        {
            Send(consent, Answer);
        }
        catch (Exception exception)
        {
            Log.Error($"{GetType().Name}:NetworkRequest_Post\n{exception.Message}\n{exception.StackTrace}");
            Finish(Outcome.Failure);
        }

        void Answer(IEndpointResponse response)
        {
            if (response.Success)
            {
                Finish(Outcome.Success);
                return;
            }
            LogFailure(response);
            if (post < Posts)
                Send(consent, post + 1, handler);
            else
                Finish(Outcome.Failure);
        }

        void Finish(Outcome outcome)
        {
            isInProgress = false;
            handler(outcome);
        }
    }
}
