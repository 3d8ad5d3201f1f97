/// <summary>A row that says what its template says. A message of the server goes when it was read.</summary>
public abstract class InboxPlainItem : InboxListItemChildUi
{
    private InboxMessageModel? message;

    public override void Init(IInboxMsgModel data)
    {
        message = data as InboxMessageModel;
        Switch(okBtn, message != null);
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (message is not { } read)
            return;
        InitializeClickActivity();
        InboxManager.Inst.MsgMgr.DeleteMsgByModel(read, (_, _) =>
        {
            MarkClickActivityFinished();
            InboxManager.Inst.Refresh();
        });
    }
}

/// <summary>The best of a club get a chest of their own.</summary>
public class InboxClubRewardClubMvpUiCtrl : InboxGiftboxUiCtrl;
