/*
 * Turns a card material into its tinted variant, for an inactive card or for the time of day of
 * the current level. Shade settles the variant, with inactive going before the time of day, and
 * returns the material untouched by day. Otherwise it clones and tints the material once, in the
 * colour that Tint chooses, and keeps the clone in variantCache.
 */
using static LorvaneGetAways;

/// <summary>The tints of cards at sunset, at night and while they can't be used.</summary>
public partial class CardGlobals
{
    /// <summary>
    /// Shares the int in the cache key with the TimeOfDay values, so it must differ from them.
    /// </summary>
    private const int Inactive = -1;
    private const float BrightestChristmasBlue = 1.4f;

    /// <summary>One variant of each material for all cards; they stay as long as the program runs.</summary>
    private readonly Dictionary<(Material Base, int Variant), Material> variantCache = [];

    internal Material? Shade(Material? material, bool isInactive, bool isBack)
    {
        var variant = isInactive ? Inactive : (int)LevelTimeOfDay();
        if (variant == (int)TimeOfDay.day || !material.Exists())
            return material;
        if (variantCache.TryGetValue((material, variant), out var known))
            return known;
        var shaded = material.Clone();
        shaded.Keywords.Remove("EFFECT_NONE");
        shaded.Keywords.Add("EFFECT_COLOR");
        shaded.Color = Tint(variant, isBack);
        return variantCache[(material, variant)] = shaded;
    }

    private static TimeOfDay LevelTimeOfDay() =>
        Lorvane.Inst.Exists() && Lorvane.Inst.GetCurrentPlayfieldData() is { timeOfDay: not TimeOfDay.day } level
            && Services.Of<ISolitaireFeatureAvailability>().IsTimeOfDayShadingAvailable()
                ? level.timeOfDay
                : TimeOfDay.day;

    private Color Tint(int variant, bool isBack)
    {
        var tint = variant switch
        {
            Inactive => inactiveColor,
            (int)TimeOfDay.sunset => sunsetColor,
            _ => nightColor,
        };
        // Caps the blue of backs alone, and just at Christmas: 1.6 becomes 1.4, while 1.2 stays.
        if (isBack && tint.b > BrightestChristmasBlue && Services.Of<ISeasonalController>().GetSeason() == SeasonalController.SEASON_CHRISTMAS)
            tint.b = BrightestChristmasBlue;
        return tint;
    }
}
