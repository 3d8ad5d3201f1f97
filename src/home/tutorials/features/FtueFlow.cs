/// <summary>A tutorial that is ready to run.</summary>
public class FtueFlow
{
    public FtueActor actor;
    public string name = "";
    public string analytic_action = "";
    public FtueState? initialState;
    public Action? finishedCallback;
}

/// <summary>A step: what is lit, where the arrow points from, what is said.</summary>
public class FtueState
{
    public string highlightGOName = "";
    public FtueArrowPosition arrowPosition;
    public int arrowOffSetX;
    public int arrowOffSetY;
    public string dialogLocalizationKey = "";
    public string buttonLocalizationKey = "";
    public int dialogCenterOffSetX;
    public int dialogCenterOffSetY;

    /// <summary>Linked when the flow is built.</summary>
    [NotStored]
    public FtueState? nextFtueState;
    public string analytic_varchar4 = "";
    public string analytic_varchar5 = "";
}

public enum FtueActor
{
    Zuv,
    MiniMokus,
    Moku,
}

public enum FtueArrowPosition
{
    Top,
    Right,
    Bottom,
    Left,
}
