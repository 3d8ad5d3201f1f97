/*
 * Applies operators and calls, and reads the groups that feed them: brackets, blocks and type
 * arguments. An operator is handled in two steps: SetOperator stores its name and leaves value and
 * place as the left side, then ApplyOperator, on the next step, evaluates the right side and hands
 * both to Calculate. Nested text goes through Evaluate, which starts another evaluation on the
 * same target. Values travel with their places as Arguments, and Split parts them again for the
 * invocation.
 */
using System.Reflection;

namespace Jorn.V1_1;

internal sealed partial class Evaluation
{
    private const string Cast = "op_Explicit";

    private bool TryReadOperator()
    {
        // Tells a sign from an operation: in `a - b` the minus follows a value, in `-b` it
        // doesn't.
        var unary = atStart || !hasValue;
        var length = ReflectionUtil.OperatorSymbolToMethodName(command, position, end, !unary, out var name);
        position += length;
        if (name is "op_PostIncrement" or "op_PostDecrement")
        {
            // Takes only what stands before it; what follows is a statement of its own.
            Calculate(name, type, new Argument(value, place));
            if (!isOver)
                FinishStatement();
        }
        else if (length > 0)
        {
            SetOperator(name, unary);
        }
        return length > 0;
    }

    private void SetOperator(string name, bool unary) =>
        (pendingOperator, isUnary, hasValue, atStart, members) = (name, unary, false, false, null);

    private void ApplyOperator()
    {
        var name = pendingOperator!;
        pendingOperator = null;
        // After `is` or `as`, a bracket is the whole operand. An unclosed one gives end, hence the
        // limit.
        var operandEnd = name is "is" or "as" && command[position] == '('
            ? Math.Min(ClosingBracket(position, '(', ')') + 1, end)
            : ReflectionUtil.GetOperandEndIndex(command, position, end, name);
        var left = new Argument(value, place);
        // The right side is skipped unread: in `false && f()`, f is not called and the value stays
        // false.
        if (value is bool decided && name == (decided ? "op_LogicalOr" : "op_LogicalAnd"))
        {
            position = operandEnd;
            SetValue(decided);
            return;
        }
        var right = Evaluate(position, operandEnd);
        position = operandEnd;
        if (right.Value is NoValue)
            Fail();
        else if (name == Cast)
            SetValue(ReflectionUtil.BuiltinOperators.Base.op_Explicit((Type)left.Value!, right.Value));
        else if (isUnary)
            Calculate(name, right.Value?.GetType(), right);
        else
            Calculate(name, type, left, right);
    }

    /// <summary>By the rules of the left side's type, or else by those of the right side's.</summary>
    private void Calculate(string name, Type? first, params Argument[] arguments)
    {
        // The operand types are asked in turn: for `1 + "a"` first int, then string. A left side
        // without a type leaves it to the last operand.
        var (values, places) = Split(arguments);
        var last = values[^1]?.GetType() ?? typeof(object);
        if (!ReflectionUtil.TryInvoke(MethodsOf(first ?? last), null, values, places, out var result)
            && !ReflectionUtil.TryInvoke(MethodsOf(last), null, values, places, out result))
        {
            Fail();
            return;
        }
        // Assignments and `++x` give back the variable's place, so their result can be written to
        // again. `x++` gives a plain value.
        var writes = name.Contains("Assign", StringComparison.Ordinal) || name.StartsWith("op_Pre", StringComparison.Ordinal);
        SetValue(result, null, writes ? places[0] : default);

        // Names without the prefix, such as `is` or `typeof`, are keyword methods and don't depend
        // on the type.
        MemberInfo[] MethodsOf(Type type) =>
            name.StartsWith("op_", StringComparison.Ordinal)
                ? ReflectionUtil.GetTypeMember(type, name, ReflectionUtil.Statics)
                : KeywordMethods(name);
    }

    /// <summary>Arguments, a condition in brackets, a cast, or a block.</summary>
    private void ReadGroup()
    {
        var start = position + 1;
        if (command[position] == '{')
        {
            var block = ClosingBracket(position, '{', '}');
            var result = Evaluate(start, block);
            position = block + 1;
            SetValue(result.Value, null, result.Place);
            LeaveOrGoOn(position);
            return;
        }
        var closing = ClosingBracket(position, '(', ')');
        var arguments = EvalArgs(start, closing);
        position = closing + 1;
        // Waiting methods or a `new` take the brackets as arguments. Otherwise they must hold
        // exactly one value, which keeps its place.
        if (isNew || members != null)
            Call(arguments);
        else if (arguments.Length != 1)
            Fail();
        else if (arguments[0].Value is Type wanted && NextToken(position) is var next && next < end && BeginsOperand(command[next]))
            (value, pendingOperator, isUnary, hasValue, atStart) = (wanted, Cast, true, false, false);
        else
            SetValue(arguments[0].Value, null, arguments[0].Place);
    }

    private static bool BeginsOperand(char c) => char.IsAsciiLetterOrDigit(c) || "_\"'@(!~-+".Contains(c);

    private void Call(Argument[] arguments)
    {
        var (values, places) = Split(arguments);
        // Checking the last one is enough: EvalArgs retries an element without a value up to the
        // end of the list, so no other follows it.
        if (values.Length > 0 && values[^1] is NoValue)
        {
            Fail();
            return;
        }
        if (isNew)
            members = type == null ? [] : ReflectionUtil.GetTypeConstructors(type, ref values);
        else if (ExpectsDelegate && arguments.Length > 0 && NextToken(position) >= end)
        {
            heldArguments = arguments;
            return;
        }
        if (ReflectionUtil.TryInvoke(members!, isStatic ? null : value, values, places, out var result))
            SetValue(result);
        else
            Fail();
    }

    /// <summary>Types between angled brackets, for a method or a type. What holds no types is a comparison after all.</summary>
    private bool TryReadTypeArguments()
    {
        // `<=` and `<<` are operators.
        if (position + 1 < end && command[position + 1] is '=' or '<')
            return false;
        var closing = ClosingBracket(position, '<', '>');
        var contentEnd = closing < end ? closing : ReflectionUtil.GetOperandEndIndex(command, position + 1, end, "op_LessThan");
        var types = EvalArgs(position + 1, contentEnd, typeof(Type), true).Select(static argument => argument.Value as Type).OfType<Type>().ToArray();
        // Values that are no types were dropped, so a differing count means a comparison. position
        // has not moved yet, and the caller reads the `<` again as an operator.
        if (closing >= end || types.Length != ParseUtils.CountArgs(command, position, closing, ',', true))
            return false;
        position = closing + 1;
        // Methods with another number of type parameters drop out here, non-generic ones included.
        if (members != null)
            members = [.. members.Select(member => Construct(member, types)).OfType<MemberInfo>()];
        else if (isStatic && type?.GetGenericArguments().Length == types.Length && GenericTypeUtils.MakeGenericType(type, types) is { } found)
            SetType(found);
        return true;
    }

    private static MemberInfo? Construct(MemberInfo member, Type[] types) => member switch
    {
        MethodInfo { IsGenericMethodDefinition: true } method when method.GetGenericArguments().Length == types.Length =>
            method.MakeGenericMethod(types),
        Type nested when nested.GetGenericArguments().Length == types.Length => GenericTypeUtils.MakeGenericType(nested, types),
        _ => null,
    };

    private Argument Evaluate(int start, int before, Type? wanted = null)
    {
        var result = run.Eval(command, target, wanted, start, Math.Min(before, end));
        // LastPlace must be taken at once, as the next nested evaluation overwrites it.
        return new Argument(result, run.LastPlace);
    }

    /// <summary>
    /// The values of a list. An element that gives none may have been cut at a comma that belongs to it, so it is tried again up to the next.
    /// </summary>
    private Argument[] EvalArgs(int start, int before, Type? wanted = null, bool angled = false)
    {
        var found = new List<Argument>();
        // Empty brackets give an empty array, and a trailing comma adds no element.
        while (NextToken(start) < before)
        {
            var comma = start - 1;
            Argument argument;
            do
            {
                // `Dictionary<int, string>` is first cut to `Dictionary<int`, which gives no
                // value, and then read whole. With angled set, the inner comma is not seen at all.
                comma = ParseUtils.GetCommaIndex(command, comma + 1, before, ',', angled);
                argument = Evaluate(start, comma < 0 ? before : comma, wanted);
            }
            while (argument.Value is NoValue && comma >= 0);
            found.Add(argument);
            if (comma < 0)
                break;
            start = comma + 1;
        }
        return [.. found];
    }

    private static (object?[] Values, TargetAndMemberInfo[] Places) Split(Argument[] arguments) =>
        (Array.ConvertAll(arguments, static argument => argument.Value), Array.ConvertAll(arguments, static argument => argument.Place));
}
