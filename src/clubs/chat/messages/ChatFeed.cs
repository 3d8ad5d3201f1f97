/// <summary>One kind of a club's messages: fetches what is new and has its view show it.</summary>
public abstract class ChatFeed(IChatV2CfgDBWrapper config, ChatV2Manager chatManager)
{
    /// <summary>Before the server has answered nobody can say that there is nothing.</summary>
    private bool isTold;

    protected ChatMessageCache Messages { get; } = new();

    protected IChatV2CfgDBWrapper Config => config;

    protected ChatV2Manager Manager => chatManager;

    protected string? ClubId { get; private set; }

    public string? LatestMsgId => Messages.LatestMsgId;

    /// <param name="handle">Told what is new, or null.</param>
    public void UpdateMsg(string clubId, Action<IReadOnlyList<ChatV2MessageSlotModel>?>? handle)
    {
        ClubId = clubId;
        Fetch(clubId, !string.IsNullOrEmpty(LatestMsgId), (page, error) =>
        {
            // The player may have left the club meanwhile.
            if (ClubId == clubId)
                Take(page, error, handle);
        });
    }

    public void UpdateLastReadMsgId() => Messages.MarkAllRead();

    public virtual void ResetData()
    {
        (ClubId, isTold) = (null, false);
        Messages.Clear();
    }

    /// <param name="latestOnly">Only what is newer than the newest known message is wanted.</param>
    protected abstract void Fetch(string clubId, bool latestOnly, Action<ChatMessagesPagingModel?, ChatOperationError?> handler);

    protected abstract void Show(IReadOnlyList<ChatV2MessageSlotModel>? added);

    protected void ShowKnown()
    {
        if (isTold)
            Show(null);
    }

    protected virtual void Learn(ChatMessagesPagingModel page)
    {
    }

    private void Take(ChatMessagesPagingModel? page, ChatOperationError? error, Action<IReadOnlyList<ChatV2MessageSlotModel>?>? handle)
    {
        if (error is { IsFault: true })
        {
            HOKU.Error($"Getting messages error {error.message}", HOKU.Topic.CLUBS, $"error.message = {error.message}");
            return;
        }
        isTold = true;
        var added = page == null ? null : Messages.Add(page);
        if (page != null)
            Learn(page);
        Show(added);
        handle?.Invoke(added);
    }
}
