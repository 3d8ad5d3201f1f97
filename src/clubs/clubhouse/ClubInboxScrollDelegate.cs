using System.Globalization;

/// <summary>What a club has to decide or to know. All who lead it find the same letters here.</summary>
public class ClubInboxScrollDelegate : Component, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    private const int PageSize = 25;

    public GameObject? listItemPrefab;
    public GameObject? loadingGo;
    public GameObject? noMsgGo;
    public GameObject? msgBadgeGo;
    public Label? msgCountTextUI;
    public LoopVerticalScrollRect? scrollRect;

    private ClubMessagePage msgPage = new();
    private string clubId = "";
    private bool refreshInProgress;

    /// <summary>Told how many letters there are, whenever that is known anew.</summary>
    public static event Action<int>? Counted;

    private string Owner => InboxMessageModel.ClubInbox + clubId;

    public int NumOfItems() => msgPage.Count;

    public float SizeOfRow(int idx) => listItemPrefab!.RectTransform.SizeDelta.y;

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent) =>
        InboxListItemRoot.Fill(reusableCell, listItemPrefab!, parent, msgPage[idx]!).GameObject.RectTransform;

    public void SwitchToClubInbox(string clubId) => RefreshMessages(clubId);

    /// <summary>Begins with the first page again.</summary>
    public void RefreshMessages(string clubId)
    {
        if (!this.Exists() || refreshInProgress)
            return;
        (this.clubId, msgPage) = (clubId, new ClubMessagePage());
        noMsgGo!.SetActive(false);
        LoadPage();
    }

    /// <summary>The letter's row goes, here and on the server, with all that it stands for.</summary>
    public void DeleteMessage(InboxMessageModel msg, bool withAnimation)
    {
        if (msgPage.IndexOf(msg) is not (>= 0 and var row))
            return;
        InboxNetwork.Inst?.DeleteMsg(Owner, msgPage.RemoveAt(row), null);
        if (scrollRect!.CellOf(row) != null)
            scrollRect.DeleteRow(row, withAnimation);
        else
            Refill();
        Count();
    }

    protected override void OnCreated() => scrollRect!.viewHelper = this;

    /// <summary>Rows only wake where they can be seen.</summary>
    protected override void OnEnabled() => Refill();

    protected override void OnStep()
    {
        if (!refreshInProgress && msgPage.Cursor != null && scrollRect!.LastVisibleRow == msgPage.Count - 1)
            LoadPage();
    }

    private void LoadPage()
    {
        refreshInProgress = true;
        loadingGo!.SetActive(true);
        InboxNetwork.Inst?.GetMsgList(Owner, (page, error) =>
        {
            refreshInProgress = false;
            if (!this.Exists())
                return;
            loadingGo.SetActive(false);
            if (page?.msgs == null && error?.code != ZOZNetworkError.NOT_FOUND)
            {
                msgPage.End();
                var told = new ClubsOperationError(error);
                Services.Of<IGenericDialogManager>().Alert(told.alertTitle, told.alertMessage);
                return;
            }
            Take(page ?? new InboxPagingModel());
        }, PageSize, msgPage.Cursor);
    }

    private void Take(InboxPagingModel page)
    {
        msgPage.MergeInboxMessagePaging(page);
        foreach (var letter in msgPage.Expired(CurrentTime.Now()))
            DeleteMessage(letter, false);
        Refill();
        Count();
        UIAnalyticHelper.SendLegacyUIEvent("clubs_main_ui", "club_inbox", "loaded", "", "", msgPage.Count);
    }

    private void Refill()
    {
        if (scrollRect!.GameObject.ActiveInHierarchy)
            scrollRect.RefillCellsDueToDataChange();
    }

    private void Count()
    {
        noMsgGo!.SetActive(msgPage.Count == 0);
        msgBadgeGo!.SetActive(msgPage.Count > 0);
        Counted?.Invoke(msgPage.Count);
        msgCountTextUI!.Text = msgPage.Count.ToString(CultureInfo.InvariantCulture);
    }
}
