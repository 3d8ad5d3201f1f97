/// <summary>The clubs' digging: its switches, and which places, prizes and levels an event has. What really lies in a field the server says.</summary>
public class ClubCompetition_CfgDB : DataAsset
{
    private static readonly ClubCompetition_CfgDB None = new();

    public bool featureEnabled;
    public List<string>? clubABTestNames;
    public bool ignoreClubABTest;
    public int secondsToCachePlayerNames = 300;

    /// <summary>Shovels whose arrival the server hasn't confirmed are sent again.</summary>
    public bool cacheShovelsEnabled;

    /// <summary>No game begins before the server has counted it.</summary>
    public bool blockPlayForServerReponseEnabled;

    /// <summary>Otherwise a game counts at its end.</summary>
    public bool deductPlayCountAtStartOfGame = true;

    public ClubCompetitionEventCalendarConfig[] ClubCompetitionEventCalendarConfigs = [];
    public ClubCompetitionEventTemplateConfig[] ClubCompetitionEventTemplateConfigs = [];
    public ClubCompetitionPlayfieldConfig[] ClubCompetitionPlayfieldConfigs = [];
    public ClubCompetitionCellConfig[] ClubCompetitionCellConfigs = [];
    public ClubCompetitionRewardsConfig[] ClubCompetitionRewardsConfigs = [];
    public ClubCompetitionLevelsConfig[] ClubCompetitionLevelsConfigs = [];

    public static ClubCompetition_CfgDB Inst => LorvaneGlobals.Inst?.clubCompetition_CfgDB ?? None;
}

/// <summary>An event; when it runs the server says.</summary>
[Serializable]
public sealed class ClubCompetitionEventCalendarConfig
{
    public string? eventId;
    public string? signUpStartTime;
    public string? eventActiveStartTime;
    public string? eventActiveEndTime;
    public string? eventTemplateId;
}

[Serializable]
public sealed class ClubCompetitionEventTemplateConfig
{
    public string? eventTemplateId;

    /// <summary>So many members a club needs.</summary>
    public int numQualifyingMembers;
    public string? playfieldId;
    public string? rewardSetId;
}

[Serializable]
public sealed class ClubCompetitionPlayfieldConfig
{
    public string? playfieldId;
    public int height;
    public int width;
}

[Serializable]
public sealed class ClubCompetitionCellConfig : IComparable<ClubCompetitionCellConfig>
{
    public string? playfieldId;
    public int numDigsRequired;
    public int numGoldBarsToReward;
    public int numPlaysToReward;

    /// <summary>The deepest comes last.</summary>
    public int CompareTo(ClubCompetitionCellConfig? other) =>
        (numDigsRequired, numGoldBarsToReward).CompareTo((other?.numDigsRequired ?? 0, other?.numGoldBarsToReward ?? 0));
}

[Serializable]
public sealed class ClubCompetitionRewardsConfig
{
    public string? rewardSetId;
    public int rank;
    public int gems;
}

[Serializable]
public sealed class ClubCompetitionLevelsConfig : LevelConfig;
