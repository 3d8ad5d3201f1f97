/// <inheritdoc cref="IClubSeasonalEventMainViewSpawner"/>
public class ClubSeasonalEventMainViewSpawner : Component, IClubSeasonalEventMainViewSpawner
{
    /// <summary>The first serves where none fits.</summary>
    public PrefabInstanceThemeEntry[] mainViewThemes = [];
    public PrefabInstanceThemeEntry[] eventEndViewThemes = [];

    private IClubSeasonalEventManager? clubSeasonalEventManager;

    public void ShowMainView(List<string>? themeIDs)
    {
        if (themeIDs is not { Count: > 0 })
            HOKU.Error("Unable to show Club Seasonal Event Main View, themeIDs!!!!!", HOKU.Topic.CLUB_SEASONAL_EVENT,
                themeIDs == null ? "themeIDs null" : "themeIDs Count == 0");
        else if (Find(mainViewThemes, themeIDs, "Main View PrefabInstance, themes") is { } template)
            Sole<ClubSeasonalEventMainView>.Bring(template, static view => view!.Show());
    }

    public void ShowEventEndView(InboxClubSeasonalEventEndMessageModel eventEndMessageModel)
    {
        if (Find(eventEndViewThemes, [eventEndMessageModel.ThemeId], "End View PrefabInstance, eventEndViewThemes") is { } template)
            Sole<ClubSeasonalEventEndView>.Bring(template, view => view!.InitAndShow(eventEndMessageModel));
    }

    protected override void OnFirstStep()
    {
        clubSeasonalEventManager = Services.Of<IClubSeasonalEventManager>();
        clubSeasonalEventManager.RegisterViewSpawner(this);
    }

    protected override void OnDestroyed() => clubSeasonalEventManager?.RegisterViewSpawner(null);

    private static PrefabInstance? Find(PrefabInstanceThemeEntry[] themes, List<string> wanted, string what)
    {
        if (themes.Length == 0)
        {
            HOKU.Error($"Unable to get Club Seasonal Event {what}.Length == 0 !!!!!", HOKU.Topic.CLUB_SEASONAL_EVENT);
            return null;
        }
        return (wanted.Select(id => Array.Find(themes, theme => theme.ThemeID == id)).FirstOrDefault(static found => found != null) ?? themes[0]).ThemedPrefabInstance;
    }
}
