/// <summary>How far the player was in an event that isn't the current one.</summary>
public sealed class SeasonalEventPoints : SyncClassBaseData
{
    public SyncPrimitiveData<int> progress = new();
    public SyncPrimitiveData<int> levelsPlayed = new();

    /// <summary>With so many points nothing was left to fetch.</summary>
    public SyncPrimitiveData<int> settledProgress = new();

    public bool IsSettled => settledProgress.Data == progress.Data;

    public (int Progress, int LevelsPlayed) Kept => (progress.Data, levelsPlayed.Data);

    public void Keep(int points, int levels) => (progress.Data, levelsPlayed.Data) = (points, levels);

    public void Settle() => settledProgress.Data = progress.Data;
}
