using System.Collections;
using GenericScrollableBackground;

/// <summary>What happens around the levels of the boss track: the story on the map, and the characters during a game.</summary>
public interface IVidoruvurevStateHandler
{
    event Action? OnLifeLost;

    /// <summary>Once for each event. The answer is true behind an intro.</summary>
    void ShowIntroView(Action<bool> onFinishedCallback);

    void OnGameLoaded();

    void OnGameStarted();

    void OnGameEnded(bool wonLevel, bool isOutOfTime);

    IEnumerator OnMainViewShown(ShowViewSource source);

    void OnMainViewExited();

    void OnPreGameShown();

    void OnPreGameExit();

    void OnResultsShown(bool wonLevel);

    void OnResultsExit();

    void OnLivesRefilled();

    /// <summary>The map has told all that it has to tell, so levels can be entered.</summary>
    bool IsMainViewRoutineFinished { get; }
}

/// <inheritdoc cref="IVidoruvurevStateHandler"/>
public sealed partial class VidoruvurevStateHandler(IScrollableBackgroundManager backgroundMgr, IVidoruvurevEventDataProvider eventProvider,
    IVidoruvurevDbWrapper configDb, IVidoruvurevCharacterManager characterManager, IVidoruvurevSyncNamespace syncNamespace,
    IVidoruvurevPreGameController preGameController, IVidoruvurevInGameController inGameController,
    IVidoruvurevLivesHudSideloaderController livesHudSideloaderController, IVidoruvurevNoteController noteController,
    IVidoruvurevEventIntroController introController, IVidoruvurevEventOutroController outroController,
    IVidoruvurevAnalytics analytics, IPlayerMarkerController playerMarkerController) : IVidoruvurevStateHandler
{
    private const string ZIV_LIVES_ZERO_SLEEP_ANIM = "Sleep_show";
    private const string ZIV_LIVES_REFILLED_WAKE_UP = "CelebrateSpin";

    public event Action? OnLifeLost;

    public bool IsMainViewRoutineFinished { get; private set; }

    public void ShowIntroView(Action<bool> onFinishedCallback)
    {
        if (syncNamespace.HasIntroShownForCurrentEvent())
        {
            onFinishedCallback(false);
            return;
        }
        introController.LoadAndShow(intro =>
        {
            if (intro.Exists())
            {
                intro.Show(onFinishedCallback);
                return;
            }
            HOKU.Error("Failed to load vidoruvurev intro view", HOKU.Topic.VIDORUVUREV);
            onFinishedCallback(true);
        });
    }

    public void OnGameLoaded() => inGameController.ShowInGameScreen();

    public void OnGameStarted()
    {
    }

    public void OnGameEnded(bool wonLevel, bool isOutOfTime)
    {
        if (eventProvider.GetCurrentLevelType() == VidoruvurevLevelType.Normal)
            return;
        if (eventProvider.GetCurrentLevelCharacter() is var character and not VidoruvurevCharacter.Unknown)
            characterManager.OnLevelGameplayEnded(wonLevel, character);
        if (wonLevel && eventProvider.GetCurrentLevelType() == VidoruvurevLevelType.Boss)
            livesHudSideloaderController.UnloadViewPrefabInstance();
    }

    public void OnMainViewExited()
    {
        if (configDb.IsEventActive())
            livesHudSideloaderController.HideLivesView();
        else
            livesHudSideloaderController.UnloadViewPrefabInstance();
    }

    public void OnPreGameShown() => preGameController.SetupPreGameScreen();

    public void OnPreGameExit() => preGameController.OnExitPreGameScreen();

    public void OnResultsShown(bool wonLevel)
    {
        // A win has moved the player on, except from the last level.
        var level = wonLevel && !eventProvider.HasCompletedAllLevels() ? eventProvider.GetPreviousLevelIndex() : eventProvider.GetProgressingLevelIndex();
        if (eventProvider.GetCharacterAtLevelIndex(level) is var character and not VidoruvurevCharacter.Unknown)
            characterManager.OnResultsShown(wonLevel, character);
        characterManager.OnResultsShown(wonLevel, VidoruvurevCharacter.Ziv);
        inGameController.OnResultsShown();
        if (!wonLevel)
            OnLifeLost?.Invoke();
    }

    public void OnResultsExit()
    {
        inGameController.HideInGameScreen();
        characterManager.ResetCharacters();
    }

    public void OnLivesRefilled() => playerMarkerController.CurrentCharacter?.PlayAnim(ZIV_LIVES_REFILLED_WAKE_UP);
}
