/// <summary>
/// The messages of one family whose rewards may have been paid already: those are deleted, and the player is told that he has them.
/// </summary>
/// <param name="picture">Beside each message of the kind.</param>
public abstract class InboxPaidMsgMgr<T>(string alertTitle, string alertBody, Func<InboxCfg, string> picture) where T : InboxWebStoreModelBase, new()
{
    public event Action<T[]>? Updated;

    public T[] Messages { get; private set; } = [];

    protected void Take(InboxMessageModel[] rawMessages)
    {
        var rewarded = Array.FindAll(rawMessages, static message => message.rewarded);
        foreach (var message in rewarded)
            Dismiss(message);
        // The answer to the claim was lost, and with it the news of what it paid.
        if (rewarded.Length > 0)
            FetchPaid();
        var waiting = rawMessages.Except(rewarded).ToLookup(static message => ClaimBook.Inst.HasPaid(message.msgId));
        foreach (var message in waiting[true])
            Delete(message);
        Messages = [.. waiting[false].Select(Build)];
        Updated?.Invoke(Messages);
    }

    protected virtual T Build(InboxMessageModel rawMessage) => Fill<T>(rawMessage, picture(InboxCfg.Inst));

    protected static TModel Fill<TModel>(InboxMessageModel rawMessage, string url) where TModel : InboxWebStoreModelBase, new() =>
        new() { msgId = rawMessage.msgId ?? "", data = rawMessage.data ?? "", rewarded = rawMessage.rewarded, url = url };

    private static void FetchPaid()
    {
        var source = nameof(InboxPaidMsgMgr<T>);
        Locator.Inst.GetRequiredService<IPlayerNetwork>().GetAndHandleErrorDialog(source, null, true);
        Locator.Inst.GetRequiredService<IStoreInventory>().SyncInventoryAndHandleErrorDialog(source, null);
    }

    private static void Delete(InboxMessageModel message) =>
        InboxNetwork.Inst?.DeleteMsg(PlayerData.GetPlayerData().userId ?? "", message.msgId ?? "", null);

    private void Dismiss(InboxMessageModel message)
    {
        Delete(message);
        HOKU.Error($"{GetType().Name} recevied an already rewarded purchase message.  Not adding to inbox and deleting it", HOKU.Topic.IAP, message.msgId);
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(alertTitle, alertBody);
    }
}
