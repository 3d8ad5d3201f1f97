/// <summary>A chest that waits: one of the player's own, or one from the club, which comes as a message.</summary>
public class InboxGiftboxModel : IInboxMsgModel
{
    public string giftboxId = "";
    public string? msgType;
    public string? msgId;

    public virtual string GetImageUrl() => "";

    public virtual Type GetUiCtrlType() => typeof(InboxGiftboxUiCtrl);
}

public class InboxMvpGiftboxModel : InboxGiftboxModel
{
    public override Type GetUiCtrlType() => typeof(InboxClubRewardClubMvpUiCtrl);
}

/// <summary>The last event of perks has something for the player.</summary>
public class InboxEventEndModel : IInboxMsgModel
{
    public bool isReady;
    public string? title;
    public string? desc;
    public int priority;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxEventEndUIController);
}

/// <summary>All thanks share one row.</summary>
public class InboxThanksMsgModel : IInboxMsgModel
{
    public InboxMessageModel[]? thanks;
    public int priority;

    public bool isReady => thanks is { Length: > 0 };

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxThanksMsgUIController);
}
