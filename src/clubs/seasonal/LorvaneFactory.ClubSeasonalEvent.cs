public partial class LorvaneFactory
{
    /// <summary>
    /// A partial method with an access modifier must have a body, so deleting this one breaks the
    /// build and doesn't just drop the registrations.
    /// </summary>
    private static partial void AddClubSeasonalEventFactories(IServiceFactory factory)
    {
        // The config accesses take this validator in their constructors. It remembers in its own
        // instance which rows have passed, so a second instance would check them, and log their
        // faults, again.
        factory.Add<IClubSeasonalEventConfigValidator, ClubSeasonalEventConfigValidator>();
        // One interface for each kind of row, because ClubSeasonalEventDbWrapper asks for each of
        // them separately in its constructor.
        factory.Add<IClubSeasonalEventGeneralConfigAccess, ClubSeasonalEventGeneralConfigAccess>();
        factory.Add<IClubSeasonalEventPointsConfigAccess, ClubSeasonalEventPointsConfigAccess>();
        factory.Add<IClubSeasonalEventLevelConfigAccess, ClubSeasonalEventLevelConfigAccess>();
        factory.Add<IClubSeasonalEventLeaderboardConfigAccess, ClubSeasonalEventLeaderboardConfigAccess>();
        factory.Add<IClubSeasonalEventMilestoneConfigAccess, ClubSeasonalEventMilestoneConfigAccess>();
        factory.Add<IClubSeasonalEventMainConfigAccess, ClubSeasonalEventMainConfigAccess>();
        // The wrapper holds the cached tables and the current season in its fields, so whoever
        // needs the same season must share the same instance.
        factory.Add<IClubSeasonalEventDB, ClubSeasonalEventDbWrapper>();
        factory.Add<IClubSeasonalEventSeasonCreator, ClubSeasonalEventSeasonCreator>();
        factory.Add<IClubSeasonalEventStartupService, ClubSeasonalEventStartupService>();
        // Registered by a function, as the object is the class's own Inst and isn't to be
        // constructed here. Inst is read when the function runs, not while the services are being
        // registered.
        factory.AddFactory<IClubSeasonalEventSyncNamespace>(static _ => ClubSeasonalEventSyncNamespace.Inst);
        factory.Add<IResetClubSeasonalEventSyncData, ResetClubSeasonalEventSyncData>();
        factory.Add<IClubSeasonalEventGameEntryRefreshManager, ClubSeasonalEventGameEntryRefreshManager>();
        factory.Add<IClubSeasonalEventPointsCalculator, ClubSeasonalEventPointsCalculator>();
        factory.Add<IClubSeasonalEventScoreManager, ClubSeasonalEventScoreManager>();
        factory.Add<IClubSeasonalEventDailyContributors, ClubSeasonalEventDailyContributors>();
        factory.Add<IClubSeasonalEventManager, ClubSeasonalEventManager>();
        factory.Add<IClubSeasonalEventClubStatus, ClubSeasonalEventClubStatus>();
        factory.Add<IClubSeasonalEventPostScore, ClubSeasonalEventPostScore>();
        factory.Add<IClubSeasonalEventNetworkDetector, ClubSeasonalEventNetworkDetector>();
        factory.Add<IClubSeasonalEventLeaderboardPlayerRankings, ClubSeasonalEventLeaderboardPlayerRankings>();
        factory.Add<IClubSeasonalEventAnalytics, ClubSeasonalEventAnalytics>();
        factory.Add<IClubSeasonalEventHudButtonController, ClubSeasonalEventHudButtonController>();
    }
}
