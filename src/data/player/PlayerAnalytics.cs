/// <summary>Facts about app and device that go along with the player's record.</summary>
public sealed class PlayerAnalytics : IStorableRoot
{
    public string? appVersion;
    public long tokensPurchased;
    public string? facebookName;
    public string? deviceModel;
    public string? deviceName;
    public string? deviceUniqueIdentifier;
    public string? operationSystem;

    public void GetInfo(out string KEY) => KEY = "LorvanePlayerAnalytics";

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
