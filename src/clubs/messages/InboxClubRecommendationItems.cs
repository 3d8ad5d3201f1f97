/// <summary>Advice that the game itself gives; its row goes when it was answered.</summary>
public abstract class InboxClubAdviceItem : InboxListItemChildUi
{
    private IInboxMsgModel advice = null!;

    protected static IClubRecommendationAnalytics Analytics => Services.Of<IClubRecommendationAnalytics>();

    public override void Init(IInboxMsgModel data)
    {
        advice = data;
        // TakeClick switched it off for the advice that the row held before.
        okBtn.OrNull()?.Interactable = true;
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (TakeClick())
            Accept();
    }

    protected override void OnClickRejectSubCtrl()
    {
        base.OnClickRejectSubCtrl();
        if (TakeClick())
            Dismiss();
    }

    protected abstract void Accept();

    protected abstract void Dismiss();

    /// <summary>
    /// Serves as the callback of the deletion. The index is looked up only now, since the list may
    /// have moved since the click; without an open inbox nothing is done.
    /// </summary>
    protected void RemoveRow()
    {
        if (InboxUIController.Inst.OrNull()?.MsgTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(advice), InboxManager.Inst.Refresh);
    }

    /// <summary>
    /// One button's state guards both answers: the first click, accept or reject, switches it off,
    /// and later ones are ignored until Init switches it on again. A row without okBtn takes no
    /// click at all.
    /// </summary>
    private bool TakeClick()
    {
        var isFirst = okBtn is { Interactable: true };
        okBtn.OrNull()?.Interactable = false;
        return isFirst;
    }
}

/// <summary>After a weak week: another club might suit the player better.</summary>
public class InboxClubRecommendationController : InboxClubAdviceItem
{
    protected override void Accept()
    {
        Analytics.InboxItemDiscovery("click", "", "");
        var club = ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall();
        // Comes before the check, so the advice goes even if no club is known and the search
        // doesn't start.
        Remove();
        if (string.IsNullOrEmpty(club))
        {
            HOKU.Error("InboxClubRecommendationController: Cached clubId is null (should not occur), not starting discovery mode", HOKU.Topic.CLUBS);
            return;
        }
        // Set before FindClubs, so that the mode already holds when the search opens.
        Services.Of<IClubRecommendationFlow>().PlaceIntoDiscoveryMode(club);
        InboxUIController.Inst.OrNull()?.OnCloseButtonClick();
        ClubhouseUIV2Controller.FindClubs(null);
    }

    protected override void Dismiss()
    {
        var pause = Services.Of<IInboxClubRecommendationCoolDown>();
        // Must precede the event below, which reports the days that remain: if this refusal starts
        // a pause of 30 days it sends 30, otherwise 0.
        pause.DismissRecommendationMessage(true);
        Analytics.InboxItemDiscovery("dismiss", "", "", pause.CoolDownDaysRemaining());
        Remove();
    }

    /// <summary>
    /// Deletes the message first and leaves the row to the callback.
    /// </summary>
    private void Remove() => InboxManager.Inst.ClubRecommendationMsgMgr.DeleteRecommendMsg(RemoveRow);
}

/// <summary>Whoever has just changed his club can ask old mates along.</summary>
public class InboxClubRecommendationInviteController : InboxClubAdviceItem
{
    /// <summary>The row stays, for there may be more to ask.</summary>
    protected override void Accept()
    {
        Analytics.InboxItemInviteOldClubMates("click", "", "");
        InboxUIController.Inst.OrNull()?.OnCloseButtonClick();
        // The prior club is asked for only when the dialog has loaded, so the flow must still know
        // it then.
        ClubInviteUIController.LoadAndCall(static invite => invite.OrNull()?.ShowOldClubMates(Services.Of<IClubRecommendationFlow>().PriorClub()), false, true);
    }

    protected override void Dismiss()
    {
        // A refusal ends the whole flow and not just this row, which goes once the message is
        // deleted.
        Services.Of<IClubRecommendationFlow>().EndAnyExistingFlows();
        Analytics.InboxItemInviteOldClubMates("dismiss", "", "");
        InboxManager.Inst.ClubRecommendationInviteMsgMgr.DeleteInviteMsg(RemoveRow);
    }
}
