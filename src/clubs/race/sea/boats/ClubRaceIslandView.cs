/// <summary>
/// Gives other code the splines, track view and scroll area of one themed sea, and starts the track
/// view when the sea is created. The island passes itself to the track view's Init.
/// </summary>
public interface IClubRaceIslandView
{
    IReadOnlyList<CatmullRomSplineBehaviour2d> Splines { get; }

    CatmullRomSplineBehaviour2d DefaultSpline { get; }
}

/// <summary>The sea of the race, in the looks of one theme.</summary>
public sealed class ClubRaceIslandView : Component, IClubRaceIslandView
{
    public ClubRaceTrackView trackView = null!;
    public CatmullRomSplineBehaviour2d defaultSpline = null!;
    public CatmullRomSplineBehaviour2d[] splines = [];
    public ZoomableScrollRect zoomableScrollRect = null!;
    public IClubRaceThemeManager.ThemeType clubRaceThemeType;

    public IReadOnlyList<CatmullRomSplineBehaviour2d> Splines => splines;

    public CatmullRomSplineBehaviour2d DefaultSpline => defaultSpline;

    public ClubRaceTrackView TrackView => trackView;

    public ZoomableScrollRect ZoomableScrollRect => zoomableScrollRect;

    /// <summary>
    /// Null when no spline bears the id; falling back on DefaultSpline is left to the caller.
    /// </summary>
    public CatmullRomSplineBehaviour2d? GetSplineById(string splineId) => Array.Find(splines, one => one.splineId == splineId);

    protected override void OnCreated()
    {
        // Runs before Init, so it reaches only a controller that the track view has by then;
        // without one it is skipped.
        trackView.Controller?.UpdateHazards();
        trackView.Init(this);
    }
}
