/*
 * Shows the club's news as rows in a scroll list: CreateMsgFullUI adds a row for each slot,
 * CreateMsgPartialUI cuts the list down to one row and changes what it says. Both work on
 * _activityListItems and turn to the known messages when it is empty. A tap plays the animation
 * and tells the controller, at once on opening, but on closing only when the animator has come to
 * rest.
 */
using System.Collections;

/// <summary>The panel with the club's news. It shows the newest one until the player opens it.</summary>
public class ChatV2ClubActivityView : Component
{
    private const string AnimCollapse = "chat_activities_close", AnimCollapseIdle = "chat_activities_idle", AnimExpand = "chat_activities_show_all",
        AnimExpandIdle = "chat_activities_show_all_idle";

    public GameObject? emptyObj;
    public Animator? animator;
    public GameObject? activityListItem;
    public ScrollView? scrollRect;

    /// <summary>The oldest first.</summary>
    private readonly List<ChatV2ClubActivityListItemView> _activityListItems = [];

    /// <summary>Told whether the list opens or closes.</summary>
    public Action<bool>? OnToggleExpandClicked { get; set; }

    /// <summary>The chat is open.</summary>
    public bool IsVisible { get; set; }

    public ChatV2ClubActivityController Controller => field ??= new(this, Services.Of<IChatV2CfgDBWrapper>(),
        Locator.Inst.GetRequiredService<ChatV2Manager>(), Analytics);

    private static IChatV2Analytics Analytics => Services.Of<IChatV2Analytics>();

    public void CreateMsgFullUI(IReadOnlyList<ChatV2MessageSlotModel>? addedSlots, IReadOnlyList<ChatV2MessageSlotModel> allSlots, int maxAllowed)
    {
        if (!IsVisible)
            return;
        // With no rows yet, the newest maxAllowed of all slots are drawn. As soon as one row
        // stands, only added slots are, so ClearListItems must come first if all are wanted.
        var slots = _activityListItems.Count == 0 ? [.. allSlots.Take(maxAllowed)] : addedSlots;
        if (slots == null)
            UpdateTimestamp();
        // Slots come newest first and rows stand oldest first, hence the reversal.
        foreach (var slot in slots?.Reverse() ?? [])
            Append(slot);
        ShowWhetherEmpty();
    }

    public void CreateMsgPartialUI(IReadOnlyList<ChatV2MessageSlotModel>? addedSlots, IReadOnlyList<ChatV2MessageSlotModel> allSlots)
    {
        if (!IsVisible)
            return;
        // The oldest row is at 0, so the one that survives is the newest.
        while (_activityListItems.Count > 1)
        {
            Destroy(_activityListItems[0].GameObject);
            _activityListItems.RemoveAt(0);
        }
        var kept = _activityListItems.FirstOrDefault();
        // Of several added slots only the newest is shown. If nothing was added and a row stands,
        // slot is null and just the age is renewed.
        var slot = addedSlots?.FirstOrDefault() ?? (kept == null ? allSlots.FirstOrDefault() : null);
        if (slot == null)
            UpdateTimestamp();
        else if (kept == null)
            Append(slot);
        else
        {
            kept.SetupWithFadeOutAndIn(slot);
            // Append reports its slot itself; a row that is reused has to be reported here.
            Report(slot);
        }
        scrollRect!.VerticalNormalizedPosition = 1;
        ShowWhetherEmpty();
    }

    /// <summary>Wired to the panel. While it is opening or closing, touches do nothing.</summary>
    public void OnClickToggleExpand()
    {
        var isExpanded = AnimatorHelper.IsAnimationStatePlaying(animator, AnimExpandIdle);
        if (!isExpanded && !AnimatorHelper.IsAnimationStatePlaying(animator, AnimCollapseIdle))
            return;
        scrollRect!.VerticalNormalizedPosition = 1;
        if (isExpanded)
            Collapse(Controller.OnCollapseUIFinished);
        else
            Expand();
        // isExpanded was read before the animation began, so its opposite is the state now being
        // entered.
        OnToggleExpandClicked?.Invoke(!isExpanded);
    }

    public void ResetUI()
    {
        // Without a callback the controller isn't told that the list has closed.
        Collapse(null);
        ClearListItems();
    }

    public void ClearListItems()
    {
        foreach (var item in _activityListItems)
            Destroy(item.GameObject);
        _activityListItems.Clear();
    }

    private void Expand()
    {
        AnimatorHelper.PlayAnimation(animator, AnimExpand);
        Controller.OnExpandUIStarted();
        scrollRect!.Vertical = true;
    }

    private void Collapse(Action? done)
    {
        scrollRect!.Vertical = false;
        if (!AnimatorHelper.IsAnimationStatePlaying(animator, AnimCollapseIdle))
            AnimatorHelper.PlayAnimation(animator, AnimCollapse);
        if (done != null)
            UpdateMgr.Inst.StartSequence(GameObject, DoWaitForCollapse(done));
    }

    private IEnumerator DoWaitForCollapse(Action done)
    {
        // The closing animation must lead into the idle state, or done is not run.
        while (!AnimatorHelper.IsAnimationStatePlaying(animator, AnimCollapseIdle))
            yield return null;
        done();
    }

    private void Append(ChatV2MessageSlotModel slot)
    {
        var item = Instantiate(activityListItem!, scrollRect!.Content).GetComponent<ChatV2ClubActivityListItemView>()!;
        item.Setup(slot);
        _activityListItems.Add(item);
        Report(slot);
    }

    private void UpdateTimestamp()
    {
        foreach (var item in _activityListItems)
            item.UpdateTimestamp();
    }

    private void ShowWhetherEmpty() => emptyObj!.SetActive(_activityListItems.Count == 0);

    private static void Report(ChatV2MessageSlotModel slot) => Analytics.SendActivityUIListItemCreated(slot.Msg.conversationId, slot.Msg.content);
}
