namespace HomeScreenFlow;

/// <summary>The situation of the screen that runs the flow, and what it wants to be told.</summary>
public partial class FlowConfig
{
    public GameObject GameObjectOfController { get; private set; } = null!;

    /// <summary>Whether the player looks at another screen now, over which nothing may open.</summary>
    public Func<bool> IsCovered { get; private set; } = static () => false;

    /// <summary>Whether he has left the screen, which decides anew what comes next when he is back.</summary>
    public Func<bool> HasLeft { get; private set; } = static () => false;

    public Action? SetControllerGameState { get; private set; }

    public Action? SetControllerGameStateToIdle { get; private set; }

    public Action? InvokeOnIdle { get; private set; }

    public Action? TryClickLevelNode { get; private set; }

    public Action? AfterLevelDipsNotCanceled { get; private set; }

    public Action? MapDipsNotCanceled { get; private set; }

    public bool CheckForTrackUnlockMessage { get; private set; }

    public bool ShouldTriggerAfterLevelDips { get; private set; }

    public bool ShouldShowMainDipsCheck1 { get; private set; }

    public bool ShouldShowMainDipsCheck2 { get; private set; }

    public bool ShouldDoStarRewardAnim { get; private set; }

    public bool HasPlayerLandedOnIslandMap { get; private set; }

    public bool FromPregameCloseButtonClick { get; private set; }

    public bool IsShowFromLeavingClub { get; private set; }

    public DIPSTriggerType AfterLevelTrigger { get; private set; }

    public DIPSTriggerType MapLoadTrigger { get; private set; }
}
