/// <summary>When each league reminder was last sent. Kept on the device only.</summary>
public class ClubLeaguesLocalPlayerData : IStorable
{
    public Dictionary<string, long> notificationTimes = [];

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
