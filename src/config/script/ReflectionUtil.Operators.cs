/*
 * Reads operators in the text of a script and finds how far their right sides reach. The tables
 * tie each symbol to a method name, which must match the methods in BuiltinOperators, and to a
 * precedence, where a higher number binds tighter. OperatorSymbolToMethodName looks up a symbol at
 * one place. GetOperandEndIndex walks over the tokens that LengthOfToken measures, and compares
 * the precedence of each operator outside brackets with that of its own.
 */
namespace Jorn.V1_1;

public static partial class ReflectionUtil
{
    /// <summary>Of casts and keywords, which take the next expression alone.</summary>
    private const int Tightest = 9001;

    /// <summary>
    /// The first symbol that matches wins, so longer ones must stand before their own beginnings:
    /// with &lt; ahead of &lt;&lt;=, a shift assignment would be read as a comparison.
    /// </summary>
    private static readonly Operator[] BinaryOperators =
    [
        new("<<=", "op_LeftShiftAssignment", 0), new(">>=", "op_RightShiftAssignment", 0),
        new("+=", "op_AdditionAssignment", 0), new("-=", "op_SubtractionAssignment", 0), new("*=", "op_MultiplicationAssignment", 0),
        new("/=", "op_DivisionAssignment", 0), new("%=", "op_ModulusAssignment", 0), new("&=", "op_BitwiseAndAssignment", 0),
        new("|=", "op_BitwiseOrAssignment", 0), new("^=", "op_ExclusiveOrAssignment", 0),
        new("??", "op_Coalesce", 1), new("||", "op_LogicalOr", 2), new("&&", "op_LogicalAnd", 3),
        new("==", "op_Equality", 7), new("!=", "op_Inequality", 7),
        new("<=", "op_LessThanOrEqual", 8), new(">=", "op_GreaterThanOrEqual", 8),
        new("<<", "op_LeftShift", 9), new(">>", "op_RightShift", 9),
        new("++", "op_PostIncrement", 14), new("--", "op_PostDecrement", 14),
        new("=", "op_Assign", 0), new("|", "op_BitwiseOr", 4), new("^", "op_ExclusiveOr", 5), new("&", "op_BitwiseAnd", 6),
        new("<", "op_LessThan", 8), new(">", "op_GreaterThan", 8), new("+", "op_Addition", 10), new("-", "op_Subtraction", 10),
        new("*", "op_Multiply", 11), new("/", "op_Division", 11), new("%", "op_Modulus", 11),
    ];

    /// <summary>
    /// Here too ++ must precede +. All of these bind tighter than multiplication, so -a * b negates
    /// a first.
    /// </summary>
    private static readonly Operator[] UnaryOperators =
    [
        new("++", "op_PreIncrement", 13), new("--", "op_PreDecrement", 13),
        new("!", "op_Not", 12), new("~", "op_OnesComplement", 12), new("+", "op_UnaryPlus", 12), new("-", "op_UnaryNegation", 12),
    ];

    /// <summary>
    /// Kept out of the symbol search, which compares beginnings and would find is at the start of
    /// island. LengthOfToken compares whole words instead.
    /// </summary>
    private static readonly Operator[] WordOperators = [new("is", "is", 7), new("as", "as", 7)];

    /// <summary>
    /// Keyed by method name, so each name may occur once in the three tables; a second one would
    /// throw when the class is initialised.
    /// </summary>
    private static readonly Dictionary<string, int> Precedences =
        BinaryOperators.Concat(UnaryOperators).Concat(WordOperators).ToDictionary(static one => one.Method, static one => one.Precedence);

    public static int GetOpPrecedenceFromMethodName(string op) => Precedences.GetValueOrDefault(op, Tightest);

    /// <summary>The length of the operator at a place, 0 where none stands.</summary>
    public static int OperatorSymbolToMethodName(string command, int startIndex, int endIndex, bool binary, out string identifier)
    {
        // An end before the start counts as an empty range, in which no symbol is found.
        var rest = command.AsSpan(startIndex, Math.Max(endIndex - startIndex, 0));
        // The caller decides which table applies: a minus is op_Subtraction in one and
        // op_UnaryNegation in the other.
        foreach (var one in binary ? BinaryOperators : UnaryOperators)
            if (rest.StartsWith(one.Symbol, StringComparison.Ordinal))
            {
                identifier = one.Method;
                return one.Symbol.Length;
            }
        identifier = "";
        return 0;
    }

    /// <summary>
    /// Where the right side of an operator ends: before the next operator that binds no tighter. All operators group to the left, and a minus
    /// inside counts as a subtraction.
    /// </summary>
    public static int GetOperandEndIndex(string command, int startIndex, int endIndex, string op)
    {
        var precedence = GetOpPrecedenceFromMethodName(op);
        var depth = 0;
        // The token at this index can't end the operand, so a sign may open it, as in a * -b.
        var first = ParseUtils.GetNextTokenStartIndex(command, startIndex, endIndex);
        for (var i = first; i < endIndex; i = ParseUtils.GetNextTokenStartIndex(command, i, endIndex))
        {
            // Text inside a literal may contain brackets or operators, which must not count.
            if (ParseUtils.SkipLiteral(command, ref i, endIndex))
            {
                i++;
                continue;
            }
            depth += command[i] is '(' or '[' or '{' ? 1 : command[i] is ')' or ']' or '}' ? -1 : 0;
            // A depth below zero means a closing bracket that was opened before the operand, so it
            // belongs to the surrounding expression.
            if (depth < 0 || depth == 0 && command[i] == ';')
                return i;
            var length = LengthOfToken(command, i, endIndex, out var found);
            // After the * in a * b + c, the + has 10 against 11 and ends the operand at b. After
            // the + in a + b * c, the * has 11 against 10 and is taken in. Equal precedence ends
            // it too, so a - b - c subtracts b first.
            if (depth == 0 && i > first && found != null && GetOpPrecedenceFromMethodName(found) <= precedence)
                return i;
            i += length;
        }
        return endIndex;
    }

    private static int LengthOfToken(string command, int index, int endIndex, out string? op)
    {
        op = null;
        if (ParseUtils.GetIdentifierEndIndex(command, index, endIndex) is var word && word > index)
        {
            // Other words are stepped over whole and are no operators.
            op = command[index..word] is "is" or "as" ? command[index..word] : null;
            return word - index;
        }
        if (char.IsAsciiDigit(command[index]))
            return ParseUtils.GetNumberEndIndex(command, index, endIndex) - index;
        // The binary table goes first, so of the unary symbols just ! and ~ are left for the
        // second search.
        var length = OperatorSymbolToMethodName(command, index, endIndex, true, out var symbol);
        if (length == 0)
            length = OperatorSymbolToMethodName(command, index, endIndex, false, out symbol);
        op = length > 0 ? symbol : null;
        // At least 1, so that the walk moves on past dots, commas and brackets.
        return Math.Max(length, 1);
    }

    private readonly record struct Operator(string Symbol, string Method, int Precedence);
}
