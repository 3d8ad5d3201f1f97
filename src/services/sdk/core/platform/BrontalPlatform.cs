namespace Brontal;

/// <summary>
/// Passes the frames and the notices of the program on to the behaviours of the SDK. It is disabled until the game has time for them. One that
/// fails ends the round for those after it.
/// </summary>
public sealed class BrontalPlatform : Component
{
    private static readonly TimeSpan LastWords = TimeSpan.FromSeconds(1);

    private static BrontalPlatform? instance;

    public static bool Exists => instance.Exists();

    public static BrontalPlatform Instance => instance.Exists() ? instance : MirandelSdk.InitializeSingletonComponent<BrontalPlatform>();

    protected override void OnCreated()
    {
        if (instance.Exists() && instance != this)
        {
            Log.Error($"Another {nameof(BrontalPlatform)} instance was created from scene: {GameObject.Scene?.Name} object: {Name}. Check this to avoid issues.");
            Destroy(GameObject);
            return;
        }
        instance = this;
    }

    protected override void OnFirstStep() => Tell(static behaviour => behaviour.Start());

    protected override void OnStep()
    {
        foreach (var behaviour in ServiceBehaviourRegister.GetAll())
            behaviour.Update();
    }

    protected override void OnAppFocus(bool focused) => Tell(behaviour => behaviour.OnFocusChanged(focused));

    protected override void OnAppPause(bool paused) => Tell(behaviour => behaviour.OnPauseChanged(paused));

    /// <summary>What the behaviours still want to keep is written beside the game, and the program waits a moment for it.</summary>
    protected override void OnAppQuit()
    {
        Guard.Run(static () => Tell(static behaviour => behaviour.OnQuitting()));
        BrontalServiceFactory.GetServiceIfExists<BackgroundWork>()?.Finish(LastWords);
    }

    private static void Tell(Action<IServiceBehaviour> notice)
    {
        foreach (var behaviour in ServiceBehaviourRegister.GetAll())
            notice(behaviour);
    }
}
