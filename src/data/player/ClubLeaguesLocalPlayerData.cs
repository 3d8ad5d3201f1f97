/// <summary>When each league reminder was last sent. Kept on the device only.</summary>
public class ClubLeaguesLocalPlayerData : IStorable
{
    public Dictionary<string, long> notificationTimes = [];

    public void StartLocalNotificationCooldown(string key, DateTime now) => notificationTimes[key] = now.Ticks;

    public bool IsLocalNotificationOnCooldown(string key, int hours, DateTime now) =>
        notificationTimes.TryGetValue(key, out var sent) && TimeSpan.FromTicks(now.Ticks - sent).Duration().TotalHours < hours;

    public IStorable Clone() => new ClubLeaguesLocalPlayerData { notificationTimes = new Dictionary<string, long>(notificationTimes) };
}
