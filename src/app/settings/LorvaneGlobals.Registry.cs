using System.Reflection;

public partial class LorvaneGlobals
{
    private static readonly FieldInfo[] Tables =
        [.. typeof(LorvaneGlobals).GetFields().Where(static field => field.FieldType.IsAssignableTo(typeof(DataAsset)))];

    private IServiceContainer? serviceContainer;

    /// <summary>Nothing before the game's scene and after it. The game root may set it earlier than the object wakes.</summary>
    public static LorvaneGlobals? Inst { get; set; }

    public static PlayfieldData? LevelDB(string levelName) => Inst.Exists() ? Inst.playfieldDataDB?[levelName] : null;

    /// <summary>Has the levels and tables read before the object comes, one at each step.</summary>
    public static IEnumerable<object> ReadTables() => LevelFiles.ReadAll().Concat(Tables.Where(HasFile).Select(Load));

    protected override void OnLoaded() => FillTables();

    protected override void OnCreated()
    {
        // An object made by code was never loaded.
        FillTables();
        if (!Inst.Exists())
            Inst = this;
        if (Inst != this || serviceContainer != null)
            return;
        serviceContainer = Locator.Inst.GetRequiredService<IServiceContainer>();
        Lorvane.RunAfterBarrier(() =>
        {
            if (Inst != this)
                return;
            serviceContainer.AddService(this);
            starRewardsDBCfg!.LiveOpsComplete();
            ftueUiConfig!.LiveOpsUpdated();
        });
        serviceContainer.AddService<IFtueUiConfig>(ftueUiConfig!);
        if (smartDealerCfg is ISmartDealerConfig smartDealer)
            serviceContainer.AddService(smartDealer);
        serviceContainer.AddService(positiveMechanicCfg!);
        // What was applied before the tables were there has reached none of them.
        if (Locator.Inst.GetService<ILiveOpsSystem>() is { IsInitialized: true } liveOps)
            liveOps.StartDownloadData(true);
    }

    protected override void OnDestroyed()
    {
        if (Inst != this)
            return;
        Inst = null;
        serviceContainer?.RemoveService<LorvaneGlobals>();
        serviceContainer?.RemoveService<IFtueUiConfig>();
        serviceContainer?.RemoveService<ISmartDealerConfig>();
        serviceContainer?.RemoveService<PositiveMechanicCfg>();
    }

    private void FillTables()
    {
        foreach (var table in Tables)
            if (table.GetValue(this) == null)
                table.SetValue(this, Load(table));
    }

    private static bool HasFile(FieldInfo table) => Resources.HasFile($"data/tables/{table.Name}.json");

    private static object Load(FieldInfo table) =>
        HasFile(table) ? Resources.Load(table.FieldType, $"tables/{table.Name}") : DataAsset.Create(table.FieldType);
}
