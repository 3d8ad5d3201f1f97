using Brontal.FrequencyCapping;

namespace Brontal.Ads;

/// <summary>
/// The only door of the game into the clips' side of the SDK. Before it is ready it does nothing and answers "no". All callbacks come on the
/// main thread.
/// </summary>
public interface IAdsApi
{
    Action? OnInitializationFinished { get; set; }

    /// <summary>With whether it succeeded.</summary>
    Action<bool>? OnOfferWallInitialized { get; set; }

    IBannerAds Banner { get; }

    IFullScreenAds Interstitial { get; }

    IRewardedAds Rewarded { get; }

    IFullScreenAds OfferWall { get; }

    void Init(bool isDebug = false);

    /// <summary>Whether every network has finished starting.</summary>
    bool IsInitialized();

    void GrantGdprConsent();

    void RevokeGdprConsent();

    bool IsAnyAdShowing();

    bool IsFullScreenAdShowing();

    /// <summary>Takes back every callback that was set.</summary>
    void ClearListeners();

    string GetAdUnitIdString(AdType type);

    void ShowMediationDebugger();
}

/// <summary>What all kinds of ads have in common. A callback takes the place of the one before it.</summary>
public interface IAds
{
    /// <summary>With the network and the clip's id.</summary>
    Action<string?, string?>? OnWillShow { get; set; }

    Action? OnShown { get; set; }

    Action<string>? OnShowFailed { get; set; }

    bool IsShowing();

    bool IsAvailable(Placement? placement);

    /// <summary>Answers as soon as the rules are known, before the networks have started.</summary>
    bool IsEligible(Placement? placement);

    NextOpportunity GetNextOpportunity(Placement? placement);

    /// <summary>Tells why the game lets an opportunity pass.</summary>
    void SkipShowOpportunity(Placement placement, AdSkipGameReason reason, string reasonDetail = "");
}

/// <summary>Ads that cover the whole screen. A banner goes when one is shown.</summary>
public interface IFullScreenAds : IAds
{
    event Action OnAvailable;

    Action? OnLoaded { get; set; }

    Action<ImpressionData>? OnShownWithInfo { get; set; }

    Action? OnFinished { get; set; }

    /// <summary>Goes on trying until it has one.</summary>
    void Load();

    void Show(Placement placement);

    void SkipLoadOpportunity(string reasonDetail = "");
}

public interface IRewardedAds : IFullScreenAds
{
    /// <summary>What the network says it gives.</summary>
    Action<string, int>? OnReward { get; set; }

    /// <summary>What the SDK has chosen for the placement; none where no rewards are configured.</summary>
    Action<Reward?>? OnRewardGiven { get; set; }

    IReadOnlyList<RewardOption> GetRewardOptions(Placement placement);
}

public interface IBannerAds : IAds
{
    Action<ImpressionData>? OnLoaded { get; set; }

    Action<string>? OnLoadFailed { get; set; }

    /// <summary>With the name of the <see cref="AdDismissedReason"/>.</summary>
    Action<string>? OnFinished { get; set; }

    /// <summary>In pixels.</summary>
    (int Width, int Height) Size { get; }

    /// <summary>Whether one is being loaded or shown.</summary>
    bool IsProcessRunning();

    void Load(Placement? placement = null);

    void LoadAndShow(Placement? placement, int x, int y);

    void Show(Placement? placement, int x, int y);

    void Move(Placement? placement, int x, int y);

    void Hide();

    void FadeIn(float animationDuration);

    void FadeOut(float animationDuration);
}
