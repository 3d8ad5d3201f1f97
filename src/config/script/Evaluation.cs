using System.Globalization;
using System.Reflection;

namespace Jorn.V1_1;

/// <summary>
/// Reads a piece of a script once from left to right and keeps one current value. Whatever is nested, an argument, the right side of an
/// operator, a block, is evaluated the same way on its own piece of the text.
/// </summary>
internal sealed partial class Evaluation
{
    private readonly ScriptRun run;
    private readonly string command;
    private readonly object? target;
    private readonly Type? expectedType;

    /// <summary>A part of a script leaves its pauses to the whole.</summary>
    private readonly bool isPart;

    private int position;
    private int end;
    private bool isOver;

    // The current value. In a static context it is a type whose members are meant, not the description of the type.
    private object? value;
    private Type? type;
    private bool isStatic;
    private bool hasValue;
    private TargetAndMemberInfo place;

    private bool atStart;
    private bool isNew;

    /// <summary>Methods waiting for their arguments.</summary>
    private IReadOnlyList<MemberInfo>? members;
    private Argument[]? heldArguments;

    /// <summary>The beginning of a dotted name that is no type yet.</summary>
    private string? namespacePrefix;

    private string? pendingOperator;
    private bool isUnary;

    public Evaluation(ScriptRun run, string command, object? target, Type? expectedType, int startIndex, int endIndex, bool isPart)
    {
        (this.run, this.command, this.target, this.expectedType, this.isPart) = (run, command, target, expectedType, isPart);
        (position, end) = (startIndex, endIndex);
        StartStatement();
    }

    private bool ExpectsDelegate => expectedType?.IsAssignableTo(typeof(Delegate)) == true;

    public object? Run()
    {
        while (!isOver && position < end)
            Step();
        run.LastPlace = place;
        run.Broke |= namespacePrefix != null;
        var result = members != null ? ResolveMethodGroup() : hasValue && !isNew ? value : NoValue.Inst;
        if (!isPart && result is ScriptPause pause)
            result = UpdateMgr.Inst.StartSequence(run.EvalAfter(pause, command, target));
        return Expected(result.OrNull());
    }

    private object? Expected(object? result)
    {
        if (expectedType == null)
            return result;
        if (result == null && expectedType != typeof(bool))
            return expectedType.IsValueType ? NoValue.Inst : null;
        CastUtils.ConvertToType(ref result, expectedType);
        return result;
    }

    private void StartStatement()
    {
        (value, type, isStatic, hasValue, place) = (target, target?.GetType(), target == null, false, default);
        (atStart, isNew, pendingOperator, namespacePrefix) = (true, false, null, null);
        members = target switch
        {
            MemberInfo and not Type => [(MemberInfo)target],
            IReadOnlyList<MemberInfo> list and not Type[] => list,
            _ => null,
        };
    }

    /// <summary>At the end of the text, the last statement's value stands.</summary>
    private void FinishStatement()
    {
        for (position = NextToken(position); position < end && command[position] == ';';)
            position = NextToken(position + 1);
        if (position < end)
            StartStatement();
    }

    private void Step()
    {
        if (command[position] == '.' && !atStart && pendingOperator == null)
        {
            members = null;
            ReadName(NextToken(position + 1), true);
            return;
        }
        position = NextToken(position);
        if (position >= end)
            return;
        if (namespacePrefix != null && command[position] != ';')
            isOver = true;
        else if (pendingOperator != null)
            ApplyOperator();
        else if (command[position] is '(' or '{')
            ReadGroup();
        else if (command[position] == '[')
            ReadIndex();
        else if (command[position] == ';')
            FinishStatement();
        else if (command[position] != '<' || !TryReadTypeArguments())
            ReadWordOrSymbol();
    }

    private void ReadWordOrSymbol()
    {
        if (ParseUtils.IsIdentifierStartChar(command[position]))
            ReadName(position, false);
        else if (!TryReadOperator() && !TryReadLiteral())
            (isOver, members) = (true, null);
    }

    private void SetValue(object? result, Type? declaredType = null, TargetAndMemberInfo from = default)
    {
        (value, type, place) = (result, result is NoValue ? null : result?.GetType() ?? declaredType, from);
        (isStatic, hasValue, atStart, isNew, members, namespacePrefix) = (false, true, false, false, null, null);
    }

    private void SetType(Type named)
    {
        (value, type, place) = (named, named, default);
        (isStatic, hasValue, atStart, members, namespacePrefix) = (true, true, false, null, null);
    }

    /// <summary>Something cannot be resolved: the evaluation ends without a value.</summary>
    private void Fail()
    {
        SetValue(NoValue.Inst);
        isOver = true;
    }

    private int NextToken(int from) => ParseUtils.GetNextTokenStartIndex(command, from, end);

    private int ClosingBracket(int opening, char opener, char closer) => ParseUtils.GetBracketEndIndex(command, opening, end, opener, closer);

    private string WordAt(int from) => command[from..ParseUtils.GetIdentifierEndIndex(command, from, end)];

    private bool TryReadLiteral()
    {
        var start = position;
        if (ParseUtils.SkipLiteral(command, ref position, end))
            return TryReadText(command[start], command[(start + (command[start] == '@' ? 2 : 1))..position++]);
        position = ParseUtils.GetNumberEndIndex(command, start, end);
        if (position == start)
            return false;
        if (ParseNumber(command[start..position]) is { } number)
            SetValue(number);
        return true;
    }

    private bool TryReadText(char opening, string text)
    {
        text = opening == '@' ? text.Replace("\"\"", "\"") : ParseUtils.UnescapeString(text);
        if (opening == '\'' && text.Length != 1)
            return false;
        SetValue(opening == '\'' ? text[0] : text);
        return true;
    }

    /// <summary>Fractions are single floats, also with an f; an F makes a double one.</summary>
    private static object? ParseNumber(string text)
    {
        var culture = CultureInfo.InvariantCulture;
        if (text.IndexOf('f') is >= 0 and var small)
            return float.TryParse(text.AsSpan(0, small), culture, out var marked) ? marked : null;
        if (text.IndexOf('F') is >= 0 and var large)
            return double.TryParse(text.AsSpan(0, large), culture, out var marked) ? marked : null;
        if (text.AsSpan().ContainsAny('.', 'e', 'E'))
            return float.TryParse(text, culture, out var fraction) ? fraction : null;
        return int.TryParse(text, culture, out var number) ? number
            : long.TryParse(text, culture, out var longer) ? longer
            : ulong.TryParse(text, culture, out var longest) ? longest
            : null;
    }

    /// <summary>A value with the place that it came from.</summary>
    private readonly record struct Argument(object? Value, TargetAndMemberInfo Place);
}
