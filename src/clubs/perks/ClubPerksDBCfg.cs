/// <summary>All perks that an event may have.</summary>
public class ClubPerksDBCfg : DataAsset
{
    public PerkCfgData[] perks = [];

    public static ClubPerksDBCfg? Inst => LorvaneGlobals.Inst?.clubPerksDBCfg;

    public PerkCfgData? GetPerkById(string? perkId) => ClubPerksCfgManager.Inst.GetPerkById(perkId);
}

public class PerkCfgData
{
    public string perkId = "";

    /// <summary>A full perk makes the volcano faster.</summary>
    public float speedModifier;

    /// <summary>From 1 to 5.</summary>
    public int difficulty;

    /// <summary>The points that fill it.</summary>
    public float max;

    /// <summary>What its chest is at the event's end.</summary>
    public string giftboxId = "";

    public string[] benefitIds = [];
    public string overrideDesc = "";

    /// <summary>An icon in place of the number makes the perk a special one.</summary>
    public string overrideIcon = "";
}

/// <summary>The perks of an event, as they are for the player's club.</summary>
public interface IClubPerkOverrideHelper
{
    string[] GetPerkIds(ClubPerksEventsCfg.EventData eventData);
}

public class ClubPerkOverrideHelper : IClubPerkOverrideHelper
{
    public string[] GetPerkIds(ClubPerksEventsCfg.EventData eventData) => eventData.perkIds;
}
