/*
 * Decides what a name that stands for methods or properties yields when no call follows it.
 * ResolveMethodGroup first tries a delegate if one is expected: FindDelegate binds a member that
 * matches directly, and MakeNaturalDelegate builds one from the method's own signature, with Bind
 * fixing any held arguments. If neither works, the expected type decides between the member
 * itself, the result of a call without arguments, and the plain list of members.
 */
using System.Reflection;

namespace Jorn.V1_1;

internal sealed partial class Evaluation
{
    /// <summary>What methods without arguments are at the end of a script: a delegate, a result, or just themselves.</summary>
    private object? ResolveMethodGroup()
    {
        // Static access has no instance to bind or call on.
        var instance = isStatic ? null : value;
        if (ExpectsDelegate && (FindDelegate(instance) ?? MakeNaturalDelegate(instance)) is { } found)
            return found;
        if (members!.Count == 0)
            return NoValue.Inst;
        if (expectedType == null)
            return members;
        if (expectedType.IsAssignableTo(typeof(MemberInfo)))
            return members[0];
        // A constructor counts as returning its declaring type. Parameters are allowed only if
        // their defaults can fill them.
        var callable = members.OfType<MethodBase>().FirstOrDefault(method =>
            !method.ContainsGenericParameters
            && CastUtils.CanConvertToType((method as MethodInfo)?.ReturnType ?? method.DeclaringType, expectedType)
            && ReflectionUtil.DoesMethodMatchArgsWithDefaults(method.GetParameters(), [], true));
        return callable != null && ReflectionUtil.TryInvoke([callable], instance, [], [], out var result) ? result : members;
    }

    /// <summary>Straight from the first method or accessor of the wanted signature.</summary>
    private Delegate? FindDelegate(object? instance)
    {
        // Held arguments change the signature, so those cases are left to MakeNaturalDelegate. The
        // base type Delegate has no Invoke and goes there too.
        if (heldArguments != null || expectedType!.GetMethod(nameof(Action.Invoke)) is not { } signature)
            return null;
        // The wanted return type chooses the accessor: for a property of type int, Action<int>
        // leads to the setter and Func<int> to the getter.
        var method = members!.Select(member => MethodOf(member, signature.ReturnType == typeof(void)))
            .FirstOrDefault(method => method != null && ReflectionUtil.DoesMethodMatchSignature(method, signature));
        return method == null ? null : DelegateUtils.CreateDelegate(expectedType, method.IsStatic ? null : instance, method);
    }

    /// <summary>With the method's own signature, from which the given arguments are taken away.</summary>
    private Delegate? MakeNaturalDelegate(object? instance)
    {
        var signature = expectedType!.GetMethod(nameof(Action.Invoke));
        var method = members!.Select(member => MethodOf(member, signature?.ReturnType == typeof(void)))
            .FirstOrDefault(static method => method is { ContainsGenericParameters: false });
        // Gives up on an instance method without an instance, and on a signature with too many
        // parameters for MakeDelegateType.
        if (method == null || !method.IsStatic && instance == null || DelegateUtils.MakeDelegateType(method) is not { } natural)
            return null;
        var made = DelegateUtils.CreateDelegate(natural, method.IsStatic ? null : instance, method);
        if (heldArguments != null)
            made = Bind(made!, method, Split(heldArguments).Values);
        // Compared only now, because binding has shortened the signature. Without an Invoke to
        // compare with, any delegate fits.
        var fits = signature == null || ReflectionUtil.DoesMethodMatchSignature(made!.GetType().GetMethod(nameof(Action.Invoke))!, signature);
        return fits ? made : null;
    }

    private static Delegate Bind(Delegate made, MethodInfo method, object?[] arguments)
    {
        var parameters = Array.ConvertAll(method.GetParameters(), static parameter => parameter.ParameterType);
        var returns = method.ReturnType != typeof(void);
        // Three parameters, one argument and a result give "PartialApply3to2R". The helper is
        // found by this name alone, so a combination without one throws.
        var name = $"PartialApply{parameters.Length}to{parameters.Length - arguments.Length}{(returns ? "R" : "")}";
        var binding = typeof(ReflectionUtil).GetMethod(name)
            ?? throw new NotSupportedException($"{method.Name} cannot keep {arguments.Length} arguments");
        // The result type comes first, then the parameters: int F(string, bool) gives <int,
        // string, bool>.
        binding = binding.MakeGenericMethod(returns ? [method.ReturnType, .. parameters] : parameters);
        return ReflectionUtil.TryInvoke([binding], null, [made, .. arguments], [], out var bound)
            ? (Delegate)bound!
            : throw new ArgumentException($"The arguments don't fit {method.Name}");
    }

    /// <summary>
    /// A method is taken as it is, whatever the flag says. Fields, constructors and properties
    /// without the wanted accessor give null, which the callers skip.
    /// </summary>
    private static MethodInfo? MethodOf(MemberInfo member, bool setter) =>
        member as MethodInfo ?? (setter ? (member as PropertyInfo)?.SetMethod : (member as PropertyInfo)?.GetMethod);
}
