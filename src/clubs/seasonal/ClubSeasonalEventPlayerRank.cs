/// <summary>
/// Ties the rank model to ZOZMetaDataModel and gives it an empty interface.
/// </summary>
public interface IClubSeasonalEventPlayerRank;

public partial class ClubSeasonalEventPlayerRank : ZOZMetaDataModel, IClubSeasonalEventPlayerRank;
