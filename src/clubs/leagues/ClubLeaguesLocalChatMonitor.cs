/// <summary>After games and on the map, tells the player in his club's chat how the club stands in its league.</summary>
public sealed class ClubLeaguesLocalChatMonitor(IClubLeaguesSeasonStatusModel _seasonStatus, ChatManager chat)
{
    private readonly ClubLeaguesLocalChatNotification[] _reminders =
    [
        new ClubLeaguesRankNotification(_seasonStatus, chat),
        new ClubLeaguesQualificationNotification(_seasonStatus, chat),
        new ClubLeaguesStatusChangeNotification(_seasonStatus, chat),
    ];

    private bool _subscribedToSeasonStatusUpdate;

    public static ClubLeaguesLocalChatMonitor Inst => Locator.Inst.GetRequiredService<ClubLeaguesLocalChatMonitor>();

    /// <summary>A second call before the answer to the first takes the reminders back.</summary>
    public void UpdateAndCheckForReminders()
    {
        Listen(!_subscribedToSeasonStatusUpdate);
        if (_seasonStatus.CanUpdate())
            _seasonStatus.Update(null, null);
        else
            Listen(false);
    }

    /// <summary>At the start nobody knows the club's season yet.</summary>
    public void CheckOnceSeasonIsKnown()
    {
        var clubs = ClubsOperationManager.Inst;
        clubs.onClubPerksSynced += Check;
        Check(null);

        void Check(ClubPerksModel? perks)
        {
            if (!_seasonStatus.CanUpdate())
                return;
            clubs.onClubPerksSynced -= Check;
            UpdateAndCheckForReminders();
        }
    }

    private void Listen(bool isListening)
    {
        _seasonStatus.OnUpdateFinished -= OnUpdateFinished;
        if (isListening)
            _seasonStatus.OnUpdateFinished += OnUpdateFinished;
        _subscribedToSeasonStatusUpdate = isListening;
    }

    private void OnUpdateFinished(bool success)
    {
        Listen(false);
        if (!success)
            return;
        foreach (var reminder in _reminders)
            if (reminder.ShouldSendReminder())
                reminder.SendReminder();
    }
}
