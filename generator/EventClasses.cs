using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Generator;

/// <summary>
/// Writes the classes of a table. They are thin: what they do is in GeneratedAnalyticEventBase and AbstractBaseEventParams. Each event
/// points back to its line of the table, where the compiler then reports what is wrong with it.
/// </summary>
internal sealed class EventClasses
{
    private readonly StringBuilder text = new();
    private readonly string path;

    private EventClasses(string path) => this.path = path;

    public static string Write(EventSet root, string path)
    {
        var classes = new EventClasses(path);
        classes.text.AppendLine("#nullable enable").AppendLine("namespace LorvaneEvents;");
        foreach (var one in All(root))
            classes.WriteEvent(one);
        classes.text.AppendLine("#line default");
        classes.WriteSet(root, root.Name, true);
        return classes.text.ToString();
    }

    private static IEnumerable<Entry> All(EventSet set) => set.Sets.SelectMany(All).Concat(set.Events);

    private void WriteEvent(Entry one)
    {
        var name = one.Name;
        var parameters = Join(one, static field => $"{TypeOf(field)} {field.Name}");
        var keys = string.Join(", ", one.Keys.Select(key => Source(one, key)));
        text.AppendLine($$"""
            #line {{one.Line + 1}} "{{path}}"
            public class {{name}}Params({{parameters}}) : AbstractBaseEventParams { {{string.Concat(one.Fields.Select(static field =>
                $"public readonly {TypeOf(field)} {field.Name} = {field.Name}; "))}}protected override EventKey[] Keys => {{name}}.Keys; protected override object?[] Values => [{{Join(one, static field => field.Name)}}]; }
            #line {{one.Line + 1}} "{{path}}"
            public class {{name}} : GeneratedAnalyticEventBase<{{name}}Params> { internal static readonly EventKey[] Keys = [{{keys}}]; public override void Send({{name}}Params eventParams) => Send({{Join(one, static field => "eventParams." + field.Name)}}); public virtual void Send({{parameters}}) => SendRecord(Keys, [{{Join(one, static field => field.Name)}}]); }
            """);
    }

    private static string Join(Entry one, Func<Field, string> write) => string.Join(", ", one.Fields.Select(write));

    /// <summary>Any text may be missing.</summary>
    private static string TypeOf(Field field) => field.Type == "string" ? "string?" : field.Type;

    private static string Source(Entry one, Key key)
    {
        var leftOut = key.Marks switch { "?" => ", LeftOut.WithoutValue", "??" => ", LeftOut.WhenEmpty", _ => "" };
        var value = key.Value;
        if (value[0] == '@')
            return $"EventKey.Known(\"{key.Name}\", static game => game.{value.Substring(1)}{leftOut})";
        if (value[0] == '"' || char.IsDigit(value[0]))
            return $"EventKey.Always(\"{key.Name}\", {value})";
        var isYesNo = value.StartsWith("yesno(", StringComparison.Ordinal);
        var field = isYesNo ? value.Substring(6).TrimEnd(')') : value;
        var index = one.Fields.FindIndex(other => other.Name == field);
        return index < 0
            ? throw new TableException(one.Line, $"{one.Name} has no field '{field}'")
            : $"EventKey.{(isYesNo ? "YesNo" : "Given")}(\"{key.Name}\", {index}{leftOut})";
    }

    private void WriteSet(EventSet set, string className, bool isRoot)
    {
        text.AppendLine($"public partial class {className}(IEventDefinitionFactory eventDefinitionFactory)").AppendLine("{");
        foreach (var inner in set.Sets)
            text.AppendLine($"    public {inner.Name}EventSet {inner.Name} {{ get; }} = new(eventDefinitionFactory);");
        foreach (var one in set.Events)
            text.AppendLine($"    public {one.Name} {one.Name} {{ get; }} = eventDefinitionFactory.CreateEventDefinition<{one.Name}>();");
        if (isRoot)
            text.AppendLine("    private readonly IEventDefinitionFactory _eventDefinitionFactory = eventDefinitionFactory;");
        foreach (var inner in set.Sets)
            WriteSet(inner, inner.Name + "EventSet", false);
        text.AppendLine("}");
    }
}
