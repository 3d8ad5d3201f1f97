public sealed class SolitaireFeatureCounter : ISolitaireFeatureCounter
{
    private readonly Dictionary<CountableSolitaireFeature, int> _counts = [];

    public void Reset() => _counts.Clear();

    public void Increment(CountableSolitaireFeature feature) => _counts[feature] = GetCount(feature) + 1;

    public int GetCount(CountableSolitaireFeature feature) => _counts.GetValueOrDefault(feature);

    public bool DidUse(CountableSolitaireFeature feature) => GetCount(feature) > 0;
}
