/*
 * Sends a player's GDPR answer to the backend. ProcessGDPRPostRequest gives the consent to the
 * inherited Post and turns the outcome that comes back into this namespace's Result; the Send
 * override shapes the request, and LogFailure words the error.
 */
namespace LorvaneGame.GDPR;

/// <summary>
/// Post's outcome is cast to this type by number, so the order here must match it: 0 is SUCCESS, 3
/// is INVALID_ACCESS_TOKEN.
/// </summary>
public enum Result
{
    SUCCESS,
    FAILURE,
    CANCEL,
    INVALID_ACCESS_TOKEN,
}

public interface IGDPRNetworkLayer
{
    void ProcessGDPRPostRequest(PendingGDPRConsent pendingConsent, Action<Result>? handler);
}

/// <summary>Posts what a European player has agreed to.</summary>
public sealed class GDPRNetworkLayer : ConsentNetworkLayer<PendingGDPRConsent>, IGDPRNetworkLayer
{
    /// <summary>
    /// Its length sets one entry per retry: with SERVER_RETRIES at 3 it would be [-1, -1, -1].
    /// </summary>
    private static readonly float[] Tries = [.. Enumerable.Repeat(-1f, SERVER_RETRIES)];

    public static IGDPRNetworkLayer GDPRNetworkInstance { get; } = new GDPRNetworkLayer();

    public void ProcessGDPRPostRequest(PendingGDPRConsent pendingConsent, Action<Result>? handler) =>
        Post(pendingConsent, outcome => handler?.Invoke((Result)outcome));

    protected override void Send(PendingGDPRConsent consent, Action<IEndpointResponse> answer) => Network.Api<lorvane.gdpr>()
        .Post(consent.AgeGate, consent.TermsAndPrivacyVersionAccepted, consent.GameConsent, consent.AdsConsent, consent.SecondsToDecision,
            consent.Timestamp, PlayerTuid)
        .Call(answer, new RetryPolicy(Tries));

    protected override void LogFailure(IEndpointResponse response) =>
        HOKU.Error("GDPR Network response failed for POST request", HOKU.Topic.GDPR);
}
