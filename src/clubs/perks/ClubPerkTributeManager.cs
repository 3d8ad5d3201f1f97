/// <summary>Where on the map tributes for the club's volcano lie.</summary>
public partial class TributeLocation
{
    public bool available;
    public int trackId;
    public int levelNum;
}

[GameService]
public interface IClubPerkTributeManager
{
    bool LevelContainTributes(int trackId, int levelId);

    bool TributesNotInCoolDown();
}

[NotBuilt]
public partial class ClubPerkTributeManager : IClubPerkTributeManager
{
    public bool levelStartVolcanoErupted;
    public int levelStartTributeCount;
    public bool tributeSessionActive;

    /// <summary>
    /// One shared instance. Its answers agree with each other: no tributes, no next location and no
    /// level that contains any.
    /// </summary>
    public static ClubPerkTributeManager Inst { get; } = new();

    public int AvailableTributeCount => 0;

    /// <summary>
    /// Always null, so callers must check before using a location.
    /// </summary>
    public TributeLocation? NextTributeLocation => null;

    public bool LevelContainTributes(int trackId, int levelId) => false;

    public void TributeLevelEntered(int trackId, int levelId)
    {
    }

    /// <summary>
    /// False, as is ShouldShowTributes, so code that asks either of them first shows no tributes.
    /// </summary>
    public bool TributesNotInCoolDown() => false;

    public bool ShouldShowTributes() => false;

    /// <summary>
    /// Changes nothing, even with force set.
    /// </summary>
    public void GenerateNewTributeLocationsIfShould(bool force = false)
    {
    }

    public bool TributeFromCurrentIsland(IIslandInfo islandInfo) => false;

    /// <summary>
    /// Gives null and not an empty list, so callers must check before looping.
    /// </summary>
    public static List<TributeLocation>? GetTributeLocationInfo() => null;
}

[NotBuilt]
public partial class ClubPerksTributeData : SyncDataPlayerNamespace
{
    private static ClubPerksTributeData? inst;

    /// <summary>
    /// The field is passed by reference, so Loaded can fill it and later calls can reuse it.
    /// </summary>
    public static ClubPerksTributeData Inst => Loaded(ref inst);

    /// <summary>
    /// Stores no time, so calling it has no effect on the cooldown.
    /// </summary>
    public void SetLastCollectionTimeInSeconds()
    {
    }
}
