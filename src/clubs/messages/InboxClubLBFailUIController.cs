/*
 * Fills the inbox row for a club that got no rank, and on acceptance settles the event in the
 * leaderboard data before the row is taken out.
 */
using System.Globalization;

/// <summary>The club came too late for a prize.</summary>
public class InboxClubLBFailUIController : InboxListItemChildUi
{
    private InboxClubLbFailModel? model;

    public override void Init(IInboxMsgModel data)
    {
        model = (InboxClubLbFailModel)data;
        title!.Text = string.IsNullOrEmpty(model.bannerTitle) ? Translate("label_leaderboard_info_title")
            : string.Format(CultureInfo.CurrentCulture, Translate("label_cpl_inbox_NotRanked_title"), Translate(model.bannerTitle));
        text!.Text = Translate("label_cpl_inbox_NotRanked_body");
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        ClubLeaderboardSyncData.Inst.Settle(model?.eventId);
        // Without an open inbox there is no row to remove, and the refresh, which hangs on the
        // removal, is left out too.
        if (InboxUIController.Inst.OrNull()?.MsgTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(model), InboxManager.Inst.Refresh);
    }
}
