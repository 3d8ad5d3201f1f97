/*
 * Sends a UI event for each effect of a used benefit that has a club perk as its source. The
 * parameters supply the effects and the base amount, from which the perk's own gain is worked out,
 * and EventFor then picks the event's form. Callers of the interface and of the static method take
 * the same path.
 */
using LorvaneEvents;

public interface IBenefitUIAnalyticHelper
{
    void SendBenefitUIEvents(BenefitAnalyticParams eventParams);
}

/// <summary>Tells what the club's perks gave the player.</summary>
public sealed class BenefitAnalyticHelper : IBenefitUIAnalyticHelper
{
    public static void SendBenefitUIEvents(BenefitAnalyticParams eventParams)
    {
        // A percentVal of 1.25 on a base amount of 200 sends 50, the added part only.
        foreach (var effect in eventParams.Effects)
            if (effect.GetSource(BenefitSourceType.ClubPerk) is { } perk)
                UIAnalyticHelper.SendUIEventForParams(EventFor(eventParams, effect, GetPerkDeltaAmount(perk, eventParams.baseAmount)));
    }

    /// <summary>What the perk added: a share of the amount, or a count.</summary>
    public static int GetPerkDeltaAmount(BenefitEffectSource source, float baseAmount) =>
        source.percentVal > 0 ? (int)Math.Round((double)((source.percentVal - 1) * baseAmount)) : source.countVal;

    void IBenefitUIAnalyticHelper.SendBenefitUIEvents(BenefitAnalyticParams eventParams) => SendBenefitUIEvents(eventParams);

    private static AbstractBaseEventParams EventFor(BenefitAnalyticParams eventParams, BenefitEffect effect, int delta)
    {
        var (type, category) = (effect.BenefitType.ToString(), BenefitTypeHelper.GetCategory(effect.BenefitType));
        return eventParams is GoldenMokuFirstBenefitAnalyticParams golden
            ? new GoldenMokuFirstBenefitsUIEventParams(type, effect.BenefitId, category, delta, golden.position, golden.offset, golden.stockCardCount)
            : new BenefitsUIEventParams(type, effect.BenefitId, category, delta);
    }
}
