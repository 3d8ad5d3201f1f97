/// <summary>Tells that the club's season is over, and opens its end.</summary>
public class InboxClubSeasonalEventEndMessageUIController : InboxListItemChildUi
{
    private InboxClubSeasonalEventEndMessageModel? message;

    public override void Init(IInboxMsgModel data)
    {
        message = data as InboxClubSeasonalEventEndMessageModel;
        Switch(okBtn, message != null);
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (message != null)
            Services.Of<IClubSeasonalEventManager>().ShowEventEndView(message);
    }
}
