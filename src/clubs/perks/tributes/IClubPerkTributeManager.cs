/// <summary>A place for a tribute on the map.</summary>
public record TributeLocation(bool available, int trackId, int levelNum);

/// <summary>While the club's volcano is awake, some levels of the map hold tributes for it.</summary>
public interface IClubPerkTributeManager
{
    int AvailableTributeCount { get; }

    bool LevelContainTributes(int trackId, int levelId);

    /// <summary>All are taken, and the next haven't come.</summary>
    bool TributesInCoolDown();

    bool ShouldShowTributes();

    bool TributeFromCurrentIsland(IIslandInfo islandInfo);

    /// <summary>Whether there are new ones.</summary>
    bool GenerateNewTributeLocationsIfShould(bool force = false);

    int GetSecondsSinceLastTributeCollection();

    TributeLocation? NextTributeLocation { get; }
}
