/// <summary>
/// Lets other code open and close the help without holding the help itself. CallHelp is the
/// component that does the work: it has the Help prefab brought in if needed and then runs the
/// wanted action on it. CallHelpWrapper offers the same interface to code that is handed its
/// services, and looks up CallHelp.Inst at each call. If that is not there yet, it logs an error
/// and does nothing.
/// </summary>
public interface ICallHelp
{
    void ShowPage(string pageName, Dispatcher? sender = null);

    void Hide(Dispatcher? sender = null);
}

/// <summary>Opens the help, which is loaded when somebody first asks for it.</summary>
public class CallHelp : Component, ICallHelp
{
    public static CallHelp? Inst { get; private set; }

    public static bool CheckHasInst_NoCreate() => Inst.Exists();

    /// <summary>On the page where the player left it.</summary>
    public void Show(Dispatcher? sender = null) => WithHelp(static help => help.Show());

    public void ShowPage(string pageName, Dispatcher? sender = null) => WithHelp(help => help.ShowPage(pageName));

    /// <summary>
    /// Does not load anything: help that is not there needs no hiding.
    /// </summary>
    public void Hide(Dispatcher? sender = null) => Help.Inst.OrNull()?.Hide();

    protected override void OnCreated() => Inst = this;

    /// <summary>
    /// Clears the reference only if it is still this one, so a newer instance stays.
    /// </summary>
    protected override void OnDestroyed() => Inst = Inst == this ? null : Inst;

    /// <summary>
    /// The first function tells whether the help is there already; the second looks it up again and
    /// passes it on. If it is still missing then, the action is dropped.
    /// </summary>
    private static void WithHelp(Action<Help> action) => PrefabInstance.UseType<Help>(static () => Help.Inst.Exists(), () =>
    {
        if (Help.Inst.OrNull() is { } help)
            action(help);
    }, false, true);
}

/// <summary>For screens that are given what they need.</summary>
public class CallHelpWrapper : ICallHelp
{
    public void ShowPage(string pageName, Dispatcher? sender = null)
    {
        // Looked up at each call and not kept, so the wrapper can be made before CallHelp exists.
        if (CallHelp.Inst.OrNull() is { } help)
            help.ShowPage(pageName, sender);
        else
            HOKU.Error("CallHelpWrapper.ShowPage() accessing the CallHelp too early!", HOKU.Topic.MISC);
    }

    public void Hide(Dispatcher? sender = null)
    {
        if (CallHelp.Inst.OrNull() is { } help)
            help.Hide(sender);
        else
            HOKU.Error("CallHelpWrapper.Hide() accessing the CallHelp too early!", HOKU.Topic.MISC);
    }
}
