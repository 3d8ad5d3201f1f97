namespace Jorn.V1_1;

#if DEBUG
/// <summary>The key left of the 1 opens a window with the debug pages over the game, and closes it. Each opening makes the pages anew.</summary>
public sealed class DebugMenu : Component, IParentDebugMenuDataProvider
{
    private const float Width = 760;

    private static readonly Rect Place = new(20, 20, Width, 680);

    private readonly Dictionary<Tab, int> chosen = [];
    private ChildMenuConfig? config;
    private DebugPageView? view;
    private AbstractChildDebugMenu? shown;
    private int tab;

    public GameObject GetSceneObject() => GameObject;

    public Rect GetWindowRect() => Place;

    public bool In(Tab tab) => config?.GetTabs()[this.tab] == tab;

    protected override void OnStep()
    {
        if (Input.KeyDown(Key.BackQuote))
            Toggle();
    }

    public void Toggle()
    {
        if (view.Exists())
        {
            Show(null);
            view!.Close();
            view = null;
            return;
        }
        var builder = new ChildMenuConfigBuilder();
        Locator.Inst.GetRequiredService<IChildMenuConfigDirector>().AddChildMenusToBuilder(builder);
        config = builder.Build();
        foreach (var menu in config.ChildMenus)
            menu.SetParentInfoProvider(this);
        view = DebugPageView.Open("Debug Pages", Place, Draw);
    }

    private void Draw()
    {
        var tabs = config!.GetTabs();
        tab = DebugGui.SelectionGrid(tab, [.. tabs.Select(static one => $"{one}")], Width);
        var pages = config.GetChildMenusForTab(tabs[tab])!;
        var page = chosen[tabs[tab]] = DebugGui.SelectionGrid(chosen.GetValueOrDefault(tabs[tab]), [.. pages.Select(NameOf)], Width);
        Show(pages[page]);
        shown!.DrawGUI();
    }

    private void Show(AbstractChildDebugMenu? page)
    {
        if (page == shown)
            return;
        shown?.Disabled();
        shown = page;
        shown?.Enabled();
    }

    /// <summary>A page that couldn't be made is called by the name that it would have had.</summary>
    private static string NameOf(AbstractChildDebugMenu page)
    {
        var type = page.GetType();
        return (type.IsGenericType ? type.GetGenericArguments()[0] : type).Name.Replace("DebugMenu", "").Replace("Lorvane", "");
    }
}
#else
/// <summary>Only development builds have debug pages.</summary>
public sealed class DebugMenu : Component;
#endif
