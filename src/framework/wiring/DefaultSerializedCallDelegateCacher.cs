using System.Reflection;
using euClickBehavior = Jorn.V1_0.euClickBehavior;
using euView = Jorn.V1_0.euView;
using Kind = SerializablePrimitive.Type;

namespace Jorn.V1_1;

/// <summary>Knows the signatures that scenes call most.</summary>
public sealed class DefaultSerializedCallDelegateCacher : SerializedCallDelegateCacher
{
    public override void CacheDelegate(SerializedCall call, Type? firstArgType, ParameterInfo[] paramInfos, object? obj, MethodInfo methodInfo)
    {
        var senders = firstArgType == null ? 0 : 1;
        var count = call.args.Length + senders;
        if (count != paramInfos.Length || call.cachedFunc != null || call.cachedSenderArgFunc != null)
            return;
        var candidate = new Candidate(call, firstArgType, paramInfos, obj, methodInfo);
        _ = count switch
        {
            0 => TryWithoutArguments(candidate),
            1 => TryOne(candidate, KindAt(0)),
            2 => KindAt(0) == Kind.String && TryTwo(candidate, KindAt(1)),
            3 => KindAt(0) == Kind.String && KindAt(1) == Kind.Bool && KindAt(2) == Kind.Object && TryCache<string, bool, euView>(candidate),
            _ => false,
        };

        Kind KindAt(int position) =>
            position < senders ? SerializablePrimitive.ConvertType(firstArgType!) : call.args[position - senders].type;
    }

    private static bool TryWithoutArguments(in Candidate c) =>
        TryCache(c) || TryCacheR<float>(c) || TryCacheR<bool>(c) || TryCacheR<int>(c) || TryCacheR<Vector3>(c);

    private static bool TryOne(in Candidate c, Kind kind) => kind switch
    {
        Kind.Int => TryCache<int>(c) || TryCache<long>(c),
        Kind.Float => TryCache<float>(c) || TryCache<double>(c),
        Kind.String => TryCache<string>(c),
        Kind.Bool => TryCache<bool>(c),
        Kind.Enum => TryCache<euClickBehavior>(c) || TryCache<int>(c),
        Kind.Object => TryCache<Transform>(c) || TryCache<GameObject>(c) || TryCache<EngineObject>(c),
        Kind.Vector3 => TryCache<Vector3>(c),
        Kind.Quaternion => TryCache<Quaternion>(c),
        _ => false,
    } || TryCache<object>(c);

    private static bool TryTwo(in Candidate c, Kind second) => second switch
    {
        Kind.Float => TryCache<string, float>(c),
        Kind.String => TryCache<string, string>(c),
        _ => false,
    } || TryCache<string, EngineObject>(c);
}
