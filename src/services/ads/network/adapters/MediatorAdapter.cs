namespace Brontal.Ads;

/// <summary>
/// Speaks to the library of one ad network. Each request is a native call that answers at once whether it was taken; what becomes of it comes
/// through the listeners.
/// </summary>
internal abstract class MediatorAdapter
{
    private readonly Dictionary<AdType, AdEventsListener> listeners;

    protected MediatorAdapter(ProviderType provider, AdMediator mediator, params AdType[] types)
    {
        (Provider, Mediator, Demand) = (provider, mediator, new DemandConfig(provider));
        listeners = types.ToDictionary(static type => type, static _ => new AdEventsListener());
    }

    public ProviderType Provider { get; }

    public AdMediator Mediator { get; }

    /// <summary>As it was configured when the networks started.</summary>
    public DemandConfig Demand { get; }

    public MediatorEventsListener Events { get; } = new();

    /// <summary>Whether the network wants to know the player's consents before it starts, not after.</summary>
    public virtual bool AsksConsentFirst => false;

    /// <summary>Of an offer wall.</summary>
    public virtual string Tag => "";

    protected abstract string Bridge { get; }

    public AdEventsListener EventsOf(AdType type) => listeners[type];

    public void Init(UserInfo user, bool isDebug)
    {
        SetEventListeners();
        if (!InitNative(user, isDebug))
            Events.OnInitializationFailed();
    }

    public virtual void SetUserInfo(UserInfo user)
    {
    }

    public virtual void SetDataSharingConsentStatus(bool isGranted)
    {
    }

    public virtual void SetGdprConsent(bool isGranted)
    {
    }

    public virtual void SetIsAgeRestricted(bool isRestricted)
    {
    }

    public virtual string GetAdUnit(AdType type) => "";

    /// <param name="floorPrice">What a bid must reach, for a thousand impressions.</param>
    public virtual void Load(AdType type, double floorPrice = 0)
    {
    }

    public virtual void Show(AdType type, string placementName, Reward? reward)
    {
    }

    public virtual bool IsAvailable(AdType type) => false;

    public virtual void Dismiss(AdType type)
    {
    }

    public virtual void SetBannerLayout(int x, int y)
    {
    }

    public virtual void SetBannerPlacement(string placementName)
    {
    }

    public virtual void LoadBanner(bool showAutomatically)
    {
    }

    public virtual void ShowBanner()
    {
    }

    public virtual void HideBanner()
    {
    }

    public virtual void FadeBanner(bool isIn, float seconds)
    {
    }

    public abstract ImpressionData GetImpressionData(string json);

    protected abstract bool InitNative(UserInfo user, bool isDebug);

    protected abstract void SetEventListeners();

    /// <summary>As the names of native methods have it.</summary>
    protected static string NameOf(AdType type) => type switch
    {
        AdType.BANNER => "Banner",
        AdType.INTERSTITIAL => "Interstitial",
        AdType.REWARDED => "Rewarded",
        AdType.OFFERWALL => "OfferWall",
        _ => throw new ArgumentException($"There are no ads of type {type}"),
    };

    /// <summary>In the form that American networks expect: notice given, not opted out or opted out.</summary>
    protected static string PrivacyString(bool sharesData) => sharesData ? "1YN-" : "1YY-";

    protected void Call(string method, params object?[] arguments) => NativeCalls.Call(Bridge, method, arguments);

    protected T? Call<T>(string method, params object?[] arguments) => NativeCalls.Call<T>(Bridge, method, arguments);

    protected void Listen(string mediatorClass, bool toItsStart = true)
    {
        if (toItsStart)
            NativeCalls.Call(mediatorClass, "setMediatorEventsListener", Events);
        foreach (var (type, listener) in listeners)
            NativeCalls.Call(mediatorClass, $"set{NameOf(type)}EventsListener", listener);
    }

    /// <summary>A library that takes no request isn't there.</summary>
    protected void Request(AdType type, string library, string method, params object?[] arguments)
    {
        if (!Call<bool>(method, arguments))
            EventsOf(type).OnLoadFailed(NotPresent(library));
    }

    protected static string NotPresent(string library) =>
        $$"""{"reason":"MEDIATOR_NOT_INITIALIZED","reason_detail":"Brontal {{library}} SDK not present"}""";
}
