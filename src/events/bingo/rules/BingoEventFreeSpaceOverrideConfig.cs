/// <summary>Which cells of a card need no stamp, where that differs from prize to prize.</summary>
public class BingoEventFreeSpaceOverrideConfig : DataAsset
{
    public bool overrideEnabled;
    public FreeSlotCoordinatesList freeSlotCoordinatesList = new();

    /// <summary>Null where the event's own cells hold.</summary>
    public Coordinate[]? For(int rewardIndex) => overrideEnabled ? freeSlotCoordinatesList.freeSlotCoordinatesList.ElementAtOrDefault(rewardIndex)?.coordinates : null;

    public class FreeSlotCoordinatesList
    {
        public List<Coordinates> freeSlotCoordinatesList = [];
    }

    public class Coordinates
    {
        public Coordinate[] coordinates = [];
    }
}
