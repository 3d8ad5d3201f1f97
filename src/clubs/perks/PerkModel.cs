public interface IPerkModel
{
    bool IsComplete { get; }

    float ProgressInPercentage { get; }

    int ProgressIntPercentage { get; }

    string PerkId { get; }

    PerkCfgData? GetCfg();
}

/// <summary>How far a club has filled a perk.</summary>
public partial class PerkModel : IPerkModel
{
    public string perkId = "";
    public float progress;
    public float max;
    public float speedModifier;

    public bool IsComplete => progress >= max;

    public float ProgressInPercentage => progress / max;

    public int ProgressIntPercentage => (int)(progress / max * 100);

    public string PerkId => perkId;

    public PerkCfgData? GetCfg() => ClubPerksDBCfg.Inst?.GetPerkById(perkId);
}
