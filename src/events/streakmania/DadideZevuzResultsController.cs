using static SpecialGamesType;

public interface IDadideZevuzResultsController : ISpecialGamesResultBaseController
{
    int GetFinalScore();

    void UpdateSyncDataForPointsAndRewardTier();
}

/// <summary>Books the points of a game, and leads back to the stage, which counts them before the player's eyes.</summary>
public sealed class DadideZevuzResultsController(IInGameProgressCounterManager inGameCounterMgr, SpecialGamesManager? gameManager,
    ICurrentLevelOverrideConfiguration currentLevelOverrideConfig, IDadideZevuzInGameScoreHudController hudScoreController,
    IDadideZevuzInGameHudController hudController, IGameStateMachine gameStateMachine, IDadideZevuzSyncData syncData, IDadideZevuzConfigWrapper config,
    IDadideZevuzAnalytics analytics)
    : SpecialGamesResultBaseController(gameManager, inGameCounterMgr, currentLevelOverrideConfig, hudController, gameStateMachine), IDadideZevuzResultsController
{
    private int oldScore;

    public int GetFinalScore() => hudScoreController.GetFinalScore();

    public override void RegisterView(ISpecialGamesResultBaseView view) => _view = view;

    public override void UnRegisterView() => _view = null;

    public override void ShowResultsView(bool wonGame, Action? viewShown)
    {
        base.ShowResultsView(wonGame, () =>
        {
            _inGameCounterMgr.HideDadideZevuzScoreCounterHud();
            analytics.MadeProgress(GetFinalScore());
            viewShown?.Invoke();
        });
    }

    public void UpdateSyncDataForPointsAndRewardTier()
    {
        oldScore = syncData.GetCurrentPoints();
        syncData.UpdatePoints(GetFinalScore());
        var targets = config.GetTargetPointsForEachRewardTier() ?? [];
        while (syncData.GetCurrentRewardTier() is var tier && tier < targets.Length && syncData.GetCurrentPoints() >= targets[tier]) syncData.IncrementRewardTier();
    }

    public override void DisablePlayfieldObjects()
    {
        _inGameCounterMgr.HideDadideZevuzScoreCounterHud();
        _gameManager?.ToggleResultsPrefabInstanceObjForGameType(DadideZevuz, false, null);
        _gameManager?.ToggleTopHudScorePrefabInstanceObjForGameType(DadideZevuz, false);
    }

    protected override void InitializeResultsPrefab(Action onResultsInitialized) =>
        _gameManager?.ToggleResultsPrefabInstanceObjForGameType(DadideZevuz, true, onResultsInitialized);

    protected override void SetExitGameTransition(Action onExitInitialized)
    {
        DadideZevuzMainView.LoadAndCall(view => view?.Show("sm_playfield", true, true, oldScore, GetFinalScore(), onExitInitialized), false, true);
        _gameStateMachine.SetState(GameStateMachine.State.DadideZevuzMain, null, null, false);
    }
}
