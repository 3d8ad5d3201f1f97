public interface IClubSeasonalEventLevelConfig : ILevelDifficultyServiceConfig
{
    string Id { get; }

    string LevelNameKey { get; }

    /// <summary>The bet that coins are computed from; the entry itself is paid in plays.</summary>
    int LevelEntryCost { get; }

    long MoreCardsAndUndoEntryCost { get; }

    IClubSeasonalEventLevelConfig Clone();
}

/// <summary>The levels that a season is played on.</summary>
[Serializable]
public class ClubSeasonalEventLevelConfig : IClubSeasonalEventLevelConfig
{
    public string id = "";
    public string levelNameKey = "";

    /// <summary>How hard one level after another is; it begins anew at its end.</summary>
    public string[] difficultyRide = [];
    public bool includeUnlockedLevels;
    public int levelEntryCost;
    public long moreCardsAndUndoEntryCost;
    public int[]? tracksToInclude;
    public float levelDifficultyEasyMax;
    public float levelDifficultyMediumMax;
    public float levelMarginMin = 0.001f;

    public string Id => id;

    public string LevelNameKey => levelNameKey;

    public int LevelEntryCost => levelEntryCost;

    public long MoreCardsAndUndoEntryCost => moreCardsAndUndoEntryCost;

    public float LevelDifficultyEasyMax => levelDifficultyEasyMax;

    public float LevelDifficultyMediumMax => levelDifficultyMediumMax;

    public List<int> TracksToInclude => [.. tracksToInclude ?? [PlayfieldDataDB.MAIN_TRACK_ID]];

    public string[] DifficultyRide => difficultyRide;

    public bool IncludeUnlockedLevels => includeUnlockedLevels;

    public float LevelMarginMin => levelMarginMin;

    public IClubSeasonalEventLevelConfig Clone()
    {
        var clone = (ClubSeasonalEventLevelConfig)MemberwiseClone();
        (clone.tracksToInclude, clone.difficultyRide) = ((int[]?)tracksToInclude?.Clone(), [.. difficultyRide ?? []]);
        return clone;
    }
}
