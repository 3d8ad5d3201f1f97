namespace HomeScreenFlow.Steps;

public abstract class FtueBase
{
    /// <summary>What the last level has unlocked.</summary>
    protected virtual FtueType GetFtueType() => UnlockFtueConfig.OfLastLevel;
}
