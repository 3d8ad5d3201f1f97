public partial class PerkCfgData
{
    public string id = "";
    public string iconId = "";
    public string giftboxId = "";
}

[NotBuilt]
public partial class PerkModel
{
    public string perkId = "";
    public float progress;
    public float max;
    public float speedModifier;

    public bool IsComplete => progress >= max;

    public float ProgressInPercentage => progress / max;

    public PerkCfgData? GetCfg() => null;
}
