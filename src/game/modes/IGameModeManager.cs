using static LorvaneActiveGameInfo;

/// <summary>Which kind of game comes next. Features choose it by its key before they open the pre-game screen.</summary>
[GameService]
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

    [WhenAbsent(true)]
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
