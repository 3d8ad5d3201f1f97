/*
 * Leads from the start scene through an automatic login to the launch of the game. CustomStart
 * begins the login and goes straight on to LoadDashboard, whose routine either loads the login
 * scene or launches the game, as the hub descriptor decides. The static methods work on Inst, the
 * first instance created, which also holds the scene roots and the flag of the login lock.
 * OnCreated must have run before CustomStart, since it fetches the authentication service.
 */
using System.Collections;
using Halcyra.AutomatedTesting;

/// <summary>Stands between start-up and game: logs the player in by itself and launches the game.</summary>
public sealed partial class LoginMain : Dispatcher
{
    private const string Dashboard = "dashboard";

    private static bool isUpgradePath;

    public Transform? startupSceneRoot;
    public Transform? loginSceneRoot;

    /// <summary>What the launch of the game switches on, and off.</summary>
    public GameObject[] gameSceneRoots = [];
    public GameObject[] gameSceneDeactivateRoots = [];

    private IAuthenticationService authenticationService = null!;
    private bool currentlyLoggingIn;

    /// <summary>The game's objects have been switched.</summary>
    public event Callback? onLoginDone;

    public static LoginMain? Inst { get; private set; }

    public static bool IsUpgradeMode => isUpgradePath;

    /// <summary>
    /// Tells that CustomStart has run, not that a login succeeded.
    /// </summary>
    public bool connectedToVEXO { get; private set; }

    private static IUpdateMgrService UpdateManager => Locator.Inst.GetRequiredService<IUpdateMgrService>();

    /// <summary>Lets the login scene take the start scene's place. Roots that are missing here stand in the login object.</summary>
    public static void LoadLoginScene(Transform? startupSceneRoot, Transform? loginSceneRoot)
    {
        isUpgradePath = false;
        FTUEAnalyticHelper.SendEventForParams(new LoginScreenFTUEEventParams());
        if (Inst.Exists())
        {
            // A root that was passed in is also remembered in Inst, and a missing one is taken
            // from there. OrNull comes first because ?? alone would accept an object that is
            // already destroyed.
            startupSceneRoot = Inst.startupSceneRoot = startupSceneRoot.OrNull() ?? Inst.startupSceneRoot;
            loginSceneRoot = Inst.loginSceneRoot = loginSceneRoot.OrNull() ?? Inst.loginSceneRoot;
        }
        if (startupSceneRoot.Exists())
            startupSceneRoot.GameObject.SetActive(false);
        if (loginSceneRoot.Exists())
            loginSceneRoot.GameObject.SetActive(true);
    }

    /// <summary>To be yielded: waits until no other login is in progress, and keeps others waiting until the caller's routine ends.</summary>
    public static object AcquireLoginLock() => Inst.Exists() ? new LoginLock(Inst) : 0f;

    public void CustomStart()
    {
        // Automated tests skip the login but still go on to load the dashboard.
        if (!AutomatedTestingInfo.Context.IsInTestMode())
            authenticationService.PerformAutoLogin();
        connectedToVEXO = true;
        LoadDashboard();
    }

    public void LoadDashboard() => UpdateManager.StartSequence(DoLoadDashboard(), SequenceType.RealTime);

    public void PlayTitleAnims()
    {
        if (Lorvane.Inst.Exists() && Lorvane.Inst.irisIn.Exists())
            Lorvane.Inst.irisIn.wait = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        authenticationService = Locator.Inst.GetRequiredService<IAuthenticationService>();
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoLoadDashboard()
    {
        var hubDescriptor = Locator.Inst.GetService<IHubLevelDescriptorService>();
        var sceneManager = Locator.Inst.GetRequiredService<ISceneManager>();
        // Without a hub descriptor, or with the dashboard as its scene, there is no game to launch
        // from here.
        if (hubDescriptor is null or { sceneAfterLogin: Dashboard })
        {
            sceneManager.LoadLogin();
            yield break;
        }
        var gameService = Locator.Inst.GetRequiredService<IGameService>();
        // Only this service switches objects of the loaded scene. It must have them before
        // LaunchGame is called.
        if (gameService is SameLevelGameService sameLevel)
        {
            sameLevel.objectsToActivate = gameSceneRoots;
            sameLevel.objectsToDeactivate = gameSceneDeactivateRoots;
            // Hands over the handlers subscribed so far; one added to the event later is not among
            // them.
            sameLevel.onLoginDone = onLoginDone;
        }
        try
        {
            gameService.LaunchGame(new LorvaneGameDescriptor(hubDescriptor), true);
        }
        catch (GameMaintenanceException maintenance)
        {
            Locator.Inst.GetRequiredService<IMessageService>().ShowMessage("Sorry!", maintenance.Message);
        }
    }

    private IEnumerator DoAcquireLoginLock(CoroutineHandle holder)
    {
        // Looks again after each yield. Nothing is yielded between the last look and taking the
        // flag, so two waiting routines can't both get it.
        while (currentlyLoggingIn)
            yield return null;
        currentlyLoggingIn = true;
        // Tied to the routine that asked, not to this one, which ends at once after taking the
        // lock.
        holder.onStopped += () => currentlyLoggingIn = false;
    }

    private sealed class LoginLock(LoginMain login) : UpdateMgrYieldInstruction
    {
        /// <summary>
        /// Starts the waiting routine with the caller as its holder, then makes the caller wait for
        /// it as if it had yielded that routine itself.
        /// </summary>
        public override bool ProcessFromMainThread(CoroutineHandle coro) =>
            UpdateManager.StartSequence(login.DoAcquireLoginLock(coro)).ProcessFromMainThread(coro);
    }
}
