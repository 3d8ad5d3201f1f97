/*
 * Stands between the game and a FullScreenAdManager for interstitials, rewarded ads and the offer
 * wall alike; which kind an object serves is known only from its manager's Type. Calls from the
 * game go to the manager once the AdsApi says that the start has come far enough, and are dropped
 * with a warning before that. Results come back through the callbacks kept here.
 */
using Brontal.FrequencyCapping;

namespace Brontal.Ads;

/// <summary>The game's side of films and other ads that cover the screen. The work is the manager's, who calls back here.</summary>
internal sealed class FullScreenAds(AdsApi api) : IRewardedAds
{
    /// <summary>
    /// An event, unlike the properties below: other classes can add or remove listeners, but
    /// neither replace nor raise them.
    /// </summary>
    public event Action? OnAvailable;

    public Action<string?, string?>? OnWillShow { get; set; }

    public Action? OnShown { get; set; }

    public Action<string>? OnShowFailed { get; set; }

    public Action? OnLoaded { get; set; }

    public Action<ImpressionData>? OnShownWithInfo { get; set; }

    public Action? OnFinished { get; set; }

    public Action<string, int>? OnReward { get; set; }

    public Action<Reward?>? OnRewardGiven { get; set; }

    /// <summary>Made when the networks start.</summary>
    public FullScreenAdManager? Manager { get; set; }

    public bool IsShowing() => api.IsReady() && Manager!.ShowFunnel.IsInShowingProcess;

    public bool IsAvailable(Placement? placement) => api.IsReady() && Manager!.IsAvailable(placement);

    /// <summary>
    /// The type is read from the manager, so IsBuilt has to be asked first; before that the manager
    /// is null.
    /// </summary>
    public bool IsEligible(Placement? placement) => api.IsBuilt() && api.Eligibility!.FindRefusal(Manager!.Type, placement) == null;

    public NextOpportunity GetNextOpportunity(Placement? placement) =>
        api.IsBuilt() ? api.Eligibility!.GetNextOpportunity(Manager!.Type, placement) : default;

    public IReadOnlyList<RewardOption> GetRewardOptions(Placement placement) => api.IsBuilt() ? RewardsManager.GetRewardOptions(placement) : [];

    public void Load()
    {
        // The game's request passes true, the automatic first load after the start passes false.
        if (api.IsReady())
            Manager!.Load(true);
    }

    public void Show(Placement placement)
    {
        if (!api.IsReady())
            return;
        // The banner is told to go before the manager is asked to show.
        api.HideBanner(AdDismissedReason.OTHER_AD_TYPE_WILL_BE_DISPLAYED);
        Manager!.Show(placement);
    }

    public void SkipLoadOpportunity(string reasonDetail = "")
    {
        // The game gives only a detail here; the reason is fixed, unlike in SkipShowOpportunity.
        if (api.IsBuilt())
            Manager!.SkipLoadOpportunity(nameof(AdSkipGameReason.GAME_LOGIC_SKIP), reasonDetail);
    }

    public void SkipShowOpportunity(Placement placement, AdSkipGameReason reason, string reasonDetail = "")
    {
        if (api.IsBuilt())
            Manager!.SkipShowOpportunity(placement, reason.ToString(), reasonDetail);
    }

    /// <summary>
    /// Needed because C# lets only the declaring class raise an event.
    /// </summary>
    public void TellAvailable() => OnAvailable?.Invoke();

    public void ClearListeners()
    {
        (OnAvailable, OnWillShow, OnShown, OnShowFailed, OnLoaded) = (null, null, null, null, null);
        (OnShownWithInfo, OnFinished, OnReward, OnRewardGiven) = (null, null, null, null);
    }
}
