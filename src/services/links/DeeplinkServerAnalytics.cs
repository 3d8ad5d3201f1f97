/// <summary>
/// Reports the steps of claiming a link's gift as legacy UI events under one shared action, so that
/// a claim can be followed by its campaign id. The claim request reports when it is sent, answered
/// or failed, and the claim process reports the syncs and the end. Each method gives only its
/// step's name and details; the private Send puts them in their places.
/// </summary>
public interface IDeeplinkServerAnalytics
{
    void SendCollectClickedEvent(string campaignId, string popupId);

    void SendNetworkRequestSentEvent(string campaignId);

    void SendNetworkRequestFailedEvent(string campaignId, string? error);

    void SendRequestCompleteEvent(string campaignId, string? result);

    void SendSyncCompleteEvent(string campaignId, string source, bool result);

    void SendProcessCompleteEvent(string campaignId);
}

public sealed class DeeplinkServerAnalytics : IDeeplinkServerAnalytics
{
    private const string ACTION = "deeplink_rewards_client";

    public void SendCollectClickedEvent(string campaignId, string popupId) => Send("collect_clicked", campaignId, popupId);

    public void SendNetworkRequestSentEvent(string campaignId) => Send("request_sent", campaignId);

    public void SendNetworkRequestFailedEvent(string campaignId, string? error) => Send("request_error", campaignId, error);

    public void SendRequestCompleteEvent(string campaignId, string? result) => Send("request_finished", campaignId, result);

    public void SendSyncCompleteEvent(string campaignId, string source, bool result) => Send("sync_complete", campaignId, source, $"{result}");

    public void SendProcessCompleteEvent(string campaignId) => Send("success_complete", campaignId);

    /// <summary>
    /// Synced coins go out as "sync_complete", the campaign id, "player" and "True".
    /// </summary>
    private static void Send(string what, string campaignId, string? detail = "", string? result = "") =>
        UIAnalyticHelper.SendLegacyUIEvent(ACTION, what, campaignId, detail, result);
}
