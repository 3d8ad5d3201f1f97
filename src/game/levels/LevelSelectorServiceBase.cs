[Serializable]
public class LevelConfig
{
    public int track;
    public int minLevel;
    public int maxLevel;
}

/// <summary>Draws a level for one event from ranges of levels, and may keep it until it is played.</summary>
[NotBuilt]
public abstract class LevelSelectorServiceBase
{
    public virtual string ServiceName { get; set; } = "";

    public virtual bool CacheRandomLevelUntilPlayed { get; set; }

    public virtual void LevelWasPlayed()
    {
    }

    public virtual TrackAndLevel GetRandomTrackAndLevel() => new(0, 1);

    public abstract LevelConfig[] GetLevelConfigs();
}
