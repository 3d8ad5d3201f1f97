/// <summary>One page of the inbox: it gives its list the rows, and counts them on its tab.</summary>
public abstract class InboxTabCtrl : Component, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    /// <summary>Its click leads to this page.</summary>
    public BetterButton? btn;
    /// <summary>
    /// Connect makes this page its viewHelper, so the list asks here for rows, their number and
    /// their height.
    /// </summary>
    public LoopVerticalScrollRect? loopScroll;

    /// <summary>A row with a child for every kind of entry.</summary>
    public GameObject? listItemPrefab;
    public GameObject? counterGrp;
    public Label? counterTxt;

    /// <summary>Said while there is nothing.</summary>
    public Label? noMsgTxt;
    public GameObject? loadingObj;

    /// <summary>Models whose row has gone. Until the next refresh their lists may still hold them.</summary>
    private readonly HashSet<IInboxMsgModel> removed = [];
    /// <summary>
    /// The rows as the list knows them: a row index points into this array, not into AllItemData.
    /// RefillCells builds it anew and RemoveCellWithAnim cuts one entry out.
    /// </summary>
    private IInboxMsgModel[] shown = [];
    /// <summary>
    /// The value of InboxManager's Refreshes that removed belongs to; once the two differ,
    /// RefillCells forgets the removals.
    /// </summary>
    private int refreshes;
    private bool isLoading;

    public abstract IInboxMsgModel[] AllItemData { get; }

    /// <summary>Before that nobody can tell whether there is nothing.</summary>
    protected virtual bool IsTold => InboxManager.Inst.MsgMgr.IsTold;

    /// <summary>
    /// False during loading as well, because SetLoading switches the content off.
    /// </summary>
    private bool CanFill => loopScroll.Exists() && loopScroll.Content is { GameObject.ActiveInHierarchy: true };

    public virtual RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
    {
        var row = InboxListItemRoot.Fill(reusableCell, listItemPrefab!, parent, shown[idx]);
        row.StandOut(idx == 0);
        return row.GameObject.RectTransform;
    }

    public virtual int NumOfItems() => shown.Length;

    public float SizeOfRow(int idx) => listItemPrefab!.RectTransform.SizeDelta.y;

    public abstract void UpdateCounter();

    public virtual void Init() => Connect();

    public void SetLoadingStart() => SetLoading(true);

    public void SetLoadingDone()
    {
        // The content must be active again before Refresh, or CanFill would be false and the list
        // would stay unfilled.
        SetLoading(false);
        Refresh();
    }

    /// <summary>Rows only wake where they can be seen, so a page that is not open is filled when it opens.</summary>
    public void RefillCells()
    {
        if (!CanFill)
            return;
        if (refreshes != InboxManager.Inst.Refreshes)
        {
            refreshes = InboxManager.Inst.Refreshes;
            removed.Clear();
        }
        // Entries taken out since the last refresh are filtered here, as AllItemData may still
        // hold them.
        shown = Array.FindAll(AllItemData, item => !removed.Contains(item));
        loopScroll!.RefillCellsDueToDataChange();
    }

    public void Refresh()
    {
        // An event leads here, and it may be raised when the component is already destroyed.
        if (!this.Exists())
            return;
        RefillCells();
        UpdateCounter();
    }

    /// <summary>The handle is called when the row has slid out, and not at all for a row that is out of sight.</summary>
    public void RemoveCellWithAnim(int index, Action? handle)
    {
        // An index of -1, which GetItemIndex gives for an unknown message, removes nothing and
        // leaves the handle uncalled; only the counter is updated.
        if (index >= 0 && index < shown.Length)
        {
            removed.Add(shown[index]);
            // Shortened before the list is touched, so that NumOfItems already agrees: [A, B, C]
            // with index 1 becomes [A, C], and the list is told of 2 rows while B slides out.
            shown = [.. shown[..index], .. shown[(index + 1)..]];
            if (loopScroll!.CellOf(index) != null)
                loopScroll.DeleteRow(index, true, handle);
            else
                loopScroll.RefillCellsDueToDataChange();
        }
        UpdateCounter();
    }

    /// <summary>
    /// Counterpart of Connect; where Connect was not called it has nothing to remove.
    /// </summary>
    public void Reset() => InboxManager.Inst.OnInboxUpdated -= Refresh;

    /// <summary>
    /// Matches the same object, or an equal EntryId when the model was built anew. Entries without
    /// an id match by reference alone, and a message that is not shown gives -1.
    /// </summary>
    public int GetItemIndex(IInboxMsgModel? msg) =>
        Array.FindIndex(shown, item => ReferenceEquals(item, msg) || (item.EntryId is { } id && id == msg?.EntryId));

    protected void Connect()
    {
        loopScroll.OrNull()?.viewHelper = this;
        InboxManager.Inst.OnInboxUpdated += Refresh;
    }

    /// <summary>
    /// Catches up on a Refresh that RefillCells had to skip while the page was closed.
    /// </summary>
    protected override void OnEnabled() => RefillCells();

    protected void Count(int count)
    {
        // The badge disappears at zero, though its text is still written.
        counterGrp.OrNull()?.SetActive(count > 0);
        counterTxt.OrNull()?.Text = count.ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    protected void SetNoMsgText()
    {
        if (!this.Exists())
            return;
        var isEmpty = AllItemData.Length == 0;
        noMsgTxt.OrNull()?.GameObject.SetActive(isEmpty && IsTold);
        // An empty list that is not yet told counts as loading, so the player sees the loading
        // object instead of the empty text.
        loadingObj.OrNull()?.SetActive(isLoading || isEmpty && !IsTold);
    }

    /// <summary>
    /// Opens the page by way of its button, so whatever listens to a real click runs here too.
    /// </summary>
    protected void Click() => btn.OrNull()?.onClicked.Invoke();

    private void SetLoading(bool isLoading)
    {
        // Set even if the component is gone; SetNoMsgText reads it later.
        this.isLoading = isLoading;
        if (!this.Exists())
            return;
        btn.OrNull()?.Interactable = !isLoading;
        loadingObj.OrNull()?.SetActive(isLoading);
        loopScroll.OrNull()?.Content?.GameObject.SetActive(!isLoading);
    }
}

public class InboxMsgTabCtrl : InboxTabCtrl
{
    private const string Shown = "show";

    public override IInboxMsgModel[] AllItemData => InboxManager.Inst.MsgItems;

    public void ShowMsgTab() => Click();

    public override void UpdateCounter()
    {
        Count(InboxManager.Inst.MsgCount);
        SetNoMsgText();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // A failure in the analytics is only logged, so the page still opens; the rows are filled
        // before this.
        try
        {
            var (kinds, analytics) = (Array.ConvertAll(AllItemData, static item => item.GetUiCtrlType()), Services.Of<IClubRecommendationAnalytics>());
            if (kinds.Contains(typeof(InboxClubRecommendationController)))
                analytics.InboxItemDiscovery(Shown, "", "");
            if (kinds.Contains(typeof(InboxClubRecommendationInviteController)))
                analytics.InboxItemInviteOldClubMates(Shown, "", "");
        }
        catch (Exception exception)
        {
            HOKU.Error("InboxMsgTabCtrl Exception in TriggerAnyShowAnalytics", HOKU.Topic.INBOX, exception);
        }
    }
}

public class InboxRewardTabCtrl : InboxTabCtrl
{
    public override IInboxMsgModel[] AllItemData => InboxManager.Inst.RewardItems;

    public void ShowRewardTab() => Click();

    public override void UpdateCounter()
    {
        Count(InboxManager.Inst.RewardCount);
        SetNoMsgText();
    }
}

/// <summary>The news count until the player has looked at them.</summary>
public class InboxNewsTabCtrl : InboxTabCtrl
{
    /// <summary>
    /// Set by the first click on the tab and cleared only by Init; until then UpdateCounter leaves
    /// the empty text alone.
    /// </summary>
    private bool showingNewsTab;

    public override IInboxMsgModel[] AllItemData => InboxManager.Inst.NewsMgr.CachedNews;

    /// <summary>
    /// The news come from NewsMgr, so an empty page need not wait for the messages to be told.
    /// </summary>
    protected override bool IsTold => true;

    public override void Init()
    {
        // Without news the button is hidden and the page is not connected: it gets no refreshes,
        // and its list has no helper.
        Switch(btn, InboxCfg.Inst.isAllowNews);
        if (InboxCfg.Inst.isAllowNews)
            Connect();
        showingNewsTab = false;
    }

    public void ShowNewsTab()
    {
        if (InboxCfg.Inst.isAllowNews)
            Click();
    }

    public void OnClickNewsTab()
    {
        showingNewsTab = true;
        // Must come before UpdateCounter, which reads the number of news again.
        InboxManager.Inst.NewsMgr.MarkAllNewsSeen();
        UpdateCounter();
    }

    public override void UpdateCounter()
    {
        Count(InboxManager.Inst.NewsMgr.GetNewsCount());
        if (showingNewsTab)
            SetNoMsgText();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateCounter();
    }

    private static void Switch(Component? part, bool on) => part.OrNull()?.GameObject.SetActive(on);
}
