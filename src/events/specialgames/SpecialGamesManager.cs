/// <summary>Games with rules and a screen of their own.</summary>
public enum SpecialGamesType
{
    DadideZevuz = 0,
    MokuBar = 1,
}

/// <summary>Brings the top HUD and the results of each special game when they are needed.</summary>
public class SpecialGamesManager : Component
{
    public const string COMPONENT_HUD_NOT_FOUND_ERR_STREAK_MANIA =
        "SpecialGamesManager = ToggleTopHudScorePrefabInstanceObj = cannot find DadideZevuzHudView component";
    public const string COMPONENT_HUD_NOT_FOUND_ERR_MOKU_BAR =
        "SpecialGamesManager = ToggleTopHudScorePrefabInstanceObj = cannot find MokuBarGameHudView component";
    public const string COMPONENT_RES_NOT_FOUND_ERR_STREAK_MANIA =
        "SpecialGamesManager = ToggleResultsPrefabInstanceObj = cannot find DadideZevuzResultsView component";
    public const string COMPONENT_RES_NOT_FOUND_ERR_MOKU_BAR =
        "SpecialGamesManager = ToggleResultsPrefabInstanceObj = cannot find MokuBarResultsView component";

    /// <summary>
    /// Find is a delegate, so Inst is read at each use and not once when this table is built. A
    /// game without an entry here is passed over silently by both toggles that take a type.
    /// </summary>
    private static readonly Dictionary<SpecialGamesType, (Screen TopHud, Screen Results)> Screens = new()
    {
        [SpecialGamesType.DadideZevuz] = (
            new(typeof(DadideZevuzInGameHudView), static () => DadideZevuzInGameHudView.Inst, COMPONENT_HUD_NOT_FOUND_ERR_STREAK_MANIA, HOKU.Topic.STREAK_MANIA),
            new(typeof(DadideZevuzResultsView), static () => DadideZevuzResultsView.Inst, COMPONENT_RES_NOT_FOUND_ERR_STREAK_MANIA, HOKU.Topic.STREAK_MANIA)),
        [SpecialGamesType.MokuBar] = (
            new(typeof(MokuBarGameHudView), static () => MokuBarGameHudView.Inst, COMPONENT_HUD_NOT_FOUND_ERR_MOKU_BAR, HOKU.Topic.MOKU_BAR),
            new(typeof(MokuBarResultsView), static () => MokuBarResultsView.Inst, COMPONENT_RES_NOT_FOUND_ERR_MOKU_BAR, HOKU.Topic.MOKU_BAR)),
    };

    private static SpecialGamesManager? _instance;

    public static SpecialGamesManager? GetInstance => _instance.OrNull();

    public static SpecialGamesManager? Inst => GetInstance;

    public void ToggleTopHudScorePrefabInstanceObjForGameType(SpecialGamesType type, bool flag)
    {
        if (Screens.TryGetValue(type, out var screens))
            Toggle(screens.TopHud, flag, view => ToggleTopHudScorePrefabInstanceObj(flag, view));
    }

    /// <param name="onFinish">Runs when a shown screen is ready, and not after hiding.</param>
    public void ToggleResultsPrefabInstanceObjForGameType(SpecialGamesType type, bool flag, Action? onFinish)
    {
        if (Screens.TryGetValue(type, out var screens))
            Toggle(screens.Results, flag, view => ToggleResultsPrefabInstanceObj(flag, view, onFinish));
    }

    /// <summary>
    /// Hiding gives true at once and leaves the controller alone. Showing gives false when obj
    /// holds no HUD view, and obj stays active even then.
    /// </summary>
    public bool ToggleTopHudScorePrefabInstanceObj(bool flag, GameObject obj)
    {
        obj.SetActive(flag);
        if (!flag)
            return true;
        var view = obj.GetComponentInChildren<SpecialGamesHudBaseView>();
        if (!view.Exists())
            return false;
        view.RegisterController();
        return true;
    }

    /// <summary>
    /// The result means the same as for the HUD. onFinish runs after RegisterView, so it meets a
    /// registered view; it does not run when the view is not found.
    /// </summary>
    public bool ToggleResultsPrefabInstanceObj(bool flag, GameObject obj, Action? onFinish)
    {
        obj.SetActive(flag);
        if (!flag)
            return true;
        var view = obj.GetComponentInChildren<ISpecialGamesResultBaseView>();
        if (!view.Exists())
            return false;
        view.RegisterView();
        onFinish?.Invoke();
        return true;
    }

    /// <summary>
    /// The first manager keeps the place, and one created while it exists does not replace it.
    /// </summary>
    protected override void OnCreated() => _instance = GetInstance ?? this;

    protected override void OnDestroyed()
    {
        // Only the registered manager empties the field, so destroying a second one leaves the
        // first reachable.
        if (_instance == this)
            _instance = null;
    }

    /// <summary>
    /// Showing goes through PrefabInstance, which gets a test for the screen's presence and the
    /// step to run. Hiding acts only on a screen that is already there, so it does not load one
    /// just to switch it off.
    /// </summary>
    private static void Toggle(Screen screen, bool flag, Func<GameObject, bool> toggle)
    {
        if (flag)
            PrefabInstance.UseType(screen.Type, () => screen.Find().Exists(), Switch);
        else if (screen.Find().Exists())
            Switch();

        void Switch()
        {
            // Looked up afresh, because a screen being shown may not have existed when Toggle was
            // called. A false result is reported with the message and topic of that very screen.
            if (!toggle(screen.Find()!.GameObject))
                HOKU.Error(screen.Missing, screen.Topic);
        }
    }

    /// <summary>
    /// Type names the prefab to load, Find gives its current instance or null, and Missing is
    /// logged when the loaded object lacks the expected view.
    /// </summary>
    private sealed record Screen(Type Type, Func<Component?> Find, string Missing, HOKU.Topic Topic);
}
