namespace LorvaneGame.ROW;

public enum Result
{
    SUCCESS,
    FAILURE,
    CANCEL,
    INVALID_ACCESS_TOKEN,
}

/// <summary>Posts what a player outside the regions with laws of their own has agreed to.</summary>
[GameService(Absent = typeof(AbsentROWNetworkLayer))]
public interface IROWNetworkLayer
{
    void ProcessROWPostRequest(PendingROWConsent pendingConsent, Action<Result>? handler);
}

/// <summary>While nothing can be posted, a consent stays pending.</summary>
internal sealed class AbsentROWNetworkLayer : IROWNetworkLayer
{
    public void ProcessROWPostRequest(PendingROWConsent pendingConsent, Action<Result>? handler) => handler?.Invoke(Result.FAILURE);
}
