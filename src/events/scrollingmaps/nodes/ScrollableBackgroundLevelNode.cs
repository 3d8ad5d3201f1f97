/*
 * Ties a level node on a scrolling map to the event's manager and main view. InitDependencies has
 * to run first, since the properties read the manager and the game state machine without a null
 * check. Refresh then asks the manager for the progressing level and either reports the node to
 * the main view or updates the node's own show state.
 */
namespace GenericScrollableBackground;

/// <summary>A level on the map of an event.</summary>
public class ScrollableBackgroundLevelNode : MapLevelNode
{
    protected IScrollableBackgroundManager manager = null!;
    protected IScrollableBackgroundMainView? mainView;
    protected IGameStateMachine gameStateMachine = null!;
    protected IRedStarAvailability redStarAvailability = null!;

    protected override IStripScreen? Screen => mainView;

    protected override int ProgressingLevelIndex => manager.GetProgressingLevelIndex();

    protected override HOKU.Topic LoggingTopic => manager.LoggingTopic;

    protected override bool IsMapOpen => gameStateMachine.GetState() == manager.GameState;

    public void InitDependencies(IScrollableBackgroundMainView? mainView, IScrollableBackgroundManager manager, IGameStateMachine gameStateMachine,
        IRedStarAvailability redStarAvailability) => (this.mainView, this.manager, this.gameStateMachine, this.redStarAvailability) =
        (mainView, manager, gameStateMachine, redStarAvailability);

    public override LevelStatusData? GetLevelStatusData() => manager.GetLevelStatusData(LevelIndex);

    /// <summary>A level that is still ahead shows its number, too.</summary>
    public override void Refresh()
    {
        base.Refresh();
        // Without a main view even the progressing node takes the second branch and updates its
        // own show state.
        if (mainView != null && LevelIndex == ProgressingLevelIndex)
            mainView.SetCurrentProgressNode(this);
        else
            UpdateLevelNodeShowState();
    }

    public override void RefreshRedStars()
    {
    }
}
