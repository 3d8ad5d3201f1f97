using static LorvaneActiveGameInfo;

public interface ILevelOverrideConfiguration
{
    void AddSetting(LevelOverrideSettings setting);

    bool HasSetting(LevelOverrideSettings setting);
}

public sealed class LevelOverrideConfiguration : ILevelOverrideConfiguration
{
    private readonly HashSet<LevelOverrideSettings> _settings = [];

    public void AddSetting(LevelOverrideSettings setting) => _settings.Add(setting);

    public bool HasSetting(LevelOverrideSettings setting) => _settings.Contains(setting);
}

/// <summary>What the current kind of game switches for its levels.</summary>
public interface ICurrentLevelOverrideConfiguration
{
    ILevelOverrideConfiguration Config { get; }

    string GameModeKey { get; set; }

    void Clear();

    bool IsSeasonalEventOverride();

    bool IsClubSeasonalEventOverride();

    bool IsFriendCenterChallengeOverride();

    bool IsClubCompetitionOverride();

    bool IsDadideZevuzGameOverride();

    bool IsMokuBarGameOverride();

    bool IsClubRaceOverride();

    bool IsVidoruvurevGameOverride();

    bool IsAnimalSanctuaryGameOverride();

    bool LevelOverrideOn();
}

public sealed class CurrentLevelOverrideConfiguration : ICurrentLevelOverrideConfiguration
{
    public ILevelOverrideConfiguration Config { get; set; } = new LevelOverrideConfiguration();

    public string GameModeKey { get; set; } = "";

    public static string KeyForSeasonalEvent => GameModeKeys.SeasonalEvent;

    public static string KeyForFriendCenterChallenge => GameModeKeys.FriendCenterChallenge;

    public static string KeyForClubCompetition => GameModeKeys.ClubCompetition;

    public static string KeyForClubRace => GameModeKeys.ClubRace;

    public static string KeyForClubSeasonalEvent => GameModeKeys.ClubSeasonalEvent;

    public static string KeyForBetupV2 => GameModeKeys.BetupV2;

    public static string KeyForDadideZevuz => GameModeKeys.DadideZevuz;

    public static string KeyForVidoruvurev => GameModeKeys.Vidoruvurev;

    public static string KeyForAnimalSanctuary => GameModeKeys.AnimalSanctuary;

    public static string KeyForMokuBar => GameModeKeys.MokuBar;

    /// <summary>However a game beside the map ends, it has loaded a level of its own, and the map takes its place back.</summary>
    public void Clear()
    {
        var wasBesideMap = GameModeKeys.TypeOf(GameModeKey) is not (LorvaneGameType.Normal or LorvaneGameType.EndOfWorld);
        (Config, GameModeKey) = (new LevelOverrideConfiguration(), "");
        if (wasBesideMap)
            NewUICompatibilityHelper.Inst.OrNull()?.ResetLorvaneTrackId();
    }

    public bool IsSeasonalEventOverride() => GameModeKey == GameModeKeys.SeasonalEvent;

    public bool IsClubSeasonalEventOverride() => GameModeKey == GameModeKeys.ClubSeasonalEvent;

    public bool IsFriendCenterChallengeOverride() => GameModeKey == GameModeKeys.FriendCenterChallenge;

    public bool IsClubCompetitionOverride() => GameModeKey == GameModeKeys.ClubCompetition;

    public bool IsDadideZevuzGameOverride() => GameModeKey == GameModeKeys.DadideZevuz;

    public bool IsMokuBarGameOverride() => GameModeKey == GameModeKeys.MokuBar;

    public bool IsClubRaceOverride() => GameModeKey == GameModeKeys.ClubRace;

    public bool IsVidoruvurevGameOverride() => GameModeKey == GameModeKeys.Vidoruvurev;

    public bool IsAnimalSanctuaryGameOverride() => GameModeKey == GameModeKeys.AnimalSanctuary;

    public bool IsBetupV2Override() => GameModeKey == GameModeKeys.BetupV2;

    /// <summary>The end of the world and the bar count as ordinary levels.</summary>
    public bool LevelOverrideOn() => GameModeKeys.TypeOf(GameModeKey) is not (LorvaneActiveGameInfo.LorvaneGameType.Normal
        or LorvaneActiveGameInfo.LorvaneGameType.EndOfWorld or LorvaneActiveGameInfo.LorvaneGameType.MokuBar);
}
