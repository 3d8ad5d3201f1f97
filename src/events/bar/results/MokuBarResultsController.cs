/// <summary>
/// Tallies the fruit uncovered in a game, prepares it for the results screen and leads from the
/// game back to the bar. Counts are added by type while the tally is open; the view reads them as
/// icon data when it shows and clears them when it hides, so the next game starts from nothing. The
/// controller also switches the results and score objects on and off through the game manager.
/// </summary>
public interface IMokuBarResultsController : ISpecialGamesResultBaseController
{
    /// <summary>Adds what came free to the tally of the game.</summary>
    void InitializeUncoveredFruitCardsForResults(Dictionary<IngredientType, int> uncovered);

    void PlayGameEndCardFadeAnim(List<MokuBarGameFruitCard> coveredCards);

    /// <summary>
    /// Leaves out TrashSpace, types without a config, and fruit that guests want but the player
    /// didn't uncover.
    /// </summary>
    Dictionary<IngredientType, MokuBarResultsController.FruitIconData> GetUncoveredFruitIconDataMap();

    bool NoFruitsCollected();

    void ClearUncoveredFruitCardsMap();
}

/// <summary>Counts the fruit of a game, shows it at the end, and leads back to the bar.</summary>
public sealed class MokuBarResultsController(SpecialGamesManager? gameManager, IInGameProgressCounterManager inGameCounterMgr,
    ICurrentLevelOverrideConfiguration currentLevelOverrideConfig, IMokuBarGameHudController hudController, IGameStateMachine gameStateMachine,
    IMokuBarConfigWrapper _configWrapper, IMokuBarInventorySyncService _inventorySyncService)
    : SpecialGamesResultBaseController(gameManager, inGameCounterMgr, currentLevelOverrideConfig, hudController, gameStateMachine), IMokuBarResultsController
{
    /// <summary>
    /// Counts by type for the current game. TrashSpace is kept here too and is filtered out only
    /// when read.
    /// </summary>
    private readonly Dictionary<IngredientType, int> _uncoveredFruitCardsMap = [];

    public void InitializeUncoveredFruitCardsForResults(Dictionary<IngredientType, int> uncovered)
    {
        // Adds to what is there instead of replacing it: 2 of a type followed by 3 more gives 5.
        // It can therefore be called several times in one game.
        foreach (var (type, count) in uncovered)
            _uncoveredFruitCardsMap[type] = _uncoveredFruitCardsMap.GetValueOrDefault(type) + count;
    }

    public void PlayGameEndCardFadeAnim(List<MokuBarGameFruitCard> coveredCards) => coveredCards.ForEach(static card => card.PlayFadeAnim());

    /// <summary>First those that the guests want.</summary>
    public Dictionary<IngredientType, FruitIconData> GetUncoveredFruitIconDataMap() => _inventorySyncService.GetAllUniqueIngredientsForActiveEvent()
        .Select(static one => one.ingredientType).Concat(_uncoveredFruitCardsMap.Keys).Distinct()
        .Where(type => type != IngredientType.TrashSpace && _uncoveredFruitCardsMap.ContainsKey(type))
        .Select(_configWrapper.GetIngredientConfigForType).OfType<MokuBarIngredientConfig>()
        .ToDictionary(static one => one.ingredientType, one => new FruitIconData(one.ingredientType, one.ingredientImageUrl, _uncoveredFruitCardsMap[one.ingredientType]));

    /// <summary>
    /// True for an empty tally as well, because All holds when there is nothing to test. With only
    /// TrashSpace it is also true; a single other type makes it false, whatever its count.
    /// </summary>
    public bool NoFruitsCollected() => _uncoveredFruitCardsMap.Keys.All(static type => type == IngredientType.TrashSpace);

    /// <summary>
    /// Call it only when the results are no longer needed, as both the icons and the closing text
    /// are drawn from this tally.
    /// </summary>
    public void ClearUncoveredFruitCardsMap() => _uncoveredFruitCardsMap.Clear();

    public override void RegisterView(ISpecialGamesResultBaseView view) => _view = view;

    public override void UnRegisterView() => _view = null;

    /// <summary>
    /// Hides the inventory display, the results and the top score. The last two are skipped when
    /// there is no game manager.
    /// </summary>
    public override void DisablePlayfieldObjects()
    {
        _inGameCounterMgr.HideMokuBarInventoryHud();
        _gameManager?.ToggleResultsPrefabInstanceObjForGameType(SpecialGamesType.MokuBar, false, null);
        _gameManager?.ToggleTopHudScorePrefabInstanceObjForGameType(SpecialGamesType.MokuBar, false);
    }

    /// <summary>
    /// The callback is handed to the game manager, which is the only one to get it; with no manager
    /// this method doesn't call it.
    /// </summary>
    protected override void InitializeResultsPrefab(Action onResultsInitialized) =>
        _gameManager?.ToggleResultsPrefabInstanceObjForGameType(SpecialGamesType.MokuBar, true, onResultsInitialized);

    protected override void SetExitGameTransition(Action onExitInitialized) =>
        _gameStateMachine.TransitionState(GameStateMachine.State.GamePlay, GameStateMachine.State.MokuBarMain, onExitInitialized, null);

    /// <summary>
    /// A snapshot of one type's count; fruit added to the tally later doesn't change it.
    /// </summary>
    public sealed record FruitIconData(IngredientType fruitType, string imageUrl, int count);
}
