public interface IClubCompetitionLevelSelectorService
{
    TrackAndLevel GetRandomTrackAndLevel();

    void LevelWasPlayed();
}

/// <summary>Draws the level of the next game for shovels. It stays the same until it is played.</summary>
public sealed class ClubCompetitionLevelSelectorService : LevelSelectorServiceBase, IClubCompetitionLevelSelectorService
{
    private readonly IClubCompetition_CfgDB_Wrapper config;

    public ClubCompetitionLevelSelectorService(IClubCompetition_CfgDB_Wrapper config, IOwnPrefsService playerPrefsService) : base(playerPrefsService) =>
        (this.config, ServiceName, CacheRandomLevelUntilPlayed) = (config, nameof(ClubCompetitionLevelSelectorService), true);

    public override LevelConfig[] GetLevelConfigs() => config.GetLevelConfigs();
}

public interface IClubCompetitionLevelLoader
{
    void Play();
}

public sealed class ClubCompetitionLevelLoader(IClubCompetitionLevelSelectorService levels) : IClubCompetitionLevelLoader
{
    public void Play()
    {
        Locator.Inst.GetRequiredService<IGameModeManager>().EnableGameMode(GameModeKeys.ClubCompetition);
        var level = levels.GetRandomTrackAndLevel();
        if (LorvanePreGame.Inst.Exists() && LorvanePreGame.Inst.IsShowing())
        {
            HOKU.Error("Lorvane.ClubCompetitionLevelLoader called while view PreGame is still showing, ignoring call", HOKU.Topic.CLUB_COMPETITION);
            return;
        }
        Locator.Inst.GetRequiredService<IGameStateMachine>().TransitionState(GameStateMachine.State.GameEntry, null, null);
        Lorvane.Inst!.SetLevelToBeLoaded(level.trackId, level.level, true, false, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
    }
}
