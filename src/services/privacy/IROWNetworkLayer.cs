namespace LorvaneGame.ROW;

public enum Result
{
    SUCCESS,
    FAILURE,
    CANCEL,
    INVALID_ACCESS_TOKEN,
}

/// <summary>Posts what a player outside the regions with laws of their own has agreed to.</summary>
public interface IROWNetworkLayer
{
    void ProcessROWPostRequest(PendingROWConsent pendingConsent, Action<Result>? handler);
}
