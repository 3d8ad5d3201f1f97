/*
 * Posts CCPA consents by way of ConsentNetworkLayer, which waits for a post in progress, calls
 * Send, repeats it after a failed answer and turns the outcome into a Result for the handler.
 */
namespace LorvaneGame.CCPA;

/// <summary>
/// The first three must keep the order of Outcome, because results are cast by number: Failure is 1
/// and becomes FAILURE.
/// </summary>
public enum Result
{
    SUCCESS,
    FAILURE,
    CANCEL,
    INVALID_ACCESS_TOKEN,
}

public interface ICCPANetworkLayer
{
    void ProcessCCPAPostRequest(PendingCCPAConsent pendingConsent, Action<Result>? handler);
}

/// <summary>Posts what a player in the United States has agreed to, and after a failure at once again.</summary>
public sealed class CCPANetworkLayer : ConsentNetworkLayer<PendingCCPAConsent>, ICCPANetworkLayer
{
    /// <summary>
    /// Shared because the progress flag belongs to the instance; a second one would not wait for
    /// this one's posts.
    /// </summary>
    public static ICCPANetworkLayer CCPANetworkInstance { get; } = new CCPANetworkLayer();

    /// <summary>
    /// Counts the first post too: 5 means at most four repeats.
    /// </summary>
    protected override int Posts => SERVER_RETRIES;

    public void ProcessCCPAPostRequest(PendingCCPAConsent pendingConsent, Action<Result>? handler) =>
        Post(pendingConsent, outcome => handler?.Invoke((Result)outcome));

    protected override void Send(PendingCCPAConsent consent, Action<IEndpointResponse> answer) => Network.Api<lorvane.privacy.ccpa>()
        .Post(PlayerTuid, consent.AgeGatePrivacyPolicyTOS, consent.TermsAndPrivacyVersionAccepted, consent.IsCaResident, consent.SecondsToDecision,
            consent.Timestamp)
        .Call(answer, RetryPolicy.ZOZ_NOTIMEOUT);

    /// <summary>
    /// Runs for each failed answer, so five failures leave five log entries.
    /// </summary>
    protected override void LogFailure(IEndpointResponse response) =>
        HOKU.Error("CCPA Network response failed for POST request", HOKU.Topic.MISC, response.Exception?.Message ?? "");
}
