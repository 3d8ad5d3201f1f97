/// <summary>Remembers that a game was in progress when the program ended.</summary>
[NotBuilt]
public partial class CrashRecovery
{
    public enum ExitStatus
    {
        NOT_INITIALIZED = 0,
        EXIT_NOT_DURING_GAME = 1,
        QUIT_DURING_GAME = 2,
        CRASH_DURING_GAME = 3,
    }

    public static void Initialize()
    {
    }

    public static void BeforeGameStart(string gameType)
    {
    }

    public static void OnGameEnd()
    {
    }

    public static void ApplicationQuit()
    {
    }

    public static void RemoveLocalData()
    {
    }
}
