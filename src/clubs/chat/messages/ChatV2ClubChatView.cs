/*
 * Shows what members have written with an object for each row, so max is a real limit here.
 * CreateMsgUI refreshes the rows that stand, appends new ones and destroys the surplus from the
 * old end, without touching the scroll position. Whoever wants to see the end calls
 * ScrollToBottom, which glides there over some frames.
 */
using System.Collections;

/// <summary>A list with a row for each message, from which the oldest go. It stays where the player has left it.</summary>
public class ChatV2ClubChatView : Component, IChatV2ClubChatView
{
    private const float GlideSeconds = 0.1f;

    public GameObject? emptyObj;
    public GameObject? chatPlayerListItem;
    public GameObject? chatOthersListItem;
    public ScrollView? scrollRect;

    /// <summary>The oldest first.</summary>
    private readonly List<ChatV2ClubChatListItemView> _chatListItems = [];

    public bool IsVisible { get; set; }

    public ChatV2ClubChatController Controller => field ??= ChatV2ClubChatController.Of(this);

    public void CreateMsgUI(IReadOnlyList<ChatV2MessageSlotModel>? addedSlots, IReadOnlyList<ChatV2MessageSlotModel> allSlots, int max)
    {
        if (!IsVisible)
            return;
        // An empty list is filled from all known slots, newest first; afterwards only added ones
        // count.
        var slots = _chatListItems.Count == 0 ? [.. allSlots.Take(max)] : addedSlots;
        foreach (var item in _chatListItems)
            item.Refresh();
        foreach (var slot in slots?.Reverse() ?? [])
            Append(slot);
        // With max 50, 48 rows and 5 new ones make 53, so the three oldest go.
        while (_chatListItems.Count > max)
        {
            Destroy(_chatListItems[0].GameObject);
            _chatListItems.RemoveAt(0);
        }
        emptyObj!.SetActive(_chatListItems.Count == 0);
    }

    public void ScrollToBottom(Action? done) => UpdateMgr.Inst.StartSequence(GameObject, DoScroll(done));

    public void ResetUI()
    {
        foreach (var item in _chatListItems)
            Destroy(item.GameObject);
        _chatListItems.Clear();
    }

    private void Append(ChatV2MessageSlotModel slot)
    {
        var template = Controller.IsCurrentPlayer(slot.Msg.userId) ? chatPlayerListItem! : chatOthersListItem!;
        var item = Instantiate(template, scrollRect!.Content).GetComponent<ChatV2ClubChatListItemView>()!;
        item.Setup(slot);
        // Needs the words that Setup has just written, as it measures them.
        item.FitHeight();
        _chatListItems.Add(item);
    }

    private IEnumerator DoScroll(Action? done)
    {
        // New rows need a frame to find their places.
        yield return null;
        var start = scrollRect!.VerticalNormalizedPosition;
        for (var time = 0f; time < GlideSeconds; time += Clock.Delta)
        {
            // 0 is the bottom. From 0.4, half the time leads to 0.2.
            scrollRect.VerticalNormalizedPosition = start * (1 - time / GlideSeconds);
            yield return null;
        }
        // The loop ends short of 0, so the end is set exactly before done is told.
        scrollRect.VerticalNormalizedPosition = 0;
        done?.Invoke();
    }
}
