/// <summary>
/// Lets code ask which settings the current kind of game overrides for its levels, one setting at a
/// time through Config or by kind through the checks.
/// </summary>
public interface ILevelOverrideConfiguration
{
    void AddSetting(LevelOverrideSettings setting);

    bool HasSetting(LevelOverrideSettings setting);
}

/// <summary>What the current kind of game switches for its levels.</summary>
[GameService]
public interface ICurrentLevelOverrideConfiguration
{
    ILevelOverrideConfiguration Config { get; }

    string GameModeKey { get; set; }

    /// <summary>
    /// The pre-game screen calls this as it closes, before it leads the player back.
    /// </summary>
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
