/*
 * Declares what the rest of the game can ask of the boss track and tell it: whether an event runs,
 * what its levels are like, and how a level goes from loading to its results. The interfaces are
 * marked as game services, and WhenAbsent names the answer to give when no implementation is
 * there. Those answers describe an event that is over, with no level in progress, so that callers
 * stay on their ordinary path.
 */
using System.Collections;
using GenericScrollableBackground;

public enum VidoruvurevLevelType
{
    Normal = 0,
    MiniBoss = 1,
    Boss = 2,
}

/// <summary>
/// Unknown is also the enum's default. VidoruvurevCharacterController reads it on a state entry as
/// fitting whatever theme the event has.
/// </summary>
public enum VidoruvurevHazardTheme
{
    Unknown = 0,
    Ice = 1,
    Butterfly = 2,
}

[GameService]
public interface IVidoruvurevDbWrapper
{
    bool IsFeatureEnabled();
}

/// <summary>The track of bosses. Until it is built no event of it runs.</summary>
[GameService]
public interface IVidoruvurevEventDataProvider
{
    /// <summary>
    /// The default of bool would say that an event is still running, so the answer has to be given
    /// as true.
    /// </summary>
    [WhenAbsent(true)]
    bool IsExpired();

    long GetLevelEntryCost();

    VidoruvurevHazardTheme GetCurrentEventHazardTheme();

    string GetLevelTitle();

    /// <summary>
    /// The default of int, 0, could be taken for a real level, while -1 can't.
    /// </summary>
    [WhenAbsent(-1)]
    int GetProgressingLevelIndex();

    [WhenAbsent(-1)]
    int GetPreviousLevelIndex();

    bool HasCompletedAllLevels();

    LevelStatusData? GetCurrentLevelStatusData();

    /// <summary>
    /// True, so that a level played without an event counts as a normal game.
    /// </summary>
    [WhenAbsent(true)]
    bool IsCurrentLevelNormalGame();

    bool IsCurrentLevelTimed();

    int GetCurrentLevelTime();

    VidoruvurevLevelType GetCurrentLevelType();

    VidoruvurevLevelType GetLevelTypeAtLevelIndex(int index);

    bool DidPlayerBeatLevelReturningFrom(int previousIndex, int progressingIndex);
}

[GameService]
public interface IVidoruvurevManager
{
    void ShowMainView(MainViewShowState showState, Action? callback, ShowViewSource source);

    bool IsShowingMainView();

    void HideMainView(bool unload, bool hideOnly);

    void ReportLevelStarted();

    void ReportLevelPlayed(bool completed, bool speeded, bool streaked);

    void CheckAndUpdateSyncOnNewLevelForceQuits();
}

[GameService]
public interface IVidoruvurevStateHandler
{
    void OnGameLoaded();

    void OnGameStarted();

    void OnGameEnded(bool wonLevel, bool isOutOfTime);

    void OnPreGameExit();

    void OnResultsShown(bool won);

    void OnResultsExit();
}

[GameService]
public interface IVidoruvurevInGameController
{
    void OnLevelGameplayNearWinning();
}

[GameService]
public interface IVidoruvurevPreGameController
{
    void OnExitPreGameScreen();
}

[GameService]
public interface IVidoruvurevAnalytics
{
    void SendInGameEvent();
}

[GameService]
public interface IVidoruvurevBossLevelCautionBannerController
{
    bool ShouldShowBanner();

    void LoadAndShow();

    /// <summary>
    /// For a sequence that has to hold until the banner has played. LoadAndShow returns nothing
    /// that could be waited on.
    /// </summary>
    IEnumerator DoWaitWhileLoadingAndPlaying();
}

[GameService]
public interface IVidoruvurevTimesUpBannerController
{
    bool ShouldShowBanner();

    void LoadAndShow();

    IEnumerator DoWaitWhileLoadingAndPlaying();
}

[NotBuilt]
public partial class VidoruvurevPreGameView : Component
{
    public void Initialize()
    {
    }

    public void Disable()
    {
    }
}
