/// <summary>One place in the hub's list. The one in the middle is large, lies above its neighbours and takes touches.</summary>
public class EventHubListItemCtrl : Component
{
    private const string layerName = "EventHubMain";
    private const string layerNameInGameInfo = "GameHud";

    /// <summary>What grows towards the middle.</summary>
    public RectTransform? prefab_wrapper;

    [OptionalReference]
    public Canvas? subCanvas;

    /// <summary>Lies over a card at the side and brings it to the middle.</summary>
    [OptionalReference]
    public BetterButton? centerBtn;

    [OptionalReference]
    public Image? imageColor;

    [OptionalReference]
    public BetterGraphicRaycaster? contentRaycaster;

    public bool emptyItem;

    private ListItemState _state;
    private CenterSnappedScrollCtrl? snappedScroll;

    public enum ListItemState
    {
        Unset = 0,
        Centered = 1,
        NotCentered = 2,
    }

    public bool IsCentered => _state == ListItemState.Centered;

    public bool EmptyItem => emptyItem;

    public HubCardBaseView? cardView { get; private set; }

    public RectTransform rectTransform => GameObject.RectTransform;

    public void Init(CenterSnappedScrollCtrl? scroll) => snappedScroll = scroll;

    public void SetListItemEmpty()
    {
        imageColor.OrNull()?.Color = new Color(0, 0, 0, 0);
        centerBtn.OrNull()?.Interactable = false;
        emptyItem = true;
    }

    public void OnItemClicked()
    {
        if (!IsCentered)
            snappedScroll.OrNull()?.ScrollToCenter(rectTransform, 0.3f);
    }

    /// <param name="isInitialized">Before that and after it nobody hears who is in the middle.</param>
    public void OnPosChanged(bool isCentered, bool isInitialized)
    {
        if (subCanvas.Exists())
            subCanvas.SortingOrder = isCentered ? 2 : 1;
        centerBtn.OrNull()?.GameObject.SetActive(!isCentered);
        if (contentRaycaster.Exists())
            contentRaycaster.Enabled = isCentered;
        var state = isCentered ? ListItemState.Centered : ListItemState.NotCentered;
        if (!isInitialized || state == _state)
            return;
        _state = state;
        LookUpCard().OrNull()?.SendCenteringChangedEvent(isCentered);
    }

    protected override void OnFirstStep()
    {
        LookUpCard();
        if (!subCanvas.Exists())
            return;
        subCanvas.OverrideSorting = true;
        var isInBubble = InfoBubbleUIController.IsShowingBoat;
        subCanvas.SortingLayer = isInBubble ? layerNameInGameInfo : layerName;
        subCanvas.SortingOrder = isInBubble ? 0 : IsCentered ? 2 : 1;
    }

    private HubCardBaseView? LookUpCard()
    {
        cardView ??= GetComponentInChildren<HubCardBaseView>(true);
        cardView.OrNull()?.listItemCtrl ??= this;
        return cardView;
    }
}
