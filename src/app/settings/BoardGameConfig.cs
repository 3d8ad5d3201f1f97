/// <summary>
/// Offers the board game switch from an asset field, which the wrapper reads through
/// LorvaneGlobals.
/// </summary>
public interface IBoardGameConfigSO
{
    bool IsFeatureEnabled { get; }
}

public class BoardGameConfig : DataAsset, IBoardGameConfigSO
{
    public bool isFeatureEnabled;

    public bool IsFeatureEnabled => isFeatureEnabled;
}

public sealed class BoardGameConfigWrapper : LiveOpsScriptableObjectConfigWrapper<IBoardGameConfigSO>
{
    protected override IBoardGameConfigSO? GlobalConfigObject => LorvaneGlobals.Inst?.boardGameConfig;

    /// <summary>
    /// A missing globals instance or asset gives false, as a switched-off flag does.
    /// </summary>
    public bool IsFeatureFlagEnabled() => GlobalConfigObject is { IsFeatureEnabled: true };
}
