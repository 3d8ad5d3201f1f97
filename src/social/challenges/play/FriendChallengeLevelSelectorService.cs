public interface IFriendChallengeLevelSelectorService
{
    TrackAndLevel? GetRandomTrackAndLevel();

    void LevelWasPlayed();
}

/// <summary>Draws the level of a turn. It stays the same until it is played.</summary>
public sealed class FriendChallengeLevelSelectorService : LevelSelectorServiceBase, IFriendChallengeLevelSelectorService
{
    private readonly IFriendCenterRelay_CfgDB_Wrapper config;

    public FriendChallengeLevelSelectorService(IFriendCenterRelay_CfgDB_Wrapper config, IOwnPrefsService playerPrefsService) : base(playerPrefsService) =>
        (this.config, ServiceName, CacheRandomLevelUntilPlayed) = (config, nameof(FriendChallengeLevelSelectorService), true);

    public override LevelConfig[] GetLevelConfigs() => config.GetLevelConfigs();
}

public interface IFriendChallengeLevelLoader
{
    void Play(IFriendChallengeTaskModel task);
}

public sealed class FriendChallengeLevelLoader(IFriendChallengeLevelSelectorService levelSelector, IFriendChallengeCurrentChallenge currentChallenge)
    : IFriendChallengeLevelLoader
{
    public void Play(IFriendChallengeTaskModel task)
    {
        Locator.Inst.GetRequiredService<IGameModeManager>().EnableGameMode(GameModeKeys.FriendCenterChallenge);
        var level = levelSelector.GetRandomTrackAndLevel()!;
        currentChallenge.CurrentTask = task;
        if (LorvanePreGame.Inst.Exists() && LorvanePreGame.Inst.IsShowing())
            HOKU.Error("FriendChallengeLevelLoader called while view PreGame is still showing, ignoring call", HOKU.Topic.FRIEND_CHALLENGE);
        else
            Lorvane.Inst!.SetLevelToBeLoaded(level.trackId, level.level, true, false, -1, false, "");
    }
}
