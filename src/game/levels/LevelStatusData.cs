public interface ILevelStatusData
{
    bool Completed { get; }
}

/// <summary>What the player has reached on one level.</summary>
public partial class LevelStatusData : ILevelStatusData
{
    /// <summary>The level's number, as text.</summary>
    public string levelID = "";
    public bool completed;
    public bool speeded;
    public bool streaked;
    public bool unlockedAnimationPlayed;
    public int timesPlayed;
    public int timesFailed;
    public int timesStarted;

    public bool Completed => completed;

    public int starCount => (completed ? 1 : 0) + (speeded ? 1 : 0) + (streaked ? 1 : 0);
}
