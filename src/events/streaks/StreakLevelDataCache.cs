/// <summary>What a streak event remembers of the level being played.</summary>
public partial class StreakLevelDataCache
{
    public bool isNewLevelEntered;
}
