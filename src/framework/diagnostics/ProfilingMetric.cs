/// <summary>A number about the running program that can be read at any time.</summary>
public sealed class ProfilingMetric(string category, string statName, string unitType, Func<long> read)
{
    public string Category { get; } = category;

    public string StatName { get; } = statName;

    public string UnitType { get; } = unitType;

    public string CamelCaseName { get; } = statName.Replace(" ", "");

    public string StatIdentifier => $"{Category}_{CamelCaseName}";

    public long Read() => read();
}
