using System.Globalization;
using System.Reflection;

namespace Jorn.V1_1;

/// <summary>How a call finds its method and makes something that can be invoked from it.</summary>
public sealed partial class SerializedCall
{
    private const BindingFlags InstanceMethods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private const BindingFlags StaticMethods = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

    private static FastList<SerializedCallDelegateCacher>? cachers;

    /// <summary>Adds a kind of cacher, once.</summary>
    public static void RegisterCacher<T>() where T : SerializedCallDelegateCacher, new()
    {
        var known = InitCacherList();
        for (var i = 0; i < known.Count; i++)
            if (known[i].GetType() == typeof(T))
                return;
        known.Add(new T());
    }

    /// <summary>Without a live object nothing runs, static methods included.</summary>
    public bool Init() => target.Obj is { } live && InitWithTarget(live);

    public bool Init(Type typeOfSenderArgument) => target.Obj is { } live && InitWithTarget(live, typeOfSenderArgument);

    private static FastList<SerializedCallDelegateCacher> InitCacherList()
    {
        if (cachers == null)
        {
            cachers = new FastList<SerializedCallDelegateCacher>(1);
            RegisterCacher<DefaultSerializedCallDelegateCacher>();
        }
        return cachers;
    }

    private bool InitWithTarget(object? obj)
    {
        (cachedFunc, cachedSenderArgFunc) = (null, null);
        if (obj != null && Find(obj.GetType(), InstanceMethods) is { } own)
            return CacheInit(own, obj);
        return StaticOwner() is { } type && Find(type, StaticMethods) is { } shared && CacheInit(shared, null);
    }

    /// <summary>False too where the method takes no sender; the call can be invoked without one then.</summary>
    private bool InitWithTarget(object? obj, Type typeOfSenderArgument)
    {
        (cachedFunc, cachedSenderArgFunc) = (null, null);
        if (obj != null)
        {
            var type = obj.GetType();
            var method = FindForSender(type, args, typeOfSenderArgument, InstanceMethods);
            if (method == null && args.Length >= 2)
            {
                // Scenes may still hold a value for what the sender gives now.
                var others = args[1..];
                method = SerializablePrimitiveUtils.GetMethodMatchingNameAndArgs(
                    type, methodName, typeOfSenderArgument, false, others, InstanceMethods, false);
                if (method != null)
                    args = others;
            }
            if (method != null)
                return CacheInitWithSenderArgs(method, obj, typeOfSenderArgument);
            if (Find(type, InstanceMethods) is { } plain)
            {
                CacheInit(plain, obj);
                return false;
            }
        }
        if (StaticOwner() is not { } owner)
            return false;
        if (FindForSender(owner, args, typeOfSenderArgument, StaticMethods) is { } shared)
            return CacheInitWithSenderArgs(shared, null, typeOfSenderArgument);
        if (Find(owner, StaticMethods) is { } plainShared)
            CacheInit(plainShared, null);
        return false;
    }

    private Type? StaticOwner() => string.IsNullOrEmpty(target.componentName) ? null : TypeSearchUtils.GetType(target.componentName);

    private MethodInfo? Find(Type type, BindingFlags flags) =>
        FindUp(type, at => SerializablePrimitiveUtils.GetMethodMatchingNameAndArgs(at, methodName, args, flags));

    private MethodInfo? FindForSender(Type type, SerializablePrimitive[] others, Type sender, BindingFlags flags) =>
        FindUp(type, at => SerializablePrimitiveUtils.GetMethodMatchingNameAndArgs(at, methodName, sender, false, others, flags, false)
            ?? SerializablePrimitiveUtils.GetMethodMatchingNameAndArgs(at, methodName, sender, true, others, flags, false));

    /// <summary>What a class keeps to itself is not to be seen in those that derive from it.</summary>
    private static MethodInfo? FindUp(Type type, Func<Type, MethodInfo?> search)
    {
        for (var at = type; at != null; at = at.BaseType)
            if (search(at) is { } method)
                return method;
        return null;
    }

    private bool CacheInit(MethodInfo methodInfo, object? obj)
    {
        var parameters = methodInfo.GetParameters();
        if (parameters.Length != args.Length)
            return false;
        OfferToCachers(null, parameters, obj, methodInfo);
        if (cachedFunc == null)
        {
            var values = new object?[parameters.Length];
            for (var i = 0; i < values.Length; i++)
                values[i] = args[i].GetAsType(parameters[i].ParameterType);
            cachedFunc = () => Call(methodInfo, obj, values);
        }
        return true;
    }

    private bool CacheInitWithSenderArgs(MethodInfo methodInfo, object? obj, Type typeOfSenderArgument)
    {
        var parameters = methodInfo.GetParameters();
        if (parameters.Length != args.Length + 1)
            return false;
        OfferToCachers(typeOfSenderArgument, parameters, obj, methodInfo);
        if (cachedSenderArgFunc != null)
            return true;
        var values = new object?[parameters.Length];
        for (var i = 1; i < values.Length; i++)
            values[i] = args[i - 1].GetAsType(parameters[i].ParameterType);
        var first = parameters[0].ParameterType;
        if (CastUtils.CanInvokeCastType(typeOfSenderArgument, first, true))
            cachedSenderArgFunc = sender => Send(sender);
        else if (CastUtils.CanConvertToType(typeOfSenderArgument, first))
            cachedSenderArgFunc = sender =>
            {
                CastUtils.ConvertToType(ref sender, first);
                return Send(sender);
            };
        return cachedSenderArgFunc != null;

        object? Send(object? sender)
        {
            values[0] = sender;
            return Call(methodInfo, obj, values);
        }
    }

    private void OfferToCachers(Type? firstArgType, ParameterInfo[] parameters, object? obj, MethodInfo methodInfo)
    {
        var known = InitCacherList();
        for (var i = 0; i < known.Count; i++)
            known[i].CacheDelegate(this, firstArgType, parameters, obj, methodInfo);
    }

    private static object? Call(MethodInfo method, object? obj, object?[] values) =>
        method.Invoke(obj, BindingFlags.DoNotWrapExceptions, null, values, CultureInfo.InvariantCulture);
}
