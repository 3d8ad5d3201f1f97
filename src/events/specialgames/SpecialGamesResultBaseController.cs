public interface ISpecialGamesResultBaseController
{
    void RegisterView(ISpecialGamesResultBaseView view);

    void UnRegisterView();

    void ShowResultsView(bool wonGame, Action? viewShown);

    void ExitFromGameToMainView();

    void DisablePlayfieldObjects();
}

/// <summary>The results of a special game, and the way from them back to its main screen.</summary>
public abstract class SpecialGamesResultBaseController(
    SpecialGamesManager? gameManager, IInGameProgressCounterManager inGameCounterMgr, ICurrentLevelOverrideConfiguration currentLevelOverrideConfig,
    ISpecialGamesHudBaseController hudController, IGameStateMachine gameStateMachine) : ISpecialGamesResultBaseController
{
    protected readonly IInGameProgressCounterManager _inGameCounterMgr = inGameCounterMgr;
    protected readonly ICurrentLevelOverrideConfiguration _currentLevelOverrideConfig = currentLevelOverrideConfig;
    protected readonly ISpecialGamesHudBaseController _hudController = hudController;
    protected readonly IGameStateMachine _gameStateMachine = gameStateMachine;
    protected ISpecialGamesResultBaseView? _view;

    private static readonly Action OnExitInitialized = static () => TransitionManager.TransitionOut(0);

    /// <summary>It belongs to the scene, and a new scene has a new one.</summary>
    protected SpecialGamesManager? _gameManager => gameManager.Exists() ? gameManager : gameManager = SpecialGamesManager.GetInstance;

    public abstract void RegisterView(ISpecialGamesResultBaseView view);

    public abstract void UnRegisterView();

    public abstract void DisablePlayfieldObjects();

    public virtual void ShowResultsView(bool wonGame, Action? viewShown) => InitializeResultsPrefab(() =>
    {
        _view?.ShowResultsView(wonGame, _hudController.HasGameEndedOnTimerExpiration);
        viewShown?.Invoke();
    });

    public void ExitFromGameToMainView()
    {
        _currentLevelOverrideConfig.Clear();
        SetExitGameTransition(OnExitInitialized);
    }

    protected abstract void InitializeResultsPrefab(Action onResultsInitialized);

    /// <summary>Shows the main screen of the game and moves the game's state there.</summary>
    protected abstract void SetExitGameTransition(Action onExitInitialized);
}
