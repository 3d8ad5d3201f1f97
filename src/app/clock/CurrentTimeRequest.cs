using System.Globalization;
using System.Net;

public sealed class CurrentTimeRequest(
    IIntegratedNetwork networkRequestService,
    ILorvaneAnalyticsV2Service analyticService,
    IFlowTrackerService flowTracker,
    IVexoApplicationConfigNetConfig vexoApplicationConfig) : ICurrentTimeRequest
{
    private const string Flow = "CurrentTime Sync";

    private static readonly Color FlowColor = new(0.5f, 0.5f, 2, 1);

    private double serverTime;
    private int retryCount;
    private bool aborted;
    private bool isDone;

    public event Action<ICurrentTimeRequest>? Completed;

    public Exception? Error { get; private set; }

    public bool HasError => Error != null;

    public double ServerTime =>
        !isDone ? throw new InvalidOperationException("Request has not completed")
        : Error != null ? throw Error
        : serverTime;

    public void Execute()
    {
        Error = null;
        flowTracker.LogBegin(Flow, FlowColor);
        try
        {
            networkRequestService.Api<currenttime>().Get(0).Call(HandleResponse);
        }
        catch (Exception exception)
        {
            Fail(exception, exception.GetType().Name);
            Complete();
        }
    }

    public void Abort() => aborted = true;

    private void HandleResponse(IEndpointResponse<string> response)
    {
        if (isDone)
            return;
        if (aborted)
            Fail(new OperationCanceledException("request aborted"));
        else if (response.Success)
            ReadTime(response);
        else if (Retries(response))
            return;
        Complete();
    }

    private void ReadTime(IEndpointResponse<string> response)
    {
        try
        {
            if (Signature.TryLegacyVerify<double>(out var time, out var reason, response.response ?? "", out _, "signature", "time"))
            {
                serverTime = time;
                flowTracker.LogSuccess(Flow);
            }
            else
            {
                Fail(new InvalidDataException(reason));
            }
        }
        catch (Exception unreadable)
        {
            Fail(unreadable);
        }
        SendRoundTripEvent("success", response, serverTime: serverTime.ToString(CultureInfo.InvariantCulture));
    }

    private bool Retries(IEndpointResponse<string> response)
    {
        Fail(response.Exception ?? new WebException($"The time service answered {(int)response.StatusCode}"));
        SendRoundTripEvent(response.StatusCode == HttpStatusCode.RequestTimeout ? "timeout" : "error", response, Error!.Message,
            DateTime.UtcNow.ToString(CultureInfo.InvariantCulture));
        if (vexoApplicationConfig.CurrentTimeMaxRetries is var most && most != -1 && retryCount >= most)
            return false;
        retryCount++;
        Execute();
        return true;
    }

    private void Fail(Exception exception, string? reason = null)
    {
        Error = exception;
        flowTracker.LogFail(Flow, reason ?? exception.Message);
    }

    private void SendRoundTripEvent(string result, IEndpointResponse response, string message = "", string deviceTime = "", string? serverTime = null)
    {
        analyticService.SendUIEvent("system", "rtt", result, message, deviceTime, (int)response.TotalRequestTimeMilliseconds, retryCount, serverTime);
        Log.Info($"Network Latency: {response.TotalRequestTimeMilliseconds}ms");
    }

    private void Complete()
    {
        if (isDone)
            return;
        isDone = true;
        Completed?.Invoke(this);
    }
}
