/*
 * Runs the control statements of a script: if, while, return, break, continue and yield.
 * TryControlStatement picks the handler; conditions and bodies are ranges of the command text that
 * go through Evaluate, and the flags in run tell the surrounding block how the inner one ended.
 * Each block sets its value first and then calls LeaveOrGoOn, which either ends this evaluation or
 * moves to the next statement. A yield produces a ScriptPause that travels outwards as that value,
 * and each block it passes adds what is left for it to do, innermost first.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Jorn.V1_1;

internal sealed partial class Evaluation
{
    /// <summary>A loop that takes longer gives up, so that a mistake in a script never holds the game.</summary>
    private static readonly TimeSpan LongestLoop = TimeSpan.FromSeconds(1);

    private bool TryControlStatement(string word, int start)
    {
        switch (word)
        {
            case "if":
                EvalIfStatement(start);
                return true;
            case "while":
                EvalWhileStatement(start);
                return true;
            case "return":
                // Evaluation does not stop here: the end moves up to the end of this statement, so
                // the expression behind the word is still read and becomes the last one.
                run.Returned = true;
                end = EndOfStatement(position);
                return true;
            case "break":
                isOver = run.Broke = true;
                return true;
            case "continue":
                isOver = run.Continued = true;
                return true;
            case "yield":
                Yield();
                return true;
            default:
                return false;
        }
    }

    private void EvalIfStatement(int start)
    {
        // Cleared first, so that a flag found after the body comes from this statement's own
        // parts.
        run.Returned = false;
        if (ReadHead() is not var (condition, body, bodyEnd))
        {
            SkipStatement(start);
            return;
        }
        var holds = IsTrue(condition);
        var result = holds ? Evaluate(body, bodyEnd).Value : NoValue.Inst;
        position = bodyEnd;
        // In "if (a) b; else c;" the body ends at the semicolon at 8, and NextStatement steps over
        // it to the else at 10.
        if (NextStatement(bodyEnd) is var next && WordAt(next) == "else")
        {
            body = next + "else".Length;
            // Moves behind the else branch even when it does not run, or it would be executed as
            // the next statement.
            position = EndOfStatement(body);
            if (!holds)
                result = Evaluate(body, position).Value;
        }
        SetValue(result);
        LeaveOrGoOn(position);
    }

    private void EvalWhileStatement(int start)
    {
        run.Returned = false;
        if (ReadHead() is not var (condition, body, bodyEnd))
        {
            SkipStatement(start);
            return;
        }
        var watch = Stopwatch.StartNew();
        object? result = NoValue.Inst;
        while (IsTrue(condition))
        {
            result = Evaluate(body, bodyEnd).Value;
            // Cleared before the check below, so that a continue ends this round and not the loop.
            run.Continued = false;
            // The time is checked only between rounds; a single long round is not cut short here.
            if (run.LeavesBlock || watch.Elapsed > LongestLoop)
                break;
        }
        // Break and continue are used up by this loop, while a return stays set for the blocks
        // around it.
        run.Broke = run.Continued = false;
        position = bodyEnd;
        SetValue(result);
        // After a pause the loop begins again at its own start, with the condition; bodyEnd tells
        // the added part where the loop ends.
        LeaveOrGoOn(start, bodyEnd);
    }

    /// <summary>The condition between its brackets, and the statement behind it. Null where one of them is missing.</summary>
    private (Range Condition, int Body, int BodyEnd)? ReadHead()
    {
        var opening = NextToken(position);
        if (opening >= end || command[opening] != '(')
            return null;
        var closing = ClosingBracket(opening, '(', ')');
        var body = NextToken(closing + 1);
        return NextToken(opening + 1) < closing && body < end ? ((opening + 1)..closing, body, EndOfStatement(body)) : null;
    }

    private void SkipStatement(int start)
    {
        position = EndOfStatement(start);
        SetValue(null);
        FinishStatement();
    }

    private bool IsTrue(Range condition)
    {
        // Anything but a true bool, including no value, counts as false.
        var holds = Evaluate(condition.Start.Value, condition.End.Value, typeof(bool)).Value is true;
        run.Broke = false;
        return holds;
    }

    private void Yield()
    {
        var expressionEnd = EndOfStatement(position);
        var awaited = Evaluate(position, expressionEnd).Value;
        // Set only after the expression has been evaluated, and it makes the surrounding blocks
        // leave as a return does.
        run.Returned = isOver = true;
        if (awaited is NoValue)
            Fail();
        else
            SetValue(new ScriptPause(awaited, [new ScriptPart(NextStatement(expressionEnd), end)]));
    }

    /// <summary>After a block: its end may be the end of the script. If it only pauses, what follows comes after the pause.</summary>
    private void LeaveOrGoOn(int next, int behindLoop = -1)
    {
        if (value is ScriptPause pause)
            pause.Parts.Add(new ScriptPart(next, end, behindLoop));
        if (run.LeavesBlock)
            isOver = true;
        else
            FinishStatement();
    }

    /// <summary>Behind the closing brace, or at the semicolon. Else belongs to the nearest if.</summary>
    private int EndOfStatement(int start)
    {
        // Nested and chained ifs recurse; this throws an exception that can be caught, where a
        // stack overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var first = NextToken(start);
        var word = WordAt(first);
        if (word is "if" or "while")
        {
            var closing = ClosingBracket(NextToken(first + word.Length), '(', ')');
            var bodyEnd = EndOfStatement(Math.Min(closing + 1, end));
            // The inner if has claimed its else by the time the call for the body returns, so the
            // outer one sees only what is left.
            return word == "if" && NextStatement(bodyEnd) is var next && WordAt(next) == "else" ? EndOfStatement(next + "else".Length) : bodyEnd;
        }
        var last = ParseUtils.GetStatementEndIndex(command, first, end);
        return last < end && command[last] == '}' ? last + 1 : last;
    }

    private int NextStatement(int from)
    {
        var next = NextToken(from);
        return next < end && command[next] == ';' ? NextToken(next + 1) : next;
    }
}
