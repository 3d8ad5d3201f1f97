public static class ZOZAnswers
{
    /// <summary>Without a network there is no request, and the handler hears so at once.</summary>
    public static bool TellIfOffline<T>(this IIntegratedNetwork network, Action<T?, ZOZNetworkError?>? handler) where T : ZOZMetaDataModel
    {
        if (network.NetworkStatusDetector.CurrentStatus != NetworkStatus.Offline)
            return false;
        network.NetworkStatusDetector.LookNow();
        handler?.Invoke(null, new ZOZNetworkError(ZOZNetworkError.NO_INTERNET, ""));
        return true;
    }

    /// <summary>Sends a request if there is a network. The handler hears how it went in any case.</summary>
    public static void Ask<T>(this IIntegratedNetwork network, IEndpointExecutor<T> request, Action<T?, ZOZNetworkError?>? handler) where T : ZOZMetaDataModel
    {
        if (!network.TellIfOffline(handler))
            request.Call(answer => answer.Tell(handler));
    }

    /// <summary>The handler hears of the reply or of the error, never of both.</summary>
    /// <param name="report">How a failure on the way is logged, unless in the usual manner.</param>
    public static void Tell<T>(this IEndpointResponse<T> answer, Action<T?, ZOZNetworkError?>? handler, Action<ZOZNetworkError>? report = null)
        where T : ZOZMetaDataModel
    {
        if (answer.Success)
        {
            var refusal = ZOZNetworkError.TryCreateFromMetaInfo(answer.response);
            handler?.Invoke(refusal == null ? answer.response : null, refusal);
            return;
        }
        var error = new ZOZNetworkError(answer.Exception?.Message, answer.ResponseString);
        (report ?? (static error => error.Report()))(error);
        handler?.Invoke(null, error);
    }

    /// <summary>Sends a request whose handler hears exactly once, also when the answer can't be read or the handler itself fails.</summary>
    public static void CallOnce<T>(this IEndpointExecutor<T> request, Action<T?, ZOZNetworkError?>? handler, RetryPolicy policy, HOKU.Topic topic,
        Action<ZOZNetworkError>? report = null) where T : ZOZMetaDataModel
    {
        var hasAnswered = false;
        request.Call(response =>
        {
            try
            {
                response.Tell<T>(Answer, report);
            }
            catch (Exception exception)
            {
                HOKU.Error($"Exception calling {typeof(T).Name}", topic, exception);
                Answer(null, new ZOZNetworkError(exception.Message, ""));
            }
        }, policy);

        void Answer(T? reply, ZOZNetworkError? error)
        {
            if (hasAnswered)
                return;
            hasAnswered = true;
            handler?.Invoke(reply, error);
        }
    }
}
