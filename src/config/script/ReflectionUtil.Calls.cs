/*
 * Chooses a method or constructor for a script's arguments and calls it by reflection. TryInvoke
 * tests the members in their order, first strictly and then with conversions and defaults. For the
 * chosen one, ExtendArgs fills in what is missing and ConvertArgs makes a converted copy, in which
 * reflection leaves the values changed by reference. ApplyByRefArgChanges then carries these back
 * to the places in the script. The tests and the preparation share the same helpers, so a change
 * to one must keep the other in step.
 */
using System.Reflection;

namespace Jorn.V1_1;

public static partial class ReflectionUtil
{
    /// <summary>The instance constructors. A plain value without one for no arguments comes from the keyword <c>default</c>.</summary>
    internal static MemberInfo[] GetTypeConstructors(Type type, ref object?[] args)
    {
        // An empty list leaves TryInvoke nothing to call, so it returns false.
        if (!ScriptReach.Allows(type))
            return [];
        var constructors = type.GetConstructors(Instances);
        // Reflection doesn't list the constructor without arguments that each struct has
        // implicitly, so new int() would find nothing to call.
        if (args.Length > 0 || !type.IsValueType || constructors.Any(static one => one.GetParameters().Length == 0))
            return constructors;
        // The type becomes the argument of the keyword method, so the caller has to go on with the
        // changed array, not with its empty one.
        args = [type];
        return typeof(BuiltinOperators.Keywords).GetMember("default", Statics);
    }

    /// <summary>
    /// The lengths are compared first because Zip stops at the shorter list and would ignore what
    /// is left over.
    /// </summary>
    internal static bool DoesMethodMatchArgsDirect(ParameterInfo[] parameters, object?[] args, bool allowImplicitConversions) =>
        parameters.Length == args.Length && parameters.Zip(args).All(pair => Fits(pair.First, pair.Second, allowImplicitConversions));

    /// <summary>As above, with optional parameters left out at the end.</summary>
    internal static bool DoesMethodMatchArgsWithDefaults(ParameterInfo[] parameters, object?[] args, bool allowImplicitConversions) =>
        parameters.Skip(args.Length).All(static parameter => parameter.IsOptional)
        && parameters.Zip(args).All(pair => Fits(pair.First, pair.Second, allowImplicitConversions));

    /// <summary>Whether a call takes the arguments, converted and completed.</summary>
    internal static bool DoesMethodMatchArgsExtended(ParameterInfo[] parameters, object?[] args) =>
        DoesMethodMatchArgsWithDefaults(parameters, args, true) && DoesMethodMatchArgsDirect(parameters, ExtendArgs(args, parameters), true);

    /// <summary>Completes the arguments, and brings those that are passed by reference into the very type.</summary>
    internal static object?[] ExtendArgs(object?[] args, ParameterInfo[] parameters)
    {
        // May return the caller's own array, so whoever changes the result must copy it first.
        // Surplus arguments stay too, and the length test in DoesMethodMatchArgsDirect then
        // rejects them.
        if (args.Length >= parameters.Length && !AnyRefArgsNeedConversion(args, parameters))
            return args;
        // For parameters (int a, int b = 5) and the argument 1 this yields 1 and 5. The test for
        // missing arguments has to come first, since args has no element at those places.
        var extended = new object?[parameters.Length];
        for (var i = 0; i < extended.Length; i++)
            extended[i] = i >= args.Length ? DefaultOf(parameters[i])
                : NeedsConversion(parameters[i], args[i]) ? Converted(parameters[i], args[i])
                : args[i];
        return extended;
    }

    internal static bool AnyRefArgsNeedConversion(object?[] args, ParameterInfo[] parameters) =>
        parameters.Zip(args).Any(static pair => NeedsConversion(pair.First, pair.Second));

    /// <summary>Whether a method can stand behind a delegate.</summary>
    internal static bool DoesMethodMatchSignature(MethodInfo method, MethodInfo signature)
    {
        var (own, asked) = (method.GetParameters(), signature.GetParameters());
        // The result passes from the method to the delegate, but the arguments pass from the
        // delegate to the method, so the two checks run in opposite directions. A method that
        // takes an object can thus stand behind a delegate that passes a string.
        return CastUtils.CanInvokeCastType(method.ReturnType, signature.ReturnType, true)
            && own.Length == asked.Length
            && asked.Zip(own).All(static pair => CastUtils.CanInvokeCastType(pair.First.ParameterType, pair.Second.ParameterType));
    }

    /// <summary>
    /// Calls the first member that takes the arguments as they are, or else the first that takes them converted and completed. What it changes
    /// by reference goes back to the places that the arguments came from.
    /// </summary>
    internal static bool TryInvoke(IReadOnlyList<MemberInfo> members, object? target, object?[] args, IReadOnlyList<TargetAndMemberInfo> places,
        out object? result)
    {
        result = NoValue.Inst;
        // Methods with open type parameters can't be invoked, and fields or nested types of the
        // same name drop out as well.
        var callable = members.OfType<MethodBase>().Where(static method => !method.ContainsGenericParameters).ToArray();
        // The whole list is tried strictly before any conversion is considered, so an exact match
        // late in the list beats a convertible one at its start.
        var chosen = Array.Find(callable, method => DoesMethodMatchArgsDirect(method.GetParameters(), args, false))
            ?? Array.Find(callable, method => DoesMethodMatchArgsExtended(method.GetParameters(), args));
        if (chosen == null || target == null && !chosen.IsStatic && !chosen.IsConstructor)
            return false;
        var parameters = chosen.GetParameters();
        // Completing comes before converting, because ConvertArgs looks up a parameter for each
        // argument by its position.
        args = ExtendArgs(args, parameters);
        result = Invoke(chosen, target, ConvertArgs(args, parameters), parameters, places);
        return true;
    }

    private static object? Invoke(MethodBase method, object? target, object?[] args, ParameterInfo[] parameters,
        IReadOnlyList<TargetAndMemberInfo> places)
    {
        // Exceptions pass unwrapped, so the script meets the error itself and not a
        // TargetInvocationException.
        if (method is ConstructorInfo constructor)
            return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, args, null);
        var result = method.Invoke(method.IsStatic ? null : target, BindingFlags.DoNotWrapExceptions, null, args, null);
        ApplyByRefArgChanges(parameters, args, places);
        // Reflection returns null for a void method; NoValue keeps that apart from a null that was
        // really returned.
        return ((MethodInfo)method).ReturnType == typeof(void) ? NoValue.Inst : result;
    }

    private static void ApplyByRefArgChanges(ParameterInfo[] parameters, object?[] values, IReadOnlyList<TargetAndMemberInfo> places)
    {
        // Parameters filled from defaults may have no place, hence the second limit.
        for (var i = 0; i < parameters.Length && i < places.Count; i++)
            if (parameters[i].ParameterType.IsByRef)
                places[i].SetValue(values[i]);
    }

    private static object?[] ConvertArgs(object?[] args, ParameterInfo[] parameters)
    {
        // The array may still be the caller's, and both the conversions and the call write into
        // it.
        var converted = (object?[])args.Clone();
        for (var i = 0; i < converted.Length; i++)
            if (converted[i] != null && !ValueTypeOf(parameters[i]).IsInstanceOfType(converted[i]))
                CastUtils.ConvertToType(ref converted[i], ValueTypeOf(parameters[i]));
        return converted;
    }

    /// <summary>
    /// Null fits reference types and nullable ones. It also fits a ref int, as a by-ref type isn't
    /// itself a value type; ExtendArgs then puts a converted or default value there.
    /// </summary>
    private static bool Fits(ParameterInfo parameter, object? arg, bool allowImplicitConversions) => arg == null
        ? !parameter.ParameterType.IsValueType || Nullable.GetUnderlyingType(parameter.ParameterType) != null
        : CastUtils.CanInvokeCastType(arg.GetType(), parameter.ParameterType, true, !allowImplicitConversions);

    private static Type ValueTypeOf(ParameterInfo parameter) =>
        parameter.ParameterType.IsByRef ? parameter.ParameterType.GetElementType()! : parameter.ParameterType;

    /// <summary>
    /// A ref parameter of a value type needs exactly that type, so a long for a ref int is
    /// replaced. Ordinary parameters wait for ConvertArgs.
    /// </summary>
    private static bool NeedsConversion(ParameterInfo parameter, object? arg) =>
        parameter.ParameterType.IsByRef && ValueTypeOf(parameter) is { IsValueType: true } type && arg?.GetType() != type;

    /// <summary>
    /// What can't be converted becomes the default, such as 0 for a ref int.
    /// </summary>
    private static object? Converted(ParameterInfo parameter, object? arg) =>
        CastUtils.ConvertToType(ref arg, ValueTypeOf(parameter)) ? arg : BuiltinOperators.Keywords.@default(ValueTypeOf(parameter));

    /// <summary>
    /// Reflection reports null for a struct parameter declared with = default, so null is turned
    /// into a real value of the type; for classes it stays null.
    /// </summary>
    private static object? DefaultOf(ParameterInfo parameter) =>
        (parameter.HasDefaultValue ? parameter.DefaultValue : null) ?? BuiltinOperators.Keywords.@default(ValueTypeOf(parameter));
}
