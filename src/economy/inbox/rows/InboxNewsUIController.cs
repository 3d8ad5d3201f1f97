/// <summary>News of a campaign. Its button runs what the campaign says, or opens its pop-up.</summary>
public class InboxNewsUIController : InboxListItemChildUi
{
    public Sprite? defaultIcon;

    [OptionalReference]
    public Material? defaultMat;

    private InboxNewsModel? _msg;

    public override void Init(IInboxMsgModel data)
    {
        _msg = (InboxNewsModel)data;
        Switch(image, false);
        if (_msg.iconUrl.Length > 0)
            GetSpriteByUrlFromMsg(_msg);
        else if (image.Exists())
        {
            (image.Sprite, image.Material) = (defaultIcon, defaultMat);
            Switch(image, true);
        }
        Write(title, _msg.title);
        Write(text, _msg.msg);
        Switch(okBtn, _msg.showViewBtn);
        if (_msg.showViewBtn)
            Write(okBtnText, _msg.viewBtnText.Length > 0 ? _msg.viewBtnText : "View");
    }

    public override void ResetListItem()
    {
        base.ResetListItem();
        _msg = null;
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (_msg is not { } news)
            return;
        UIAnalyticHelper.SendLegacyUIEvent("inbox", "news_clicked", news.campaignId);
        if (news.viewBtnAction.Length > 0)
            ReflectionUtil.Eval(news.viewBtnAction);
        else
            DIPSCfg.Inst?.GetCampaignByID(news.campaignId)?.TriggerPopup(DIPSTriggerType.NONE, false, false, true);
    }
}
