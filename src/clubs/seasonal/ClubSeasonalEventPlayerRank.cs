public partial class ClubSeasonalEventPlayerRank : ZOZMetaDataModel;
