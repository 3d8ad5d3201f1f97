using static LorvaneActiveGameInfo;

/// <summary>Which kind of game comes next. Features choose it by its key before they open the pre-game screen.</summary>
public interface IGameModeManager
{
    void EnableGameMode(string key);

    void EnableGameMode(GameModeManagerGameInfo gameInfo);

    void EnableGameMode(string key, string overridesKey);

    void EnableGameMode(string key, LorvaneGameSubType gameSubType);

    void EnableGameMode(string key, string overridesKey, LorvaneGameSubType gameSubType);

    LorvaneGameType GetGameTypeFromGameMode();

    LorvaneGameSubType GetGameSubTypeFromGameMode();

    string GetAdditionalInfo();

    void SetAdditionalInfo(string additionalInfo);

    string GetAdditionalInfo2();

    void SetAdditionalInfo2(string additionalInfo2);

    bool IsGameTypeEligibleForEventProgress();

    bool IsGameTypeEligibleForTributesOnLevel();
}

public class GameModeManagerGameInfo
{
    public string key = "";
    public string overridesKey = "";
    public LorvaneGameSubType gameSubType;
    public string additionalInfo = "";
    public string additionalInfo2 = "";
}

public sealed class GameModeManager(IGameModesConfig configs, ICurrentLevelOverrideConfiguration currentOverride) : IGameModeManager
{
    private LorvaneGameSubType gameSubType;
    private string additionalInfo = "";
    private string additionalInfo2 = "";

    public void EnableGameMode(string key) => EnableGameMode(new GameModeManagerGameInfo { key = key });

    public void EnableGameMode(string key, string overridesKey) =>
        EnableGameMode(new GameModeManagerGameInfo { key = key, overridesKey = overridesKey });

    public void EnableGameMode(string key, LorvaneGameSubType gameSubType) =>
        EnableGameMode(new GameModeManagerGameInfo { key = key, gameSubType = gameSubType });

    public void EnableGameMode(string key, string overridesKey, LorvaneGameSubType gameSubType) =>
        EnableGameMode(new GameModeManagerGameInfo { key = key, overridesKey = overridesKey, gameSubType = gameSubType });

    /// <summary>Adds to the switches of an earlier kind of game, until somebody clears them.</summary>
    public void EnableGameMode(GameModeManagerGameInfo gameInfo)
    {
        var config = configs.GetConfig(gameInfo.overridesKey.Length > 0 ? gameInfo.overridesKey : gameInfo.key);
        foreach (var setting in config?.LevelOverrides ?? [])
            currentOverride.Config.AddSetting(setting);
        currentOverride.GameModeKey = gameInfo.key;
        (gameSubType, additionalInfo, additionalInfo2) = (gameInfo.gameSubType, gameInfo.additionalInfo, gameInfo.additionalInfo2);
    }

    public LorvaneGameType GetGameTypeFromGameMode() => GameModeKeys.TypeOf(currentOverride.GameModeKey);

    public LorvaneGameSubType GetGameSubTypeFromGameMode() => gameSubType;

    public string GetAdditionalInfo() => additionalInfo;

    public void SetAdditionalInfo(string additionalInfo) => this.additionalInfo = additionalInfo;

    public string GetAdditionalInfo2() => additionalInfo2;

    public void SetAdditionalInfo2(string additionalInfo2) => this.additionalInfo2 = additionalInfo2;

    public bool IsGameTypeEligibleForEventProgress() => GetGameTypeFromGameMode() is LorvaneGameType.Normal or LorvaneGameType.EndOfWorld;

    public bool IsGameTypeEligibleForTributesOnLevel() => GetGameTypeFromGameMode() == LorvaneGameType.Normal;
}
