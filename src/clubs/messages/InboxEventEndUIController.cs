/// <summary>The door to the end of a week of perks: the server pays the chests, then the show begins.</summary>
public class InboxEventEndUIController : InboxListItemChildUi
{
    /// <summary>For a week whose chests the player has.</summary>
    public GameObject? collectedStamp;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public override void Init(IInboxMsgModel data)
    {
        var isReady = ((InboxEventEndModel)data).isReady;
        Switch(okBtn, isReady);
        collectedStamp!.SetActive(!isReady);
    }

    /// <summary>Two clicks claim once: the second answer of the server is that all has been paid.</summary>
    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (isWaiting)
            return;
        InitializeClickActivity();
        EventEndManager.Inst.ClaimPrevEventRewards((perks, error) =>
        {
            if (perks == null)
                Finish(error!.alertTitle, error.code switch
                {
                    ZOZNetworkError.NOT_FOUND => "reward_not_found",
                    ZOZNetworkError.INVALID_TARGET => "reward_already_claimed",
                    _ => error.alertMessage,
                });
            else
                EventEndManager.Inst.LoadEventInfo(perks, (members, ranked, refusal) => OnInfo(perks, members, ranked, refusal));
        });
    }

    /// <summary>Who has closed the inbox meanwhile doesn't want a show.</summary>
    private void OnInfo(ClubPerksModel perks, ClubMemberModel[]? members, ClubMemberModel[]? ranked, ClubsOperationError? error)
    {
        if (error != null)
            HOKU.Error("InboxEventEndUIController.GetClubByClubId.ClaimPreEventReward.LoadEventInfo Error: ", HOKU.Topic.PERKS, error.code);
        if (error != null || InboxUIController.Inst.OrNull()?.IsShowing() != true)
        {
            Finish("perks_label", "collected_text");
            return;
        }
        if (this.Exists())
            MarkClickActivityFinished();
        EventEndController.LoadAndCall(show => show.OrNull()?.Show(perks, members?.Length ?? 0, EventEndManager.GetTop3Members(ranked)), false, true);
    }

    private void Finish(string title, string message)
    {
        if (this.Exists())
            MarkClickActivityFinished();
        Dialogs.Alert(title, message);
        InboxManager.Inst.Refresh();
    }
}
