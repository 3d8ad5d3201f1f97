/// <summary>Whether a win pays at least the entry cost and a little more.</summary>
public class MinWinPayoutConfig : ValidatedScriptableObject
{
    public bool minWinPayoutEnabled;
    public int addMinEntryPercentage;
    public int addMaxEntryPercentage;

    public int GetAddMinEntryPercentage() => Math.Max(addMinEntryPercentage, 0);

    public int GetAddMaxEntryPercentage() => Math.Max(addMinEntryPercentage, addMaxEntryPercentage);
}
