/// <summary>Whether new players are asked to log in during their first game.</summary>
public class FirstTimeLoginNetConfig : ExperimentQueryableNetConfig
{
    public const string CONFIGKEY = "firstTimeLoginConfig";

    public bool IsFirstTimeLogin { get; private set; }

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        TryGetSubConfig(data, CONFIGKEY, out var section);
        IsFirstTimeLogin = ExtractValue(section, nameof(IsFirstTimeLogin), false);
        return ConfigureResult.ConfigurationModified;
    }
}
