/*
 * Sends the answer of a player under no regional law to the backend. ProcessROWPostRequest goes
 * through the inherited Post, which gets the request from Send and the error text from LogFailure,
 * and casts the outcome to Result.
 */
namespace LorvaneGame.ROW;

/// <summary>
/// Cast from Post's outcome by number, so a member moved or put in between would change what
/// callers are told.
/// </summary>
public enum Result
{
    SUCCESS,
    FAILURE,
    CANCEL,
    INVALID_ACCESS_TOKEN,
}

public interface IROWNetworkLayer
{
    void ProcessROWPostRequest(PendingROWConsent pendingConsent, Action<Result>? handler);
}

/// <summary>Posts what a player outside the regions with laws of their own has agreed to.</summary>
public sealed class ROWNetworkLayer : ConsentNetworkLayer<PendingROWConsent>, IROWNetworkLayer
{
    public static IROWNetworkLayer ROWNetworkInstance { get; } = new ROWNetworkLayer();

    public void ProcessROWPostRequest(PendingROWConsent pendingConsent, Action<Result>? handler) =>
        Post(pendingConsent, outcome => handler?.Invoke((Result)outcome));

    /// <summary>
    /// Arguments go by position and in another order than for GDPR: here the game consent comes
    /// before the terms version, and PlayerTuid stands third, not last.
    /// </summary>
    protected override void Send(PendingROWConsent consent, Action<IEndpointResponse> answer) => Network.Api<lorvane.privacy.row>()
        .Post(consent.GameConsent, consent.TermsAndPrivacyVersionAccepted, PlayerTuid, consent.SecondsToDecision, consent.Timestamp)
        .Call(answer, new RetryPolicy(SERVER_RETRIES, 600, 2));

    protected override void LogFailure(IEndpointResponse response) =>
        HOKU.Error("ROW Network response failed for POST request", HOKU.Topic.STARTUP);
}
