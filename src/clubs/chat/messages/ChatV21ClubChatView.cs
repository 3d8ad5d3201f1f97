/*
 * Shows what members have written in a scroll list that asks for its cells by index and hands back
 * used ones. CreateMsgUI measures new slots, appends them to _data and refills the cells; a frame
 * later DoFollow decides whether to glide to the end. The list reads _data through NumOfItems,
 * SizeOfRow and GetCellForRow, so a slot needs its CellSize before it is added. When scrolling
 * stops above the newest row, a button offers the way down.
 */
using System.Collections;

/// <summary>The list of what members have written. It follows new messages while the player looks at its end.</summary>
public class ChatV21ClubChatView : Component, IChatV2ClubChatView, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    /// <summary>What a row holds beside its words: the name above, the reactions below.</summary>
    private const float RestOfRow = 60;

    private const float GlideSeconds = 0.1f;

    public GameObject? emptyObj;
    public GameObject? chatPlayerListItem;
    public GameObject? chatOthersListItem;
    public LoopVerticalScrollRect? scrollRect;
    public Animator? scrollBtnAnimator;
    public Font? fontForCellSizeCalculation;

    /// <summary>The oldest first.</summary>
    private readonly List<ChatV2MessageSlotModel> _data = [];
    private bool _uiLoaded;
    /// <summary>
    /// The last index at the latest change of _data, or -1 before the first. DoFollow gets the
    /// value from before the change, to tell whether the player was at the end.
    /// </summary>
    private int _lastDataIndex = -1;
    private bool _playerScrollingToBottom;

    public bool IsVisible { get; set; }

    public ChatV2ClubChatController Controller => field ??= ChatV2ClubChatController.Of(this);

    public void CreateMsgUI(IReadOnlyList<ChatV2MessageSlotModel>? addedSlots, IReadOnlyList<ChatV2MessageSlotModel> allSlots, int max)
    {
        if (!IsVisible)
            return;
        // The first call draws all that is known, later ones only what was added. Null then means
        // that nothing came, and the visible rows are just refreshed.
        var slots = _uiLoaded ? addedSlots : allSlots;
        _uiLoaded = true;
        if (slots != null)
        {
            foreach (var slot in slots.Reverse())
                Append(slot);
            scrollRect!.RefillCellsDueToDataChange();
            // Whoever has written wants to see it, though the list may still be on its way to the end.
            var isOwn = slots.Any(slot => Controller.IsCurrentPlayer(slot.Msg.userId));
            // -1 follows without asking where the player is. It is also what the first fill
            // passes, as _lastDataIndex is still -1.
            UpdateMgr.Inst.StartSequence(GameObject, DoFollow(isOwn ? -1 : _lastDataIndex));
            _lastDataIndex = _data.Count - 1;
        }
        else
            foreach (var row in scrollRect!.GameObject.GetComponentsInChildren<ChatV2ClubChatListItemView>())
                row.Refresh();
        emptyObj!.SetActive(allSlots.Count == 0);
    }

    public void ScrollToBottom(Action? done)
    {
        if (_data.Count > 0)
            scrollRect!.JumpToRow(_data.Count - 1, 1, 1, GlideSeconds, done);
    }

    /// <summary>Wired to the button that leads to the newest message.</summary>
    public void OnClickScrollToBottom()
    {
        _playerScrollingToBottom = true;
        ScrollToBottom(() => _playerScrollingToBottom = false);
        AnimatorHelper.PlayAnimation(scrollBtnAnimator, "on_click");
    }

    public void ResetUI()
    {
        scrollRect!.ClearCells();
        _data.Clear();
        (_uiLoaded, _lastDataIndex, _playerScrollingToBottom) = (false, -1, false);
        ShowScrollButton(false);
    }

    public int NumOfItems() => _data.Count;

    public float SizeOfRow(int idx) => _data[idx].CellSize;

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
    {
        var slot = _data[idx];
        var isOwn = Controller.IsCurrentPlayer(slot.Msg.userId);
        var cell = reusableCell.OrNull()?.GetComponent<ChatV2ClubChatListItemView>();
        // Own and others' messages have different templates, so a cell of the other kind can't be
        // reused. Without a reusable cell the left side is null, which differs from both true and
        // false.
        if (cell?.isOwn != isOwn)
            cell = scrollRect!.TakeCell(isOwn ? chatPlayerListItem! : chatOthersListItem!).GetComponent<ChatV2ClubChatListItemView>();
        cell!.Setup(slot);
        return cell.GameObject.RectTransform;
    }

    protected override void OnCreated() => scrollRect!.viewHelper = this;

    protected override void OnEnabled()
    {
        ShowScrollButton(false);
        scrollRect!.ScrollingChanged += OnScrollingChanged;
    }

    protected override void OnDisabled() => scrollRect!.ScrollingChanged -= OnScrollingChanged;

    private void Append(ChatV2MessageSlotModel slot)
    {
        var text = chatOthersListItem!.GetComponent<ChatV2ClubChatListItemView>()!.msgTxt!;
        var oneLine = fontForCellSizeCalculation!.Measure(slot.Msg.content ?? "", (int)text.FontSize, true);
        // The height is reckoned from the text laid out in one line, plus a spare line. Text 500
        // wide and 30 high in a list 400 wide gives 2 + 1 lines, so 3 * 30 + 60 = 150.
        slot.CellSize = (MathF.Ceiling(oneLine.x / scrollRect!.GameObject.RectTransform.SizeDelta.x) + 1) * oneLine.y + RestOfRow;
        _data.Add(slot);
    }

    private IEnumerator DoFollow(int lastBefore)
    {
        yield return null;
        // With 10 rows before, lastBefore is 9: the list follows if row 9 or 10 is the last
        // visible one, and stays for whoever reads further up.
        if (lastBefore >= 0 && scrollRect!.LastVisibleRow != lastBefore && scrollRect.LastVisibleRow != lastBefore + 1)
            yield break;
        ScrollToBottom(null);
        ShowScrollButton(false);
    }

    private void OnScrollingChanged(bool isScrolling)
    {
        // While the button's own glide runs, a stop on the way mustn't bring the button back.
        if (!isScrolling && !_playerScrollingToBottom)
            ShowScrollButton(_data.Count > 0 && scrollRect!.LastVisibleRow < _lastDataIndex);
    }

    private void ShowScrollButton(bool isShown)
    {
        var (state, rest) = isShown ? ("show", "idle") : ("hide", "exit");
        // Nothing is played if the wanted state or the one it rests in is already on, so repeated
        // calls don't restart the animation.
        if (!AnimatorHelper.IsAnimationStatePlaying(scrollBtnAnimator, state) && !AnimatorHelper.IsAnimationStatePlaying(scrollBtnAnimator, rest))
            AnimatorHelper.PlayAnimation(scrollBtnAnimator, state);
    }
}
