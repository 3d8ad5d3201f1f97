public interface IBoardGameConfigSO
{
    bool IsFeatureEnabled { get; }
}

public class BoardGameConfig : DataAsset, IBoardGameConfigSO
{
    public bool isFeatureEnabled;

    public bool IsFeatureEnabled => isFeatureEnabled;
}
