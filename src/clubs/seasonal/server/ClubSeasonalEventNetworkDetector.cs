public interface IClubSeasonalEventNetworkDetector
{
    bool ShouldShowNetworkAlert();
}

/// <summary>Whether the season's screen shows old numbers, because the server wasn't heard on the way there.</summary>
public sealed class ClubSeasonalEventNetworkDetector(IClubSeasonalEventPostScore postScoreCall, IClubSeasonalEventClubStatus eventStatusCall,
    IGameStateMachine gameStateMachine) : IClubSeasonalEventNetworkDetector
{
    public bool ShouldShowNetworkAlert() => gameStateMachine.PriorState() switch
    {
        GameStateMachine.State.Island => eventStatusCall.GetPreviousNetworkCallStatus() != PreviousNetworkCallStatus.Succeeded,
        GameStateMachine.State.GameResult or GameStateMachine.State.GameResultLeaderboardEventRunning =>
            postScoreCall.GetPreviousNetworkCallStatus() != PreviousNetworkCallStatus.Succeeded,
        _ => false,
    };
}
