using System.Collections;

/// <summary>A message that always says the same, and goes when it was read.</summary>
public class InboxGenericMsgUIController : InboxListItemChildUi
{
    /// <summary>The key of what it says.</summary>
    public string preset_message = "";

    private InboxMessageModel? _msg;

    public override void Init(IInboxMsgModel data)
    {
        _msg = data as InboxMessageModel;
        Write(text, preset_message);
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (_msg is not { } msg)
            return;
        InitializeClickActivity();
        InboxManager.Inst.MsgMgr.DeleteMsgByModel(msg, (_, _) =>
        {
            RemoveRow(msg);
            MarkClickActivityFinished();
        });
    }
}

/// <summary>Stands for messages that only a newer game understands. They stay on the server until it comes.</summary>
public class InboxUnknownMsgUIController : InboxListItemChildUi
{
    /// <summary>The game's page in the store; empty for the page of all our games.</summary>
    public string storeAddress = "";

    private string? oriText;

    public override void Init(IInboxMsgModel data)
    {
        oriText = okBtnText.OrNull()?.Text;
        Write(okBtnText, InboxText.UPGRADE);
        Write(text, InboxText.INBOX_UPGRADE_CLIENT);
        UpdateMgr.Inst.StartSequence(GameObject, TriggerAutoShrink());
    }

    public override void ResetListItem()
    {
        base.ResetListItem();
        okBtnText.OrNull()?.Text = oriText ?? "";
        oriText = null;
        text.OrNull()?.Text = "";
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        OnUpgradeClicked();
        InboxManager.Inst.Refresh();
    }

    private void OnUpgradeClicked() => WebPages.Open(storeAddress is "" ? DeploymentSettings.Inst.sisterAppPage : storeAddress);

    /// <summary>The button fits its new words when they wake anew.</summary>
    private IEnumerator TriggerAutoShrink()
    {
        Switch(okBtnText, false);
        yield return null;
        Switch(okBtnText, true);
    }
}

public class InboxGenericMsgModel : IInboxMsgModel
{
    public string? msgId;
    public int priority;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxGenericMsgUIController);
}

public class InboxInvitationModel : IInboxMsgModel
{
    public int priority;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxInvitationUIController);
}

/// <summary>A ranked race that is over and has not paid yet.</summary>
public class InboxRankedEventRewardModel : IInboxMsgModel
{
    public RankedEventClaimReward.PostResponse? eventToReward;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(RankedEventRewardMessageView);
}
