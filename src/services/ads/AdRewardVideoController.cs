/// <summary>Offers videos that pay.</summary>
[NotBuilt]
public partial class AdRewardVideoController
{
    public static AdRewardVideoController Inst { get; } = new();

    public static bool awardPending { get; set; }

    public static bool CanClubPointsRewardVideoBeAwarded() => false;

    public static void RecordAdAwarded(string placement, bool adWasWatched)
    {
    }

    public void DetermineRandomPregameRewardVideoOffer()
    {
    }

    public void BrontalAdsShowRewardedOpportunityExpired(string placementName)
    {
    }

    public void ShowFreePlayRewardVideo(Action? finalCallback) => finalCallback?.Invoke();

    public void ShowClubPointsRewardVideo(Action? finalCallback) => finalCallback?.Invoke();
}
