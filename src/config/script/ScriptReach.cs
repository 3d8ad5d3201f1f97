using System.Reflection;

namespace Jorn.V1_1;

/// <summary>
/// What scripts may touch: of the platform a few basic types, of the engine the objects of its scenes and plain values, and of the game whatever
/// doesn't lead out of it. Anything else that an expression comes across shows no members, so that no chain of calls leads to files, processes,
/// the network or the player's keys.
/// </summary>
internal static class ScriptReach
{
    /// <summary>These lead out of the game, or past this list. A test finds those that are missing.</summary>
    private static readonly HashSet<Type> Closed =
    [
        // Code by name.
        typeof(AssemblyUtils), typeof(AttributeUtils), typeof(GenericTypeUtils), typeof(TypeUtils), typeof(CastUtils), typeof(DelegateUtils),
        typeof(MethodUtils), typeof(TypeSearchUtils), typeof(TypeSearchUtilsPrimer), typeof(ReachableTypes), typeof(TypeNames), typeof(ScriptReach),
        typeof(HalcyraNetworkEndpointHandler),
        // Files and processes.
        typeof(IOWrapper), typeof(FileIOHelper), typeof(CryptoUtility), typeof(Validation), typeof(Vexo.Utils.Xml.XmlParser), typeof(SVNCommandLine),
        typeof(GameContent), typeof(LocalStore), typeof(LevelFiles), typeof(TextFiles), typeof(LiveOpsFramework.LiveOpsCacheToFile),
        typeof(CrashlyticsService), typeof(UrlToCachedImage), typeof(AssetBundle), typeof(JornAssetBundleManager), typeof(LorvaneSideloadingService),
        typeof(LorvaneDependencyCheck), typeof(DependencyFileCache), typeof(VexoInstallCheck), typeof(VexoGamesManifest), typeof(LorvaneDownloadItem),
        typeof(SideLoadingManager),
        // Ports of this machine.
        typeof(IHttpListener), typeof(EngineHttpListener),
        // What the player keeps, and what identifies him.
        typeof(IGamePrefs), typeof(GamePrefs), typeof(GamePrefsFile), typeof(LocallyStoredDictBackedData), typeof(DeviceIdentifierBackup),
        typeof(IPermanentStorage), typeof(PermanentStorage), typeof(IPlayerPrefsService), typeof(IOwnPrefsService), typeof(DeploymentSettings),
        typeof(StorageSettings),
    ];

    /// <summary>With all below them: the network, the packages that work beside the game, and the test automation with its sign-in.</summary>
    private static readonly string[] ClosedNamespaces = [typeof(NetworkDoor).Namespace!, nameof(Brontal), nameof(Tessick)];

    public static Type? FindType(string name) => TypeSearchUtils.GetType(name) is { } type && Allows(type) ? type : null;

    public static bool Allows(Type type)
    {
        if (type.HasElementType)
            return Allows(type.GetElementType()!);
        if (type is { IsNested: true, IsGenericParameter: false, DeclaringType: { } outer })
            return Allows(outer);
        if (!ReachableTypes.Contains(type) || Closed.Contains(type) || IsClosed(type.Namespace))
            return false;
        return type.Assembly != typeof(EngineObject).Assembly || type.IsValueType || type.IsAssignableTo(typeof(EngineObject));
    }

    private static bool IsClosed(string? place) =>
        Array.Exists(ClosedNamespaces, closed => place == closed || place?.StartsWith(closed + ".", StringComparison.Ordinal) == true);

    public static MemberInfo[] GetMembers(Type type, string name, BindingFlags flags)
    {
        if (type.IsAssignableTo(typeof(Type)))
            return Array.FindAll(typeof(Type).GetMember(name, flags), TellsOnlyFacts);
        return Allows(type) ? Array.FindAll(type.GetMember(name, flags), IsOpen) : [];
    }

    /// <summary>What is inherited belongs to the class that it comes from.</summary>
    private static bool IsOpen(MemberInfo member) =>
        member is Type nested ? Allows(nested) : member.DeclaringType is not { } owner || !Closed.Contains(owner);

    /// <summary>A type says its name and what it is, but leads no further.</summary>
    private static bool TellsOnlyFacts(MemberInfo member) =>
        (member is PropertyInfo property ? property.PropertyType : (member as MethodInfo)?.ReturnType) is { } result
        && (result == typeof(string) || result == typeof(bool));
}
