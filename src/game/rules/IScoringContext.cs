/// <summary>What the payout curves need to know of a game.</summary>
public interface IScoringContext
{
    int TrackId { get; }

    int LevelNum { get; }
}
