namespace Brontal.Ads;

/// <summary>
/// The only ad network that a desktop has is our own. It stands where the mediator's library would, and its ads are films of the game. It asks
/// nothing about the player, and nobody pays for it.
/// </summary>
public static class FilmNetwork
{
    private const string Bridge = "com.mirandel.sdk.ads.max.MaxBridge";
    private const string Mediator = "com.brontal.ads.networks.max.MaxMediator";
    private const string Screen = "com.brontal.ads.PlatformHelperBridge";

    private static readonly string[] Notices =
    [
        "setUserInfoMax", "setDataSharingConsentStatusMax", "grantGdprConsentMax", "revokeGdprConsentMax", "showMaxMediationDebugger",
    ];

    private static FilmSpot rewarded = null!;
    private static FilmSpot interstitial = null!;
    private static BannerSpot banner = null!;

    /// <summary>For trying out what else can happen.</summary>
    public static FilmTrouble Trouble { get; set; }

    /// <summary>In place of the films' own lengths.</summary>
    public static float? Seconds { get; set; }

    public static void Install()
    {
        MediatorEventsListener? events = null;
        (rewarded, interstitial, banner) = (new FilmSpot(true), new FilmSpot(false), new BannerSpot());
        (Trouble, Seconds) = (FilmTrouble.None, null);
        Answer(Mediator, "setMediatorEventsListener", arguments => events = (MediatorEventsListener)arguments[0]!);
        Answer(Bridge, "initMax", _ => Later(() => events?.OnInitializationSucceeded()));
        foreach (var method in Notices)
            Answer(Bridge, method, static _ => null);
        Answer(Bridge, "getCountry", static _ => Device.CountryCode);
        Answer(Bridge, "getGdprConsentStatusMax", static _ => nameof(GdprConsentStatus.UNKNOWN));
        Answer("com.brontal.ads.FacebookBridge", "setFacebookDataSharingConsentStatus", static _ => null);
        Answer(Screen, "createAdsFragment", static _ => null);
        Answer(Screen, "isFullscreenAdVisible", static _ => FilmPlayer.IsPlaying);
        AnswerFilms("Rewarded", rewarded);
        AnswerFilms("Interstitial", interstitial);
        AnswerBanners();
    }

    /// <summary>Nothing is answered within the call that asks for it.</summary>
    internal static bool Later(Action answer)
    {
        MainThread.Post(answer);
        return true;
    }

    private static void Answer(string className, string method, Func<object?[], object?> answer) => NativeCalls.Answer(className, method, answer);

    private static void AnswerFilms(string kind, FilmSpot spot)
    {
        Answer(Mediator, $"set{kind}EventsListener", arguments => spot.Events = (AdEventsListener)arguments[0]!);
        Answer(Bridge, $"load{kind}Max", arguments => spot.Load((string)arguments[0]!));
        Answer(Bridge, $"is{kind}AvailableMax", _ => spot.IsLoaded);
        Answer(Bridge, $"show{kind}Max", _ => spot.Show());
    }

    private static void AnswerBanners()
    {
        Answer(Mediator, "setBannerEventsListener", static arguments => banner.Events = (AdEventsListener)arguments[0]!);
        Answer(Bridge, "setBannerPlacementMax", static _ => null);
        Answer(Bridge, "setBannerLayoutMax", 
            static place => banner.Place = new Rect((int)place[0]!, (int)place[1]!, (int)place[2]!, (int)place[3]!));
        Answer(Bridge, "loadBannerMax", static arguments => banner.Load((string)arguments[0]!, (bool)arguments[1]!));
        Answer(Bridge, "isBannerAvailableMax", static _ => banner.IsLoaded);
        Answer(Bridge, "showBannerMax", static _ => banner.Show());
        Answer(Bridge, "hideBannerMax", static _ => banner.Hide());
        Answer(Bridge, "fadeInBannerMax", static seconds => banner.FadeTo(1, (float)seconds[0]!));
        Answer(Bridge, "fadeOutBannerMax", static seconds => banner.FadeTo(0, (float)seconds[0]!));
    }
}

public enum FilmTrouble
{
    None,

    /// <summary>The network has nothing to show.</summary>
    NoFilm,

    /// <summary>A film that was loaded can't be shown.</summary>
    FailsToShow,

    /// <summary>Nobody reports the end.</summary>
    LosesEnd,
}
