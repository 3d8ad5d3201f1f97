using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The rows of one sheet of the game's live configuration. What they write is named by its fields, as in <c>new { minLevel = 14 }</c>.</summary>
public sealed class Sheet
{
    internal JsonArray Rows { get; } = [];

    /// <summary>Adds an entry to a list of a table, or changes the one with the same key: Add("goalDb", "specialEventGoals[id]", new { id, target }).</summary>
    public void Add(string table, string list, object entry) => Write(table, new JsonObject { [list] = JsonSerializer.SerializeToNode(entry) });

    /// <summary>Writes values into a table.</summary>
    public void Set(string table, object values) => Write(table, JsonSerializer.SerializeToNode(values)!.AsObject());

    /// <summary>Writes values into a table while something runs; afterwards the former ones are back.</summary>
    public void SetDuring(Occasion occasion, string table, object values)
    {
        Set(table, values);
        var row = Rows[^1]!;
        (row["startDate"], row["endDate"]) = (occasion.StartText, occasion.EndText);
    }

    /// <summary>A table is called by its name in the game's register of tables.</summary>
    private void Write(string table, JsonObject data) =>
        Rows.Add(new JsonObject { ["context"] = LiveOpsSheets.Scramble($"@LorvaneGlobals.Inst.{table}"), ["data"] = data });
}
