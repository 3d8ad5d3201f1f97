/// <summary>One plain reward.</summary>
public partial class RewardBaseCfg
{
    public string id = "";
    public RewardType rewardType;
    public string rewardSubtype = "";
}

public partial class RewardQuantityCfg
{
    public string id = "";
    public string childId = "";
    public int min;
    public int max;
    public int roundBy;
    public bool consolidate;
    public bool recursive;
    public bool filter;
}

public partial class RewardCollectionCfg
{
    public string id = "";
    public string[] childIds = [];
}

public partial class RewardRandomCfg
{
    public string id = "";
    public RewardRandomItemCfg[] randomItems = [];
}

public partial class RewardRandomItemCfg
{
    public int weight;
    public string childId = "";
}
