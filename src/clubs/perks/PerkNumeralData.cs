/// <summary>The signs of the perks, by their numbers. The first one stands for all that nobody knows.</summary>
public class PerkNumeralData : Component
{
    public PerkNumIcon[] icons = [];

    /// <summary>Perks with a sign of their own.</summary>
    public PerkNumIcon[] specialIcons = [];

    public static PerkNumeralData? Inst => Sole<PerkNumeralData>.Inst;

    public Sprite? FindSprite(string? iconId) =>
        (Array.Find(icons, icon => icon.id == iconId) ?? Array.Find(specialIcons, icon => icon.id == iconId) ?? icons.FirstOrDefault())?.sprite;

    /// <summary>Nothing for a perk without a sign of its own.</summary>
    public Sprite? FindSprite(PerkModel? perkModel) => perkModel?.GetCfg() is { overrideIcon.Length: > 0 } perk ? FindSprite(perk.overrideIcon) : null;

    /// <summary>A perk's own sign, or that of its number.</summary>
    public Sprite? FindSprite(ClubPerksModel perks, PerkModel? perk) =>
        FindSprite(perk) ?? FindSprite($"{perks.GetNumeralDataForPerkId(perk?.perkId) + 1}");

    protected override void OnCreated() => Sole<PerkNumeralData>.Claim(this);

    protected override void OnDestroyed() => Sole<PerkNumeralData>.Leave(this);

    public class PerkNumIcon
    {
        public string id = "";
        public Sprite? sprite;
    }
}
