[NotBuilt]
public partial class TreasureShrineCfgDB : DataAsset
{
    public bool TREASURE_SHRINE_ENABLED;

    public static TreasureShrineCfgDB Inst => LorvaneGlobals.Inst?.treasureShrineCgfDB ?? new();

    public int AvailableMedallions => StoreInventory.Inst.tsMedallionCount.Data;
}

[NotBuilt]
public partial class TreasureShrineSyncData : SyncDataPlayerNamespace
{
    private static TreasureShrineSyncData? inst;

    public static TreasureShrineSyncData Inst => Loaded(ref inst);
}

[NotBuilt]
public partial class TreasureShrineMachine : Component
{
    public bool isDropping;

    public void SetCoinMeterText(string text)
    {
    }
}

[NotBuilt]
public partial class TreasureShrineUIController : Component
{
    public TreasureShrineMachine? tsMachine;

    public static TreasureShrineUIController? Inst { get; protected set; }
}

[NotBuilt]
public partial class TreasureShrineButtonController : Component
{
    public static TreasureShrineButtonController? Inst { get; protected set; }

    public void UpdateButtonInfo()
    {
    }
}

public partial class TreasureShrineWinnerModel : ZOZMetaDataModel;
