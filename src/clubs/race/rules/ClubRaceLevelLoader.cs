using static GameStateMachine;
using static LorvaneActiveGameInfo;

/// <summary>Begins a game for the race.</summary>
public interface IClubRaceLevelLoader
{
    void Play(LorvaneGameSubType gameSubType);
}

public sealed class ClubRaceLevelLoader(IClubRaceLevelSelectorService levels, IGameStateMachine states, IGameModeManager modes, ILorvaneApp app,
    IClubRace_CfgDB_Wrapper config) : IClubRaceLevelLoader
{
    public const string GAME_MODE = "club_race";

    public void Play(LorvaneGameSubType gameSubType)
    {
        modes.EnableGameMode(GAME_MODE, gameSubType);
        var level = levels.GetRandomTrackAndLevel();
        if (LorvanePreGame.Inst.OrNull()?.IsShowing() == true)
        {
            HOKU.Error("Lorvane.ClubRaceLevelLoader called while view PreGame is still showing, ignoring call", HOKU.Topic.CLUB_RACE);
            return;
        }
        states.TransitionState(State.ClubRaceMain, State.GameEntry, null);
        app.SetLevelToBeLoaded(level.trackId, level.level, showPreGame: true, preload: true, overrideLevelIndex: -1, checkToPlayZuvFirst: false,
            decoSceneToLoadOverride: config.GetDecoSceneName());
    }
}

/// <summary>Draws the levels of the race. One that was offered comes again until it has been played.</summary>
public interface IClubRaceLevelSelectorService
{
    TrackAndLevel GetRandomTrackAndLevel();

    void LevelWasPlayed();
}

public sealed class ClubRaceLevelSelectorService : LevelSelectorServiceBase, IClubRaceLevelSelectorService
{
    private readonly IClubRace_CfgDB_Wrapper config;

    public ClubRaceLevelSelectorService(IClubRace_CfgDB_Wrapper config, IOwnPrefsService playerPrefsService) : base(playerPrefsService)
    {
        this.config = config;
        (ServiceName, CacheRandomLevelUntilPlayed) = (nameof(ClubRaceLevelSelectorService), true);
    }

    public override LevelConfig[] GetLevelConfigs() => config.GetLevelConfigs();
}
