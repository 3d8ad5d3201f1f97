public interface ILorvaneWufooDataService
{
    /// <summary>The callback hears the number of the request once the backend has noted it, and nothing when it hasn't.</summary>
    void GetDeleteMyAccountID(Action<string> callback);
}

/// <summary>Asks the backend to delete the player's account.</summary>
public sealed class LorvaneWufooDataService(IIntegratedNetwork network) : ILorvaneWufooDataService
{
    public void GetDeleteMyAccountID(Action<string> callback) => network.Api<lorvane.player.deleteRequest>().Post().Call(reply =>
    {
        if (reply is { Success: true, response.requestId: { } id })
            callback(id);
    }, RetryPolicy.ZOZ_NOTIMEOUT);

    public class DeleteRequestReponse
    {
        public string? requestId;
    }
}
