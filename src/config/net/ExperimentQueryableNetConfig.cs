using System.Reflection;

namespace Jorn.V1_1.Networking;

/// <summary>A section whose switches, its public booleans, can be asked for by name as experiments.</summary>
public abstract class ExperimentQueryableNetConfig : BaseNetConfig, IUserExperiments
{
    private readonly Dictionary<string, Func<bool>> boolPropertyGetters;

    protected ExperimentQueryableNetConfig() => boolPropertyGetters = GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public)
        .Where(static property => property.PropertyType == typeof(bool) && property.GetMethod is { IsPublic: true })
        .ToDictionary(static property => property.Name, property => (Func<bool>)DelegateUtils.CreateDelegate(typeof(Func<bool>), this, property.GetMethod)!);

    /// <summary>A group is a word for on, or for off.</summary>
    public virtual bool IsInExperiment(string experiment, string group) =>
        boolPropertyGetters.TryGetValue(experiment, out var getter) && getter() == GameEnvironment.GroupNameToBool(group);

    public virtual bool IsExperimentKnown(string experiment) => boolPropertyGetters.ContainsKey(experiment);
}
