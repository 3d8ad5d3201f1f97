/// <summary>The picture of what counts on a board.</summary>
public class GenericLeaderboardVisualsDB : DataAsset
{
    /// <summary>
    /// Also the fallback for the two lists below, so a picture missing there can still be found
    /// here.
    /// </summary>
    public GenericLeaderboardVisualConfig[] GenericIcons = [];
    public GenericLeaderboardVisualConfig[] EndOfWorldIcons = [];
    public GenericLeaderboardVisualConfig[] ClubSeasonalEventIcons = [];

    /// <summary>
    /// Read anew from the globals each time, and null while they or the asset are missing.
    /// </summary>
    public static GenericLeaderboardVisualsDB? Inst => LorvaneGlobals.Inst?.genericLeaderboardVisualsDB;

    public GenericLeaderboardVisualConfig? GetVisualConfig(GoalSpecialEventData.ProgressType progressType) => Find(GenericIcons, progressType);

    /// <summary>
    /// The special picture goes before the generic one; null only if both lists lack the type.
    /// </summary>
    public GenericLeaderboardVisualConfig? GetEndOfWorldVisualConfig(GoalSpecialEventData.ProgressType progressType) =>
        Find(EndOfWorldIcons, progressType) ?? GetVisualConfig(progressType);

    public GenericLeaderboardVisualConfig? GetClubSeasonalEventVisualConfig(GoalSpecialEventData.ProgressType progressType) =>
        Find(ClubSeasonalEventIcons, progressType) ?? GetVisualConfig(progressType);

    /// <summary>
    /// The first match counts, and null means that there is none.
    /// </summary>
    private static GenericLeaderboardVisualConfig? Find(GenericLeaderboardVisualConfig[] icons, GoalSpecialEventData.ProgressType progressType) =>
        Array.Find(icons, one => one.progressType == progressType);
}

public class GenericLeaderboardVisualConfig
{
    public GoalSpecialEventData.ProgressType progressType;
    public Sprite? sprite;
    public Material? material;

    /// <summary>
    /// Does nothing without an image. A null sprite or material is set as well, so nothing of the
    /// former picture is left.
    /// </summary>
    public void ShowOn(Image? image)
    {
        image?.Sprite = sprite;
        image?.Material = material;
    }
}
