/*
 * Turns what a power streak has earned into benefits for a level and draws them as card backs.
 * ActivePowerStreakBenefits takes the benefit configs from the progression controller and gives
 * them the event's end time; PowerStreakBenefitProvider filters the claimable ones by type and
 * merges them into the level's benefits. PowerStreakBenefitView is separate from that path: it
 * maps a benefit type to a card back and needs LorvaneGlobals with its card globals in place.
 */
using static BenefitType;
using static CardGlobals;

public interface IActivePowerStreakBenefits
{
    /// <summary>Those of all nodes, whatever the streak.</summary>
    List<BenefitCfgInstance> GetAllEventBenefits();

    List<BenefitCfgInstance> GetClaimableBenefits();
}

/// <summary>They last as long as the event.</summary>
public sealed class ActivePowerStreakBenefits(IPowerStreakEventSyncService syncService, IPowerStreakProgressionController progression) : IActivePowerStreakBenefits
{
    /// <summary>
    /// Without a current event there is no config, and the list is empty.
    /// </summary>
    public List<BenefitCfgInstance> GetAllEventBenefits() =>
        progression.GetCurrentEventConfig() is { } config ? Grant(progression.GetStreakBenefits(config)) : [];

    public List<BenefitCfgInstance> GetClaimableBenefits() => Grant(progression.GetClaimableBenefits());

    private List<BenefitCfgInstance> Grant(List<BenefitCfg> benefits) =>
        benefits.ConvertAll(benefit => new BenefitCfgInstance(benefit, syncService.GetCurrentEventEndTimeUTC()));
}

/// <summary>Brings what the streak has earned into the games that count for it.</summary>
public sealed class PowerStreakBenefitProvider(IPowerStreakProgressionController progression, IActivePowerStreakBenefits activeBenefits) : IPowerStreakBenefitProvider
{
    public void AddBenefits(IReadOnlyList<BenefitType> types, Dictionary<BenefitType, BenefitDictionary> benefits)
    {
        if (!progression.CanCurrentLevelUsePowerStreakBenefits())
            return;
        foreach (var grant in activeBenefits.GetClaimableBenefits())
        {
            var type = grant.Cfg.benefitType;
            if (!types.Contains(type))
                continue;
            // Opens an entry at the first grant of a type and reuses it afterwards. Two WILD_STOCK
            // grants end up in one BenefitDictionary, and an entry that was there before the call
            // is added to, not replaced.
            if (!benefits.TryGetValue(type, out var known))
                benefits.Add(type, known = new BenefitDictionary());
            known.Add(grant, BenefitSourceType.PowerStreak);
        }
    }
}

/// <summary>A benefit as the back of the card that it brings.</summary>
public class PowerStreakBenefitView : Component
{
    [OptionalReference]
    public Image? backMeshRenderer;

    [OptionalReference]
    public Image? iconMeshRenderer;

    /// <summary>For what has no card back of its own.</summary>
    public PowerSign[] signs = [];

    public BenefitType BenefitType { get; private set; }

    /// <summary>
    /// Types without a look of their own fall back to the plain extra card, so a new benefit type
    /// still gets a back.
    /// </summary>
    public static ExCardType GetCardBackForPowerStreak(BenefitType benefitType) => benefitType switch
    {
        MOKU_RED_STOCK => ExCardType.MokuRedPowerStreak,
        MOKU_BLACK_STOCK => ExCardType.MokuBlackPowerStreak,
        SPLIT_CARD_STOCK => ExCardType.SplitCardPowerStreak,
        MOKU_BLOSSOM_STOCK => ExCardType.MokuBlossomPowerStreak,
        WILD_STOCK => ExCardType.MokuWildPowerStreak,
        VOLCANO_STOCK => ExCardType.MokuVolcanoPowerStreak,
        _ => ExCardType.ExtraCardPowerStreak,
    };

    public void InitBenefitView(BenefitType benefitType, bool isInactive)
    {
        BenefitType = benefitType;
        var globals = LorvaneGlobals.Inst!.cardGlobals!;
        var look = globals.GetCardTypeData(GetCardBackForPowerStreak(benefitType));
        Show(backMeshRenderer, look.GetBackMaterial(globals, isInactive));
        Show(iconMeshRenderer, look.backIconMaterial);
        // Has to follow Show, which would otherwise overwrite the sign with the material's
        // picture.
        if (Array.Find(signs, sign => sign.Type == benefitType) is { } own)
            iconMeshRenderer.OrNull()?.Sprite = own.Picture;
    }

    private static void Show(Image? image, Material? material)
    {
        if (!image.Exists())
            return;
        // Without a material the object is hidden, so a view that is set up again doesn't keep its
        // former picture.
        image.GameObject.SetActive(material.Exists());
        if (material.Exists())
            (image.Sprite, image.Color) = (material.Picture, material.Color);
    }

    public class PowerSign
    {
        public BenefitType Type;
        public Sprite? Picture;
    }
}
