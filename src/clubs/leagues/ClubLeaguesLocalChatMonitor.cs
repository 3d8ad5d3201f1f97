[NotBuilt]
public partial class ClubLeaguesLocalChatMonitor
{
    public static ClubLeaguesLocalChatMonitor Inst { get; } = new();

    public void UpdateAndCheckForReminders()
    {
    }
}
