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
        // The row may show another message when the answer comes.
        var (id, reward) = (message!.msgId, FirstReward());
        if (message.rewarded)
        {
            Show(id, reward);
            return;
        }
        InboxNetwork.Inst?.Claim(id, (_, error) =>
        {
            if (error == null)
            {
                Show(id, reward);
                return;
            }
            HOKU.Error(classForErrorLogging + " error claiming purchase", HOKU.Topic.ADS, error.code, error.message);
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("Oops", "There was a problem with your reward");
            // Perhaps only the answer was lost. The list tells.
            InboxManager.Inst.Refresh();
        });
    }

    /// <summary>What the server has paid. The message stays until the player has seen it.</summary>
    private static void Show(string msgId, IRewardItem? reward) =>
        Locator.Inst.GetRequiredService<IPlayerNetwork>().GetAndHandleErrorDialog(serverSyncSource, success =>
        {
            if (!success)
                HOKU.Error(classForErrorLogging + " coin sync failed", HOKU.Topic.ADS, msgId);
            if (reward != null)
                SingleRewardAssetLoader.LoadSingleRewardAsset(reward, () => Delete(msgId), null, null, false, false, false);
        }, true);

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
