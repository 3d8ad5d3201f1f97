using GenericScrollableBackground;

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

/// <summary>How the map opens this time, and what it does then.</summary>
public interface IEndOfWorldMainViewShowConfig
{
    bool ShowLevelPath { get; }

    bool ShowCharacter { get; }

    bool ShouldUpdatePreviousState { get; }

    bool ShouldEnableRaycaster { get; }

    /// <summary>It is the player's home, and not the scenery behind a game.</summary>
    bool IsIslandViewState { get; }

    bool ShouldShowLoadingClouds { get; }

    bool ShouldShowMapLoadDips { get; set; }

    bool ShouldShowAfterLevelDips { get; }

    IMoveableLevelMarker MokuLevelMarker { get; }

    IMoveableLevelMarker ZuvsTreasureLevelMarker { get; }

    bool ShouldLoadLevelOnFinishedShow { get; }

    bool ShouldShowExpertTrackOnFinishedShow { get; }

    EndOfWorldMainViewShowState ShowState { get; }

    void InitMokuLevelMarker(int initialLevelIndex, int targetLevelIndex);

    void InitZuvsTreasureLevelMarker(int initialLevelIndex, int targetLevelIndex);

    void SetExpertTrackToShow();

    void LevelLoaded();
}

/// <inheritdoc cref="IEndOfWorldMainViewShowConfig"/>
public sealed class EndOfWorldMainViewShowConfig : IEndOfWorldMainViewShowConfig
{
    public EndOfWorldMainViewShowConfig(EndOfWorldMainViewShowState showState, bool fromResultsScreen = false)
    {
        ShowState = showState;
        if (!Enum.IsDefined(showState))
            HOKU.Error("EndOfWorldMainViewSettings does not support showState", HOKU.Topic.END_OF_WORLD, $"{showState}");
        if (!IsIslandViewState)
        {
            ShouldShowLoadingClouds = true;
            return;
        }
        ShowLevelPath = ShowCharacter = ShouldUpdatePreviousState = ShouldEnableRaycaster = true;
        ShouldShowLoadingClouds = showState != EndOfWorldMainViewShowState.IslandView_Idle_No_Loading_Cloud;
        ShouldLoadLevelOnFinishedShow = showState == EndOfWorldMainViewShowState.IslandView_StartTargetLevel;
        ShouldShowMapLoadDips = !(ShouldLoadLevelOnFinishedShow && fromResultsScreen);
        ShouldShowAfterLevelDips = fromResultsScreen && ShouldShowLoadingClouds;
    }

    public bool ShouldShowMapLoadDips { get; set; }

    public bool ShouldShowAfterLevelDips { get; }

    public bool ShowLevelPath { get; }

    public bool ShowCharacter { get; }

    public bool ShouldUpdatePreviousState { get; }

    public bool ShouldEnableRaycaster { get; }

    public bool ShouldShowLoadingClouds { get; }

    public IMoveableLevelMarker MokuLevelMarker { get; private set; } = new MoveableLevelMarker(0, 0);

    public IMoveableLevelMarker ZuvsTreasureLevelMarker { get; private set; } = new MoveableLevelMarker(0, 0);

    public bool ShouldLoadLevelOnFinishedShow { get; private set; }

    public bool ShouldShowExpertTrackOnFinishedShow { get; private set; }

    public EndOfWorldMainViewShowState ShowState { get; }

    public bool IsIslandViewState => ShowState != EndOfWorldMainViewShowState.GamePlayDeco;

    public void InitMokuLevelMarker(int initialLevelIndex, int targetLevelIndex) =>
        MokuLevelMarker = new MoveableLevelMarker(initialLevelIndex, targetLevelIndex);

    public void InitZuvsTreasureLevelMarker(int initialLevelIndex, int targetLevelIndex) =>
        ZuvsTreasureLevelMarker = new MoveableLevelMarker(initialLevelIndex, targetLevelIndex);

    public void SetExpertTrackToShow() => ShouldShowExpertTrackOnFinishedShow = true;

    public void LevelLoaded() => ShouldLoadLevelOnFinishedShow = false;
}
