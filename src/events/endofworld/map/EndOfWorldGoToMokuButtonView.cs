using GenericScrollableBackground;

public enum EndOfWorlMokuMarkerScreenLocation
{
    ON_SCREEN = 0,
    OFF_SCREEN_LEFT = 1,
    OFF_SCREEN_RIGHT = 2,
}

/// <summary>An arrow at the edge of the map that leads back to the player's marker.</summary>
public class EndOfWorldGoToMokuButtonView : Component
{
    public GameObject? leftButton;
    public GameObject? rightButton;
    public GameObject? visualGroup;

    /// <summary>The player himself, on the arrow that leads to him.</summary>
    public LevelMarkerPortrait? levelMarkerPortrait;

    private EndOfWorldMainView? mainView;

    public void Init(EndOfWorldMainView endOfWorldMainView)
    {
        mainView = endOfWorldMainView;
        levelMarkerPortrait!.SetPlayerPicIdIfNotAlready();
        SetMokuMarkerScreenLocation(EndOfWorlMokuMarkerScreenLocation.ON_SCREEN);
    }

    /// <summary>Behind a game it never shows.</summary>
    public void SetMokuMarkerScreenLocation(EndOfWorlMokuMarkerScreenLocation location)
    {
        if (mainView!.EndOfWorldShowConfig?.IsIslandViewState != true)
            location = EndOfWorlMokuMarkerScreenLocation.ON_SCREEN;
        leftButton!.SetActive(location == EndOfWorlMokuMarkerScreenLocation.OFF_SCREEN_LEFT);
        rightButton!.SetActive(location == EndOfWorlMokuMarkerScreenLocation.OFF_SCREEN_RIGHT);
        visualGroup!.SetActive(location != EndOfWorlMokuMarkerScreenLocation.ON_SCREEN);
        levelMarkerPortrait!.Transform.SetParent((rightButton.ActiveSelf ? rightButton : leftButton).Transform, false);
    }

    /// <summary>Wired to both arrows.</summary>
    public void OnGoToMokuClicked()
    {
        if (mainView!.PlayerMarkerTargetNode is { } node)
            mainView.scrollingListView!.CenterOnTarget(node.GetRectTransform());
    }
}

/// <summary>The way behind the last island. When it moves, the arrow to the marker follows.</summary>
public class EndOfWorldScrollingListView : ScrollingListView
{
    private EndOfWorldMainView? mainView;

    protected override void OnScrollRectChanged()
    {
        mainView = mainView.OrNull() ?? GetComponentInParent<EndOfWorldMainView>();
        if (mainView is not { HasPlayerMarkerFallenFromSky: true, PlayerMarkerTargetNode: { } node })
            return;
        var (place, window) = (node.GetRectTransform(), scrollRect!.GameObject.RectTransform);
        mainView.goToMokuButton!.SetMokuMarkerScreenLocation(
            ScrollHelper.IsLeftOf(place, window, true) ? EndOfWorlMokuMarkerScreenLocation.OFF_SCREEN_LEFT
            : ScrollHelper.IsRightOf(place, window, true) ? EndOfWorlMokuMarkerScreenLocation.OFF_SCREEN_RIGHT
            : EndOfWorlMokuMarkerScreenLocation.ON_SCREEN);
    }
}
