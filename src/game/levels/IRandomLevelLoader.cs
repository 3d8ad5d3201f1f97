using static LorvaneActiveGameInfo;

/// <summary>How far a player has come in an event that chooses its levels.</summary>
public interface ILevelLoaderSaveData
{
    int NumLevelsPlayed { get; }
}

/// <summary>Opens the pre-game screen on a level drawn for an event.</summary>
public interface IRandomLevelLoader
{
    /// <summary>The level drawn for the current kind of game has been entered, so the next draw is a new one.</summary>
    void UserEnteredSelectedLevel();

    void PlayNextEventLevel(string gameMode, ILevelDifficultyServiceConfig levelConfig, ILevelLoaderSaveData levelLoaderSaveData);
}

public sealed class RandomLevelLoader(ILorvaneApp _app, IPreGameController _pregame, ILevelDifficultyService _levelDifficultyService,
    IGameModeManager _gameModeManager, ICustomLogger _logger) : IRandomLevelLoader
{
    private readonly Dictionary<LorvaneGameType, TrackAndLevel> _cachedTrackAndLevelsToPlay = [];

    public void UserEnteredSelectedLevel() => _cachedTrackAndLevelsToPlay.Remove(_gameModeManager.GetGameTypeFromGameMode());

    public void PlayNextEventLevel(string gameMode, ILevelDifficultyServiceConfig levelConfig, ILevelLoaderSaveData levelLoaderSaveData)
    {
        _gameModeManager.EnableGameMode(gameMode);
        var gameType = _gameModeManager.GetGameTypeFromGameMode();
        var level = _cachedTrackAndLevelsToPlay.GetValueOrDefault(gameType) ?? Draw(levelConfig, levelLoaderSaveData.NumLevelsPlayed);
        if (_pregame.IsShowing())
        {
            _logger.ErrorLog("Lorvane.RandomLevelLoader called while view PreGame is still showing, ignoring call");
            return;
        }
        _cachedTrackAndLevelsToPlay[gameType] = level;
        _app.SetLevelToBeLoaded(level.trackId, level.level, showPreGame: true, preload: false, overrideLevelIndex: -1, checkToPlayZuvFirst: false,
            decoSceneToLoadOverride: "");
    }

    private TrackAndLevel Draw(ILevelDifficultyServiceConfig levelConfig, int levelsPlayed)
    {
        try
        {
            return _levelDifficultyService.GetRandomTrackAndLevelForDifficultyCategory(CurrentDifficultyInRide(levelConfig, levelsPlayed), levelConfig);
        }
        catch (Exception e)
        {
            _logger.ErrorLog("Exception in LoadEventLevel", e);
            return new TrackAndLevel(PlayfieldDataDB.MAIN_TRACK_ID, 1);
        }
    }

    private DifficultyCategory CurrentDifficultyInRide(ILevelDifficultyServiceConfig levelConfig, int levelsPlayed)
    {
        try
        {
            return Enum.Parse<DifficultyCategory>(levelConfig.DifficultyRide[levelsPlayed % levelConfig.DifficultyRide.Length]);
        }
        catch (Exception e)
        {
            _logger.ErrorLog("Exception in CurrentDifficultyInRide", e);
            return DifficultyCategory.Easy;
        }
    }
}
