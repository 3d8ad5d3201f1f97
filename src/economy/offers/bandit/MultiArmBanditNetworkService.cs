public interface IMultiArmBanditNetworkService
{
    void Get(Action<MultiArmBanditModel[]?, ZOZNetworkError> handler);

    void OfferImpression(MultiArmBanditModel bandit, Action? successCallback);

    void OfferAccepted(MultiArmBanditModel bandit, Action? successCallback);
}

/// <summary>Asks the backend which offers to show, and tells it what became of them.</summary>
public sealed class MultiArmBanditNetworkService(IIntegratedNetwork network) : IMultiArmBanditNetworkService
{
    private static readonly float[] Patience = [5, 10, 15];

    public void Get(Action<MultiArmBanditModel[]?, ZOZNetworkError> handler) => network.Api<lorvane.multiArmBandit.get>().Get().Call(reply =>
    {
        try
        {
            if (reply is { Success: true })
            {
                handler(reply.response, new ZOZNetworkError());
                return;
            }
        }
        catch (Exception exception)
        {
            HOKU.Error("MultiArmBanditNetworkService Get handler exception", HOKU.Topic.MULTI_ARM_BANDIT, exception);
        }
        handler(null, new ZOZNetworkError { message = "Network Error" });
    }, new RetryPolicy(Patience));

    public void OfferImpression(MultiArmBanditModel bandit, Action? successCallback) =>
        Tell(network.Api<lorvane.multiArmBandit.offerImpression>().Post(bandit), nameof(OfferImpression), successCallback);

    public void OfferAccepted(MultiArmBanditModel bandit, Action? successCallback) =>
        Tell(network.Api<lorvane.multiArmBandit.offerAccepted>().Post(bandit), nameof(OfferAccepted), successCallback);

    private static void Tell(IEndpointExecutor request, string what, Action? successCallback) => request.Call(reply =>
    {
        if (reply is { Success: true })
            successCallback?.Invoke();
        else
            HOKU.Error($"MultiArmBanditNetworkService {what} handler exception", HOKU.Topic.MULTI_ARM_BANDIT);
    }, RetryPolicy.ZOZ_NOTIMEOUT);
}
