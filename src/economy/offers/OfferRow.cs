/// <summary>A row in the tables of an offer. Its copy is its own.</summary>
public abstract class OfferRow<T> where T : OfferRow<T>
{
    public string id = "";

    public static T[] Copy(T[]? rows) => rows == null ? [] : Array.ConvertAll(rows, static row => row?.Clone()!);

    public T Clone() => (T)MemberwiseClone();
}

/// <summary>Says of a row what it lacks, each time that it is asked for until it is whole.</summary>
public abstract class OfferConfigValidator(HOKU.Topic topic)
{
    private readonly HashSet<object> validatedConfigs = new(ReferenceEqualityComparer.Instance);

    public void ClearCache() => validatedConfigs.Clear();

    protected static Check Has(string? value, string complaint, params string[] infos) => new(() => !string.IsNullOrWhiteSpace(value), complaint, infos);

    /// <summary>The first check that fails is reported.</summary>
    protected bool Passes(object config, params ReadOnlySpan<Check> checks)
    {
        if (validatedConfigs.Contains(config))
            return true;
        foreach (var check in checks)
            if (!check.Holds())
            {
                HOKU.Error(check.Complaint, topic, check.Infos.ElementAtOrDefault(0), check.Infos.ElementAtOrDefault(1), check.Infos.ElementAtOrDefault(2));
                return false;
            }
        return validatedConfigs.Add(config);
    }

    protected sealed record Check(Func<bool> Holds, string Complaint, params string[] Infos);
}
