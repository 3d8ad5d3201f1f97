namespace LiveOpsCodeRunner;

/// <summary>Ways that scripts of the live configuration take the player, such as <c>LOCR.Navigator().CloseInboxIfOpen().And().NavigateTo("Shop")</c>.</summary>
public static class LOCR
{
    public static Navigator Navigator() => new();
}

public sealed class Navigator
{
    public Navigator NavigateTo(string toStateAsString)
    {
        Locator.Inst.GetRequiredService<IGameStateMachine>().TransitionState(toStateAsString);
        return this;
    }

    public Navigator CloseInboxIfOpen()
    {
        if (InboxUIController.Inst is { } inbox && inbox.Exists() && inbox.IsShowing())
            inbox.Hide();
        return this;
    }

    /// <summary>Does nothing, but reads well between two others.</summary>
    public Navigator And() => this;
}
