using FTUEEvents = LorvaneEvents.EventDefinitions.FTUEEventSet;

/// <summary>
/// One step of the first session's funnels. It has the values of the older form of its event, of which a missing text is left out, and
/// knows the newer event.
/// </summary>
public abstract class FTUEEventParams(string funnel, int step, Action<FTUEEvents> newer)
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

    public void SendV3AnalyticEvent() => newer(Trials.Events.FTUE);
}

/// <summary>A funnel of one step, which may name the level and the track being played.</summary>
public abstract class SingleStepFTUEEventParams : FTUEEventParams
{
    protected SingleStepFTUEEventParams(string funnel, bool withLevel, bool withTrack, Action<FTUEEvents> newer) : base(funnel, 0, newer)
    {
        legacyVarChar = withLevel ? Game?.GetCurrentLevelId().ToString() : null;
        legacyVarChar2 = withTrack ? CurrentTrack : null;
    }
}

/// <summary>A funnel of one step for a level that the caller names.</summary>
public abstract class LevelSingleStepFTUEEventParams : SingleStepFTUEEventParams
{
    public readonly string levelId;

    protected LevelSingleStepFTUEEventParams(string funnel, string levelId, bool withTrack, Action<FTUEEvents> newer)
        : base(funnel, false, withTrack, newer)
    {
        this.levelId = levelId;
        legacyVarChar = levelId;
    }
}

public abstract class LoginPromptFTUEEventParams : FTUEEventParams
{
    public readonly string loginAction;

    protected LoginPromptFTUEEventParams(string loginAction, Action<FTUEEvents> newer) : base("login_prompt", 0, newer)
    {
        this.loginAction = loginAction;
        legacyVarChar = loginAction;
    }
}

public abstract class TutorialSequenceStepFTUEEventParams(string funnel, int step, Action<FTUEEvents> newer) : FTUEEventParams(funnel, step, newer);
