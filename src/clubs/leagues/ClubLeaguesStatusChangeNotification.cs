using static ClubLeaguesNewSeasonStatus;

/// <summary>The club has come among those that rise at the season's end, or among those that fall. Good news doesn't wait.</summary>
public sealed class ClubLeaguesStatusChangeNotification(IClubLeaguesSeasonStatusModel seasonStatus, ChatManager chat) : ClubLeaguesLocalChatNotification(seasonStatus, chat)
{
    public const string PROMOTE_BODY_KEY = "club_leagues_chat_promotion";
    public const string DEMOTE_BODY_KEY = "club_leagues_chat_demotion";

    private ClubLeaguesNewSeasonStatus _lastStatusReminded = STAY;

    protected override string Key => "status_notification";

    /// <summary>A club without a place has rank 0, which is no good one.</summary>
    private bool IsPromoted => _lastStatusReminded != PROMOTE && ClubLeaguesConfigDB.Inst?.GetPromotionRankForLeague(League) is { } last
        && LastKnownRank > last && Rank >= 1 && Rank <= last;

    private bool IsDemoted => _lastStatusReminded != DEMOTE && League != 0 && ClubLeaguesConfigDB.Inst?.GetDemotionRankForLeague(League) is { } first
        && LastKnownRank < first && Rank >= first;

    public override bool ShouldSendReminder() => IsPromoted || !IsOnCooldown && IsDemoted;

    public override void SendReminder()
    {
        (_lastStatusReminded, var body) = IsPromoted ? (PROMOTE, PROMOTE_BODY_KEY) : (DEMOTE, DEMOTE_BODY_KEY);
        SendLocalChatMessage(Text.Inst.TranslateIfContains(body));
    }
}
