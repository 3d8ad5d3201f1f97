/// <summary>
/// Holds the settings of two kinds of bingo event and a table of board formations. Both kinds share
/// a base with the board size, free cells, pictures and rewards; one adds goal types, the other its
/// cards and formations. The lower-case fields carry the data, and the interfaces expose it
/// read-only by property or method. The formation table is a separate asset, searched by id.
/// </summary>
public interface IBaseBingoEventHubConfig : IOptInConfig
{
    string[] GetAllBingoRewards();

    int GetTotalRewardsCount();

    int NumRows { get; }

    int NumColumns { get; }

    int NumFreeStamps { get; }

    Coordinate[] FreeSlotCoordinates { get; }

    string IconImageUrl { get; }

    string StampImageUrl { get; }

    string ProgressBackgroundImageUrl { get; }

    int ExpirationDurationInHours { get; }
}

public interface IBingoEventHubConfig : IBaseBingoEventHubConfig
{
    string[] GetAllBingoGoalTypes();
}

public interface IBingoV2EventHubConfig : IBaseBingoEventHubConfig
{
    int NumCards { get; }

    string MoreCardsSku { get; }

    string OptInImageUrl { get; }

    string[] GetAllBingoFormations();
}

public class Coordinate
{
    public int row;
    public int column;
}

/// <summary>A board whose cells are stamped.</summary>
public abstract class BaseBingoEventHubConfig : OptInConfig, IBaseBingoEventHubConfig
{
    public int durationHours;
    public int numRows;
    public int numColumns;
    public int numFreeStamps;
    public Coordinate[] freeSlotCoordinates = [];
    public string[] rewardIds = [];
    public string backgroundImageUrl = "";
    public string iconImageUrl = "";
    public string stampImageUrl = "";

    public int NumRows => numRows;

    public int NumColumns => numColumns;

    public int NumFreeStamps => numFreeStamps;

    /// <summary>
    /// Hands out the stored array itself, not a copy, so a caller that changes an element changes
    /// the config.
    /// </summary>
    public Coordinate[] FreeSlotCoordinates => freeSlotCoordinates;

    public string IconImageUrl => iconImageUrl;

    public string StampImageUrl => stampImageUrl;

    public string ProgressBackgroundImageUrl => backgroundImageUrl;

    public int ExpirationDurationInHours => durationHours;

    /// <summary>
    /// Rewards are stored without their prefix: "gold" comes out as "rw_gold". Each call builds a
    /// new array in the stored order, so callers may change the result freely.
    /// </summary>
    public string[] GetAllBingoRewards() => Array.ConvertAll(rewardIds, static reward => $"rw_{reward}");

    /// <summary>
    /// Counts the stored entries, duplicates included, without building the prefixed array.
    /// </summary>
    public int GetTotalRewardsCount() => rewardIds.Length;
}

public class BingoEventHubConfig : BaseBingoEventHubConfig, IBingoEventHubConfig
{
    public string[] bingoTypes = [];

    public string[] GetAllBingoGoalTypes() => bingoTypes;
}

public class BingoV2EventHubConfig : BaseBingoEventHubConfig, IBingoV2EventHubConfig
{
    public int numCards;
    public string moreCardsSku = "";
    public string optInImageUrl = "";
    public string[] formations = [];

    public int NumCards => numCards;

    public string MoreCardsSku => moreCardsSku;

    public string OptInImageUrl => optInImageUrl;

    public string[] GetAllBingoFormations() => formations;
}

public interface IBingoFormationDBCfgSO
{
    BingoFormation? TryGetBingoFormationById(string id);
}

/// <summary>Which cells make a line.</summary>
public class BingoFormation
{
    public string id = "";
    public string[] formationLines = [];
    public Coordinate[] coordinates = [];
}

public class BingoFormationDBCfg : ValidatedScriptableObject, IBingoFormationDBCfgSO
{
    public BingoFormation[] bingoFormations = [];

    /// <summary>
    /// Compares ids exactly, case included. The first match wins if an id occurs twice, and an
    /// unknown id gives null.
    /// </summary>
    public BingoFormation? TryGetBingoFormationById(string id) => Array.Find(bingoFormations, formation => formation.id == id);
}
