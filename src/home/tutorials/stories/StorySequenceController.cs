/// <summary>Walks through the steps of a story. The player goes on with the button, or with the device's own back button.</summary>
public sealed class StorySequenceController(
    IStorySequenceView view, IStorySequenceCfgWrapper cfgDB, IHardwareEventUtils hardwareEvent, ITextWrapper textWrapper)
{
    private const string BackContext = "StorySequence";

    private StoryStepCfg[] steps = [];
    private int curStep;
    private Action? onFinish;
    private bool isBackButtonPaused;
    private string? playerName;

    /// <param name="isBackButtonPaused">The caller has it paused; it works during the story and is paused again after it.</param>
    public void Show(StoryType storyType, Action? onFinish, bool isBackButtonPaused)
    {
        (this.onFinish, this.isBackButtonPaused, curStep) = (onFinish, isBackButtonPaused, 0);
        steps = cfgDB.GetStoryStepsByType(storyType) ?? [];
        if (isBackButtonPaused)
            hardwareEvent.ResumeBackButton();
        ShowStep();
    }

    public void AdvanceToNextStep()
    {
        curStep++;
        ShowStep();
    }

    public void OnEnable() => hardwareEvent.RegisterBackButtonEvent(BackContext, AdvanceToNextStep);

    public void OnDisable() => hardwareEvent.UnregisterBackButtonEvent(BackContext, AdvanceToNextStep);

    public string TranslateIfContains(string key) => textWrapper.TranslateIfContains(key, [PlayerName()]);

    private void ShowStep()
    {
        if (curStep < steps.Length)
        {
            view.ShowStep(steps[curStep]);
            return;
        }
        if (curStep > steps.Length)
            return;
        if (isBackButtonPaused)
            hardwareEvent.PauseBackButton();
        view.Hide();
        onFinish?.Invoke();
    }

    /// <summary>A guest, until his profile has answered.</summary>
    private string PlayerName()
    {
        var player = PlayerData.GetPlayerData();
        if (string.IsNullOrEmpty(playerName))
            ProfilePageData.Inst.OrNull()?.GetPlayerName(name => playerName = name, player.facebookId, player.userId);
        return string.IsNullOrEmpty(playerName) ? ProfilePageData.GuestName : playerName;
    }
}
