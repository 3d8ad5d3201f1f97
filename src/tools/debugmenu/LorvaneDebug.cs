/// <summary>Switches for those who build the game. Nothing in the shipped game sets them.</summary>
public class LorvaneDebug : Dispatcher
{
    public Lorvane? lorvane;
    public bool showDebugMenu;
    public bool unlockAllLevels;
    public bool showingSimulatorOnTitle;
    public float guiXOffset;
    public float winRateDeltaThreshold = 0.02f;
    public string debugGuestUsername = "";

    public static LorvaneDebug? Inst { get; protected set; }

    public void ShowDebugMenuButton(Dispatcher? sender) => showDebugMenu = true;

    public void HideDebugMenuButton(Dispatcher? sender) => showDebugMenu = false;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The first living instance keeps the place; one created later leaves Inst as it is.
        Inst = Inst.OrNull() ?? this;
    }

    protected override void OnDestroyed()
    {
        // Only the instance that Inst names clears it, so destroying a spare one does not unset
        // the one in use.
        if (Inst == this)
            Inst = null;
    }
}
