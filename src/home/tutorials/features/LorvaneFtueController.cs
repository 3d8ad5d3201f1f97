/*
 * Decides which screen of a category is due and stores which have been seen. Names are resolved
 * through GetCategory, which fills the map from the configuration on first use, and CheckShow then
 * tests the requirements and the feature switch before it takes the first unfinished screen.
 * Progress is a number per key, 1 for seen, kept in the flag inventory or in the saved data
 * according to the screen's sync method. Finish stores one screen at once, while the bulk changes
 * write without flushing and may end in SaveAll. The dialog registers itself here, so that others
 * can ask for its entry or hide it.
 */
using static CustomEnvironment;
using static LorvaneFtueCfgDB;

/// <summary>Picks the next screen of a feature's tutorial and remembers what has been seen.</summary>
public partial class LorvaneFtueController : ILorvaneFtueController
{
    public LorvaneFtueView? ftueView;

    private readonly CustomEnvironment environment = new(nameof(LorvaneFtueController));
    private readonly Dictionary<string, CategoryCfg> categoryMap = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// Stays false while there is no configuration, so that a later lookup tries again.
    /// </summary>
    private bool categoriesCached;
    private FTUESavedData? savedData;

    /// <summary>
    /// Names the facts a category's requirements may refer to. They are passed as functions, not as
    /// values computed here. For "perkscomplete", a missing perk list gives false but an empty one
    /// gives true, since All holds for no elements.
    /// </summary>
    public LorvaneFtueController()
    {
        environment.SetVariable("ignited", static perks => perks.IsVolcanoIgnited);
        environment.SetVariable("erupted", static perks => perks.IsVolcanoErupted());
        environment.SetVariable("perkscomplete", static perks => perks.PerksInfo?.All(static perk => perk.IsComplete) == true);
        environment.SetVariable("perkevent", static () => Answer(ClubPerksCfgManager.Inst.CurrentEvent is not null));
    }

    /// <summary>
    /// Loaded on first use. If loading leaves nothing, blank data takes its place, so callers never
    /// get null.
    /// </summary>
    private FTUESavedData SavedData
    {
        get
        {
            if (savedData == null)
                GamePrefs.Inst.Load(ref savedData);
            return savedData ??= new FTUESavedData();
        }
    }

    public CategoryCfg? GetCategory(string categoryName)
    {
        if (!categoriesCached && LorvaneFtueCfgDB.Inst is { } config)
        {
            categoriesCached = true;
            foreach (var category in config.ftues)
            {
                categoryMap[category.name] = category;
                // Makes each category a variable too, so that one tutorial can require another to
                // be finished. The function looks at the progress when it is called, not now.
                environment.SetVariable(category.name, () => Answer(IsCategoryFinished(category)));
            }
        }
        return categoryMap.GetValueOrDefault(categoryName);
    }

    public LorvaneFtueCfg? CheckShow(string categoryName) => CheckShow(GetCategory(categoryName));

    /// <summary>
    /// Null has several causes: an unknown category, unmet requirements, unavailable perk tutorials
    /// or no screen left. Use IsCategoryFinished to tell the last one apart.
    /// </summary>
    public LorvaneFtueCfg? CheckShow(CategoryCfg? category)
    {
        if (category == null || !environment.CheckCondition(category.requirements)
            || !Services.Of<ISolitaireFeatureAvailability>().ArePerkFtuesAvailable())
            return null;
        return FirstUnfinished(category);
    }

    /// <summary>The next screen, whether or not it may show now.</summary>
    public LorvaneFtueCfg? GetCurrentActiveCategoryCfg(string categoryName) =>
        GetCategory(categoryName) is { } category ? FirstUnfinished(category) : null;

    /// <summary>
    /// Looks at progress alone and ignores the requirements that CheckShow tests. An unknown
    /// category counts as finished and gives false.
    /// </summary>
    public bool ShouldShow(string categoryName) => !IsCategoryFinished(categoryName);

    public bool IsCategoryFinished(string categoryName) => IsCategoryFinished(GetCategory(categoryName));

    public bool IsCategoryFinished(CategoryCfg? category) => category == null || FirstUnfinished(category) == null;

    public bool IsCategoryStarted(string categoryName) => IsCategoryStarted(GetCategory(categoryName));

    public bool IsCategoryStarted(CategoryCfg? category) => category != null && category.screens.Any(IsCfgFinished);

    public bool IsCfgFinished(LorvaneFtueCfg cfg)
    {
        // A recurring screen with id "perk_" during event 42 has the key "perk_42". The next event
        // leads to another key, whose missing value reads as 0, so the screen is due again.
        var key = ProgressKey(cfg);
        return (cfg.syncMethod == SyncMethod.PLAYER ? FlagInventory.Inst.GetInt(key, 0) : SavedData.GetValue(key, 0)) == 1;
    }

    public void Finish(LorvaneFtueCfg cfg)
    {
        Write(cfg, 1, true);
        if (cfg.syncMethod == SyncMethod.DEVICE)
            GamePrefs.Inst.Save(SavedData, true);
    }

    public void FinishCategory(string categoryName) => FinishCategory(GetCategory(categoryName));

    public void FinishCategory(CategoryCfg? category)
    {
        foreach (var screen in category?.screens ?? [])
            Finish(screen);
    }

    public void ResetFTUE(string categoryName) => ResetFTUE(GetCategory(categoryName));

    public void ResetFTUE(CategoryCfg? category)
    {
        if (category == null)
            return;
        // Written without flushing, so that SaveAll stores the whole category in one go.
        foreach (var screen in category.screens)
            Write(screen, 0, false);
        SaveAll();
    }

    public bool IsShowing() => LorvaneFtueView.IsShowing();

    public LorvaneFtueCfg? GetConfig() => ftueView.Exists() ? ftueView.cfg : null;

    public void HideView()
    {
        if (ftueView.Exists())
            ftueView.Hide();
    }

    public void RegisterView(LorvaneFtueView view) => ftueView = view;

    public void UnregisterView() => ftueView = null;

    public void DEBUG_FinishFtue() => DEBUG_ChangeFtueState(false);

    public void DEBUG_ResetFtue() => DEBUG_ChangeFtueState(true);

    /// <summary>Enabled tutorials have not been seen.</summary>
    public void DEBUG_ChangeFtueState(bool enable)
    {
        if (LorvaneFtueCfgDB.Inst is not { } config)
            return;
        foreach (var screen in config.ftues.SelectMany(static category => category.screens))
            Write(screen, enable ? 0 : 1, false);
        SaveAll();
    }

    public void DEBUG_ChangeFtueState(bool enable, string categoryName)
    {
        foreach (var screen in LorvaneFtueCfgDB.Inst?.ftues.FirstOrDefault(category => category.name == categoryName)?.screens ?? [])
            Write(screen, enable ? 0 : 1, false);
    }

    /// <summary>A recurring screen belongs to its event. Between events it keeps its plain key.</summary>
    private static string ProgressKey(LorvaneFtueCfg cfg) =>
        cfg.isRecuringEvent == EVENT_RECURING.YES ? cfg.id + ClubPerksCfgManager.Inst.CurrentEvent?.eventId : cfg.id;

    private static LookupResult Answer(bool isTrue) => isTrue ? LookupResult.True : LookupResult.False;

    /// <summary>
    /// With stored values 1, 0, 1 this gives the second screen; with 1, 1, 1 or no screens it gives
    /// null.
    /// </summary>
    private LorvaneFtueCfg? FirstUnfinished(CategoryCfg category) => Array.Find(category.screens, screen => !IsCfgFinished(screen));

    /// <summary>
    /// The flush reaches the flag inventory alone. Whoever changes saved data has to save it
    /// afterwards, as Finish and SaveAll do.
    /// </summary>
    private void Write(LorvaneFtueCfg cfg, int value, bool flush)
    {
        if (cfg.syncMethod == SyncMethod.PLAYER)
            FlagInventory.Inst.SetInt(ProgressKey(cfg), value, flush);
        else
            SavedData.SetValue(ProgressKey(cfg), value);
    }

    private void SaveAll()
    {
        // Reads the field, not the property: data that was never loaded has no changes and need
        // not be loaded just to be saved.
        if (savedData != null)
            GamePrefs.Inst.Save(savedData, true);
        FlagInventory.Inst.Flush(null);
    }
}
