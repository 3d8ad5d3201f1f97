using System;
using System.IO;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generator;

/// <summary>Makes a class with a method Find from each list of conditions: from the whole text of one to its code. A mistake is a build error in its line.</summary>
[Generator]
public sealed class ConditionGenerator : IIncrementalGenerator
{
    private const string Replacement = " => ";

    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(
            context.AdditionalTextsProvider.Where(static file => file.Path.EndsWith(".conditions", StringComparison.Ordinal)),
            static (output, file) =>
            {
                var name = Path.GetFileNameWithoutExtension(file.Path) + "Conditions";
                output.AddSource(name + ".g.cs", Write(name, file.Path, file.GetText(output.CancellationToken)!));
            });

    private static string Write(string name, string path, SourceText lines)
    {
        var text = new StringBuilder($$"""
            using static DIPSCampaign;
            internal static class {{name}}
            {
                public static Func<bool> Find(string condition) => condition switch
                {

            """);
        foreach (var line in lines.Lines)
            if (line.ToString() is { Length: > 0 } condition && condition[0] != '#')
                text.AppendLine($"#line {line.LineNumber + 1} \"{path}\"").AppendLine(Case(condition));
        return text.AppendLine("#line default").AppendLine("        _ => null,").AppendLine("    };").AppendLine("}").ToString();
    }

    private static string Case(string condition)
    {
        var split = condition.IndexOf(Replacement, StringComparison.Ordinal);
        var known = split < 0 ? condition : condition.Substring(0, split);
        var code = (split < 0 ? condition : condition.Substring(split + Replacement.Length)).Replace("\\n", " ").Replace("ServiceLocator.Locator", "Locator");
        var body = code.StartsWith("if", StringComparison.Ordinal) ? $"{{ {code} }}" : code.TrimEnd(';');
        return $"        \"{known.Replace("\"", "\\\"")}\" => static () => {body},";
    }
}
