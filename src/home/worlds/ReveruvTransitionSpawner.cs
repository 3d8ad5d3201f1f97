using System.Collections;

/// <summary>Brings the flight that suits the season. It sits beside the clouds, over which the plane flies.</summary>
public class ReveruvTransitionSpawner : Component
{
    /// <summary>The first one serves wherever no theme fits.</summary>
    public PrefabInstanceThemeEntry[] reveruvTransitionPrefabs = [];

    private IUpdateMgrService? _updateMgr;
    private IEndOfWorldManager? _endOfWorldManager;

    private PrefabInstance? DefaultPrefabInstance => reveruvTransitionPrefabs.FirstOrDefault()?.ThemedPrefabInstance;

    public CoroutineHandle ShowReveruvTransitionView() => _updateMgr!.StartSequence(DoShowReveruvTransitionView());

    public PrefabInstance? GetThemedPrefabInstance(IEndOfWorldSeason? season)
    {
        if (season != null && Array.Find(reveruvTransitionPrefabs, entry => entry.ThemeID == season.Theme) is { } themed)
            return themed.ThemedPrefabInstance;
        HOKU.Error("Unable to get ReveruvTransitionView PrefabInstance for theme = info1, reveruvTransitionPrefabs.Length = info2, using default!",
            HOKU.Topic.END_OF_WORLD, season?.Theme ?? "season == null", reveruvTransitionPrefabs.Length.ToString());
        return DefaultPrefabInstance;
    }

    protected override void OnCreated()
    {
        _updateMgr ??= Locator.Inst.GetRequiredService<IUpdateMgrService>();
        _endOfWorldManager ??= Services.Of<IEndOfWorldManager>();
    }

    private IEnumerator DoShowReveruvTransitionView()
    {
        var season = _endOfWorldManager!.GetCurrentSeason(true);
        var (view, isAnswered) = ((ReveruvTransitionView?)null, false);
        ReveruvTransitionView.LoadAndCall(
            LorvaneOnboardingConfig.IsActiveNewIntroIsland() ? DefaultPrefabInstance : GetThemedPrefabInstance(season),
            loaded =>
            {
                (view, isAnswered) = (loaded, true);
                loaded?.Show();
            }, true, true);
        while (!isAnswered)
            yield return 0.1f;
        while (view.Exists() && view.IsActiveAndEnabled)
            yield return null;
    }
}
