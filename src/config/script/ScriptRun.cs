using System.Collections;
using System.Diagnostics;

namespace Jorn.V1_1;

/// <summary>
/// One script with all that is evaluated inside it, also after a pause. Each part of it is evaluated on its own; here they tell each other how
/// a block was left, and where the last value came from.
/// </summary>
internal sealed class ScriptRun
{
    private const int MostNested = 200;

    private static readonly TimeSpan LongestScript = TimeSpan.FromSeconds(2);

    // A script may run others, and itself. Together they are one.
    private static int nested;
    private static long start;

    public bool Returned { get; set; }

    public bool Broke { get; set; }

    public bool Continued { get; set; }

    public TargetAndMemberInfo LastPlace { get; set; }

    public bool LeavesBlock => Returned || Broke || Continued;

    /// <summary>An error is logged and leaves no value; whatever this is a part of goes on with that.</summary>
    public object? Eval(string command, object? target, Type? expectedType, int startIndex, int endIndex, bool isPart = true)
    {
        Broke = Continued = false;
        LastPlace = default;
        if (nested == 0)
            start = Stopwatch.GetTimestamp();
        nested++;
        try
        {
            // Within one script, each loop has an end of its own, and what it calls may take its time.
            if (nested > MostNested || !isPart && Stopwatch.GetElapsedTime(start) > LongestScript)
                throw new InvalidOperationException("The script finds no end");
            return new Evaluation(this, command, target.OrNull(), expectedType, startIndex, endIndex, isPart).Run();
        }
        catch (Exception exception) when (!ReflectionUtil.Eval_allowThrow)
        {
            var text = command[startIndex..Math.Max(startIndex, endIndex)];
            Log.Exception(new InvalidOperationException($"Evaluation Error: {text} --->", exception));
            return NoValue.Inst;
        }
        finally
        {
            nested--;
        }
    }

    /// <summary>
    /// Goes on with a paused script until nothing of it is left: first with the rest of the innermost block, then with what follows around it.
    /// </summary>
    public IEnumerator EvalAfter(ScriptPause pause, string command, object? target)
    {
        var parts = pause.Parts;
        yield return pause.Awaited;
        while (parts.Count > 0)
        {
            var part = parts[0];
            parts.RemoveAt(0);
            if ((Broke || Continued) && !part.IsLoop)
                continue;
            var start = Broke ? part.BehindLoop : part.Start;
            Returned = false;
            var result = Eval(command, target, null, start, part.End);
            if (result is ScriptPause next)
            {
                parts.InsertRange(0, next.Parts);
                yield return next.Awaited;
                continue;
            }
            if (result is CoroutineHandle && !part.IsLoop)
                yield return result;
            if (Returned)
                yield break;
        }
    }
}

/// <summary>What a script waits for, and the parts of it that are still to come, the innermost first.</summary>
internal sealed record ScriptPause(object? Awaited, List<ScriptPart> Parts);

/// <summary>A loop begins again; if the rest of its body breaks it, the script goes on behind it.</summary>
internal readonly record struct ScriptPart(int Start, int End, int BehindLoop = -1)
{
    public bool IsLoop => BehindLoop >= 0;
}
