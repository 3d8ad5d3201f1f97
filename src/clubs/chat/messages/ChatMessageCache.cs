/// <summary>What the game knows of one kind of a club's messages.</summary>
public sealed class ChatMessageCache
{
    private readonly List<ChatV2MessageSlotModel> slots = [];
    private string? lastReadMsgId;

    /// <summary>The newest first.</summary>
    public IReadOnlyList<ChatV2MessageSlotModel> Slots => slots;

    /// <summary>Of those that the server knows.</summary>
    public string? LatestMsgId => slots.Find(static slot => !slot.Msg.IsLocal && !slot.IsUnconfirmed)?.Msg.messageId;

    /// <summary>What the player has just written stands above all others until a page brings it.</summary>
    public ChatV2MessageSlotModel AddOwn(ChatMessageModel message)
    {
        var slot = new ChatV2MessageSlotModel(message, ChatV2SlotStatus.SentPending);
        slots.Insert(0, slot);
        return slot;
    }

    public void MoveUp(ChatV2MessageSlotModel slot)
    {
        slots.Remove(slot);
        slots.Insert(0, slot);
    }

    public void MarkAllRead() => lastReadMsgId = LatestMsgId ?? lastReadMsgId;

    public void Clear()
    {
        slots.Clear();
        lastReadMsgId = null;
    }

    /// <summary>Takes in a page, and answers what of it is new to the player, the newest first; null for an empty page.</summary>
    public List<ChatV2MessageSlotModel>? Add(ChatMessagesPagingModel page)
    {
        if (!string.IsNullOrEmpty(page.lastReadMsg?.msgId))
            lastReadMsgId = page.lastReadMsg.msgId;
        if (page.messages is not { Length: > 0 } messages)
            return null;
        var added = slots.Count == 0 ? Copy(messages) : Merge(messages);
        for (var i = 0; i < slots.Count; i++)
            slots[i].index = slots.Count - 1 - i;
        return added;
    }

    private List<ChatV2MessageSlotModel> Copy(ChatMessageModel[] page)
    {
        var read = Array.FindIndex(page, message => message.messageId == lastReadMsgId);
        slots.AddRange(page.Select((message, place) =>
            new ChatV2MessageSlotModel(message, read < 0 || place < read ? ChatV2SlotStatus.NewMessage : ChatV2SlotStatus.HistoryMessage)));
        return slots.FindAll(static slot => slot.Status == ChatV2SlotStatus.NewMessage);
    }

    private List<ChatV2MessageSlotModel> Merge(ChatMessageModel[] page)
    {
        slots.RemoveAll(slot => slot.IsUnconfirmed && Array.Exists(page, message => ChatMessageModel.CompareMsg(slot.Msg, message) == 0));
        var added = new List<ChatV2MessageSlotModel>();
        var at = 0;
        foreach (var message in page)
        {
            while (at < slots.Count && (slots[at].IsUnconfirmed || ChatMessageModel.CompareMsg(slots[at].Msg, message) > 0))
                at++;
            // What is older than all others was only not fetched yet.
            if (at == slots.Count)
                slots.Add(new ChatV2MessageSlotModel(message, ChatV2SlotStatus.HistoryMessage));
            else if (ChatMessageModel.CompareMsg(slots[at].Msg, message) < 0)
            {
                slots.Insert(at, new ChatV2MessageSlotModel(message, ChatV2SlotStatus.NewMessage));
                added.Add(slots[at]);
            }
            at++;
        }
        return added;
    }
}
