using System.Collections;

/// <summary>Some systems ask by themselves whether a game may follow the player into other programs.</summary>
public interface IATTController
{
    /// <summary>A consent has to wait for the system's question.</summary>
    bool IsAttFormNeeded { get; }

    bool IsATTProcessing { get; }

    bool IsAttAuthorizationStatusDeclined { get; }

    void DelayedTriggerATTPrompt(float seconds);

    Action? OnPromptComplete { get; set; }
}

/// <summary>Here no system asks.</summary>
public sealed class ATTController : IATTController
{
    public bool IsAttFormNeeded => false;

    public bool IsATTProcessing => false;

    public bool IsAttAuthorizationStatusDeclined => false;

    public Action? OnPromptComplete { get; set; }

    public void DelayedTriggerATTPrompt(float seconds)
    {
        if (seconds > 0 && Locator.Inst.GetService<IUpdateMgrService>() is { } updateMgr)
            updateMgr.StartSequence(CompleteAfter(seconds));
        else
            OnPromptComplete?.Invoke();
    }

    private IEnumerator CompleteAfter(float seconds)
    {
        yield return seconds;
        OnPromptComplete?.Invoke();
    }
}
