public partial class ClubLeaguesSeasonStatusModel : ZOZMetaDataModel;
