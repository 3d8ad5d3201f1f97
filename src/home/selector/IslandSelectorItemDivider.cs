/// <summary>Stands before the islands of a world, in its colour and with its picture.</summary>
public class IslandSelectorItemDivider : Component
{
    /// <summary>
    /// Keeps its former colour if the selector, its database or the world's data is missing.
    /// </summary>
    public Image? panelImg;
    /// <summary>
    /// One picture for each track it can stand for; PrepDivider shows those whose trackId matches
    /// and hides the rest, so an unlisted track shows none.
    /// </summary>
    public ItemDividerTrackIdentifier[] trackDividers = [];

    [NotStored]
    public int trackId;

    public int TrackId => trackId;

    public void PrepDivider(int track)
    {
        trackId = track;
        foreach (var divider in trackDividers)
            divider.imgObj.OrNull()?.SetActive(divider.trackId == track);
        if (IslandSelectorController.Inst.OrNull()?.islandSelectorDB?.GetWorldDataByTrackId(track) is { } world)
            panelImg.OrNull()?.Color = world.worldColor;
    }

    public class ItemDividerTrackIdentifier
    {
        public int trackId;
        public GameObject? imgObj;
    }
}
