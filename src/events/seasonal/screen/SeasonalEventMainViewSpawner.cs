public interface ISeasonalEventMainViewSpawner
{
    /// <param name="themeIDs">The best first.</param>
    void ShowMainView(List<string>? themeIDs);

    void ShowEventInfoScroller();
}

/// <summary>Loads the event's screen in the event's look, or else in the first one.</summary>
public class SeasonalEventMainViewSpawner : Component, ISeasonalEventMainViewSpawner
{
    public PrefabInstanceThemeEntry[] themes = [];
    public PrefabInstance? InfoScrollerPI;

    private IServiceContainer? serviceContainer;

    public void ShowMainView(List<string>? themeIDs)
    {
        if (themeIDs is not { Count: > 0 })
        {
            HOKU.Error("Unable to show Seasonal Event Main View because {info1}", HOKU.Topic.SEASONAL_EVENT, themeIDs == null ? "themeIDs == null" : "themeIDs.Count == 0");
            return;
        }
        if (themes.Length == 0)
        {
            HOKU.Error("Unable to get Seasonal Event Main View PrefabInstance, themes.Length == 0", HOKU.Topic.SEASONAL_EVENT);
            return;
        }
        var entry = themeIDs.Select(id => Array.Find(themes, theme => theme.ThemeID == id)).FirstOrDefault(static found => found != null) ?? themes[0];
        SeasonalEventMainView.LoadAndCall(entry.ThemedPrefabInstance!, static view => view.Show(), callOnFailure: false, activityIndicator: true);
    }

    public void ShowEventInfoScroller() =>
        EventInfoScrollerView.LoadAndCall(InfoScrollerPI!, static page => page?.OnShowEventInFoScroller(), callOnFailure: false, activityIndicator: false);

    protected override void OnCreated()
    {
        serviceContainer = Locator.Inst.GetRequiredService<IServiceContainer>();
        serviceContainer.AddService<ISeasonalEventMainViewSpawner>(this);
    }

    protected override void OnDestroyed() => serviceContainer?.RemoveService<ISeasonalEventMainViewSpawner>();
}
