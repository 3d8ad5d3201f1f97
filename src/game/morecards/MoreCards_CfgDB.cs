/// <summary>
/// Holds the switch and the table of chances that MoreCardsService reads through its wrapper; while
/// no object is set, Inst gives a new one with the switch off and no rows.
/// </summary>
public class MoreCards_CfgDB : ValidatedScriptableObject
{
    public bool helperCardsFeatureEnabled;
    public MoreCardsHelperCardsConfig[] MoreCardsHelperCardsConfigs = [];

    public static MoreCards_CfgDB Inst => LorvaneGlobals.Inst?.moreCards_CfgDB ?? new();
}

/// <summary>When a purchase holds a special card, and where.</summary>
[Serializable]
public class MoreCardsHelperCardsConfig
{
    public int moreCardsUseCount;
    public int minPlayFieldCards;
    public string cardType = "";
    public float probability;
    public int position;
}
