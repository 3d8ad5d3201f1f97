using System.Collections;

public enum EndOfWorldMainViewShowState
{
    IslandView_Idle = 0,
    IslandView_Idle_No_Loading_Cloud = 1,
    IslandView_StartTargetLevel = 2,
    GamePlayDeco = 3,
}

public enum EndOfWorldShowViewSource
{
    NotDefined = 0,
    Dips = 1,
    IslandSelector = 2,
    EventCenter = 3,
    ResultsScreen = 4,
    ClubScreen = 5,
    ZuvsTreasure = 6,
    FromStartup = 7,
    FromFlagSign = 8,
}

public interface IEndOfWorldMainView;

public interface IEndOfWorldMainViewShowConfig;

public interface IEndOfWorldSeason
{
    string Id { get; }

    string SeasonName { get; }

    string Theme { get; }

    DateTime EndTime { get; }
}

/// <summary>The endless track after the last island. Until it is built nobody gets there.</summary>
[GameService]
public interface IEndOfWorldManager
{
    bool CanAccessEndOfWorld();

    bool IsSeasonAvailable();

    [WhenAbsent(true)]
    bool IsCurrentSeasonEnded();

    IEndOfWorldSeason? GetCurrentSeason(bool loadGraphics);

    string TryGetSeasonNameByTime(DateTime time);

    bool DidVistEndOfWorldLast();

    bool DoesMainViewExist();

    bool IsShowingMainView();

    bool IsIslandViewStateShowing();

    bool ShouldShowIslandSelectorPanel();

    void ShowMainView(EndOfWorldMainViewShowState showState, Func<IEnumerator>? onFinishedShowCallback, EndOfWorldShowViewSource source);

    void ShowMainView(IEndOfWorldMainViewShowConfig showConfig, Func<IEnumerator>? onFinishedShowCallback,
        EndOfWorldShowViewSource source);

    void HideMainView(bool unload, bool resetMokuMarkerFallFromSky);

    void PreventIslandViewFinalAction();

    bool IsOnProgressingLevel();

    [WhenAbsent(-1)]
    int GetProgressingLevelIndex();

    LevelStatusData? GetLevelStatusData(int levelIndex);

    void ReportLevelStarted();

    void ReportLevelPlayed(bool completed, bool speeded, bool streaked, IEndOfWorldAnalytics analytics);

    void StartRide();
}
