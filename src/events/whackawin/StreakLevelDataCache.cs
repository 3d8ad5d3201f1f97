/// <summary>What the event of won games remembers of the level being played.</summary>
public partial class StreakLevelDataCache : IStorableRoot
{
    public const string KEY = "DozoduvezLevelCache";

    public bool isNewLevelEntered;

    public void GetInfo(out string KEY) => KEY = StreakLevelDataCache.KEY;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
