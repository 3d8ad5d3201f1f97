/// <summary>What the backend says of a new player's first games.</summary>
[NotBuilt]
public partial class FtueNetConfig : ExperimentQueryableNetConfig
{
    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data) => default;
}
