using System.Globalization;

/// <summary>A reward of the wall of offers.</summary>
public class InboxOfferwallRewardUIController : InboxListItemChildUi
{
    private const string serverSyncSource = "inbox_offerwall_reward";
    private const string classForErrorLogging = "InboxOfferwallRewardUIController";

    public Label? rewardAmountText;

    private InboxOfferwallRewardModel? message;

    public override void Init(IInboxMsgModel data)
    {
        message = (InboxOfferwallRewardModel)data;
        title.OrNull()?.Text = message.ValueFromJSONStringByKey("message") is { Length: > 0 } own ? own : Translate("Special Offer");
        rewardAmountText.OrNull()?.Text = string.Format(CultureInfo.CurrentCulture, "{0:n0}", FirstReward()?.GetAmount() ?? 0);
    }

    protected override void OnClickAcceptSubCtrl()
    {
        okBtn.OrNull()?.Interactable = false;
        var model = message!;
        InboxNetwork.Inst?.Claim(model.msgId, (_, error) =>
        {
            if (error != null)
            {
                HOKU.Error(classForErrorLogging + " error claiming purchase", HOKU.Topic.ADS, error.code, error.message);
                Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("Oops", "There was a problem with your reward");
                return;
            }
            Locator.Inst.GetRequiredService<IPlayerNetwork>().GetAndHandleErrorDialog(serverSyncSource, success =>
            {
                if (!success)
                    HOKU.Error(classForErrorLogging + " coin sync failed", HOKU.Topic.ADS, model.msgId);
                if (FirstReward() is { } reward)
                    SingleRewardAssetLoader.LoadSingleRewardAsset(reward, () => Delete(model.msgId), null, null, false, false, false);
            }, true);
        });
    }

    private static void Delete(string msgId) =>
        InboxNetwork.Inst?.DeleteMsg(PlayerData.GetPlayerData().userId ?? "", msgId, static (_, _) => InboxManager.Inst.Refresh());

    private IRewardItem? FirstReward()
    {
        var rewards = message!.Rewards();
        if (rewards.Count > 1)
            HOKU.Error(classForErrorLogging + " found more than 1 item reward to display, only showing the first one", HOKU.Topic.ADS, message.msgId,
                rewards.Count.ToString(CultureInfo.InvariantCulture));
        return rewards.FirstOrDefault();
    }
}
