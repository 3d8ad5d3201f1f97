/*
 * Keeps the player's experiment groups by experiment name. ApplyConfiguration replaces the whole
 * set from the backend's rows and lets FindFlaw check a row before it is stored; the lookups read
 * the same dictionary. Until an answer with the block has come, that dictionary is empty and the
 * lookups give false or null. Names and groups compare without regard to case.
 */
namespace Jorn.V1_1.Networking;

/// <summary>The experiments that the player takes part in, each with a group.</summary>
public sealed class UserExperiments : BaseNetConfig, IUserExperiments
{
    public const string DATA_BLOCK_KEY = "experiments";
    public const string EXPERIMENT_NAME_KEY = "experiment_name";
    public const string GROUP_NAME_KEY = "treatment_group_name";

    public static bool Enabled = true;

    private readonly Dictionary<string, string> experiments = new(StringComparer.OrdinalIgnoreCase);

    public bool IsInExperiment(string experiment, string group)
    {
        if (!IsGiven(experiment, "experiment name is invalid") || !IsGiven(group, "group name is invalid!"))
            return false;
        // An unknown experiment gives null here, which can't equal the non-empty group, so the
        // result is false without a separate check.
        return string.Equals(experiments.GetValueOrDefault(experiment), group, StringComparison.OrdinalIgnoreCase);
    }

    public string? GetExperimentGroup(string experiment) =>
        IsGiven(experiment, "experiment name is invalid") ? experiments.GetValueOrDefault(experiment) : null;

    public bool IsExperimentKnown(string experiment) => experiments.ContainsKey(experiment);

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        // While Enabled is false, or when the answer lacks the block, the groups applied earlier
        // stay in force.
        if (!Enabled || !Required(data).TryGetValue(DATA_BLOCK_KEY, out var block))
            return ConfigureResult.ConfigurationUnmodified;
        if (block is not List<object?> rows)
            throw new InvalidDataException("Experiment data is malformed");
        // Cleared only once the block has proved to be a list; an experiment that the new list
        // leaves out is then unknown again.
        experiments.Clear();
        foreach (var row in rows)
        {
            if (FindFlaw((Dictionary<string, object?>)row!, out var name, out var group) is { } flaw)
            {
                Log.Error(flaw);
                throw new InvalidDataException("Error applying experiment data!");
            }
            // The indexer lets a later row win: "Test" in group a, then "test" in group b, leaves
            // one entry with b.
            experiments[name!] = group!;
            UIAnalyticHelper.SendLegacyUIEvent("user_metadata", "experiment_enrolled", name, group);
        }
        return ConfigureResult.ConfigurationModified;
    }

    /// <summary>
    /// Null means the row is good, and then both name and group are non-empty, which the caller
    /// relies on when it stores them.
    /// </summary>
    private static string? FindFlaw(Dictionary<string, object?> row, out string? name, out string? group)
    {
        var hasName = row.TryGetValue(EXPERIMENT_NAME_KEY, out var nameValue);
        var hasGroup = row.TryGetValue(GROUP_NAME_KEY, out var groupValue);
        (name, group) = (nameValue as string, groupValue as string);
        if (!hasName)
            return "No experiment found in experiment list row";
        if (!hasGroup)
            return $"No group specified for experiment: {nameValue}";
        if (string.IsNullOrEmpty(name))
            return $"Improperly formatted experiment data: experiment name is null or not a valid string: {nameValue}";
        return string.IsNullOrEmpty(group) ? $"Improperly formatted experiment data: group name is null or not a valid string: {groupValue}" : null;
    }

    private static bool IsGiven(string? text, string complaint)
    {
        if (string.IsNullOrEmpty(text))
            Log.Error(complaint);
        return !string.IsNullOrEmpty(text);
    }
}
