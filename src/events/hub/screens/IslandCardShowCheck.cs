public interface IIslandCardShowCheck
{
    bool ShouldShow(GameStateEventHubProgressScreenParams progressScreenParams);
}

/// <summary>The next island is offered unless the player is on the way to an event's next level.</summary>
public sealed class IslandCardShowCheck(IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig) : IIslandCardShowCheck
{
    public bool ShouldShow(GameStateEventHubProgressScreenParams exit) => eventHubFeatureConfig.GetProgressScreenVersion() == 1
        && !(progressionRide.IsOnRide() && (exit.nextGame || exit is { retryGame: true, wonGame: false }));
}
