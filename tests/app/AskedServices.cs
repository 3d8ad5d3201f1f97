using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Tests.App;

/// <summary>The services that the game's code asks for by their type, read from the compiled code.</summary>
internal static class AskedServices
{
    private static readonly Type[] Answering = [typeof(IServiceDiscovery), typeof(Services), typeof(Neutral)];

    public static IEnumerable<Type> Find()
    {
        var game = typeof(Lorvane).Assembly;
        using var file = new PEReader(File.OpenRead(game.Location));
        var count = file.GetMetadataReader().GetTableRowCount(TableIndex.MethodSpec);
        return [.. Enumerable.Range(1, count).Select(row => Asked(game.ManifestModule, row)).OfType<Type>().Distinct()];
    }

    /// <summary>A call whose type is itself a parameter names no service.</summary>
    private static Type? Asked(Module code, int row)
    {
        try
        {
            var call = code.ResolveMethod(MetadataTokens.GetToken(MetadataTokens.MethodSpecificationHandle(row)))!;
            return Answering.Contains(call.DeclaringType) ? call.GetGenericArguments()[0] : null;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
