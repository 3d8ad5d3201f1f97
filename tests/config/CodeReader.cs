/*
 * Walks the IL bytes of a type's methods and yields the members that their instructions name.
 * MembersUsedBy(Type) goes through methods, constructors and nested types, and hands each body to
 * the private overload. That one steps from instruction to instruction with the sizes from Codes
 * and lets Find turn tokens into members. Results are lazy and may repeat a member that is used
 * more than once.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Tests.Config;

/// <summary>Reads in compiled code which members it uses.</summary>
internal static class CodeReader
{
    private const BindingFlags Own =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keyed by the opcode's value as a short, so codes of two bytes, which begin with 0xFE, have
    /// negative keys. The lookup below has to cast in the same way.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => code.Value);

    /// <summary>Also in the classes inside it, among which are those that the compiler makes of lambdas and sequences.</summary>
    public static IEnumerable<MemberInfo> MembersUsedBy(Type type) =>
        type.GetMembers(Own).OfType<MethodBase>().SelectMany(MembersUsedBy).Concat(type.GetNestedTypes(Own).SelectMany(MembersUsedBy));

    private static IEnumerable<MemberInfo> MembersUsedBy(MethodBase method)
    {
        // Abstract and extern methods have no IL body and yield nothing.
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } body)
            yield break;
        for (var at = 0; at < body.Length;)
        {
            var code = Codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            at += code.Size;
            if (code.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineTok or OperandType.InlineType
                && Find(method, BitConverter.ToInt32(body, at)) is { } member)
                yield return member;
            // The operand must be skipped exactly, or its bytes would be read as opcodes. A switch
            // holds a count and then one 4-byte target for each case: with 3 cases that is 4 + 4 *
            // 3 = 16 bytes.
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(body, at),
                _ => 4,
            };
        }
    }

    /// <summary>
    /// A token inside generic code may refer to type parameters, which can only be resolved with
    /// the arguments of the type and of the method.
    /// </summary>
    private static MemberInfo? Find(MethodBase method, int token) => method.Module.ResolveMember(token,
        method.DeclaringType?.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null);
}
