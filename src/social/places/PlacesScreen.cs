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

    [OptionalReference]
    public Image? FrameBackground;

    [OptionalReference]
    public UrlToUIImage? BackgroundImage;
    public UrlToUIImage[] ForegroundImages = [];

    private readonly List<LeaderboardV2ListItemData> allItemData = [];

    public void TurnOffLoadingGraphic() => LoadingGraphic?.SetActive(false);

    public virtual RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent) =>
        LeaderboardV2ListItemUIController.Fill(reusableCell, RowTemplate!, parent, allItemData[idx], idx);

    public int NumOfItems() => allItemData.Count;

    public virtual float SizeOfRow(int idx) => RowTemplate!.RectTransform.SizeDelta.y;

    public void OnCloseClicked() => Hide();

    /// <summary>In the look that the live configuration gives to an event; what it doesn't name stays as it is.</summary>
    protected void Dress(string? background, string? foreground, string? frameColor)
    {
        if (!string.IsNullOrEmpty(background))
            BackgroundImage.OrNull()?.DownloadImage(background);
        if (!string.IsNullOrEmpty(foreground))
            Array.ForEach(ForegroundImages, image => image.DownloadImage(foreground));
        if (!string.IsNullOrEmpty(frameColor))
            FrameBackground.OrNull()?.Color = Color.FromHex(frameColor);
    }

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

    protected static string TimeUntil(DateTime end) => end > CurrentTime.NowUTC()
        ? Services.Of<ITimeUtils>().GetTimeUntilEndDateString_V2_Localized(end)
        : Text.Inst.TranslateIfContains(ITimerTextUtils.Expired);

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
