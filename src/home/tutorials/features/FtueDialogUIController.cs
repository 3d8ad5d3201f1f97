/// <summary>Leads through the steps of a tutorial. Each OK brings the next one.</summary>
public class FtueDialogUIController(FtueDialogUIView view, IHardwareEventUtils hardwareEventUtils)
{
    private const string value_varchar2 = "show";

    private FtueFlow? ftueFlow;
    /// <summary>
    /// Null while no tutorial runs, which is how OkButtonClicked knows to ignore a tap.
    /// </summary>
    private FtueState? currentFtueState;
    private string analytic_action = "";
    private string value_varchar3 = "";
    /// <summary>
    /// Remembers whether this dialog holds the pause, so each pause is matched by one resume, even
    /// if Show runs twice or GiveUp follows ResumeBackButton.
    /// </summary>
    private bool pausesBackButton;

    /// <summary>Counts on over all tutorials that this dialog shows.</summary>
    private int step = 1;

    public void Show(FtueFlow flow)
    {
        ftueFlow = flow;
        (analytic_action, value_varchar3) = (flow.analytic_action, flow.name);
        if (!pausesBackButton)
            hardwareEventUtils.PauseBackButton();
        pausesBackButton = true;
        switch (flow.actor)
        {
            case FtueActor.Moku:
                view.SetActorToMoku();
                break;
            case FtueActor.MiniMokus:
                view.SetActorToMiniMokus();
                break;
            case FtueActor.Zuv:
                view.SetActorToZuv();
                break;
        }
        SetInitialState(flow);
    }

    /// <summary>
    /// The flow must have an initialState, because SetState reads its fields at once.
    /// </summary>
    public void SetInitialState(FtueFlow flow) => SetState(flow.initialState!);

    /// <summary>A second tap while the dialog leaves changes nothing.</summary>
    public void OkButtonClicked()
    {
        if (currentFtueState == null)
            return;
        // Ends the light here because SetHighlighter does nothing for a step without a highlight
        // name, and the old light would stay on.
        Highlighter.Inst.OrNull()?.FinishHighlight();
        // Raised before the next step is recorded: the first step sends 1, the second 2. After a
        // tutorial of three steps, the next one in this dialog starts at 4.
        step++;
        if (currentFtueState.nextFtueState is { } next)
        {
            SetState(next);
            return;
        }
        view.Hide();
        GiveUp();
        // Comes last, when the state is cleared and the back button released, so a tutorial
        // started from the callback isn't wiped by GiveUp.
        ftueFlow?.finishedCallback?.Invoke();
    }

    /// <summary>The dialog goes with its scene. What the player hasn't seen to its end comes again.</summary>
    public void GiveUp()
    {
        currentFtueState = null;
        ResumeBackButton();
    }

    public void ResumeBackButton()
    {
        if (pausesBackButton)
            hardwareEventUtils.ResumeBackButton();
        pausesBackButton = false;
    }

    public void SetState(FtueState state)
    {
        currentFtueState = state;
        // The light has to come before the arrow, since SetArrow asks the Highlighter for the
        // object behind the same name and hides the arrow if it gets none.
        SetHighlighter(state.highlightGOName);
        view.SetArrow(state);
        view.UpdateDialogText_BasedUponLocalizationKey(state.dialogLocalizationKey);
        view.UpdateButtonText_BasedUponLocalizationKey(state.buttonLocalizationKey);
        SetPositionBasedUponStateOffset(state.dialogCenterOffSetX, state.dialogCenterOffSetY);
        RecordAnalytic(analytic_action, value_varchar2, value_varchar3, state);
    }

    public static void SetHighlighter(string name)
    {
        if (name.Length > 0)
            Highlighter.Inst.OrNull()?.Highlight([name]);
    }

    /// <summary>
    /// Offsets count from the parent's origin, not from the previous step's place, so steps don't
    /// add up; z is kept.
    /// </summary>
    public void SetPositionBasedUponStateOffset(int x, int y) =>
        view.RootGO().LocalPosition = new Vector3(x, y, view.RootGO().LocalPosition.z);

    public void RecordAnalytic(string action, string varchar2, string varchar3, FtueState state)
    {
        // A step is recorded if at least one of its two texts is filled; the step number rises
        // either way.
        if (state.analytic_varchar4.Length + state.analytic_varchar5.Length > 0)
            UIAnalyticHelper.SendLegacyUIEvent(action, varchar2, varchar3, state.analytic_varchar4, state.analytic_varchar5, step);
    }
}
