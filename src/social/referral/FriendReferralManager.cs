/// <summary>What the player's newcomers have brought, as the server last told it.</summary>
public interface IFriendReferralManager
{
    bool IsFeaturedEnabled();

    /// <summary>
    /// Asks the server afresh and leaves the cache alone. A failed request gives 0; with the
    /// feature off the callback never comes.
    /// </summary>
    void GetFriendReferralRewardsReadyToClaimCount(Action<int> callback);

    void SetFtueViewed();

    void GetIsFtueViewed(Action<bool> callback);

    /// <summary>
    /// Null until the first successful UpdateSelfData.
    /// </summary>
    FriendReferralSelfData? GetCachedSelfData();

    /// <summary>The callback comes only with new data.</summary>
    void UpdateSelfData(Action? callback);

    void StartupStep_UpdateSelfData();

    void OnDeepLink_UpdateSelfData_And_SetReferral(string targetTuid, Action? onSuccess);

    void ReduceGiftsUnclaimed(int giftsClaimed, string requestId, Action? successCallback, Action? failedCallback);
}

public sealed class FriendReferralManager(IFriendReferralConfigWrapper config, IFriendReferralNetworkService network, IFriendReferralAnalytics analytics) : IFriendReferralManager
{
    /// <summary>
    /// Only UpdateSelfData writes it, and only with real data, so after a failed request the last
    /// good answer stays.
    /// </summary>
    private FriendReferralSelfData? cachedSelfData;

    public bool IsFeaturedEnabled() => config.IsFeatureFlagEnabled();

    public void GetFriendReferralRewardsReadyToClaimCount(Action<int> callback)
    {
        if (IsFeaturedEnabled())
            network.GetSelfData((data, _) => callback(data?.giftsUnclaimed ?? 0));
    }

    public void SetFtueViewed()
    {
        if (IsFeaturedEnabled())
            network.SetFTUEViewed(true, static (_, _) => { });
    }

    /// <summary>Without an answer nobody is taught twice.</summary>
    public void GetIsFtueViewed(Action<bool> callback)
    {
        if (IsFeaturedEnabled())
            network.GetSelfData((data, _) => callback(data?.ftueViewed ?? true));
    }

    public FriendReferralSelfData? GetCachedSelfData() => cachedSelfData;

    public void UpdateSelfData(Action? callback) => network.GetSelfData((data, success) =>
    {
        if (!success || data == null)
            return;
        cachedSelfData = data;
        callback?.Invoke();
    });

    public void StartupStep_UpdateSelfData() => UpdateSelfData(TellPending);

    /// <summary>
    /// Three requests in a row: a refresh, the referral, and another refresh once the referral is
    /// accepted. If the first brings no data, the referral isn't sent.
    /// </summary>
    public void OnDeepLink_UpdateSelfData_And_SetReferral(string targetTuid, Action? onSuccess) => UpdateSelfData(() =>
    {
        TellPending();
        network.SetReferralStatus(targetTuid, (reply, _) =>
        {
            // A missing reply or a missing error counts as a refusal, just as an error text does,
            // and onSuccess is then not called.
            if (reply?.error != "")
            {
                HOKU.Error($"Referral status: Error: {reply?.error}", HOKU.Topic.FRIEND_REFERRAL);
                return;
            }
            UpdateSelfData(null);
            onSuccess?.Invoke();
        });
    });

    public void ReduceGiftsUnclaimed(int giftsClaimed, string requestId, Action? successCallback, Action? failedCallback)
    {
        // Remembered before the request, to be compared if the answer is lost. With 5 referred and
        // 2 unclaimed it is 3; if the server then says 5 and 1, that makes 4, so the gift was
        // taken.
        var before = Taken(cachedSelfData);
        network.ReduceGiftsUnclaimed(giftsClaimed, requestId, (reply, success) =>
        {
            if (success)
                Finish(string.IsNullOrEmpty(reply?.error));
            else
                // The gift may be gone all the same, if only the answer was lost.
                network.GetSelfData((data, _) => Finish(data != null && Taken(data) > before));
        });

        void Finish(bool isTaken) => (isTaken ? successCallback : failedCallback)?.Invoke();
    }

    /// <summary>
    /// No data counts as the highest number, so without a known state before the request a lost
    /// answer ends in failedCallback.
    /// </summary>
    private static int Taken(FriendReferralSelfData? data) => data == null ? int.MaxValue : data.totalReferred - data.giftsUnclaimed;

    /// <summary>
    /// Runs only inside callbacks of UpdateSelfData, where the cache is filled.
    /// </summary>
    private void TellPending() => analytics.SendUserHasPendingRewards(cachedSelfData!.giftsUnclaimed);
}
