/// <summary>Whether new players are asked to log in during their first game.</summary>
[NotBuilt]
public partial class FirstTimeLoginNetConfig : ExperimentQueryableNetConfig
{
    public const string CONFIGKEY = "firstTimeLoginConfig";

    public bool IsFirstTimeLogin { get; private set; }

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data) => default;
}
