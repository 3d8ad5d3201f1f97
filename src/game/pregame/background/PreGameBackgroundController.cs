using static LorvaneActiveGameInfo;

/// <summary>Finds what lies behind the pre-game screen of the next game, and keeps the templates that were loaded.</summary>
public sealed class PreGameBackgroundController(
    IEndOfWorldManager? endOfWorldManager,
    IGameModeManager gameModeManager,
    IClubRaceSolitaireGameUIManager? clubRaceSolitaireGameUIManager,
    ILorvaneLoggerWrapper logger,
    ISeasonalEventConfig? seasonalEventCfg,
    PreGameBackgroundConfigSO? config) : MonobehaviorViewController<IPreGameBackgroundView>, IPreGameBackgroundController
{
    private const string UsualTheme = "default";

    private static readonly IBackgroundIdentifier Usual = new BackgroundIdentifier(LorvaneGameType.Normal, UsualTheme);

    private readonly Dictionary<IBackgroundIdentifier, GameObject> loadedBackgroundPrefabs = [];

    public void PreloadSpecificBackground(IBackgroundIdentifier backgroundIdentifier, Action<IBackgroundIdentifier, GameObject>? onPrefabLoaded = null) =>
        PreloadBackground(Correct(string.IsNullOrEmpty(backgroundIdentifier.ThemeId)
            ? new BackgroundIdentifier(backgroundIdentifier.GameType, GetThemeId(backgroundIdentifier.GameType))
            : backgroundIdentifier), onPrefabLoaded, false);

    public void DetectAndPreloadBackground(Action<IBackgroundIdentifier, GameObject>? onPrefabLoaded, bool enableDefaultBackgroundWhileLoadingNewOne) =>
        PreloadBackground(GetBackgroundIdentifierToApply(), onPrefabLoaded, enableDefaultBackgroundWhileLoadingNewOne);

    public IBackgroundIdentifier GetBackgroundIdentifierToApply()
    {
        var gameType = gameModeManager.GetGameTypeFromGameMode();
        return Correct(new BackgroundIdentifier(gameType, GetThemeId(gameType)));
    }

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    private IBackgroundIdentifier Correct(IBackgroundIdentifier wanted) => config?.BackgroundIdentifierCorrectionIfNeeded(wanted) ?? wanted;

    private string? GetThemeId(LorvaneGameType gameType) => gameType switch
    {
        LorvaneGameType.SeasonalEvent => seasonalEventCfg?.GetCurrentThemeIDs()?.FirstOrDefault(),
        LorvaneGameType.EndOfWorld => endOfWorldManager?.GetCurrentSeason(true)?.Theme is { Length: > 0 } theme ? theme : null,
        LorvaneGameType.ClubRace => clubRaceSolitaireGameUIManager?.GetClubRacePregameThemeId(),
        LorvaneGameType.Vidoruvurev => Services.Of<IVidoruvurevEventDataProvider>().IsCurrentLevelNormalGame() ? "normalLevel" : UsualTheme,
        _ => UsualTheme,
    };

    private void PreloadBackground(IBackgroundIdentifier wanted, Action<IBackgroundIdentifier, GameObject>? onPrefabLoaded, bool enableDefault)
    {
        if (loadedBackgroundPrefabs.TryGetValue(wanted, out var known) && known.Exists())
        {
            onPrefabLoaded?.Invoke(wanted, known);
            return;
        }
        if (config?.GetAssetBundlePrefabIdentifier(wanted.GameType, wanted.ThemeId) is not var (bundle, prefabName))
        {
            logger.LogWarning($"Unable to get background prefab identifier for GameType {wanted.GameType}", HOKU.Topic.MISC);
            return;
        }
        if (enableDefault && loadedBackgroundPrefabs.TryGetValue(Usual, out var usual) && usual.Exists())
        {
            logger.LogWarning($"Enabling default PreGame background until {wanted.GameType}, {wanted.ThemeId} is loaded.", HOKU.Topic.SIDE_LOADING);
            onPrefabLoaded?.Invoke(Usual, usual);
        }
        JornAssetBundleManager.LoadAssetBundleAs<GameObject>(bundle.assetBundleName, prefabName, loaded =>
        {
            if (loaded == null)
            {
                logger.LogWarning($"Unable to load background prefab for GameType {wanted.GameType}", HOKU.Topic.MISC);
                return;
            }
            loadedBackgroundPrefabs[wanted] = loaded;
            onPrefabLoaded?.Invoke(wanted, loaded);
        });
    }
}
