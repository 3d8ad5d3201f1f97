/// <summary>
/// Keeps one full screen visible. A screen that has come up hides the others; when it goes, the one that it hid comes back, or else the map.
/// </summary>
public sealed class UiFullScreenManager(IGameStateMachine gameStateMachine, IEndOfWorldManager endOfWorldManager) : IUiFullScreenManager
{
    /// <summary>These live beside all others.</summary>
    private static readonly HashSet<string> SkippedKeys =
    [
        "FriendCenterMainView", "CoOpChallenge_Challenge_View", "ClubCompetitionLobbyView", "ClubCompetitionPlayfieldView",
        "FriendReferralMainView",
    ];

    private readonly IGameStateMachine _gameStateMachine = gameStateMachine;
    private readonly IEndOfWorldManager _endOfWorldManager = endOfWorldManager;
    /// <summary>
    /// Registered screens in order of registration, visible or hidden. Screens with a skipped key
    /// don't get in, so nothing here hides them.
    /// </summary>
    private readonly List<IFullScreenObject> _fullScreens = [];

    /// <summary>In the order in which they were hidden.</summary>
    private readonly List<HiddenScreen> _currentlyHiddenFullScreens = [];

    public void RegisterFullScreen(IFullScreenObject fullScreen)
    {
        if (!SkippedKeys.Contains(fullScreen.ScreenKey) && !_fullScreens.Contains(fullScreen))
            _fullScreens.Add(fullScreen);
    }

    public void UnregisterFullScreen(IFullScreenObject fullScreen)
    {
        if (SkippedKeys.Contains(fullScreen.ScreenKey))
            return;
        _fullScreens.Remove(fullScreen);
        // A screen that is gone must not be shown again when its hider leaves. Entries in which
        // this screen is the hider stay, since its own hide still has to find them.
        _currentlyHiddenFullScreens.RemoveAll(hidden => hidden.Screen == fullScreen);
    }

    public void FullScreenFinishedShowing(string key)
    {
        if (SkippedKeys.Contains(key))
            return;
        // Runs over a copy, because a hide may lead to a screen unregistering itself, and changing
        // the list during the loop would throw.
        foreach (var screen in _fullScreens.ToArray())
        {
            // A screen that is already hidden keeps its first hider. If B covers A and then C
            // covers B, the list reads "A hidden by B", "B hidden by C", so the screens come back
            // one by one: C's hide shows B, and B's hide shows A.
            if (!screen.IsShowing() || IsHidden(screen) || screen.ScreenKey == key || LivesUnder(screen, key))
                continue;
            screen.Hide();
            _currentlyHiddenFullScreens.Add(new HiddenScreen(screen, key));
        }
    }

    /// <summary>
    /// Takes one screen out of the chain. With A hidden by B and B hidden by C, removing B in
    /// favour of C leaves "A hidden by C": B's entry goes, B is told, and C's hide brings A back
    /// directly.
    /// </summary>
    public void RemoveFromCurrentlyHiddenList(string keyToRemove, string keyReplacingRemoved)
    {
        if (SkippedKeys.Contains(keyToRemove))
            return;
        var hiddenByRemoved = _currentlyHiddenFullScreens.FindLast(hidden => hidden.HiddenBy == keyToRemove);
        // Both lookups come before the change of hider below; afterwards the entry just handed
        // over would also match the replacing key.
        var hiddenByReplacing = _currentlyHiddenFullScreens.FindLast(hidden => hidden.HiddenBy == keyReplacingRemoved);
        if (hiddenByRemoved == null)
        {
            HOKU.Error("fullScreenHiddenByKeyToRemove null in RemoveFromCurrentlyHiddenList for {info1} from {info2}. Currently hidden screens: {info3}",
                HOKU.Topic.MISC, keyToRemove, keyReplacingRemoved, GetHiddenScreensAsString());
            return;
        }
        hiddenByRemoved.HiddenBy = keyReplacingRemoved;
        if (hiddenByReplacing == null)
            return;
        _currentlyHiddenFullScreens.Remove(hiddenByReplacing);
        hiddenByReplacing.Screen.RemovedFromCurrentlyHiddenList();
    }

    public void ClearCurrentlyHiddenScreens() => _currentlyHiddenFullScreens.Clear();

    public bool IsScreenHidden(string key) => _currentlyHiddenFullScreens.Exists(hidden => hidden.Screen.ScreenKey == key);

    /// <summary>
    /// Brings back what the leaving screen had hidden, and returns the handle of that show, or null
    /// where there is nothing to wait for. An entry that is going for good is passed over, so the
    /// map may load although an entry for this key exists.
    /// </summary>
    public CoroutineHandle? FullScreenDidStartHide(string screenAboutToHideKey, object? showCfgForScreenUnderneath)
    {
        var key = screenAboutToHideKey;
        if (SkippedKeys.Contains(key))
            return null;
        if (_currentlyHiddenFullScreens.Find(hidden => hidden.HiddenBy == key && !hidden.IsGoingForGood) is { } underneath)
        {
            // Comes off the list before it shows, so that it counts as visible and the next screen
            // can hide it again.
            _currentlyHiddenFullScreens.Remove(underneath);
            if (underneath.Screen is not IEndOfWorldMainView)
                return underneath.Screen.Show(key, showCfgForScreenUnderneath);
            // The end-of-world view isn't shown through its own Show: a journey config leads to
            // the island's base UI, anything else to the manager's idle island view.
            if (ContextSwitch.IsJourney(showCfgForScreenUnderneath))
                return ContextSwitch.PresentBaseUI<IslandController>(null, showCfgForScreenUnderneath);
            _endOfWorldManager.ShowMainView(EndOfWorldMainViewShowState.IslandView_Idle, null, EndOfWorldShowViewSource.NotDefined);
            return null;
        }
        // These two may leave with nothing beneath them to bring back, and the map isn't loaded
        // for them.
        if (key is "EventHubProgressView" or "AnimalHabitatView")
            return null;
        HOKU.Warn($"no fullScreen {key} needs to show, loading the map instead", HOKU.Topic.MISC);
        return ContextSwitch.PresentHome(showCfgForScreenUnderneath);
    }

    public string GetHiddenScreensAsString() => string.Join('\n', _currentlyHiddenFullScreens);

    /// <summary>
    /// Pairs in which the screen stays visible although the one with the key has come up over it.
    /// </summary>
    private static bool LivesUnder(IFullScreenObject screen, string key) => key switch
    {
        "EventHubProgressView" => screen is IEndOfWorldMainView,
        "pre_game_screen" => screen is IBetupV2MainView or IClubMainScreenView,
        _ => false,
    };

    private bool IsHidden(IFullScreenObject screen) => _currentlyHiddenFullScreens.Exists(hidden => hidden.Screen == screen);

    private sealed class HiddenScreen(IFullScreenObject screen, string hiddenBy)
    {
        public IFullScreenObject Screen { get; } = screen;

        /// <summary>
        /// Can change, because RemoveFromCurrentlyHiddenList passes an entry on to another hider.
        /// </summary>
        public string HiddenBy { get; set; } = hiddenBy;

        /// <summary>It is unloaded when its hide ends. Who goes back at once must not find it where others find the map.</summary>
        public bool IsGoingForGood => Screen is UIBaseController { IsGoingExit: true, showCfg.destroyAfterHide: true };

        public override string ToString() => $"{Screen.ScreenKey} hidden by {HiddenBy}";
    }
}
