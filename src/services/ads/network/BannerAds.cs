/*
 * Passes the game's banner calls on to the BannerAdsManager and holds the callbacks that the game
 * sets. Each call first asks the AdsApi how far the start has come: loading, showing and moving
 * need all networks finished, while questions about rules and skipped opportunities need only the
 * managers built. A call that comes too early logs a warning and does nothing, or answers false or
 * a default value.
 */
using Brontal.FrequencyCapping;

namespace Brontal.Ads;

/// <summary>The game's side of banners.</summary>
internal sealed class BannerAds(AdsApi api) : IBannerAds
{
    public Action<string?, string?>? OnWillShow { get; set; }

    public Action? OnShown { get; set; }

    public Action<string>? OnShowFailed { get; set; }

    public Action<ImpressionData>? OnLoaded { get; set; }

    public Action<string>? OnLoadFailed { get; set; }

    public Action<string>? OnFinished { get; set; }

    /// <summary>
    /// Null until AdsApi.CreateAdsManagers sets it. The "!" in this class holds only behind IsReady
    /// or IsBuilt, so a new method must ask one of them first.
    /// </summary>
    public BannerAdsManager? Manager { get; set; }

    public (int Width, int Height) Size => PlatformHelper.BannerSize;

    public bool IsShowing() => api.IsReady() && Manager!.IsShowing;

    public bool IsProcessRunning() => api.IsReady() && Manager!.IsProcessRunning;

    public bool IsAvailable(Placement? placement) => api.IsReady() && Manager!.IsAvailable(placement);

    /// <summary>
    /// Speaks of the rules alone: no refusal found means yes, even if no banner is loaded.
    /// </summary>
    public bool IsEligible(Placement? placement) => api.IsBuilt() && api.Eligibility!.FindRefusal(AdType.BANNER, placement) == null;

    public NextOpportunity GetNextOpportunity(Placement? placement) =>
        api.IsBuilt() ? api.Eligibility!.GetNextOpportunity(AdType.BANNER, placement) : default;

    public void Load(Placement? placement = null)
    {
        // A load without a placement counts as "load", whereas showing and moving fall back to
        // "none".
        if (api.IsReady())
            Manager!.Load(placement ?? Placement.LoadPlacement);
    }

    public void LoadAndShow(Placement? placement, int x, int y)
    {
        if (api.IsReady())
            Manager!.LoadAndShow(placement ?? Placement.NonePlacement, x, y);
    }

    public void Show(Placement? placement, int x, int y)
    {
        if (api.IsReady())
            Manager!.Show(placement ?? Placement.NonePlacement, x, y);
    }

    public void Move(Placement? placement, int x, int y)
    {
        if (api.IsReady())
            Manager!.Move(placement ?? Placement.NonePlacement, x, y);
    }

    public void Hide()
    {
        // The game's own hiding carries no reason; a full-screen ad hides the banner through
        // AdsApi.HideBanner with its own.
        if (api.IsReady())
            Manager!.Hide(AdDismissedReason.NONE);
    }

    public void FadeIn(float animationDuration)
    {
        if (api.IsReady())
            Manager!.Fade(true, animationDuration);
    }

    public void FadeOut(float animationDuration)
    {
        if (api.IsReady())
            Manager!.Fade(false, animationDuration);
    }

    /// <summary>The opportunity to load one passes with it.</summary>
    public void SkipShowOpportunity(Placement placement, AdSkipGameReason reason, string reasonDetail = "")
    {
        if (!api.IsBuilt())
            return;
        // The load is skipped first, with the same reason and detail as the show.
        Manager!.SkipLoadOpportunity(reason.ToString(), reasonDetail);
        Manager.SkipShowOpportunity(placement, reason.ToString(), reasonDetail);
    }

    public void ClearListeners() =>
        (OnWillShow, OnShown, OnShowFailed, OnLoaded, OnLoadFailed, OnFinished) = (null, null, null, null, null, null);
}
