using System.Runtime.CompilerServices;

namespace Jorn.V1_1;

/// <summary>
/// One method call that a scene wires: an object, a method's name and the arguments. The method is looked up at the first invocation.
/// Whoever invokes may add an argument of his own, the sender's, which goes first if the method wants it.
/// </summary>
[Serializable]
public sealed partial class SerializedCall : IStoreNotices, IWrittenAsText
{
    [ThreadStatic]
    private static StringInternPool? stringPool;

    /// <summary>For a static method only the type's name counts.</summary>
    public ObjectByPath target = new();

    public string methodName = "";
    public SerializablePrimitive[] args = [];

    /// <summary>The calls after this one wait for its result.</summary>
    public bool waitable;

    internal Func<object?>? cachedFunc;
    internal Func<object?, object?>? cachedSenderArgFunc;

    public static implicit operator SerializedCall(Delegate d) => CreateFromDelegate(d);

    /// <summary>A call of a method that is known already, with no values for its arguments.</summary>
    public static SerializedCall CreateFromDelegate(Delegate d, Type? typeOfSenderArgument = null)
    {
        var owner = d.Target.OrNull();
        var parameters = d.Method.GetParameters().AsSpan();
        if (typeOfSenderArgument != null && parameters.Length > 0
            && CastUtils.CanConvertToType(typeOfSenderArgument, parameters[0].ParameterType))
            parameters = parameters[1..];
        var call = new SerializedCall { methodName = d.Method.Name, args = new SerializablePrimitive[parameters.Length] };
        for (var i = 0; i < parameters.Length; i++)
        {
            call.args[i] = new SerializablePrimitive();
            call.args[i].SetType(parameters[i].ParameterType);
        }
        var type = owner?.GetType() ?? d.Method.DeclaringType!;
        // The search for a lambda's own class would find nothing, after a long look.
        call.target.componentName = type.IsDefined(typeof(CompilerGeneratedAttribute), false) ? type.FullName! : TypeSearchUtils.GetTypeName(type);
        if (owner is EngineObject engineObject)
            call.target.obj = engineObject;
        else if (typeOfSenderArgument == null)
            call.InitWithTarget(owner);
        else
            call.InitWithTarget(owner, typeOfSenderArgument);
        return call;
    }

    /// <summary>The method's result; null if there is none, if the method cannot be found or if it throws, which is logged.</summary>
    public object? Invoke()
    {
        if (cachedFunc == null && !Init())
            return null;
        try
        {
            return cachedFunc!();
        }
        catch (Exception exception)
        {
            LogException(exception);
            return null;
        }
    }

    /// <summary>A method that wants no such argument is called without it.</summary>
    public object? Invoke<T>(T firstArgument)
    {
        if (cachedFunc != null || cachedSenderArgFunc == null && !Init(typeof(T)))
            return Invoke();
        try
        {
            return cachedSenderArgFunc!(firstArgument);
        }
        catch (Exception exception)
        {
            LogException(exception);
            return null;
        }
    }

    public override string ToString() => $"SerializedCall(\"{methodName}\")";

    void IWrittenAsText.ReadText(ContentNode node, Binder binder) => new WrittenCall(this, node).Read(binder);

    void IStoreNotices.BeforeStore()
    {
    }

    void IStoreNotices.AfterLoad() => methodName = (stringPool ??= new StringInternPool()).Intern(methodName)!;

    private void LogException(Exception exception) =>
        Log.Exception(new InvalidOperationException($"ERROR in event call to {methodName} on {target.obj}", exception), target.obj);
}
