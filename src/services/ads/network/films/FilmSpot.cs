/*
 * Loads and shows the full-screen house films of one kind, reporting each step to Events. Load
 * picks the next film on a later main-thread turn and keeps its name and description in fields;
 * Show uses both, so it needs a Load before it. FilmPlayer then runs the film and calls End when
 * it is over.
 */
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>Where films of one kind are shown: those that pay are seen to their end, the others may be closed.</summary>
internal sealed class FilmSpot(bool pays)
{
    private const string Reward = "currencyType&:&coins&,&amount&:&1";
    private const string NothingToShow = """{"reason":"NO_FILL"}""";
    private const float SecondsBeforeClose = 3;

    private string film = "";
    private string info = "";

    public AdEventsListener? Events { get; set; }

    public bool IsLoaded { get; private set; }

    public static string Describe(string adUnit, string creative) => JsonText.Write(new
    {
        ad_unit_id = adUnit, network_placement_id = "house", creative_id = creative, network_name = "house",
        impression_revenue = "0", impression_precision = "exact",
    });

    public bool Load(string adUnit) => FilmNetwork.Later(() =>
    {
        if (FilmNetwork.Trouble == FilmTrouble.NoFilm)
        {
            Events?.OnLoadFailed(NothingToShow);
            return;
        }
        film = FilmList.Next();
        info = Describe(adUnit, film);
        IsLoaded = true;
        Events?.OnLoaded(info);
    });

    public object? Show()
    {
        IsLoaded = false;
        try
        {
            if (FilmNetwork.Trouble == FilmTrouble.FailsToShow)
                throw new FileNotFoundException("it has been asked to fail");
            // The player shows its close button once the elapsed time reaches this value, so
            // infinity keeps it hidden for a film that pays, while others can be closed after 3
            // seconds.
            FilmPlayer.Show(film, pays ? float.PositiveInfinity : SecondsBeforeClose, End);
        }
        catch (Exception exception) when (exception is ContentException or FileNotFoundException)
        {
            ZBLogger.LogWarning($"{film} can't be shown: {exception.Message}");
            FilmNetwork.Later(() => Events?.OnShowFailed(NothingToShow));
            return null;
        }
        Events?.OnShown(info);
        Events?.OnImpression(info);
        return null;
    }

    private void End()
    {
        if (FilmNetwork.Trouble == FilmTrouble.LosesEnd)
            return;
        // The reward goes out before the dismissal, so the listener has it by the time the ad
        // counts as closed.
        if (pays)
            Events?.OnUserRewarded(Reward);
        Events?.OnDismissed();
    }
}
