using System;
using System.IO;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generator;

/// <summary>Makes the classes of the game's events from each table of events. A mistake in a table is a build error in its line.</summary>
[Generator]
public sealed class EventGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor Mistake =
        new("EVENTS", "Mistake in a table of events", "{0}", "Events", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(
            context.AdditionalTextsProvider.Where(static file => file.Path.EndsWith(".events", StringComparison.Ordinal)),
            static (output, file) => Write(output, file.Path, file.GetText(output.CancellationToken)!));

    private static void Write(SourceProductionContext output, string path, SourceText text)
    {
        try
        {
            output.AddSource(Path.GetFileNameWithoutExtension(path) + ".g.cs", EventClasses.Write(EventTable.Read(text.ToString()), path));
        }
        catch (TableException mistake)
        {
            var line = text.Lines[mistake.Line];
            var place = Location.Create(path, line.Span, new LinePositionSpan(new(mistake.Line, 0), new(mistake.Line, line.Span.Length)));
            output.ReportDiagnostic(Diagnostic.Create(Mistake, place, mistake.Message));
        }
    }
}
