using System.Reflection;

namespace Jorn.V1_1;

/// <summary>
/// Makes typed invokers for calls whose signature it knows, so that they need neither reflection nor an array of arguments. A candidate
/// that does not fit answers false, and the next one is tried.
/// </summary>
public abstract class SerializedCallDelegateCacher
{
    private protected SerializedCallDelegateCacher()
    {
    }

    /// <summary>Gives the call an invoker, or leaves it alone.</summary>
    public abstract void CacheDelegate(SerializedCall call, Type? firstArgType, ParameterInfo[] paramInfos, object? obj, MethodInfo methodInfo);

    protected static bool TryCache(in Candidate c) => TryCacheR<object>(c);

    protected static bool TryCache<T0>(in Candidate c) => TryCacheR<object, T0>(c);

    protected static bool TryCache<T0, T1>(in Candidate c) => TryCacheR<object, T0, T1>(c);

    protected static bool TryCache<T0, T1, T2>(in Candidate c) => TryCacheR<object, T0, T1, T2>(c);

    protected static bool TryCache<T0, T1, T2, T3>(in Candidate c) => TryCacheR<object, T0, T1, T2, T3>(c);

    protected static bool TryCacheR<R>(in Candidate c) => c.SenderType == null && c.Store<R>([], static c =>
    {
        if (c.IsAction)
        {
            var action = c.Bind<Action>();
            return _ =>
            {
                action();
                return default(R);
            };
        }
        var function = c.Bind<Func<R>>();
        return _ => function();
    });

    protected static bool TryCacheR<R, T0>(in Candidate c) => c.Store<R>([typeof(T0)], static c =>
    {
        var first = c.First<T0>();
        if (c.IsAction)
        {
            var action = c.Bind<Action<T0>>();
            return sender =>
            {
                action(first(sender));
                return default(R);
            };
        }
        var function = c.Bind<Func<T0, R>>();
        return sender => function(first(sender));
    });

    protected static bool TryCacheR<R, T0, T1>(in Candidate c) => c.Store<R>([typeof(T0), typeof(T1)], static c =>
    {
        var (first, second) = (c.First<T0>(), c.Stored<T1>(1));
        if (c.IsAction)
        {
            var action = c.Bind<Action<T0, T1>>();
            return sender =>
            {
                action(first(sender), second);
                return default(R);
            };
        }
        var function = c.Bind<Func<T0, T1, R>>();
        return sender => function(first(sender), second);
    });

    protected static bool TryCacheR<R, T0, T1, T2>(in Candidate c) => c.Store<R>([typeof(T0), typeof(T1), typeof(T2)], static c =>
    {
        var (first, second, third) = (c.First<T0>(), c.Stored<T1>(1), c.Stored<T2>(2));
        if (c.IsAction)
        {
            var action = c.Bind<Action<T0, T1, T2>>();
            return sender =>
            {
                action(first(sender), second, third);
                return default(R);
            };
        }
        var function = c.Bind<Func<T0, T1, T2, R>>();
        return sender => function(first(sender), second, third);
    });

    protected static bool TryCacheR<R, T0, T1, T2, T3>(in Candidate c) =>
        c.Store<R>([typeof(T0), typeof(T1), typeof(T2), typeof(T3)], static c =>
        {
            var (first, second, third, fourth) = (c.First<T0>(), c.Stored<T1>(1), c.Stored<T2>(2), c.Stored<T3>(3));
            if (c.IsAction)
            {
                var action = c.Bind<Action<T0, T1, T2, T3>>();
                return sender =>
                {
                    action(first(sender), second, third, fourth);
                    return default(R);
                };
            }
            var function = c.Bind<Func<T0, T1, T2, T3, R>>();
            return sender => function(first(sender), second, third, fourth);
        });

    /// <summary>The stored value as a T, or T's default where it cannot be one.</summary>
    protected static T? ConvertArg<T>(SerializablePrimitive storedValue, Type paramType)
    {
        if (!storedValue.CanCastToType(paramType, false))
            return default;
        var value = storedValue.GetAsType(paramType);
        return CastUtils.ConvertToType(ref value, typeof(T)) ? (T?)value : default;
    }

    /// <summary>A call with the method that it has found, on its way to an invoker.</summary>
    protected readonly record struct Candidate(SerializedCall Call, Type? SenderType, ParameterInfo[] Parameters, object? Target, MethodInfo Method)
    {
        public bool IsAction => Method.ReturnType == typeof(void);

        /// <summary>Keeps the invoker if the types fit the method's.</summary>
        public bool Store<R>(Type[] types, Func<Candidate, Func<object?, object?>> build)
        {
            if (!Fits(types) || !IsAction && !CastUtils.CanInvokeCastType(Method.ReturnType, typeof(R)))
                return false;
            try
            {
                var invoker = build(this);
                if (SenderType == null)
                    Call.cachedFunc = () => invoker(null);
                else
                    Call.cachedSenderArgFunc = invoker;
                return true;
            }
            catch (Exception exception)
            {
                Log.Error(exception);
                return false;
            }
        }

        public T Bind<T>() where T : Delegate => Method.CreateDelegate<T>(Target);

        /// <summary>Gives the first argument: the sender, or the stored value, which is converted only here.</summary>
        public Func<object?, T> First<T>()
        {
            if (SenderType == null)
            {
                var stored = Stored<T>(0);
                return _ => stored;
            }
            if (CastUtils.CanInvokeCastType(typeof(T), SenderType, true))
                return static sender => (T)sender!;
            return static sender =>
            {
                CastUtils.ConvertToType(ref sender, typeof(T));
                return (T)sender!;
            };
        }

        public T Stored<T>(int position) =>
            ConvertArg<T>(Call.args[SenderType == null ? position : position - 1], Parameters[position].ParameterType)!;

        private bool Fits(Type[] types)
        {
            if (Parameters.Length != types.Length)
                return false;
            for (var i = 0; i < types.Length; i++)
                if (!CastUtils.CanInvokeCastType(types[i], Parameters[i].ParameterType, i == 0 && SenderType != null))
                    return false;
            return types.Length == 0 || SenderType == null
                || CastUtils.CanInvokeCastType(types[0], SenderType, true) || CastUtils.CanConvertToType(SenderType, types[0]);
        }
    }
}
