using System.Globalization;

public interface ILevelStatusData
{
    bool Completed { get; }
}

/// <summary>What the player has reached on one level.</summary>
public partial class LevelStatusData : ILevelStatusData, IStorableCallbackReceiver
{
    /// <summary>The level's number, as text.</summary>
    [WeaklyStored]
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

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public bool PreSave() => true;

    /// <summary>The first builds, which wrote no version, counted each game twice.</summary>
    public void PostLoad(Version version)
    {
        if (version <= GamePrefsJsonConverter.legacyVersion)
            timesPlayed /= 2;
    }

    internal static string TextOf(int levelId) => levelId.ToString(CultureInfo.InvariantCulture);
}
