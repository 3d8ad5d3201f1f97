/// <summary>A line about the club's league that only this player sees in the chat, and not too often.</summary>
public abstract class ClubLeaguesLocalChatNotification(IClubLeaguesSeasonStatusModel _seasonStatus, ChatManager _chat)
{
    public const string NAME_KEY = "club_leagues_chat_name";

    /// <summary>Each kind has a pause of its own.</summary>
    protected abstract string Key { get; }

    protected int Rank => _seasonStatus.GetRank();

    protected int League => _seasonStatus.GetLeagueId();

    /// <summary>What the player last saw in the club's home.</summary>
    protected static int LastKnownRank => Player.clubLeaguesPlayerData?.lastKnownRank ?? 0;

    protected bool IsOnCooldown =>
        Player.clubLeaguesLocalPlayerData.IsLocalNotificationOnCooldown(Key, ClubLeaguesFeatureConfig.Inst?.localNotificationCooldownHours ?? 0, CurrentTime.NowUTC());

    private static PlayerData Player => PlayerData.GetPlayerData();

    public abstract bool ShouldSendReminder();

    public abstract void SendReminder();

    protected void SendLocalChatMessage(string body)
    {
        if (ClubLeaguesFeatureConfig.Inst is { isVisible: true })
            _chat.AddLocalMessage(Text.Inst.TranslateIfContains(NAME_KEY), body);
        Player.clubLeaguesLocalPlayerData.StartLocalNotificationCooldown(Key, CurrentTime.NowUTC());
        Player.Save();
    }
}
