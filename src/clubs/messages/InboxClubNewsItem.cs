/// <summary>Tells how things stand between the player and a club, and goes when it was read.</summary>
public abstract class InboxClubNewsItem(string news) : InboxClubLetterItem
{
    protected override void SetText() => InlinePicText.DrawLocalizedText(text, Fill(news, _msg.GetClubName()));

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (DemandClubLevel() && TryBegin(_msg))
            Delete(_msg);
    }
}

public class InboxRejectUIController() : InboxClubNewsItem(ClubsText.CLUB_INBOX_REJECT);

public class InboxPendingRequestUIController() : InboxClubNewsItem(ClubsText.CLUB_INBOX_PENDING);

/// <summary>The way to the club tells the same, if the player hasn't read it here.</summary>
public class InboxKickMsgUIController : InboxClubLetterItem
{
    protected override void SetText() => InlinePicText.DrawLocalizedText(text, Fill("club_kick_notify_clubname", _msg.GetClubName()));

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        Services.Of<IOwnPrefsService>().DeleteKey(InboxMsgMgr.KICK_MSG_KEY);
        Services.Of<IOwnPrefsService>().DeleteKey(InboxMsgMgr.KICK_CLUB_NAME);
        if (TryBegin(_msg))
            Delete(_msg);
    }
}
