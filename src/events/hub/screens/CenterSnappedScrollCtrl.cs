using System.Collections;

/// <summary>A row of cards that always comes to rest with one of them in the middle.</summary>
public partial class CenterSnappedScrollCtrl : Component, IBeginDragHandler, IEndDragHandler, IScrollHandler
{
    private const float SmallWindow = 1.5f;
    private const float WideWindow = 1.9f;
    private const int FewestToDrag = 4;

    private static readonly Vector3 listScale = Vector3.one;
    private static readonly Vector3 smallerRatioSelectScale = new(1.2f, 1.2f, 1);

    public bool fixOffsetForWideScreen;

    /// <summary>What a very wide window leaves free at the left and at the right.</summary>
    public Vector2 offsetValue;

    /// <summary>The part of the middle within which a card counts as being there.</summary>
    public float centerDist = 0.5f;
    public float halfCenterWitdh = 300;

    /// <summary>A released list goes on by itself until it is slower than this.</summary>
    public float normalScrollV = 2000;

    /// <summary>Of the card in the middle.</summary>
    public Vector3 selectScale = new(1.5f, 1.5f, 1);

    private ScrollView? scroll;
    private EventHubListItemCtrl[] bttns = [];
    private float[] distance = [];
    private float[] compareDistance = [];
    private int minIndex;
    private int maxIndex = 4;
    private int minButtonNum;
    private int reCenterIndex = -1;

    /// <summary>The card that is being brought to the middle.</summary>
    private int aim;

    /// <summary>Notches of the wheel that the row hasn't followed yet. A touch pad turns it by parts of one.</summary>
    private float turned;
    private float width;
    private bool dragging;
    private bool lerp;
    private bool isInitialized;
    private CoroutineHandle? centeringHandler;

    public ScrollView Scroller => scroll.Exists() ? scroll : scroll = GetComponent<ScrollView>()!;

    public bool IsScrollable => bttns.Length > 3;

    private RectTransform viewPort => Scroller.Viewport;

    private Transform Content => Scroller.Content!;

    /// <summary>Reads the cards anew.</summary>
    public void UpdateChildren()
    {
        bttns = [.. Content.Children.Select(static child => child.GetComponent<EventHubListItemCtrl>()).OfType<EventHubListItemCtrl>()];
        foreach (var item in bttns)
            item.prefab_wrapper.OrNull()?.LocalScale = listScale;
        (distance, compareDistance) = (new float[bttns.Length], new float[bttns.Length]);
        (Scroller.Horizontal, Scroller.Vertical, lerp) = (true, false, true);
        if (reCenterIndex >= 1 && reCenterIndex < bttns.Length)
            ScrollToCenter(bttns[reCenterIndex].rectTransform, 0.1f);
        reCenterIndex = -1;
    }

    public void UpdateIndexRange(int min, int max) => (minIndex, maxIndex) = (min, Math.Max(min, max));

    /// <summary>Brings a card to the middle once the list stands. Cards count without the empty place before them.</summary>
    public CoroutineHandle SnapToIndex(int cardIndex) => UpdateMgr.Inst.StartSequence(DoSnapToIndex(cardIndex));

    public CoroutineHandle? ScrollToCenter(RectTransform itemRect, float seconds)
    {
        centeringHandler?.Stop();
        centeringHandler = null;
        aim = Array.FindIndex(bttns, item => item.Exists() && item.rectTransform == itemRect);
        return bttns.Length == 0 ? null : centeringHandler = UpdateMgr.Inst.StartSequence(DoScrollToCenter(itemRect, seconds));
    }

    /// <summary>-1 for none.</summary>
    public int GetIndexOfFirstItemInQuestChain(string questChain) =>
        Array.FindIndex(bttns, item => item.GetComponentInChildren<HubOptInCardView>(true)?.IsInQuestChain(questChain) == true);

    public void OnInitializingFinished()
    {
        isInitialized = true;
        OnScrollPosChange();
    }

    public void OnTearDownStarted() => isInitialized = false;

    public void Clear() => bttns = [];

    public void OnScrollPosChange()
    {
        Measure();
        for (var i = 0; i < bttns.Length; i++)
            if (bttns[i].Exists())
            {
                UpdateBtnScale(i);
                bttns[i].OnPosChanged(compareDistance[i] <= halfCenterWitdh * centerDist, isInitialized);
            }
    }

    public void OnBeginDrag(PointerEvent data)
    {
        if (bttns.Length < FewestToDrag)
            return;
        dragging = lerp = true;
        centeringHandler?.Stop();
        centeringHandler = null;
    }

    public void OnEndDrag(PointerEvent data) => dragging = false;

    public void OnScroll(PointerEvent data) => turned -= MathF.Abs(data.Scroll.x) > MathF.Abs(data.Scroll.y) ? data.Scroll.x : data.Scroll.y;

    protected override void OnFirstStep()
    {
        if (Camera.Aspect <= SmallWindow)
        {
            selectScale = smallerRatioSelectScale;
        }
        else if (Camera.Aspect > WideWindow && fixOffsetForWideScreen)
        {
            var own = GameObject.RectTransform;
            (own.OffsetMin, own.OffsetMax) = (new Vector2(offsetValue.x, own.OffsetMin.y), new Vector2(-offsetValue.y, own.OffsetMax.y));
        }
    }

    private IEnumerator DoSnapToIndex(int cardIndex)
    {
        yield return 0.2f;
        if (this.Exists() && cardIndex + 1 < bttns.Length)
            ScrollToCenter(bttns[cardIndex + 1].rectTransform, 0.1f);
    }

    private IEnumerator DoScrollToCenter(RectTransform itemRect, float seconds)
    {
        Scroller.StopMovement();
        var start = Scroller.HorizontalNormalizedPosition;
        for (var time = 0f; time < 1;)
        {
            time += Clock.Delta / seconds;
            // The row may close a gap meanwhile.
            Scroller.HorizontalNormalizedPosition = MathUtil.Lerp(start, Scroller.HorizontalScrollToCeneterPos(itemRect), MathUtil.Clamp01(time));
            OnScrollPosChange();
            yield return null;
            if (!this.Exists() || !itemRect.Exists())
                yield break;
        }
        lerp = false;
        OnScrollPosChange();
        centeringHandler = null;
    }
}
