/// <summary>What the power streak remembers of the level being played.</summary>
public partial class PowerStreakLevelDataCache : IStorableRoot
{
    public const string KEY = "PowerStreakLevelCache";

    public bool isNewLevelEntered;

    public void GetInfo(out string KEY) => KEY = PowerStreakLevelDataCache.KEY;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
