namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>One row of a sheet. Its columns are texts, but for the values that it writes.</summary>
public sealed class LiveOpsRow(object? source)
{
    private readonly Dictionary<string, object?> columns =
        source as Dictionary<string, object?> ?? throw new InvalidDataException("A row must be an object");

    /// <summary>Null where the row has no such column.</summary>
    public string? this[string column] => columns.GetValueOrDefault(column) switch
    {
        null => null,
        string text => text,
        _ => throw new InvalidDataException($"The column \"{column}\" must be a text"),
    };

    /// <summary>The members to write, and their values.</summary>
    public Dictionary<string, object?>? Data => columns.GetValueOrDefault("data") switch
    {
        null => null,
        Dictionary<string, object?> members => members,
        _ => throw new InvalidDataException("The column \"data\" must be an object"),
    };

    public bool Has(string column) => columns.ContainsKey(column);
}
