using static GameStateMachine;

/// <summary>A turn of the friends' relay: the next or the same level again, or back to the relay.</summary>
public sealed class FriendChallengeGame : GameKind
{
    public override bool ShowsProgress => false;

    public override string Scenery => "loc_FriendRelay";

    protected override bool IsOver => !Relays.CanPlayNextLevel();

    private static IFriendChallengeUIManager Relays => Services.Of<IFriendChallengeUIManager>();

    public override void Deal() => Services.Of<IFriendChallengeLevelSelectorService>().LevelWasPlayed();

    public override Exit AfterResults(Ending ending)
    {
        var level = IsOver ? null
            : ending.IsNext ? Services.Of<IFriendChallengeLevelSelectorService>().GetRandomTrackAndLevel()
            : ending.IsRetry ? ending.Level : null;
        if (level == null)
            return new Exit(State.FriendCenterChallenge);
        Services.Of<IGameModeManager>().EnableGameMode(GameModeKeys.FriendCenterChallenge);
        return new Exit(State.GameEntry, level);
    }
}
