/*
 * Collects the debug menu's pages by tab, then serves them by tab or by type. A director fills the
 * builder through AddEntry, Build ends the adding and returns the config, and DebugMenu draws from
 * that. Builder and config share one dictionary, but the tab list and the type lookup are worked
 * out once, in the config's constructor, and don't follow later changes to it.
 */
namespace Jorn.V1_1;

/// <summary>The pages of the debug menu, by tab and by type.</summary>
public sealed class ChildMenuConfig
{
    private readonly Dictionary<Tab, List<AbstractChildDebugMenu>> mChildDebugMenus;
    private readonly List<Tab> mTabs;
    private readonly Dictionary<Type, AbstractChildDebugMenu> mTypeLookup;

    /// <param name="menus">Kept, not copied.</param>
    public ChildMenuConfig(Dictionary<Tab, List<AbstractChildDebugMenu>> menus)
    {
        mChildDebugMenus = menus;
        mTabs = [.. menus.Keys];
        mTypeLookup = new Dictionary<Type, AbstractChildDebugMenu>(mTabs.Count);
        foreach (var menu in menus.Values.SelectMany(static pages => pages))
        {
            var type = menu.GetType();
            // The same page under two tabs passes quietly. Two pages of one type bring the
            // warning; the later one wins the lookup, though both stay in their tabs.
            if (mTypeLookup.TryGetValue(type, out var other) && other != menu)
                Log.Warning($"Multiple Child Menus for Type {type.Name}");
            mTypeLookup[type] = menu;
        }
    }

    /// <summary>One for each type.</summary>
    public IEnumerable<AbstractChildDebugMenu> ChildMenus => mTypeLookup.Values;

    public IReadOnlyList<Tab> GetTabs() => mTabs;

    public IReadOnlyList<AbstractChildDebugMenu>? GetChildMenusForTab(Tab tab) => mChildDebugMenus.GetValueOrDefault(tab);

    /// <summary>
    /// Matches the page's exact runtime type, so asking for AbstractChildDebugMenu itself gives
    /// null.
    /// </summary>
    public AbstractChildDebugMenu? GetChildMenuByType(Type type) => mTypeLookup.GetValueOrDefault(type);

    public T? GetChildMenuByType<T>() where T : AbstractChildDebugMenu => (T?)GetChildMenuByType(typeof(T));
}

/// <summary>Takes pages until the first <see cref="Build"/>.</summary>
public sealed class ChildMenuConfigBuilder
{
    private readonly Dictionary<Tab, List<AbstractChildDebugMenu>> mDebugMenuConfigData = [];
    private ChildMenuConfig? mConfig;

    public ChildMenuConfigBuilder AddEntry(Tab tab, AbstractChildDebugMenu? menu)
    {
        if (mConfig != null)
            throw new InvalidOperationException("Builder Has Already Been Used, no more entries can be added");
        // HardCodedChildMenuConfigDirector.TryCreate returns null when even the error page can't
        // be made; the chain of calls must go on then.
        if (menu == null)
        {
            HOKU.Warn("Menu Came in as Null, Ignoring");
            return this;
        }
        // A tab appears with its first page, so AddEntry never leaves one empty; DebugMenu indexes
        // into the list without checking.
        if (!mDebugMenuConfigData.TryGetValue(tab, out var pages))
            mDebugMenuConfigData[tab] = pages = [];
        pages.Add(menu);
        return this;
    }

    public ChildMenuConfig Build() => mConfig ??= new ChildMenuConfig(mDebugMenuConfigData);

    public Dictionary<Tab, List<AbstractChildDebugMenu>> GetCurrentData() => mDebugMenuConfigData;
}
