/// <summary>Full perks help every member, until the volcano erupts.</summary>
public sealed class ClubPerkBenefitProvider(IClubsOperationManager clubs) : IClubPerkBenefitProvider
{
    /// <param name="isIgnoreEvent">Some benefits need a club, but no perks.</param>
    public bool IsPerkEligible(bool isIgnoreEvent)
    {
        // Without a club there is no benefit, whatever isIgnoreEvent says.
        if (clubs.GetMyCachedClubIdWithoutNetworkCall() is not { } myClubId)
            return false;
        var perks = clubs.GetCurrentPerkWithoutNetworkCall();
        // When the event is ignored, missing perks are fine and only an erupted volcano refuses.
        // When it is not, missing perks refuse.
        if (isIgnoreEvent || perks == null)
            return isIgnoreEvent && perks?.IsVolcanoErupted() != true;
        if (perks.clubId == myClubId)
            return !perks.IsVolcanoErupted();
        // Perks of another club, for instance one just left, must not help the player, so a
        // mismatch counts as not eligible.
        HOKU.Error("my club id is not perk id?", HOKU.Topic.PERKS, "myClubId = " + myClubId, "perks.clubId = " + perks.clubId);
        return false;
    }

    public void AddBenefits(IReadOnlyList<BenefitType> types, Dictionary<BenefitType, BenefitDictionary> benefits)
    {
        // A true result means the perks were not null, which the "!" below relies on.
        if (!IsPerkEligible(false))
            return;
        foreach (var perk in clubs.GetCurrentPerkWithoutNetworkCall()!.perksInfo ?? [])
        {
            if (!perk.IsComplete)
                continue;
            foreach (var benefit in Find(perk.GetCfg()?.benefitIds ?? []))
            {
                if (!types.Contains(benefit.benefitType))
                    continue;
                // The dictionary may already hold benefits from other sources, so an existing
                // entry is extended, not replaced.
                if (!benefits.TryGetValue(benefit.benefitType, out var known))
                    benefits.Add(benefit.benefitType, known = new BenefitDictionary());
                known.Add(new BenefitCfgInstance(benefit, null), BenefitSourceType.ClubPerk);
            }
        }
    }

    /// <summary>What membership alone gives each day.</summary>
    public BenefitEffect[]? CheckDailyClubAlwaysOnBenefits()
    {
        if (!IsPerkEligible(true))
            return null;
        var effects = new List<BenefitEffect>();
        foreach (var benefit in Find(ClubsCfg.Inst?.activeBenefitIds ?? []))
        {
            // An id listed twice gives one effect with two sources, not two effects.
            var effect = effects.Find(one => one.BenefitId == benefit.benefitId);
            if (effect == null)
                effects.Add(effect = new BenefitEffect(benefit.benefitId, benefit.benefitType, benefit.strVal));
            effect.AddSource(new BenefitEffectSource(new BenefitCfgInstance(benefit, null), BenefitSourceType.ClubPerk));
        }
        // Callers get null for "nothing", both without eligibility and without a benefit, and
        // never an empty array.
        return effects.Count == 0 ? null : [.. effects];
    }

    /// <summary>
    /// Runs while the caller loops. An unknown id is logged and skipped, an empty one is skipped
    /// silently, and neither stops the rest.
    /// </summary>
    private static IEnumerable<BenefitCfg> Find(string[] ids)
    {
        foreach (var id in ids)
            if (BenefitsDBCfg.Inst?.GetBenefitCfgById(id) is { } benefit)
                yield return benefit;
            else if (id.Length > 0)
                HOKU.Error("How come benefit cfg is null for id:", HOKU.Topic.PERKS, "benefitId = " + id);
    }
}
