/// <summary>The club has made it into the lowest league.</summary>
public sealed class ClubLeaguesQualificationNotification(IClubLeaguesSeasonStatusModel seasonStatus, ChatManager chat) : ClubLeaguesLocalChatNotification(seasonStatus, chat)
{
    public const string BODY_KEY = "club_leagues_chat_qualify";

    private bool _alreadySent;

    protected override string Key => "qualification_notification";

    public override bool ShouldSendReminder() => !_alreadySent && !IsOnCooldown && LastKnownRank == 0 && Rank >= 1 && League == 0;

    public override void SendReminder()
    {
        _alreadySent = true;
        SendLocalChatMessage(Text.Inst.TranslateIfContains(BODY_KEY));
    }
}
