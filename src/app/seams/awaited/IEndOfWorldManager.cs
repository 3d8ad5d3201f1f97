/// <summary>The track after the last island.</summary>
[GameService]
public interface IEndOfWorldManager
{
    bool IsShowingMainView();

    void ShowMainView(EndOfWorldMainViewShowState showState, Action? onFinishedShowCallback, EndOfWorldShowViewSource source);
}

public interface IEndOfWorldMainView : IFullScreenView;

public enum EndOfWorldMainViewShowState
{
    IslandView_Idle,
    IslandView_Idle_No_Loading_Cloud,
    IslandView_StartTargetLevel,
    GamePlayDeco,
}

/// <summary>Who opened the map of the end of the world.</summary>
public enum EndOfWorldShowViewSource
{
    NotDefined,
    Dips,
    IslandSelector,
    EventCenter,
    ResultsScreen,
    ClubScreen,
    ZuvsTreasure,
    FromStartup,
    FromFlagSign,
}
