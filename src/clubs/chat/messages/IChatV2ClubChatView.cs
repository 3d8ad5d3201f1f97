/// <summary>A list of what members have written.</summary>
public interface IChatV2ClubChatView
{
    ChatV2ClubChatController Controller { get; }

    /// <summary>The chat is open.</summary>
    bool IsVisible { get; set; }

    /// <param name="addedSlots">What is new, if anything came.</param>
    /// <param name="max">So many may show, if the list keeps a row for each.</param>
    void CreateMsgUI(IReadOnlyList<ChatV2MessageSlotModel>? addedSlots, IReadOnlyList<ChatV2MessageSlotModel> allSlots, int max);

    void ScrollToBottom(Action? done);

    void ResetUI();
}
