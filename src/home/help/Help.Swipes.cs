/// <summary>A quick stroke over the middle of the screen turns the page.</summary>
public partial class Help
{
    private const float MinSwipeDist = 50;
    private const float MaxSwipeTime = 0.5f;

    private double fingerStartTime;
    private Vector2 fingerStartPos;
    /// <summary>
    /// True from a touch that begins in the middle until it ends there or is canceled. It keeps an
    /// end without such a beginning from turning a page.
    /// </summary>
    private bool isSwipe;

    protected override void OnStep()
    {
        // Touches outside the middle are passed over in every phase, so a stroke has to begin and
        // end inside it.
        foreach (var touch in Input.Touches)
            if (IsInMiddle(touch.Position))
                Follow(touch);
    }

    /// <summary>
    /// On a screen of 1000 by 800 this is x between 250 and 750 and y between 100 and 600, without
    /// the edges.
    /// </summary>
    private static bool IsInMiddle(Vector2 place)
    {
        var (width, height) = (Screen.Width, Screen.Height);
        return place.x > width / 4 && place.x < 3 * width / 4 && place.y > height / 8 && place.y < 3 * height / 4;
    }

    private void Follow(Touch touch)
    {
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                (isSwipe, fingerStartTime, fingerStartPos) = (true, Clock.Time, touch.Position);
                break;
            case TouchPhase.Canceled:
                isSwipe = false;
                break;
            case TouchPhase.Ended when isSwipe:
                isSwipe = false;
                var way = touch.Position - fingerStartPos;
                // The stroke must take less than half a second, be longer than 50 and go more
                // sideways than up or down, and no page may be sliding. One of 80 to the right and
                // 30 up in 0.3 seconds goes back a page, as if the paper were pulled along.
                if (Clock.Time - fingerStartTime < MaxSwipeTime && way.magnitude > MinSwipeDist && Math.Abs(way.x) > Math.Abs(way.y) && canSwipe)
                    ChangePage(way.x > 0 ? -1 : 1);
                break;
        }
    }
}
