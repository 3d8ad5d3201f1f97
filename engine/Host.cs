namespace Engine;

/// <summary>
/// Runs the frames. Their order: window events and touches; continuations posted before this frame; pointer events; clocks and
/// component steps, by <see cref="FrameOrderAttribute"/>; component routines; animators; late steps; reading of scenes; layout and text; drawing;
/// end-of-frame waits; destruction; scene changes. Tests step the same host without window, sound or wall clock.
/// </summary>
public sealed class Host : IDisposable
{
    private readonly IWindow window;
    private readonly InputFrame input = new();
    private bool wasMinimised;
    private bool wasFocused = true;
    private float fixedTime;

    public Host(IWindow window)
    {
        Current?.Dispose();
        this.window = window;
        Current = this;
        MainThread.Install();
        Clock.Reset();
        FrameHooks.Clear();
        RoutineRunner.Clear();
        Destruction.Forget();
        SceneManager.Reset();
        DistanceFog.Reset();
        Input.Reset();
        Application.Start();
        FrameSystems.Reset();
    }

    public static Host? Current { get; private set; }

    public IWindow Window => window;

    /// <summary>False once the player or the game has asked to quit and nobody objected.</summary>
    public bool IsRunning { get; private set; } = true;

    /// <summary>Runs one frame that lasts the given real time.</summary>
    public void Step(float realDelta = 1f / 60)
    {
        window.ReadInput(input);
        Clock.Advance(realDelta);
        TellWindowState();
        Input.Take(input);
        MainThread.Context!.RunPosted();
        FrameSystems.Run(FrameStage.Pointer);
        FrameHooks.RunSteps();
        for (fixedTime += Clock.Delta; fixedTime >= Clock.FixedStep; fixedTime -= Clock.FixedStep)
            RoutineRunner.RunAll(FrameMoment.FixedStep);
        RoutineRunner.RunAll(FrameMoment.Step);
        FrameSystems.Run(FrameStage.Animation);
        FrameHooks.RunLateSteps();
        SceneManager.ReadOn();
        FrameSystems.Run(FrameStage.Layout);
        FrameSystems.Run(FrameStage.Drawing);
        RoutineRunner.RunAll(FrameMoment.EndOfFrame);
        FrameSystems.Run(FrameStage.EndOfFrame);
        Destruction.Flush();
        SceneManager.CarryOut();
        if (window.CloseRequested || Application.QuitRequested)
            AskToQuit();
    }

    /// <summary>The machine has slept for so long. To the game that is time in the background, as if the window had been put away.</summary>
    public void WakeUp(float slept)
    {
        if (!wasMinimised)
            TellPause(true);
        Clock.Skip(slept);
        if (!wasMinimised)
            TellPause(false);
    }

    /// <summary>Ends the program the orderly way: quit notices to all, then destruction, what survives scene loads last.</summary>
    public void Dispose()
    {
        if (Current != this)
            return;
        IsRunning = false;
        Application.End();
        Tell(static component => component.OnAppQuit());
        SceneManager.TakeDownAll();
        Destruction.Flush();
        AssetList.Clear();
        FrameSystems.End();
        window.Dispose();
        Current = null;
    }

    private void AskToQuit()
    {
        if ((Application.QuitRequested || Application.MayClose()) && Application.MayQuit())
            IsRunning = false;
        else
            window.CloseRequested = false;
        Application.QuitRequested = false;
    }

    private void TellWindowState()
    {
        if (wasFocused != window.IsFocused)
        {
            wasFocused = window.IsFocused;
            Application.TellFocus(wasFocused);
            Tell(component => component.OnAppFocus(wasFocused));
        }
        if (wasMinimised == window.IsMinimised)
            return;
        AudioMixer.IsAway = wasMinimised = window.IsMinimised;
        TellPause(wasMinimised);
    }

    private static void TellPause(bool paused)
    {
        Application.TellPause(paused);
        Tell(component => component.OnAppPause(paused));
    }

    private static void Tell(Action<Component> notice)
    {
        foreach (var target in SceneManager.AllObjects(false).ToArray())
            foreach (var component in target.Components.ToArray())
                if ((HookMasks.MaskOf(component) & HookMask.AppEvents) != 0 && component.HeardEnabled)
                    Guard.Run(component, notice);
    }
}
