/// <summary>One version of one file.</summary>
public readonly record struct DependencyKey(string Name, Version Version)
{
    public bool Equals(DependencyKey other) => Name.Equals(other.Name, StringComparison.OrdinalIgnoreCase) && Version == other.Version;

    public override int GetHashCode() => HashCode.Combine(Name.GetHashCode(StringComparison.OrdinalIgnoreCase), Version);

    public override string ToString() => $"Name={Name}, Version={Version}";
}
