public partial class CenterSnappedScrollCtrl
{
    private const float Arrived = 0.001f;

    protected override void OnStep()
    {
        if (bttns.Length == 0)
            return;
        if (Content.ChildCount != bttns.Length || Array.Exists(bttns, static item => !item.Exists()))
        {
            ReInitCenterRect();
            UpdateChildren();
        }
        if ((int)turned is not 0 and var cards)
            FollowWheel(cards);
        // The gap of a card that has gone may close when the row has come to rest.
        if (Scroller.Content!.Rect.width is var now && now != width)
            (width, lerp) = (now, true);
        if (!IsScrollable && !lerp)
            (Scroller.Horizontal, Scroller.Vertical) = (false, false);
        OnScrollPosChange();
        if (centeringHandler != null || dragging || !lerp || MathF.Abs(Scroller.Velocity.x) > normalScrollV)
            return;
        minButtonNum = Math.Clamp(minButtonNum, minIndex, Math.Min(maxIndex, bttns.Length - 1));
        LerpToBttn(MathUtil.Clamp01(Scroller.HorizontalNormalizedPosition - Scroller.NormalizeScrollDistance(0, distance[minButtonNum])));
    }

    private void FollowWheel(int cards)
    {
        turned -= cards;
        if (!IsScrollable)
            return;
        var next = (centeringHandler == null ? minButtonNum : aim) + cards;
        ScrollToCenter(bttns[Math.Clamp(next, minIndex, Math.Min(maxIndex, bttns.Length - 1))].rectTransform, 0.3f);
    }

    private void Measure()
    {
        var middle = viewPort.Rect.center.x;
        for (var i = 0; i < bttns.Length; i++)
        {
            if (!bttns[i].Exists())
                continue;
            distance[i] = middle - ScrollRectUIExtensions.TransformBoundsTo(bttns[i].rectTransform, viewPort).Center.x;
            compareDistance[i] = MathF.Abs(distance[i]);
        }
        for (var i = 0; i < bttns.Length; i++)
            if (compareDistance[i] < compareDistance[minButtonNum < bttns.Length ? minButtonNum : 0] - 0.1f || minButtonNum >= bttns.Length)
                minButtonNum = i;
    }

    private void LerpToBttn(float target)
    {
        var way = target - Scroller.HorizontalNormalizedPosition;
        Scroller.StopMovement();
        Scroller.HorizontalNormalizedPosition += way * MathUtil.Clamp01(Clock.Delta * 10);
        lerp = MathF.Abs(way) >= Arrived;
    }

    /// <summary>A card has gone: the one before it comes to the middle, or what followed the first.</summary>
    private void ReInitCenterRect()
    {
        reCenterIndex = -1;
        var gone = Array.FindIndex(bttns, static item => !item.Exists());
        if (Content.ChildCount <= 2)
            return;
        reCenterIndex = gone < 1 ? -1 : Math.Max(1, gone - 1);
        maxIndex = Content.ChildCount - 2;
    }

    private void UpdateBtnScale(int i)
    {
        var nearness = MathUtil.Clamp01((halfCenterWitdh - compareDistance[i]) / halfCenterWitdh);
        bttns[i].prefab_wrapper.OrNull()?.LocalScale = listScale + (selectScale - listScale) * nearness;
    }
}
