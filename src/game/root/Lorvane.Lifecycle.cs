using System.Collections;

/// <summary>From the scene's creation to its end: the first frame, the saved progress, login.</summary>
public partial class Lorvane
{
    private const float CardsDistance = 12.5f;
    private const string MapMusic = "Music_mokuMenu";

    /// <summary>From this width in pixels on, smoothed edges counted in, a slight tilt of the cards looks well; below it the dots have to be small.</summary>
    private const int SmoothWidth = 1280;
    private const float SmoothDpi = 220;

    private static Action? pendingOnCreated;

    private LorvaneSessionMonitor? _sessionMonitor;

    /// <summary>Runs at once when the root exists, else when it does.</summary>
    public static event Action? onCreated
    {
        add
        {
            if (Inst.Exists())
                value?.Invoke();
            else
                pendingOnCreated += value;
        }
        remove => pendingOnCreated -= value;
    }

    public static bool IsIntentionallyDestroyingGame() => intentionallyDestroyingGame;

    /// <summary>Who comes back to a game that waits for him plays it to its end first.</summary>
    public static void HandleSessionTimeout()
    {
        if (Inst.OrNull() is { } game && (game.isInGame || game.IsGameEnding))
            UpdateMgr.Inst.StartSequence(game.GameObject, DoRestartOnMap());
        else
            RestartApp();
    }

    public static ILiveOpsSystem GetILiveOpsSystem() => Locator.Inst.GetRequiredService<ILiveOpsSystem>();

    public void FirstTimeStart()
    {
        isDecentDevice = DeviceInfo.IsDecent;
        if (!cutSceneLoader.Exists())
            cutSceneLoader = GameObject.GetComponent<LorvaneCutSceneLoader>();
        if (Camera.Main is { } camera)
        {
            // The rig: the camera itself shakes within it, while the cards stay.
            camTrans = camera.Transform.Parent ?? camera.Transform;
            defaultCamRotation = camTrans.LocalRotation;
        }
        (camMapRotor, defaultCamMapRotation) = Rotor(camMapRotor);
        (camDecoRotor, defaultCamDecoRotation) = Rotor(camDecoRotor);
        if (!uiRoot.Exists())
            uiRoot = camTrans;
        if (!cardsRoot.Exists())
            cardsRoot = new GameObject("CardsRoot").Transform;
        cardsRoot.SetParent(uiRoot, false);
        (cardsRoot.LocalPosition, cardsRoot.LocalRotation, cardsRoot.LocalScale) = (new Vector3(0, 0, CardsDistance), Quaternion.identity, Vector3.one);
        var smoothWidth = MathF.Sqrt(Math.Max(1, QualitySettingsConfigurator.AntiAliasing)) * Screen.Width;
        allowSubtleCardRotation = smoothWidth >= SmoothWidth || Device.Dpi >= SmoothDpi;
        if (LorvaneDeco.Inst.Exists())
            LorvaneDeco.Inst.FirstTimeStart();

        (Transform? Rotor, Quaternion AtRest) Rotor(Transform? named) => named.Exists() ? (named, named.LocalRotation) : (camTrans, defaultCamRotation);
    }

    /// <summary>Loads the saved progress, then tells those who waited for the game.</summary>
    public IEnumerator DoIntro()
    {
        introDone = false;
        GamePrefs.Inst.Load(ref savedData);
        savedData ??= new SavedData();
        // The whole scene takes its first step in this frame.
        yield return null;
        yield return Clock.WaitForTime();
        var waiting = pendingOnCreated;
        pendingOnCreated = null;
        foreach (var call in Delegate.EnumerateInvocationList(waiting))
        {
            Guard.Run(call);
            if (Clock.IsFrameSpent)
                yield return null;
        }
        introDone = true;
        firstStartAfterIntro = true;
        if (LorvaneDeco.Inst.Exists())
            LorvaneDeco.Inst.FindDecoAll();
        CheckSeasonalAfterBarrier();
        yield return null;
    }

    /// <summary>The scene connects this to the login.</summary>
    public void StartAfterLogin(Dispatcher? sender)
    {
        if (startedAfterLogin)
            return;
        startedAfterLogin = true;
        TakeOverThemeMusic();
        SetupHUD();
        SetupWildUI();
        LoadGameStateMachine();
        onStartAfterLogin?.Invoke();
    }

    public void SetupHUD()
    {
        if (LorvaneVexoButtons.Inst.Exists())
            LorvaneVexoButtons.Inst.onForfeitGameClicked += ForfeitGame;
    }

    /// <summary>The scene connects this to the moment when the map may come.</summary>
    public void SetupMap(Dispatcher? sender) => UpdateMgr.Inst.StartSequence(DoStartMap());

    /// <summary>Removes the picture that stood while the scene was loading.</summary>
    public static void DestroyPreloader()
    {
        if (SceneManager.AllObjects(false).FirstOrDefault(static found => found.Name == "Loading - Game") is not { } preloader)
            return;
        var top = preloader.Transform;
        while (top.Parent != null)
            top = top.Parent;
        new TextureUnloader().Unload(top.GameObject);
        Destroy(top.GameObject);
    }

    protected override void OnCreated()
    {
        coreGame = new Game(this, Services.Of<IJukeboxWrapper>());
        hardwareEventUtils = Services.Of<IHardwareEventUtils>();
        multiplierEventCfg = Services.Of<IMultiplierEventConfig>();
        endOfWorldManager = Services.Of<IEndOfWorldManager>();
        progressionRide = Services.Of<IProgressionRide>();
        screenTrackingController = Locator.Inst.GetService<ScreenTrackingController>();
        privacyFlowStatus = Services.Of<IPrivacyFlowStatus>();
        if (!Inst.Exists())
        {
            Inst = this;
            TrackId = PlayfieldDataDB.MAIN_TRACK_ID;
            _sessionMonitor = Locator.Inst.GetService<LorvaneSessionMonitor>();
            _sessionMonitor?.SessionTimedOut += HandleSessionTimeout;
        }
        if (globals.Exists() && !LorvaneGlobals.Inst.Exists())
            LorvaneGlobals.Inst = globals;
        LorvaneTextureUnloader.disableUnloading = false;
        base.OnCreated();
        if (myDeckOfCards.Exists())
            LetDeckWait(myDeckOfCards);
        DestroyPreloader();
        LorvaneIAPManager.InitializeIAP(null, null);
        RunAfterBarrier(static () =>
        {
            if (!IAPGates.IsIAPAvailable)
                LorvaneIAPManager.InitializeIAP(null, null);
        });
    }

    protected override void OnFirstStep()
    {
        if (!started)
            FirstTimeStart();
        started = true;
        UpdateMgr.Inst.StartSequence(DoIntro());
        if (Jukebox.InstNoCreate is { } jukebox)
            jukebox.PlayMusic(jukebox.initialMusic);
    }

    protected override void OnDestroyed()
    {
        intentionallyDestroyingGame = false;
        if (Inst == this)
        {
            hardwareEventUtils.UnregisterBackButtonEvent(CLASS_NAME, OnBackButton);
            Inst = null;
        }
        // The program may start again in the middle of a game.
        _hazardFlyingService?.GameEnded();
        _sessionMonitor?.SessionTimedOut -= HandleSessionTimeout;
        if (LorvaneVexoButtons.Inst.Exists())
            LorvaneVexoButtons.Inst.onForfeitGameClicked -= ForfeitGame;
    }

    private static IEnumerator DoRestartOnMap()
    {
        while (!HomeMap.HasCome)
            yield return null;
        RestartApp();
    }

    /// <summary>Cards of the deck are set up by the deal.</summary>
    private static void LetDeckWait(CachedCards deck)
    {
        foreach (var card in (Card?[])[.. deck.cards, .. deck.wildCards, .. deck.hazardCards, .. deck.mokuCards, .. deck.extraCards, .. deck.miniMokuCards])
            if (card.Exists())
                card.autoInitialize = false;
    }

    /// <summary>Ends the music of the start-up. Where no level has begun, the map's follows.</summary>
    public static void TakeOverThemeMusic()
    {
        if (FindThemeMusic() is not { } theme)
            return;
        if (theme.GetComponent<AudioSource>() is { } playing)
            Jukebox.InstNoCreate?.GoOnFrom(playing);
        theme.GetComponent<MusicManager>()?.StopMusic();
        if (Jukebox.InstNoCreate is { } jukebox && !jukebox.IsMusicPlaying())
            jukebox.PlayMusic(MapMusic);
    }

    private static GameObject? FindThemeMusic() =>
        SceneManager.AllObjects(false).FirstOrDefault(static found => found.Name.StartsWith("ThemeMusic", StringComparison.Ordinal));
}
