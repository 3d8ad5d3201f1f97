/*
 * Checks who hears the back button: the handler registered last, and nobody while a pause is held.
 * BackButtonGuard does the same for one screen, with at most one pause and one handler of its own.
 * Press sends Escape through the window and compares what was heard.
 */
namespace Tests.Framework;

public sealed class BackButtonTests : IDisposable
{
    private readonly HeadlessWindow window = new();
    private readonly GameHost host;
    private readonly VexoApplication application;
    private readonly HardwareEventsUtils back;
    private readonly List<string> heard = [];

    public BackButtonTests()
    {
        host = new GameHost(null, window);
        application = new VexoApplication(new DesktopPlatform());
        back = new HardwareEventsUtils(application);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Only_the_last_screen_hears_the_button_and_nobody_while_anyone_pauses_it()
    {
        back.RegisterBackButtonEvent("", First);
        back.RegisterBackButtonEvent("", Second);
        Press("second");
        back.UnregisterBackButtonEvent("", Second);
        Press("first");

        back.PauseBackButton();
        back.PauseBackButton("dialog");
        // Pauses are held by name, so giving back the unnamed one leaves that of the dialog in
        // force.
        back.ResumeBackButton();
        Press();
        back.ResumeBackButton("dialog");
        Press("first");

        back.ResumeBackButton();
        Assert.Contains(host.Entries, static entry => entry.Message.EndsWith("pauseCounter is negative:-1"));
        // The surplus resume above must not use up this pause.
        back.PauseBackButton();
        Press();

        back.Dispose();
        back.RegisterBackButtonEvent("", First);
        Press();
    }

    [Fact]
    public void A_screen_holds_one_pause_and_one_handler_and_gives_back_no_more()
    {
        back.RegisterBackButtonEvent("", First);
        back.PauseBackButton("another screen");
        var guard = new BackButtonGuard(back, "screen");
        guard.Pause();
        guard.Pause();
        guard.Listen(First);
        guard.Listen(Second);
        // The guard paused twice but holds one pause, and the second resume must not take the
        // other screen's.
        guard.Resume();
        guard.Resume();
        Press();
        back.ResumeBackButton("another screen");
        Press("second");

        guard.Pause();
        // Gives back pause and handler together, so the handler registered beneath is heard again.
        guard.Release();
        Press("first");
    }

    private void First() => heard.Add("first");

    private void Second() => heard.Add("second");

    /// <summary>
    /// Without arguments it expects that nobody hears the button.
    /// </summary>
    private void Press(params string[] expected)
    {
        heard.Clear();
        window.Press(Key.Escape);
        host.Step(2);
        Assert.Equal(expected, heard);
    }
}
