public class IslandSelectorConfig : DataAsset
{
    public bool IslandSelectorFeatureEnabled;
}
