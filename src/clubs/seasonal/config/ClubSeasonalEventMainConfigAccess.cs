/// <summary>
/// Looks up a season's event in the config database and hands it out only when it is complete. The
/// public lookups differ in their condition alone: each passes it to Find, which returns the first
/// valid event that meets it, or null. Nothing is kept between calls, so a lookup goes through the
/// rows anew.
/// </summary>
public interface IClubSeasonalEventMainConfigAccess
{
    IClubSeasonalEventConfig? GetActiveEvent(IClubSeasonalEventConfigDBSO db);

    IClubSeasonalEventConfig? GetEventConfig(IClubSeasonalEventConfigDBSO db, string? eventId, bool logErrorIfNotFound);

    IClubSeasonalEventConfig? GetActiveOrSoonActiveEvent(IClubSeasonalEventConfigDBSO db, IPredictableFeatureLeeway? leeway);
}

/// <summary>Finds events. One that lacks any of its rows doesn't exist.</summary>
public sealed class ClubSeasonalEventMainConfigAccess(ILorvaneApp app, ICustomLogger logger, IClubSeasonalEventConfigValidator validator,
    IClubSeasonalEventGeneralConfigAccess generalConfigs, IClubSeasonalEventPointsConfigAccess pointsConfigs,
    IClubSeasonalEventLevelConfigAccess levelConfigs, IClubSeasonalEventMilestoneConfigAccess milestoneConfigs) : IClubSeasonalEventMainConfigAccess
{
    /// <summary>
    /// The "!" holds because Find runs this only on events whose general config was found. A
    /// running event that wants a higher level is passed over, and a later one may still be
    /// returned.
    /// </summary>
    public IClubSeasonalEventConfig? GetActiveEvent(IClubSeasonalEventConfigDBSO db) => Find(db, config =>
        config.IsActive() && generalConfigs.GetGeneralConfig(db, config.GeneralConfigId)!.MeetsLevelRequirement(app));

    /// <summary>
    /// Neither the time nor the player's level counts here. An incomplete event gives null and the
    /// same log line as an unknown id.
    /// </summary>
    public IClubSeasonalEventConfig? GetEventConfig(IClubSeasonalEventConfigDBSO db, string? eventId, bool logErrorIfNotFound)
    {
        var found = Find(db, config => config.Id.IsId(eventId));
        if (found == null && logErrorIfNotFound)
            logger.ErrorLog("ClubSeasonalEventMainConfigAccess.GetEventConfig() could not find event with id " + eventId);
        return found;
    }

    public IClubSeasonalEventConfig? GetActiveOrSoonActiveEvent(IClubSeasonalEventConfigDBSO db, IPredictableFeatureLeeway? leeway) => Find(db, config =>
        config.IsActiveSoon(leeway?.Time ?? TimeSpan.Zero) && PredictableFeatureUtils.CheckLevel(
            generalConfigs.GetGeneralConfig(db, config.GeneralConfigId)!.MinLevel, leeway, PlayfieldDataDB.MAIN_TRACK_ID));

    /// <summary>
    /// Where several events fit, the one that stands first in db.Events wins. The validity test
    /// must stay on the left, since the conditions use the general config without a null check.
    /// </summary>
    private IClubSeasonalEventConfig? Find(IClubSeasonalEventConfigDBSO db, Predicate<IClubSeasonalEventConfig> isWanted) =>
        Array.Find(db.Events ?? [], config => IsEventConfigValid(db, config) && isWanted(config));

    /// <summary>
    /// One invalid milestone rejects the whole event. TrueForAll also holds for an empty list, so
    /// Count &gt; 0 is asked separately.
    /// </summary>
    private bool IsEventConfigValid(IClubSeasonalEventConfigDBSO db, IClubSeasonalEventConfig? config) => validator.IsValid(config)
        && generalConfigs.GetGeneralConfig(db, config.GeneralConfigId) != null && pointsConfigs.GetPointsConfig(db, config.PointsConfigId) != null
        && levelConfigs.GetLevelConfig(db, config.LevelConfigId) != null
        && milestoneConfigs.GetOrderedMilestoneConfigs(db, config.RewardTrackId) is { Count: > 0 } milestones && milestones.TrueForAll(validator.IsValid);
}
