using System.Globalization;

/// <summary>Where the player stands on the boss track. Levels count from 0.</summary>
public interface IVidoruvurevEventDataProvider
{
    bool IsExpired();

    bool HasCompletedAllLevels();

    /// <summary>The level that is played next. It stays on the last one.</summary>
    int GetProgressingLevelIndex();

    int GetPreviousLevelIndex();

    LevelStatusData? GetCurrentLevelStatusData();

    LevelStatusData? GetLevelStatusData(int levelIndex);

    bool DidPlayerLoseLevel(int levelIndex);

    bool IsValidLevelIndex(int levelIndex);

    bool DidPlayerBeatLevel(int levelIndex);

    bool DidPlayerBeatLevelReturningFrom(int previousLevelIndex, int currentLevelIndex);

    bool IsCurrentLevelNormalGame();

    bool IsCurrentLevelTimed();

    int GetCurrentLevelTime();

    long GetLevelEntryCost();

    string GetLevelTitle();

    int GetNextMiniBossLevelIndex();

    int GetNextNoteIndex();

    VidoruvurevLevelType GetCurrentLevelType();

    VidoruvurevLevelType GetLevelTypeAtLevelIndex(int levelIndex);

    VidoruvurevCharacter GetCurrentLevelCharacter();

    VidoruvurevCharacter GetCharacterAtLevelIndex(int levelIndex);

    VidoruvurevHazardTheme GetCurrentEventHazardTheme();
}

/// <inheritdoc cref="IVidoruvurevEventDataProvider"/>
public sealed class VidoruvurevEventDataProvider(IVidoruvurevSyncNamespace syncNamespace, IVidoruvurevDbWrapper vidoruvurevDb,
    IGameStateMachine gameStateMachine, ITextWrapper textWrapper) : IVidoruvurevEventDataProvider
{
    private const int INVALID_GAME_TIMER_TIME = 0;
    private const int INVALID_LEVEL_INDEX = -1;
    private const long UsualEntryCost = 3000;

    public bool IsExpired() => syncNamespace.HasCurrentEventExpired();

    public bool HasCompletedAllLevels() => syncNamespace.CompletedAllLevels();

    public int GetProgressingLevelIndex() => syncNamespace.CurrentLevelNode;

    public int GetPreviousLevelIndex() => syncNamespace.GetPreviousLevelIndex();

    public LevelStatusData? GetCurrentLevelStatusData() => GetLevelStatusData(GetProgressingLevelIndex());

    public LevelStatusData? GetLevelStatusData(int levelIndex) => syncNamespace.GetLevelStatusData(levelIndex);

    public bool DidPlayerLoseLevel(int levelIndex) => syncNamespace.DidPlayerLoseLevel(levelIndex);

    public bool IsValidLevelIndex(int levelIndex) => syncNamespace.IsValidLevelIndex(levelIndex);

    public bool DidPlayerBeatLevel(int levelIndex) => syncNamespace.DidPlayerBeatLevel(levelIndex);

    public bool DidPlayerBeatLevelReturningFrom(int previousLevelIndex, int currentLevelIndex) =>
        syncNamespace.DidPlayerBeatLevelReturningFrom(previousLevelIndex, currentLevelIndex);

    public bool IsCurrentLevelNormalGame() => GetCurrentLevelConfig() is { LevelType: VidoruvurevLevelType.Normal };

    public bool IsCurrentLevelTimed() => !IsCurrentLevelNormalGame() && GetCurrentLevelTime() != INVALID_GAME_TIMER_TIME;

    public int GetCurrentLevelTime() => GetCurrentLevelConfig()?.LevelBossTimer ?? INVALID_GAME_TIMER_TIME;

    public long GetLevelEntryCost() => vidoruvurevDb.GetActiveEventGeneralConfig()?.EntryCostPerLevel ?? UsualEntryCost;

    /// <summary>After a game, a level that was just won is still the one that is spoken of.</summary>
    public string GetLevelTitle()
    {
        var (previous, level) = (GetPreviousLevelIndex(), GetProgressingLevelIndex());
        if (gameStateMachine.GetState() is GameStateMachine.State.GamePlay or GameStateMachine.State.GameResult
            && GetLevelStatusData(level) is not { timesStarted: > 0 } && DidPlayerBeatLevelReturningFrom(previous, level))
            level = previous;
        return textWrapper.TranslateIfContains("vidoruvurev_level_title", [(level + 1).ToString(CultureInfo.InvariantCulture)]);
    }

    public int GetNextMiniBossLevelIndex() => GetNextIndex(static level => level.LevelType == VidoruvurevLevelType.MiniBoss);

    public int GetNextNoteIndex() => GetNextIndex(static level => level.HasNoteAfterLevelCompletion);

    public VidoruvurevLevelType GetCurrentLevelType() => GetLevelTypeAtLevelIndex(GetProgressingLevelIndex());

    public VidoruvurevLevelType GetLevelTypeAtLevelIndex(int levelIndex) =>
        vidoruvurevDb.GetActiveEventLevelConfigAtIndex(levelIndex)?.LevelType ?? VidoruvurevLevelType.Normal;

    public VidoruvurevCharacter GetCurrentLevelCharacter() => GetCharacterAtLevelIndex(GetProgressingLevelIndex());

    public VidoruvurevCharacter GetCharacterAtLevelIndex(int levelIndex) => vidoruvurevDb.GetActiveEventGeneralConfig() is not { } rules
        ? VidoruvurevCharacter.Unknown
        : vidoruvurevDb.GetLevelConfigAtIndex(rules, levelIndex)?.LevelType switch
        {
            VidoruvurevLevelType.Boss => rules.Boss,
            VidoruvurevLevelType.MiniBoss => rules.MiniBoss,
            _ => VidoruvurevCharacter.Unknown,
        };

    public VidoruvurevHazardTheme GetCurrentEventHazardTheme() =>
        vidoruvurevDb.GetActiveEventGeneralConfig()?.HazardTheme ?? VidoruvurevHazardTheme.Unknown;

    private IVidoruvurevLevelConfig? GetCurrentLevelConfig() => vidoruvurevDb.GetActiveEventLevelConfigAtIndex(GetProgressingLevelIndex());

    private int GetNextIndex(Func<IVidoruvurevLevelConfig, bool> matches) => vidoruvurevDb.GetActiveEventLevelConfigs()?
        .Where(level => level.LevelNumber > GetProgressingLevelIndex() && matches(level))
        .MinBy(static level => level.LevelNumber)?.LevelNumber ?? INVALID_LEVEL_INDEX;
}
