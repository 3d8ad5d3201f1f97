using System.Globalization;

/// <summary>The club's place, once in a run of the program.</summary>
public sealed class ClubLeaguesRankNotification(IClubLeaguesSeasonStatusModel seasonStatus, ChatManager chat) : ClubLeaguesLocalChatNotification(seasonStatus, chat)
{
    public const string BODY_KEY = "club_leagues_chat_rank";

    private bool _alreadySent;

    protected override string Key => "rank_notification";

    public override bool ShouldSendReminder() => !_alreadySent && !IsOnCooldown && Rank > 0;

    public override void SendReminder()
    {
        _alreadySent = true;
        SendLocalChatMessage(string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(BODY_KEY), Rank));
    }
}
