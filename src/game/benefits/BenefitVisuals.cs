/// <summary>
/// Finds the picture entry for a benefit type. The first GetVisualCfg call turns the list
/// BenefitVisuals into a dictionary, and later calls read only that, so entries added to the list
/// afterwards aren't found.
/// </summary>
[Serializable]
public class BenefitVisualCfg
{
    public BenefitType benefitType;
    public GameObject? iconVisuals;
}

/// <summary>The pictures of the benefits.</summary>
public class BenefitVisualsDB : Component
{
    public List<BenefitVisualCfg> BenefitVisuals = [];

    private Dictionary<BenefitType, BenefitVisualCfg>? visualsByType;

    public BenefitVisualCfg? GetVisualCfg(BenefitType type)
    {
        if (visualsByType == null)
        {
            visualsByType = [];
            foreach (var visual in BenefitVisuals)
            {
                if (visualsByType.ContainsKey(visual.benefitType))
                    HOKU.Error("Benefit visual key duplicate", HOKU.Topic.PERKS, $"benefitType = {visual.benefitType}");
                // The indexer overwrites, so of two entries with one type the later one wins. Add
                // would throw here and leave a half-filled dictionary that the next call takes as
                // complete.
                visualsByType[visual.benefitType] = visual;
            }
        }
        if (visualsByType.TryGetValue(type, out var found))
            return found;
        HOKU.Error("BenefitVisualsDB.GetVisualForPowerup missing visuals for benefit type", HOKU.Topic.PERKS, $"benefitType = {type}");
        return null;
    }
}

public interface IBenefitApplicationVisuals;

/// <summary>Shows nothing: that a benefit is at work is told by the screens.</summary>
public sealed class BenefitApplicationVisuals : IBenefitApplicationVisuals;
