using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The rows of one sheet of the game's live configuration. What they write is named by its fields, as in <c>new { minLevel = 14 }</c>.</summary>
/// <param name="changes">The rows of the sheet that all kinds share, <see cref="SetDuring"/>.</param>
public sealed class Sheet(JsonArray changes)
{
    internal JsonArray Rows { get; } = [];

    /// <summary>Adds an entry to a list of a table, or changes the one with the same key: Add("goalDb", "specialEventGoals[id]", new { id, target }).</summary>
    public void Add(string table, string list, object entry) => Rows.Add(Row(table, new JsonObject { [list] = JsonSerializer.SerializeToNode(entry) }));

    /// <summary>Writes values into a table.</summary>
    public void Set(string table, object values) => Rows.Add(Row(table, JsonSerializer.SerializeToNode(values)!.AsObject()));

    /// <summary>
    /// Writes values into a table while something runs; afterwards the former ones are back. The game puts them back sheet by sheet, so what follows
    /// on each other in one table has to stand in one sheet.
    /// </summary>
    public void SetDuring(Occasion occasion, string table, object values)
    {
        var row = Row(table, JsonSerializer.SerializeToNode(values)!.AsObject());
        (row["startDate"], row["endDate"]) = (occasion.StartText, occasion.EndText);
        changes.Add(row);
    }

    /// <summary>A table is called by its name in the game's register of tables.</summary>
    private static JsonObject Row(string table, JsonObject data) =>
        new() { ["context"] = LiveOpsSheets.Scramble($"@LorvaneGlobals.Inst.{table}"), ["data"] = data };
}
