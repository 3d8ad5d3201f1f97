namespace Jorn.V1_1.Networking;

public interface IUserExperiments : IBaseNetConfig
{
    bool IsInExperiment(string experiment, string group);

    bool IsExperimentKnown(string experiment);
}

/// <summary>A section whose switches can be asked for by name, as experiments.</summary>
[NotBuilt]
public abstract partial class ExperimentQueryableNetConfig : BaseNetConfig, IUserExperiments
{
    public virtual bool IsInExperiment(string experiment, string group) => false;

    public virtual bool IsExperimentKnown(string experiment) => false;
}

/// <summary>The experiments that the player takes part in, each with a group.</summary>
[NotBuilt]
public partial class UserExperiments : BaseNetConfig, IUserExperiments
{
    public const string DATA_BLOCK_KEY = "experiments";

    public static bool Enabled = true;

    public bool IsInExperiment(string experiment, string group) => false;

    public string? GetExperimentGroup(string experiment) => null;

    public bool IsExperimentKnown(string experiment) => false;

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data) => default;
}
