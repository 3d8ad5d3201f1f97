using System.Collections;

/// <summary>Who stands where, and what each place pays. The player's own row also stands below the list, where he always finds it.</summary>
public abstract class PlacesScreen : UIBaseModalDialogController, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    public Label? TimeRemainingText;
    public GameObject? LoadingGraphic;
    public GameObject? RowTemplate;
    public LoopVerticalScrollRect? ScrollRect;
    public ClimbingPlace? Climbing;
    public LeaderboardV2ListItemUIController? ThisPlayerRankInfo;

    private readonly List<LeaderboardV2ListItemData> allItemData = [];

    public void TurnOffLoadingGraphic() => LoadingGraphic?.SetActive(false);

    public virtual RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent) =>
        LeaderboardV2ListItemUIController.Fill(reusableCell, RowTemplate!, parent, allItemData[idx], idx);

    public int NumOfItems() => allItemData.Count;

    public float SizeOfRow(int idx) => RowTemplate!.RectTransform.SizeDelta.y;

    public void OnCloseClicked() => Hide();

    protected void AddPlace(LeaderboardV2ListItemData item, bool isThisPlayer)
    {
        if (isThisPlayer)
        {
            ThisPlayerRankInfo?.GameObject.SetActive(true);
            ThisPlayerRankInfo?.Init(item, -1);
        }
        allItemData.Add(item);
    }

    protected void ClearPlaces() => allItemData.Clear();

    /// <param name="board">What the places belong to.</param>
    protected void ShowPlaces(string board) => Climbing!.Fill(board, allItemData);

    protected abstract string GetTimeText();

    /// <summary>Once the screen is the one that stays.</summary>
    protected void Begin()
    {
        ModalDialogType = DialogType.SUB_DIALOG;
        MainCanvas?.WorldCamera = Camera.Main;
        ScrollRect?.viewHelper = this;
        UpdateMgr.Inst.StartSequence(GameObject, ShowTime());
    }

    private IEnumerator ShowTime()
    {
        while (true)
        {
            TimeRemainingText?.Text = GetTimeText();
            yield return 1f;
        }
    }
}
