using System.Collections;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>The films of our own network, by their templates. They take turns, also from one start of the program to the next.</summary>
public sealed class FilmList : DataAsset
{
    private const string Asset = "Brontal/FilmList";
    private const string LastPreference = "Mirandel.Ads.LastFilm";

    public string[] Films = [];

    public static string Next()
    {
        var films = Resources.Load<FilmList>(Asset).Films;
        var next = (Preferences.GetInt(LastPreference, -1) + 1) % films.Length;
        Preferences.SetInt(LastPreference, next);
        return films[next];
    }
}

/// <summary>
/// The only ad network that a desktop has is our own. It stands where the mediator's library would, and its ads are films of the game. It asks
/// nothing about the player, and nobody pays for it.
/// </summary>
internal static class FilmNetwork
{
    private const string Bridge = "com.mirandel.sdk.ads.max.MaxBridge";
    private const string Mediator = "com.brontal.ads.networks.max.MaxMediator";
    private const string Reward = "currencyType&:&coins&,&amount&:&1";
    private const float SecondsBeforeClose = 3;

    private static MediatorEventsListener? mediatorEvents;
    private static Spot rewarded = new(float.PositiveInfinity, true);
    private static Spot interstitial = new(SecondsBeforeClose, false);

    static FilmNetwork() => FrameSystems.AddReset(static () =>
        (mediatorEvents, rewarded, interstitial) = (null, new Spot(float.PositiveInfinity, true), new Spot(SecondsBeforeClose, false)));

    public static void Install()
    {
        NativeCalls.Answer(Mediator, "setMediatorEventsListener", static arguments => mediatorEvents = (MediatorEventsListener?)arguments[0]);
        NativeCalls.Answer(Mediator, "setRewardedEventsListener", static arguments => rewarded.Events = (AdEventsListener?)arguments[0]);
        NativeCalls.Answer(Mediator, "setInterstitialEventsListener", static arguments => interstitial.Events = (AdEventsListener?)arguments[0]);
        NativeCalls.Answer(Bridge, "initMax", static _ => Later(static () => mediatorEvents?.OnInitializationSucceeded()));
        NativeCalls.Answer(Bridge, "loadRewardedMax", static arguments => rewarded.Load((string)arguments[0]!));
        NativeCalls.Answer(Bridge, "loadInterstitialMax", static arguments => interstitial.Load((string)arguments[0]!));
        NativeCalls.Answer(Bridge, "isRewardedAvailableMax", static _ => rewarded.IsLoaded);
        NativeCalls.Answer(Bridge, "isInterstitialAvailableMax", static _ => interstitial.IsLoaded);
        NativeCalls.Answer(Bridge, "showRewardedMax", static _ => rewarded.Show());
        NativeCalls.Answer(Bridge, "showInterstitialMax", static _ => interstitial.Show());
    }

    private static bool Later(Action answer)
    {
        MainThread.Post(answer);
        return true;
    }

    /// <summary>Where films of one kind are shown.</summary>
    private sealed class Spot(float secondsBeforeClose, bool pays)
    {
        private string film = "";
        private string info = "";

        public AdEventsListener? Events { get; set; }

        public bool IsLoaded { get; private set; }

        public bool Load(string adUnit)
        {
            film = FilmList.Next();
            info = JsonText.Write(new { ad_unit_id = adUnit, network_placement_id = "house", creative_id = film, network_name = "house", impression_revenue = "0", impression_precision = "exact" });
            return Later(() =>
            {
                IsLoaded = true;
                Events?.OnLoaded(info);
            });
        }

        public object? Show()
        {
            IsLoaded = false;
            FilmPlayer.Show(film, secondsBeforeClose, End);
            Events?.OnShown(info);
            Events?.OnImpression(info);
            return null;
        }

        private void End()
        {
            if (pays)
                Events?.OnUserRewarded(Reward);
            Events?.OnDismissed();
        }
    }
}
