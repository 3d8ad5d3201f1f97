/// <summary>Clubs by their points in the running event. More of them come when the player reaches an end of the list.</summary>
public abstract class ClubhouseRankingList : Component, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    public GameObject? clubEntryPrefab;
    public GameObject? loadingGo;
    public GameObject? noneGo;
    public LoopVerticalScrollRect? scrollRect;

    private const float SecondsBeforeNextTry = 10;

    private double nextTry;
    private int firstSeen = -1;
    private int lastSeen = -1;

    protected List<ClubPerkRankModel> Clubs { get; } = [];

    protected abstract string Context { get; }

    protected abstract string NoRankText { get; }

    public int NumOfItems() => Clubs.Count;

    public float SizeOfRow(int idx) => clubEntryPrefab!.RectTransform.SizeDelta.y;

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
    {
        var (ranked, row) = (Clubs[idx], (reusableCell.OrNull()?.GameObject ?? Instantiate(clubEntryPrefab!, parent)).GetComponent<ClubEntryV2UI>()!);
        row.Transform.SetParent(parent, false);
        (row.Transform.LocalScale, row.Transform.LocalPosition) = (Vector3.one, Vector3.zero);
        row.SetClub(new ClubEntryV2Data(ranked.club, ranked.perk, ranked.rank, NoRankText, Context, ""));
        row.SetSelectionState(ranked.club?.clubId == ClubsCachedDataCenter.Inst.MyClubId);
        return row.GameObject.RectTransform;
    }

    protected override void OnCreated() => scrollRect!.viewHelper = this;

    /// <summary>An end asks once each time it comes into view, so that a lost answer isn't asked for in every frame. An empty list asks now and then.</summary>
    protected override void OnStep()
    {
        if (noneGo!.ActiveSelf && Clock.RealTime > nextTry)
            Ask();
        var (first, last) = (scrollRect!.FirstVisibleRow, scrollRect.LastVisibleRow);
        var (isAtTop, isAtBottom) = (first == 0 && firstSeen != 0, last >= 0 && last != lastSeen && last == Clubs.Count - 1);
        (firstSeen, lastSeen) = (first, last);
        if (isAtTop)
            OnTopReached();
        if (isAtBottom)
            OnBottomReached();
    }

    protected abstract void Ask();

    protected virtual void OnTopReached()
    {
    }

    protected abstract void OnBottomReached();

    protected void ShowLoading(bool isLoading)
    {
        loadingGo!.SetActive(isLoading);
        noneGo!.SetActive(!isLoading && Clubs.Count == 0);
        nextTry = Clock.RealTime + SecondsBeforeNextTry;
    }

    protected static void Report(string list, List<ClubPerkRankModel> added)
    {
        if (added.Count > 0)
            UIAnalyticHelper.SendLegacyUIEvent("clubs_main_ui", "all_clubs", "load_more_clubs", list, "", added[0].rank, added[^1].rank);
    }
}
