public partial class LorvaneFactory
{
    private static partial void AddClubCompetitionFactories(IServiceFactory factory)
    {
        factory.Add<IClubCompetition_CfgDB_Wrapper, ClubCompetition_CfgDB_Wrapper>();
        factory.Add<IClubCompetitionNetworkService, ClubCompetitionNetworkService>();
        factory.Add<IClubCompetitionDataService, ClubCompetitionDataService>();
        factory.Add<IClubCompetitionUIManager, ClubCompetitionUIManager>();
        factory.Add<IClubCompetitionGameScoreService, ClubCompetitionGameScoreService>();
        factory.Add<IClubCompetitionHelpService, ClubCompetitionHelpService>();
        factory.Add<IClubCompetitionLevelSelectorService, ClubCompetitionLevelSelectorService>();
        factory.Add<IClubCompetitionLevelLoader, ClubCompetitionLevelLoader>();
        factory.Add<IClubCompetitonAnalytics, ClubCompetitionAnalytics>();
    }
}
