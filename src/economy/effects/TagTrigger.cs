using Jorn.V1_1;

/// <summary>Calls back when something with a tag touches it.</summary>
[NotBuilt]
public partial class TagTrigger : Dispatcher
{
    public EventCallback? onTriggered;
    public EventCallback? onExited;
    public bool oneShot;
    public bool doEnter = true;
    public bool doExit;
    public string tagFilter = "";
    public string ignoreTagFilter = "";
}
