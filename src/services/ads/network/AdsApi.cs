using Brontal.FrequencyCapping;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>For now every ad comes straight from our own network.</summary>
public sealed class AdsApi : IAdsApi
{
    private readonly MediatorEventsListener events = new();
    private readonly Films rewarded = new("Rewarded");
    private readonly Films interstitial = new("Interstitial");
    private bool isInitialized;

    public Action? OnInitializationFinished { get; set; }
    public Action<bool>? OnOfferWallInitialized { get; set; }
    public IBannerAds Banner => throw new NotSupportedException();
    public IFullScreenAds Interstitial => interstitial;
    public IRewardedAds Rewarded => rewarded;
    public IFullScreenAds OfferWall => throw new NotSupportedException();

    public void Init(bool isDebug = false)
    {
        events.InitializationSucceeded += () =>
        {
            isInitialized = true;
            OnInitializationFinished?.Invoke();
        };
        NativeCalls.Call("com.brontal.ads.networks.max.MaxMediator", "setMediatorEventsListener", events);
        NativeCalls.Call("com.mirandel.sdk.ads.max.MaxBridge", "initMax");
    }

    public bool IsInitialized() => isInitialized;
    public void GrantGdprConsent() { }
    public void RevokeGdprConsent() { }
    public bool IsAnyAdShowing() => IsFullScreenAdShowing();
    public bool IsFullScreenAdShowing() => rewarded.IsShowing() || interstitial.IsShowing();
    public void ClearListeners() { }
    public string GetAdUnitIdString(AdType type) => "";
    public void ShowMediationDebugger() { }

    private sealed class Films : IRewardedAds
    {
        private const string Bridge = "com.mirandel.sdk.ads.max.MaxBridge";
        private readonly string kind;
        private ImpressionData data = new();
        private bool isShowing;

        public Films(string kind)
        {
            this.kind = kind;
            var events = new AdEventsListener();
            events.Loaded += json =>
            {
                data = new ImpressionData { CreativeId = (string?)((IReadOnlyDictionary<string, object?>)JsonText.Parse(json)!)["creative_id"] ?? "", Network = "house" };
                OnLoaded?.Invoke();
                OnAvailable?.Invoke();
            };
            events.Shown += _ =>
            {
                OnShown?.Invoke();
                OnShownWithInfo?.Invoke(data);
            };
            events.UserRewarded += _ =>
            {
                OnReward?.Invoke("coins", 1);
                OnRewardGiven?.Invoke(null);
            };
            events.Dismissed += () =>
            {
                isShowing = false;
                OnFinished?.Invoke();
            };
            NativeCalls.Call("com.brontal.ads.networks.max.MaxMediator", $"set{kind}EventsListener", events);
        }

        public event Action? OnAvailable;
        public Action<string?, string?>? OnWillShow { get; set; }
        public Action? OnShown { get; set; }
        public Action<string>? OnShowFailed { get; set; }
        public Action? OnLoaded { get; set; }
        public Action<ImpressionData>? OnShownWithInfo { get; set; }
        public Action? OnFinished { get; set; }
        public Action<string, int>? OnReward { get; set; }
        public Action<Reward?>? OnRewardGiven { get; set; }
        public bool IsShowing() => isShowing;
        public bool IsAvailable(Placement? placement) => NativeCalls.Call<bool>(Bridge, $"is{kind}AvailableMax", "house");
        public bool IsEligible(Placement? placement) => true;
        public NextOpportunity GetNextOpportunity(Placement? placement) => default;
        public void SkipShowOpportunity(Placement placement, AdSkipGameReason reason, string reasonDetail = "") { }
        public void SkipLoadOpportunity(string reasonDetail = "") { }
        public void Load() => NativeCalls.Call(Bridge, $"load{kind}Max", "house");
        public IReadOnlyList<RewardOption> GetRewardOptions(Placement placement) => [];

        public void Show(Placement placement)
        {
            if (!IsAvailable(placement))
            {
                OnShowFailed?.Invoke("NO_AD_READY");
                return;
            }
            isShowing = true;
            OnWillShow?.Invoke(data.Network, data.CreativeId);
            NativeCalls.Call(Bridge, $"show{kind}Max", "house", placement.Primary, "");
        }
    }
}
