/// <summary>
/// One step of the first session's funnels, in the form that the older analytics path sends. A missing text is left out of the event.
/// </summary>
public abstract partial class FTUEEventParams(string funnel, int step = 0)
{
    public string funnel = funnel;
    public int step = step;
    public string? legacyVarChar;
    public string? legacyVarChar2;
    public string? legacyVarChar3;
    public string? legacyVarChar4;
    public string? legacyVarChar5;

    protected static ILorvaneApp? Game => Locator.Inst.GetService<ILorvaneApp>();

    protected static string? CurrentTrack => Game?.GetCurrentTrackAndLevel().trackId.ToString();

    [NotBuilt]
    public virtual void SendV3AnalyticEvent()
    {
    }
}

/// <summary>A funnel of one step, which may name the level and the track being played.</summary>
public abstract class SingleStepFTUEEventParams : FTUEEventParams
{
    protected SingleStepFTUEEventParams(string funnel, bool withLevel, bool withTrack) : base(funnel)
    {
        legacyVarChar = withLevel ? Game?.GetCurrentLevelId().ToString() : null;
        legacyVarChar2 = withTrack ? CurrentTrack : null;
    }
}

/// <summary>A funnel of one step for a level that the caller names.</summary>
public abstract class LevelSingleStepFTUEEventParams : SingleStepFTUEEventParams
{
    public readonly string levelId;

    protected LevelSingleStepFTUEEventParams(string funnel, string levelId, bool withTrack) : base(funnel, false, withTrack)
    {
        this.levelId = levelId;
        legacyVarChar = levelId;
    }
}

public abstract class LoginPromptFTUEEventParams : FTUEEventParams
{
    public readonly string loginAction;

    protected LoginPromptFTUEEventParams(string loginAction) : base("login_prompt")
    {
        this.loginAction = loginAction;
        legacyVarChar = loginAction;
    }
}

public abstract class TutorialSequenceStepFTUEEventParams(string funnel, int step) : FTUEEventParams(funnel, step);
