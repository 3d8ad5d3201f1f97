/*
 * Shows a single house banner built from a template and answers the calls that FilmNetwork routes
 * to it. Load only marks the banner as loaded and reports to Events on a later main-thread turn;
 * Show creates the sign and Hide destroys it. Place may be set before or after Show, because Lay
 * runs on both and does nothing while there is no sign.
 */
namespace Brontal.Ads;

/// <summary>The small sign of our own network at the edge of the screen.</summary>
internal sealed class BannerSpot
{
    private const string Template = "films/banner";

    private GameObject? sign;
    private string info = "";

    public AdEventsListener? Events { get; set; }

    public bool IsLoaded { get; private set; }

    /// <summary>In pixels, from the lower left corner.</summary>
    public Rect Place
    {
        get;
        set
        {
            field = value;
            Lay();
        }
    }

    public bool Load(string adUnit, bool showsAutomatically) => FilmNetwork.Later(() =>
    {
        info = FilmSpot.Describe(adUnit, Template);
        IsLoaded = true;
        Events?.OnLoaded(info);
        if (!showsAutomatically)
            return;
        Events?.OnWillShow();
        Show();
    });

    public bool Show()
    {
        // Removing the old sign first means a second Show replaces it instead of leaving two. This
        // also clears IsLoaded, so a banner on screen no longer counts as available.
        Hide();
        sign = EngineObject.Instantiate(Resources.Load<GameObject>(Template));
        SceneManager.KeepAcrossLoads(sign);
        Lay();
        return FilmNetwork.Later(() => Events?.OnShown(info));
    }

    public object? Hide()
    {
        IsLoaded = false;
        if (sign.Exists())
            EngineObject.Destroy(sign);
        return sign = null;
    }

    public object? FadeTo(float alpha, float seconds)
    {
        if (sign.OrNull()?.GetComponent<CanvasGroup>() is { } group)
            Tween.Value(group, group.Alpha, alpha, seconds, value => group.Alpha = value);
        return null;
    }

    private void Lay()
    {
        if (!sign.Exists())
            return;
        var board = sign.Transform.GetChild(0).GameObject.RectTransform;
        (board.AnchoredPosition, board.SizeDelta) = (new Vector2(Place.x, Place.y), new Vector2(Place.width, Place.height));
    }
}
