using static LorvaneActiveGameInfo;

/// <summary>The screen before a level: its stars, boosters and price. Here stands the state that all its sides share.</summary>
[NotBuilt]
public partial class LorvanePreGame : UIBaseController, IFullScreenObject, ILorvanePreGame
{
    public const string SCREEN_KEY = "pre_game_screen";
    public const int MaxTimedRewardToShow = 3;

    public static readonly string DEFAULT_SEASONAL_EVENT_SCENE_NAME = "loc_SeasonalEvent";
    public static bool UsePreGameIconsV1;
    public static bool ClearRideIfNotEligible = true;

    public static LorvanePreGame? Inst { get; protected set; }

    public PowerUp? slot1PowerUpPrefab;
    public PowerUp? slot2PowerUpPrefab;
    public PowerUp? slot3PowerUpPrefab;
    public bool preGameImprovement;
    public bool showTimedRewards;
    public bool showIslandOnHide = true;

    [NotStored]
    public PlayfieldData? levelData;

    [NotStored]
    public LorvaneGameType gameType;

    public string ScreenKey => SCREEN_KEY;

    public static void LoadAndCall(Action<LorvanePreGame?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public bool IsShowing() => false;

    public void Hide(bool showIsland)
    {
    }

    public void RemovedFromCurrentlyHiddenList()
    {
    }

    CoroutineHandle? IFullScreenObject.Show(string? previousScreenKey, object? showCfgForScreenUnderneath) => null;

    public void OnEnterGame()
    {
    }

    public void UpdatePreGameScreen()
    {
    }

    public void UpdatePlayfieldDataByGameType()
    {
    }

    public void TryDecrementAndFlipUsableItemDisplays()
    {
    }

    public bool ShouldShowTimedRewards() => false;

    public bool DailyBonusConsolidationOn() => false;

    public void SetPlayButtonInteractable(bool interactable)
    {
    }

    public void SetExitButtonInteractable(bool interactable)
    {
    }

    public void SetPregameButtonsInteractivity(bool interactable)
    {
    }

    public void SetParticleFxVisibility(bool visible)
    {
    }

    public void ResetPowerUps()
    {
    }

    public void UpdateBoosterCounters()
    {
    }

    public void ShowInGameBoosters()
    {
    }

    public void OnPlayButtonClick()
    {
    }

    public CoroutineHandle? OnCloseButtonClick() => null;

    public CoroutineHandle? OnCloseButtonClick(bool playerClosedViaXButton) => null;

    /// <summary>Which star sockets show.</summary>
    public enum PreGameStarShowState
    {
        GOAL = 0,
        GOALSPEED = 1,
        ALL = 2,
        NONE = 3,
    }
}
