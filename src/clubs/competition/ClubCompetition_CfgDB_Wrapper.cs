public interface IClubCompetition_CfgDB_Wrapper
{
    List<ClubCompetitionRewardsConfig> GetRewardConfigs(string? eventId);

    ClubCompetitionLevelsConfig[] GetLevelConfigs();

    bool FeatureEnabled();

    int SecondsToCachePlayerNames();

    int NumMembersRequiredForClubToQualify(string? eventId);

    List<ClubCompetitionCellConfig> GetCellConfigs(string? eventId);

    bool CacheShovelsEnabled();

    bool BlockPlayForServerReponseEnabled();

    bool DeductPlayCountAtStartOfGame();

    bool DeductPlayCountAtEndOfGame();
}

/// <summary>Answers from the table as it is now. Of several rows for an event the last that has a template counts, but all their prizes.</summary>
public sealed class ClubCompetition_CfgDB_Wrapper : IClubCompetition_CfgDB_Wrapper
{
    private static ClubCompetition_CfgDB Table => ClubCompetition_CfgDB.Inst;

    public List<ClubCompetitionRewardsConfig> GetRewardConfigs(string? eventId) => [.. RowsOf(eventId)
        .SelectMany(static row => Table.ClubCompetitionEventTemplateConfigs.Where(one => one.eventTemplateId == row.eventTemplateId))
        .SelectMany(static template => Table.ClubCompetitionRewardsConfigs.Where(one => one.rewardSetId == template.rewardSetId))];

    public ClubCompetitionLevelsConfig[] GetLevelConfigs() => Table.ClubCompetitionLevelsConfigs;

    public bool FeatureEnabled() => Table.featureEnabled;

    public int SecondsToCachePlayerNames() => Table.secondsToCachePlayerNames;

    public int NumMembersRequiredForClubToQualify(string? eventId)
    {
        var members = GetEventTemplateConfig(eventId)?.numQualifyingMembers ?? 0;
        if (members == 0)
            HOKU.Error("NumMembersRequiredForClubToQualify found 0 for eventId:", HOKU.Topic.CLUB_COMPETITION, "eventId = " + eventId);
        return members;
    }

    public List<ClubCompetitionCellConfig> GetCellConfigs(string? eventId) => GetEventTemplateConfig(eventId) is { } template
        ? [.. Table.ClubCompetitionCellConfigs.Where(one => one.playfieldId == template.playfieldId)] : [];

    public bool CacheShovelsEnabled() => Table.cacheShovelsEnabled;

    public bool BlockPlayForServerReponseEnabled() => Table.blockPlayForServerReponseEnabled;

    public bool DeductPlayCountAtStartOfGame() => Table.deductPlayCountAtStartOfGame;

    public bool DeductPlayCountAtEndOfGame() => !Table.deductPlayCountAtStartOfGame;

    public static ClubCompetitionEventTemplateConfig? GetEventTemplateConfig(string? eventId) => RowsOf(eventId)
        .Select(static row => Array.Find(Table.ClubCompetitionEventTemplateConfigs, one => one.eventTemplateId == row.eventTemplateId))
        .LastOrDefault(static template => template != null);

    private static IEnumerable<ClubCompetitionEventCalendarConfig> RowsOf(string? eventId) =>
        Table.ClubCompetitionEventCalendarConfigs.Where(one => one.eventId == eventId);
}
