/*
 * Resolves a word in a script to a keyword, a member, a global variable or a type, in that order,
 * so a member of the target hides a variable of the same name. ReadName drives this, both for a
 * free word and for one after a dot. A name that is still unknown is kept in namespacePrefix and
 * joined with the next one. Fields, properties and variables end in SetPlace, which reads them
 * unless they are about to be assigned, while methods wait in members for their brackets.
 */
using System.Reflection;

namespace Jorn.V1_1;

internal sealed partial class Evaluation
{
    private static readonly PropertyInfo VariableByName = typeof(Dictionary<string, object?>).GetProperty("Item")!;

    private void ReadName(int start, bool isMember)
    {
        var name = WordAt(start);
        position = start + name.Length;
        if (name.Length == 0)
        {
            isOver = true;
            return;
        }
        if (!isMember && TryKeyword(name, start) || type != null && TryMember(name))
            return;
        // A value without such a member, or a dot with nothing before it, is an error. After a
        // type or a namespace, the name may still be a type.
        var hasOwner = type != null && !isStatic && !atStart;
        var followsNothing = isMember && type == null && namespacePrefix == null;
        if (hasOwner || followsNothing)
            Fail();
        else if (isMember || !TryVariable(name))
            ReadTypeName(name);
    }

    private bool TryKeyword(string word, int start)
    {
        // Only after a value are these operators; elsewhere they are looked up like other names.
        if (hasValue && word is "is" or "as")
        {
            SetOperator(word, false);
            return true;
        }
        if (!atStart && !isStatic && type != null)
            return false;
        switch (word)
        {
            case "true" or "false":
                SetValue(word == "true");
                return true;
            case "null":
                SetValue(null, typeof(object));
                return true;
            case "this":
                SetValue(value, type);
                return true;
            case "globals":
                SetValue(ReflectionUtil.Globals);
                return true;
            // The context turns static and empty, so the next word is looked up as a type. isNew
            // survives SetType and makes the following brackets construct something.
            case "new":
                (value, type, isStatic, hasValue, atStart, isNew) = (null, null, true, false, false, true);
                return true;
            case "default" or "throw" or "typeof" or "sizeof":
                members = KeywordMethods(word);
                (value, type, isStatic, hasValue, atStart) = (null, null, true, false, false);
                // With a bracket, the methods are called like others, as in `typeof(Foo)`. Without
                // one, the word becomes a unary operator, as in `throw x`, and SetOperator clears
                // the members again.
                if (NextToken(position) is var next && (next >= end || command[next] != '('))
                    SetOperator(word, true);
                return true;
            default:
                return TryControlStatement(word, start);
        }
    }

    private static MemberInfo[] KeywordMethods(string word) =>
        typeof(ReflectionUtil.BuiltinOperators.Keywords).GetMember(word, ReflectionUtil.Statics);

    private bool TryVariable(string name)
    {
        if (!ReflectionUtil.Globals.TryGetValue(name, out var variable))
            return false;
        // The dictionary and the key form the place, so an assignment goes to the global itself
        // and not to the value read here.
        SetPlace(new TargetAndMemberInfo(ReflectionUtil.Globals, VariableByName, [name]), typeof(object), () => variable);
        return true;
    }

    /// <summary>Either a type, or the first part of a longer name.</summary>
    private void ReadTypeName(string name)
    {
        // `A.B.C` is tried as A, then as A.B, then as A.B.C, until a type is found. If the text
        // ends before that, Run reports the evaluation as broken.
        var fullName = namespacePrefix == null ? name : $"{namespacePrefix}.{name}";
        var isGeneric = position < end && command[position] == '<';
        var count = isGeneric ? ParseUtils.CountArgs(command, position, ClosingBracket(position, '<', '>'), ',', true) : 0;
        // Generic types are looked up with their number of arguments: `Pair<int, List<int>>`
        // becomes Pair`2, as the inner brackets don't count. The arguments themselves are read
        // later by TryReadTypeArguments.
        if (ScriptReach.FindType(isGeneric ? $"{fullName}`{count}" : fullName) is { } found)
        {
            SetType(found);
            return;
        }
        (value, type, isStatic, hasValue, atStart, members) = (null, null, true, false, false, null);
        namespacePrefix = fullName;
    }

    private bool TryMember(string name)
    {
        var found = FindMembers(name);
        // A value that describes a type also leads to the static members of that type.
        if (found.Length == 0 && (value as Type ?? (value as object[])?.OfType<Type>().FirstOrDefault()) is { } described)
        {
            // It works the other way too: `Foo.FullName` finds nothing in Foo and goes on with the
            // members of Type. If that fails as well, the old context must return, because
            // ReadName decides by it what to try next.
            var before = (type, isStatic);
            (type, isStatic) = isStatic ? (typeof(Type), false) : (described, true);
            found = FindMembers(name);
            if (found.Length == 0)
                (type, isStatic) = before;
            else if (isStatic)
                value = described;
        }
        if (found.Length == 0)
            return false;
        if (!TryRead(found))
            TakeGroup(found, name);
        return true;
    }

    /// <summary>
    /// Goes up from the type and stops at the first level with a match, so nearer members hide
    /// those of base types. At the start of a statement, static and instance members both count.
    /// </summary>
    private MemberInfo[] FindMembers(string name)
    {
        var flags = isStatic ? ReflectionUtil.Statics : atStart ? ReflectionUtil.Statics | BindingFlags.Instance : ReflectionUtil.Instances;
        for (var owner = type; owner != null; owner = owner.BaseType)
        {
            var found = ReflectionUtil.GetTypeMember(owner, name, flags);
            // An instance member can be named through its type, but TryRead then gives NoValue for
            // its value. This comes before TryMember's detour through Type, so Foo's own Name
            // hides Type.Name.
            if (found.Length == 0 && isStatic)
                found = ReflectionUtil.GetTypeMember(owner, name, ReflectionUtil.Instances);
            if (found.Length > 0)
                return found;
        }
        return [];
    }

    private bool TryRead(MemberInfo[] found)
    {
        var member = Array.Find(found, static one => one is FieldInfo || one is PropertyInfo property && property.GetIndexParameters().Length == 0);
        var instance = isStatic ? null : value;
        var from = new TargetAndMemberInfo(value ?? type, member);
        switch (member)
        {
            case FieldInfo field:
                SetPlace(from, field.FieldType, () => field.IsStatic || instance != null ? field.GetValue(instance) : NoValue.Inst);
                return true;
            // Where a delegate is wanted and nothing follows, the property stays in members
            // unread, for Run to resolve.
            case PropertyInfo when ExpectsDelegate && NextToken(position) >= end:
                return false;
            case PropertyInfo property:
                var getter = property.GetMethod;
                SetPlace(from, property.PropertyType, () => getter != null && (getter.IsStatic || instance != null)
                    ? getter.Invoke(getter.IsStatic ? null : instance, BindingFlags.DoNotWrapExceptions, null, null, null)
                    : NoValue.Inst);
                return true;
            default:
                return false;
        }
    }

    /// <summary>What is about to be assigned is not read before.</summary>
    private void SetPlace(TargetAndMemberInfo from, Type declaredType, Func<object?> read)
    {
        var next = NextToken(position);
        // `x = 1` skips the read, while `x == 1` and `x += 1` need the old value. The declared
        // type still stands in for the missing value.
        var isAssigned = next < end && command[next] == '=' && (next + 1 >= end || command[next + 1] != '=');
        SetValue(isAssigned ? null : read(), declaredType, from);
    }

    private void TakeGroup(MemberInfo[] found, string name)
    {
        var nested = found.Length == 1 ? found[0] as Type : ReflectionUtil.ChooseClosestTypeMatch(found, name);
        // value and type stay, as the call needs them for its instance.
        if (nested == null)
            (members, hasValue, atStart) = (found, false, false);
        else
            SetType(type!.IsGenericType ? GenericTypeUtils.MakeGenericType(nested, type.GetGenericArguments()) ?? nested : nested);
    }
}
