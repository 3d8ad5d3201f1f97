/*
 * Carries what an ad network reports to the adapters that subscribe to it. A network calls an On
 * method on a listener from whatever thread it has; the method wraps the raising of the matching
 * event in a closure and hands that to AdsEvents, which runs it at once on the main thread or
 * posts it there. The listeners hold no state besides their subscribers, and pass texts on
 * unparsed.
 */
namespace Brontal.Ads;

/// <summary>Networks report from any thread; who listens is always called on the main one.</summary>
public static class AdsEvents
{
    /// <summary>
    /// On the main thread the action has finished when this returns, and what it throws reaches the
    /// caller. From another thread the call may return before the action has run.
    /// </summary>
    public static void ExecuteOnMainThread(Action action)
    {
        if (MainThread.IsCurrent)
            action();
        else
            MainThread.Post(action);
    }
}

/// <summary>What a network tells of its start.</summary>
public sealed class MediatorEventsListener
{
    public event Action? InitializationSucceeded;

    public event Action? InitializationFailed;

    /// <summary>
    /// The event is read inside the closure, so whoever is subscribed at delivery is called, and
    /// with no subscriber nothing happens.
    /// </summary>
    public void OnInitializationSucceeded() => AdsEvents.ExecuteOnMainThread(() => InitializationSucceeded?.Invoke());

    public void OnInitializationFailed() => AdsEvents.ExecuteOnMainThread(() => InitializationFailed?.Invoke());
}

/// <summary>What a network tells of one kind of ads. The texts are its own; adapters read them.</summary>
public sealed class AdEventsListener
{
    public event Action<string>? Loaded;

    public event Action<string>? LoadFailed;

    /// <summary>Of banners only.</summary>
    public event Action? WillShow;

    public event Action<string>? Shown;

    public event Action<string>? ShowFailed;

    public event Action<string>? Impression;

    public event Action<string>? UserRewarded;

    public event Action? Dismissed;

    public event Action? Clicked;

    public void OnLoaded(string loadInfoJson) => AdsEvents.ExecuteOnMainThread(() => Loaded?.Invoke(loadInfoJson));

    public void OnLoadFailed(string failureInfoJson) => AdsEvents.ExecuteOnMainThread(() => LoadFailed?.Invoke(failureInfoJson));

    public void OnWillShow() => AdsEvents.ExecuteOnMainThread(() => WillShow?.Invoke());

    public void OnShown(string impressionDataJson) => AdsEvents.ExecuteOnMainThread(() => Shown?.Invoke(impressionDataJson));

    public void OnShowFailed(string failureInfoJson) => AdsEvents.ExecuteOnMainThread(() => ShowFailed?.Invoke(failureInfoJson));

    public void OnImpression(string impressionDataJson) => AdsEvents.ExecuteOnMainThread(() => Impression?.Invoke(impressionDataJson));

    public void OnUserRewarded(string rewardInfo) => AdsEvents.ExecuteOnMainThread(() => UserRewarded?.Invoke(rewardInfo));

    public void OnDismissed() => AdsEvents.ExecuteOnMainThread(() => Dismissed?.Invoke());

    public void OnClicked() => AdsEvents.ExecuteOnMainThread(() => Clicked?.Invoke());
}
