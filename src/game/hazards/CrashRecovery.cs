/// <summary>Remembers that a game is in progress, so that the next run knows how this one ended.</summary>
public partial class CrashRecovery : IStorableRoot
{
    public const string KEY = "CrashRecovery";
    public const string ANALYTIC_ACTION = "crash_recovery";

    public static bool FEATURE_ENABLED = true;
    public static bool ITEM_RECOVERY_ENABLED;
    public static ExitStatus debugExitStatus = ExitStatus.NOT_INITIALIZED;

    private static CrashRecovery? saveData;

    public bool inGame;
    public bool backgrounded;
    public string? gameType;

    /// <summary>A game of the club's competition that broke off. It stays until the server has answered.</summary>
    public bool owesClubCompetitionPlay;

    // A host that starts is a new run of the program, which knows the last one from the disk.
    static CrashRecovery() => FrameSystems.AddReset(static () => saveData = null);

    public enum ExitStatus
    {
        NOT_INITIALIZED = 0,
        EXIT_NOT_DURING_GAME = 1,
        QUIT_DURING_GAME = 2,
        CRASH_DURING_GAME = 3,
    }

    /// <summary>Reports how the last run ended, once for each start.</summary>
    public static void Initialize()
    {
        EnsureInternalInitialization();
        CheckPerformRecovery();
    }

    public static void BeforeGameStart(string gameType) => Remember(true, gameType);

    public static void OnGameEnd() => Remember(false, "");

    /// <summary>A phone has put the program into the background before it ends; a window is closed without that, and is no crash either.</summary>
    public static void ApplicationQuit() => OnPause(true);

    public static void RemoveLocalData()
    {
        if (saveData is null)
            return;
        saveData.Reset();
        Save();
        if (SystemPause.InstExists)
            SystemPause.Inst.onPause -= OnPause;
        saveData = null;
    }

    public static ExitStatus GetExitStatus() => saveData switch
    {
        null => ExitStatus.NOT_INITIALIZED,
        { inGame: false } => ExitStatus.EXIT_NOT_DURING_GAME,
        { backgrounded: true } => ExitStatus.QUIT_DURING_GAME,
        _ => ExitStatus.CRASH_DURING_GAME,
    };

    public static string StateToString() => saveData is { } state
        ? $"FEATURE_ENABLED:{FEATURE_ENABLED}, inGame:{state.inGame}, backgrounded:{state.backgrounded}, gameType:{state.gameType}, "
            + $"lastSessionExitStatus:{debugExitStatus}, "
        : $"No State (saveData==null) - Feature Enabled:{FEATURE_ENABLED}";

    public void GetInfo(out string KEY) => KEY = CrashRecovery.KEY;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    private static void EnsureInternalInitialization()
    {
        if (!FEATURE_ENABLED || saveData is not null)
            return;
        GamePrefs.Inst.Load(ref saveData);
        saveData ??= new CrashRecovery();
        SystemPause.Inst.onPause += OnPause;
    }

    private static void CheckPerformRecovery()
    {
        if (!FEATURE_ENABLED)
            return;
        debugExitStatus = GetExitStatus();
        if (debugExitStatus != ExitStatus.EXIT_NOT_DURING_GAME)
            UIAnalyticHelper.SendLegacyUIEvent(ANALYTIC_ACTION,
                debugExitStatus == ExitStatus.CRASH_DURING_GAME ? "UNKNOWN" : debugExitStatus.ToString(), saveData?.gameType);
        var broken = saveData?.gameType ?? "";
        saveData?.Reset();
        PerformCrashRecovery(debugExitStatus, broken);
        Save();
    }

    private static void Remember(bool inGame, string gameType)
    {
        EnsureInternalInitialization();
        if (!FEATURE_ENABLED || saveData is null)
            return;
        saveData.Reset();
        (saveData.inGame, saveData.gameType) = (inGame, gameType);
        Save();
    }

    private static void OnPause(bool paused)
    {
        if (saveData is null)
            return;
        saveData.backgrounded = paused;
        Save();
    }

    /// <summary>Written at once, as the program may be gone the next moment.</summary>
    private static void Save() => GamePrefs.Inst.Save(saveData, true);

    private void Reset() => (inGame, backgrounded, gameType) = (false, false, null);
}
