public interface ISeasonalEventLevelLoader
{
    void UserEnteredSelectedLevel();

    void PlayNextEventLevel();
}

/// <summary>Chooses the event's levels by how hard they are, one after another. Who leaves the screen before a level finds the same one again.</summary>
public sealed class SeasonalEventLevelLoader(ISeasonalEventLevelDifficultyService levelDifficultyService, ISeasonalEventProgress seasonalEventProgress,
    IGameModeManager gameModeManager) : ISeasonalEventLevelLoader
{
    private const string GAME_MODE = GameModeKeys.SeasonalEvent;

    private TrackAndLevel? _cachedTrackAndLevelToPlay;

    public void UserEnteredSelectedLevel() => _cachedTrackAndLevelToPlay = null;

    public void PlayNextEventLevel()
    {
        gameModeManager.EnableGameMode(GAME_MODE, seasonalEventProgress.EventCurrentlyPlaying?.GameModeId ?? "");
        Load(_cachedTrackAndLevelToPlay ?? ChooseLevel());
    }

    private DifficultyCategory CurrentDifficultyInRide()
    {
        try
        {
            var ride = levelDifficultyService.DifficultyRide();
            return Enum.Parse<DifficultyCategory>(ride[seasonalEventProgress.LevelsPlayed % ride.Length]);
        }
        catch (Exception exception) when (exception is ArgumentException or DivideByZeroException)
        {
            HOKU.Error("Exception in CurrentDifficultyInRide", HOKU.Topic.SEASONAL_EVENT, exception);
            return DifficultyCategory.Easy;
        }
    }

    private TrackAndLevel ChooseLevel()
    {
        var difficulty = CurrentDifficultyInRide();
        try
        {
            return levelDifficultyService.GetRandomTrackAndLevelForADifficultyCategory(difficulty);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in LoadEventLevel", HOKU.Topic.SEASONAL_EVENT, exception);
            return new TrackAndLevel(PlayfieldDataDB.MAIN_TRACK_ID, 1);
        }
    }

    private void Load(TrackAndLevel next)
    {
        if (LorvanePreGame.Inst.OrNull()?.IsShowing() == true)
        {
            HOKU.Warn("Lorvane.SeasonalEventLevelLoader called while view PreGame is still showing, ignoring call", HOKU.Topic.SEASONAL_EVENT);
            return;
        }
        _cachedTrackAndLevelToPlay = next;
        Lorvane.Inst.OrNull()?.SetLevelToBeLoaded(next.trackId, next.level, showPreGame: true, preload: false, -1, checkToPlayZuvFirst: false, "");
    }
}
