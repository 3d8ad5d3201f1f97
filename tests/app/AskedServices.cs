/*
 * Works out from the game's compiled assembly which services its code asks for, without running
 * that code. Calls reads the metadata table of generic method instantiations and resolves its rows
 * to methods. Find keeps those declared by the types it is given and turns each into the requested
 * type or into what a controller's constructor needs. Welcome looks instead at the classes being
 * registered and collects the interfaces their constructors accept as null.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Tests.App;

/// <summary>The services that the game's code asks for by their type, read from the compiled code.</summary>
internal static class AskedServices
{
    /// <summary>What screens give to their controllers, besides themselves.</summary>
    private static readonly Type[] Given =
    [
        typeof(IActivityIndicator), typeof(IShowIndicatorWhileLoadingAssets), typeof(IDadideZevuzSyncData), typeof(ILanguageSelectionPlayerData),
        typeof(IAnimalSanctuaryAnimalModel), typeof(IAnimalHabitatDecoSlotNotificationController), typeof(IAnimalSanctuaryHudButtonNotificationController),
        typeof(IAnimalSanctuaryMapIconNotificationController),
    ];

    private static readonly Type[] Game = typeof(Lorvane).Assembly.GetTypes();

    /// <param name="answering">By whom they are answered.</param>
    public static IEnumerable<Type> Find(params Type[] answering) => [.. Calls().SelectMany(call => Asked(call, answering)).Distinct()];

    /// <summary>What the constructors of services take or do without.</summary>
    public static IEnumerable<Type> Welcome()
    {
        var context = new NullabilityInfoContext();
        // The last type argument counts: the second of two, or the only one. An interface in that
        // place has no constructors and so adds nothing.
        return [.. Calls().Where(static call => call.DeclaringType == typeof(ServiceFactoryExtensions))
            .SelectMany(static call => call.GetGenericArguments()[^1] is { IsGenericParameter: false } made ? made.GetConstructors() : [])
            .SelectMany(static constructor => constructor.GetParameters())
            .Where(one => one.ParameterType.IsInterface && context.Create(one).WriteState == NullabilityState.Nullable)
            .Select(static one => one.ParameterType).Distinct()];
    }

    /// <summary>All calls of generic methods.</summary>
    private static IEnumerable<MethodBase> Calls()
    {
        var game = typeof(Lorvane).Assembly;
        using var file = new PEReader(File.OpenRead(game.Location));
        var count = file.GetMetadataReader().GetTableRowCount(TableIndex.MethodSpec);
        // Metadata rows are numbered from 1, and OfType drops the rows that Resolve answered with
        // null.
        return [.. Enumerable.Range(1, count).Select(row => Resolve(game.ManifestModule, row)).OfType<MethodBase>()];
    }

    private static IEnumerable<Type> Asked(MethodBase call, Type[] answering)
    {
        // A type parameter in place of a real type names no service, so such a call is skipped.
        if (!answering.Contains(call.DeclaringType) || call.GetGenericArguments()[0] is not { IsGenericParameter: false } type)
            return [];
        return call.Name == nameof(Services.Make) ? Needed(type) : [type];
    }

    /// <summary>
    /// Single throws unless the controller has exactly one public constructor.
    /// </summary>
    private static IEnumerable<Type> Needed(Type controller) =>
        controller.GetConstructors().Single().GetParameters().Select(static parameter => parameter.ParameterType).Where(static type => type.IsInterface && !IsGiven(type));

    /// <summary>
    /// An interface that some component class implements counts as given, since a screen can pass
    /// itself.
    /// </summary>
    private static bool IsGiven(Type type) => Given.Contains(type) || Array.Exists(Game, made => made.IsSubclassOf(typeof(Component)) && type.IsAssignableFrom(made));

    private static MethodBase? Resolve(Module code, int row)
    {
        try
        {
            // Throws for an instantiation over the type parameters of its surroundings, because no
            // type arguments are passed along here.
            return code.ResolveMethod(MetadataTokens.GetToken(MetadataTokens.MethodSpecificationHandle(row)));
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
